using System.Collections.Immutable;

namespace Fernreach.Server.Modes.Pvp;

/// <summary>
/// Picks a simulated player's moves from what the snapshots show. It need not know what is allowed: the clients replace
/// a move while another is locked in, and let a barred one fail.
/// </summary>
public sealed class SimulatedFighter(Seat seat, GameTables tables) : LiveState
{
    private const float OwnElementBonus = 1.5f;

    /// <summary>What a move is worth that has no power to go by; any attack that works is worth more.</summary>
    private const float LeastWorth = 1;

    private ImmutableDictionary<(long CardId, int MoveId), int> Uses
    {
        get;
        set => field = Changed(value);
    } = ImmutableDictionary<(long, int), int>.Empty;

    public Seat Seat => seat;

    /// <summary>The best move of the creature on the field, aimed at the opponent whom it hurts most.</summary>
    public PVPActionCS Attack(IEnumerable<Seat> opponents)
    {
        var command = new PVPActionCS { type = (int)JxBattleActionType.USE_SKILL, skillId = (int)SkillId.Struggle };
        var targets = opponents.Where(other => !other.HasLeft && other.Fielded != null).ToList();
        if (seat.Fielded is not { } user || targets.Count == 0)
            return command;

        var (move, target) = UsableMoves(user)
            .SelectMany(move => targets.Select(target => (Move: move, Target: target)))
            .OrderByDescending(choice => Worth(choice.Move, user, choice.Target.Fielded!))
            .FirstOrDefault();
        if (move != null)
        {
            command.skillId = move.m_id;
            Uses = Uses.SetItem((user.id, move.m_id), Uses.GetValueOrDefault((user.id, move.m_id)) + 1);
        }
        command.targetBattleIndexes.Add((target ?? targets[0]).Index);
        return command;
    }

    private IEnumerable<JxLocalActiveSkillInfo> UsableMoves(Card user) =>
        user
            .skills.Where(known => known.@using && !tables.UserData.m_realPvpNotSupportSkills.Contains(known.skillId))
            .Select(known => tables.Move(known.skillId))
            .OfType<JxLocalActiveSkillInfo>()
            .Where(move => !MoveFamilies.NeedsAnOpening((SkillId)move.m_id))
            .Where(move => Uses.GetValueOrDefault((user.id, move.m_id)) < move.m_ppVal);

    private float Worth(JxLocalActiveSkillInfo move, Card user, Card target)
    {
        if (MoveFamilies.IsSacrifice((SkillId)move.m_id))
            return 0;
        if (move.m_classType == (int)ClassType.E_STATUS)
            return LeastWorth;
        var element = (JxRBElementType)move.m_elementType;
        var bonus = ElementsOf(user).Contains(element) ? OwnElementBonus : 1;
        return ElementsOf(target)
            .Aggregate(Math.Max(move.m_power, LeastWorth) * bonus, (worth, own) =>
                worth * TypeChart.Factor(element, own)
            );
    }

    private IEnumerable<JxRBElementType> ElementsOf(Card card) =>
        tables.Species(card.cardId) is { } species
            ? new[] { species.m_elementType1, species.m_elementType2 }.Distinct().Select(id => (JxRBElementType)id)
            : [];
}
