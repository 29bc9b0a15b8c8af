using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Challenges;

/// <summary>Keeps the challenges that the player has received, and opens the rooms of challenges and rings.</summary>
public sealed partial class JxInteractionDataMgr
{
    /// <summary>A challenge made in the world awaits its answer.</summary>
    public static bool isRequest;

    public bool shieldInvite = true;

    private readonly OrderedDictionary<int, FriendFightMsg> m_FriendFightDict = [];
    private readonly BusListeners _listeners = new();

    /// <summary>When each challenge was first heard of, by its id: its time runs, whether or not its row is on show.</summary>
    private readonly Dictionary<int, float> _heardAt = [];

    /// <summary>An entry has been granted. News of a visitor to a ring that was just closed must not open a room.</summary>
    private bool _isEnteringRing;

    /// <summary>The duel whose room opens after the scene that the player sees.</summary>
    private FriendFightMsg? _awaitedRoom;

    public static JxInteractionDataMgr SharedInstance { get; } = new();

    /// <summary>Whether the player has the level for challenges and rings.</summary>
    public static bool OffersChallenges =>
        JxPlayer.sharedInstance.GetLv()
        >= JxFunctionOpenDataMgr.GetInstance().GetOpenFunctionLv((int)SystemType.E_SPARRING_RING);

    public OrderedDictionary<int, FriendFightMsg> friendFightDict => m_FriendFightDict;

    /// <summary>The challenges that the player has yet to answer.</summary>
    public IEnumerable<FriendFightMsg> Waiting =>
        m_FriendFightDict.Values.Where(fight => fight.status == (int)ReplyType.WaittingReply);

    public static bool IsAttacker(int id) => id == JxPlayer.sharedInstance.GetId();

    public void InitData(bool _shieldInvite, bool _shieldRig)
    {
        shieldInvite = _shieldInvite;
        _listeners.Clear();
        _listeners.AddReplies(NetworkProc);
    }

    public void ClearData()
    {
        foreach (var fight in Waiting)
            Answer(fight, ReplyType.Refuse);
        m_FriendFightDict.Clear();
        _heardAt.Clear();
        _listeners.Clear();
        isRequest = _isEnteringRing = false;
        _awaitedRoom = null;
    }

    /// <summary>The real time from which the seconds to answer a challenge count.</summary>
    public float HeardAt(FriendFightMsg fight) => _heardAt.GetValueOrDefault(fight.indexId, Clock.RealTime);

    public int HaveNewInvite() => Waiting.Count();

    public void CheckNewInvite()
    {
        if (HaveNewInvite() is > 0 and var count)
            Messenger.Broadcast(JxMacro.CST_HAVE_NEW_INVITE, count);
    }

    public void AddOrReplaceFight(FriendFightMsg fight)
    {
        if (
            (ReplyType)fight.status is ReplyType.QuitFight or ReplyType.Cancel
            && fight.indexId == _awaitedRoom?.indexId
        )
            _awaitedRoom = null;
        if (IsAttacker(fight.attackeId))
        {
            FollowOwnChallenge(fight);
            return;
        }
        bool isKnown = !_heardAt.TryAdd(fight.indexId, Clock.RealTime);
        m_FriendFightDict[fight.indexId] = fight;
        if (!isKnown)
        {
            CheckNewInvite();
            if (Attention.BattleIsOpen)
                Attention.InPassing(() => TellAfterBattle(fight.indexId));
            else
                Tidings.TellInWindows("INVITE_ASKS", fight.name);
        }
        else if (fight is { status: (int)ReplyType.EnterBattle, pvpInfo: not null })
        {
            OpenRoom(fight);
            JxUIWindowMgr.CloseWindow(JxWindowID.E_WINODW_ID_FRIEND_FIGHT);
        }
        Messenger.Broadcast(JxMacro.CST_FRIEND_FIGHT_UPDATE, fight);
    }

    /// <summary>A challenge stands for a minute, and a battle may take longer.</summary>
    private static void TellAfterBattle(int id)
    {
        if (SharedInstance.m_FriendFightDict.GetValueOrDefault(id) is { } fight)
            JxPopupWindow.ShowText(
                fight.status == (int)ReplyType.WaittingReply ? "INVITE_ASKS" : "INVITE_MISSED",
                fight.name
            );
    }

    private static void FollowOwnChallenge(FriendFightMsg fight)
    {
        switch ((ReplyType)fight.status)
        {
            case ReplyType.WaittingReply:
                if (JxFriendFightWaittingWindow.m_self == null)
                    JxFriendFightWaittingWindow._Create(fight);
                return;
            case ReplyType.Refuse:
                JxPopupWindow.ShowText("INVITE_REFUSE_TIPS");
                break;
            case ReplyType.Busy:
                JxPopupWindow.ShowText("INVITE_BUSY_TIPS");
                break;
            case ReplyType.EnterBattle:
                if (fight.pvpInfo != null)
                    OpenRoom(fight);
                break;
            default:
                return;
        }
        JxFriendFightWaittingWindow.m_self?.HideWaittingWindow();
        isRequest = false;
    }

    private static void OpenRoom(FriendFightMsg fight)
    {
        // A wild creature may have turned up during the wait.
        if (JxBattleManager.IsInBattleScene())
            Answer(fight, ReplyType.QuitFight);
        else
        {
            SharedInstance._awaitedRoom = fight;
            Attention.AfterScene(SharedInstance.EnterRoom);
        }
    }

    private void EnterRoom()
    {
        if (_awaitedRoom is { } fight)
            JxPrivatePvpWindow.Create(fight);
        _awaitedRoom = null;
    }

    private static void OpenRing(PVPPlayer? other, string name, int number, bool isOtherReady)
    {
        JxArenaHandleWindow.m_self?.CloseWindow();
        JxWaitingWindow.HideWaitingWindow();
        JxRingPvpWindow.Create(other, name, number, isOtherReady);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // From here on the window in which the challenger waits is in the way of another. Whoever is challenged back goes straight to the room.
            case E_FRIEND_FIGHT_5230:
                msg.Accept();
                isRequest = false;
                break;
            case E_FRIEND_FIGHT_STATES_5231 when msg.Accept(out FriendFightStatusSC statuses):
                statuses.askMsg.ForEach(AddOrReplaceFight);
                break;
            case E_FRIEND_FIGHT_REPLY_5232 or E_RING_READY_STATUS_5259:
                msg.Accept();
                break;
            case E_CREATE_RING_5252 when msg.Accept(out SetupRingSC setup) && setup.ring is { } ring:
                OpenRing(null, ring.ringName, ring.ringId, false);
                break;
            case E_CHALLENGE_RING_5254 or E_QUICK_ENTER_RING_5255:
                _isEnteringRing = msg.Ok;
                break;
            case E_RING_PLAYER_ENTER_5257 when _isEnteringRing && msg.Ok:
                _isEnteringRing = false;
                var entered = msg.Read<RingFightMsg>();
                OpenRing(entered.pvpInfo, entered.ringName, entered.ringId, entered.opStatus);
                break;
        }
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => SharedInstance.ClearData();
}
