namespace Fernreach.Client.Creatures.Skills;

/// <summary>Notices the moves that a new level unlocks.</summary>
public partial class JxCharacterUnLockSkillData
{
    public static bool IsUnLockSkill(int oldCardLv, Card card, Callback? finishUnLockSkill) => Pending.Feature(false);
}
