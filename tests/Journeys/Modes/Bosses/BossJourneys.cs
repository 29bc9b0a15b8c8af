/*
 * Fights the daily bosses and the Four Kings through their windows, from the level at which the
 * mode opens. The journeys prepare a save, open the mode, play or force a battle, and compare
 * gold, shards, crystals and wording with what was noted before. Restarts in between make the
 * client show what was stored, and skipped days bring the next day's battles and kings. Two
 * journeys share a prepared battle against one king to watch how he handles his creatures.
 */
using Fernreach.Journeys.Battle;

namespace Fernreach.Journeys.Modes.Bosses;

public class BossJourneys
{
    private const string Boss = "Daily Boss";

    [Fact]
    public void A_boss_is_beaten_at_the_opening_level_and_stays_beaten_through_refreshes()
    {
        // Level 10 is where this mode opens; at 9 the item source still answers "Opens at level
        // 10".
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(10));
        int gold = game.Gold();
        game.OpenMode(Boss).Click("Challenge").PlayChallenge();
        Assert.True(game.HasWon());
        game.LeaveBattle().Click("Stage/Challenge").WaitFor("You have beaten this boss today.");
        // The gold is compared after the second challenge has been refused, so the range has to
        // hold for one victory.
        Assert.InRange(game.Gold() - gold, 500, 1250);

        // The first boss is the beaten one and must survive the refresh, while the second must be
        // replaced by another.
        var (beaten, other) = (game.TextOf("Boss1/Name"), game.TextOf("Boss2/Name"));
        game.Click("Other bosses").Settle();
        Assert.NotEqual(other, game.TextOf("Boss2/Name"));
        game.Click("Other bosses").WaitFor("10 crystals");
        // The grant pays for the refresh below. Crystals are counted after it and after the
        // restart, so exactly 10 should be gone at the end.
        game.Edit(player => player.Get<Inventory>().Grant(ItemId.E_CRYSTAL, 10));
        int crystals = game.Restart().Crystals();
        game.OpenMode(Boss).Click("Other bosses").Click("Confirm").WaitFor("20 crystals");
        Assert.Equal(
            (beaten, "Beaten", crystals - 10),
            (game.TextOf("Boss1/Name"), game.TextOf("Boss1/State"), game.Crystals())
        );
    }

    [Fact]
    public void A_question_about_other_bosses_ends_with_the_day()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.JustReached(10);
            player.Get<Inventory>().Grant(ItemId.E_CRYSTAL, 10);
        });
        // Using up the free refreshes in the save makes the next click ask for crystals at once.
        game.Edit(player => player.Get<DailyBosses>().State.RefreshesToday = ChallengeRules.FreeBossRefreshes);
        game.OpenMode(Boss).Click("Other bosses").WaitFor("for 10 crystals?");
        // The question is still open when the day changes. Confirmation is no longer possible
        // then, and the button must offer a free refresh again.
        game.Skip(TimeSpan.FromDays(1)).WaitFor("That is no longer possible.").WaitFor("Free");
        // Edit serves as a look into the save here: it changes nothing and checks that the count
        // began anew.
        game.Edit(player => Assert.Equal(0, player.Get<DailyBosses>().State.RefreshesToday));
    }

    [Fact]
    public void Whoever_stayed_away_from_a_boss_has_learnt_nothing()
    {
        // The two formations are given different creatures, so that the one in first place of the
        // PVE team can be checked for a red point after the battle.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.JustReached(10);
            player
                .Get<Formations>()
                .Set(
                    TeamType.E_TYPE_PVP,
                    [player.Recruit(TeamArranging.Calderax, 100, SkillId.Tackle, SkillId.Ember).id]
                );
            player.Field(
                player.Recruit(
                    TeamArranging.Kilnail,
                    30,
                    SkillId.Flamethrower,
                    SkillId.Surf,
                    SkillId.Thunder,
                    SkillId.BatonPass
                )
            );
        });
        game.OpenMode(Boss).Click("Challenge").PlayChallenge();
        Assert.True(game.HasWon());
        Assert.False(game.LeaveBattle().Read(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].skillRedPoint));
    }

    [Theory]
    [InlineData(620, 620)]
    [InlineData(621, 621)]
    [InlineData(622, 622)]
    [InlineData(623, 621)]
    [InlineData(624, 621)]
    [InlineData(625, 620)]
    public void Every_easy_boss_can_be_beaten_at_the_opening_level(int bossId, int ward)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(10));
        // The offers are replaced by a single one before the mode is opened, so Challenge can lead
        // to no other boss than that of the row. Bosses 620 to 622 come with the ward of their own
        // number, 623 and 624 with 621, and 625 with 620.
        game.Edit(player =>
            player.Get<DailyBosses>().State.Offers = [
                new()
                {
                    bossid = bossId,
                    quality = 2,
                    buff = ward,
                },
            ]
        );
        Assert.True(game.OpenMode(Boss).Click("Challenge").InBattle().FightItOut().HasWon());
    }

    [Fact]
    public void A_ward_blocks_a_move_of_the_wrong_element_and_a_lost_battle_pays_nothing()
    {
        const int RainWard = 621,
            Fire = 9;
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(10)).OpenMode(Boss);
        // The ward is written to the first offer, and the restart that follows lets the client
        // load it. The gold noted then must be unchanged after the lost battle at the end.
        game.Edit(player => player.Get<DailyBosses>().State.Offers[0].buff = RainWard);
        int gold = game.Restart().Gold();
        game.OpenMode(Boss).Click("Challenge").InBattle().WaitFor("No effect");
        game.Run(() =>
            {
                // Needs a fire move among the hero's active skills, or First throws.
                var hero = JxBattleEntityManager.GetCurrPlayerEntity()!;
                var move = hero.m_activeSkillInfoList.First(move =>
                    JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(move.m_id) is { m_elementType: Fire }
                );
                // Left to itself, it would choose another.
                hero.SelectSkillByAuto(JxBattleDataMgr.SharedInstance.GetEnemyList()[0]);
                // If the automatic choice were already the fire move, forcing it would prove
                // nothing. The forced action has to come after the automatic one, which it
                // replaces.
                Assert.NotEqual(move, hero.GetCurrUseSkillInfo());
                hero.SetBattleActionInfo(JxBattleActionType.USE_SKILL, move);
            })
            .WaitFor("ward stops", BattleSteps.TurnPatience);

        game.Restart().OpenMode(Boss).Click("Fierce").Click("Challenge").InBattle().FightItOut();
        Assert.False(game.HasWon());
        Assert.Equal(gold, game.LeaveBattle().WaitFor("Challenge").Gold());
    }

    [Fact]
    public void A_king_is_beaten_and_swept_until_the_day_allows_no_more()
    {
        const int StarShard = 100500006;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.JustReached(10);
            player.Get<Inventory>().Grant(ItemId.E_CRYSTAL, 100);
        });
        // Both counts are taken before the first battle. One victory, one free sweep and one sweep
        // for 30 crystals should then give 3 shards more and 30 crystals less.
        var (shards, crystals) = (game.Held(StarShard), game.Crystals());
        game.OpenMode(Boss).Click("The Four Kings").Click("Sweep").WaitFor("Win this battle once");
        game.Click("Normal").WaitFor("Opens at level 23");
        // Which king can be challenged depends on the day: the East King refuses on the starting
        // day, while the North King accepts.
        game.Click("East King").Click("Challenge").WaitFor("This king holds no court today.");
        game.Click("North King").Click("Challenge").PlayChallenge();
        Assert.True(game.HasWon());
        game.Restart()
            .OpenMode(Boss)
            .WaitFor("Free battles: 1")
            .Click("The Four Kings")
            .Click("Sweep")
            .WaitFor("JxComeShowReward");
        game.Restart()
            .OpenMode(Boss)
            .Click("The Four Kings")
            .WaitFor("30 crystals")
            .Click("Sweep")
            .WaitFor("for 30 crystals")
            .Click("Confirm")
            .Settle();

        // The victory and the two sweeps have used up the day. The challenge is refused and the
        // sweep is no longer offered, until the next day brings two free battles.
        game.Restart()
            .OpenMode(Boss)
            .Click("The Four Kings")
            .Click("Challenge")
            .WaitFor("You have no attempts left today.");
        Assert.False(game.Sees("Sweep"));
        Assert.Equal((shards + 3, crystals - 30), (game.Held(StarShard), game.Crystals()));
        game.Skip(TimeSpan.FromDays(1)).Restart().OpenMode(Boss).WaitFor("Free battles: 2");
    }

    [Theory]
    [InlineData("East King", 1)]
    [InlineData("South King", 0)]
    [InlineData("West King", 1)]
    public void The_other_kings_can_be_beaten_at_the_opening_level(string king, int daysFromWednesday)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(10));
        // The days are counted from the starting day, a Wednesday by the parameter's name: 0 stays
        // there for the South King, and 1 moves on to Thursday for the other two. The restart
        // comes after the skip, so the client opens on the new day.
        game.Skip(TimeSpan.FromDays(daysFromWednesday)).Restart().OpenMode(Boss).Click("The Four Kings");
        Assert.True(game.Click(king).Click("Challenge").PlayChallenge().HasWon());
    }

    [Fact]
    public void A_battle_lost_to_a_king_is_spent_and_opens_no_sweep()
    {
        // Level 50 opens the fierce grade, where the team of this save is expected to lose.
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 50);
        game.OpenMode(Boss).Click("The Four Kings").Click("Fierce").Click("Challenge").InBattle().FightItOut();
        Assert.False(game.HasWon());
        game.WaitFor("Better teams than yours have slipped on my floor.");
        // The way back is held until the king has finished speaking; the click on the screen moves
        // his speech on.
        Assert.False(game.Sees("BackToCity"));
        game.WaitFor("NpcIllustration_UI_Root/Arrow").ClickAt(new(640, 400)).WaitFor("BackToCity");
        game.WaitFor("while you have king battles left today");
        // Sweep still demands a victory, yet one free battle is left instead of two: the defeat
        // used an attempt without opening the sweep.
        game.LeaveBattle().Click("Sweep").WaitFor("Win this battle once");
        game.Click("BackButton").WaitFor("Free battles: 1");
    }

    [Fact]
    public void A_grown_creature_of_a_king_takes_its_apex_form_in_the_second_turn()
    {
        // With Frondeer in front the king keeps Calderax in, so the same creature is there to
        // change in the second turn.
        using var game = FaceCalderax(TeamArranging.Frondeer, TeamArranging.Puddlit);

        Assert.Equal("Calderax", game.UseMove().Read(Opponent));
        Assert.Equal("Apex Calderax", game.UseMove().Read(Opponent));
        Assert.True(game.FightItOut().HasWon());
    }

    [Fact]
    public void The_prizes_of_bosses_and_kings_are_marked_while_the_weekend_doubles_them()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(10));
        Assert.False(game.OpenMode(Boss).Sees("Details/Double"));
        // Three days after the starting Wednesday is Saturday, which is why the mark is missing
        // before the skip and present after it.
        game.Skip(TimeSpan.FromDays(3)).Restart().OpenMode(Boss).WaitFor("Details/Double");
        game.Click("The Four Kings").WaitFor("JxFourkings/Double");
    }

    [Fact]
    public void A_king_who_calls_a_creature_back_gives_it_no_apex_form_first()
    {
        using var game = FaceCalderax(TeamArranging.Calderax, TeamArranging.Puddlit);

        // The elements are evaluated from left to right, so the first name is that after turn one
        // and the second that after turn two. A Calderax in front makes the king change to
        // Gourdune.
        Assert.Equal(["Calderax", "Gourdune"], new[] { game.UseMove().Read(Opponent), game.UseMove().Read(Opponent) });
        // The whole enemy list is searched, because the creature that might have changed its form
        // is no longer the one in battle.
        Assert.False(game.Read(() => JxBattleDataMgr.SharedInstance.GetEnemyList().Exists(unit => unit.m_isMega)));
    }

    /// <summary>
    /// Several modes have a row just below their opening level and one right at it, such as 9 and
    /// 10 for the daily boss. The practice grounds are a game system cast to an item source, since
    /// the row takes either as a plain number.
    /// </summary>
    [Theory]
    [InlineData(ItemSource.DailyBoss, 9, "Opens at level 10")]
    [InlineData(ItemSource.DailyBoss, 10, "Other bosses")]
    [InlineData(ItemSource.GoldZone, 7, "A Gourdle has filled itself")]
    [InlineData(ItemSource.ExpZone, 8, "Opens at level 9")]
    [InlineData(ItemSource.ExpZone, 9, "Dormo will spar")]
    [InlineData(ItemSource.Expedition, 12, "Walk the tower")]
    [InlineData(ItemSource.TeamDungeon, 11, "Opens at level 12")]
    [InlineData(ItemSource.TeamDungeon, 12, "Go alone")]
    [InlineData((ItemSource)GameSystem.PracticeGrounds, 8, "Opens at level 9")]
    [InlineData((ItemSource)GameSystem.PracticeGrounds, 9, "Dormo will spar")]
    public void An_item_source_leads_to_its_mode_from_the_mode_s_own_level(ItemSource source, int level, string seen)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.JustReached(level)).OnFoot();
        game.Run(() =>
            {
                // The row is created by itself and clicked in code, so no item window has to be
                // opened to reach it.
                var row = ResourceMgr.CreateUiPrefab<JxShowInfoItem>("CompoundStageShortcutItem");
                row.Create((int)source, null);
                row.OnClick();
            })
            .WaitFor(seen);
    }

    /// <summary>A battle whose king keeps Calderax in as long as one of its moves is strong against the player's first.</summary>
    private static Game FaceCalderax(int first, int second) =>
        Game.Start(PreparedSave.FirstRoute, player =>
            {
                // The first creature knows nothing but Protect and the second nothing but Surf,
                // which leaves no choice of move to chance in the turns that are watched.
                player.Get<Profile>().State.Level = 60;
                player.Field(player.Recruit(first, 100, SkillId.Protect), player.Recruit(second, 100, SkillId.Surf));
            })
            .OpenMode(Boss)
            .Click("The Four Kings")
            .Click("South King")
            .Click("Fierce")
            .Click("Challenge")
            .InBattle();

    /// <summary>
    /// Must be read during a battle, while an enemy is in place. The name changes with the apex
    /// form, so it tells both which creature stands there and in which form.
    /// </summary>
    private static string Opponent() => JxBattleEntityManager.GetCurrEnemyEntity()!.m_characterName;
}
