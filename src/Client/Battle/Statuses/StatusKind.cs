namespace Fernreach.Client.Battle.Statuses;

[Flags]
public enum StatusTraits
{
    None = 0,

    /// <summary>The owner wears its name as a badge.</summary>
    Badge = 1,

    /// <summary>It outlasts a switch, which ends all others.</summary>
    Stays = 2,

    /// <summary>It outlasts a switch, unless the owner cures itself on leaving.</summary>
    StaysUntilCured = 4,

    /// <summary>Relay hands it on.</summary>
    Relayed = 8,
}

/// <summary>All that sets one kind of status apart: its row in <see cref="StatusKinds"/>.</summary>
/// <param name="News">The text that announces it; null if the move, the item or its own rules do.</param>
/// <param name="Rules">The class of a status that acts by itself; null if only other rules look for it.</param>
public sealed record StatusKind(
    BuffType Type,
    string? News,
    StatusTraits Traits = StatusTraits.None,
    Type? Rules = null
)
{
    public bool HasBadge => Traits.HasFlag(StatusTraits.Badge);
    public bool IsRelayed => Traits.HasFlag(StatusTraits.Relayed);

    public bool Outlasts(bool cure) =>
        Traits.HasFlag(StatusTraits.Stays) || (Traits.HasFlag(StatusTraits.StaysUntilCured) && !cure);

    public JxCharacterBuffer AddTo(SceneObject owner) =>
        (JxCharacterBuffer)owner.Add(Rules ?? typeof(JxCharacterBuffer));
}
