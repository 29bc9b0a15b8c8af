namespace Fernreach.Client.World.Charts;

/// <summary>A building of a town, with a button that takes the player there.</summary>
public sealed class JxMapHomeItem : Component
{
    [Bound]
    private Label HouseNameLabel = null!;
    private int mAreaId;

    public static void Create(SceneObject parent, JxLocalRBAreaInfo areaInfo) =>
        ResourceMgr.CreateUiPrefab<JxMapHomeItem>("MapHomeItem", parent).Init(areaInfo);

    public void Init(JxLocalRBAreaInfo areaInfo) =>
        (HouseNameLabel.Text, mAreaId) = (areaInfo.m_areaName, areaInfo.m_id);

    private void OnClickGo() => JxWorldMapWindow.CloseIf(mAreaId != 0 && JxSceneDataMgr.TransmitToTargetScene(mAreaId));
}
