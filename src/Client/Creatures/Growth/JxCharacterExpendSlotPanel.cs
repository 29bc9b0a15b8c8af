/*
 * Lets the player pick creatures as food, previews what they add to the bar, and sends them to the
 * server. Offer stores the function that lists the edible ones and opens the panel; InitSelectType
 * then builds one JxChooseSlot per creature. Each change of the selection ends in SetAfterSlice,
 * which recomputes bars, texts and buttons from m_curCard and m_curSeleSlot. ConfirmListen checks
 * the selection and SendEatMsg sends it. The reply arrives at JxCharacterAwakePanel, which calls
 * RemoveEaten at once and SuccessEatPet after the eater's record has been refreshed.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>Chooses the kin that a creature eats to fill its awakening bar.</summary>
public class JxCharacterExpendSlotPanel : Component
{
    private const float EffectSeconds = 1.2f;

    [Bound]
    public SceneObject SelectSlot = null!;

    [Bound]
    public SceneObject EatNullTip = null!;

    [Bound]
    public SceneObject AvatarRoot = null!;

    [Bound]
    public SceneObject m_effectRoot = null!;

    [Bound]
    public Grid m_chooseNode = null!;

    [Bound]
    public ScrollView m_scrollView = null!;

    [Bound]
    public List<JxAwakeSeleType> Seles = [];

    [Bound]
    public Slider CurSlice = null!;

    [Bound]
    public Slider AfterSlice = null!;

    [Bound]
    public Label LbProgress = null!;

    [Bound]
    public Label CurQulity = null!;

    [Bound]
    public Label AfterQulity = null!;

    [Bound]
    public Label RateShow = null!;

    [Bound]
    public Button m_all = null!;

    [Bound]
    private Label _emptyText = null!;

    [Bound]
    private Sprite _feed = null!;

    /// <summary>
    /// Slots of the open tab in display order. m_curSeleSlot holds the chosen ones among them, and
    /// both are emptied together when the tab is rebuilt.
    /// </summary>
    private readonly List<JxChooseSlot> m_curAllSlot = [];
    private readonly List<JxChooseSlot> m_curSeleSlot = [];
    private JxCharacterAwakePanel m_awakePanel = null!;
    private Card m_curCard = null!;
    private JxAwakeSeleType? m_curSeleType;
    private SceneObject? m_avatar;
    private SceneObject? AddExpEffect;
    /// <summary>
    /// Ids sent with the last request, kept apart from the selection because that may change before
    /// the reply.
    /// </summary>
    private List<long> _offered = [];
    /// <summary>
    /// Returns an empty list until Offer replaces it, so Refresh can call it without a null check.
    /// </summary>
    private Func<List<Card>> _edible = () => [];
    private bool _showsNatures;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <summary>What all awakenings to come ask for together. A form that evolves awakens further afterwards.</summary>
    private int NeededForAll
    {
        get
        {
            if (JxCharacterDataMgr.SpeciesOf(m_curCard) is not { } species)
                return 0;
            // Going from level 2 to a highest of 5 adds up the steps at 2, 3 and 4. Math.Max keeps
            // the count from going negative, which Range would reject; at the top the sum is 0. A
            // missing row adds nothing.
            int highest = Store.GetCardMaxAwakeLv(Math.Max(species.m_petRank, JxLocalCharacterInfo.FinalRank));
            return Enumerable
                .Range(m_curCard.awakenLevel, Math.Max(highest - m_curCard.awakenLevel, 0))
                .Sum(level => Store.Table.AwakeningStep(species, level)?.m_needExp ?? 0);
        }
    }

    /// <summary>
    /// Evaluated anew on each use, so it follows m_curSeleSlot; copy it before clearing that list.
    /// </summary>
    private IEnumerable<Card> Selected => m_curSeleSlot.Select(slot => slot.GetCardInfo()!);

    public static JxCharacterExpendSlotPanel Create(JxCharacterAwakePanel owner)
    {
        var panel = ResourceMgr.CreateUiPrefab<JxCharacterExpendSlotPanel>("AwakeMaterialPanel");
        panel.m_awakePanel = owner;
        // Starts hidden; InitPanel switches it on when there is something to list.
        panel.SetActive(false);
        return panel;
    }

    /// <param name="edible">Asked again whenever the player's creatures have changed.</param>
    public void Offer(Card eater, Func<List<Card>> edible, bool showsNatures = false)
    {
        (_edible, _showsNatures) = (edible, showsNatures);
        // _showsNatures has to be set by now, because the slots read it while they are built.
        InitPanel(eater, edible());
        this.DrawFromStores(Refresh);
    }

    public void InitPanel(Card curCard, List<Card> eatList)
    {
        // With nothing to list the panel keeps its state. OnClickRBItem and Show test for this
        // beforehand and tell the player.
        if (eatList.Count == 0)
        {
            JxCommon.DebugForEditor("当前数据空了!");
            return;
        }
        // OnEnable registers InitSelectType for the tab event, so the panel is switched on before
        // the tab is clicked. The eater is set before that too, since building the slots ends in
        // SetAfterSlice, which reads it.
        Object.SetActive(true);
        m_curCard = curCard;
        Seles[0].Init(eatList);
        Seles[0].CurItemClick();
        m_avatar = GrowthViews.ShowModel(AvatarRoot, curCard.cardId, enScaleUI.scalePetAttribute);
        CurQulity.Text = Localization.Format("AWAKE_3", curCard.awakenLevel);
        AfterQulity.Text = Localization.Format("AWAKE_3", curCard.awakenLevel + 1);
        RateShow.Text = Localization.Format(
            "AWAKE_RATE_SHOW",
            JxCharacterDataMgr.SetPetRareLabel(JxCharacterDataMgr.SpeciesOf(curCard)?.m_rare ?? 0) ?? ""
        );
    }

    /// <summary>Lists the spare creatures of one species, with their natures.</summary>
    public void Show(Card card)
    {
        // The step is that of the card in the slot, not of the eater, and its m_consumePetStars
        // sets the fewest stars a spare may have.
        if (
            JxCharacterDataMgr.SpeciesOf(card) is not { } species
            || JxCharacterAwakePanel.StepOf(species, card) is not { } step
        )
            return;
        if (Spares().Count == 0)
            JxPopupFrame.F_CreateDont(Localization.Get("ACTIVITY_TITLE_69"), Localization.Get("SYS_CON19"), null, null);
        else
            Offer(m_awakePanel.m_ShowCard, Spares, showsNatures: true);

        // A local function rather than a list, so that Offer can keep it and have the spares
        // looked up again after a change.
        List<Card> Spares() =>
            Store
                .GetPbCardList(card.cardId)
                .FindAll(other =>
                    CreatureDuties.IsFree(other, CreatureUse.Meal)
                    && other.star >= step.m_consumePetStars
                    && other.level <= card.level
                );
    }

    public void SeleOrCancelSlot(JxChooseSlot slot, bool isSelect)
    {
        if (!isSelect)
            m_curSeleSlot.Remove(slot);
        else if (!m_curSeleSlot.Contains(slot))
            m_curSeleSlot.Add(slot);
        SetAfterSlice();
    }

    /// <summary>The server has accepted the last offer. It says no more about the creatures in it.</summary>
    public void RemoveEaten()
    {
        // The store is updated before Refresh, so the eaten creatures drop out of both the list
        // and the selection. Clearing the ids keeps a second call from removing anything.
        _offered.ForEach(Store.RemovePbCard);
        _offered = [];
        Refresh();
    }

    public void SuccessEatPet()
    {
        SetAfterSlice();
        AddExpEffect?.SetActive(true);
        // A second meal within 1.2 seconds restarts the wait; otherwise the first timer would cut
        // its effect short.
        CancelCall(EndMeal);
        CallLater(EndMeal, EffectSeconds);
    }

    protected override void OnCreate() =>
        AddExpEffect = JxCharacterWindow.LoadEff("Effects/UI/RB2_Eff_UI_awakeneff1", m_effectRoot);

    protected override void OnEnable() =>
        this.WhileEnabled.Add<JxAwakeSeleType>(JxMacro.E_AWAKE_EAT_TYPE_SELECT, InitSelectType);

    private static int GetCardEatExp(Card card) =>
        JxCharacterDataMgr.SpeciesOf(card) is { } species ? Store.Table.AwakeningWorth(species, card.awakenLevel) : 0;

    /// <summary>Those that the player has chosen stay so for as long as they can be eaten.</summary>
    private void Refresh()
    {
        var edible = _edible();
        // If the list is unchanged the slots stay, and with them the scroll position and the
        // selection; only the bar is computed again.
        if (m_curSeleType is { } tab && !edible.SequenceEqual(m_curAllSlot.Select(slot => slot.GetCardInfo()!)))
        {
            // Copied now because InitSelectType clears the selection. If A and B were chosen and
            // the new list holds A and C, only A is chosen again.
            List<Card> chosen = [.. Selected];
            tab.Init(edible);
            InitSelectType(tab);
            foreach (var slot in m_curAllSlot.Where(slot => chosen.Contains(slot.GetCardInfo()!)))
            {
                slot.SetCurSeleState(true);
                m_curSeleSlot.Add(slot);
            }
        }
        SetAfterSlice();
    }

    private void InitSelectType(JxAwakeSeleType tab)
    {
        m_curSeleType = tab;
        Seles.ForEach(other => other.SelectObj.SetActive(other == tab));
        m_curSeleSlot.Clear();
        m_curAllSlot.Clear();
        m_chooseNode.Object.DestroyChildren();
        EatNullTip.SetActive(tab.GetCurCardList().Count == 0);
        foreach (var (index, card) in tab.GetCurCardList().Index())
        {
            var slot = SelectSlot.Instantiate().AttachTo(m_chooseNode.Object).Require<JxChooseSlot>();
            (slot.Object.Name, slot.m_choosePanel) = ($"slot{index}", this);
            slot.SetActive(true);
            // The card has to be in the slot before ShowFormation, which asks whether that
            // creature is busy.
            slot.Create(card);
            slot.ShowFormation();
            slot.HideNameLabel(true);
            if (_showsNatures)
                slot.Object.Child<Label>("Label").Text =
                    Localization.Get("XINGGE") + "\n" + Localization.Get($"ELFPETINDEX_TYPE_{card.personalityId}");
            m_curAllSlot.Add(slot);
        }
        m_chooseNode.Arrange();
        m_scrollView.ResetPosition();
        SetAfterSlice();
    }

    private void SetAfterSlice()
    {
        // Without a condition the need counts as 1, which avoids a division by zero.
        var need = m_awakePanel.GetCondition?.m_needExp ?? 1;
        // With 40 experience, a need of 100 and two meals worth 30 each, the bars stand at 0.4 and
        // 1 and the label reads 100/100.
        var total = m_curCard.awakenExp + Selected.Sum(GetCardEatExp);
        (CurSlice.Value, AfterSlice.Value) = ((float)m_curCard.awakenExp / need, (float)total / need);
        LbProgress.Text = $"{total}/{need}";
        var isFull = m_curCard.awakenExp >= need;
        _feed.Grey = isFull;
        _emptyText.Key = isFull ? "AWAKE_EAT_TIP1" : "AWAKE_NULL_EAT_PET";
        m_all.Interactable = Rest().Count > 0;
    }

    private void AllSeleBtnClick()
    {
        // Rest returns a finished list that leaves out chosen slots, so adding here neither
        // disturbs the loop nor creates duplicates. The bar is computed once at the end instead of
        // once per slot.
        foreach (var slot in Rest())
        {
            slot.SetCurSeleState(true);
            m_curSeleSlot.Add(slot);
        }
        SetAfterSlice();
    }

    /// <summary>
    /// Whom "Select all" adds. A rare colour is only chosen by hand. What a meal gives beyond a full bar counts for the next awakening, and what
    /// it gives beyond the last one would be lost.
    /// </summary>
    private List<JxChooseSlot> Rest()
    {
        List<JxChooseSlot> rest = [];
        var need = NeededForAll;
        var total = m_curCard.awakenExp + Selected.Sum(GetCardEatExp);
        foreach (var slot in m_curAllSlot.Where(slot => !slot.isOnFormat && !m_curSeleSlot.Contains(slot)))
        {
            // Tested before each addition, so the last one may overshoot. From 40 towards 100 with
            // meals of 50, 30 and 20, the first two are taken, giving 120, and the third is left.
            if (total >= need)
                break;
            if (slot.GetCardInfo() is not { } card || JxCharacterDataMgr.IsRareColour(card))
                continue;
            total += GetCardEatExp(card);
            rest.Add(slot);
        }
        return rest;
    }

    private void ConfirmListen()
    {
        // The order decides which message wins: a full bar, then an empty selection, then the
        // warnings, which need a confirmation before anything is sent.
        if (CurSlice.Value >= 1)
            JxPopupWindow.ShowText("AWAKE_EXP_FULL_TIP");
        else if (m_curSeleSlot.Count == 0)
            JxPopupWindow.ShowText("AWAKE_NOT_SELECT_PET");
        else if (Warnings() is [_, ..] warnings)
            JxQueryWindow.Ask(
                "GROWTH_FEED",
                string.Join('\n', [.. warnings, Localization.Get("AWAKE_EAT_TIP0")]),
                SendEatMsg
            );
        else
            SendEatMsg();
    }

    private List<string> Warnings()
    {
        var (warnings, total) = (Farewells.Warnings(Selected), m_curCard.awakenExp + Selected.Sum(GetCardEatExp));
        // Warns if any single creature could be left out and the need still be met. For a total of
        // 130 and a need of 100, one worth 30 triggers it, while with creatures worth 40 each none
        // does.
        if (Selected.Any(card => total - GetCardEatExp(card) >= NeededForAll))
            warnings.Add(Localization.Get("AWAKE_EAT_TOO_MANY"));
        return warnings;
    }

    private void SendEatMsg()
    {
        _offered = [.. Selected.Select(card => card.id)];
        var request = new CardAwakenCS { type = (int)AwakeningAction.Feed, awakenCardId = m_curCard.id };
        request.swallowCardId.AddRange(_offered);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHARACTER_AWAKE_1415, request);
    }

    private void EndMeal()
    {
        AddExpEffect?.SetActive(false);
        // A full bar closes the panel after the effect; otherwise it stays open for another meal.
        if (CurSlice.Value >= 1)
            CancelListen();
    }

    private void CancelListen()
    {
        // Stops a pending EndMeal, which could otherwise cut short the effect of a later meal.
        CancelCall(EndMeal);
        AddExpEffect?.SetActive(false);
        Object.SetActive(false);
    }

    private void RuleBtnClick() => JxTeamRuleWin.CreateWin().Init("AWAKE_RULE_TIP");

    private void AvatarOnDrag(Vector2 delta) => m_avatar.TurnBy(delta);
}
