/*
 * OnCreate finds the parts and builds the badges and reward panels, which must exist before
 * OnStart fills them through Explain. A derived window overrides OnStart to pass its own grades,
 * starting level and rules, and OnClickClose to close itself its own way. Badge clicks, arrows and
 * Explain all lead to OnClickLevel, which slides the panels, moves the selection mark and updates
 * the arrows. Indices here count from 0, while levels count from 1.
 */
namespace Fernreach.Client.Modes.Pvp.Grades;

/// <summary>
/// Explains a ladder: its grades, their rewards and its rules. By itself it shows the royal battle's. Several windows
/// share its template, so the script is attached by code and finds its parts by name.
/// </summary>
public class JxPvpExplain : JxUIWindow
{
    private const int PanelWidth = 720,
        GradeCount = 8;
    private const float SlideSeconds = 0.5f;

    private JxPvpLevelInfo[] m_LevelInfoArray = [];
    private JxPvpRewardInfo[] m_RewardInfoArray = [];
    private SceneObject m_RewardPlane = null!,
        m_LeftBtnObj = null!,
        m_RightBtnObj = null!;
    private Label m_ruleLabel = null!;
    private JxPvpLevelInfo? m_LastInfo;
    private int m_currentIndex;

    public void OnClickLevel(int level)
    {
        // Keeps the index within the badges: with eight of them, 8 becomes 7 and -1 becomes 0.
        m_currentIndex = Math.Clamp(level, 0, m_LevelInfoArray.Length - 1);
        // The panels lie 720 apart, so index 2 moves the plane to x = -1440.
        m_RewardPlane.TweenPosition(new(m_currentIndex * -PanelWidth, 0, 0), SlideSeconds, Ease.InOut);
        // Null at the first selection. The old badge is cleared before the new one is marked, so
        // choosing the same badge again leaves it marked.
        m_LastInfo?.F_SetSelectState(false);
        m_LastInfo = m_LevelInfoArray[m_currentIndex];
        m_LastInfo.F_SetSelectState(true);
        SetReward(m_currentIndex);
    }

    public void OnClickLeft() => OnClickLevel(m_currentIndex - 1);

    public void OnClickRight() => OnClickLevel(m_currentIndex + 1);

    public virtual void OnClickClose() => JxUISystem.Instance.DelUI(JxGlobalConst.UI_NAEM_PVPEXPLAIN);

    /// <summary>
    /// Hides the left arrow at the first grade and the right one at the last.
    /// </summary>
    public void SetReward(int index) =>
        (m_LeftBtnObj.IsActive, m_RightBtnObj.IsActive) = (index > 0, index < m_LevelInfoArray.Length - 1);

    protected override void OnCreate()
    {
        m_RewardPlane = Object.Child("Dan/LevelInfo/plane/Reward_plane");
        m_LeftBtnObj = Object.Child("Dan/LevelInfo/Sprite_Left");
        m_RightBtnObj = Object.Child("Dan/LevelInfo/Sprite_Right");
        m_ruleLabel = Object.Child<Label>("ExplainInfo/Scroll/RuleLabel");
        // Needs m_RewardPlane from above, since the reward panels are its children.
        InitListItems(GradeCount);
        m_LeftBtnObj.OnClick(OnClickLeft);
        m_RightBtnObj.OnClick(OnClickRight);
        // The method is virtual, so a derived window's override is what gets called.
        Object.Child("Button_Close").OnClick(OnClickClose);
        this.WhileAlive.Add<int>(JxMacro.E_REAL_PVP_CLICK_LEVEL, OnClickLevel);
    }

    protected override void OnStart()
    {
        var tables = JxUserDataMgr.SharedInstance;
        var (grades, rules) = JxUIRoyalPvpWindow.v_IsSD
            ? (tables.GetAllRoyalSDInfo(), "ROYAL_MODEL_SD_ROLE")
            : (tables.GetAllRoyalInfo(), "ROYAL_RULE");
        Explain(grades.Select(LadderGrade.Of), level: 2, rules);
    }

    /// <summary>Fills the window and selects a grade, counted from 1.</summary>
    protected void Explain(IEnumerable<LadderGrade> grades, int level, string rulesKey)
    {
        SetRewardGoods(grades);
        OnClickLevel(level - 1);
        m_ruleLabel.Key = rulesKey;
    }

    private void SetRewardGoods(IEnumerable<LadderGrade> infos)
    {
        // Zip stops at the shortest sequence. Grades beyond the eighth are left out, and with
        // fewer grades the remaining badges and panels get no values.
        foreach (var (grade, badge, panel) in infos.Zip(m_LevelInfoArray, m_RewardInfoArray))
        {
            badge.F_SetScore(grade.MinScore);
            if (grade.RankNeeded > 0)
                badge.F_SetRankingInfo(grade.RankNeeded);
            panel.SetRewardInfo(grade);
            panel.F_SetRewardGoods(grade.DailyDrop, grade.MonthlyDrop);
        }
    }

    private void InitListItems(int count)
    {
        m_LevelInfoArray =
        [
            .. Enumerable.Range(0, count).Select(i => new JxPvpLevelInfo(Object.Child($"Dan/Level/Level_{i}"), i)),
        ];
        m_RewardInfoArray =
        [
            .. Enumerable.Range(0, count).Select(i => new JxPvpRewardInfo(m_RewardPlane.Child($"Reward_{i}"))),
        ];
    }
}
