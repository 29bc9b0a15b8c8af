using System.Collections;

namespace Fernreach.Client.Creatures.Research;

/// <summary>A page that hears the server while it is shown, and has one routine for what it redraws by time.</summary>
public abstract class FacilityPage : JxUIResearchBase
{
    /// <summary>The items and creatures that a request has changed arrive a little after its reply.</summary>
    public const float SettleTime = 0.2f;

    protected static JxUIDataMgr Hub => JxUIDataMgr.Instance;
    protected static JxPropertyInfo Table => Hub.m_JxPropertyInfo;
    protected abstract Callback<RspMsgCntx> ReplyHandler { get; }

    protected virtual IEnumerator ElfCenterRuning()
    {
        yield break;
    }

    protected void RestartRoutine()
    {
        StopRoutine(ElfCenterRuning);
        StartRoutine(ElfCenterRuning);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(ReplyHandler);
}
