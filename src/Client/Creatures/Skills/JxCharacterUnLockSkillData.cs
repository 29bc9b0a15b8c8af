/*
 * Compares the moves unlocked since oldCardLv with those in use, and on a match sets the red point
 * on the server and on the card.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>Marks a creature whose new level unlocked a move for which it has no room.</summary>
public static class JxCharacterUnLockSkillData
{
    public static bool IsUnLockSkill(int oldCardLv, Card card, Callback? finishUnLockSkill = null)
    {
        var known = card.skills.FindAll(move => move.@using);
        var unlocked = JxCharacterDataMgr.SharedInstance.GetUnLockCardLevelUpSkillList(oldCardLv, card);
        // An empty unlocked list also ends here, because TrueForAll holds for it.
        if (
            known.Count != JxLocalCharacterList.MaxMoves
            || unlocked.TrueForAll(row => known.Exists(move => move.skillId == row.m_skillId))
        )
            return false;
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_PET_SKILL_RED_POINT_251040,
            new SkillRedPointCS { id = card.id, redPoint = true }
        );
        // Set at once, without waiting for the reply.
        return card.skillRedPoint = true;
    }
}
