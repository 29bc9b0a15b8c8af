namespace Fernreach.Client.Modes.Pvp;

/// <summary>The store of friendly challenges between players.</summary>
public partial class JxInteractionDataMgr
{
    public static JxInteractionDataMgr SharedInstance { get; } = new();

    public void ClearData() => Pending.Feature();

    public void InitData(bool isShieldFight, bool isRingFight) => Pending.Feature();

    /// <summary>A challenge awaits its answer.</summary>
    public bool isRequest;

    /// <summary>Whether the players in the world offer a button that challenges them.</summary>
    public static bool OffersChallenges => Pending.Feature(false);

    public static void SendBubblingEmoticon(string str) =>
        HttpMgr.HttpCmdRequest(ProtocolId.E_BUBBLING_EMOTICON_5011, new BubblingCS { bubblingStr = str });

    /// <param name="serverId">0 for the player's own realm.</param>
    public void SendSeeTargetInfoMessage(int targetId, int gymId, int serverId) =>
        JxPlayerInfoPopup.Ask(
            new SeeOtherPlayerInfoCS
            {
                playerId = targetId,
                gymId = gymId,
                serverId = serverId,
            }
        );

    public void SendFriendFightMessage(int playerId) => Pending.Feature();
}
