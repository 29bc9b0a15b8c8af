/*
 * Keeps the grades of a player's talents and turns them into bonuses for the creatures. Promote
 * charges for a grade, stores it and has the roster mark its creatures as changed; when the roster
 * works each one out, it raises GatheringBonuses, and Strengthen adds the shares. HandIn takes
 * creatures away and grants the items that the table offers for them.
 */
namespace Fernreach.Server.Creatures.Talents;

public sealed class PotencyState() : SavedState("potency")
{
    /// <summary>By talent id.</summary>
    public Dictionary<int, int> Grades { get; set; } = [];
}

/// <summary>The talents that strengthen all of a player's creatures, and the exchange of creatures for what they cost.</summary>
public sealed class Potency : Feature<PotencyState>
{
    /// <summary>The effect type that adds to all moves. Types 1 to 6 add to the stat of that number.</summary>
    private const int RaisesMovePower = 9;

    /// <summary>
    /// A talent that has not been promoted has no entry and is not listed.
    /// </summary>
    public IEnumerable<Talent> Talents =>
        State.Grades.Select(talent => new Talent { skillId = talent.Key, grade = talent.Value });

    [Handles(ProtocolId.E_PROMOTE_DATA_22003)]
    private TalentsSC ListOrPromote(TalentsCS request)
    {
        // Id 0 only asks for the list; another id promotes that talent first, so the reply shows
        // its new grade.
        if (request.skillId != 0)
            Promote(request.skillId);
        TalentsSC reply = new();
        reply.talents.AddRange(Talents);
        return reply;
    }

    private void Promote(int id)
    {
        var talent = Tables.ElfCenter.m_localPlayerSkillSysDataList.Find(row => row.m_playerSkillId == id)
            ?? throw new Refusal("There is no such talent.");
        Require(!talent.IsLocked(other => State.Grades.GetValueOrDefault(other)), "That talent is still locked.");
        // A talent without an entry counts as grade 0, so its first promotion looks for level 1.
        // No row for the next level means it is at the top.
        var next = GradeOf(id, State.Grades.GetValueOrDefault(id) + 1)
            ?? throw new Refusal("That talent is at its highest level.");
        Get<Inventory>().Charge(next.m_costItemList.Select(cost => Inventory.Stack(cost.m_itemId, cost.m_itemNum)));
        State.Grades[id] = next.m_playerSkillLv;
        // Without this the new grade would reach a creature only when something else had it worked
        // out again.
        Get<Roster>().EditAll();
    }

    [Handles(ProtocolId.E_PET_EXCHANGE_220031)]
    private void HandIn(TalentPetExchangeCS request)
    {
        Require(request.usingCardPIds.Count > 0, "Choose the creatures to exchange.");
        // The sequence is lazy: each creature is consumed and paid for before the next is looked
        // at. An id named twice is refused the second time, as its creature is gone.
        foreach (var card in request.usingCardPIds.Select(id => Get<Roster>().Consume(id, CreatureUse.Exchange)))
        {
            var offer = Tables.ElfCenter.m_localPetExchangeDataList.Find(row => row.m_exchangePetId == card.cardId)
                ?? throw new Refusal("That creature cannot be exchanged.");
            Get<Inventory>()
                .Grant(offer.m_petExchangeItemList.Select(item => Inventory.Stack(item.m_itemId, item.m_itemNum)));
        }
    }

    /// <summary>Talents for an element or a species are applied by the battle itself.</summary>
    [Listens]
    private void Strengthen(GatheringBonuses bonuses)
    {
        // Grades whose row is no longer in the tables give null and are passed over.
        foreach (
            var grade in State
                .Grades.Select(talent => GradeOf(talent.Key, talent.Value))
                .OfType<JxLocalPlayerSkillData>()
        )
        {
            // The effect is a factor and the bonus a share, hence the 1 taken off: 1.05 adds 0.05,
            // and 1 adds nothing. Effect types that are neither this one nor a defined stat are
            // skipped.
            if (grade.m_playerSkillEffectType == RaisesMovePower)
                bonuses.MovePowerShare += grade.m_playerSkillEffect - 1;
            else if ((PBCardAblityType)grade.m_playerSkillEffectType is var stat && Enum.IsDefined(stat))
                bonuses.AddShare(stat, grade.m_playerSkillEffect - 1);
        }
    }

    private JxLocalPlayerSkillData? GradeOf(int id, int level) =>
        Tables.ElfCenter.m_localPlayerSkillDataList.Find(row =>
            row.m_playerSkillId == id && row.m_playerSkillLv == level
        );
}
