namespace Fernreach.Client.World.Actors;

/// <summary>What an actor of the world is doing.</summary>
public enum CharacterState
{
    IDLE,
    JOYSTICKRUN,
    WALK,
    BATTLE,
    DIALOG,
    PATHFINDING,
    BACKING,
    TRANSMIT,
    CRUISE,
    TEAM,
    CHARACTERCENTRE,
}
