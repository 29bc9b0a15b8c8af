namespace Fernreach.Content.Species;

/// <summary>One entry of a <c>species</c> section: a species row, and the short forms of what is derived into it.</summary>
public sealed class SpeciesSource
{
    [Inline]
    public JxLocalCharacterInfo Row { get; } = new();

    public List<JxRBElementType> Elements { get; } = [];

    /// <summary>Base values in the order of <see cref="PBCardAblityType"/>.</summary>
    public List<int> Stats { get; } = [];

    /// <summary>The id of the form that it grows from.</summary>
    public int From { get; set; }

    /// <summary>The level that the earlier form needs.</summary>
    public int At { get; set; }

    public bool Mega { get; set; }
}
