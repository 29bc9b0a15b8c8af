/*
 * Checks that guide entries lead somewhere, that guide and research hall open at the right levels,
 * and that moves can be searched. Links come from the game's own data, so new entries are covered
 * without touching the loop.
 */
namespace Fernreach.Journeys.Creatures.Guide;

public sealed class GuideJourneys
{
    [Fact]
    public void Every_entry_of_the_guide_leads_to_a_window()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        var links = game.Read(() => JxPropertyDataMgr.Instance.GetHelpGuideLogicDataList());
        Assert.Equal(5, links.DistinctBy(link => link.m_indexesId_1).Count());
        foreach (var (index, link) in links.Index())
        {
            game.Click("Guide").Click($"{link.m_indexesId_1}").Pass(0.5f);
            // Entries further down must be scrolled into reach; twenty turns bound the search if
            // one never shows.
            for (int notches = 0; notches < 20 && !game.CanClick($"{index + 1}/Go"); notches++)
                game.Scroll("List", -2);
            game.Click($"{index + 1}/Go").Pass(1);
            // The guide's tab can no longer be clicked once another window covers it. Closing all
            // windows afterwards resets the next round.
            Assert.False(game.CanClick($"{link.m_indexesId_1}"), $"Entry {link.m_indexesId_2} leads nowhere.");
            game.Run(() => Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL)).Pass(1);
        }
    }

    [Fact]
    public void The_guide_and_the_research_hall_appear_as_the_player_grows_and_a_locked_entry_says_when_it_opens()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 2);
        game.WaitFor("Bag");
        Assert.Equal((false, false), (game.Sees("Pastimes/Guide"), game.Sees("6_StudyBtn")));

        // Level 7 brings the guide but not yet the hall, which comes by level 9.
        GrowTo(7);
        game.Click("Pastimes/Guide").Click("4/Go").WaitFor("level 10").Click("BackButton");
        Assert.False(game.Sees("6_StudyBtn"));
        GrowTo(9);
        game.WaitFor("6_StudyBtn");

        void GrowTo(int level) =>
            game.Run(() =>
            {
                // Repeats because one call need not reach the target level.
                while (JxPlayer.sharedInstance.GetLv() < level)
                    JxPlayer.sharedInstance.LevelUp(10);
            });
    }

    [Fact]
    public void A_move_is_found_by_name_with_the_creatures_that_can_learn_it()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Click("Guide")
            .Click("All moves")
            .Fill("Search", "Great Gale!")
            .Click("SearchBtn")
            .WaitFor("No move has that");
        // The same name without the exclamation mark is found, so the search does not ignore
        // punctuation.
        game.Fill("Search", "Great Gale").Click("SearchBtn").WaitFor("Power: 110").Click("UICharacterReviewSlot");
        game.WaitFor(() => Scene.Find<JxPetShow>() != null);
    }
}
