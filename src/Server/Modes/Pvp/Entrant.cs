namespace Fernreach.Server.Modes.Pvp;

/// <summary>Someone who is about to take a seat, with the team that they bring.</summary>
public sealed record Entrant(PVPPlayer Entry, bool IsSimulated)
{
    public int PlayerId => Entry.playerId;
}
