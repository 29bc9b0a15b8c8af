namespace Fernreach.Harness;

public sealed partial class Game
{
    private int _replays;

    /// <summary>Keeps the names of a replay apart from those of the plays before it.</summary>
    private string ReplayMark => _replays == 0 ? "" : $"{_replays}";

    /// <summary>
    /// Takes this same client back to the login screen, with its code compiled and its assets loaded, to play as
    /// somebody new on an empty server. From then on a restart, too, only signs out and in again.
    /// </summary>
    public Game Replay()
    {
        _replays++;
        (Name, PlayerId) = (DefaultName + ReplayMark, 0);
        return StartOver(() => Sandbox.RestartServer(anew: true));
    }

    /// <summary>
    /// Takes the server back to <see cref="Sandbox.KeepServer"/> and this client to the login screen, to play the same
    /// player again from there. The clock goes on.
    /// </summary>
    public Game Rewind() => StartOver(Sandbox.RewindServer);

    /// <summary>The longest frame in which a window opens during some steps. It needs <see cref="WithWindow"/>.</summary>
    public (double Ms, double CollectingMs, string Window) TimeOpenings(Action steps)
    {
        Context.Call(OpeningMeter.Start);
        try
        {
            steps();
            return Read(OpeningMeter.Slowest);
        }
        finally
        {
            Context.Call(OpeningMeter.Stop);
        }
    }

    private static void CloseLastingWindows()
    {
        DuelSteps.Lobby.Clear();
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL);
        foreach (var window in Scene.FindAll<WindowRoot>().Select(root => root.Object))
            if (
                window.Root.GetInChildren<JxLoginWindow>() == null
                && window.Root.GetInChildren<JxUIWindowMgr>() == null
            )
                window.Destroy();
        // What was laid over the full-screen windows without being one of them. The holder stays as long as the game.
        foreach (var part in JxUIWindowMgr.SharedInstance!.m_childRootTrans.Children)
            if (part != JxUISystem.Instance.parentTran)
                part.Destroy();
    }

    private Game StartOver(Action restartServer)
    {
        Sandbox.CloseAllBut(this);
        // A platform says at each start whether it reviews the game, and another answer means other tables.
        Run(() => JxAppManager.SetForApCheck(false)).SignOut();
        restartServer();
        return Run(CloseLastingWindows).Run(Preferences.DeleteAll).Run(() => Rng.Seed(Sandbox.Seed));
    }

    private Game SignOut() =>
        WaitFor(() => !AsyncLoadingScene.mStaIsLoadingNow && !HttpMgr.IsBusy)
            .Run(JxAppManager.GobackToLoginWindowAndLogoutSDK)
            .Step()
            .WaitFor(() => !AsyncLoadingScene.mStaIsLoadingNow)
            .AtLoginScene();
}
