namespace Fernreach.Harness;

public sealed partial class Game
{
    /// <summary>
    /// Takes a booted client through the login screen as <see cref="Name"/> with <see cref="Password"/>, and waits
    /// until the player is in the world.
    /// </summary>
    public Game SignIn() => Pending.Feature(this);
}
