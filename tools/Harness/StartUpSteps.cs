namespace Fernreach.Harness;

/// <summary>Steps through the client's start-up.</summary>
public static class StartUpSteps
{
    /// <summary>Waits until the first scene has given way to the login scene and a first run has unpacked its files.</summary>
    public static Game AtLoginScene(this Game game) =>
        game.WaitFor(() => Scene.Name == JxAppManager.LoginSceneName)
            .Step(2)
            .WaitFor(() => Scene.Find<JxUnzipInnerResource>() == null);

    /// <summary>Takes a quick account, reads the notice and starts on the offered server.</summary>
    public static Game QuickStart(this Game game) => game.Click("Quick start").Click("Got it").Click("StartBtn");

    /// <summary>The same where another account is remembered.</summary>
    public static Game QuickStartAnew(this Game game) =>
        game.Click("Quick start").Click("New account").Click("Got it").Click("StartBtn");

    /// <summary>Goes on to the choice of a hero, where the first start on a server has led to the opening.</summary>
    public static Game SkipOpening(this Game game) => game.Click("LoginOpening/SkipBtn").WaitFor("Who is setting out?");
}
