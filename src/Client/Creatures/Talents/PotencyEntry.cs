/*
 * Joins a talent's table data to the player's level and makes the entry selectable. SetLocalData
 * must have supplied the talent before SetPbData runs, which finds the level; a click then passes
 * both to the description panel.
 */
namespace Fernreach.Client.Creatures.Talents;

/// <summary>A talent that can be chosen on a <see cref="PotencyPage"/>.</summary>
public abstract class PotencyEntry : JxPetPotencyBasicBaseItem, IClickHandler
{
    [Bound]
    public JxPetPotencySkillDecPanel m_desPanel = null!;

    [Bound]
    public PotencyPage m_page = null!;

    [Bound]
    public SceneObject m_checkState = null!;

    protected int m_currLevel;
    /// <summary>
    /// Stays false unless a subclass sets it.
    /// </summary>
    protected bool m_isLock;

    public int TalentId => m_localSkillInfo.m_playerSkillId;

    public int GetCurrLevel(List<Talent> pbList) => JxPetPotencyGodPanel.GetCurrLevel(pbList, m_localSkillInfo);

    public virtual void SetPbData(List<Talent> pbList)
    {
        m_currLevel = GetCurrLevel(pbList);
        // The talent stays the same; the call swaps in the row of the level just found.
        SetLocalData(
            m_localSkillInfo,
            JxPetPotencyDataMgr.GetInstance().GetLocalSkillExpendInfo(TalentId, m_currLevel)
        );
    }

    public void OnClick()
    {
        // Moves the page's selection here before the details are shown.
        m_page.Mark(this);
        m_desPanel.SetLocalData(m_localSkillInfo, m_localSkillPropertyInfo, m_currLevel, m_isLock, isGodType: false);
    }
}
