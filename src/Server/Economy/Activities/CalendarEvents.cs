namespace Fernreach.Server.Economy.Activities;

/// <summary>Who is shown an activity. Each audience lies within the one before it.</summary>
public enum Audience
{
    /// <summary>Those who have beaten Farmhand Bram.</summary>
    Settled,

    /// <summary>Those who have also left the last tutorial behind: the wheels, rankings and paid offers are theirs.</summary>
    Seasoned,
}

/// <summary>Raised once for each audience when the player comes to belong to it, in an older save at the next login.</summary>
public sealed record AudienceJoined(Audience Audience) : GameEvent;

/// <summary>The player is seen for the first time in a round, and its <see cref="RoundEnded"/> is now due.</summary>
public sealed record RoundBegan(Round Round) : GameEvent;

/// <summary>Raised once on each player who took part in a round, online or not. The next round has begun by then.</summary>
[Stored("round-ended"), ByCalendar]
public sealed record RoundEnded(int Number) : Deadline;

/// <summary>The player has paid crystals for something.</summary>
public sealed record CrystalsSpent(int Count) : GameEvent;

/// <summary>The player has summoned so many times at the temple.</summary>
public sealed record Summoned(int Times) : GameEvent;
