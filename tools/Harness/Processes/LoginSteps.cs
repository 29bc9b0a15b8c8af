namespace Fernreach.Harness.Processes;

/// <summary>The way of a <see cref="GameProcess"/> through the login scene.</summary>
public static class LoginSteps
{
    /// <summary>What is tapped on sight, once the account is settled.</summary>
    private static readonly string[] Onwards = ["Got it", "StartBtn", "LoginOpening/SkipBtn", "Set out"];

    public static bool IsInWorld(this GameProcess game) =>
        game.Read(() =>
            JxAppManager.m_staHadLogined
            && !HttpMgr.IsBusy
            && !AsyncLoadingScene.mStaIsLoadingNow
            && Scene.Name != JxAppManager.LoginSceneName
        );

    /// <summary>Types in an account that this client has not seen before, and enters the world with it.</summary>
    public static void SignIn(this GameProcess game, string name, string password)
    {
        game.Fill("LoginPanel/UserName", name);
        game.Fill("LoginPanel/Password", password);
        game.EnterWorld();
    }

    /// <summary>Logs in with the remembered account, or makes one, and makes a character if it has none.</summary>
    /// <param name="glance">Called before every step.</param>
    public static void EnterWorld(this GameProcess game, Action? glance = null)
    {
        game.WaitFor("LoginPanel/ConfirmBtn");
        game.WaitUntil(Step, "the way into the world");

        bool Step()
        {
            glance?.Invoke();
            var isKnown = game.Read(() => Scene.Find("LoginPanel/UserName")?.Require<TextInput>().Text is [_, ..]);
            string[] targets = [isKnown ? "LoginPanel/ConfirmBtn" : "Quick start", .. Onwards];
            if (!game.Read(() => HttpMgr.IsBusy) && targets.FirstOrDefault(game.CanClick) is { } target)
                game.Click(target);
            return game.IsInWorld();
        }
    }
}
