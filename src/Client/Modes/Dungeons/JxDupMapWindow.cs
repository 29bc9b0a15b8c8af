namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The map of the team dungeon.</summary>
public class JxDupMapWindow : Component
{
    /// <summary>Pixels of its picture to the metre.</summary>
    public float ScaleX,
        ScaleY;

    public static JxDupMapWindow? Instance => Pending.Feature<JxDupMapWindow?>(null);

    public static void Create() => Pending.Feature();
}
