namespace Fernreach.Client.Core.Singletons;

/// <summary>Which way the player faces in a view from the side.</summary>
public enum PlayerTowards
{
    PLAYER_LEFT,
    PLAYER_RIGHT,
}
