namespace Fernreach.Client.Core.App;

public partial class JxAppManager
{
    /// <summary>Tells the game server that the client is alive.</summary>
    public void SendHeartBeat() => Pending.Feature();

    /// <summary>Applies a server message to the stores before any window sees it.</summary>
    private void GlobalNetworkProc(RspMsgCntx msgCntx) => Pending.Feature();

    /// <summary>Restarts the guild war's countdown if the war is open and has time left.</summary>
    private void ResumeGulidTime() => Pending.Feature();
}
