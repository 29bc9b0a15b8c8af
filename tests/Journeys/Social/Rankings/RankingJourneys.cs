/*
 * Checks the ranking window and the town's statues of the leaders against a world filled with
 * bots. Most tests open the window, wait for its rows, and then read the player's own place or the
 * name and likes in the detail area beside the list. Place and Champion are the shared ways to
 * read a rank and to find a statue. Both look again on each call, so they follow whatever the
 * scene shows at that moment.
 */
namespace Fernreach.Journeys.Social.Rankings;

public sealed class RankingJourneys
{
    /// <summary>
    /// Orders the statues from left to right and takes the second, the middle one of three.
    /// ElementAt throws while fewer than two exist, so the test first waits for all three.
    /// </summary>
    private static JxStatueController Champion =>
        Scene.FindAll<JxStatueController>().OrderBy(statue => statue.Object.Position.X).ElementAt(1);

    [Fact]
    public void A_player_rises_among_the_bots_and_opens_a_profile_and_one_of_its_creatures()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots().OnFoot();
        int before = Place(game.Click("Rankings"));

        // The window is closed and opened again around the grant, so the second reading comes from
        // a fresh list.
        game.Click("JxRankingWindow/BackButton")
            .Edit(player => player.Get<Roster>().Grant(170100010, 80, present: false));
        // The upper bound of before - 1 demands a real rise: from place 8, only 1 to 7 pass. The
        // player must not start in first place.
        Assert.InRange(Place(game.Click("Rankings")), 1, before - 1);

        game.Click("JxRankItem").WaitFor("Player number").Click("PlayerInfoPupop/Pos1").WaitFor("JxPetShow");
    }

    [Fact]
    public void Beside_a_ranking_stands_its_leader_or_whoever_was_clicked_and_can_be_liked_once_a_day()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots().OnFoot();
        game.Click("Rankings").WaitFor("JxRankItem").Settle();
        string leader = game.TextOf("Detail/Name"),
            other = game.VisibleTexts.First(text => text.EndsWith("(bot)") && text != leader);

        game.Click("BtnLike").WaitFor("You paid your respects");
        Assert.Equal("1", game.TextOf("BtnLike/Label"));
        // The second like is refused, and the count must still be 1 afterwards.
        game.Settle().Click("BtnLike").WaitFor("You have liked that player today");
        Assert.Equal("1", game.TextOf("BtnLike/Label"));

        game.Click(other).WaitFor("Player number").Click("CloseButton").WaitForGone("Player number");
        Assert.Equal((other, "0"), (game.TextOf("Detail/Name"), game.TextOf("BtnLike/Label")));
        game.Click("View profile").WaitFor("Player number");
    }

    [Fact]
    public void A_like_counts_in_every_ranking_at_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots().OnFoot();
        game.Click("Rankings").WaitFor("JxRankItem").Settle();
        var listed = game.VisibleTexts.Where(text => text.EndsWith("(bot)")).ToHashSet();
        game.Click("Arena").Settle();
        // Picks a bot that is visible in both rankings, since the like given here is looked up
        // again under another tab.
        string liked = game.VisibleTexts.First(listed.Contains);

        Choose().Click("BtnLike").WaitFor("You paid your respects").Click("Creature level").Settle();
        // The tuple is evaluated from left to right, so Choose has already selected the player
        // when the like label is read.
        Assert.Equal((liked, "1"), (Choose().TextOf("Detail/Name"), game.TextOf("BtnLike/Label")));

        // Clicking a row also opens the profile, which has to be closed before the detail area can
        // be used.
        Game Choose() => game.Click(liked).WaitFor("Player number").Click("CloseButton").WaitForGone("Player number");
    }

    [Fact]
    public void A_ranking_without_a_tab_opens_on_the_first()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();

        game.Run(() => JxRankingPanel.Open(RankingPanelEnum.Draft));
        Assert.Equal(1, Place(game));
        Assert.Equal("Creature", game.TextOf("TitleGroup/Title3"));
    }

    [Fact]
    public void Whoever_has_not_fought_yet_stands_there_with_the_score_they_begin_with()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        game.Run(() => JxRankingPanel.Open(RankingPanelEnum.VirualBattle)).WaitFor("Unranked");
        Assert.Equal("1,000", game.TextOf("MySelfInfo/OtherInfo2"));
    }

    [Fact]
    public void The_leaders_stand_as_statues_in_a_town_where_one_is_liked_and_looked_at()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots().OnFoot().TravelTo(Statues.Town).OnFoot();
        game.WaitFor(() => Scene.FindAll<JxStatueController>().Count() == 3);
        int leaderId = game.Read(() => Champion.GetPlayerId());

        // Aims at a point on the ground one unit in front of the statue along Z, close enough for
        // its buttons to appear.
        game.WalkTo(game.Read(() => Champion.Object.Position.WithY(0) - Vector3.UnitZ), within: 0.5f)
            .WaitFor("StatueEntity/InteractionBtn2")
            .Run(() =>
                Champion.GetNameController!.ClickIntercationBtn(Champion.GetNameController.IntercationBtn2.Object)
            )
            .WaitFor("You paid your respects");
        Assert.Equal(1, game.Server.Edit(leaderId, leader => leader.Get<Likes>().State.Received));

        game.Run(() => Champion.CheckInfo()).WaitFor("Player number").WaitFor("Add friend");
    }

    /// <summary>
    /// Waits for a row first, so the list has loaded. The place must be a number: "Unranked" would
    /// make the parse throw.
    /// </summary>
    private static int Place(Game game) => int.Parse(game.WaitFor("JxRankItem").TextOf("MySelfInfo/RankName"));
}
