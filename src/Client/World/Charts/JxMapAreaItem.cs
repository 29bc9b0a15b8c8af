/*
 * Puts one area on the world map and decides what a tap on it does. Create places the marker from
 * its table row and calls Init, which looks up the area, checks whether it is open and draws the
 * icon. A tap goes to the owner's callback, or straight to the branch map window for an open
 * special area. Init may also hang a rare creature's hint on the marker, which sends the player to
 * that creature's grass.
 */
namespace Fernreach.Client.World.Charts;

/// <summary>The marker of an area on the world map.</summary>
public sealed class JxMapAreaItem : Component
{
    public const string Template = "MapAreaItem";

    private const int TaskThatRevealsRareCreatures = 200000500;
    private const string OpenBranchEffect = "1100057";

    [Bound]
    private Sprite IconSprite = null!;

    [Bound]
    private SceneObject SelectSprite = null!,
        CurrentPos = null!;

    [Bound]
    private Label m_name = null!;

    private bool mIsOpen;
    private Callback<JxMapAreaItem>? mCallback;

    public MapAreaType AreaType { get; private set; } = MapAreaType.Town;

    public JxLocalRBAreaInfo? AreaInfo { get; private set; }

    public static JxMapAreaItem Create(SceneObject parent, JxLocalMapAreaInfo info, Callback<JxMapAreaItem> callback)
    {
        var marker = ResourceMgr.CreateUiPrefab<JxMapAreaItem>(Template, parent);
        // A missing position counts as 0, 0, and a missing scale keeps that of the prefab.
        marker.Object.LocalPosition = new(info.m_pos?.x ?? 0, info.m_pos?.y ?? 0, 0);
        if (info.m_scale != null)
            marker.Object.LocalScale = RbMapDataMgr.PbVector3ToVector3(info.m_scale);
        marker.Init(info, callback);
        return marker;
    }

    public void Init(JxLocalMapAreaInfo info, Callback<JxMapAreaItem> callback)
    {
        // Stays null for an unknown area. The marker then has no name and ignores taps.
        AreaInfo = JxSceneDataMgr.SharedInstance.GetAreaInfo(info.m_areaId);
        mIsOpen = JxSceneDataMgr.ContentConditionForCheckPointId(info.m_areaId);
        (AreaType, mCallback, m_name.Text) = (info.m_areaType, callback, AreaInfo?.m_areaName);
        SetIcon(AreaType, mIsOpen);
        if (
            info.m_mythicalAnimalsInfo is { m_enemyId: not 0 } rare
            && JxTaskController.GetInstance().IsHandedIn(TaskThatRevealsRareCreatures)
        )
            JxMapMythicalAnimalsItem.Create(Object, rare, grassId => OnClickCallback(grassId, rare.m_enemyId));
    }

    public void SetIcon(MapAreaType areaType, bool isOpen)
    {
        // Built from the number behind the area type: an open area of type 2 uses
        // Map_AreaType_2_Active. Renumbering MapAreaType would therefore pick other sprites.
        IconSprite.SpriteName = $"Map_AreaType_{(int)areaType}_{(isOpen ? "Active" : "UnActive")}";
        IconSprite.SetNativeSize();
        if (isOpen && areaType == MapAreaType.Special)
            ResourceMgr.CreateEffectByAb(Object, Vector3.Zero, OpenBranchEffect);
    }

    public void SetSelect(bool isSelected) => SelectSprite.SetActive(isSelected);

    public void IsCurrentPos(bool isCurrent) => CurrentPos.SetActive(isCurrent);

    private static void OnClickCallback(int grassId, int enemyId)
    {
        // A missing player counts as not having set off, and the map then stays open.
        if (HurtTeam.Stops(grassId) || JxMainPlayerController.SharedInstance?.MoveToGrassArea(grassId, null) != true)
            return;
        JxWorldMapWindow.OnCloseWindow();
        WildCreature.TellIfHidden(WildCreature.Of(enemyId)?.Species, grassId);
    }

    private void OnClickItem()
    {
        if (AreaInfo == null)
            return;
        // A special area that is still closed goes to the callback like an ordinary one. An open
        // one without branch map data does nothing.
        if (!mIsOpen || AreaType != MapAreaType.Special)
            mCallback?.Invoke(this);
        else if (JxBranchMapDataMgr.Instance.GetBranchMapInfo(AreaInfo.m_id) is { } map)
            JxBranchMapWindow.Create(map, BranchMapOpenType.Current);
    }
}
