/*
 * Draws the state of one creature's awakening: the level before and after, the costs, the bar with
 * its nodes, and the fragments. F_Update is the entry point and runs again after each accepted
 * awakening, nature change, meal or synthesis. It first looks up the step that leads to the next
 * level and stores it in m_CurrentAwakeCondition, which the preview, the meal filter and the
 * choosing panel all read. A null step means that there is nothing to awaken to, and the page then
 * shows its maximum state. SetExpSlice keeps the filled share in m_value, which decides whether a
 * press on the awaken or feed button goes through.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>The awakening page: kin fill a creature's bar, and a full bar buys its next awakening level.</summary>
public partial class JxCharacterAwakePanel : GrowthPage
{
    /// <summary>The creature's new record follows the reply.</summary>
    private const float RefreshDelay = 0.1f;

    [Bound]
    public JxUICharacterBaseSlot m_beforeSlot = null!;

    [Bound]
    public JxUICharacterBaseSlot m_afterSlot = null!;

    [Bound]
    public SceneObject m_abilityNode = null!;

    [Bound]
    public SceneObject m_abilityMaxState = null!;

    [Bound]
    public SceneObject AwakeProgressGo = null!;

    [Bound]
    public SceneObject m_awakenBtnPoint = null!;

    [Bound]
    public SceneObject Node0 = null!;

    [Bound]
    public SceneObject Node1 = null!;

    [Bound]
    public SceneObject Node2 = null!;

    [Bound]
    public SceneObject Box0 = null!;

    [Bound]
    public SceneObject Box1 = null!;

    [Bound]
    public SceneObject Box2 = null!;

    [Bound]
    public Grid m_costGrid = null!;

    [Bound]
    public Grid m_StarsGrid = null!;

    [Bound]
    public Sprite SliceBg = null!;

    [Bound]
    public Slider AwakeSlice = null!;

    [Bound]
    public Label m_TopTitle = null!;

    [Bound]
    public Label LabelExp = null!;

    [Bound]
    public Label NextShowTip = null!;

    [Bound]
    public Label m_needLvLabel = null!;

    /// <summary>Grey until the bar is full; a press still says what is lacking.</summary>
    [Bound]
    public Sprite m_awakeFace = null!;

    [Bound]
    public SceneObject m_synthesisRow = null!;

    [Bound]
    public Label m_fragmentsLabel = null!;

    private readonly List<JxUICharacterAbilityChangeItem> m_attrItemList = [];
    /// <summary>
    /// Created by ChoosePanel on first use, so code that only reacts to replies has to allow for
    /// null.
    /// </summary>
    private JxCharacterExpendSlotPanel? m_choosePanel;
    private JxLocalCharacterAwakeCondition? m_CurrentAwakeCondition;

    /// <summary>The share of the bar that is filled; an overflow takes it past 1.</summary>
    private float m_value;

    /// <summary>
    /// Null until F_Update has found a step, and again when the creature has none left.
    /// </summary>
    public JxLocalCharacterAwakeCondition? GetCondition => m_CurrentAwakeCondition;

    public override void F_Update(Card card)
    {
        // The red dot is set before the species lookup, so it is refreshed even for a card whose
        // species is unknown.
        CheckAwakenPoint(card);
        if (JxCharacterDataMgr.SpeciesOf(card) is not { } species)
            return;
        var highest = Store.GetCardMaxAwakeLv(species.m_petRank);
        m_TopTitle.Text = Localization.Format("AWAKE_0", highest);
        // Stored before the slots are filled, because Awakened subtracts this step's m_needExp.
        // Null means either the highest level or a missing row, and both are drawn as the maximum
        // state.
        var step = m_CurrentAwakeCondition = card.awakenLevel < highest ? StepOf(species, card) : null;
        JxUtils.ActiveGameObjects([m_abilityNode, AwakeProgressGo], step != null);
        m_abilityMaxState.SetActive(step == null);
        SetCharacterSlot(m_beforeSlot, card);
        // Without a step both slots show the same card.
        SetCharacterSlot(m_afterSlot, step == null ? card : Awakened(card));
        if (step == null)
        {
            ClearGoods();
            return;
        }
        SetAbilityData(card);
        SetExpendItem(card, step);
        SetExpSlice(species, card, step);
        ShowFragments(species);
    }

    /// <summary>What a creature's next awakening asks for. A row that is lacking is logged.</summary>
    public static JxLocalCharacterAwakeCondition? StepOf(JxLocalCharacterInfo species, Card card)
    {
        // The row is keyed by the level the creature has now: the step at level 2 is the one that
        // leads to 3.
        var step = Store.Table.AwakeningStep(species, card.awakenLevel);
        if (step == null)
            Log.Error($"The awakening {species.m_awakeCondition} has no step after level {card.awakenLevel}.");
        return step;
    }

    protected override void OnDestroy()
    {
        // Both panels are made on demand, so either may never have existed.
        m_choosePanel.OrNull()?.Object.Destroy();
        m_succPanel.OrNull()?.Object.Destroy();
    }

    /// <summary>What the last meal has brought beyond this awakening counts towards the next, and may pass a node there.</summary>
    private Card Awakened(Card card)
    {
        // With 130 experience and a need of 100, the preview stands one level higher with 30 left.
        // Math.Max keeps a creature that is still short of the need at 0 rather than below it.
        int left = Math.Max(card.awakenExp - (m_CurrentAwakeCondition?.m_needExp ?? 0), 0);
        return GrowthViews.Preview(card, copy => (copy.awakenLevel, copy.awakenExp) = (copy.awakenLevel + 1, left));
    }

    private void CheckAwakenPoint(Card card) =>
        GrowthViews.ShowRedDot(
            m_awakenBtnPoint,
            enCharacterWindowsType.Awake,
            card,
            JxCharacterRedPointDataMgr.GetInstance().CheckAwakenRedPoint(card)
        );

    private void SetAbilityData(Card card) =>
        GrowthViews.ShowStatChange(m_abilityNode, m_attrItemList, card, Awakened(card));

    /// <summary>
    /// Stars and costs come from the step alone; the label also depends on the creature.
    /// </summary>
    private void SetExpendItem(Card card, JxLocalCharacterAwakeCondition step)
    {
        GrowthViews.SetStarNum(step.m_needStars, m_StarsGrid);
        GrowthViews.ShowCosts(m_costGrid, step.m_expendItemList.Select(item => (item.m_itemId, item.m_itemAmount)));
        // What stands beside the button is what still keeps the creature from it.
        m_needLvLabel.Text =
            card.level < step.m_needLv ? Localization.Format("UPGRADE_NEED_LV", step.m_needLv)
            : card.awakenExp < step.m_needExp ? Localization.Get("AWAKE_NEEDS_FEEDING")
            : "";
    }

    private void ClearGoods() => m_costGrid.Object.DestroyChildren();

    private static void SetCharacterSlot(JxUICharacterBaseSlot slot, Card card)
    {
        slot.Create(card);
        slot.GetIconSetCS()?.m_nameLabel.Text = Localization.Format("AWAKE_3", card.awakenLevel);
    }

    private void SetExpSlice(JxLocalCharacterInfo species, Card card, JxLocalCharacterAwakeCondition step)
    {
        // The cast keeps the division from dropping its fraction: 50 of 200 gives 0.25, where
        // whole numbers would give 0 until the bar is full. 250 of 200 gives 1.25, which counts as
        // full.
        AwakeSlice.Value = m_value = (float)card.awakenExp / step.m_needExp;
        LabelExp.Text = $"{card.awakenExp}/{step.m_needExp}";
        m_awakeFace.Grey = m_value < 1;

        // The first stage is the start of the bar, and no node.
        var stages = Store.GetListByLv(species.m_petRank, card.awakenLevel).Skip(1).Take(2).ToList();
        (SliceBg.SpriteName, (SceneObject Box, SceneObject Light)[] nodes) = stages.Count switch
        {
            0 => ("slice_bg", []),
            1 => ("slice_bg2", [(Box0, Node0)]),
            _ => ("slice_bg1", new[] { (Box1, Node1), (Box2, Node2) }),
        };
        // All boxes are hidden before the needed ones are shown, since the previous creature may
        // have used a different set.
        JxUtils.ActiveGameObjects([Box0, Box1, Box2], false);
        // Zip pairs the boxes with the stages in order. With one stage only Box0 is used, with two
        // Box1 and Box2.
        foreach (var (node, stage) in nodes.Zip(stages))
        {
            node.Box.SetActive(true);
            // A stage that is met exactly is lit, and the tip below uses the opposite test, so at
            // 0.5 a stage of 0.5 is lit and the tip moves on to the one after it.
            node.Light.SetActive(stage.m_awakenPercentage <= m_value);
        }
        // Names the first stage still ahead, a share of 0.5 being written as 50. When none is
        // ahead, the general text is shown.
        NextShowTip.Text = stages.Find(stage => stage.m_awakenPercentage > m_value) is { } ahead
            ? Localization.Format("AWAKE_NEXT_ADD_TIP1", (int)(ahead.m_awakenPercentage * 100))
            : Localization.Get("AWAKE_NEXT_ADD_TIP");
    }

    private void ShowFragments(JxLocalCharacterInfo species)
    {
        var items = JxItemDataMgr.SharedInstance;
        // An item id of 0 or less means that the species has no fragments, and the row is hidden.
        m_synthesisRow.SetActive(species.m_synthesisPropId > 0);
        if (species.m_synthesisPropId > 0)
            m_fragmentsLabel.Text = Localization.Format(
                "AWAKE_FRAGMENTS",
                items.GetLocalItemInfo(species.m_synthesisPropId)?.m_name,
                items.GetBackpackItemAmount(species.m_synthesisPropId),
                species.m_synthesisPropNumber
            );
    }

    /// <summary>
    /// The number becomes part of the text key, so 1 looks up AWAKE_NODE_TIP1; each node needs a
    /// text of its own.
    /// </summary>
    private void ExplainNode(int node) => JxPopupWindow.ShowText($"AWAKE_NODE_TIP{node}");
}
