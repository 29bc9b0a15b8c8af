namespace Fernreach.Client.Quests.Tutorials;

/// <summary>Runs the tutorials that the player must follow.</summary>
public partial class JxTutorialMgr : Component
{
    /// <summary>No tutorial that the player must follow is running.</summary>
    public static bool m_isTutorialIdle = true;

    public static void DestroyWindow() => Pending.Feature();

    public static void Release() => Pending.Feature();

    public static void CheckAndDoBattleStartTutorial(int battleId) => Pending.Feature();

    public static void CheckAndDoBattleEndTutorial() => Pending.Feature();

    public static void StartGuide(JxTutorialInfo? info) => Pending.Feature();

    public static void CheckAndDoCityTutorial() => Pending.Feature();
}
