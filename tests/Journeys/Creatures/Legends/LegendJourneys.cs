/*
 * Follows the research on a legendary creature, from its progress in battle to the rewards and the
 * base stat points it brings. Each journey writes the legend's quest state into the save before
 * the game starts, so that one fight or one click completes it. OpenResearch leads to the window
 * from wherever the player stands on foot, and the results are checked again after a restart.
 */
namespace Fernreach.Journeys.Creatures.Legends;

public class LegendJourneys
{
    private const int Umbrax = 170100150,
        Dewdle = 170100036,
        StarShard = 100500006;

    [Fact]
    public void A_legend_is_taken_into_battle_for_its_research_which_pays_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            var umbrax = player.Recruit(Umbrax, 40, SkillId.MetalClaw);
            // One short of the ten that are needed, so a single won battle completes the quest.
            umbrax.legendQuest[1].process = 9;
            player.Field(umbrax, player.Recruit(Dewdle, 20, SkillId.Tackle));
        });
        int shards = game.Held(StarShard);
        // Collecting at 9/10 is refused. The shards were counted before this click, so a reward
        // paid too early would spoil the sum at the end.
        OpenResearch(game).Click("Small and Terrible").WaitFor("9/10").Click("Collect").WaitFor("more to find out");
        game.Press(Key.Escape).WaitForGone("LegendWindow").Press(Key.Escape).OnFoot();

        game.FightWild(WildDewdle(game)).FightItOut().LeaveBattle().OnFoot();

        OpenResearch(game).WaitFor("10/10").Click("Collect").WaitFor("Star Shard").Click("Got it").WaitFor("Claimed");
        Assert.Equal(shards + 1, game.Restart().Held(StarShard));
        // The quest was claimed before the restart, so the second refusal rests on what was saved.
        OpenResearch(game).Click("Small and Terrible").Click("Collect").WaitFor("claimed this reward already");

        // The others have nothing to find out about.
        game.Press(Key.Escape)
            .WaitForGone("LegendWindow")
            .Click("TreamIcon/2/UICharacterBaseSlot")
            .WaitForGone("Legend");
    }

    [Fact]
    public void Research_brings_points_for_a_legends_own_base_stats_which_can_be_taken_back()
    {
        const int Won = 3;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            var umbrax = player.Recruit(Umbrax, 40, SkillId.MetalClaw);
            // Puts the first quest in the state where its reward can be collected, which spares
            // this journey the battle.
            umbrax.legendQuest[0].questStatu = (int)LegendQuestState.RewardWaiting;
            player.Field(umbrax);
        });
        // Taken before any point is spent, this is the total that must come back once the points
        // are taken back.
        int total = Total();
        OpenResearch(game)
            .WaitFor($"{Won} points for its base stats")
            .Click("LegendWindow/Collect")
            .Click("Got it")
            .WaitFor("Claimed");
        game.Click("LegendWindow/BaseStats").WaitFor($"Points to add: {Won}");
        // Spends the points one at a time: with three won, the awaited remainder runs 2, 1, 0.
        // Waiting after each click keeps the next one from overtaking the redraw, and at 0 the
        // button must be dead.
        for (int left = Won - 1; left >= 0; left--)
            game.Click("SPEED/Plus").WaitFor($"Points to add: {left}");
        Assert.False(game.CanClick("SPEED/Plus"));
        Assert.Equal(total + Won, Total());

        game.Restart();
        // The first check saw the client's sum right after the clicks; this one sees the sum
        // loaded anew.
        Assert.Equal(total + Won, Total());
        // What somebody else has raised is theirs to take back.
        game.Run(() =>
            {
                var own = JxCharacterDataMgr.SharedInstance.GetCardsOfSpecies(Umbrax)[0];
                // The copy has the same species, stats and quests as the player's own legend and
                // differs in its id, so the missing button can be due to nothing but ownership.
                Card theirs = new() { id = own.id + 1, cardId = own.cardId };
                theirs.ability.AddRange(own.ability);
                theirs.legendQuest.AddRange(own.legendQuest);
                WindowPopupBase.F_Create<JxCharacterShowAbilityWindow>(new WP_AbilityData { v_Card = theirs });
            })
            .WaitFor("SPEED");
        Assert.False(game.Sees("Take them back"));
        game.Press(Key.Escape).WaitForGone("SPEED");

        OpenResearch(game).Click("LegendWindow/BaseStats").Click("Take them back").WaitFor($"Points to add: {Won}");
        Assert.Equal(total, Total());

        // Looks the card up anew on each call, because a restart replaces the client's data.
        int Total() =>
            game.Read(() =>
            {
                var store = JxCharacterDataMgr.SharedInstance;
                return store.GetLocalAbilityTotal(store.GetCardsOfSpecies(Umbrax)[0]);
            });
    }

    private static Game OpenResearch(Game game) => game.Click("Creatures").Click("Legend").WaitFor("LegendWindow");

    /// <summary>
    /// Gives the id of the first enemy row for the species, which is what FightWild takes. A table
    /// without such a row would fail here.
    /// </summary>
    private static int WildDewdle(Game game) =>
        game.Read(() => JxCharacterDataMgr.SharedInstance.Table.m_enemyList.Find(row => row.m_petId == Dewdle)!.m_id);
}
