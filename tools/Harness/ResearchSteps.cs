namespace Fernreach.Harness;

public static class ResearchSteps
{
    /// <summary>Goes from the main screen to a tab of the research hall.</summary>
    public static Game OpenResearch(this Game game, string tab = "Slates") =>
        game.Click("6_StudyBtn").Click(tab).Pass(0.5f);
}
