namespace Fernreach.Client.Items.Details;

/// <summary>The card that tells about an item or the weather while something is held down.</summary>
public class JxItemShortcutShowWindow : Component
{
    public static void Create(int id, float x, float y, bool isWeatherID) => Pending.Feature();

    public static void Create(int id, SceneObject trans) => Pending.Feature();

    public static void Close() => Pending.Feature();
}
