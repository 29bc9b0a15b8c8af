namespace Fernreach.Harness;

/// <summary>A sandbox has no simulated players unless a journey asks for them.</summary>
public static class BotSteps
{
    /// <summary>Fills the first realm with bots, which then act as the clock goes on. It may come before the boot or later.</summary>
    public static Game WithBots(this Game game)
    {
        game.Server.Options.HasBots = true;
        game.Server.Dispatcher.LetBotsCatchUp();
        return game;
    }
}
