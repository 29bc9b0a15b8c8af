/*
 * Carries out clicks for the item in m_currShowSlot and handles the replies that follow.
 * NetworkProc, which hears messages while the panel is enabled, sorts them by type and puts much
 * of the work off through CallLater. Amounts that have changed are broadcast by Announce and come
 * back to this panel's own UpdateSlotItemAmount, which unbinds buttons and recounts. The static
 * m_isOpenChest ties a use request to the item update that brings its outcome.
 */
namespace Fernreach.Client.Items.Backpack;

// The buttons, and the replies to what they ask for.
public partial class JxItemAttrShowPanel
{
    private const float ForgingDelay = 0.05f;
    private const int ExhibitedItem = 1;

    /// <summary>The next item update is the outcome of an opening, whichever window asked for it.</summary>
    public static bool m_isOpenChest;

    public void GoSellPanel() =>
        WindowPopupBase.F_Create<JxItemSellPanel>(new WP_PackageSellPanelData { m_CurrentSlot = m_currShowSlot });

    public void GoDetailPanel()
    {
        if (Item is { Kind: not (ItemType.E_CHARACTERISTIC_PIECE or ItemType.E_CHARACTER_PIECE) })
            JxShowItemInfoWindow.Create(m_currShowSlot);
    }

    public void UsingItem()
    {
        // The first match decides. A dynamic chest opens its own window, a study machine is first
        // checked by the server, and a chest with two or more possible drops shows them before it
        // is opened. Everything else, such as a chest with a single drop, is used at once.
        if (Item is { Kind: ItemType.E_DYNAMIC_CHEST } chest)
            JxDynamicChestViewWindow.Create(chest.m_id, JxDynamicChestViewWindow.ShowType.E_TYPE_OPEN);
        else if (Item is { Kind: ItemType.E_STUDY_MACHINE } machine)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_MACHINESTUDY_USE_ITEM_1435,
                new TechnicalMachineUseItemCS { itemId = machine.m_id }
            );
        else if (
            Item is { Kind: ItemType.E_CHEST }
            && Store.GetDropInfo(m_currShowSlot.GetItemDropId())?.m_dropInfoList is [_, _, ..]
        )
            m_chestContents.Show(m_currShowSlot);
        else
            UseChestListen();
    }

    public void UseChestListen()
    {
        // Names no creature, unlike the request in JxBackCardUseItem, which sends a cardPId as
        // well.
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_UPDATE_BACKPACK_7002,
            new OpenItemMsgCS { itemId = m_currShowSlot.GetItemSerId() }
        );
        m_isOpenChest = true;
    }

    public void UseTakeItemListen() => JxUIBackUseItemWindow.Create(m_currShowSlot.GetItemSerId());

    /// <summary>Shows the item in the chat, if it is rare enough to boast of.</summary>
    public void ShowItemListen()
    {
        // An id of 0 counts as no item, just like an empty slot.
        if (Item is not { m_id: not 0 } item)
            return;
        if (item.m_qulity < (int)ItemQuality.E_ORANGE)
        {
            JxPopupWindow.ShowText("ACTIVITY_TITLE_340");
            return;
        }
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_LAST_CHAT_MSG_5007,
            new ItemExhibitionCS { itemType = ExhibitedItem, itemId = item.m_id }
        );
        JxUIDataMgr.Instance.m_bShowPetItem = true;
    }

    /// <summary>
    /// Unbinds the buttons if the shown slot is empty. An announced amount of 0 does so too while a
    /// refresh of the backpack is pending or there is no backpack window, since the null from a
    /// missing window also differs from false.
    /// </summary>
    public void UpdateSlotItemAmount(long itemId, int amount)
    {
        // The backpack's next refresh binds them again, but it may have come first.
        if (m_currShowSlot.GetItemAmount() == 0 || amount == 0 && JxBackpackWindow.GetInstance()?.IsRefreshing != false)
            UnsetBtnsCallback();
        if (Item is { } item && Store.CheckIfCARDUse(item.m_type))
            JxMonthCardWindow.Create(
                item.Kind == ItemType.E_EXPERIENCE_CARD_SVIP ? MonthCardType.ToEnjoy : MonthCardType.PassImpeded
            );
        CallLater(constant, SettleDelay);
    }

    public void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_FORGING_EQUIPMENT_1141 when msg.Accept():
                CallLater(DelayUpdateForing, ForgingDelay);
                break;
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Accept():
                CallLater(DelayUpdateFormation, SettleDelay);
                break;
            // Stands before the other case for the same message type, so the use of an item on a
            // creature is not mistaken for the opening of a chest.
            case ProtocolId.E_UPDATE_BACKPACK_7002 when IsUseOfChosen(msg):
                CallLater(DelayUpdateUseItem, SettleDelay);
                break;
            case ProtocolId.E_MACHINESTUDY_USE_ITEM_1435 when msg.Accept(out TechnicalMachineUseItemSC machine):
                OnMachineChecked(machine);
                break;
            // A point of vigour may return at the same time, and is not what was in the chest.
            case ProtocolId.E_UPDATE_BACKPACK_7002
                when m_isOpenChest
                    && msg.Cause is ProtocolId.E_UPDATE_BACKPACK_7002 or ProtocolId.E_OPEN_DYNAMIC_CHEST_7004:
                m_isOpenChest = false;
                // By now the flag is down whether or not the reply is accepted, so a failed
                // opening does not lay claim to a later update.
                CallLater(constant, SettleDelay);
                if (msg.Accept(out UpdataItemMsgSC update))
                    OnOpened(update);
                break;
            case ProtocolId.E_COMPUTER_GO_ONLINE7010 when msg.Accept(out BagMaxContent limits):
                // Kept for both counters: ShowAmount reads the limit of a single stack from it,
                // and constant that of the whole bag.
                m_Instancedata = limits;
                ShowAmount();
                CallLater(constant, SettleDelay);
                break;
        }
    }

    /// <summary>
    /// A count below zero is sent as 0, which listeners here take to mean used up. The type
    /// arguments are spelled out so that the int id goes out as the long that UpdateSlotItemAmount
    /// is registered for.
    /// </summary>
    private static void Announce(int itemId, int count) =>
        Messenger.Broadcast<long, int>(JxMacro.CST_BACKPACK_UPDATE_SLOT_ITEM_AMOUNT, itemId, Math.Max(count, 0));

    private void AnnounceShown() => Announce(m_currShowSlot.GetItemSerId(), m_currShowSlot.GetItemAmount());

    private void SetBtnsCallback()
    {
        m_sellBtn.OnClick(GoSellPanel);
        m_detailBtn.OnClick(GoDetailPanel);
        m_useBtn.OnClick(UsingItem);
        m_useTakeBtn.OnClick(UseTakeItemListen);
        m_showButton.OnClick(ShowItemListen);
        SelectTap1.OnClick(SelectTap1Click);
        SelectTap2.OnClick(SelectTap2Click);
    }

    /// <summary>
    /// Covers selling, details and using; the other buttons and the two tabs stay bound. The next
    /// ShowItemAttr binds all of them again.
    /// </summary>
    private void UnsetBtnsCallback()
    {
        foreach (var button in (SceneObject[])[m_sellBtn, m_detailBtn, m_useBtn])
            button.OnClick((Action?)null);
    }

    /// <summary>
    /// Announces 0 for each material of the forged piece that has left the store. Without a forging
    /// panel the target id is 0, and without a recipe the list is empty; then just the shown item
    /// is announced.
    /// </summary>
    private void DelayUpdateForing()
    {
        var targetId = JxEquipmentCompoundPanel.GetInstance()?.GetTargetItemId() ?? 0;
        foreach (var material in Store.GetEquipmentForgingInfo(targetId)?.m_matItemList ?? [])
        {
            if (!Store.CheckIfContainPbItem(material.m_id))
                Announce(material.m_id, 0);
        }
        AnnounceShown();
    }

    /// <summary>
    /// Does nothing unless the window for choosing a creature is there. The item's name is read
    /// before that window is closed. OnDisable may run this ahead of its delay.
    /// </summary>
    private void DelayUpdateUseItem()
    {
        if (JxUIBackUseItemWindow.GetInstance() is { } window)
        {
            JxPopupWindow.ShowText("USE_ITEM_SUCC", window.GetCurrLocalInfo()?.m_name);
            window.CloseListen();
            AnnounceShown();
        }
    }

    private static void DelayUpdateFormation() =>
        Messenger.Broadcast(JxMacro.CLOSE_CHARACTER_WINDOW_UPDATE_CITY_FORMATION);

    /// <summary>Whether the player has used the item whose creature is being chosen. Other updates may come meanwhile.</summary>
    private static bool IsUseOfChosen(RspMsgCntx msg) =>
        msg is { Ok: true, Cause: not null }
        && JxUIBackUseItemWindow.GetInstance()?.GetCurrLocalInfo() is { } used
        && msg.Read<UpdataItemMsgSC>().itemList.Exists(change => change.itemId == used.m_id && change.itemCount < 0);

    /// <summary>
    /// Second step of using a study machine: UsingItem has only asked about it. If the reply has
    /// isUnlock set, the player is asked to confirm, and UseChestListen then sends the real use;
    /// otherwise a message names the move. A machine without a known move ends here without a word.
    /// </summary>
    private void OnMachineChecked(TechnicalMachineUseItemSC reply)
    {
        if (JxSkillDataMgr.SharedInstance.GetActiveSkillInfoByMachine(reply.itemId) is not { } move)
            return;
        if (reply.isUnlock)
            JxQueryWindow.Ask("ITEM_USE", Localization.Format("NG_MACHINE_SKILL_STATE02", move.m_name), UseChestListen);
        else
            JxPopupWindow.ShowText("NG_MACHINE_SKILL_STATE01", move.m_name);
    }

    private void OnOpened(UpdataItemMsgSC update)
    {
        // Sends 0 whatever is left of the stack, so that the buttons are unbound until the pending
        // refresh has drawn the new state.
        Announce(m_currShowSlot.GetItemSerId(), 0);
        // Takes the first card gained exactly once, skipping used items with their negative
        // counts; if there is none, no window opens.
        if (update.itemList.Find(gain => gain.itemCount == 1 && Store.IsCard(gain.itemId)) is { } card)
            JxCharacterDropWindow.Create(Store.GetCharacterPetId(card.itemId));
    }
}
