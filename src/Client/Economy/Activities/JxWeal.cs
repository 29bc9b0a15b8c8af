/*
 * Hands a request for the welfare window to Pending.Feature.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>The welfare window.</summary>
public class JxWeal : JxUIWindow
{
    public static void CreatWindow() => Pending.Feature();
}
