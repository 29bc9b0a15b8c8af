namespace Fernreach.Client.Economy.Activities;

/// <summary>Drives the window of running activities.</summary>
public partial class JxActivityIngMgr() : JxBaseUIMgr("JxActivityIng")
{
    public override void Init() => Pending.Feature();

    public void CloseActivityIngUI() => Pending.Feature();
}
