namespace Fernreach.Harness;

/// <summary>Steps through the story stages.</summary>
public static class StageSteps
{
    /// <summary>Records wins over trainers who have rested since, and lets the client know.</summary>
    public static Game PassStages(this Game game, params (int NpcId, int Stars)[] wins)
    {
        game.Edit(player =>
        {
            foreach (var (npcId, stars) in wins)
            {
                var level = player.Get<StageProgress>().EditLevel(npcId);
                (level.passed, level.star) = (true, stars);
            }
        });
        return game.Run(() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GET_CHAPTERS_1201));
    }

    /// <summary>Opens the first mission of the dispatch board and gives it the battle team.</summary>
    public static Game PrepareMission(this Game game) =>
        game.Click("Adventure")
            .Click("Missions")
            .Click("Mission0/Prepare")
            .WaitFor("Choose team")
            .Run(() =>
                Messenger.Broadcast(JxMacro.CAST_GOGAME_SEND_TASK, JxTeamsData.SharedInstance.GetPveTeamInfo().ToText())
            );

    /// <summary>Sends the first mission and waits on the board until it has come to nothing.</summary>
    public static Game FailMission(this Game game)
    {
        game.PrepareMission().Click("Send them").WaitFor("Back in").Click("BackButton");
        game.Edit(player =>
        {
            var slot = player.Get<DispatchBoard>().State.Slots[0];
            (slot.Payouts, slot.Until) = (0, game.Sandbox.Time.GetUtcNow());
            player.Raise(new TimePassed());
        });
        return game.WaitFor("Mission0/Failed");
    }
}
