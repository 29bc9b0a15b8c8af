/*
 * Carries a challenge between two players from the first request to a duel or a refusal. Make adds
 * a Challenge row that both sides share, Answer takes the later steps, and OpenRoom, SetReady and
 * End carry them out. The host's ChallengeId points to the row from the start, the guest's only
 * once he has accepted, and that of a bot as guest not at all. Tell pushes the new status to a
 * client. Refusals, lapses, blocks, departures and fresh logins all lead to End, which removes the
 * row.
 */
using static Fernreach.Protocol.ProtocolId;
using static Fernreach.Tables.Modes.ReplyType;

namespace Fernreach.Server.Modes.Challenges;

public sealed class FriendChallengesState() : SavedState("friend-challenges")
{
    public bool IsShielded { get; set; }

    /// <summary>The challenge that the player has made or accepted; 0 for none.</summary>
    public long ChallengeId { get; set; }
}

[Stored("challenge-lapses")]
public sealed record ChallengeLapses(long ChallengeId) : Deadline;

[Stored("challenge-answered")]
public sealed record BotAnswersChallenge(long ChallengeId, ReplyType Answer) : Deadline;

/// <summary>One player's challenge to another, and the private room that it leads to.</summary>
public sealed class FriendChallenges : Feature<FriendChallengesState>
{
    private const int SecondsToAnswer = 60;
    private const string Over = "That challenge is over.";

    public bool IsInOne => State.ChallengeId != 0;

    private RowList<Challenge> Rows => Call.Rows<Challenge>();
    /// <summary>
    /// Null also when the id is set but its row is gone.
    /// </summary>
    private Challenge? Own => IsInOne ? Rows.Find(State.ChallengeId) : null;

    [Handles(E_FRIEND_FIGHT_5230)]
    private void Make(FriendFightCS request)
    {
        // Whoever is challenged back has got what they are waiting for.
        if (Received().Find(challenge => challenge.HostId == request.targetId) is { } theirOwn)
        {
            OpenRoom(theirOwn);
            return;
        }
        Get<FriendlyDuels>().RequireFree();
        var target = Call.GetPlayer(request.targetId);
        var theirs = target.Get<FriendlyDuels>();
        Require(target != Player, "You cannot challenge yourself.");
        Require(!theirs.IsAway, $"{target.Name} is not online.");
        Require(theirs.IsOpen, $"{target.Name} is too new a player for challenges.");
        // The refusal reads the same for a shield and for a block, so the challenger cannot tell
        // which it was.
        Require(
            !target.Get<FriendChallenges>().State.IsShielded && !target.Get<Blocks>().Has(Player.Id),
            $"{target.Name} takes no challenges."
        );
        Require(!theirs.IsEngaged && !theirs.IsOutOfReach, $"{target.Name} is busy.");

        var challenge = new Challenge { HostId = Player.Id, GuestId = target.Id };
        Rows.Add(challenge);
        State.ChallengeId = challenge.Id;
        Player.Deadlines.Set(new ChallengeLapses(challenge.Id), Now.AddSeconds(SecondsToAnswer));
        Announce(challenge, WaittingReply);
        Prompt(target, challenge, Accept);
    }

    [Handles(E_FRIEND_FIGHT_REPLY_5232)]
    private void Answer(FriendFightReplyCS request)
    {
        var answer = (ReplyType)request.replyType;
        // Comes before the row is looked up, so a player can leave an unbegun duel even if the
        // other side has ended the challenge already.
        if (answer == QuitFight)
            Get<Matchmaking>().LeaveUnbegun<FriendlyDuels>();
        if (Rows.Find(request.indexId) is not { } challenge)
        {
            // Both sides end a challenge, and the second finds it gone.
            Require(answer is Refuse or Cancel or Busy or QuitFight, Over);
            return;
        }
        Require(challenge.Includes(Player.Id), "That challenge is not yours.");
        bool isHost = challenge.HostId == Player.Id;
        // The guest accepts or refuses, the host takes back, and either may get ready or quit once
        // the room is open. Whatever fits no case, such as a host accepting his own challenge, is
        // refused.
        switch (answer)
        {
            case Accept when !isHost && !challenge.IsAccepted:
                OpenRoom(challenge);
                break;
            case Ready or CancelReady when challenge.IsAccepted:
                SetReady(challenge, answer == Ready);
                break;
            case Refuse when !isHost:
            case Cancel or Busy when isHost:
            case QuitFight when challenge.IsAccepted:
                End(challenge, answer);
                break;
            default:
                throw new Refusal("That is no answer to this challenge.");
        }
    }

    [Handles(E_SHIELD_INVITE_5233)]
    private void Shield(FriendFightShieldCS request) => State.IsShielded = request.shield;

    [Listens]
    private void Show(PlayerShown shown) => shown.Info.isShieldFight = State.IsShielded;

    [Listens]
    private void Lapse(ChallengeLapses due)
    {
        // An acceptance or an end does not take the deadline back, so it may find the row accepted
        // or gone, and must then do nothing.
        if (Rows.Find(due.ChallengeId) is { IsAccepted: false } challenge)
            End(challenge, Busy);
    }

    /// <summary>A challenge between the two that nobody has taken up yet is off.</summary>
    [Listens]
    private void Drop(PlayerBlocked blocked)
    {
        // A waiting challenge is found through its host, for the guest's ChallengeId does not
        // point to it yet; hence the look at both players' Own. The two Includes tests spare a
        // challenge that either has with a third player.
        foreach (var waiting in new[] { Own, Call.GetPlayer(blocked.PlayerId).Get<FriendChallenges>().Own })
        {
            if (waiting is { IsAccepted: false } && waiting.Includes(Player.Id) && waiting.Includes(blocked.PlayerId))
                End(waiting, Busy);
        }
    }

    /// <summary>
    /// The bot's answer goes through the same handler as a client's and meets the same checks.
    /// </summary>
    [Listens]
    private void AnswerAsBot(BotAnswersChallenge due) =>
        Player.Ask(
            E_FRIEND_FIGHT_REPLY_5232,
            new FriendFightReplyCS { indexId = (int)due.ChallengeId, replyType = (int)due.Answer }
        );

    [Listens]
    private void Watch(TimePassed _)
    {
        if (Own is { } challenge && Call.GetPlayer(challenge.OtherThan(Player.Id)).Get<FriendlyDuels>().HasGone)
            End(challenge, Busy);
    }

    /// <summary>A client that starts afresh knows of no challenge.</summary>
    [AtLogin(LoginPhase.Clock)]
    private void LeaveAll()
    {
        // An unaccepted challenge found here was made by this player, since a guest gets the id
        // only on accepting. It is therefore cancelled, and an accepted one is quit.
        if (Own is { } challenge)
            End(challenge, challenge.IsAccepted ? QuitFight : Cancel);
        TurnDownWaiting();
    }

    /// <summary>
    /// The player must be the guest. Make also leads here, when the one to be challenged has
    /// already challenged this player.
    /// </summary>
    private void OpenRoom(Challenge challenge)
    {
        Get<FriendlyDuels>().RequireFree();
        Require(!Call.GetPlayer(challenge.HostId).Get<FriendlyDuels>().IsAway, Over);
        // Must be set before TurnDownWaiting, which ends the unaccepted challenges to this player
        // and would otherwise end this one too.
        challenge.IsAccepted = true;
        Announce(challenge, EnterBattle);
        // Accepting leaves no ChallengeId with a bot, and other challenges to it go on waiting.
        if (Player.IsBot)
            return;
        State.ChallengeId = challenge.Id;
        TurnDownWaiting();
    }

    /// <summary>The challenges that the player has yet to answer.</summary>
    private List<Challenge> Received() =>
        Rows.Where(row => row.GuestId == Player.Id).ToList().FindAll(row => !row.IsAccepted);

    private void TurnDownWaiting() => Received().ForEach(waiting => End(waiting, Busy));

    private void SetReady(Challenge challenge, bool isReady)
    {
        if (isReady)
            Get<FriendlyDuels>().RequireFit();
        challenge.SetReady(Player.Id, isReady);
        var other = Call.GetPlayer(challenge.OtherThan(Player.Id));
        // When this says yes, the duel starts at once and the other side is sent no Ready.
        if (challenge.TakeReadiness())
        {
            Get<FriendlyDuels>().StartAgainst(other);
            return;
        }
        Tell(other.Id, challenge, isReady ? Ready : CancelReady);
        if (isReady)
            Prompt(other, challenge, Ready);
    }

    private void Prompt(Player player, Challenge challenge, ReplyType answer)
    {
        if (player.IsBot)
            player.Deadlines.Set(new BotAnswersChallenge(challenge.Id, answer), Now + FriendlyDuels.BotDelay);
    }

    /// <param name="reason">Once the room is open, every end is a leaving, but for a challenge that was taken back meanwhile.</param>
    private void End(Challenge challenge, ReplyType reason)
    {
        // A host's Busy after the acceptance goes out as QuitFight, but his Cancel stays Cancel.
        Announce(challenge, challenge.IsAccepted && reason != Cancel ? QuitFight : reason);
        foreach (int id in (int[])[challenge.HostId, challenge.GuestId])
        {
            var state = Call.GetPlayer(id).Get<FriendChallenges>().State;
            // A guest who has not accepted may hold a challenge of his own, and its id must stay.
            if (state.ChallengeId == challenge.Id)
                state.ChallengeId = 0;
        }
        Rows.Remove(challenge);
    }

    private void Announce(Challenge challenge, ReplyType status)
    {
        Tell(challenge.HostId, challenge, status);
        Tell(challenge.GuestId, challenge, status);
    }

    /// <summary>Tells one side, with the looks of the other.</summary>
    private void Tell(int id, Challenge challenge, ReplyType status)
    {
        // Each side gets the other's name and looks, but the same host and guest ids. The seconds
        // to answer go only with WaittingReply, and the other's duel description only with
        // EnterBattle.
        var other = Call.GetPlayer(challenge.OtherThan(id));
        var looks = other.Get<PublicProfile>().Summary();
        var record = new FriendFightMsg
        {
            indexId = (int)challenge.Id,
            attackeId = challenge.HostId,
            defendId = challenge.GuestId,
            status = (int)status,
            lastTime = status == WaittingReply ? SecondsToAnswer : 0,
            name = other.Name,
            level = looks.lv,
            vipLevel = looks.vipLv,
            fightingCapacity = looks.fightingCapacity,
            iconUrl = looks.iconUrl!,
            pvpInfo = status == EnterBattle ? other.Get<FriendlyDuels>().Describe() : null,
        };
        Call.GetPlayer(id).Push(E_FRIEND_FIGHT_STATES_5231, new FriendFightStatusSC { askMsg = { record } });
    }
}
