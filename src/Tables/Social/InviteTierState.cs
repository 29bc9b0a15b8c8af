namespace Fernreach.Tables.Social;

/// <summary>How far a reward for inviting others has come.</summary>
public enum InviteTierState
{
    Claimable = 1,
    NotReached = 2,
    Claimed = 3,
}
