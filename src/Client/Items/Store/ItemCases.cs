/*
 * Applies incoming item messages to the player data and the item store, then logs them and passes
 * changes on to GainTips. BackpackDataProc handles the full bag and its updates through
 * ApplyItems, while TakeUnannounced is called with items that another reply carried. The class
 * keeps no state of its own; everything lands in the shared managers.
 */
namespace Fernreach.Client.Items.Store;

/// <summary>The messages about the items, heard whichever window is open.</summary>
internal static class ItemCases
{
    [CasesOf<JxAppManager>]
    private static void BackpackDataProc(JxAppManager app, RspMsgCntx msg)
    {
        // Accept sits in the case guards, so a message it turns down matches no case and changes
        // nothing.
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_BACKPACK_7001 when msg.Accept(out GetBackpackSC backpack):
                ApplyItems(backpack.itemList);
                break;
            case ProtocolId.E_UPDATE_BACKPACK_7002 when msg.Accept(out UpdataItemMsgSC change):
                ApplyItems(change.itemList);
                if (change.itemList.Count > 0)
                    Log.Info($"Items: {string.Join(", ", change.itemList.Select(Describe))}{msg.TellCause()}.");
                // Any other showType still applies and logs the change, but raises no tip.
                if (change.showType == 0)
                    GainTips.Tell(change.itemList);
                break;
            case ProtocolId.E_DYNAMIC_CHEST_LIST_7005 when msg.Accept(out ChestListSC chests):
                JxItemDataMgr.SharedInstance.UpdateDynamicChestList(chests);
                break;
            case ProtocolId.E_GET_PET_CHIP_7008:
                msg.Accept();
                break;
            case ProtocolId.E_COMPUTER_GO_ONLINE7010 when msg.Accept(out BagMaxContent capacities):
                app.m_Computerdata = capacities;
                break;
        }
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Only accepts the message; the items themselves are applied in BackpackDataProc.
            case ProtocolId.E_UPDATE_BACKPACK_7002:
                msg.Accept();
                break;
        }
    }

    /// <summary>Takes what a reply itself brings. The purse has its own update, which tells of its share.</summary>
    public static void TakeUnannounced(List<ItemMsg> gained, RspMsgCntx msg)
    {
        // Unlike ApplyItems, this leaves the player data and the summon list alone.
        JxItemDataMgr.SharedInstance.UpdatePbItemList(gained);
        // The whole list is stored, but only backpack items are logged and told.
        var told = gained.FindAll(change => JxItemDataMgr.IsBackpackItem(change.itemId));
        if (told.Count > 0)
            Log.Info(
                $"Items: {string.Join(", ", told.Select(change => $"{NameOf(change)} {change.itemCount:+#;-#;0}"))}{msg.TellCause()}."
            );
        GainTips.Tell(told);
    }

    /// <summary>
    /// The format signs the count: 5 reads +5, -2 reads -2 and 0 stays 0. The remainder is left out
    /// for items used at once, where it would be 0.
    /// </summary>
    private static string Describe(ItemMsg change) =>
        $"{NameOf(change)} "
        + $"{change.itemCount:+#;-#;0}{(IsUsedAtOnce(change) ? "" : $", now {change.itemRemain}")}";

    /// <summary>
    /// Falls back to the bare id when the item has no row, so the log line is still written.
    /// </summary>
    private static string NameOf(ItemMsg change) =>
        JxItemDataMgr.SharedInstance.GetLocalItemInfo(change.itemId)?.m_name ?? $"{change.itemId}";

    /// <summary>Experience, say, is gained and never held.</summary>
    private static bool IsUsedAtOnce(ItemMsg change) => change is { itemCount: > 0, itemRemain: 0 };

    /// <summary>
    /// The summon list is processed last, once both stores have taken the change.
    /// </summary>
    private static void ApplyItems(List<ItemMsg> items)
    {
        JxPlayer.sharedInstance.UpdatePlayerData(items);
        JxItemDataMgr.SharedInstance.UpdatePbItemList(items);
        JxCharacterDataMgr.SharedInstance.ProcessCharacterSummonList();
    }
}
