/*
 * Turns the player's actions on challenges and rings into requests to the server. No reply is read
 * here: answers arrive later as messages, handled by NetworkProc in this class and in the windows.
 * SendShieldInviteMessage alone also changes local state.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Challenges;

public sealed partial class JxInteractionDataMgr
{
    /// <summary>The side of a challenge that the player is not.</summary>
    public static int OtherSideOf(FriendFightMsg fight) =>
        IsAttacker(fight.attackeId) ? fight.defendId : fight.attackeId;

    /// <summary>
    /// Works out the recipient, so either side can pass the challenge as it stands: if player 7
    /// challenged player 9, an answer from 7 goes to 9 and one from 9 goes to 7. The rooms send
    /// Ready, CancelReady and QuitFight this way too.
    /// </summary>
    public static void Answer(FriendFightMsg fight, ReplyType replyType) =>
        SendFriendFightReplyMessage(fight.indexId, OtherSideOf(fight), replyType);

    public static void SendFriendFightMessage(int targetId) =>
        HttpMgr.HttpCmdWaitingRequest(E_FRIEND_FIGHT_5230, new FriendFightCS { targetId = targetId });

    public static void SendFriendFightReplyMessage(int indexId, int targetId, ReplyType replyType) =>
        HttpMgr.HttpCmdWaitingRequest(
            E_FRIEND_FIGHT_REPLY_5232,
            new FriendFightReplyCS
            {
                indexId = indexId,
                targetId = targetId,
                replyType = (int)replyType,
            }
        );

    public static void SendShieldInviteMessage(bool isShield)
    {
        // Stored without waiting for the reply, so a challenge window created in the meantime
        // already shows the new choice.
        SharedInstance.shieldInvite = isShield;
        HttpMgr.HttpCmdWaitingRequest(E_SHIELD_INVITE_5233, new FriendFightShieldCS { shield = isShield });
    }

    /// <param name="serverId">0 for the player's own realm.</param>
    public static void SendSeeTargetInfoMessage(int targetId, int gymId, int serverId) =>
        JxPlayerInfoPopup.Ask(
            new SeeOtherPlayerInfoCS
            {
                playerId = targetId,
                gymId = gymId,
                serverId = serverId,
            }
        );

    public static void SendCreateArenaMessage(int minLevel, int maxLevel, string password, string roomName) =>
        HttpMgr.HttpCmdWaitingRequest(
            E_CREATE_RING_5252,
            new SetupRingCS
            {
                levelLimitMin = minLevel,
                levelLimitMax = maxLevel,
                password = password,
                ringName = roomName,
            }
        );

    /// <summary>
    /// A successful reply does not open the room. It sets _isEnteringRing, and the room opens when
    /// E_RING_PLAYER_ENTER_5257 follows; quick joining takes the same path.
    /// </summary>
    public static void SendEnterArenaMessage(int ringId, string passWord) =>
        HttpMgr.HttpCmdWaitingRequest(
            E_CHALLENGE_RING_5254,
            new ChallengeRingCS { ringId = ringId, password = passWord }
        );

    /// <summary>
    /// The page is sent unchecked; TurnTo keeps it at 1 or above.
    /// </summary>
    public static void SendGetRingListMessage(int page) =>
        HttpMgr.HttpCmdWaitingRequest(E_GET_RING_LIST_INFO_5250, new RingListInfoCS { page = page });

    public static void SendQuickJoinMessage() => HttpMgr.HttpCmdWaitingRequest(E_QUICK_ENTER_RING_5255);

    public static void SendSearchRingMessage(int ringId) =>
        HttpMgr.HttpCmdWaitingRequest(E_SRARCH_RING_5256, new SearchRingCS { ringId = ringId });

    public static void SendQuitRingMessage() => HttpMgr.HttpCmdRequest(E_QUIT_RING_5253);

    public static void SendBubblingEmoticon(string str) =>
        HttpMgr.HttpCmdRequest(E_BUBBLING_EMOTICON_5011, new BubblingCS { bubblingStr = str });
}
