namespace Fernreach.Client.World.Npcs;

/// <summary>An NPC that the layout places, whether or not its figure exists just now.</summary>
public partial class JxSceneNpcInfo(RbMapNpcInfo mapNpcInfo, JxLocalNpc npcInfo, SceneObject createGo)
{
    public RbMapNpcInfo GetMapNpcInfo() => mapNpcInfo;

    public JxNpcControllerBase? GetNpcController() => Pending.Feature<JxNpcControllerBase?>(null);

    public bool CheckSelf(int npcId) => npcInfo.m_id == npcId;

    public bool CheckSelf(string npcModeName) => npcInfo.m_NpcResName == npcModeName;

    public bool CheckSelf(SceneObject go) => Pending.Feature(go == createGo);

    public void Clear() => Pending.Feature();

    public SceneObject GetNpcPosition() => Pending.Feature(createGo);

    public Vector3 GetBasePosition() => createGo.Position;

    public void CreateNpcEntity() => Pending.Feature();

    public void ClearNpcEntity() => Pending.Feature();
}
