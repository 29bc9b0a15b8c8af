namespace Fernreach.Client.Modes.Challenges;

/// <summary>The window of friendly challenges and rings.</summary>
public class JxFriendFightWindow : JxUIWindow
{
    public static void CtrateRingWindow() => Pending.Feature();
}
