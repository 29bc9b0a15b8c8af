namespace Fernreach.Client.Quests.Tutorials;

/// <summary>Runs the tutorials that only point the way.</summary>
public partial class JxWeakTutorialMgr : Component
{
    public static void DestroyWindow() => Pending.Feature();

    public static void CheckAndDoBattleStartTutorial(int battleId) => Pending.Feature();

    public static bool CheckAndDoCityTutorial() => Pending.Feature(false);
}
