/*
 * Checks what the client writes to its log while a player signs in, opens windows, sells, fights,
 * and gains or loses creatures. The first test compares the whole run of lines in order, by their
 * beginnings; the others search for particular lines or endings. Card looks a creature up in the
 * client's data and is called inside game.Read, whereas Chosen does its own reading.
 */
namespace Fernreach.Journeys.App;

/// <summary>Whoever has only a player's log can say what happened to them.</summary>
public sealed class LogJourneys
{
    private const int SureOrb = 100200004;

    [Fact]
    public void The_log_tells_of_the_sign_in_windows_battles_and_refusals_each_in_a_line()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // Marks where the sign-in ends, so that its lines stay out of the ordered comparison below
        // and are checked by themselves.
        int start = game.LogLines.Length;
        game.Click("Bag").Press(Key.Escape).WaitForGone("BackpackWindow");
        // Leaves itemId unset, which makes it 0, so that the server has something to refuse.
        // Waiting until no request is under way keeps this refusal ahead of the valid sale in the
        // log.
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
        // Drops the lines for pressed controls and finished deeds, which would otherwise stand
        // between the expected ones.
        string[] told =
        [
            .. game.LogLines[start..].Where(line => !line.Contains("] Pressed ") && !line.Contains("] Done: ")),
        ];
        // Beginnings of lines, in order. Several stop just before a part that is not fixed here,
        // such as the turn in which the battle ends.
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
        // Cuts each line to the length of its counterpart: "[Info] The battle ends in turn 4:
        // won." is compared as "[Info] The battle ends in turn ". Math.Min keeps a line shorter
        // than its counterpart from throwing.
        Assert.Equal(expected, told.Zip(expected, (line, start) => line[..Math.Min(line.Length, start.Length)]));
        // Zip stops at the shorter list, so surplus lines at the end would go unnoticed without
        // this count.
        Assert.Equal(expected.Length, told.Length);
    }

    [Fact]
    public void A_battle_ends_with_a_catch_only_where_something_was_caught()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).FightWild();
        // So does a gift that is unpacked meanwhile.
        game.Run(() => Messenger.Broadcast(JxMacro.E_GET_CHARACTER_SUCC_IN_SHOW_WINDOW, new Card(), false));
        // The first battle is won by fighting and the second by a catch, which fixes the order of
        // the two endings expected below.
        game.FightItOut().LeaveBattle();
        game.FightWild().CatchWithSureOrb().Click("Keep").LeaveBattle();

        string[] ends = [.. game.LogLines.Where(line => line.Contains("The battle ends"))];
        // Keeps the text from the last colon on, so that the turn number does not matter.
        Assert.Equal([": won.", ": won with a catch."], ends.Select(line => line[line.LastIndexOf(':')..]));
    }

    [Fact]
    public void Each_creature_that_comes_or_goes_and_each_deed_leaves_a_line()
    {
        using var game = Game.Start(PreparedSave.WellStocked).Run(JxCharacterWindow.CreateForComputer);
        long locked = Chosen(game.Click("List/0"));
        // Waiting for the label to change between the clicks makes sure that the second click
        // unlocks again and does not meet the first still under way.
        game.Click("LockBtn").WaitFor("Unlock").Click("LockBtn").WaitForGone("Unlock");
        long released = Chosen(game.Click("List/14"));
        // Name and level are read while the client still holds the card; after the release there
        // would be nothing to look them up in.
        string name = game.Read(() => JxCharacterDataMgr.SpeciesOf(Card(released))!.m_name);
        int level = game.Read(() => Card(released).level);
        game.Click("Release").Click("Let them go").WaitFor("They have gone back to the wild.");
        long granted = 0;
        game.Edit(player => granted = player.Get<Roster>().Grant(170100001, 7).id);
        // The grant happens on the server, so the log can tell of it only after the client has
        // received the card.
        game.WaitFor(() => JxCharacterDataMgr.SharedInstance.GetPbCard(granted) != null);

        Assert.Contains(game.LogLines, line => line.EndsWith($"[Info] Done: E_ELF_CENTER_1421 (cardId {locked})."));
        Assert.Contains(game.LogLines, line => line.EndsWith($"Creatures: -{name} ({released}, level {level})."));
        Assert.Contains(game.LogLines, line =>
            line.Contains("Creatures: +") && line.EndsWith($"({granted}, level 7).")
        );
    }

    /// <summary>
    /// Expects a creature that the client holds; a missing one is handed on as null and fails where
    /// it is used.
    /// </summary>
    private static Card Card(long id) => JxCharacterDataMgr.SharedInstance.GetPbCard(id)!;

    private static long Chosen(Game game) => game.Read(() => JxCharacterWindow.GetInstance()!.GetShowCard()!.id);
}
