/*
 * Lists the grand rewards and shows the creature that goes with them. Init takes a new set, draws
 * the creature and builds the rows, while SetTaskItem(true) redraws the present rows from CurData.
 * JxSevenTargetWin passes in its own reward information and later changes it in place, so a
 * refresh needs no new data.
 */
namespace Fernreach.Client.Economy.Activities.Targets;

/// <summary>The grand rewards of the seven-day goals, beside the creature that crowns them.</summary>
public sealed class JxGiftRewardPanel : Component
{
    [Bound]
    public Label m_lvLabel = null!,
        m_nameLabel = null!;

    [Bound]
    public SceneObject m_characterNode = null!,
        m_taskItem = null!;

    [Bound]
    public List<JxCharacterPropertyItem> m_PropertyItemList = [];

    [Bound]
    public Grid m_taskGrid = null!;

    private readonly List<JxSevenRewardTaskItem> _rows = [];
    private SceneObject? _model;

    public TargetActivityTopRewardInfo CurData { get; set; } = new();

    /// <summary>
    /// Made anew at each read from the id in CurData, with level, star and quality fixed at 1. The
    /// labels and both windows opened below therefore describe the same creature.
    /// </summary>
    private Card Prize =>
        new()
        {
            cardId = CurData.petId,
            level = 1,
            star = 1,
            quality = 1,
        };

    public void Init(TargetActivityTopRewardInfo data)
    {
        CurData = data;
        SetCharacterReward(data.petId);
        // False, because a new set may hold another number of rewards and the rows have to be
        // built again.
        SetTaskItem(false);
    }

    /// <param name="isReNew">Only refreshes the rows that are there.</param>
    public void SetTaskItem(bool isReNew)
    {
        if (!isReNew)
        {
            _rows.Clear();
            m_taskGrid.Object.DestroyChildren();
            while (_rows.Count < CurData.rewards.Count)
                _rows.Add(m_taskGrid.AddRow(m_taskItem, $"reward{_rows.Count}").Require<JxSevenRewardTaskItem>());
        }
        // Zip stops at the shorter list, so a refresh that comes before Init finds no rows and
        // does nothing.
        foreach (var (row, reward) in _rows.Zip(CurData.rewards))
            row.Init(reward, CurData.currentCount, isReNew);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(ActivityClaims.ShowNewCreatures);

    private void SetCharacterReward(int petId)
    {
        // An id below 1, or one without a known species, ends here and leaves the labels, model
        // and elements as they are.
        if (petId < 1 || JxCharacterDataMgr.SpeciesOf(Prize) is not { } species)
            return;
        (m_lvLabel.Text, m_nameLabel.Text) = (Localization.Format("ACTIVITY_LEVEL", Prize.level), species.m_name);
        SetAvatar();
        SetPropertyItem(species);
    }

    private void SetAvatar() =>
        _model = GrowthViews.ShowModel(m_characterNode, CurData.petId, enScaleUI.scalePetAttribute);

    private void SetPropertyItem(JxLocalCharacterInfo species) => GrowthViews.ShowElements(m_PropertyItemList, species);

    private void OnDrag(Vector2 delta) => _model.TurnBy(delta);

    private void SkillBtnClick() =>
        WindowPopupBase.F_Create<JxUISkillStudyWindow>(new WP_StudySkillData { v_Card = Prize, v_isSkill = true });

    private void RaceBtnClick() =>
        WindowPopupBase.F_Create<JxCharacterShowAbilityWindow>(new WP_AbilityData { v_Card = Prize });
}
