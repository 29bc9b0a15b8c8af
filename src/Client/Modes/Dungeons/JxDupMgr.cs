namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The state of the two-player dungeon.</summary>
public partial class JxDupMgr
{
    public static bool IsSingleMode { get; set; }
}
