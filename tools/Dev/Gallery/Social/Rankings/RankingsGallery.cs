namespace Fernreach.Dev.Gallery.Social.Rankings;

public static class RankingsGallery
{
    [Shown]
    public static void CreatureLevel(Game game) =>
        game.WithBots().Run(() => JxRankingPanel.Open(RankingPanelEnum.PetLevel));

    [Shown]
    public static void Statues(Game game) => PlacesGallery.Visit(game.WithBots(), "Saltmere", 6.7f, 15.2f);

    [Shown]
    public static void Unranked() => JxRankingPanel.Open(RankingPanelEnum.Hatch);

    [Shown(IsInert = true)]
    public static void Detail(Game game)
    {
        var ranking = game.Server.Edit(game.PlayerId, player =>
            player.Get<Standings>().Describe(RankingPanelEnum.PetLevel)
        );
        game.Run(() =>
        {
            var screen = BlankScreen.Behind(ResourceMgr.CreateUiPrefab("Map/MarkerRoot")!);
            var panel = ResourceMgr.CreateUiPrefab<JxRankingPanel_Right>("RankingDetail", screen);
            panel.F_SetModel([ranking]);
            panel.F_ShowClickItemInfo(RankingPanelEnum.PetLevel, 0);
        });
    }
}
