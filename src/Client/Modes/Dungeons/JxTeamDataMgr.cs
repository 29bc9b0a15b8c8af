namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The two-player party.</summary>
public partial class JxTeamDataMgr : JxSingleton<JxTeamDataMgr>
{
    public void SetDataNull() => Pending.Feature();

    public TeamInfoSC? TeamInfoSC => Pending.Feature<TeamInfoSC?>(null);
}
