namespace Fernreach.Server.Creatures;

/// <summary>
/// Asks whether a creature is free for a use, and changes nothing. Every feature that holds it answers with
/// <see cref="Hold"/>. Asked through <see cref="Roster.WhyNot"/>.
/// </summary>
public sealed record CreatureWanted(Card Card, CreatureUse Use) : GameEvent
{
    private (CreatureDuty Duty, string Reason)? _held;

    public string? Reason => _held?.Reason;

    /// <param name="reason">Goes on from the creature's name.</param>
    public void Hold(CreatureDuty duty, string reason)
    {
        if (duty.Forbids(Use) && !(_held?.Duty < duty))
            _held = (duty, reason);
    }
}
