namespace Fernreach.Harness;

public sealed partial class Game
{
    private const float SignInPatience = 60f;

    /// <summary>
    /// Takes a booted client through the login screen as <see cref="Name"/> with <see cref="Password"/>, and waits
    /// until the player is in the world.
    /// </summary>
    public Game SignIn() => LogIn(Name, Password).Click("StartBtn").WaitForEntry();

    /// <summary>Fills in the account panel and confirms it.</summary>
    public Game LogIn(string name, string password) =>
        WaitFor("LoginPanel/UserName", SignInPatience)
            .Run(() =>
            {
                Scene.Find("LoginPanel/UserName")!.Require<TextInput>().Text = name;
                Scene.Find("LoginPanel/Password")!.Require<TextInput>().Text = password;
            })
            .Click("LoginPanel/ConfirmBtn");

    /// <summary>Waits until the player's data has arrived, and any scene that it leads to has been loaded.</summary>
    public Game WaitForEntry() =>
        WaitFor(() => JxAppManager.m_staHadLogined && !HttpMgr.IsBusy, seconds: SignInPatience)
            .Step()
            .WaitFor(() => !HttpMgr.IsBusy && Scene.Find<AsyncLoadingScene>() == null, seconds: SignInPatience);
}
