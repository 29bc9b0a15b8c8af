/*
 * Opens ranking panels with bots to fill them, visits the statues in Saltmere, and shows one
 * ranking for which no bots are added.
 */
namespace Fernreach.Dev.Gallery.Social.Rankings;

public static class RankingsGallery
{
    [Shown]
    public static void CreatureLevel(Game game) =>
        game.WithBots().Run(() => JxRankingPanel.Open(RankingPanelEnum.PetLevel));

    [Shown]
    public static void League(Game game) => game.WithBots().Run(() => JxRankingPanel.Open(RankingPanelEnum.FairBattle));

    [Shown]
    public static void Statues(Game game) => PlacesGallery.Visit(game.WithBots(), "Saltmere", 6.7f, 15.2f);

    [Shown]
    public static void Unranked() => JxRankingPanel.Open(RankingPanelEnum.Hatch);
}
