namespace Fernreach.Server.Modes.Pvp;

/// <summary>One side of a match.</summary>
public sealed class Seat(Match match, Entrant entrant, int index, int team) : LiveState
{
    private const int Won = 1;
    private const int Lost = 2;
    private const int DecidedByLeaving = 1;

    public Match Match => match;

    /// <summary>The battle index, from 1.</summary>
    public int Index => index;

    /// <summary>From 1; the same for mates.</summary>
    public int Team => team;

    /// <summary>Who sits here, with the team and the standing that they came with.</summary>
    public PVPPlayer Entry => entrant.Entry;
    public int PlayerId => entrant.PlayerId;
    public bool IsSimulated => entrant.IsSimulated;

    /// <summary>The creatures as the clients last agreed on them; empty before the first round.</summary>
    public IReadOnlyList<PVPRoundState> Creatures
    {
        get;
        internal set => field = Changed(value);
    } = [];

    /// <summary>The player gave up, lost the link or fell silent.</summary>
    public bool HasLeft
    {
        get;
        internal set => field = Changed(value);
    }

    /// <summary>What the client said of the end (10021). It is only a claim.</summary>
    public PVPBattleEndCS? Report
    {
        get;
        internal set => field = Changed(value);
    }

    /// <summary>1 for the winners, 0 while undecided. The referee sets it, and the seat is then settled.</summary>
    public int Place
    {
        get;
        set => field = Changed(value);
    }

    public bool HasWon => Place == 1;
    public bool IsWipedOut => Creatures.Count > 0 && Creatures.All(creature => creature.hp <= 0);

    /// <summary>The creature on the field, unless it has fainted.</summary>
    public Card? Fielded =>
        Creatures.FirstOrDefault(creature => creature.isOnField && creature.hp > 0) is { } fielded
            ? CardOf(fielded.cardId)
            : null;

    /// <summary>The first creature in line that can still fight.</summary>
    public Card? NextInLine => Entry.defCards.Find(card => CanFight(card.id));

    /// <summary>The command given in the current step.</summary>
    public PVPActionCS? Command
    {
        get;
        internal set => field = Changed(value);
    }

    /// <summary>A person from whom the next step needs a command.</summary>
    internal bool IsPlaying => !IsSimulated && !HasLeft && Place == 0;
    internal FightConnection? Link
    {
        get;
        set => field = Changed(value);
    }
    internal SimulatedFighter? Fighter
    {
        get;
        set => field = Changed(value);
    }
    internal DateTimeOffset LastHeard
    {
        get;
        set => field = Changed(value);
    }

    /// <summary>When the line broke without the player's doing, as far as one can tell from here.</summary>
    internal DateTimeOffset? LinkBroke
    {
        get;
        set => field = Changed(value);
    }
    internal bool IsReady
    {
        get;
        set => field = Changed(value);
    }
    internal bool IsSettled
    {
        get;
        set => field = Changed(value);
    }
    internal DateTimeOffset LastEmote
    {
        get;
        set => field = Changed(value);
    }

    /// <summary>The creature whose mega evolution has been paid for, and whether the others know of it.</summary>
    internal (long CardId, bool IsAnnounced)? Mega
    {
        get;
        set => field = Changed(value);
    }

    public Card? CardOf(long cardId) => Entry.defCards.Find(card => card.id == cardId);

    public bool CanFight(long cardId) =>
        CardOf(cardId) != null && !Creatures.Any(creature => creature.cardId == cardId && creature.hp <= 0);

    /// <summary>The result of a duel (1904), to which the mode adds the new standing.</summary>
    public PVPBattleResult Result(int battleType) =>
        new()
        {
            battleType = battleType,
            result = HasWon ? Won : Lost,
            loseCause = (HasWon ? match.OpponentsOf(this).All(other => other.HasLeft) : HasLeft) ? DecidedByLeaving : 0,
        };

    /// <summary>Sends a message over the fight link, if there is one, once what it tells of has happened.</summary>
    public void Send(ProtocolId id, object? message = null)
    {
        if (Link is { } link && ReplyFrame.Of(id, message) is var frame)
            Call.Current!.AfterCommit(() => link.Send(frame));
    }
}
