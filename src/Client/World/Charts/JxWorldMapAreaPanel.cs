/*
 * Loads the current map's picture, enlarges it until it covers the view, and puts NPCs, gates,
 * checkpoints and the player on it. OnStart settles the zoom first and hands it to CreatePosItem,
 * since a marker's place is its projected map point times that zoom. Without a picture the tip
 * shows instead, and no marker is made.
 */
namespace Fernreach.Client.World.Charts;

/// <summary>The picture of the player's area, with the people in it.</summary>
public sealed class JxWorldMapAreaPanel : Component
{
    [Bound]
    private Panel ViewPanel = null!;

    [Bound]
    private Picture AreaMapTexture = null!;

    [Bound]
    private SceneObject EmptyTips = null!,
        MainGo = null!;

    protected override void OnStart()
    {
        MainGo.IsActive = MapProjection.LoadInto(AreaMapTexture) != null;
        EmptyTips.IsActive = !MainGo.IsActive;
        if (!MainGo.IsActive)
            return;
        // The picture covers the view, and scrolls where it is larger.
        var room = ViewPanel.Size / AreaMapTexture.Size;
        // A view of 800 by 600 over a picture of 400 by 500 gives 2 and 1.2, so zoom is 2 and the
        // picture scrolls vertically. The floor of 1 keeps larger pictures at full size.
        float zoom = Math.Max(Math.Max(room.X, room.Y), 1);
        AreaMapTexture.Size *= zoom;
        // LoadInto set this to minus half the size, so the same factor keeps the picture centred.
        AreaMapTexture.Object.LocalPosition *= zoom;
        CreatePosItem(zoom);
    }

    private void CreatePosItem(float zoom)
    {
        foreach (var npc in JxSceneMgr.Instance?.GetAllNpcSceneInfo() ?? [])
            JxMapNpcPosItem.Create(AreaMapTexture.Object, npc, MapProjection.ToMap(npc.GetBasePosition()) * zoom);
        JxMapNpcPosItem.CreateGates(AreaMapTexture.Object, place => MapProjection.ToMap(place) * zoom);
        foreach (var (index, area) in JxSceneDataMgr.SharedInstance.GetCurrentMapCheckPointList().Index())
        {
            var place = JxTransmitInfo.Create(area, isWorld: false);
            if (JxTransmitPoint.Create(place, AreaMapTexture.Object, index) is { } marker)
                marker.Object.LocalPosition = MapProjection.ToMap(place.GetTransmitPoint()) * zoom;
        }
        if (JxMainPlayerController.SharedInstance is { } player)
            MapProjection.Centre(
                ViewPanel,
                AreaMapTexture,
                JxMapSelfPosItem
                    .Create(AreaMapTexture.Object, MapProjection.ToMap(player.Object.Position) * zoom)
                    .Object
            );
        // Comes last, because it measures the labels and markers already placed, and the part of
        // the picture in view after centring.
        MapNames.Arrange(ViewPanel, AreaMapTexture);
    }
}
