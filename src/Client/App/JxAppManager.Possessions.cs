/*
 * Carries server messages about items, chapters, the player, creatures, formations and the guild
 * war into the data stores. The methods ending in Proc switch on the message type, and a case
 * whose guard fails stores nothing. Where a case both stores and broadcasts, the store comes
 * first, so that listeners find the new state. The guild war's record and its remaining time are
 * shared between UpdateGuildWar, GulidTimeGo and ResumeGulidTime.
 */
namespace Fernreach.Client.App;

// Keeps the profile, the creatures, the items and the chapters in step with the server.
public partial class JxAppManager
{
    private const int LotteryTicketShardId = 100210046;
    /// <summary>
    /// Valid goodsId values run from 0 to one below this number.
    /// </summary>
    private const int MonthCardKinds = 3;
    private const int GuildWarOpen = 1;

    private static readonly Wait m_gulidOverTimeSecond = Wait.Seconds(1f);

    private static GuildWarPointInfoSC GuildWar => JxUIDataMgr.Instance.m_gulidWarPetData;

    private static void BackpackDataProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_BACKPACK_7001 when msg.Accept(out GetBackpackSC backpack):
                ApplyItems(backpack.itemList);
                break;
            case ProtocolId.E_UPDATE_BACKPACK_7002 when msg.Accept(out UpdataItemMsgSC change):
                // The stores take the change before any tip is shown. Tips are left out in the
                // "Battle" scene and for a showType other than 0, but the items are stored all the
                // same.
                ApplyItems(change.itemList);
                if (Scene.Name != "Battle" && change.showType == 0)
                    change.itemList.ForEach(ShowGain);
                break;
            case ProtocolId.E_DYNAMIC_CHEST_LIST_7005 when msg.Accept(out ChestListSC chests):
                JxItemDataMgr.SharedInstance.UpdateDynamicChestList(chests);
                break;
            // Nothing is stored from this answer; Accept is called for its own effect and its
            // result is dropped.
            case ProtocolId.E_GET_PET_CHIP_7008:
                msg.Accept();
                break;
        }
    }

    /// <summary>
    /// Both backpack messages pass through here, so the full list and a later change update the
    /// player, the item store and the summon list in the same order.
    /// </summary>
    private static void ApplyItems(List<ItemMsg> items)
    {
        JxPlayer.sharedInstance.UpdatePlayerData(items);
        JxItemDataMgr.SharedInstance.UpdatePbItemList(items);
        JxCharacterDataMgr.SharedInstance.ProcessCharacterSummonList();
    }

    private static void ShowGain(ItemMsg item)
    {
        // Counts of 0 or less give no tip. A gain of 50 gold reads as the item's name and "50G",
        // three of another item as its name and "x3".
        if (item.itemCount >= 1)
        {
            var format = item.itemId == (int)ItemId.E_GOLD ? "{0} {1}G" : "{0} x{1}";
            JxComeResourceWindow.AddTipContent(
                string.Format(format, JxItemDataMgr.GetItemNameByQuality(item.itemId), item.itemCount),
                item.itemId
            );
        }
        // This stands outside the count test, so a shard entry broadcasts whatever its count is.
        if (item.itemId == LotteryTicketShardId)
            Messenger.Broadcast(JxMacro.CheckLotteryTicketDebrisEnough);
    }

    private static void InstanceDataProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_CHAPTERS_1201 when msg.Ok:
                JxInstanceDataMgr.SharedInstance.SetPbChapterList(msg.Read<GetChaptersSC>());
                Messenger.Broadcast(JxMacro.InstancePrepareUpdateNpc);
                break;
            case ProtocolId.E_RECEIVE_CHAPTER_REWARD_1211 when msg.Accept(out ReceiveChapterRewardSC chest):
                JxItemDataMgr.SharedInstance.UpdatePbItemList(chest.reward);
                break;
            case ProtocolId.E_INSCENSE_DIS_APPEAR_1468 when msg.Accept(out DisappearSC gone):
                JxSceneDataMgr.SharedInstance.SetUnCatchPetList = gone.petIds;
                break;
        }
    }

    /// <summary>
    /// The VIP data is stored even if the payment brought no crystals. With crystal at 0 the method
    /// ends there: no message, no statistics and no report to the SDK.
    /// </summary>
    private static void OnRecharged(PrepaidSC payment)
    {
        JxPlayer.sharedInstance.SetVipInfo(payment);
        if (payment.crystal < 1)
            return;
        JxQueryWindow.Tell(Localization.Format("CHARGING_SUCC_TIP_2", payment.crystal));
        JxStatisticsSdk.PayFinish(1, "获得水晶:" + payment.crystal);
        JxSdkMgr.OnPurchaseSuccSubmit(payment.crystal);
    }

    private static IEnumerator GulidTimeGo()
    {
        // A closed war ends the loop at its next step, even if time is left. Otherwise a start at
        // 3 leaves m_gulidOverTime at 0 after two waits.
        while (--m_gulidOverTime >= 1 && GuildWar.isOpen != 0)
            yield return m_gulidOverTimeSecond;
    }

    private void PlayerDataProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_CREATE_PLAYER_1002 when msg.Ok:
                JxPlayer.sharedInstance.SetPlayerData(msg.Read<PlayerSC>());
                // Send1005Msg empties the item and creature stores before it asks for the whole
                // state. For a newly created role it is handed to CreationPlayTwo as a callback
                // instead of being called here.
                if (m_isCreateRole)
                    CreationRuleMgr.GetInstance()?.CreationPlayTwo(Send1005Msg);
                else
                    Send1005Msg();
                break;
            case ProtocolId.E_ChangeSurfPet_1445 when msg.Accept(out ChangeSurfPetSC surf):
                Messenger.Broadcast(JxMacro.Update_ScenesurfingPet, surf.playerId, surf.petId);
                break;
            case ProtocolId.E_GET_BADGE_INFO_2400 when msg.Accept(out BadgeInfoSyncS badges):
                JxBadgeHeadTitleDataMgr.GetInstance().GetBadgeDataInfo(badges);
                break;
            case ProtocolId.E_PLAYEROWNMAPS7012 when msg.Accept(out UnLockMapGoodsIds maps):
                JxPersonalityDataMgr.SharedInstance.SaveBuyMapInfo(maps.goodsIds);
                Messenger.Broadcast(JxMacro.BuyMapSuccess, true);
                break;
            case ProtocolId.E_RECHARGE_DIAMOND_MSG_7101 when msg.Accept(out PrepaidSC payment):
                OnRecharged(payment);
                break;
            // The pattern checks the range and binds card in one go. The ids count from 0 and the
            // texts from 1: goodsId 0 shows CHARGING_MONTH_CARD_TIP_1 and goodsId 2 shows
            // CHARGING_MONTH_CARD_TIP_3, while 3 or -1 matches no case and shows nothing.
            case ProtocolId.E_RECHARGE_MONTHCARD_MSG_7105
                when msg.Ok && msg.Read<BugMonthCardCS>().goodsId is >= 0 and < MonthCardKinds and var card:
                JxQueryWindow.Tell(Localization.Get("CHARGING_MONTH_CARD_TIP_" + (card + 1)));
                break;
            case ProtocolId.E_RECHARGE_Vip_MSG_7401 when msg.Ok:
                JxPlayer.sharedInstance.SetVipInfo(msg.Read<GetVipInfoSC>());
                // The answer to message 1005 sets this flag. Clearing it below keeps later VIP
                // answers from submitting the data again until the next full load, and the VIP
                // data is stored first.
                if (isFirstEnterGame)
                    JxAndroidSdkMgr.SdkSubmitExtendData();
                isFirstEnterGame = false;
                break;
        }
    }

    private void CharacterDataProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Accept(out GetCardsSC owned):
                JxCharacterDataMgr.SharedInstance.SetPbCharacterList(owned.cards);
                break;
            case ProtocolId.E_CHARACTER_RENAME_1424 when msg.Accept(out CardChangeNameSC renamed):
                // An unknown card id makes Find return null, and the assignment is then skipped. A
                // missing name is stored as empty text, never as null.
                JxCharacterDataMgr
                    .SharedInstance.GetPbCharacterList()
                    .Find(card => card.id == renamed.cardId)
                    ?.name = renamed.name ?? "";
                break;
            case ProtocolId.E_MOUNT_1440 when msg.Accept(out MountListSC mounts):
                JxPersonalityDataMgr.SharedInstance.AddMountRedPoint(mounts.mountId);
                break;
            case ProtocolId.E_GET_FORMATIONS_1501 when msg.Ok:
                JxTeamsData.SharedInstance.SetTeams(msg.Read<GetFormationsSC>());
                break;
            // This case has no guard, so SettleSave hears of a refused save as well as of an
            // accepted one.
            case ProtocolId.E_UPDATE_FORMATION_1502:
                JxTeamsData.SharedInstance.SettleSave(msg.Accept());
                break;
            // An accepted answer without readInfo does not match, so no red point is added.
            case ProtocolId.E_PLAYERSELECT_2300
                when msg.Accept(out SkinInfoSyncS skins) && skins.readInfo is { } unread:
                JxPersonalityDataMgr.SharedInstance.AddRuleSkinRedPoint(unread.skinId);
                break;
            case ProtocolId.E_FETTER_UPDATE_CHARACTER_LIST_251108 when msg.Accept(out GetCardsSC changed):
                JxCharacterDataMgr.SharedInstance.UpdateCardByFetter(changed.cards);
                break;
            case ProtocolId.E_GULID_WAR_251110 when msg.Accept(out GuildWarPointInfoSC war):
                UpdateGuildWar(war);
                break;
        }
    }

    private void UpdateGuildWar(GuildWarPointInfoSC war)
    {
        // The old state has to be taken before the record is replaced. Going from 0 to 1 calls
        // InitGulidWarEnemy, going from 1 to 0 broadcasts the closing, and a repeated 1 does
        // neither.
        var wasOpen = GuildWar.isOpen == GuildWarOpen;
        JxUIDataMgr.Instance.m_gulidWarPetData = war;
        if (wasOpen && war.isOpen == 0)
            Messenger.Broadcast(JxMacro.E_GULID_WAR_OPEN, 0);
        Messenger.Broadcast(JxMacro.E_GULID_WAR_TIME, war.surplusTime);
        if (!wasOpen && war.isOpen == GuildWarOpen)
            JxSceneMgr.Instance.OrNull()?.InitGulidWarEnemy();

        // Stopping comes before the return so that a closed or expired war leaves no countdown
        // running. It also keeps two routines from lowering the same counter.
        StopRoutine(GulidTimeGo);
        if (war is not { surplusTime: >= 1, isOpen: GuildWarOpen })
            return;
        m_gulidOverTime = war.surplusTime;
        StartRoutine(GulidTimeGo);
    }

    /// <summary>Restarts the guild war's countdown if the war is open and has time left.</summary>
    private void ResumeGulidTime()
    {
        // The counter alone is not enough: UpdateGuildWar leaves its old value in place when a war
        // closes, so isOpen is checked too.
        if (m_gulidOverTime < 1 || GuildWar.isOpen != GuildWarOpen)
            return;
        StopRoutine(GulidTimeGo);
        StartRoutine(GulidTimeGo);
    }
}
