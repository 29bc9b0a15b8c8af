namespace Fernreach.Client.Economy.Activities;

/// <summary>The goals of the first seven days.</summary>
public class JxSevenTargetWin : JxUIWindow
{
    public static void CreateWindow() => Pending.Feature();
}
