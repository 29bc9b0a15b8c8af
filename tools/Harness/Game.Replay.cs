namespace Fernreach.Harness;

public sealed partial class Game
{
    private int _replays;

    /// <summary>Keeps the names of a replay apart from those of the plays before it.</summary>
    private readonly Queue<int> _successors = [];

    private string ReplayMark => _replays == 0 ? "" : $"{_replays}";

    /// <summary>
    /// Takes this same client back to the login screen, with its code compiled and its assets loaded, to play as
    /// somebody new on an empty server. From then on a restart, too, only signs out and in again.
    /// </summary>
    public Game Replay()
    {
        Sandbox.CloseAllBut(this);
        _replays++;
        (Name, PlayerId) = (DefaultName + ReplayMark, 0);
        // A platform says at each start whether it reviews the game, and another answer means other tables.
        Run(() => JxAppManager.SetForApCheck(false)).SignOut();
        Sandbox.RestartServer(anew: true);
        return Run(CloseLastingWindows).Run(Preferences.DeleteAll);
    }

    /// <summary>Prepares players with the same save on the same server, for <see cref="Succeed"/>.</summary>
    public Game PrepareSuccessors(int count, PreparedSave save, Action<Player> arrange)
    {
        _successors.Clear();
        for (int next = _replays + 1; next <= _replays + count; next++)
        {
            _successors.Enqueue(Server.Prepare(save, DefaultName + next, Password));
            Server.Edit(_successors.Last(), arrange);
        }
        return this;
    }

    /// <summary>Signs out, and in again as the next of the successors.</summary>
    public Game Succeed()
    {
        Sandbox.CloseAllBut(this);
        SignOut().Run(CloseLastingWindows);
        _replays++;
        (Name, PlayerId) = (DefaultName + ReplayMark, _successors.Dequeue());
        return SignIn();
    }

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

    private Game SignOut() =>
        WaitFor(() => !AsyncLoadingScene.mStaIsLoadingNow && !HttpMgr.IsBusy)
            .Run(JxAppManager.GobackToLoginWindowAndLogoutSDK)
            .Step()
            .WaitFor(() => !AsyncLoadingScene.mStaIsLoadingNow)
            .AtLoginScene();
}
