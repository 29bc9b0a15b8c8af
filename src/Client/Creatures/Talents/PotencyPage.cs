namespace Fernreach.Client.Creatures.Talents;

public enum PotencySkillType
{
    E_Basic = 1,
    E_Skill,
    E_God,
}

/// <summary>A talent with the player's progress in it.</summary>
public sealed record TalentStanding(JxLocalPlayerSkillSysData Info, int Level, bool IsLocked);

/// <summary>One page of talents. It remembers its own selection, and shows it in the description that all pages share.</summary>
public abstract class PotencyPage : Component
{
    [Bound]
    public JxPetPotencySkillDecPanel m_decPanel = null!;

    /// <summary>The hidden entry that is copied for each talent.</summary>
    [Bound]
    public SceneObject m_item = null!;

    [Bound]
    public SceneObject m_parentNode = null!;
    protected List<TalentStanding> m_localInfoList = [];
    private int m_currClickSkillId;

    protected abstract PotencySkillType Kind { get; }

    public void UpgradeHandle(List<Talent> talents)
    {
        var rows = JxPetPotencyDataMgr.GetInstance();
        m_localInfoList = rows.GetLocalPotencySkillDataList((int)Kind)
            .ConvertAll(info => new TalentStanding(
                info,
                talents.Find(talent => talent.skillId == info.m_playerSkillId)?.grade ?? 0,
                rows.IsLockSkillItem(info, talents)
            ));
        if (Object.IsActive)
            JumpPanel();
    }

    public void JumpPanel()
    {
        if ((m_localInfoList.Find(IsSelected) ?? m_localInfoList.FirstOrDefault()) is { } talent)
            Select(talent);
    }

    protected abstract void Redraw();

    protected JxPetPotencyBasicBaseItem CopyEntry(SceneObject parent)
    {
        var copy = m_item.Instantiate().AttachTo(parent);
        copy.SetActive(true);
        return copy.Require<JxPetPotencyBasicBaseItem>();
    }

    protected void Fill(JxPetPotencyBasicBaseItem entry, TalentStanding talent)
    {
        entry.Object.Name = $"{talent.Info.m_playerSkillId}";
        entry.Show(talent);
        entry.m_checkState?.SetActive(IsSelected(talent));
        entry.OnClick(() => Select(talent));
    }

    private bool IsSelected(TalentStanding talent) => talent.Info.m_playerSkillId == m_currClickSkillId;

    private void Select(TalentStanding talent)
    {
        m_currClickSkillId = talent.Info.m_playerSkillId;
        m_decPanel.SetLocalData(talent, Kind == PotencySkillType.E_God);
        Redraw();
    }
}
