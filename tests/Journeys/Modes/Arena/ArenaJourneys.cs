/*
 * Plays the arena through its windows, once as a series of challenges and once as a look at a
 * rival before challenging. The first journey carries its numbers along: the gain offered, the
 * challenges left and the crystals held are read early and compared after battles, a restart and a
 * pause.
 */
namespace Fernreach.Journeys.Modes.Arena;

public sealed class ArenaJourneys
{
    [Fact]
    public void A_rival_is_beaten_and_recorded_and_a_bought_rest_allows_the_next()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player
                .Get<Formations>()
                .Set(TeamType.E_TYPE_PVE, [player.Recruit(170100150, 100, SkillId.DragonClaw, SkillId.Crunch).id])
        );
        var crystals = game.Crystals();
        game.WithBots().OpenContest("DZZX").WaitFor("10/10");
        // The promised gain is read before the battle, because the result and the record are both
        // checked against this very text.
        string gain = game.WaitFor("Rivals/Challenge").VisibleTexts.First(text => text.StartsWith('+'));

        game.Click("Rivals/Challenge", 0).PastIntro().PlayMatch().WaitFor("Won");
        Assert.Contains($"({gain})", game.TextOf("DataSet/Score"));
        Assert.Contains("(+20)", game.TextOf("DataSet/Honour"));

        game.LeaveBattle().WaitFor("9/10").Click("Records").WaitFor("Records/Gain");
        Assert.Equal(gain, game.TextOf("Records/Gain"));
        game.Click("CloseButton")
            .Click("Rivals/Challenge", 0)
            .WaitFor("for 10 crystals")
            .Click("Confirm")
            .WaitFor("00:00");
        // Giving up still uses a challenge: the count goes from 10 to 9 with the win and to 8 with
        // this defeat.
        game.Click("Rivals/Challenge", 0).PastIntro().GiveUp().WaitFor("Lost").LeaveBattle().WaitFor("8/10");
        // Escape declines the second rest, so its 20 crystals must not be missing from the total
        // checked after the restart. The wait then runs out by the clock alone.
        game.Click("Rivals/Challenge", 0).WaitFor("for 20 crystals").Press(Key.Escape).WaitForGone("for 20 crystals");
        // The machine has slept meanwhile.
        game.Skip(TimeSpan.FromHours(1)).WaitFor("00:00");

        Assert.Equal(crystals - 10, game.Restart().Crystals());
        game.OpenContest("DZZX").WaitFor("8/10").Click("ui_virtualPvp/Rewards");
        string grade = game.WaitFor("Grades/7").TextOf("Grades/7/Name");
        Assert.Equal(grade, game.Click("Grades/7").TextOf("ui_VirtualRewardDig/Grade"));

        game.Click("CloseButton")
            .Click("ui_virtualPvp/Shop")
            .WaitFor(() => JxRiskerShopWindow.GetInstance()!.m_arenaToggle.Value);
    }

    [Fact]
    public void A_rival_is_looked_at_before_the_challenge_with_the_team_on_guard()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.WithBots().OpenContest("DZZX").WaitFor("Rivals/Face");
        game.Click("Rivals/Face").WaitFor("Arena score").Click("JxArenaRoleDetailed/Pos1").WaitFor("JxPetShow");
        game.Press(Key.Escape).WaitForGone("JxPetShow").WaitFor("Add friend");
        game.Press(Key.Escape).WaitForGone("JxArenaRoleDetailed");

        // The second of waiting gives the purses time to turn up over the chat before their
        // absence is checked.
        game.Click("Rivals/Face").Click("JxArenaRoleDetailed/Talk").WaitFor("Foot/ChatInput").Pass(1);
        Assert.False(game.Sees("CityUIRoot/Anchor-Top/Purses"));
        game.CloseChat().Click("Rivals/Challenge").PastIntro();
    }
}
