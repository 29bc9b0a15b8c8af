/*
 * Paints one grade of the strip and passes clicks back to its ZSkillWin; Init must come before
 * Show, which compares this grade with the one the window's creature has reached.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>One grade on the strip of a special move.</summary>
public class ZSkillNode : Component
{
    [Bound]
    public Label mLvLbl = null!;

    [Bound]
    public Sprite mBgSpt = null!;

    /// <summary>The place on the strip, from 1.</summary>
    private int mIndex;
    private ZSkillWin m_skillWin = null!;
    private JxLocalZMoveInfo m_zSkillInfo = null!;

    public int SkillLv => m_zSkillInfo.m_skillGrade;

    public void Init(int index, JxLocalZMoveInfo info, ZSkillWin win) =>
        (mIndex, m_zSkillInfo, m_skillWin, Object.Name) = (index, info, win, $"Grade{index}");

    /// <param name="lv">The grade to learn next.</param>
    public void Show(int lv)
    {
        var isLearned = SkillLv <= m_skillWin.CurrentSkillLv;
        // With grade 3 reached and lv 4, ordinary grades 3, 4 and 5 are green, red and empty, and
        // a big node at 5 is greyed below. When all are learned lv is itself a learned grade, and
        // green is tested before red.
        mBgSpt.SpriteName =
            m_zSkillInfo.m_isNode ? "slider_node_Big"
            : isLearned ? "slider_node_green"
            : SkillLv == lv ? "slider_node_red"
            : "slider_node_emtpy";
        mBgSpt.Grey = m_zSkillInfo.m_isNode && SkillLv > lv;
        mBgSpt.SetNativeSize();
        mLvLbl.Object.SetActive(m_zSkillInfo.m_isNode);
        mLvLbl.Text = Localization.Format("LEVEL", SkillLv);
    }

    /// <summary>
    /// Places count from 1, but NodeClick takes an index from 0.
    /// </summary>
    private void HandleClick() => m_skillWin.NodeClick(mIndex - 1);
}
