/*
 * Looks a move up by id and writes its name, uses, element and level into the bound labels and
 * sprites. Show does all the work and keeps the id, state and record for subclasses.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>A move with full uses, as the kit's "MoveEntry" lays it out.</summary>
public abstract class MoveEntry : Component
{
    /// <summary>The unlock level of a move that needs none.</summary>
    public const int NoLevel = -1;

    [Bound]
    public Label m_skillNameLabel = null!,
        m_skillTypeLabel = null!,
        m_skillPPNumLabel = null!,
        m_skillSkillLv = null!;

    [Bound]
    public Sprite m_skillTypeBg = null!,
        m_elementSprite = null!,
        m_elementIcon = null!;

    [Bound]
    public SceneObject m_selectGo = null!;

    /// <summary>
    /// Null before the first Show, and after one with an unknown id.
    /// </summary>
    public JxLocalActiveSkillInfo? m_skillInfo;
    protected int m_skillId,
        m_skillState;

    public void Show(int skillId, int unLockLv, int skillState)
    {
        (m_skillId, m_skillState, m_skillInfo) = (
            skillId,
            skillState,
            JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(skillId)
        );
        // By now the fields hold the new id and a null record, while the labels still show the
        // previous move.
        if (m_skillInfo is not { } move)
        {
            Log.Error($"There is no move {skillId}.");
            return;
        }
        (m_skillNameLabel.Text, m_skillPPNumLabel.Text) = (move.m_name, $"{move.m_ppVal}/{move.m_ppVal}");
        m_skillTypeBg.SpriteName = $"skill_ele_type_{move.m_elementType}";
        m_elementIcon.SpriteName = $"element_{move.m_elementType}";
        m_elementSprite.SpriteName = $"element_type_{move.m_elementType}";
        m_skillTypeLabel.Text = JxEffortValueDataMgr.GetPropertyString(move.m_elementType);
        m_skillSkillLv.Text = Localization.Format("SYS_CON17", unLockLv);
        // Switching the parent also hides whatever stands around the label. Only -1 hides it, so a
        // level of 0 is still shown.
        m_skillSkillLv.Object.Parent!.SetActive(unLockLv != NoLevel);
    }
}
