/*
 * Opens a stored save with the present game and checks that its contents arrive whole, in the
 * client and on the server. FirstSave.Open gives a game that has not booted, which leaves room to
 * change the database first. Compare holds the expected values and runs after the first sign-in
 * and again after a restart.
 */
namespace Fernreach.Journeys.App.Saves;

public sealed class FirstSaveJourneys
{
    private const int SureOrb = 100200004;
    private const int MainTask = 130100180;

    [Fact]
    public void The_first_save_opens_with_all_that_it_held_and_does_so_again()
    {
        using var game = FirstSave.Open();
        Compare(game.Boot().SignIn().TakeDailyGift().ClosePopUps().OnFoot());
        // The daily gift was taken in the first round and is not taken again, so both rounds must
        // show the same amounts.
        Compare(game.Restart(signIn: false).SignIn().OnFoot());
        Assert.Equal("5E1F0C", game.Server.Dispatcher.Run(call => call.Rows<KnownDevice>().Find(1)!.Digest));
    }

    [Fact]
    public void A_player_whose_save_cannot_be_read_is_told_why_at_the_login()
    {
        using var game = FirstSave.Open().ExpectFault("cannot read the saved game");
        // Writes an unknown version into one stored state before the client boots. RETURNING makes
        // the update yield a row, from which Number can read its result.
        game.Server.Dispatcher.Run(call =>
            call.Database.Number("UPDATE states SET version = 99 WHERE name = 'stable' RETURNING owner")
        );

        game.Boot().LogIn(Game.DefaultName, Game.Password).Click("StartBtn").WaitFor("has left it as it is").Pass(1);
        Assert.Empty(game.TextProblems);
    }

    private static void Compare(Game game)
    {
        Assert.Equal((58157, 2510, 3), (game.Gold(), game.Crystals(), game.Held(SureOrb)));
        // Compares the team in its order, as pairs of species and level, so a changed order fails
        // as well.
        Assert.Equal(
            [(170100004, 17), (170100002, 24), (170100021, 18), (170100041, 20), (170100010, 6)],
            game.Team().Select(card => (card.cardId, card.level))
        );
        Assert.True(game.Team()[1].locked);
        // Looks at the server's own player, for what the client's figures above do not cover.
        game.Server.Edit(FirstSave.PlayerId, player =>
        {
            Assert.Equal((32, MainTask), (player.Get<Profile>().State.Level, player.Get<TaskLog>().MainTask!.taskId));
            Assert.Equal(
                (110700005, 3),
                (player.Get<Whereabouts>().AreaId, player.Get<StageProgress>().LevelOf(110400102).star)
            );
            Assert.Equal(140100001, Assert.Single(player.Get<Stable>().State.Mounts).mountId);
            Assert.Equal(["TUFTLE"], player.Get<GiftCodes>().State.Redeemed);
        });
    }
}
