namespace Fernreach.Harness;

public static class ResearchSteps
{
    /// <summary>Opens a tab of the research hall, also for a player whose main screen does not have its button yet.</summary>
    public static Game OpenResearch(this Game game, string tab = "Slates") =>
        game.Run(() => JxUISystem.Instance.ShowUI("JxResearch")).Click(tab).Pass(0.5f);
}
