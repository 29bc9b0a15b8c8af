/*
 * Moves another player's figure along the positions that the server reports, and lets the local
 * player befriend, inspect or challenge whoever stands nearest. UpdatePosition starts a walk or
 * redirects one under way. The trigger callbacks keep the static list of players in reach, and
 * while the local player stays, ShowInteractionBtn gives the buttons to the nearest of them and
 * records it in m_currentInteraction. Both statics are shared by all instances, and the button
 * handlers and the profile reply do nothing unless this figure is still the recorded one.
 */
using static Fernreach.Client.World.Plates.JxShowNameController;

namespace Fernreach.Client.World.Actors;

/// <summary>Another player. It walks to each position that the server reports, and offers to interact when stood next to.</summary>
public sealed class JxOtherPlayerController : JxPlayerControllerBase
{
    /// <summary>
    /// Offers are made only in frames whose count divides by this, such as 120 and 130, which
    /// spares the distance search in those between.
    /// </summary>
    private const int FramesBetweenOffers = 10;

    /// <summary>The players within whose reach the local player stands.</summary>
    private static readonly List<JxOtherPlayerController> m_AllTrigger = [];

    /// <summary>The player whose buttons were shown last.</summary>
    private static JxOtherPlayerController? m_currentInteraction;

    /// <summary>
    /// The latest report, kept even when it starts no walk.
    /// </summary>
    private Vector3 m_moveTargetPos;

    /// <summary>The report to which the last finished walk led.</summary>
    private Vector3? _walkedTo;

    /// <summary>The first of the buttons on show; null while there are none.</summary>
    private InteractionType? _firstButton;
    /// <summary>
    /// The listener for a profile that was asked for, kept so that it can be dropped on the answer
    /// or on a new request.
    /// </summary>
    private BusListeners? _profile;

    private static bool IsInParty => JxTeamDataMgr.Instance.TeamInfoSC?.info != null;

    /// <summary>Drops the destroyed from the list. Of two equally near, the earlier wins.</summary>
    public static JxOtherPlayerController? GetNearEntity(
        List<JxOtherPlayerController> players,
        JxMainPlayerController self
    )
    {
        // This changes the caller's own list, which is m_AllTrigger when the call comes from
        // OnTriggerStay. If nobody is left, the result is null.
        players.RemoveAll(static player => player == null);
        (JxOtherPlayerController? Player, float Distance) nearest = (null, float.MaxValue);
        foreach (var player in players)
            if (
                Vector3.Distance(player.Object.Position, self.Object.Position) is var distance
                && distance < nearest.Distance
            )
                nearest = (player, distance);
        return nearest.Player;
    }

    public Vector3 GetMoveTargetPos() => m_moveTargetPos;

    public override void Init(PlayerSceneInfo? info)
    {
        base.Init(info);
        // This capsule is the reach within which buttons are offered. One that is there already is
        // kept, so a second Init does not add another.
        if (!Object.GetAll<CapsuleCollider>().Any(capsule => capsule.IsTrigger))
            Object.Add<CapsuleCollider>(reach =>
                (reach.Height, reach.Radius, reach.Center, reach.IsTrigger) = (5, 2, new(0, -1.5f, 0), true)
            );
        m_characterController?.Enabled = false;
        if (GetNameController is { } plate)
            JxCommon.ChangedAllChildrenLayer(plate.Object, JxTagLayer.Layer_OtherPlayer, JxTagLayer.InteractiveTitle);
    }

    public void UpdatePosition(PlayerPosInfo position)
    {
        m_moveTargetPos = new(position.x, position.y, position.z);
        // After a finished walk to (3, 0, 4) the same report starts nothing, while (3, 0, 5)
        // starts a new walk.
        if (!CheckState(CharacterState.PATHFINDING))
        {
            // A spot that no path quite reaches is reported again and again, and is worth only one walk.
            if (_walkedTo != m_moveTargetPos)
                MoveToTarget(m_moveTargetPos);
            return;
        }
        // A walk under way only gets a new destination and does not enter its state again. The
        // agent is enabled first, because a disabled one takes no destination.
        m_characterAgent?.Enabled = true;
        m_characterAgent?.SetDestination(m_moveTargetPos);
    }

    /// <summary>Only the nearest of the players shows its buttons.</summary>
    public void ShowInteractionBtn(List<JxOtherPlayerController> players)
    {
        if (players.Count == 0 || JxMainPlayerController.SharedInstance is not { } self)
            return;
        // Each player in reach runs this for itself, so one that is no longer nearest takes its
        // own buttons down here.
        if (GetNearEntity(players, self) != this)
        {
            SetTeamChangeTopUi();
            return;
        }
        m_currentInteraction = this;
        var first =
            !FriendRequests.AreOpen || JxFriendDataManager.GetInstance().IsFriend(GetPlayerId())
                ? InteractionType.None
                : InteractionType.AddFriend;
        // The plate is redrawn only when the first button changes. After a hide _firstButton is
        // null, which differs even from None, so the buttons come back. It is set only once a
        // plate was found, so a missing plate is tried again at the next offer.
        if (_firstButton == first || GetNameController is not { } plate)
            return;
        _firstButton = first;
        plate.ShowInteractionBtn(
            first,
            AddFriend,
            InteractionType.CheckPlayerInfo,
            CheckInfo,
            JxInteractionDataMgr.OffersChallenges ? InteractionType.InteractionVs : InteractionType.None,
            Interaction,
            false,
            false
        );
    }

    public void SetTeamChangeTopUi()
    {
        // Forgetting the button makes the next offer draw the plate anew.
        _firstButton = null;
        GetNameController?.HideInteractionBtn(true);
    }

    public void AddFriend()
    {
        if (m_currentInteraction == this)
            FriendRequests.Apply(GetPlayerId());
    }

    public void CheckInfo()
    {
        if (m_currentInteraction != this)
            return;
        // An earlier request's listener goes first, or two taps would open the profile twice. The
        // new one is in place before the message is sent, so the reply cannot come too early for
        // it.
        _profile?.Clear();
        _profile = this.WhileEnabled.AddReplies(NetworkProc);
        JxInteractionDataMgr.SendSeeTargetInfoMessage(GetPlayerId(), 0, 0);
    }

    /// <summary>Challenges the player to a friendly fight.</summary>
    public void Interaction()
    {
        if (m_currentInteraction != this || JxInteractionDataMgr.isRequest)
            return;
        // One flag serves all players, so while it is set no challenge goes out to anybody else
        // either.
        JxInteractionDataMgr.isRequest = true;
        JxInteractionDataMgr.SendFriendFightMessage(GetPlayerId());
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        this.WhileAlive.Add(JxMacro.E_TEAM_EXIST_STATE, SetTeamChangeTopUi);
    }

    protected override void OnTriEnter(Collider other)
    {
        // Nobody is listed twice, because OnTriExit removes a single entry.
        if (other.Object.Tag == JxTagLayer.PlayerTag && !IsInParty && !m_AllTrigger.Contains(this))
            m_AllTrigger.Add(this);
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (other.Object.Tag == JxTagLayer.PlayerTag && Clock.FrameCount % FramesBetweenOffers == 0 && !IsInParty)
            ShowInteractionBtn(m_AllTrigger);
    }

    protected override void OnTriExit(Collider other)
    {
        if (other.Object.Tag != JxTagLayer.PlayerTag)
            return;
        // Leaving counts in a party too, so that nobody out of reach stays on the list.
        m_AllTrigger.Remove(this);
        SetTeamChangeTopUi();
    }

    protected override void OnPlayerMoveAnim() => HandleEnterRun();

    protected override void PathFindingStateExecute()
    {
        base.PathFindingStateExecute();
        if (!PathFindingMove())
            return;
        // Takes the latest report, not the one that began the walk, since UpdatePosition may have
        // redirected it on the way.
        _walkedTo = m_moveTargetPos;
        SwitchState(CharacterState.IDLE);
    }

    protected override void TeamStateExit()
    {
        base.TeamStateExit();
        // The team may have led the figure away from that spot, so the same report must be able to
        // start a walk again.
        _walkedTo = null;
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Other messages leave the listener in place. Accept comes last, so it is tried only on a
        // profile reply that arrives while this player is still the current one.
        if (
            m_currentInteraction != this
            || msg.msgType != ProtocolId.E_PLAYER_INFO_8100
            || !msg.Accept(out HPSeeOtherPlayerInfoSC profile)
        )
            return;
        _profile?.Clear();
        JxPlayerInfoPopup.Open(profile);
    }
}
