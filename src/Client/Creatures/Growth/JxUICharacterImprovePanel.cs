/*
 * Lets the player choose creatures to feed to m_ShowCard, previews the level they would bring and
 * sends the improvement. Show starts afresh for a creature, while F_Update with the same one goes
 * through Refresh and keeps the selection. The selection lives in the slots' own states: each
 * change is broadcast, and ShowPreview works out the totals again from the slots. DoImproveEvent
 * sends the ids, and the accepted reply leads to UsingAllEatingItem, which applies the experience,
 * removes the eaten and starts the celebration if a level was gained.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>The improvement page: a creature eats morsels to climb five levels.</summary>
public partial class JxUICharacterImprovePanel : GrowthPage
{
    private const int MaxLevel = JxCharacterDataMgr.CST_MAX_IMPROVE_LV;

    private static readonly Color PreviewColor = new(0.06666667f, 0.8352941f, 0.1372549f);

    private static readonly Vector3 SortListPlace = new(140, -116, 0);

    [Bound]
    public Grid m_listGrid = null!;

    [Bound]
    public Grid m_improveConfirmGrid = null!;

    [Bound]
    public ScrollView m_scrollView = null!;

    [Bound]
    public Slider m_expSlider = null!;

    [Bound]
    public Sprite m_silderFg = null!;

    [Bound]
    public Label m_expLabel = null!;

    [Bound]
    public Label m_currLvLabel = null!;

    [Bound]
    public Label m_reachLvLabel = null!;

    [Bound]
    public SceneObject m_improveConfirmPanel = null!;

    [Bound]
    private Label _review = null!;

    [Bound]
    public SceneObject m_sortMethodBtn = null!;

    [Bound]
    public SceneObject m_sortBtnListParent = null!;

    [Bound]
    public SceneObject m_noMaterialTip = null!;

    [Bound]
    public Toggle m_whiteToggle = null!;

    [Bound]
    public Toggle m_greenToggle = null!;

    [Bound]
    public Toggle m_blueToggle = null!;

    /// <summary>
    /// The level the present selection would reach, written by ShowPreview. The slots read it to
    /// refuse more food at the last level.
    /// </summary>
    public int m_simuImproveLv;

    private readonly List<JxUICharacterBaseSlot> m_characterSlotList = [];
    private JxUICharacterSortBtnList m_sorBtnListCS = null!;
    /// <summary>
    /// The creature that Show last opened the page for. F_Update compares against it to tell a
    /// redraw from a change of creature.
    /// </summary>
    private Card? _eater;

    /// <summary>
    /// The cast throws on any other kind of slot, so m_characterSlotList may hold nothing but
    /// eating slots.
    /// </summary>
    private IEnumerable<JxUICharacterEatingSlot> Slots => m_characterSlotList.Cast<JxUICharacterEatingSlot>();

    /// <summary>
    /// Built as a new list on every read. That lets callers change slot states while going through
    /// it, as ResetAllSlotsState does.
    /// </summary>
    private List<JxUICharacterEatingSlot> Selected =>
        [.. Slots.Where(slot => slot.m_state == EatingState.E_STATE_PREPARE_EATING)];

    /// <summary>The last level would be reached without one of the chosen, and what is eaten beyond it is lost.</summary>
    private bool CouldSpareOne =>
        Store.Table.ImprovementOf(JxCharacterDataMgr.SpeciesOf(m_ShowCard) ?? new()) is { } ladder
        && Selected.Exists(slot =>
            ladder.Add(m_ShowCard.strengthenLevel, m_ShowCard.strengthenExp, GetEatingExp() - ExpOf(slot)).Level
            >= MaxLevel
        );

    /// <summary>What the player has chosen for the creature stays chosen while it is shown.</summary>
    public override void F_Update(Card card)
    {
        if (card == _eater)
            Refresh();
        else
            Show(JxUICharacterBaseItem.F_CreateBaseItem(card));
    }

    public void Show(JxUICharacterBaseItem characterSlotData)
    {
        // Must come before the list is built, because IsFood leaves out the creature that
        // m_ShowCard names.
        m_ShowCard = _eater = characterSlotData.m_pbCharacter;
        foreach (var filter in new[] { m_whiteToggle, m_greenToggle, m_blueToggle })
            filter.SetSilently(false);
        CloseImproveConfirmPanel();
        // Emptied first so that UpdateCharacterList finds nothing chosen to carry over from the
        // creature before.
        m_characterSlotList.Clear();
        UpdateCharacterList();
        this.DrawFromStores(Refresh);
    }

    /// <summary>Those that are chosen stay so for as long as the player has them.</summary>
    public void UpdateCharacterList()
    {
        // Taken before the slots are destroyed, since the choice is stored nowhere else. IsFood
        // drops creatures that have gone in the meantime.
        List<Card> chosen = [.. Selected.Select(slot => slot.GetCardInfo()!).Where(IsFood)];
        m_listGrid.Object.DestroyChildren();
        m_characterSlotList.Clear();
        // The index is counted before the filter, so food at places 2 and 5 of the whole list gets
        // 2 and 5, not 0 and 1. The sort below then names the slots anew.
        foreach (var (index, card) in Store.GetPbCharacterList().Index().Where(entry => IsFood(entry.Item)))
        {
            var slot = JxUICharacterEatingSlot.Create("UICharacterEatingSlot", m_listGrid, index, card);
            slot.m_improvePanel = this;
            m_characterSlotList.Add(slot);
        }
        m_noMaterialTip.SetActive(m_characterSlotList.Count == 0);
        m_sorBtnListCS.SortAgain();
        // Choosing through DoPrepareEating applies the level limit again, so a slot may come back
        // unchosen if the others now suffice.
        foreach (var slot in Slots.Where(slot => chosen.Contains(slot.GetCardInfo()!)).ToList())
            slot.DoPrepareEating();
        // Needed for an empty selection, where no slot sends the message that would refresh the
        // preview.
        ShowPreview();
    }

    public void SortByQuality() =>
        JxUICharacterSortBtnList.Sort(m_characterSlotList, m_listGrid, JxCharacterDataMgr.SortSlotByQuality);

    public void SortByStar() =>
        JxUICharacterSortBtnList.Sort(m_characterSlotList, m_listGrid, JxCharacterDataMgr.SortSlotByStarLv);

    public void SortByLv() =>
        JxUICharacterSortBtnList.Sort(m_characterSlotList, m_listGrid, JxCharacterDataMgr.SortSlotByLv);

    public void SortBtnsOnFold() => m_sorBtnListCS.OnFoldEvent();

    /// <summary>Selects by the filters, the poorest first, until the last level is reached.</summary>
    public void OnClickSelectedCards()
    {
        // The filters replace a selection made by hand instead of adding to it.
        ResetAllSlotsState();
        (Toggle Filter, int Lowest, int Highest)[] passes =
        [
            (m_whiteToggle, 1, 1),
            (m_greenToggle, 2, 3),
            (m_blueToggle, 4, 6),
        ];
        // With green and blue ticked, qualities 2 and 3 are offered first and then 4 to 6; a
        // quality above 6 is not picked here. The loops run on after the last level is reached,
        // but DoPrepareEating then refuses.
        foreach (var (_, lowest, highest) in passes.Where(pass => pass.Filter.Value))
        foreach (
            var slot in Slots.Where(slot =>
                slot.GetQuality() >= lowest
                && slot.GetQuality() <= highest
                && CreatureDuties.IsFree(slot.GetCardInfo()!, CreatureUse.Meal)
            )
        )
            slot.DoPrepareEating();
    }

    public void ResetAllSlotsState() => Selected.ForEach(slot => slot.UndoPrepareEating());

    public int GetEatingExp() => Selected.Sum(ExpOf);

    /// <summary>
    /// Which slot changed does not matter, as the preview adds up the whole selection again.
    /// </summary>
    public void AddEatingItem(JxUICharacterEatingSlot slot, bool isAdd) => ShowPreview();

    public void OpenImproveConfirmPanel()
    {
        // Tests the experience and not the number of slots, so a choice worth 0 in total is turned
        // away too.
        if (GetEatingExp() < 1)
        {
            JxPopupWindow.ShowText("PLEASE_SELECT_CARD_2");
            return;
        }
        m_improveConfirmPanel.SetActive(true);
        // Suppose 50 is enough for the last level and the chosen give 60 and 40. Without the 40
        // there are still 60, so one could be spared and the other text is shown.
        _review.Key = CouldSpareOne ? "IMPROVE_TOO_MANY" : "IMPROVE_REVIEW";
        // The review slots are separate objects that stay out of m_characterSlotList, so they do
        // not count towards the selection. Their index keeps them in the order of the main list.
        foreach (var slot in Selected)
            JxUICharacterEatingSlot.Create(
                "UICharacterEatingReviewSlot",
                m_improveConfirmGrid,
                m_characterSlotList.IndexOf(slot),
                slot.GetCardInfo()!
            );
        m_improveConfirmGrid.Arrange();
    }

    public void CloseImproveConfirmPanel()
    {
        // Opening the panel adds slots without clearing, so leftovers would appear twice.
        m_improveConfirmGrid.Object.DestroyChildren();
        m_improveConfirmPanel.SetActive(false);
    }

    /// <summary>
    /// Sends the eater's id and those of the chosen. The card and the list stay unchanged until the
    /// reply arrives.
    /// </summary>
    public void DoImproveEvent()
    {
        var request = new CardStrengthenCS { cardId = m_ShowCard.id };
        request.usingCardIds.AddRange(Selected.Select(slot => slot.GetItemSerId()));
        if (request.usingCardIds.Count == 0)
            JxPopupWindow.ShowText("PLEASE_SELECT_CARD_2");
        else
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHARACTER_IMPROVE_1403, request);
    }

    /// <summary>Applies an improvement that the server has accepted.</summary>
    public void UsingAllEatingItem()
    {
        // Level, power and stats are noted before ImproveLvUp changes the card, as the celebration
        // compares old with new.
        var oldLevel = m_ShowCard.strengthenLevel;
        (_oldPower, _oldStats) = (Store.GetPetPowerNum(m_ShowCard), JxCharacterDataMgr.GetCharacterAbility(m_ShowCard));
        // The experience comes from the slots chosen now, so the selection must still be the one
        // that was sent.
        Store.ImproveLvUp(m_ShowCard, GetEatingExp(), isRealCalc: true);
        foreach (var id in Selected.Select(slot => slot.GetItemSerId()))
        {
            // Told before the creature leaves the store; JxUICharacterCollectedPanel drops its
            // slot on this message.
            Messenger.Broadcast(JxMacro.CST_EATING_CHARACTER, id);
            Store.RemovePbCard(id);
        }
        // Empties the selection and draws the new level. Celebrate has to follow, because it sets
        // the level label back to the old number for the animation to count up.
        this.KeepPlaces(() => Show(JxUICharacterBaseItem.F_CreateBaseItem(m_ShowCard)));
        if (m_ShowCard.strengthenLevel > oldLevel)
            Celebrate(oldLevel);
        else
            JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_BATTLE_EXP_COUNT);
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_CHARACTER_IMPROVE_1403 && msg.Ok)
            UsingAllEatingItem();
    }

    protected override void OnCreate()
    {
        m_sorBtnListCS = JxUICharacterSortBtnList.Create(
            m_sortBtnListParent,
            SortListPlace,
            SortByQuality,
            SortByLv,
            SortByStar
        );
        m_sorBtnListCS.NameOn(m_sortMethodBtn);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // A celebration cut off when the page closed would leave this set, and Refresh would then
        // do nothing.
        _isCelebrating = false;
        this.WhileEnabled.Add<JxUICharacterEatingSlot, bool>(JxMacro.CST_CHARACTER_ADD_EATING_ITEM, AddEatingItem);
    }

    /// <summary>
    /// The list is indexed by the morsel's own level. With 10, 20 and 40 a morsel at level 1 gives
    /// 20, and one at level 3, past the end, gives 0.
    /// </summary>
    private static int ExpOf(JxUICharacterEatingSlot slot) =>
        slot.GetLocalCharacter()!.m_provideExpList.ElementAtOrDefault(slot.GetCardInfo()!.strengthenLevel);

    private bool IsFood(Card card) =>
        JxCharacterDataMgr.IsImprMat(card) && card.id != m_ShowCard.id && Store.CheckIfContainPbCard(card);

    /// <summary>The record that follows an improvement must not cut its animation short.</summary>
    private void Refresh()
    {
        if (_isCelebrating)
            return;
        m_currLvLabel.Text = $"{m_ShowCard.strengthenLevel}";
        // If the same creatures are still food, the slots stay as they are and the preview alone
        // is redrawn. The comparison ignores order, so a reordered store causes no rebuild.
        var food = Store.GetPbCharacterList().Where(IsFood).ToHashSet();
        if (food.SetEquals(Slots.Select(slot => slot.GetCardInfo()!)))
        {
            ShowPreview();
            return;
        }
        UpdateCharacterList();
        if (!m_improveConfirmPanel.IsActive)
            return;
        // The review shows slots made from the old selection, so it is closed and built again, or
        // left closed when nothing chosen remains.
        CloseImproveConfirmPanel();
        if (Selected.Count > 0)
            OpenImproveConfirmPanel();
    }

    /// <summary>Shows where the selection would take the creature; with none, where it stands.</summary>
    private void ShowPreview()
    {
        // The gain is applied to a clone, so the shown creature keeps its level and experience
        // while the player is still choosing.
        var (gained, reached) = (GetEatingExp(), JxCharacterDataMgr.CloneCardInfo(m_ShowCard));
        Store.ImproveLvUp(reached, gained, isRealCalc: true);
        m_simuImproveLv = reached.strengthenLevel;
        m_reachLvLabel.Text = $"{m_simuImproveLv}";
        m_silderFg.Color = gained > 0 ? PreviewColor : Color.White;
        m_expSlider.Value = Store.GetImproveExpPercent(reached);
        var full = Localization.Get("FULL_LV");
        // Below the last level this reads like 30/100, progress against need. At the last level
        // the text is plain if the selection gets there and coloured if the creature already
        // stands there.
        m_expLabel.Text =
            m_simuImproveLv < MaxLevel
                ? $"[ff2071]{reached.strengthenExp}[-][ffe7ca]/{Store.GetImproveCurrNeedExp(reached)}[-]"
            : gained > 0 ? full
            : $"[13f623]{full}[-]";
    }
}
