namespace Fernreach.Client.Battle.Control;

/// <summary>The kind of switch that is under way. The values double as the move id of a switch command.</summary>
public enum ChangeRbType
{
    E_NONE = 0,

    /// <summary>In the middle of a turn.</summary>
    E_BATTLE_ING = -1,

    /// <summary>After a faint, or into an empty place.</summary>
    E_WAVE_END = -2,
}
