/*
 * Shows a marker for each area of the world and reports the selected one to the callback given to
 * Show. Show and a click on a marker both end in OnHandleClickArea, which moves the selection and
 * then invokes the callback. Only Show scrolls the picture.
 */
namespace Fernreach.Client.World.Charts;

/// <summary>The picture of the world with a marker for each area.</summary>
public sealed class JxWorldMapWorldPanel : Component
{
    [Bound]
    private Picture WorldMapTexture = null!;

    [Bound]
    private Panel MapPanel = null!;

    private Callback<int, JxLocalRBAreaInfo?, MapAreaType>? mClickCallback;
    private List<JxMapAreaItem>? mAreaItemList;

    /// <param name="fixedPosId">The area to select and centre; 0 is the player's.</param>
    public void Show(Callback<int, JxLocalRBAreaInfo?, MapAreaType> clickCallback, int fixedPosId)
    {
        mClickCallback = clickCallback;
        int areaId = fixedPosId == 0 ? JxSceneDataMgr.currentSceneId : fixedPosId;
        Object.SetActive(true);
        // Built on the first call and reused afterwards, so later changes to MapInfoList add no
        // markers.
        mAreaItemList ??=
        [
            .. JxSceneDataMgr.SharedInstance.MapInfoList.Select(info =>
                JxMapAreaItem.Create(WorldMapTexture.Object, info, OnHandleClickArea)
            ),
        ];
        var current = mAreaItemList.Find(marker => marker.AreaInfo?.m_id == areaId);
        mAreaItemList.ForEach(marker => marker.IsCurrentPos(marker == current));
        // With no marker for the area, current is null: this clears every selection, the callback
        // stays silent, and the picture is not scrolled.
        OnHandleClickArea(current);
        if (current != null)
            FixedPosition(current.Object);
    }

    public void FixedPosition(SceneObject target) => MapProjection.Centre(MapPanel, WorldMapTexture, target);

    protected override void OnCreate()
    {
        // Without the file, the widget keeps the texture and size it has.
        if (JxFileUtils.CreateTextureFromFile("world_map.jpg") is { } picture)
            (WorldMapTexture.Texture, WorldMapTexture.Size) = (picture, new(picture.Width, picture.Height));
    }

    private void OnHandleClickArea(JxMapAreaItem? clicked)
    {
        mAreaItemList?.ForEach(marker => marker.SetSelect(marker == clicked));
        if (clicked?.AreaInfo is { } area)
            mClickCallback?.Invoke(area.m_id, area, clicked.AreaType);
    }
}
