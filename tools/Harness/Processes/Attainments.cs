namespace Fernreach.Harness.Processes;

/// <summary>What a client has shown its player as theirs.</summary>
internal static class Attainments
{
    /// <summary>More than any level takes, so that level and experience make one figure.</summary>
    private const long ExpSpan = 1_000_000_000;

    /// <summary>What a <see cref="Newcomer"/> cannot spend, by name, with a figure that may only grow. It runs inside the client.</summary>
    public static Dictionary<string, long> Shown()
    {
        Dictionary<string, long> shown = [];
        if (JxLoginWindow.accountName is { } account)
            shown[$"the account {account}"] = 1;
        if (!JxAppManager.m_staHadLogined || Scene.Name == JxAppManager.LoginSceneName)
            return shown;

        var player = JxPlayer.sharedInstance;
        shown[$"the level and experience of {player.GetName()}"] = ExpSpan * player.GetLv() + player.GetCurrExp();
        if (JxTaskController.GetInstance().GetMainTask() is { } task)
            shown["the main task, and whether it is done"] = 10L * task.taskId + (task.IsReached ? 1 : 0);
        foreach (var card in JxCharacterDataMgr.SharedInstance.GetPbCharacterList())
            shown[$"the level of creature {card.id}"] = card.level;
        return shown;
    }

    /// <summary>What can be spent, by name, with its amount. It runs inside the client.</summary>
    public static Dictionary<string, long> Belongings()
    {
        Dictionary<string, long> held = new()
        {
            ["gold"] = JxPlayer.sharedInstance.GetGold(),
            ["crystals"] = JxPlayer.sharedInstance.GetCrystal(),
        };
        foreach (var stack in JxItemDataMgr.SharedInstance.GetPbItemList())
            held[$"item {stack.itemId}"] = stack.itemCount;
        return held;
    }
}
