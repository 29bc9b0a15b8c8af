namespace Fernreach.Harness.Processes;

/// <summary>What a client has shown its player as theirs. A <see cref="Newcomer"/> only ever adds to it.</summary>
internal static class Attainments
{
    /// <summary>Each by name, with a figure that may only grow. It runs inside the client.</summary>
    public static Dictionary<string, long> Shown()
    {
        Dictionary<string, long> shown = [];
        if (JxLoginWindow.accountName is { } account)
            shown[$"the account {account}"] = 1;
        if (!JxAppManager.m_staHadLogined || Scene.Name == JxAppManager.LoginSceneName)
            return shown;

        var player = JxPlayer.sharedInstance;
        (shown[$"the level of {player.GetName()}"], shown["gold"]) = (player.GetLv(), player.GetGold());
        if (JxTaskController.GetInstance().GetMainTask() is { } task)
            shown["the main task, and whether it is done"] = 10L * task.taskId + (task.IsReached ? 1 : 0);
        foreach (var card in JxCharacterDataMgr.SharedInstance.GetPbCharacterList())
            shown[$"the level of creature {card.id}"] = card.level;
        return shown;
    }
}
