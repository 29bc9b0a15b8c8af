namespace Fernreach.Client.Modes.Pvp;

/// <summary>The store of friendly challenges between players.</summary>
public partial class JxInteractionDataMgr
{
    public static JxInteractionDataMgr SharedInstance { get; } = new();

    public void ClearData() => Pending.Feature();

    public void InitData(bool isShieldFight, bool isRingFight) => Pending.Feature();

    /// <summary>A challenge awaits its answer.</summary>
    public bool isRequest;

    public void SendSeeTargetInfoMessage(int playerId, int gymId, int serverId) => Pending.Feature();

    public void SendFriendFightMessage(int playerId) => Pending.Feature();
}
