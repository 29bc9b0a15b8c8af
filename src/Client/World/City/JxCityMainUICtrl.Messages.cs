/*
 * Takes the server's messages and hands their data to the part of the screen that they concern.
 * NetworkProc passes each message to three switches in turn; no id is listed in two of them, so at
 * most one case acts. Apart from the backpack update, a case matches only if Accept or Ok
 * succeeds, so a failed message reaches no handler. The handlers open windows, switch dots and
 * buttons, or ask for more data through SetResp.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.World.City;

// The replies and pushes that concern the screen, whoever asked for them.
public sealed partial class JxCityMainUICtrl
{
    private void NetworkProc(RspMsgCntx msg)
    {
        OnBelongingsMessage(msg);
        OnSocialMessage(msg);
        OnOfferMessage(msg);
    }

    private void OnBelongingsMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_PET_RECOVER_1422 when msg.Accept():
                OnHealed();
                break;
            case E_MOUNT_1440 when msg.Accept(out MountListSC mounts):
                MountWindow.F_UpdateDataAndNotityUnlock(mounts);
                break;
            case E_PET_HATCH_REDDOT_1481 when msg.Accept(out HatchRedPointSC hatch):
                OnHatchNews(hatch);
                break;
            case E_PET_FOLLOW_2008 when msg.Accept(out ChangeFollowingPetSC follower):
                ChangeFollower(follower);
                break;
            case E_UPDATE_BACKPACK_7002:
                // Accept is called for its own effect; the result is not needed, because no
                // handler follows.
                msg.Accept();
                break;
            case E_MATERIALCOMPOUND_DEBLOCKING_260002 when msg.Accept(out FormulaUnlockCS formulas):
                WindowPopupBase.F_Create<JxFormulaDeblockingPanel>(
                    new WP_FormulaDeblockingData { itemIds = formulas.id }
                );
                break;
        }
    }

    private void OnSocialMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_RECHARGE_MAILBOX_MSG_5101 when msg.Accept(out GetMailSC mail):
                OnMailList(mail);
                break;
            // The mail dot is lit unless the letter is of SilentMailType. A message without a
            // letter passes too, because null differs from that type.
            case E_RECHARGE_MAILBOX_MSG_5106
                when msg.Accept(out NewMailSC news) && news.mail?.mailType != SilentMailType:
                ShowMailRedPoint();
                break;
            case E_GET_FRIENDS_MSG_5201 when msg.Accept():
                OnFriendList();
                break;
            case E_APPLY_FRIENDS_MSG_5203 when msg.Accept():
                JxPopupWindow.ShowText("ADD_FRIEND_SUCCESS");
                break;
            case E_FRIEND_REDPOINT_MSG_5213 when msg.Accept():
                OnFriendPush();
                break;
            // Acts only on an empty address, which leaves no auction to go to; any other address
            // leaves the button alone.
            case E_GET_AUCTION_SERVER_5271
                when msg.Accept(out AuctionServerAddressSC auction) && string.IsNullOrEmpty(auction.url):
                HideAuction();
                break;
            case E_TEAM_PVP_SEND_MYSELF_INFO_251041 when msg.Accept(out Team2PInfoSC room):
                JxUITeamPvpWindow.Create(room);
                break;
            // A team window that is already open is kept, so joining does not build a second one.
            case E_TEAM_PVP_JOIN_SUCC_251044
                when msg.Accept(out Team2PJoinSC joined) && JxUITeamPvpWindow.GetInstance() == null:
                JxUITeamPvpWindow.TeamMateCreate(joined);
                break;
            case E_INVITE_REWARD_252082 when msg.Accept(out InviteRewardRedPointSC invites):
                OnInviteReward(invites.show);
                break;
            // Completes the login that the auction button started.
            case E_LOGIN_AUCTION_SERVER_5000000 when msg.Accept(out AuctionLoginSC login):
                EnterAuction(login);
                break;
        }
    }

    private void OnOfferMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_RECHARGE_REGN_MSG_6301 when msg.Accept(out GetLoginCountSC signIn):
                OnSignInState(signIn);
                break;
            // OnPaid asks for the daily gifts again, without letting the answer open their window.
            case E_RECHARGE_DIAMOND_MSG_7101 when msg.Accept():
                OnPaid();
                break;
            case E_FIRST_PAY_MSG_7108 when msg.Accept(out FristPayEventSC firstPay):
                OnFirstPay(firstPay);
                break;
            case E_EVERYDAYGIFT_LIST_MSG_7112 when msg.Ok:
                OnDailyGifts(msg.Read<DdGiftPackSC>());
                break;
            case E_MONTH_CARDGIFT_INFO_7135 when msg.Accept(out GetMonthCardGiftInfoSC gifts):
                OnMonthCardGifts(gifts);
                break;
            case E_ACTIVITY_SWITCH_7140 when msg.Ok:
                CheckAcitityBtns(msg.Read<ActSwitchSC>());
                break;
            case E_RECHARGE_RECHARGERANK_MSG_7156 when msg.Accept():
                UpdateRechargeReturnRed();
                break;
            // Both prices are fetched again along with the VIP level. JxAddTiredBtn stores the
            // fatigue price without opening its offer, unless the player has clicked it and still
            // waits for the answer.
            case E_RECHARGE_Vip_MSG_7401 when msg.Accept():
                SetResp(Refresh.EnergyPrice);
                SetResp(Refresh.FatiguePrice);
                break;
            case E_SEVEN_TARGET_MAIN_RED_251106 when msg.Accept(out TargetActivityRedPointSC targets):
                // The lookup may give null, and then there is no dot to switch. Otherwise the
                // message alone decides whether it shows.
                m_CityMainActivity.GetActivityTaskRed(CityMainActivity.sevenTargetActivity)?.SetActive(targets.show);
                break;
            case E_STAGE_MAIN_RED_251118 when msg.Accept(out TargetActivityRedPointSC stages):
                m_CityMainActivity.GetActivityTaskRed(CityMainActivity.stageActivity)?.SetActive(stages.show);
                break;
        }
    }

    /// <summary>
    /// Another player's follower is changed in the scene only. The player's own is changed on the
    /// controller and also stored in the player's data, which the early return keeps free of other
    /// players' ids.
    /// </summary>
    private static void ChangeFollower(ChangeFollowingPetSC change)
    {
        if (change.playerId != Player.GetId())
        {
            JxSceneMgr.Instance?.ChangeOtherFollowPet(change);
            return;
        }
        JxMainPlayerController.SharedInstance?.ChangeFollowPet(change.followingPetId);
        Player.SetFollowPetId(change.followingPetId);
    }
}
