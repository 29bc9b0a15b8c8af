/*
 * Swaps scenery tiles in and out as the player walks. A repeating Scan adds up walking time and
 * calls HandleTile, which first returns distant tiles to their pools and then fills places that
 * have come into range. The places come from JxSceneMgr's list, whose IscCreate flag keeps a place
 * from being filled twice, and mRealMapTile holds the tiles now shown.
 */
namespace Fernreach.Client.World.Maps;

/// <summary>Keeps only the tiles around the player in the scene, drawing them from their pools.</summary>
public sealed class SceneScan : Component
{
    private const float ScanPeriod = 0.5f;

    /// <summary>Seconds of walking between refreshes.</summary>
    private const float mIntervalTime = 2f;

    /// <summary>The square of the distance up to which tiles are shown.</summary>
    private const float PlayerTileDistance = 3200f;

    public bool IsCheck = true;

    private readonly List<TilePosition> mRealMapTile = [];
    private float mTimeElpase;

    public static SceneScan? Instance { get; private set; }

    /// <summary>
    /// Height is ignored. A point 40 away along both X and Z gives 1600 + 1600 = 3200 and still
    /// counts as near; the radius is about 56.6.
    /// </summary>
    public static bool InDis(Vector3 point, SceneObject player) =>
        (point - player.Position).XZ.LengthSquared() <= PlayerTileDistance;

    public void HandleTile()
    {
        if (JxMainPlayerController.SharedInstance is { } player)
            HandleTile(player.Object);
    }

    /// <summary>Shows the tiles around any object.</summary>
    public void HandleTile(SceneObject centre)
    {
        foreach (var tile in mRealMapTile.Where(tile => !InDis(tile.OriginPosition, centre)))
        {
            // A tile without a pool is neither recycled nor cleared, so it stays in the scene and
            // in the list.
            if (GamePoolsMgr.instance.GetTilePool(tile.TileName) is not { } pool)
                continue;
            pool.Recycle(tile);
            tile.Clear();
        }
        // Cleared tiles are known by their null Mtd. They are removed only now because the list
        // cannot change while the loop above walks it.
        mRealMapTile.RemoveAll(tile => tile.Mtd == null);

        foreach (var place in JxSceneMgr.Instance?.m_MtdList ?? [])
        {
            // Pop comes last, so no tile leaves its pool for a place that is already filled or too
            // far away.
            if (
                place.IscCreate
                || !InDis(place.Position, centre)
                || GamePoolsMgr.instance.GetTilePool(place.Name)?.Pop() is not { } tile
            )
                continue;
            tile.SetTilePosition(place.Name, place.Position, place);
            new Placement(place.Position, place.EulerAngle, place.Scale).Apply(tile.Object, Object);
            mRealMapTile.Add(tile);
        }
    }

    public void DestroyCache()
    {
        // The objects are destroyed here, not handed back to their pools.
        mRealMapTile.ForEach(tile => tile.Object.Destroy());
        mRealMapTile.Clear();
    }

    protected override void OnCreate()
    {
        Instance = this;
        Object.KeepAcrossScenes();
    }

    protected override void OnStart() => CallRepeating(Scan, ScanPeriod, ScanPeriod);

    private void Scan()
    {
        if (
            !IsCheck
            || JxSceneDataMgr.currentSceneId == JxSceneDataMgr.CST_CHAMPION_SCENE_ID
            || JxMainPlayerController.SharedInstance is not { isMove: true }
        )
            return;
        // Only ticks with the player moving count, and standing still keeps the sum: four such
        // ticks of 0.5 reach 2 and trigger a refresh.
        mTimeElpase += ScanPeriod;
        if (mTimeElpase < mIntervalTime)
            return;
        mTimeElpase = 0;
        HandleTile();
    }
}
