namespace Fernreach.Client.Modes.Dungeons;

/// <summary>Drives the challenge of the four kings.</summary>
public partial class JxFourkingsMgr() : JxBaseUIMgr("JxFourkings")
{
    public override void Init() => Pending.Feature();

    public override void Close() => Pending.Feature();
}
