namespace Fernreach.Server.Modes.Pvp;

/// <summary>Takes a match from the logins to its settlement. Each frame and each tick is one transaction.</summary>
internal sealed partial class MatchRunner : Handler
{
    /// <summary>Why a match is void that outlived its server.</summary>
    internal const string ServerStopped = "the server stopped";

    public const string VoidNotice = "The match was called off. It does not count, and costs you nothing.";

    /// <summary>The invitation may wait for a heartbeat; then come the versus show and the loading of the arena.</summary>
    private static readonly TimeSpan TimeToJoin = TimeSpan.FromSeconds(45);

    /// <summary>The longest replay and the countdown after it, with room to spare.</summary>
    private static readonly TimeSpan TimeForStep = TimeSpan.FromSeconds(75);

    /// <summary>Ten heartbeats of the link.</summary>
    internal static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(30);

    /// <summary>How long the game server may take to hear of somebody whose link has broken. They ask every second then.</summary>
    private static readonly TimeSpan TimeToReport = TimeSpan.FromSeconds(10);

    /// <summary>Closer emotes are dropped, so that nobody can flood another's link.</summary>
    private static readonly TimeSpan BetweenEmotes = TimeSpan.FromSeconds(1);

    private LiveMatches Live => Call.InMemory<LiveMatches>();

    public void Receive(FightConnection link, ProtocolId id, byte[] body)
    {
        if (link.Seat is not { } seat)
        {
            Require(id == ProtocolId.E_REAL_PVP_LOGIN_SERVER_10001, "Log in first.");
            LogIn(link, CmdSerializer.Deserialize<PVPLoginCS>(body).token);
            return;
        }
        seat.LastHeard = Now;
        switch (id)
        {
            case ProtocolId.E_HEART_BEAT_1000:
                break;
            case ProtocolId.E_REAL_PVP_TEAMS_INFO_10011:
                seat.Send(id, seat.Match.Referee.Describe(seat));
                break;
            case ProtocolId.E_REAL_PVP_READY_TO_PLAY_10012:
                GetReady(seat);
                break;
            case ProtocolId.E_REAL_PVP_ACTION_REQ_10013:
                TakeCommand(seat, CmdSerializer.Deserialize<PVPActionCS>(body));
                break;
            case ProtocolId.E_REAL_PVP_BATTLE_END_10021:
                seat.Report ??= CmdSerializer.Deserialize<PVPBattleEndCS>(body);
                Judge(seat.Match);
                break;
            case ProtocolId.E_SEND_BATTLE_CHAT_TYPE_10023:
                RelayEmote(seat, CmdSerializer.Deserialize<PVPChatCS>(body).type);
                break;
            default:
                throw new Refusal("The fight server does not offer that.");
        }
    }

    /// <param name="isBroken">The client has not closed it.</param>
    public void LoseLink(Seat seat, bool isBroken)
    {
        if (isBroken && seat.IsPlaying && IsOpenDuel(seat.Match))
            seat.LinkBroke = Now;
        else
            Leave(seat);
    }

    public void Leave(Seat seat)
    {
        // At the end of the countdown everybody leaves.
        if (!seat.IsPlaying || Live.IsClosing)
            return;
        seat.HasLeft = true;
        var match = seat.Match;
        if (match.HasBegun)
        {
            Judge(match);
            CompleteStep(match);
        }
        else if (match.Referee.BeginsWithoutLeavers && match.Seats.Any(other => other.IsPlaying))
        {
            Revoke(invited => invited == seat);
            BeginIfReady(match);
        }
        else
            Annul(match, $"side {seat.Index} left before the battle");
    }

    public void CheckClocks(Match match)
    {
        // Where the clock has been put back, a wait begins anew.
        match.StepBegan = Earlier(match.StepBegan, Now);
        foreach (var seat in match.Seats)
            (seat.LastHeard, seat.LinkBroke) = (
                Earlier(seat.LastHeard, Now),
                seat.LinkBroke > Now ? Now : seat.LinkBroke
            );
        var waited = TimeSince(match.StepBegan);
        if (!match.HasBegun)
        {
            if (waited > TimeToJoin)
                Annul(match, "a side never joined");
            else if (waited > match.Referee.TimeToLogIn)
                match.Seats.Where(seat => seat.Link == null).ToList().ForEach(Leave);
            return;
        }
        if (IsOpenDuel(match) && match.Seats.FirstOrDefault(HasOnlyLostLink) is { } cutOff)
        {
            Annul(match, $"the link of side {cutOff.Index} broke");
            return;
        }
        var late = match
            .Seats.Where(seat => seat.IsPlaying)
            .Where(seat =>
                TimeSince(seat.LastHeard) > LongestSilence
                || (seat.LinkBroke is { } broke && TimeSince(broke) > TimeToReport)
                || (waited > TimeForStep && seat.Command == null)
            )
            .ToList();
        if (late.Count > 1 && late.Count == match.Seats.Count(seat => seat.IsPlaying))
            Annul(match, $"nobody went on after step {match.Steps}");
        else
            late.ForEach(Leave);
    }

    /// <summary>Ends a match so that it counts for nobody who is not yet settled.</summary>
    public void Annul(Match match, string reason)
    {
        if (match.IsOver)
            return;
        match.VoidReason = reason;
        Call.Options.Log(
            $"The match of {string.Join(", ", match.Seats.Select(seat => seat.Entry.name))} is void: {reason}."
        );
        Revoke(invited => invited.Match == match);
        foreach (var seat in match.Seats.Where(seat => !seat.IsSettled))
        {
            var player = Call.GetPlayer(seat.PlayerId);
            player.Get<Matchmaking>().Release(seat);
            if (seat.IsReady)
                TellVoid(seat);
            Matchmaking.ModeOf(player, match.Mode).Annul(match, seat);
        }
    }

    /// <summary>Ends what the countdown would cut off before it has begun.</summary>
    [Listens]
    private void Close(ServerClosing _)
    {
        Live.IsClosing = true;
        foreach (var match in Live.Seats.Values.Select(seat => seat.Match).Distinct().Where(match => !match.HasBegun))
            Annul(match, "the server is about to close");
        foreach (var search in Live.Searches)
            Call.GetPlayer(search.Party[0].PlayerId).Get<Matchmaking>().GiveUp(search);
    }

    /// <summary>In which nobody is beaten yet, so that a fault of the line would decide it. Battles of more go on without a side.</summary>
    private static bool IsOpenDuel(Match match) =>
        match.HasBegun && match.Referee is DuelReferee && !match.Seats.Any(seat => seat.IsWipedOut);

    /// <summary>The game server goes on hearing of the player, who has therefore neither left nor lost the network.</summary>
    private bool HasOnlyLostLink(Seat seat) =>
        seat is { IsPlaying: true, LinkBroke: { } broke } && Call.SilenceOf(seat.PlayerId) < Now - broke;

    private static DateTimeOffset Earlier(DateTimeOffset one, DateTimeOffset other) => one < other ? one : other;

    /// <summary>Without the time in which nothing that came could be dealt with.</summary>
    private TimeSpan TimeSince(DateTimeOffset moment) =>
        Now - (Call.LastTrouble > moment ? Earlier(Call.LastTrouble, Now) : moment);

    private void Revoke(Predicate<Seat> isMeant)
    {
        var revoked = Live
            .Invitations.Where(invitation => isMeant(invitation.Value))
            .Select(invitation => invitation.Key);
        Live.Invitations = Live.Invitations.RemoveRange(revoked);
    }

    private void TellVoid(Seat seat) =>
        Call.GetPlayer(seat.PlayerId).PushError(seat.Match.Referee.ResultId, VoidNotice);

    private void LogIn(FightConnection link, string? token)
    {
        var digest = Secret.Digest(token);
        Require(
            Live.Invitations.TryGetValue(digest, out var seat),
            "That match was called off, or has begun without you."
        );
        Live.Invitations = Live.Invitations.Remove(digest);
        (seat.Link, seat.LastHeard) = (link, Now);
        Call.AfterCommit(() => link.Seat = seat);
        seat.Send(ProtocolId.E_REAL_PVP_LOGIN_SERVER_10001, new PVPLoginSC());
    }

    private void GetReady(Seat seat)
    {
        if (seat.IsReady)
            return;
        seat.IsReady = true;
        var match = seat.Match;
        // Only now is the client's battle screen there to hear of it.
        if (match.VoidReason != null)
            TellVoid(seat);
        else
            BeginIfReady(match);
    }

    private void BeginIfReady(Match match)
    {
        if (match.IsOver || match.HasBegun || match.Seats.Any(seat => seat.IsPlaying && !seat.IsReady))
            return;
        (match.HasBegun, match.StepBegan) = (true, Now);
        match.Broadcast(ProtocolId.E_REAL_PVP_READY_TO_PLAY_10012, new PVPReadySC());
        if (match.Seats.Any(seat => seat.HasLeft))
            Judge(match);
    }

    private void RelayEmote(Seat seat, int emote)
    {
        Require(Tables.Emote(emote) != null, "There is no such emote.");
        if ((Now - seat.LastEmote).Duration() < BetweenEmotes)
            return;
        seat.LastEmote = Now;
        seat.Match.Broadcast(
            ProtocolId.E_SEND_BATTLE_CHAT_TYPE_10023,
            new PVPChatSC { type = emote, index = seat.Index }
        );
    }

    private void Judge(Match match)
    {
        if (match.IsOver || !match.HasBegun)
            return;
        match.Referee.Decide();
        var settled = match.Seats.Where(seat => seat.Place > 0 && !seat.IsSettled).ToList();
        foreach (var seat in settled)
        {
            seat.IsSettled = true;
            var player = Call.GetPlayer(seat.PlayerId);
            player.Get<Matchmaking>().Release(seat);
            Matchmaking.ModeOf(player, match.Mode).Settle(match, seat);
            if (!seat.IsSimulated)
                player.Get<Matchmaking>().KeepResult();
        }
        foreach (var seat in settled)
            Call.GetPlayer(seat.PlayerId).Raise(new MatchSettled(match, seat));
    }
}
