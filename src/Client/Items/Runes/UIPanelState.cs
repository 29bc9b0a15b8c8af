namespace Fernreach.Client.Items.Runes;

/// <summary>What the rune list shows: the suits, one suit, one slot, or the materials of a strengthening or fusion.</summary>
public enum enStateType
{
    Type,
    SelectType,
    Pos,
    Strength,
    Fuse,
}

/// <summary>Where the rune list stands. It outlasts the redraws.</summary>
public sealed class UIPanelState
{
    public enStateType v_StateType;

    /// <summary>The suit that was last chosen.</summary>
    public int v_ItemType;
    public enEndeavorPosType v_ItemPos;

    public bool IsPicking => v_StateType is enStateType.Strength or enStateType.Fuse;
}
