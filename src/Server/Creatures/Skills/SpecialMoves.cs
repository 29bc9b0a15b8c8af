/*
 * Raises a creature's special move grade by grade and lets the player pick a perk at the grades
 * that are nodes. Raise and ChangePerk both look up the grade's row, charge its price and leave
 * the choice to GivePerk, which checks it against that row.
 */
namespace Fernreach.Server.Creatures.Skills;

/// <summary>The grades and perks of a creature's special move.</summary>
public sealed class SpecialMoves : Feature
{
    [Handles(ProtocolId.E_Z_SKILL_UPGRADE_22014)]
    private void Raise(ZSkillUpgradeCS request)
    {
        var card = Get<Roster>().Edit(request.petId);
        // Grades rise one at a time, and a missing row for the next one means the top is reached.
        var grade = GradeOf(card, card.zSkillGrade + 1) ?? throw new Refusal("Its special move can rise no further.");
        Charge(grade.m_costMetList);
        (card.zSkillGrade, card.zSkillPP) = (grade.m_skillGrade, grade.m_pp);
        if (grade.m_isNode)
            GivePerk(card, grade, request.buffId);
    }

    [Handles(ProtocolId.E_Z_SKILL_CHOOSEBUFF_22015)]
    private void ChangePerk(ZSkillChooseBuffCS request)
    {
        var card = Get<Roster>().Edit(request.petId);
        // Only a node that the creature has already reached can have its perk changed.
        if (request.skillGrade > card.zSkillGrade || GradeOf(card, request.skillGrade) is not { m_isNode: true } grade)
            throw new Refusal("That grade has no perk to change.");
        Charge(grade.m_buffMetList);
        GivePerk(card, grade, request.buffId);
    }

    private void GivePerk(Card card, JxLocalZMoveInfo grade, int perkId)
    {
        Require(grade.m_buff.Contains(perkId), "Choose a perk first.");
        Require(!card.zSkillBuffIds.Contains(perkId), "It already has that perk.");
        // Drops the perk chosen earlier from this grade's list, so that the new one replaces it
        // instead of joining it.
        card.zSkillBuffIds.RemoveAll(grade.m_buff.Contains);
        card.zSkillBuffIds.Add(perkId);
    }

    private JxLocalZMoveInfo? GradeOf(Card card, int grade)
    {
        var roster = Get<Roster>();
        // The move belongs to the species that SpeciesFor names, which is looked up anew and need
        // not be taken from the card's own row.
        var moveId = roster.Species(JxLocalZMoveInfo.SpeciesFor(card, roster.Species(card.cardId))).m_zSkillId;
        return Tables.Skills.m_zMoveInfoList.Find(row => row.m_skillId == moveId && row.m_skillGrade == grade);
    }

    /// <summary>
    /// Entries with cost id 0 are left out of the price.
    /// </summary>
    private void Charge(List<CostMet> price) =>
        Get<Inventory>()
            .Charge(
                price.Where(cost => cost.m_costId != 0).Select(cost => Inventory.Stack(cost.m_costId, cost.m_costNum))
            );
}
