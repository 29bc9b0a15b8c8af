namespace Fernreach.Client.Items.Collections;

/// <summary>The collection window.</summary>
public class JxDrillPlayPanel : JxUIWindow
{
    public static void CreateWindow(int type) => Pending.Feature();
}
