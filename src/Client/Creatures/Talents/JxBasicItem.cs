namespace Fernreach.Client.Creatures.Talents;

/// <summary>An entry of the tree, which may be locked and may carry its column's line.</summary>
public class JxBasicItem : PotencyEntry
{
    public const int Pitch = 100;

    [Bound]
    public SceneObject m_lockState = null!;

    [Bound]
    public Sprite m_line = null!;

    public override void SetPbData(List<Talent> pbList)
    {
        base.SetPbData(pbList);
        m_isLock = JxPetPotencyDataMgr.GetInstance().IsLockSkillItem(m_localSkillInfo, pbList);
        m_icon.Grey = m_lockState.IsActive = m_isLock;
        m_level.Text = $"{m_currLevel}/{m_localSkillInfo.m_playerSkillMax}";
    }

    public void SetLineWidth(int length) => (m_line.Object.IsActive, m_line.Width) = (true, length * Pitch);
}
