namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The breeding window.</summary>
public class JxHatchPanel : JxUIWindow
{
    public void Show() => Pending.Feature();

    public static void Create() => Pending.Feature();
}
