namespace Fernreach.Tables.Moves;

/// <summary>The statuses that stay with a creature after a battle.</summary>
public static class MajorStatuses
{
    public static bool Include(int buffId) => (BuffType)buffId is >= BuffType.Burn and <= BuffType.Sleep;

    /// <summary>What a creature's icon shows: that it has fainted, else its latest major status, if any.</summary>
    public static BuffType? ShownFor(Card card) =>
        card.hp == 0 ? BuffType.Dead : (BuffType?)card.buff.FindLast(buff => Include(buff.buffId))?.buffId;
}
