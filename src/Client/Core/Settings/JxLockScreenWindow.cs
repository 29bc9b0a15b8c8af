namespace Fernreach.Client.Core.Settings;

/// <summary>A layer over the whole interface that keeps the player from touching anything.</summary>
public class JxLockScreenWindow : Component
{
    public static void Hide() => Pending.Feature();
}
