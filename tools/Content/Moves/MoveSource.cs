namespace Fernreach.Content.Moves;

/// <summary>One entry of a <c>moves</c> section: a move row, and the short forms of what is derived into it.</summary>
public sealed class MoveSource
{
    [Inline]
    public JxLocalActiveSkillInfo Row { get; } = new();

    public JxRBElementType Element { get; set; }

    public ClassType Class { get; set; }

    /// <summary>In percent; 0 never misses.</summary>
    public int Accuracy { get; set; }

    public int Pp { get; set; }

    /// <summary>Traits and statuses as words; see "Moves" in docs/content.md.</summary>
    public string Does { get; set; } = "";

    /// <summary>What the move's own battle rule adds, in the player's words.</summary>
    public string Note { get; set; } = "";
}
