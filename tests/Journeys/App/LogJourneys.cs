namespace Fernreach.Journeys.App;

/// <summary>Whoever has only a player's log can say what happened to them.</summary>
public sealed class LogJourneys
{
    private const int SureOrb = 100200004;

    [Fact]
    public void The_log_tells_of_the_sign_in_windows_battles_and_refusals_each_in_a_line()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        int start = game.LogLines.Length;
        game.Click("Bag").Press(Key.Escape).WaitForGone("BackpackWindow");
        game.Run(() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_SELL_ITEM_7003, new SellItemCS { itemCount = 3 }));
        game.WaitFor(() => !HttpMgr.IsBusy).Pass(3);
        SellItemCS sale = new() { itemId = SureOrb, itemCount = 2 };
        game.Run(() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_SELL_ITEM_7003, sale));
        game.WaitFor(() => !HttpMgr.IsBusy).Pass(3);
        game.FightWild().FightItOut().LeaveBattle();

        string name = game.Read(() => JxPlayer.sharedInstance.GetName());
        Assert.Single(game.LogLines, line =>
            line.Contains($"Signed in on Fernreach Vale as {name}, player {game.PlayerId}")
        );
        string[] told = [.. game.LogLines[start..].Where(line => !line.Contains("] Pressed "))];
        string[] expected =
        [
            "[Info] Opened BackpackWindow.",
            "[Info] Closed BackpackWindow.",
            "[Warning] The server refuses E_SELL_ITEM_7003 (itemId 0, itemCount 3): ",
            "[Info] Items: Sure Orb -2, now 1, Gold +5000, now 6000; by E_SELL_ITEM_7003 (itemId 100200004, itemCount 2).",
            "[Info] Began a battle (in the wild) against Frondeer (",
            "[Info] The battle's chance comes from the seed 1.",
            "[Info] The battle ends in turn ",
            "[Info] Items: ",
        ];
        Assert.Equal(expected, told.Zip(expected, (line, start) => line[..Math.Min(line.Length, start.Length)]));
        Assert.Equal(expected.Length, told.Length);
    }
}
