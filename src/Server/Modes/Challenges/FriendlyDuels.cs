namespace Fernreach.Server.Modes.Challenges;

public sealed class FriendlyDuelsState() : SavedState("spars")
{
    /// <summary>When the player dropped out of the last battle; null if they stayed to its end.</summary>
    public DateTimeOffset? LeftBattleAt { get; set; }
}

/// <summary>The battles of challenges and rings. They use the ranked team, change no score and pay nothing.</summary>
public sealed class FriendlyDuels : Feature<FriendlyDuelsState>, IMatchMode
{
    /// <summary>How long a bot takes to answer, or to follow a person who is ready.</summary>
    public static readonly TimeSpan BotDelay = TimeSpan.FromSeconds(2);

    /// <summary>Whoever gives a battle up is heard again at once, in its room. Whoever has quit the game is not.</summary>
    private static readonly TimeSpan TimeToReturn = TimeSpan.FromSeconds(5),
        LastWords = TimeSpan.FromSeconds(1);

    public bool IsOpen => Get<Profile>().State.Level >= Get<Levels>().OpeningLevel(SystemType.E_SPARRING_RING);
    public bool IsAway => Get<PublicProfile>().SecondsAway > 0;

    /// <summary>Whether whoever waits for the player in a room need wait no longer.</summary>
    public bool HasGone => Player.IsBot ? IsAway : Call.HasGone(Player.Id) || HasQuitInBattle;

    /// <summary>A person who cannot go into a room now. A bot can be in any number.</summary>
    public bool IsEngaged =>
        !Player.IsBot && (Get<Matchmaking>().IsBusy || Get<FriendChallenges>().IsInOne || Get<Rings>().IsInOne);

    /// <summary>In the tower and the vault the client has no place for challenges, so nobody would hear of one.</summary>
    public bool IsOutOfReach =>
        !Player.IsBot
        && (AreaType)Tables.Area(Get<Whereabouts>().AreaId)!.m_areaType
            is AreaType.SceneType_Champion
                or AreaType.SceneType_Duplicate;

    private bool HasQuitInBattle =>
        Now - State.LeftBattleAt is { } passed
        && passed > TimeToReturn
        && Call.SilenceOf(Player.Id) > passed - LastWords;

    private List<Card> Team => Get<Formations>().Members(TeamType.E_TYPE_REAL_PVP);

    /// <summary>Refuses a player who cannot go into a room.</summary>
    public void RequireFree()
    {
        Get<Levels>().RequireOpen(SystemType.E_SPARRING_RING);
        Require(!IsEngaged, "Finish your current challenge or match first.");
    }

    /// <summary>Refuses a player who could not fight at once.</summary>
    public void RequireFit()
    {
        Require(Player.IsBot || Team.Count > 0, "A team needs at least one creature.");
        Require(!Get<Matchmaking>().IsBusy, "You are already in a match.");
    }

    /// <summary>The player as a room shows them. The team stays hidden until the battle.</summary>
    public PVPPlayer Describe()
    {
        var entry = Present([]);
        entry.fightingCapacity = Get<Formations>().Power;
        return entry;
    }

    public void StartAgainst(Player other)
    {
        Player[] players = Player.IsBot ? [other, Player] : [Player, other];
        players[0].Get<Matchmaking>().Start<FriendlyDuels>(players);
    }

    public PVPPlayer Enter() => Present(Team);

    public PVPPlayer? StandIn(Player person, PVPPlayer entry) =>
        Present(Get<Matchmaking>().TeamToMatch(entry, TeamType.E_TYPE_PVE));

    public void Settle(Match match, Seat seat)
    {
        NoteEnd(seat);
        Push(ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904, seat.Result((int)LadderBattle.Ranked));
    }

    /// <summary>Called at the end of each battle from which the players go back to a room.</summary>
    public void NoteEnd(Seat seat) => State.LeftBattleAt = seat.HasLeft ? Now : null;

    private PVPPlayer Present(List<Card> team)
    {
        var (entry, ladder) = (Get<Matchmaking>().Present(team), Get<RankedLadder>());
        entry.defCards.ForEach(card => card.Refresh(Tables));
        (entry.score, entry.ranking, entry.pvpLevel) = (ladder.State.Score, ladder.Place, ladder.Grade.Level);
        (entry.pvpWinStreak, entry.vipLevel) = (ladder.State.Wins, Get<VipStanding>().Level);
        return entry;
    }
}
