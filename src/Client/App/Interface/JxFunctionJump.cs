/*
 * Each shortcut opens a window by name through JxUISystem; the corridor and the palace share one
 * hub window and differ only in the flag that is raised after ShowUI has returned.
 */
namespace Fernreach.Client.App.Interface;

/// <summary>Short cuts into the mode windows.</summary>
[Unused]
public static class JxFunctionJump
{
    private const string ModeHub = "JxEnterWinPVE";

    public static void EnterDragonCorridor(int levelId)
    {
        JxUISystem.Instance.ShowUI(ModeHub);
        JxUISystem.Instance.m_bEnterDragon = true;
    }

    public static void EnterStarPalace(int levelId)
    {
        JxUISystem.Instance.ShowUI(ModeHub);
        JxUISystem.Instance.m_bEnterStar = true;
    }

    public static void EnterArena() => JxUISystem.Instance.ShowUI("JxArena");

    public static void EnterActivity() => JxUISystem.Instance.ShowUI("JxActivityIng");
}
