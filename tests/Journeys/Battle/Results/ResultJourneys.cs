/*
 * Follows a battle from its end through the result page and back to the world, and checks that the
 * page agrees with what is stored. Most tests arrange a team, fight, read the labels of the page
 * and then leave; some restart as well, to see that the gain was saved. Others open a window
 * directly, such as the move refill or the showcase, or raise the battle's messages themselves.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Battle.Results;

/// <summary>From the last blow to the world, and the windows on the way.</summary>
public sealed class ResultJourneys
{
    private const int ReedOrb = 100200001,
        SecondWind = 100300011,
        Pip = 110400101;

    /// <summary>
    /// Asked for anew at each use, so it shows the team as it stands at that moment, also after a
    /// restart.
    /// </summary>
    private static List<Card> Team => JxTeamsData.SharedInstance.GetPveTeamCardList();

    [Fact]
    public void Several_levels_are_counted_in_full_and_a_move_without_room_is_marked()
    {
        const int Exp = 20_000;
        // All four moves are taken, so a move learned on the way up finds no room and has to raise
        // the mark instead.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Field(
                player.Recruit(Kilnail, 8, SkillId.Flamethrower, SkillId.Surf, SkillId.Thunder, SkillId.BatonPass)
            )
        );
        // The experience is written into the report that is still open, so it must happen after
        // the battle has begun and before the winning move.
        game.FightWild().Edit(player => player.Get<BattleReports>().State.Open!.CreatureExp = Exp);

        game.UseMove().WaitFor("Level up!", BattleSteps.TurnPatience);
        Assert.Equal("+20,000", game.TextOf("slot_00/Exp/Gain"));
        int level = game.LeaveBattle().Read(() => Team[0].level);

        Assert.True(level > 10);
        // Level and mark are read again after a restart, which shows that both were saved and not
        // merely displayed.
        Assert.Equal((level, true), game.Restart().Read(() => (Team[0].level, Team[0].skillRedPoint)));
    }

    [Fact]
    public void The_result_says_why_a_creature_at_its_keepers_level_gains_nothing()
    {
        // So much experience takes the creature to the limit its keeper's level sets, and the
        // battle can add nothing.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<Roster>().AddExp(player.Get<Formations>().Members()[0], int.MaxValue)
        );

        game.FightWild().FightItOut().WaitFor(game.Wording("RESULT_FULL"));

        Assert.Equal("+0", game.TextOf("slot_00/Exp/Gain"));
    }

    [Fact]
    public void Nothing_more_is_promised_to_a_creature_at_the_highest_level()
    {
        const int Highest = JxLocalCharacterList.MaxLevel;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            // The keeper is raised first, so that the creature's own highest level is what stops
            // it and not the keeper's.
            player.Get<Levels>().RaiseTo(Highest);
            player.Field(player.Recruit(Kilnail, Highest, SkillId.Flamethrower));
            player.Get<Roster>().AddExp(player.Get<Formations>().Members()[0], int.MaxValue);
        });

        game.FightWild().FightItOut().WaitFor("Continue");

        Assert.Equal("+0", game.TextOf("slot_00/Exp/Gain"));
        // The hint would promise more experience at a higher keeper's level, which does not exist
        // here.
        Assert.False(game.Sees(game.Wording("RESULT_FULL")));
    }

    [Fact]
    public void A_creature_that_comes_home_from_a_nest_during_a_battle_has_gained_nothing()
    {
        long parent = 0;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            // The parent is recruited but not fielded: the battle begins with two creatures.
            parent = player.Recruit(Kilnail, 40, SkillId.Tackle).id;
            player.Field(player.Recruit(Calderax, 30, SkillId.Ember), player.Recruit(Frondeer, 8, SkillId.Tackle));
        });
        // The parent joins at place 0 while the battle runs and moves the other two down, so a
        // page that went by place alone would credit the wrong creature.
        game.FightWild()
            .Edit(player => player.Get<Formations>().Rejoin(parent, new() { [(int)TeamType.E_TYPE_PVE] = 0 }))
            .WaitFor(() => Team.Count == 3);

        game.FightItOut().WaitFor("Continue");
        // Places 0, 1 and 2 become slot_00, slot_01 and slot_02, in the order of the team after
        // the parent's return.
        string[] gains = [.. Enumerable.Range(0, 3).Select(place => game.TextOf($"slot_0{place}/Exp/Gain"))];
        Assert.Equal("+0", gains[0]);
        Assert.NotEqual("+0", gains[1]);
        Assert.Equal(gains[1], gains[2]);
    }

    [Fact]
    public void A_battle_under_a_level_cap_brings_no_new_moves()
    {
        // Level 40 and four known moves would be enough for the mark if a new move were brought;
        // the cap of 8 set below must prevent that.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Field(
                player.Recruit(Kilnail, 40, SkillId.Flamethrower, SkillId.Surf, SkillId.Thunder, SkillId.BatonPass)
            )
        );
        game.Run(() => JxSceneDataMgr.SharedInstance.GetNpcInfo(Sparring.Coach)!.m_maxLv = 8)
            .FightTrainer()
            .FightItOut()
            .LeaveBattle();

        Assert.False(game.Read(() => Team[0].skillRedPoint));
    }

    [Fact]
    public void A_trainers_prize_is_shown_and_kept()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int gold = game.Gold();

        game.FightTrainer(Pip).FightItOut().WaitFor("Continue");
        int prize = int.Parse(game.TextOf("Stage/Gold/Label"));

        // This player holds the card that adds a fifth.
        Assert.True(prize > 0);
        // The page shows the prize without the card's share. A prize of 104 adds 104 + 20, since
        // the division drops the remainder.
        Assert.Equal(gold + prize + prize / 5, game.LeaveBattle().Restart().Gold());
    }

    [Fact]
    public void Only_what_the_result_page_leaves_out_is_told_once_the_battle_has_closed()
    {
        const string Tips = "ComeUpResourceWindow_UI_Root/Label";
        using var game = Game.Start(PreparedSave.WellStocked);

        // The wait gives a message that comes too early the time to appear before its absence is
        // checked.
        game.FightTrainer(Pip).FightItOut().WaitFor("Continue").Pass(2);
        Assert.False(game.Sees(Tips));

        game.LeaveBattle().WaitFor(Tips).Pass(0.5f);
        Assert.Equal("Health Practice x1", game.TextOf("ComeUpResourceWindow_UI_Root"));
    }

    [Fact]
    public void A_win_over_lured_creatures_shows_its_experience_and_spoils_after_a_trainers_battle_too()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.FightTrainer(Pip).FightItOut().LeaveBattle();

        // The window is opened directly with its own result, right after a trainer's battle, so
        // anything left over from that battle would show here.
        game.Run(() =>
                BattleResultWindow.Create(
                    new()
                    {
                        gainExp = 240,
                        reward =
                        {
                            new() { itemId = 100200001, itemCount = 2 },
                        },
                    }
                )
            )
            .WaitFor("+240")
            .WaitFor("Loot/Name")
            .Click("Continue")
            .WaitForGone("Victory!");
    }

    [Fact]
    public void A_lost_battle_leads_back_to_a_world_that_can_be_walked()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var start = game.PlayerPosition();

        // Holding the key after leaving is the real check: a world still locked by the battle
        // would leave the player where he stood.
        game.FightWild(Sparring.Calderax).FightItOut().WaitFor("Defeat").LeaveBattle().Hold(Key.S, 0.5f);

        Assert.NotEqual(start, game.PlayerPosition());
        game.Click("Creatures").WaitFor("Talents");
    }

    [Fact]
    public void Whoever_loses_to_a_creature_that_broke_free_reads_how_to_catch_it()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).FightWild(Sparring.Calderax);
        game.Click("Bag").Click("Orbs").Click("Reed Orb").PlayTurn();

        game.FightItOut().WaitFor("Defeat").WaitFor("easier to catch");
    }

    [Fact]
    public void A_catch_can_be_released_but_not_by_somebody_elses_request()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        int owned = game.Read(() => JxCharacterDataMgr.SharedInstance.GetCardList(null).Count);
        long spare = 0;
        // The id is kept outside the edit because the request below names this spare creature and
        // not the catch.
        game.Edit(player => spare = player.Get<Roster>().Grant(Kilnail, 2, present: false).id);
        game.FightWild()
            .Click("Bag")
            .Click("Orbs")
            .Click("Sure Orb")
            .Click("Confirm")
            .WaitFor("Release", BattleSteps.TurnPatience);

        // The request is sent while the page still offers the release, so the server has a catch
        // waiting when another card's id arrives.
        game.Run(() =>
                HttpMgr.HttpCmdRequest(
                    ProtocolId.E_RECHARGE_LIGHTTEMPLE_MSG_1406,
                    new CardDecomposeCS { usingCardIds = { spare } }
                )
            )
            .Pass(1);
        game.Click("Release").Click("Confirm").LeaveBattle().Restart();

        Assert.Equal(owned, game.Read(() => JxCharacterDataMgr.SharedInstance.GetCardList(null).Count));
    }

    [Fact]
    public void Orbs_are_bought_in_the_middle_of_a_battle()
    {
        // Using up the whole stock makes the count start from zero, on which the amounts below
        // rest.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<Inventory>().Charge(ReedOrb, player.Get<Inventory>().Count(ReedOrb))
        );

        // One more than the most that can be paid for must be refused for want of gold.
        game.FightWild()
            .Click("Bag")
            .Click("Orbs")
            .Click("slot_003/BuyBtn")
            .Click("Amount/Most")
            .Click("Amount/Plus")
            .Click("JxPetBallBuyPanel/Buy")
            .WaitFor(game.Wording("GOLD_NOT_ENOUGH"));
        // The least amount is one, so one step up buys two.
        game.Click("Amount/Least")
            .Click("Amount/Plus")
            .Click("JxPetBallBuyPanel/Buy")
            .WaitUntil(() => game.TextOf("JxPetBallBuyPanel/Held") == "2", "two orbs");

        // Two were bought and one is thrown, which leaves one.
        game.Click("JxPetBallBuyPanel/CloseButton")
            .Click("Reed Orb")
            .WaitFor(() => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(ReedOrb) == 1);
    }

    [Fact]
    public void One_chosen_move_is_refilled()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            // Only Kilnail's first move has been used up; Frondeer's move is full, and that
            // decides the two outcomes below.
            player.Field(
                player.Recruit(Kilnail, 5, SkillId.Ember, SkillId.Growl).With(card => card.skills[0].pp = 1),
                player.Recruit(Frondeer, 5, SkillId.Tackle)
            );
            player.Get<Inventory>().Grant(SecondWind, 1);
        });
        game.Run(() => JxUIBackUseItemWindow.Create(SecondWind))
            .Click("Frondeer")
            .Click("Moves/Grid/Move")
            .WaitFor(game.Wording("BATTLE_TIP_020"));

        // Shown directly for Kilnail, the panel must list its two moves and nothing left from
        // Frondeer, hence two PP labels.
        game.Run(() => JxUIBackUseItemWindow.GetInstance()!.m_showPetSkillPanel.Show(Team[0], SecondWind)).Step(2);
        Assert.Equal(2, game.VisibleTexts.Count(text => text == "PP"));
        // The first move had 1 left, and the item adds ten.
        game.Click("Moves/Grid/Move").WaitFor(() => Team[0].skills[0].pp == 11);
    }

    [Fact]
    public void The_charts_open_above_the_showcase()
    {
        using var game = Game.Start(PreparedSave.FirstRoute)
            .Run(() => JxPetShow.Create(Team[0], PetPanelType.None, false, false));

        // Each chart must be gone before the next is opened, or its text could satisfy a later
        // wait.
        foreach (
            var (row, text) in new[]
            {
                ("Nature", "Suits this species"),
                ("Trait", "Its own trait"),
                ("Base", "Base stats"),
                ("Matchups", "Double"),
            }
        )
            game.Click($"{row}/Btn").WaitFor(text).Click("CloseButton").WaitForGone(text);

        game.Click("By level").Click("SkillStudyWindow/CloseButton");
        game.Click("JxPetShow/BackButton").WaitForGone("JxPetShow");
    }

    [Fact]
    public void A_heap_of_gold_is_counted_once_and_fades_away()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).FightWild();

        int counted = game.Read(() =>
        {
            int total = 0;
            // The listener is in place before anything drops and adds up amounts of every kind, so
            // a second count of the gold would make 100.
            Messenger.AddListener<JxBattleDroppingItem.DroppingType, int>(JxMacro.CST_BATTLE_REWARD_ITEM, (_, amount) =>
                total += amount
            );
            JxBattleDroppingItem.Create(JxBattleDroppingItem.DroppingType.E_GOLD, new(), 50);
            JxBattleDroppingItem.Create(
                JxBattleDroppingItem.DroppingType.E_ITEM,
                new() { itemId = ReedOrb, itemCount = 1 },
                0
            );
            // The message is sent twice on purpose: the heap has to pay out at the first and
            // ignore the second.
            Messenger.Broadcast(JxMacro.CST_BATTLE_CLEAR_DROPPING_ITEM, true);
            Messenger.Broadcast(JxMacro.CST_BATTLE_CLEAR_DROPPING_ITEM, true);
            return total;
        });

        Assert.Equal(50, counted);
        game.WaitFor(() => Scene.Find<JxBattleDroppingItem>() == null, 2).Pass(2);
    }
}
