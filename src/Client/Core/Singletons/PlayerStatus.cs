namespace Fernreach.Client.Core.Singletons;

/// <summary>What the player is doing in a view from the side.</summary>
public enum PlayerStatus
{
    PLAYER_IDLE,
}
