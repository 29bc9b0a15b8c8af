/*
 * Plays the game through its interface and checks the red dots that point to news: a dot has to
 * stay until its cause is dealt with, and to go then. The tests hand Game.Start an edit of the
 * player that creates the cause, and afterwards click, wait and look at what is drawn. The last
 * test follows dots in a loop: SpendAnEvening supplies the causes, while TopDot and UnreadLetter
 * read from the running client what to press next.
 */
namespace Fernreach.Journeys.App.Interface;

public sealed class DotJourneys
{
    private const string NewMove = "Btn_SelfStudy/RedPoint",
        Evolution = "TransferToggle/RedPointSprite",
        OnPicture = "TreamIcon/Grid/1/Red";

    [Fact]
    public void A_creature_shows_a_new_move_until_it_has_been_looked_at_and_a_new_form_until_it_has_been_reached()
    {
        // The edit raises just the flag for the move. The two dots for the new form must follow
        // from the prepared save itself.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Roster>().Edit(player.Get<Roster>().All[0].id).skillRedPoint = true
        );
        game.Click("Creatures").WaitFor(NewMove).WaitFor(Evolution).WaitFor(OnPicture);
        game.Click("New moves").Click("CloseButton").WaitForGone(NewMove);
        // Opening and closing the evolution tab must not count as evolving. The passing second
        // gives a dot that was wrongly cleared time to vanish before the check.
        game.Click("TransferToggle").Click("CloseButton").Pass(1);
        Assert.True(game.Sees(Evolution) && game.Sees(OnPicture));

        // The restart shows that the dot for the new form outlives a mere look. Evolving then has
        // to clear both the dot on the tab and the one on the picture.
        game.Restart().Click("Creatures").WaitFor(Evolution).Click("TransferToggle").Click("Evolve now");
        game.WaitForGone("Evolve now").ClosePopUps().WaitForGone(Evolution).WaitForGone(OnPicture);
        // The move was looked at before the restart, so its dot staying away shows that the look
        // was saved too.
        Assert.False(game.Sees(NewMove));
    }

    [Fact]
    public void A_creature_that_rises_with_its_keeper_tells_of_the_move_that_it_could_learn()
    {
        const int Kilnail = 170100004;
        // Declared outside the edit because the edit finds the level and the steps after the start
        // need it again.
        int level = 0;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            var pets = player.Get<Roster>().Call.Tables.Pets;
            var species = player.Get<Roster>().Species(Kilnail);
            // Tries levels 20 to 59 and takes the lowest from which one more level unlocks a move;
            // First throws if there is none. If the step from 26 to 27 unlocks one, level becomes
            // 26, and raising the keeper to 27 later must bring the dot.
            level = Enumerable
                .Range(20, 40)
                .First(reached => pets.MovesUnlocked(species, reached, reached + 1).Count > 0);
            player.Get<Levels>().RaiseTo(level);
            var card = player.Get<Roster>().Grant(Kilnail, level);
            player.Field(card);
            // Gives more experience than the creature can use while its keeper stands at the same
            // level, so that the keeper's next level is enough to make it rise.
            player.Get<Roster>().AddExp(card, int.MaxValue);
            // Cleared last, after the grant and the experience, so that a dot seen later can come
            // from the rise alone.
            card.skillRedPoint = false;
        });
        game.OnFoot().Edit(player => player.Get<Levels>().RaiseTo(level + 1));
        // The keeper rose on the server, so the client has to fetch the news first. The new level
        // is awaited before the dot, which tells a missing rise from a missing dot.
        game.FetchPushes().ClosePopUps().OnFoot().Click("Creatures").WaitFor($"Lv.{level + 1}").WaitFor(NewMove);
    }

    [Fact]
    public void After_a_first_evening_there_is_no_dot_left_once_the_prizes_are_taken()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<TaskLog>().Advance(TaskConditions.CatchWild)
        );
        // The dot must be seen first, or its absence at the end would prove nothing.
        game.WaitUntil(HasDot, "a dot for the first catch");
        game.Click("Tasks").Click("Feats").Click("AchTaskItem/Claim").Click("Thank you").Click("BackButton").OnFoot();
        game.WaitUntil(() => !HasDot(), "a screen without a dot");

        bool HasDot() => game.Read(() => ButtonDrawer.HasDot(JxCityMainUICtrl.GetInstance()!.Object));
    }

    /// <summary>Every dot leads to something that can be taken, read or answered, and is gone then.</summary>
    [Fact]
    public void Who_has_followed_each_dot_of_a_first_evening_sees_none()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, SpendAnEvening).WithBots().OnFoot().ClosePopUps();
        HashSet<string> followed = [];
        // Has no condition of its own: the loop ends by the break below, once nothing is left to
        // follow and the player is free, or by the failing assertion at step 1000.
        for (int step = 0; ; step++)
        {
            Assert.True(step < 1000, $"After {string.Join(", ", followed)} there is no end:\n{game.Dump()}");
            // Read after the picture has settled, because the coordinates are pressed later in the
            // same step and a moving window would make them miss.
            var (dot, x, y) = game.Settle().Read(TopDot);
            // The order of these cases matters. A prize in reach comes first, then a letter not
            // opened before, then the dot, which may be pressed twice: under its name and as "once
            // more". A dot met a third time falls through; if the player is free by then, the loop
            // ends and the last assertion fails with its name.
            if (game.CanClick("Claim"))
                // The button rests while the next letter moves up.
                game.Click("Claim").Pass(1);
            else if (game.Read(UnreadLetter) is { Length: > 0 } letter && followed.Add(letter))
                game.Click(letter);
            else if (dot != "" && (followed.Add(dot) || followed.Add($"{dot}, once more")))
                game.ClickAt(new(x, y));
            else if (game.Read(() => Attention.IsPlayerFree))
                break;
            else if (game.CanClick("TaskDialogWindow_UIRoot/ClickBg"))
                game.Press(Key.Space);
            else if (game.Read(() => Attention.HasWindow))
                game.Press(Key.Escape);
            else
                game.Pass(0.5f);
        }
        // Guards against an evening that offers nothing to follow. Letters, dots and second
        // presses all count, and at least four are needed.
        Assert.True(followed.Count > 3, $"Too few dots to follow: {string.Join(", ", followed)}");
        Assert.True(game.Read(TopDot).Name == "", game.Read(TopDot).Name);
    }

    /// <summary>
    /// Runs on the server's player and leaves several kinds of news. Of the two letters one carries
    /// gold and one carries nothing, so that both claiming and mere reading are met in the loop.
    /// </summary>
    private static void SpendAnEvening(Player player)
    {
        player.Get<Server.Economy.Wallet.Levels>().RaiseTo(15);
        player.Get<TaskLog>().Advance(TaskConditions.CatchWild);
        player.Get<TaskLog>().Advance(TaskConditions.DefeatWild, amount: 100);
        player.Get<Mailbox>().Send("Well done", "Your first evening is over.", [Inventory.Stack(ItemId.E_GOLD, 5)]);
        player.Get<Mailbox>().Send("A line", "See you tomorrow.");
    }

    /// <summary>The title of one that has been listed in the open mailbox, and not looked at.</summary>
    private static string UnreadLetter() =>
        JxMailboxMgr.GetInstance().MailBoxData.Values.FirstOrDefault(letter => letter.IsNews)?.title ?? "";

    /// <summary>The last dot that is drawn, so that a window's come before those beneath it, and where to press.</summary>
    private static (string Name, float X, float Y) TopDot()
    {
        // Climbs from the dot's sprite through its parents to the nearest one that can be tapped.
        // A dot without such a parent is passed over for the next one down. The point is part of
        // the name, so two buttons with the same path count as different dots.
        foreach (var (dot, _) in ScreenQuery.Pictures(includesCovered: false).AsEnumerable().Reverse())
            if (dot is Sprite { SpriteName: "red_dot" })
                for (var button = dot.Object.Parent; button != null; button = button.Parent)
                    if (ScreenQuery.TapPoint(button) is { } point)
                        return ($"{button.Path} at {point}", point.X, point.Y);
        // An empty name means that there is no dot to follow; the loop and the final check both
        // test for it, and the coordinates mean nothing then.
        return ("", 0, 0);
    }
}
