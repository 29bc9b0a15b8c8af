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

/// <summary>Where somebody stands. A tap sends the player there.</summary>
public sealed class JxMapNpcPosItem : JxMapPosBase
{
    [Bound]
    private Label m_name = null!;
    private JxSceneNpcInfo mSceneNpcInfo = null!;

    public Label Name => m_name;

    public static void Create(SceneObject parent, JxSceneNpcInfo sceneNpc, Vector3 pos) =>
        Place<JxMapNpcPosItem>("MapNpcPosItem", parent, pos).Init(sceneNpc);

    public void Init(JxSceneNpcInfo sceneNpc) =>
        (mSceneNpcInfo, m_name.Text) = (sceneNpc, sceneNpc.localNpcInfo.m_name);

    private void OnClickItem() =>
        JxWorldMapWindow.CloseIf(JxMainPlayerController.SharedInstance?.MoveToTarget(mSceneNpcInfo.GetNpcPosition()));
}
