namespace Fernreach.Server.Modes.Pvp;

/// <summary>
/// A way to fight live: who may enter with which team, and what a result pays. A <see cref="Feature"/> implements it,
/// so each member speaks for that feature's player.
/// </summary>
public interface IMatchMode
{
    /// <summary>The type under which a match request (1901) asks for this mode; null if it has a way in of its own.</summary>
    int? MatchType => null;

    /// <summary>Only searches of the same pool meet, such as those for one hall.</summary>
    int Pool => 0;

    /// <summary>Takes a request away from the mode that its type names, where two modes share a type.</summary>
    bool Claims(PVPRequestMatchCS request) => false;

    /// <summary>True if the player has to wait, and has been told so in the mode's own way; no search then begins.</summary>
    bool PutsOff() => false;

    /// <summary>The seats of a match, its simulated players' conduct and its end. Each match gets a new one.</summary>
    Referee NewReferee() => new DuelReferee();

    /// <summary>
    /// Refuses a player who may not fight now, or presents their team (see <see cref="Matchmaking.Present"/>). Nothing
    /// is charged here, as a search may be withdrawn and a match be void.
    /// </summary>
    PVPPlayer Enter();

    /// <summary>Asked of a simulated player: the team that it would field in a match with this person, or null.</summary>
    PVPPlayer? StandIn(Player person, PVPPlayer entry);

    /// <summary>Takes the try, pays and pushes the result. Called once for each seat, simulated ones included.</summary>
    void Settle(Match match, Seat seat);

    /// <summary>The match did not count. The client is told so already.</summary>
    void Annul(Match match, Seat seat) { }
}
