/*
 * Plays the Lantern Vault, a dungeon with two wardens and an optional third foe, alone and with a
 * partner. Runs go from entering through fights and warden chests to leaving, where a last chest
 * is chosen, and the steps for this come from DungeonSteps. Where fights are beside the point,
 * HavingBeaten marks foes as beaten, which is why expected gold differs between tests: 250 belongs
 * to a warden's defeat, 300 to its chest and 500 to the last chest. In the tests for two, the
 * player who starts the game is the captain and opens the chests. Disconnections are played by
 * stopping a client or by having the server stop listening.
 */
using static Fernreach.Harness.DungeonSteps;

namespace Fernreach.Journeys.Modes.Dungeons;

public sealed class DungeonJourneys
{
    /// <summary>
    /// The map beyond the town's portal, used to see whether a mate comes along after the result is
    /// closed.
    /// </summary>
    private const int MeadowWay = 110700001;

    /// <summary>
    /// Card ids for the teams fielded below. ApexCalderax is a form that Calderax takes on in
    /// battle and not a creature fielded by itself.
    /// </summary>
    private const int Frondeer = 170100001,
        Calderax = 170100006,
        ApexCalderax = 170100201,
        Tuftle = 170100010,
        Pipkite = 170100014,
        Bobbin = 170100017,
        Zaplet = 170100020,
        Wispel = 170100055;

    [Fact]
    public void A_keeper_clears_the_easy_vault_alone_and_opens_the_next()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            Field(player, 15, Frondeer, Tuftle, Pipkite, Zaplet)
        );
        var team = game.EnterAlone().Read(DungeonTeam).Split(',');
        var gold = game.Gold();

        // Dragging the first portrait 90 to the right swaps it with the second. The order is
        // checked now and again after a restart, so it must be kept and not merely displayed.
        game.Drag("DupHud/Grid/1/Have", new Vector2(90, 0)).Pass(0.5f);
        Assert.StartsWith($"{team[1]},{team[0]},", game.Read(DungeonTeam));

        // An arena battle leaves its notes.
        game.Run(() => JxTeamsData.SharedInstance.SetOldTeamCardList(TeamType.E_MAX, [new() { level = 1 }]));
        game.Challenge(WestWarden).FightInDungeon().WaitFor("Closing in");
        // A fight in the vault gives no experience.
        Assert.Equal("+0", game.TextOf("slot_00/Exp/Gain"));
        game.HearOut().WaitFor("Wardens beaten: 1/2");
        // Restarts in the middle of the run: the beaten warden, its unopened chest and the team's
        // order all have to be there still.
        game.Restart().InDungeon().WaitFor("Wardens beaten: 1/2").OpenChest(WestWarden);
        Assert.StartsWith($"{team[1]},{team[0]},", game.Read(DungeonTeam));

        // The second warden's chest is never opened here, so that leaving has something to pick
        // up.
        game.Click("Bosses/Name", 1).InTalk().HearOut();
        game.FightInDungeon().Click("Continue").HearOut().WaitFor("Both wardens are beaten");
        game.WaitFor("The Last Lamplighter still guards a chest.");
        // The chest that is left behind comes along, and the last one is the player's choice.
        game.Click("DupHud/Leave").Click("Confirm").WaitFor("The vault is yours!").WaitFor("Picked up on the way out");
        game.Click("DupFinishWin/2").Click("Continue").InTown();
        // Two wardens at 250 with chests of 300, and the last chest at 500, make 1600. The sum is
        // read after a restart, so it is what the server holds.
        Assert.Equal(gold + 2 * (250 + 300) + 500, game.Restart().Gold());
        // Clearing Easy opens Normal only, so Hard still asks for both wardens to be beaten first.
        game.OpenDungeon().WaitFor("Wardens up to Lv.16").Click("Hard").WaitFor("Beat both wardens");
    }

    [Fact]
    public void The_result_lists_the_last_chest_only_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // With both chests opened beforehand nothing is left to pick up, so the result must not
        // list the last chest under that heading as well.
        game.EnterAlone().HavingBeaten(WestWarden, EastWarden).OpenChest(WestWarden).OpenChest(EastWarden);
        game.Click("PortraitButton").WaitFor("once you have left this place");
        // The map names the way out, which asks as the button does, and again after a no.
        game.Click("MiniMap/Frame").Click("Way out").Click("Cancel").OnFoot();
        game.Click("MiniMap/Frame").Click("Way out").Click("Confirm");
        game.Click("DupFinishWin/2").WaitFor("Continue").Pass(1);
        Assert.False(game.Sees("Picked up on the way out"));
    }

    [Fact]
    public void The_last_chest_waits_for_a_server_that_is_away()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.EnterAlone().HavingBeaten(WestWarden, EastWarden).OpenChest(WestWarden).OpenChest(EastWarden);
        // The server goes away while the last chest is being chosen. The choice may be made only
        // once it is back, and then without another click.
        game.Click("DupHud/Leave").Click("Confirm").WaitFor("Choose a chest").Server.StopListening();
        game.Pass(30).Server.Listen();
        game.WaitFor("Continue", 30).Pass(2).Click("Continue").InTown();
        // An empty mailbox shows that the prize came with the result and was not sent on by post.
        Assert.Empty(game.Server.Edit(game.PlayerId, player => player.Get<Mailbox>().All));
    }

    [Fact]
    public void A_cleared_difficulty_is_swept_and_its_foes_are_shown_beforehand()
    {
        // Marks Easy as cleared for the player, which is what allows a sweep there and not yet at
        // Normal.
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Parties>().State.Cleared = 1);
        var (gold, crystals) = (game.Gold(), game.Crystals());
        game.OpenDungeon().Click("The Last Lamplighter").WaitFor("Lv.20").Click("Easy").WaitFor("Lv.14");

        game.Click("Normal").Click("Sweep").WaitFor("Beat both wardens at this difficulty before you sweep it.");
        // The first sweep of the day is free, the second costs 10 crystals and the third 20. After
        // that the button goes away.
        game.Click("Easy").Click("Sweep").WaitFor("Free sweeps left: 1").Click("Confirm");
        game.WaitFor("You received").Click("JxComeShowReward/Close").Click("Sweep").WaitFor("for 10 crystals");
        game.Click("Confirm").Click("JxComeShowReward/Close").Click("Sweep").WaitFor("for 20 crystals");
        game.Click("Confirm").Click("JxComeShowReward/Close").WaitFor("today's runs").WaitForGone("Sweep");

        // A sweep pays as much as a full run: 1600. Three of them make 4800 gold for 30 crystals.
        const int Run = 2 * (250 + 300) + 500;
        Assert.Equal((gold + 3 * Run, crystals - 30), (game.Gold(), game.Crystals()));

        // The difficulty stays chosen when a new day brings new sweeps.
        game.Skip(TimeSpan.FromDays(1)).WaitFor("Sweep", 30).Click("Sweep").WaitFor("Free sweeps left: 1");
        // The question about the next day's free sweep is open but not confirmed, so nothing may
        // have changed. The tuple is evaluated from the left, so the crystals too are read after
        // the restart.
        Assert.Equal((gold + 3 * Run, crystals - 30), (game.Restart().Gold(), game.Crystals()));
    }

    [Theory]
    [InlineData(Doorkeeper)]
    [InlineData(WestWarden)]
    [InlineData(EastWarden)]
    public void A_modest_team_beats_an_easy_foe_at_the_opening_level(int foe)
    {
        // Level 12 is the one at which the vault opens, so this is about as weak as a visitor can
        // be.
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(12));
        game.EnterAlone().Challenge(foe).FightInDungeon();
        // Checked on the server: exactly this foe counts as beaten.
        game.Edit(player => Assert.Equal([foe], player.Get<DungeonRuns>().Current.Beaten));
    }

    [Fact]
    public void A_lost_fight_costs_nothing_and_the_foe_can_be_challenged_again()
    {
        // A lone weak creature, so the first fight is lost by fighting. The second is lost by
        // giving up, to cover both ways.
        using var game = Game.Start(PreparedSave.WellStocked, player => Field(player, 2, Bobbin));
        var gold = game.Gold();

        game.EnterAlone().Challenge(Doorkeeper).FightInDungeon().WaitFor("LosePanel/BackToCity").HearOut().OnFoot();
        // An announcement that arrives during the fight must be held back from the battle screen.
        game.Challenge(Doorkeeper).AtDungeonCommand().Run(() => JxMarqueeWindow.Create("The market opens", 1)).Pass(2);
        Assert.False(game.Sees("The market opens"));
        game.Click("Give up").Click("Confirm").Click("LosePanel/BackToCity");
        game.HearOut().OnFoot().WaitFor("Doorkeeper Hasp");

        // Battles may run at another speed, so the clock must be back at 1 after two defeats.
        Assert.Equal((gold, 1f), (game.Gold(), game.Read(() => Clock.TimeScale)));
        // Without this a team that was beaten could not stand up to the foe again.
        game.Edit(player => Assert.All(player.Get<DungeonRuns>().Team, card => Assert.True(card.hp > 0)));
    }

    [Fact]
    public void Two_beat_a_warden_though_the_captain_falls_first_and_share_the_chest()
    {
        // The captain brings one creature that falls quickly, and the mate a strong team that can
        // finish the fight alone.
        using var tamsin = Game.Start(PreparedSave.WellStocked, player => Field(player, 1, Bobbin));
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo", player =>
            Field(player, 30, Frondeer, Tuftle, Zaplet, Pipkite)
        );
        var gold = odo.Gold();

        tamsin.TakeOn(odo).SetOutWith(odo).Challenge(WestWarden).AtDungeonCommand();
        odo.AtDungeonCommand().Click("BaseFaceBtn").Pass(0.5f).Click("Menu/1");
        tamsin.WaitFor("EnemyHpBar_2/BattleChat");
        // The mate only switches until the captain is out, whose client must go on playing the foe.
        while (
            !odo.AtDungeonCommand()
                .Read(() => JxBattleDataMgr.SharedInstance.F_GetPlayerByBattleIndex(1)!.Team.All(unit => unit.IsDead()))
        )
        {
            // Plays the captain's turn by pretending that the time to choose is up.
            tamsin.AtDungeonCommand().Run(() => Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT));
            // Sends in the first creature that is alive and not on the field. The mate needs one
            // in reserve for each turn spent this way, since First throws when none is left.
            odo.Run(() =>
                Messenger.Broadcast(
                    JxMacro.CST_BATTLE_CHANGE_RB,
                    JxBattleDataMgr
                        .SharedInstance.GetHeroesList()
                        .First(unit => !unit.IsDead() && !unit.GetRoundState().isOnField)
                )
            );
        }
        // From here on the captain has nobody left, and the mate begins to attack.
        odo.Click("skillBtn00");
        tamsin.FightInDungeon(odo).HearOut().OpenChest(WestWarden);

        // The captain opened the chest, yet it must vanish from the mate's scene too. The mate is
        // paid in full, 250 for the fight and 300 from the chest, and not half.
        odo.WaitFor("Wardens beaten: 1/2").WaitFor(() => Scene.Find($"/{WestWarden}") == null);
        Assert.Equal(gold + 250 + 300, odo.Gold());
    }

    [Fact]
    public void Each_of_two_chooses_a_chest_and_leaves_the_result_alone()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        var gold = (tamsin.Gold(), odo.Gold());
        tamsin.TakeOn(odo).SetOutWith(odo).HavingBeaten(WestWarden, EastWarden);
        // The mate's question stays open while the captain ends the run. It has to go away by
        // itself, as it would ask about a run that is over.
        odo.Click("DupHud/Leave").WaitFor("the run ends for Tamsin too");
        tamsin.Click("DupHud/Leave").WaitFor("still guards a chest. End the run").Click("Confirm");
        odo.WaitFor("Choose a chest").WaitForGone("the run ends for Tamsin too");

        // A point of vigour that returns does not take the place of the prizes.
        tamsin
            .Edit(player => player.Get<Inventory>().Charge(ItemId.E_TIRED, 1))
            .Click("DupFinishWin/3")
            .WaitFor("Continue");
        // Remembers the list of prizes so that it can be compared after the point of vigour has
        // arrived.
        var prizes = tamsin.Pass(1).TextOf("DupFinishWin/Prizes");
        tamsin
            .Edit(player =>
            {
                player.Get<Inventory>().IsSilent = true;
                player.Get<Inventory>().Grant(ItemId.E_TIRED, 1);
            })
            .FetchPushes()
            .Pass(1);
        Assert.Equal(prizes, tamsin.TextOf("DupFinishWin/Prizes"));

        tamsin.Click("Continue").InTown().WalkThroughPortal(MeadowWay);
        // The captain is already on another map, while the mate's result has to stay open until it
        // is dealt with.
        Assert.True(odo.Sees("DupFinishWin"));
        // Nobody has to choose: the first chest opens when the time is up.
        odo.WaitFor("Continue", 15).InTown().WaitFor(() => JxSceneDataMgr.currentSceneId == MeadowWay);
        // No 250 per warden here, because they were marked as beaten and not fought: 600 from two
        // chests and 500 from the last make 1100.
        const int Chests = 2 * 300 + 500;
        Assert.Equal((gold.Item1 + Chests, gold.Item2 + Chests), (tamsin.Gold(), odo.Gold()));
    }

    [Fact]
    public void A_mate_who_goes_home_leaves_the_guarded_chest_to_the_captain()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        var gold = (tamsin.Gold(), odo.Gold());
        tamsin.TakeOn(odo).SetOutWith(odo).HavingBeaten(WestWarden, EastWarden);
        odo.HavingBeaten().Click("DupHud/Leave").WaitFor("Tamsin can go on alone").Click("Confirm");
        odo.WaitFor("The vault is yours!");
        // The captain fights the guardian alone after the mate has left, so the run must have gone
        // on as one for a single player.
        tamsin.WaitFor("Odo has gone home.").Challenge(Lamplighter).FightInDungeon().Click("Continue").HearOut();
        odo.InTown();
        Assert.False(odo.Sees("Party"));

        tamsin.OpenChest(WestWarden).Click("DupHud/Leave").Click("DupFinishWin/2").Click("Continue").InTown();
        const int Chests = 2 * 300 + 500;
        // The mate gets the chests that were still shut when leaving, 1100 in all. The captain
        // also beat the guardian, so only more than that is asked for.
        Assert.Equal(gold.Item2 + Chests, odo.Gold());
        Assert.True(tamsin.Gold() > gold.Item1 + Chests);
    }

    [Fact]
    public void Whoever_is_still_in_talk_when_the_mate_ends_the_run_comes_back_to_its_result()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        // One warden is left so that there is a real fight, after which the two players click
        // through its end at different speeds.
        tamsin.TakeOn(odo).SetOutWith(odo).HavingBeaten(WestWarden, Lamplighter);
        odo.HavingBeaten();
        tamsin.Challenge(EastWarden).AtDungeonCommand();
        tamsin.FightInDungeon(odo);
        // The mate skips ahead and ends the run while the captain is still listening to the talk
        // after the fight.
        odo.Click("Continue").Click("DupHud/Leave").Click("Confirm").WaitFor("The vault is yours!");

        // The result must follow within three seconds of the talk's end and may not be lost
        // because it arrived during it.
        tamsin.HearOut().WaitFor("Odo has ended the run. Choose a chest", 3);
    }

    [Fact]
    public void Whoever_leaves_takes_the_unopened_chests_along_for_both()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        var gold = (tamsin.Gold(), odo.Gold());
        // Only one warden is beaten, so the run ends early: each gets 300 from its unopened chest
        // and nothing from the last one.
        tamsin.TakeOn(odo).SetOutWith(odo).HavingBeaten(WestWarden);
        odo.Click("DupHud/Leave").WaitFor("the run ends for Tamsin too").Click("Confirm").InTown();
        tamsin.WaitFor("Odo has ended the run.").InTown().WaitFor("Polishing Sand x3");
        Assert.Equal((gold.Item1 + 300, gold.Item2 + 300), (tamsin.Gold(), odo.Gold()));
    }

    [Fact]
    public void What_partners_write_to_each_other_is_read_over_their_heads()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.TakeOn(odo).SetOutWith(odo);

        tamsin.WriteTo("Odo", "The west one first? {3}").CloseChat().WaitFor("PlayerName/Chat");

        odo.WaitFor("The west one first?");
        Assert.False(tamsin.Sees("Adventure"));
    }

    [Fact]
    public void A_partner_who_vanishes_in_a_fight_ends_it_and_the_other_gets_out()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        tamsin.TakeOn(odo).SetOutWith(odo).Challenge(WestWarden).AtDungeonCommand();
        // The apex form is not offered in a fight for two. Somebody alone does get it, as another
        // test shows.
        Assert.False(odo.AtDungeonCommand().Sees("MegaEvoButton"));

        // The captain's client stops without a word. The mate gets out in two steps: first from
        // the fight, then from the vault that has lost its captain.
        tamsin.Restart(signIn: false);
        odo.WaitFor("Tamsin has left the fight", 40).Click("LosePanel/BackToCity");
        odo.WaitFor("Tamsin has lost contact").Click("Leave now").InTown();
    }

    [Fact]
    public void A_mate_learns_who_opens_the_chest_and_whose_leaving_is_no_defeat_for_the_captain()
    {
        using var tamsin = Game.Start(PreparedSave.WellStocked);
        using var odo = tamsin.Join(PreparedSave.WellStocked, "Odo");
        // Puts the captain by the chest and leaves it shut, so that the mate has something to
        // click and is told who may open it.
        tamsin.TakeOn(odo).SetOutWith(odo).HavingBeaten(WestWarden).WalkTo(new(13, 0, 23));
        odo.HavingBeaten().Pass(2).ClickWorld(odo.Read(() => Scene.Find($"/{WestWarden}")!.Position));
        odo.WaitFor("Tamsin opens the chests here.");

        tamsin.Challenge(EastWarden).AtDungeonCommand();
        odo.AtDungeonCommand().Click("Give up").WaitFor("The fight ends for Tamsin, too.").Click("Cancel");
        // After choosing a move the mate has to wait for the captain. Six seconds pass before the
        // message is looked for, with a limit of one, so it must have stayed up.
        odo.Click("skillBtn00")
            .Click("EnemyHpBar_3/SelectTarget/Root/Sprite")
            .Pass(6)
            .WaitFor("Waiting for Tamsin", 1)
            .Restart(signIn: false);
        tamsin.WaitFor("Odo has left the fight", 40);
        // The mate finds the way back into the same run, while the captain's fight counts as
        // neither won nor lost.
        odo.SignIn().InDungeon();
        tamsin.Click("LosePanel/BackToCity").WaitFor("That settles nothing.");
    }

    [Fact]
    public void A_fight_goes_on_once_a_stopped_server_is_back()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.EnterAlone().Challenge(WestWarden).AtDungeonCommand().Server.StopListening();
        // Ending the turn makes the client turn to the server that has stopped listening, which
        // brings up the notice without waiting for the turn to run out.
        game.Run(() => Messenger.Broadcast(JxMacro.RTP_OP_TIME_OUT)).WaitFor("No connection").Pass(20);

        game.Server.Listen();
        // The retry notice must go by itself, and the fight that was interrupted is then played to
        // a win.
        game.WaitForGone("Try again").FightInDungeon().HearOut().WaitFor("Wardens beaten: 1/2");
    }

    [Fact]
    public void Somebody_who_fights_alone_can_take_an_apex_form()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // Prepares the team on the server: the card names its apex form and also lists it
            // among those it has.
            Field(player, 50, Calderax);
            var champion = player.Get<DungeonRuns>().Team[0];
            champion.megaCardId = ApexCalderax;
            champion.megaInfo.Add(new() { megaCardId = ApexCalderax });
        });
        int Speed() => game.Read(() => JxBattleDataMgr.SharedInstance.GetHeroesList()[0].GetSpeed());

        game.EnterAlone().Challenge(WestWarden).AtDungeonCommand();
        // Speed stands for the changed form: it is read before the change and again after the
        // fight, and must have risen.
        var before = Speed();
        game.Click("MegaEvoButton")
            .WaitFor(() => JxBattleDataMgr.SharedInstance.m_isSelfMegaEvoAnimFin)
            .FightInDungeon();
        Assert.True(Speed() > before);
    }

    [Fact]
    public void Who_is_sent_in_against_two_is_not_judged_by_one_of_them()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => Field(player, 16, Frondeer, Wispel));
        // Singe does nothing to the first foe, a fiery one, and burns the second.
        game.EnterAlone().Challenge(WestWarden).AtDungeonCommand();
        // The verdict on a skill must count both foes. Singe works on one of them, so it may not
        // be called useless.
        game.Click("Switch").Click("Wispel").WaitFor("Singe");
        Assert.False(game.Sees("No effect"));

        // Takes the second foe out in the client's data. Only the fiery one remains, and now the
        // same skill must be marked as having no effect.
        game.Click("Back").Run(() => JxBattleDataMgr.SharedInstance.GetFightingEnemyList(1)[1].m_currHp = 0);
        game.Click("Wispel").WaitFor("No effect");
    }

    [Fact]
    public void A_sample_of_the_live_soak_stays_in_step()
    {
        // In this one the players lose, and one client is far behind the other.
        const int LostBattle = 10;
        // Picks duels 1 and 10 from the soak's plan and plays them in the dungeon, so a failure
        // here can be repeated by number.
        var trials = new[] { 1, LostBattle }.Select(SoakRun.Plan().RandomDuel);
        // An empty sequence gives null, which does not match the pattern, so the test passes.
        // Otherwise the first failure becomes the message.
        if (LiveSoakRun.Failures(trials, LiveSoak.Dungeon).FirstOrDefault() is { } failure)
            Assert.Fail(failure);
    }

    /// <summary>
    /// The order of the team as the client holds it, written as ids with commas between them.
    /// </summary>
    private static string DungeonTeam() => JxUIDataMgr.Instance.F_GetTeamPVE().m_FormationInfo;
}
