namespace Fernreach.Client.Creatures.Growth;

/// <summary>The bonds between creatures.</summary>
public class JxFetterWin : JxUIWindow
{
    public static void CreateWin() => Pending.Feature();
}
