/*
 * Lists one slot for each kind of potion and keeps the chosen kind in m_CurrentExpItemId, which
 * the prices, the single feedings and the level buttons all read. Potions given by hand gather in
 * _fed and are reported with message 1402; its reply rebuilds the slots and, if accepted, sends
 * the level request that waited for it. Whole levels go out as message 1418, and its accepted
 * reply redraws the title a moment later.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>Feeds a creature experience potions: a level or five at a time, or one by one.</summary>
public partial class JxUIPopupExp : ListeningPopup
{
    /// <summary>The creature's new record follows the reply.</summary>
    private const float RefreshDelay = 0.04f;
    private const float PowerDelay = 0.5f;

    [Bound]
    public Grid m_ScrollGrid = null!;

    [Bound]
    private Button _oneLevel = null!,
        _fiveLevels = null!;

    private readonly List<JxUIExpPotionSlot> _slots = [];
    private ExpTitle m_ExpTitleControl = null!;
    private long m_CardId;
    private int m_CurrentExpItemId;
    private int fight;

    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;

    public override void SetData(WindowPopupModeBase data)
    {
        var card = ((WP_ExpData)data).v_Card;
        // The id has to be set before the slots are drawn, because ShowPrices looks the creature
        // up by it.
        m_CardId = card.id;
        this.DrawFromStores(() => SetItemList(GetExpItemFormBackpack()));
        m_ExpTitleControl.F_SetMode(card, bIsAddExp: false);
    }

    protected override void OnCreate() => m_ExpTitleControl = new(Object.Child("Popup_Exp/Title_Exp"));

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_CHARACTER_USING_EXP_POTION_1402:
                // A refused reply goes to GoOn as well: the slots are then rebuilt from the
                // backpack and the waiting levels are dropped.
                GoOn(msg.Accept());
                break;
            case ProtocolId.E_CHARACTER_UP_GREADE_1418 when msg.Accept():
                CallLater(LateUpdateInterface, RefreshDelay);
                break;
        }
    }

    /// <summary>One stack for every kind of potion, also for those that the player lacks.</summary>
    private static List<ItemMsg> GetExpItemFormBackpack() =>
        [.. Items.GetExpPotionList().Select(potion => Items.StackOrEmpty(potion.m_id))];

    /// <summary>
    /// The experience is the amount of the first entry in the item's drop package, or 0 without
    /// such a package. The item must have local info, and the package at least one entry.
    /// </summary>
    private static int ExperienceOf(ItemMsg potion) =>
        Items.GetDropInfo(Items.GetLocalItemInfo(potion.itemId)!.m_packageReference)?.m_dropInfoList[0].m_amount ?? 0;

    private void ClearGrid()
    {
        m_ScrollGrid.Object.DestroyChildren();
        _slots.Clear();
    }

    private void SetItemList(List<ItemMsg> expItemList)
    {
        ClearGrid();
        foreach (var stack in expItemList)
        {
            var slot = ResourceMgr.CreateUiPrefab<JxUIExpPotionSlot>("ExpPotionChoice", m_ScrollGrid.Object);
            slot.Object.Name = JxUIItemBaseSlot.SlotName(stack.itemId);
            slot.Create(stack);
            // The cap matters when the stack is smaller than the count in _fed: 5 given against a
            // stack of 3 shows 3.
            slot.ShowFed(Math.Min(_fed.GetValueOrDefault(stack.itemId), stack.itemCount));
            slot.F_SetSelectState(stack.itemId == m_CurrentExpItemId);
            slot.m_OnClickCallBack = OnClickExpBtn;
            slot.m_eatingCallBack = Feed;
            slot.Object.Child<Label>("Exp").Text = $"EXP+{Amounts.Grouped(ExperienceOf(stack))}";
            _slots.Add(slot);
        }
        m_ScrollGrid.Arrange();
        // The prices come last because OutcomeOf searches _slots for the chosen potion.
        ShowPrices();
    }

    private void OnClickExpBtn(JxUIItemBaseSlot itemControl)
    {
        // Clicking the chosen slot again leaves _chosenAt alone; setting it anew would make Feed
        // refuse for another 0.35 seconds.
        if (itemControl.GetItemSerId() == m_CurrentExpItemId)
            return;
        _chosenAt = Clock.UnscaledTime;
        m_CurrentExpItemId = (int)itemControl.GetItemSerId();
        _slots.ForEach(slot => slot.F_SetSelectState(slot == itemControl));
        ShowPrices();
    }

    private void OnClickLevelUp() => RequestLevels(1);

    private void OnClickLevelUpFive() => RequestLevels(5);

    private void RequestLevels(int levels)
    {
        if (m_CurrentExpItemId == 0)
        {
            JxPopupWindow.ShowText("SWEEP_4");
            return;
        }
        // Potions given by hand must be reported first. The levels then wait in _levelsAfterwards
        // until GoOn calls this method again; by then _fed is empty, SendFed answers false and the
        // level request goes out.
        if (SendFed())
        {
            _levelsAfterwards = levels;
            return;
        }
        // Read before the request is sent, so that the window opened half a second later is given
        // the earlier team power.
        fight = JxTeamsData.TeamPower;
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_CHARACTER_UP_GREADE_1418,
            new CardUpgradeByButtonCS
            {
                petId = m_CardId,
                itemId = m_CurrentExpItemId,
                level = levels,
            }
        );
        CallLater(() => JxCharacterWindow.AddPowerWindow(fight), PowerDelay);
    }

    /// <summary>
    /// Looks the creature up afresh, as its record may have changed since the popup opened. The
    /// broadcast carries cardId, not the id that m_CardId holds.
    /// </summary>
    private void LateUpdateInterface()
    {
        if (JxCharacterDataMgr.SharedInstance.GetPbCharacter(m_CardId) is not { } card)
            return;
        m_ExpTitleControl.F_SetMode(card, bIsAddExp: true);
        Messenger.Broadcast(JxMacro.E_Card_Up_Greade, card.cardId);
    }

    public override void F_Close()
    {
        // Last chance to report what is still in _fed, which goes away with the popup.
        SendFed();
        base.F_Close();
    }

    /// <summary>
    /// The cancel callback runs first, while potions given by hand may still be unreported.
    /// </summary>
    private void OnClickClose()
    {
        ((WP_ExpData)v_Data).v_OnClickCancel?.Invoke(this);
        F_Close();
    }

    /// <summary>The creature's level and its experience bar.</summary>
    public sealed class ExpTitle(SceneObject root)
    {
        private readonly Label m_Level = root.Child<Label>("Label_Level");
        private readonly ExpController m_ExpControl = root.Child<ExpController>("Exp");
        private int _oldLv;

        public void F_SetMode(Card card, bool bIsAddExp) =>
            F_SetMode(card.level, card.exp, JxCharacterDataMgr.SharedInstance.GetCurrLvNeedExp(card.level), bIsAddExp);

        /// <param name="bIsAddExp">Runs the bar up from what it showed, by way of its end if the level has risen.</param>
        public void F_SetMode(int level, int expCurrent, int expTotal, bool bIsAddExp)
        {
            m_Level.Text = $"Lv.{level}";
            // _oldLv must still hold the former level here: 11 after 10 counts as a rise, 10 after
            // 10 does not.
            m_ExpControl.F_SetModel(expCurrent, expTotal, bIsAddExp, level > _oldLv, expCurrent);
            _oldLv = level;
        }
    }
}
