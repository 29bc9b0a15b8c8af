namespace Fernreach.Journeys.Social.Rankings;

public sealed class RankingJourneys
{
    [Fact]
    public void A_player_rises_among_the_bots_and_opens_a_profile_and_one_of_its_creatures()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots().OnFoot();
        int before = Place(game.Click("Rankings"));

        game.Click("JxRankingWindow/BackButton")
            .Edit(player => player.Get<Roster>().Grant(170100010, 80, present: false));
        Assert.InRange(Place(game.Click("Rankings")), 1, before - 1);

        game.Click("JxRankItem").WaitFor("Player number").Click("PlayerInfoPupop/Pos1").WaitFor("JxPetShow");
    }

    [Fact]
    public void A_ranking_without_a_tab_opens_on_the_first()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();

        game.Run(() => JxRankingPanel.Open(RankingPanelEnum.Draft));
        Assert.Equal(1, Place(game));
        Assert.Equal("Creature", game.TextOf("TitleGroup/Title3"));
    }

    private static int Place(Game game) => int.Parse(game.WaitFor("JxRankItem").TextOf("MySelfInfo/RankName"));
}
