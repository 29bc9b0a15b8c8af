/*
 * Routes server messages to the stores that keep their data, by message type. Where a case has a
 * guard, a message that fails it matches nothing and leaves the stores as they were; unknown types
 * are passed over in the same way. CityDataProc offers one message to three switches in turn,
 * while the battle, friend and month card handlers have one switch each. Stores are written first,
 * and windows or buttons are told afterwards if they exist, so a window opened later can still
 * find the data.
 */
namespace Fernreach.Client.App;

// Keeps the city screen's data, battle and social data, capacities and month cards in step with the server.
public partial class JxAppManager
{
    /// <summary>
    /// The three switches handle different message types, so at most one of them acts and their
    /// order does not matter. A type added to two of them would have its body taken twice.
    /// </summary>
    private static void CityDataProc(RspMsgCntx msg)
    {
        OnOfferMessage(msg);
        OnCreatureMessage(msg);
        OnTownMessage(msg);
    }

    private static void OnOfferMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RISKER_SHOP_MSG_1121 when msg.Accept(out AdventurerShopSC shop):
                JxRiskerShopDataMgr.SharedInstance.SetServerData(shop);
                break;
            // Accept runs before the comparison. With remaining at 0 the message is still
            // accepted, but the case fails and the stored time stays untouched; 1 is the least
            // value that gets through.
            case ProtocolId.E_MYSTICAL_SHOP_OPEN_MSG_1221
                when msg.Accept(out GetBlackMarketStateSC market) && market.remaining >= 1:
                JxMysticalShopData.GetInstance().GetMysticalRemainTime(market.remaining);
                // During a battle only the stored time changes. The countdown in the city window
                // starts just when no battle manager exists and that window is there.
                if (JxBattleEntityManager.GetInstance() == null)
                    JxCityMainUICtrl.GetInstance()?.CountDownMysticalShopTime();
                break;
            case ProtocolId.E_GET_NOIICE_MSG_6507 when msg.Accept(out OpenAdvertisementSC adverts):
                JxNoticeWindowData.GetInstance().SetNoticeList(adverts.adtList);
                break;
            case ProtocolId.E_GETHERO_STATE_MSG_6508 when msg.Accept(out HeroGetStateSC hero):
                UpdateHeroReward(hero);
                break;
            case ProtocolId.E_FIRST_PAY_MSG_7108 when msg.Accept(out FristPayEventSC firstPay):
                JxFirstRechargeData.GetInstance().SetFirstPay(firstPay);
                break;
            case ProtocolId.E_FLICKER_ACTIVITY_MSG_7110 when msg.Accept():
                JxStringUtils.LogError($"[{Clock.FrameCount}]请完这里业务");
                break;
            // Ok is tested before the body is read, so a failed reply never reaches Read.
            case ProtocolId.E_ACTIVITY_SWITCH_7140 when msg.Ok:
                JxLocalActivityDataMgr.Instance().SetActivitySwitchInfo(msg.Read<ActSwitchSC>());
                break;
        }
    }

    private static void OnCreatureMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_CHARACTER_DATA_1400 when msg.Accept(out CardDataSC used):
                JxCharacterRecoverData.GetInstance().SetUseReciverTimes(used);
                break;
            // The store is written only while there is no city window. With the window open, the
            // message is accepted and nothing further happens here.
            case ProtocolId.E_INSCENSE_INFO_1461
                when msg.Accept(out IncenseInfoSC incense) && JxCityMainUICtrl.GetInstance() == null:
                JxInsData.GetInstance().InsInfo = incense;
                break;
            // A message without a hatch is accepted but shows nothing. Keep the pairing of the
            // attributes below: fAttr becomes matchPet and mAttr becomes applicationPet.
            case ProtocolId.E_PET_HATCH_SHOW_1484
                when msg.Accept(out OpenHatchShowSC shown) && shown.hatch is { } hatch:
                JxPetHatchRightContent.ShowCheckPet(
                    new PetHatchInfo
                    {
                        m_Id = hatch.hatchId,
                        m_HatachState = hatch.state,
                        m_Time = hatch.time,
                        matchPet = hatch.fAttr,
                        applicationPet = hatch.mAttr,
                    }
                );
                break;
        }
    }

    private static void OnTownMessage(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Neither message changes a store here. Accept is called for its own effect and its
            // result is dropped, which is why this case has no guard.
            case ProtocolId.E_GET_SCENE_ENEMY_UPDATE_2012 or ProtocolId.E_FLICKER_ACTIVITY_THEME_7420:
                msg.Accept();
                break;
            case ProtocolId.E_MARQUEE_CONTENT_MSG_5006 when msg.Accept(out GetNoticeSC marquee):
                // Each notice gets a marquee of its own, in list order, with its own loop count; a
                // missing text becomes an empty one.
                marquee.noticeMsgs.ForEach(notice => JxMarqueeWindow.Create(notice.msg ?? "", notice.loopCount));
                break;
            case ProtocolId.E_GET_ALL_CHAT_FREE_TIMES_5013 when msg.Accept(out SendWordChatSurplusSC free):
                JxChattingDataMgr.SharedInstance.m_allSrvChattingFreeTimes = free.allSrvChatSurplus;
                break;
            case ProtocolId.E_GET_MODULE_MSG_6701 when msg.Accept(out GetModuleInfoSC modules):
                JxFunctionOpen.GetInstance().GetIsOpenParam(modules);
                break;
            case ProtocolId.E_OPEN_MODULE_MSG_6702 when msg.Accept(out OpenModuleSC opened):
                JxFunctionOpen.GetInstance().StartFunctionOpen(opened);
                break;
            case ProtocolId.E_GET_TIRED_DATA_9102 when msg.Accept(out RecoverFatigueSC fatigue):
                JxGetTiredData.GetInstance().SetTiredRemainTime(fatigue.remainingRecoverTime);
                break;
            case ProtocolId.E_TEAM_BE_INVITE_251019 when msg.Accept(out TeamHasInvitedSC invitation):
                // The flag is static, so it is kept even while no city window exists. It is set
                // first because ShowTeamInviteFlag takes no argument.
                JxCityMainUICtrl.m_isHaveTeamInvite = invitation.hasInvited;
                JxCityMainUICtrl.GetInstance()?.ShowTeamInviteFlag();
                break;
        }
    }

    /// <summary>
    /// Stores the remaining time together with the moment it was received, from which the time
    /// still left can be worked out. With playerGetTime 300 arriving at real time 1000, the store
    /// holds 300 and 1000. With 0 the remaining time becomes 0 and the earlier moment is kept.
    /// </summary>
    private static void UpdateHeroReward(HeroGetStateSC state)
    {
        var hero = JxGetHeroData.GetInstance();
        (hero.m_getHeroRemainTime, hero.m_id) = (state.playerGetTime, state.id);
        if (state.playerGetTime > 0)
            hero.m_getHerolastTime = Clock.RealTime;
        // The button may not exist or may be destroyed already; the values stored above do not
        // depend on it.
        JxCityRewardBtn.Instance.OrNull()?.SetTime(hero.m_getHeroRemainTime, Clock.RealTime, state.id);
    }

    /// <summary>
    /// Fills the reward and ladder stores, tells the player the server's text when a battle breaks
    /// off, and leads into a team battle.
    /// </summary>
    private static void BattleDataProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_START_BATTLE_1202 when msg.Accept(out StartLevelSC stage):
                JxBattleDataMgr.SharedInstance.SetRewardList(stage.reward);
                break;
            case ProtocolId.E_REAL_PVP_GET_INFO_1911 when msg.Accept(out PVPBattleSC ladder):
                JxRealPvpDataMgr.SharedInstance.UpdateInfos(ladder);
                break;
            case ProtocolId.E_STABDARD_PVP_GET_INFO_1941 when msg.Accept(out StandardBattleSC standard):
                JxRealPvpDataMgr.SharedInstance.UpdateStandardInfos(standard);
                break;
            case ProtocolId.E_BATTLE_ERROR_EXIT_22008 when msg.Accept(out FightError error):
                JxQueryWindow.Tell(error.content);
                break;
            case ProtocolId.E_DUP_BATTLE_251036 when msg.Accept(out DoubleZoneChallengeSC challenge):
                // Any query window is hidden before the team battle starts. The opponent's record
                // is looked up by the same id that the challenge carries.
                JxQueryWindow.HideWindowProc();
                JxInstanceItem.GoTeamPVEBattle(challenge, JxSceneDataMgr.SharedInstance.GetNpcInfo(challenge.id));
                break;
            case ProtocolId.E_BATTLE_EXIT_251049 when msg.Accept(out FightAlterSC alert):
                JxQueryWindow.Tell(alert.content);
                break;
        }
    }

    /// <summary>
    /// Besides friends, this covers the game's clock, the weather and the chat. The whole switch is
    /// one scope in C#, so the names lines and friends cannot be declared again in another case.
    /// </summary>
    private static void FriendDataProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GAME_TIME_2081 when msg.Accept(out GetGameTimeSC time):
                UIWeatherMgr.F_SetGameTime(time);
                break;
            case ProtocolId.E_GAME_WEATHER_2091 when msg.Accept(out GetWeatherSC weather):
                UIWeatherMgr.F_SetWeather(weather);
                break;
            case ProtocolId.E_GET_CHATTING_MSG_5001 when msg.Accept(out GetChatSC chat):
                JxChattingDataMgr.SharedInstance.UpdateChattingMsgList(chat);
                break;
            case ProtocolId.E_GET_ALL_CHAT_DATA_MSG_5010 when msg.Ok:
                var lines = msg.Read<SendWordChatSC>();
                // Set ahead of the list update, so that code run by the update finds the new mark
                // and not the previous one.
                JxChattingDataMgr.LastReadForServe = lines.lastRead;
                JxChattingDataMgr.SharedInstance.UpdateAllChattingMsgList(lines);
                break;
            case ProtocolId.E_WAIT_FRIEND_MSG_5204 when msg.Accept(out GetFriendMsgSC waiting):
                // The waiting list is replaced as a whole, and only then is the red point
                // refreshed, so that it can go by the new list.
                JxFriendDataManager.GetInstance().m_waitReceiveFriendList = waiting.msgList;
                JxFriendDataManager.GetInstance().AddFriendBtnRedPoint();
                break;
            case ProtocolId.E_GET_RECVFRIEND_MSG_5210 when msg.Accept(out RecvFriendMsgSC application):
                var friends = JxFriendDataManager.GetInstance();
                // AddMidWayReceiveFriend takes no argument, so the application has to be in this
                // field before the call.
                friends.m_midwayReceiveFriend = application.friendMsg;
                friends.AddMidWayReceiveFriend();
                friends.AddFriendBtnRedPoint();
                break;
            case ProtocolId.E_FRIEND_REDPOINT_MSG_5213 when msg.Accept(out FriendPush push):
                // The preference keeps the state for later readers, while the broadcast reaches
                // those listening now. Both carry the same value, and the preference is written
                // first so that a listener reading it finds the new state.
                Preferences.SetInt(JxPerferKeys.SocalKeyRedPoint, push.pushState);
                Messenger.Broadcast(JxMacro.SOCIAL_RED_POINT, push.pushState);
                break;
        }
    }

    /// <summary>
    /// Not static like the other handlers, because the capacities belong to the instance.
    /// </summary>
    private void MonthCardProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_COMPUTER_GO_ONLINE7010 when msg.Accept(out BagMaxContent capacities):
                // GetMaxContent reads straight from this object, so the new capacities count from
                // its next call.
                m_Computerdata = capacities;
                break;
            case ProtocolId.E_MONTH_CARDGIFT_INFO_7135 when msg.Accept(out GetMonthCardGiftInfoSC gifts):
                JxMonthCardDataMgr.Instance.SetGiftBtnShow(gifts.receivedGiftIds);
                break;
            case ProtocolId.E_MONTH_CARD_FUNCTION_7154
                when msg.Accept(out Protocol.Economy.MonthCardFunction functions):
                JxMonthCardDataMgr.Instance.SetFunctionOpenList(functions.functionIds);
                break;
        }
    }
}
