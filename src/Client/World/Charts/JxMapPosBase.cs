namespace Fernreach.Client.World.Charts;

/// <summary>A marker on the picture of the player's area.</summary>
public abstract class JxMapPosBase : Component
{
    protected static T Place<T>(string template, SceneObject parent, Vector3 pos)
        where T : JxMapPosBase
    {
        var marker = ResourceMgr.CreateUiPrefab<T>(template, parent);
        marker.Object.LocalPosition = pos;
        return marker;
    }
}

/// <summary>Where the player stands.</summary>
public sealed class JxMapSelfPosItem : JxMapPosBase
{
    public static JxMapSelfPosItem Create(SceneObject parent, Vector3 pos) =>
        Place<JxMapSelfPosItem>("MapSelfPosItem", parent, pos);
}

/// <summary>Where somebody stands, or a way out begins. A tap sends the player there.</summary>
public sealed class JxMapNpcPosItem : JxMapPosBase
{
    [Bound]
    private Label m_name = null!;
    private JxSceneNpcInfo? mSceneNpcInfo;
    private JxLocalRBAreaInfo? _beyond;

    public Label Name => m_name;

    public static void Create(SceneObject parent, JxSceneNpcInfo sceneNpc, Vector3 pos) =>
        Place<JxMapNpcPosItem>("MapNpcPosItem", parent, pos).Init(sceneNpc);

    /// <summary>Names the ways out of the player's area by where they lead.</summary>
    /// <param name="toMap">Finds a place of the area on the picture.</param>
    /// <param name="name">For ways out that lead elsewhere than to the area beyond.</param>
    public static void CreateGates(SceneObject parent, Func<Vector3, Vector3> toMap, string? name = null)
    {
        foreach (var gate in JxSceneMgr.Instance?.AreaInfo?.m_AreaPortalList ?? [])
        {
            if (
                JxSceneMgr.FindPortal(gate.m_portalName) is not { } portal
                || JxSceneDataMgr.SharedInstance.GetAreaInfo(gate.m_areaId) is not { } beyond
            )
                continue;
            var marker = Place<JxMapNpcPosItem>("MapNpcPosItem", parent, toMap(portal.Position));
            (marker._beyond, marker.m_name.Text) = (beyond, name ?? beyond.m_areaName);
        }
    }

    public void Init(JxSceneNpcInfo sceneNpc) =>
        (mSceneNpcInfo, m_name.Text) = (sceneNpc, sceneNpc.localNpcInfo.m_name);

    private void OnClickItem()
    {
        if (_beyond != null)
            JxSceneDataMgr.SeekTransmitPos(_beyond.m_id);
        else if (!HurtTeam.StopsAt(mSceneNpcInfo!.localNpcInfo))
            JxWorldMapWindow.CloseIf(
                JxMainPlayerController.SharedInstance?.MoveToTarget(mSceneNpcInfo.GetNpcPosition())
            );
    }
}
