namespace Fernreach.Client.Creatures.Talents;

/// <summary>The picture and level of a talent.</summary>
public class JxPetPotencyBasicBaseItem : Component
{
    [Bound]
    public Sprite m_icon = null!;

    [Bound]
    public Label m_level = null!;
    public SceneObject? m_checkState;

    /// <summary>Writes the level as a share of the highest.</summary>
    public bool m_showsMax;

    public virtual void Show(TalentStanding talent)
    {
        m_level.Text = m_showsMax ? $"{talent.Level}/{talent.Info.m_playerSkillMax}" : $"Lv.{talent.Level}";
        SetIcon(talent.Info);
    }

    protected virtual void SetIcon(JxLocalPlayerSkillSysData info) => m_icon.SpriteName = $"{info.m_playerSkillIcon}";
}

/// <summary>An entry of the tree, which may be locked and may carry its column's line.</summary>
public class JxBasicItem : JxPetPotencyBasicBaseItem
{
    public const int Pitch = 100;

    [Bound]
    public SceneObject m_lockState = null!;

    [Bound]
    public Sprite m_line = null!;

    public override void Show(TalentStanding talent)
    {
        base.Show(talent);
        m_icon.Grey = m_lockState.IsActive = talent.IsLocked;
    }

    public void SetLineWidth(int length) => (m_line.Object.IsActive, m_line.Width) = (true, length * Pitch);
}

/// <summary>An entry of the elements' page, which is captioned.</summary>
public class JxPetPotencySkillItem : JxPetPotencyBasicBaseItem
{
    [Bound]
    public Label m_nameLabel = null!;

    public override void Show(TalentStanding talent)
    {
        base.Show(talent);
        m_nameLabel.Text = talent.Info.m_playerSkillName;
    }
}

/// <summary>A talent shown by the portrait of its species.</summary>
public class JxPetPotencyGodItem : JxPetPotencyBasicBaseItem
{
    [Bound]
    public Sprite m_bg = null!;

    protected override void SetIcon(JxLocalPlayerSkillSysData info)
    {
        if (JxCharacterDataMgr.SharedInstance.GetLocalCharacter(info.m_bandPetId) is not { } species)
            return;
        m_icon.Atlas = JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(
            species.m_modelName,
            species.m_isFlash != 0
        );
        (m_icon.SpriteName, m_bg.SpriteName) = (
            species.m_modelName,
            JxItemDataMgr.GetQualityFrameSprite(species.m_rare)
        );
    }
}
