namespace Fernreach.Harness;

public static class TutorialSteps
{
    /// <summary>Arranges a save for a journey that finds its own way.</summary>
    public static void Unguided(Player player) => player.Get<Guidance>().State.SkipsTutorials = true;
}
