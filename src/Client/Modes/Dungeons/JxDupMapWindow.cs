namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The map of the team dungeon.</summary>
public class JxDupMapWindow : Component
{
    public static void Create() => Pending.Feature();
}
