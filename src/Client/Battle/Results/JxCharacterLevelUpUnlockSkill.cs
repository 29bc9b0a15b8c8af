namespace Fernreach.Client.Battle.Results;

/// <summary>Looks through the team after a win for moves that a new level unlocked and that found no room.</summary>
public static class JxCharacterLevelUpUnlockSkill
{
    public static void CheckAndDoReplaceSkill(List<CharacterInfo> creatures)
    {
        foreach (var creature in creatures)
            JxCharacterUnLockSkillData.IsUnLockSkill(creature.m_oldLv, creature.m_cardInfo);
    }

    /// <summary>A creature, and its level before the battle; with 0, every move up to its level counts as new.</summary>
    public sealed record CharacterInfo(int m_oldLv, Card m_cardInfo);
}
