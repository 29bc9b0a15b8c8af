namespace Fernreach.Client.World.Scenes;

/// <summary>The branch maps that the player has opened.</summary>
public partial class JxBranchMapDataMgr : JxSingleton<JxBranchMapDataMgr>
{
    public void ClearData() => Pending.Feature();

    public void SetData(List<FeederLineMap> maps) => Pending.Feature();
}
