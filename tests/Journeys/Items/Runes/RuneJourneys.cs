/*
 * Plays through the rune windows as a player would: wearing, strengthening and fusing runes,
 * sorting and searching them, and releasing creatures that wear some. A test starts from a
 * prepared save, often changed through the player's data first, then drives the client by clicks
 * and waits for texts on the screen. Where a result has to last, the client is restarted before
 * runes, stats or gold are read, so that what is read was saved. The helpers at the end build icon
 * names and read the first creature of the team, which is also the one WearRunes equips here
 * unless told otherwise.
 */
using static Fernreach.Harness.RuneSteps;

namespace Fernreach.Journeys.Items.Runes;

public sealed class RuneJourneys
{
    private const int Tansy = 110400201;
    private const int Ember = 1;
    private const int Tide = 2;
    private const int Heart = 1;
    private const int Fang = 2;
    private const int Shell = 3;
    private const int Eye = 4;
    private const int Wing = 6;
    private const string Agree = "QueryWindow_UI_Root/Confirm";

    [Fact]
    public void A_rune_won_from_a_trainer_is_in_the_rune_window()
    {
        // With no spare runes at the start, the one found later can only have been won in the
        // battle.
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<RuneBag>().State.Unworn.Clear());

        game.FightTrainer(Tansy).FightItOut().LeaveBattle();

        game.Restart().OpenRunes().Click("Ember").Click(Icon(Ember, Fang)).WaitFor("Ember Fang Rune I (1)");
    }

    [Fact]
    public void Two_and_then_four_of_a_suit_show_in_the_totals_the_stats_and_the_power()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // Both are read before anything is worn, as the baseline for the comparisons at the end.
        var (bare, power) = (Stats(game), Power(game));

        game.OpenRunes().Click("Ember");
        Wear(game, Fang, Eye).WaitFor("Ember 2 runes:").WaitFor("Attack +8%");
        Assert.False(game.Sees("Ember 4 runes:"));
        // Ember Fang at three stars gives the flat 3, the pair of Ember runes the 8%, and the Eye
        // the 3% of move power. Bonuses in percent are kept as factors, so +8% is 1.08.
        Assert.Equal(
            (3, 1.08f, 1.03f),
            (
                Leader(game).physicalDamageAddValue,
                Share(Leader(game).physicalDamageAdd),
                Share(Leader(game).skillStrengthAdd)
            )
        );
        // Two runes of +3% move power read +6%.
        Wear(game, Wing, Heart).WaitFor("Ember 4 runes:").WaitFor("+6%");

        // The two numbers are worked out only when the chain reaches them, after the click, so
        // they are those of the four runes now worn and not those of the baseline.
        game.Click("BackButton").WaitFor($"{Stats(game).m_physicalDmg}").WaitFor($"{Power(game)}").Restart();
        // Heart gives the flat 6 health. The factor 1.16 is the 6% of two runes plus 10% that was
        // not there while two were worn; the parts are added, as multiplying 1.06 by 1.10 would
        // round to 1.17.
        Assert.Equal((6, 1.16f), (Leader(game).hpAddValue, Share(Leader(game).skillStrengthAdd)));
        Assert.Equal(bare.m_hp + 6, Stats(game).m_hp);
        // More than 3 must have been gained, because the 8% comes on top of the flat bonus of the
        // Fang.
        Assert.True(Stats(game).m_physicalDmg > bare.m_physicalDmg + 3 && Power(game) > power);
    }

    [Fact]
    public void One_rune_is_replaced_and_another_taken_off()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.WearRunes(1, [RuneId(Tide, Fang, 5), RuneId(Tide, Heart, 4)])
        );

        // Choosing a spare Fang also shows the Fang now worn, here the five-star one at level 1.
        // Wearing the new one swaps the two without taking the old one off first.
        game.OpenRunes().Click("Ember").Click(Icon(Ember, Fang, 3)).WaitFor("Tide Fang Rune V (1)").Click("Wear");
        // The top place holds the Heart, so this removes the second Tide rune and leaves the new
        // Fang alone.
        game.Click("top/EndeavorItem").Click("Take off").WaitForGone("top/EndeavorItem");

        Assert.Equal([RuneId(Ember, Fang, 3)], Worn(game.Restart()));
        game.OpenRunes().Click("Tide").WaitFor(Icon(Tide, Fang, 5)).WaitFor(Icon(Tide, Heart, 4));
    }

    [Fact]
    public void One_key_wears_the_best_spare_runes_and_takes_none_from_another_creature()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.WearRunes(1, [RuneId(Tide, Fang, 4), RuneId(Tide, Heart)]);
            // The second creature gets the only five-star rune set up here, as bait: a choice that
            // looked beyond the spare runes would take it.
            player.WearRunes(1, [RuneId(Tide, Shell, 5)], creature: 1);
        });

        game.OpenRunes().Click("Wear the best").WaitFor("lefttop/EndeavorItem");
        // A second press must find nothing to improve, which shows that the first one reached the
        // best choice in one go.
        game.Pass(1).Click("Wear the best").WaitFor("It already wears the best you have.");

        // The tens digit of a rune's id is its stars less one, so a digit of 2 means three stars.
        // The four-star Fang stays, the one-star Heart gives way to a three-star one, and the four
        // empty places are filled with three-star runes, which makes five threes and a four.
        Assert.Equal([3, 3, 3, 3, 3, 4], Worn(game.Restart()).Select(id => id / 10 % 10 + 1).Order());
    }

    [Fact]
    public void A_refused_wearing_says_why_and_leaves_the_rune_where_it_was()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OpenRunes().Click("Ember");
        // The runes are taken away behind the back of the open window, which still lists them. The
        // click on Wear therefore gets as far as the server and is refused there.
        game.Edit(player => player.Get<RuneBag>().State.Unworn.Clear());

        Wear(game, Fang).WaitFor("That is not one of your spare runes.");

        // The rune must still be offered for wearing; a client that had put it on before the
        // answer came would offer to take it off.
        game.Click(Icon(Ember, Fang, 3)).WaitFor("Wear");
        Assert.False(game.Sees("Take off"));
    }

    [Fact]
    public void A_worn_rune_gains_a_level_for_the_gold_shown_and_old_marks_are_forgotten()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.WearRunes(1, [RuneId(Tide, Fang, 2)]));
        var gold = game.Gold();

        // A rune is marked and the window left without strengthening anything, to see whether the
        // mark is still there on the next visit.
        game.OpenRunes()
            .Click("righttop/EndeavorItem")
            .Click("Strengthen")
            .Click(Icon(Ember, Shell))
            .Click("BackButton");
        // Being asked for marks proves that the Shell marked before has been forgotten; otherwise
        // this click would lead to the question about the price.
        game.Click("righttop/EndeavorItem")
            .Click("Strengthen")
            .Click("Below/Confirm")
            .WaitFor("Mark some runes to feed to it first.");
        game.Click(Icon(Ember, Heart));
        Assert.False(game.Sees("Below/Further"));
        Assert.Equal("100", game.TextOf("Below/Cost/Label"));
        // The number in brackets is the level, now 2. The bar at 0/40 shows that the one rune
        // filled the first level exactly, with nothing carried over.
        game.Click("Below/Confirm").Click(Agree).WaitFor("Tide Fang Rune II (2)").Click("Got it").WaitFor("0/40");
        Assert.False(game.Sees(Icon(Ember, Heart)));

        // The price shown, 100, must be what was paid, and the two-star Fang must give 4 Attack at
        // level 2, both still so after a restart.
        var leader = Leader(game.Restart());
        Assert.Equal((2, 4, gold - 100), (leader.runes[0].runeLevel, leader.physicalDamageAddValue, game.Gold()));
    }

    [Fact]
    public void Several_levels_gained_at_once_are_told_together()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.Get<RuneBag>().State.Unworn.Clear();
            player.WearRunes(1, [RuneId(Tide, Fang)]);
            // A three-star rune is worth enough to lift a one-star rune by several levels at once,
            // from 1 to 4 here.
            player.Get<Inventory>().Grant(RuneId(Ember, Heart, 3), 1);
        });

        game.OpenRunes().Click("righttop/EndeavorItem").Click("Strengthen").Click(Icon(Ember, Heart, 3));
        game.WaitFor("These runes take it beyond level 2.");
        game.Click("Below/Confirm").Click(Agree).WaitFor("Tide Fang Rune I (4)");

        // The panel has to compare the level before the first gain with the one after the last,
        // instead of showing one step at a time.
        Assert.Equal("+1%", game.TextOf("EndeavorStrengthenSuccessPanel/Grid/EndeavorAddsUp/cur_value"));
        Assert.Equal("+2%", game.TextOf("EndeavorStrengthenSuccessPanel/Grid/EndeavorAddsUp/next_value"));
    }

    [Fact]
    public void Once_the_marked_runes_reach_the_last_level_no_further_one_is_taken()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.WearRunes(1, [RuneId(Tide, Fang)]));
        game.Edit(player =>
        {
            // The worn rune is put on the last level but one, short of the end by exactly what one
            // Ember Heart of level 1 is worth. If that level took 500 and the Heart gave 100, the
            // rune would start with 400. Both numbers come from the tables, so the test holds when
            // they are rebalanced.
            var runes = game.Server.Dispatcher.Tables.Runes;
            var (worn, kind) = (player.Get<Roster>().All[0].runes[0], runes.Kind(RuneId(Tide, Fang))!);
            var curve = runes.CurveOf(kind);
            worn.runeLevel = curve[^2].m_runeLv;
            worn.runeExp = curve[^2].m_runeExp - runes.Level(runes.Kind(RuneId(Ember, Heart))!, 1)!.m_strengtheningExp;
            // The rune has already been changed through All, so the card returned here is not
            // needed; the call is made for its effect on the roster.
            player.Get<Roster>().Edit(player.Get<Roster>().All[0].id);
        });
        game.Restart().OpenRunes().Click("righttop/EndeavorItem").Click("Strengthen");
        // The Heart fills the last level completely, so the Shell has to be turned down.
        game.Click(Icon(Ember, Heart)).Click(Icon(Ember, Shell)).WaitFor("It needs no more for the last level.");
        // The price is still that of one rune, so the refused Shell was not counted.
        Assert.Equal("100", game.TextOf("Below/Cost/Label"));
    }

    [Fact]
    public void Three_runes_fuse_into_one_even_if_the_marks_change_during_the_effect()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var gold = game.Gold();

        // The target is a two-star rune, and a fusion takes runes with one star less than its
        // target.
        game.OpenRunes().Click("Fuse").Click("AddTarget").Click("Rune2").Click("Confirm");
        game.Click("Bottom/Confirm")
            .WaitFor("Mark enough runes first.")
            .Click("Mark the weakest")
            .Click(Icon(Tide, Shell));
        // The window is left right after agreeing, while the effect is still playing. The drop of
        // 500 gold is the sign that the fusion went through all the same.
        game.Click("Bottom/Confirm")
            .Click(Agree)
            .Click("BackButton")
            .WaitUntil(() => game.Gold() == gold - 500, "the fusion");

        // The spare runes are counted by stars, lowest first. Three one-star runes went in and one
        // two-star rune came out, so 21 and 25 stand for 24 of each before, and the 24 of three
        // stars are untouched.
        game.Restart()
            .Edit(player =>
                Assert.Equal(
                    [21, 25, 24],
                    player
                        .Get<RuneBag>()
                        .State.Unworn.CountBy(rune => rune.runeId / 10 % 10)
                        .OrderBy(stars => stars.Key)
                        .Select(stars => stars.Value)
                )
            );
    }

    [Fact]
    public void Whoever_marks_a_strengthened_rune_is_told_what_is_lost()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.WearRunes(1, [RuneId(Tide, Fang, 2)]);
            var runes = player.Get<RuneBag>().State.Unworn;
            // Without its last two digits an id tells the suit but neither stars nor slot, so the
            // Tide runes of every slot stay and the other suits go.
            runes.RemoveAll(rune => rune.runeId / 100 != RuneId(Tide, Shell, 1) / 100);
            // One of the cheapest runes is made valuable, so that the automatic choice and the
            // choice by hand can be told apart.
            runes.First(rune => rune.runeId == RuneId(Tide, Shell, 1)).runeLevel = 9;
        });
        game.OpenRunes().Click("Fuse").Click("AddTarget").Click("Rune2").Click("Confirm").Click("Mark the weakest");
        // The automatic marks pass over the rune of level 9, so the question comes without the
        // warning.
        game.Click("Bottom/Confirm").WaitFor("Fuse them?");
        Assert.False(game.Sees("A strengthened rune is marked"));
        // The Heart is clicked first to change the automatic marks, then the strengthened Shell is
        // marked by hand, and now the warning has to appear.
        game.Click("Cancel").Click(Icon(Tide, Heart)).Click(Icon(Tide, Shell)).Click("Bottom/Confirm");
        game.WaitFor("A strengthened rune is marked, and its levels would be lost.")
            .Click("Cancel")
            .Click("BackButton");

        // Feeding the same rune to another warns in different words, because there half of what
        // went into it is kept.
        game.Click("righttop/EndeavorItem").Click("Strengthen").Click(Icon(Tide, Shell)).Click("Below/Confirm");
        game.WaitFor("A strengthened rune is marked, and half of what went into it would be lost.");
    }

    [Fact]
    public void The_list_is_sorted_both_ways_and_a_fusion_can_change_its_target()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.OpenRunes().Click("Tide").Pass(0.5f);
        Assert.Equal(3, StarsOfFirst());
        // The button carries the name of the current order and opens the choice, so it is found by
        // its old text before the new order is picked.
        game.Click("Best first").Click("Worst first").Pass(0.5f);
        Assert.Equal(1, StarsOfFirst());

        game.Click("All suits")
            .Click("Fuse")
            .Click("AddTarget")
            .Click("Rune3")
            .Click("Confirm")
            .WaitFor("Three-star rune");
        game.Click("AddTarget").Click("Rune4").Click("Confirm").WaitFor("Four-star rune");
        // A four-star target asks for three-star runes, so the list must have followed the change
        // of target.
        Assert.Equal(3, StarsOfFirst());

        // The first icon is the one highest up and, among those equally high, furthest left. With
        // icons at (0, 5), (3, 5) and (0, 2) that is (0, 5), whatever their order in the scene.
        int StarsOfFirst() =>
            game.Read(() =>
                Scene
                    .Find<UIEndeavorPopUpLeftPanel>()!
                    .m_ItemEndLess.GetAllInChildren<UIEndeavorItem>()
                    .MaxBy(icon => (icon.Object.Position.Y, -icon.Object.Position.X))!
                    .F_GetMode()
                    .v_StarNum
            );
    }

    [Fact]
    public void The_catalogue_is_searched_and_filtered_and_its_sources_lead_somewhere()
    {
        // Tansy's stage is passed beforehand, since the test ends by following her name from the
        // catalogue to the offer of a challenge.
        using var game = Game.Start(PreparedSave.WellStocked).PassStages((Tansy, 3));

        game.OpenRunes()
            .Click("Catalogue")
            .Click("Filter")
            .Click("Quality_1")
            .Click("Star_5")
            .Click("Property_2")
            .Click("Bg2/Confirm");
        game.WaitFor("Ember Fang Rune V").WaitFor("+30").Click("Show all");
        // A search without a match has to say so, and Show all must clear it before the next
        // search.
        game.Fill("Search", "Nothing")
            .Click("Find")
            .WaitFor("No rune matches. Capital letters matter in a name.")
            .Click("Show all");
        game.Fill("Search", "Ember Fang").Click("Find").WaitFor("Ember Fang Rune I");
        game.Click("Tansy").WaitFor("Challenge");
    }

    [Fact]
    public void A_pouch_is_opened_from_the_catalogue_and_its_rune_is_listed()
    {
        // With no spare runes at the start, the suit listed at the end can be put down to the
        // pouch.
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<RuneBag>().State.Unworn.Clear());

        game.OpenRunes().Click("Catalogue").Click(game.Wording("BACKPACK_CHEST_GET")).Click("ChestOpenPanel/Use");
        game.Click("Chest/Confirm").Click("Got it").Click("ChestOpenPanel/Back").Click("BackButton");

        game.WaitFor("By suit").WaitFor("TypeView/TypeBtn");
    }

    [Fact]
    public void The_showcase_that_the_move_guide_opens_shows_a_creatures_runes()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.WearRunes(1, [RuneId(Tide, Fang), RuneId(Tide, Eye)])
        );

        game.Run(() => JxLearningMachineNew.Create(GuideType.SkillDesc)).Fill("Search", "Singe").Click("SearchBtn");
        game.Click("Learners/UICharacterReviewSlot");

        // Two Tide runes are enough for the first bonus of their suit, which differs from Ember's:
        // Focus in place of Attack.
        game.Click("LookRuneBtn").WaitFor("Tide 2 runes:").WaitFor("Focus +8%");
    }

    [Fact]
    public void A_released_creature_leaves_its_runes()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.Get<RuneBag>().State.Unworn.Clear();
            // Every creature after the first six gets the same rune at level 7, so the test need
            // not know which of them is shown in place 14 of the storage.
            for (var stored = 6; stored < player.Get<Roster>().All.Count; stored++)
                player.WearRunes(7, [RuneId(Tide, Fang, 4)], stored);
        });

        game.Run(() => JxCharacterWindow.Create())
            .Click("Storage")
            .Click("List/14")
            .Click("Release")
            .Click("Let them go")
            .Click("Confirm");
        game.WaitFor("They have gone back to the wild.");

        // The level in brackets shows that the rune came back as it was, and not as a new one of
        // level 1.
        game.Restart().OpenRunes().Click("Tide").Click(Icon(Tide, Fang, 4)).WaitFor("Tide Fang Rune IV (7)");
    }

    /// <summary>
    /// Icons are found by the id of their rune. Without a star the name is that of the one-star
    /// rune.
    /// </summary>
    private static string Icon(int suit, int slot, int star = 1) => $"Rune{RuneId(suit, slot, star)}";

    /// <summary>
    /// Puts on three-star Ember runes one after another, so the list must already show Ember. The
    /// last click's game is returned for chaining, or the game itself when no slot is given.
    /// </summary>
    private static Game Wear(Game game, params int[] slots) =>
        slots.Aggregate(game, (_, slot) => game.Click(Icon(Ember, slot, 3)).Click("Wear"));

    /// <summary>
    /// Rounding to two places lets factors added up as floats be compared exactly: 1.0799999
    /// becomes 1.08.
    /// </summary>
    private static float Share(float factor) => MathF.Round(factor, 2);

    private static Card Leader(Game game) => game.Team()[0];

    private static List<int> Worn(Game game) => Leader(game).runes.ConvertAll(rune => rune.runeId);

    /// <summary>
    /// Worked out with the server's tables, whereas Power below asks the client for the figure it
    /// shows.
    /// </summary>
    private static JxCharacterAbility Stats(Game game) => game.Server.Dispatcher.Tables.StatsOf(Leader(game));

    private static int Power(Game game) =>
        game.Read(() => JxCharacterDataMgr.GetCombatPowerValue(JxTeamsData.SharedInstance.GetPveTeamCardList()[0].id));
}
