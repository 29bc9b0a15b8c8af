/*
 * Shows the player at chosen spots of named maps. Each entry gives only a map and a spot, and
 * Visit does the rest: it finds the map in the packaged tables, turns the spot into world
 * coordinates, edits the player and restarts the game there. BarredRoad also raises the player's
 * levels before it goes the same way.
 */
using Fernreach.Content.Maps;

namespace Fernreach.Dev.Gallery.World.Maps;

/// <summary>A view of every map, from where nobody stands behind the buttons.</summary>
public static class PlacesGallery
{
    [Shown]
    public static void Mill(Game game) => Visit(game, "Millbrook", 2.8f, 8.7f);

    [Shown]
    public static void Square(Game game) => Visit(game, "Millbrook", 15, 8.6f);

    [Shown]
    public static void Farm(Game game) => Visit(game, "Millbrook", 21.4f, 11.7f);

    [Shown]
    public static void Bridge(Game game) => Visit(game, "Meadow Way", 11.5f, 8.6f);

    [Shown]
    public static void Camp(Game game) => Visit(game, "Lanternwood", 10.9f, 19.3f);

    [Shown]
    public static void ElderTree(Game game) => Visit(game, "Lanternwood", 19.2f, 6.4f);

    [Shown]
    public static void Fountain(Game game) => Visit(game, "Saltmere", 17.6f, 7.6f);

    [Shown]
    public static void Harbour(Game game) => Visit(game, "Saltmere", 21, 16.4f);

    [Shown]
    public static void Beach(Game game) => Visit(game, "Gullwing Strand", 14.8f, 13.3f);

    [Shown]
    public static void MineMouth(Game game) => Visit(game, "Gullwing Strand", 36, 6.4f);

    [Shown]
    public static void Cavern(Game game) => Visit(game, "Glimmerdeep", 20, 22);

    [Shown]
    public static void Hearth(Game game) => Visit(game, "Hearthfell", 14.5f, 12.2f);

    [Shown]
    public static void Summit(Game game) => Visit(game, "Rimecrest", 11.5f, 7);

    /// <summary>The way to Corin, while the story has yet to come to him.</summary>
    [Shown(Save = PreparedSave.FirstRoute)]
    public static void BarredRoad(Game game)
    {
        // Done before Visit, so that the one restart in there follows both the new level and the
        // new place.
        game.Edit(player => player.Get<Levels>().RaiseTo(30));
        Visit(game, "Rimecrest", 13.2f, 12.6f);
    }

    [Shown(NotOvernight = "everybody leaves the dunes at midnight")]
    public static void Oasis(Game game) => Visit(game, "Mirage Dunes", 13.6f, 14.8f);

    /// <summary>Signs in at a place of a map's grid, or at its start.</summary>
    internal static Game Visit(Game game, string areaName, float column = 0, float row = 0)
    {
        var tables = GameTables.Load(Installation.PackagedFolder);
        // Throws if no map, or more than one, bears the name, so a misspelt entry fails here.
        var area = tables.Scene.m_RBAreaInfoList.Single(each => each.m_areaName == areaName);
        var (id, start) = (area.m_id, area.m_checkPointTransferPos!);
        // A row of 0, as when it is left out, means the map's start, and the column is then
        // ignored. Otherwise the half leads to the middle of a cell, and rows count against z:
        // column 15 and row 8.6 give an x of 15.5 cells and a z of 9.1 cells less than the scene's
        // height.
        var (x, z) =
            row == 0
                ? (start.x, start.z)
                : ((column + 0.5f) * MapGrid.CellSize, tables.Map(id).m_sceneHeight - (row + 0.5f) * MapGrid.CellSize);
        return game.Edit(player =>
            {
                // The pass is for the same map that the player is moved to, and both are set
                // before the restart.
                player.Get<BranchMaps>().GrantPass(id);
                player.Get<Whereabouts>().MoveTo(id, x, z);
            })
            .Restart()
            // As after the walk there, which folds a long row of buttons.
            .Run(() => JxCityMainUICtrl.GetInstance()?.m_CityMainActivity.HideFoldBtn());
    }
}
