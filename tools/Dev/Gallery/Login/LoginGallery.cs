/*
 * Walks through the login from a booted game. TakeQuickAccount is the common way past the account
 * panel; after it comes a notice, which "Got it" closes, and then the start screen with its
 * servers, versions and Start button. Opening, OpeningAtNight and Professor share one route and
 * differ in how many seconds they run. Advert is the exception in its start: it shows its notice
 * to a player who is already on foot.
 */
namespace Fernreach.Dev.Gallery.Login;

/// <summary>The login scene, from the account panel to a new hero.</summary>
public static class LoginGallery
{
    [Shown(GalleryStart.Booted)]
    public static void Account(Game game) => game.WaitFor("Quick start");

    [Shown(GalleryStart.Booted)]
    public static void Register(Game game) => game.Click("Create an account");

    [Shown(GalleryStart.Booted)]
    public static void AgeAdvice(Game game) => game.WaitFor("Quick start").Click("Age advice");

    [Shown(GalleryStart.Booted)]
    public static void Notice(Game game) => TakeQuickAccount(game).WaitFor("Got it");

    [Shown(GalleryStart.Booted)]
    public static void Start(Game game) => TakeQuickAccount(game).Click("Got it");

    [Shown(GalleryStart.Booted)]
    public static void Servers(Game game)
    {
        // The realm is added before the account is taken, so the server already has it when the
        // player signs in and opens the list.
        game.Server.Options.Realms.Add(new(9, "Mistfall") { Maintenance = "Back at noon." });
        TakeQuickAccount(game).Click("Got it").Click("Change");
    }

    [Shown(GalleryStart.Booted)]
    public static void Versions(Game game) => TakeQuickAccount(game).Click("Got it").Click("SwitchVerBtn");

    [Shown(GalleryStart.Booted)]
    public static void Creation(Game game) =>
        TakeQuickAccount(game).Click("Got it").Click("Start").SkipOpening().Click("Girl");

    /// <summary>
    /// Reports resource version "0" before Start is clicked. Unlike in Creation, no opening is
    /// skipped afterwards, and the name panel can be used at once.
    /// </summary>
    [Shown(GalleryStart.Booted)]
    public static void PlainCreation(Game game) =>
        TakeQuickAccount(game)
            .Click("Got it")
            .Run(() => Scene.Find<JxAndroidSdkMgr>()!.ResVersionNotify("0"))
            .Click("Start")
            .Click("PrintNamePanel/RandomBtn");

    /// <summary>
    /// Sets the dialogue up by hand once the opening is skipped: the name panel is hidden, the
    /// animation and its skip button are shown, and the routine is started. The five seconds give
    /// that routine time to get under way.
    /// </summary>
    [Shown(GalleryStart.Booted, Seconds = 5f)]
    public static void CreationDialogue(Game game) =>
        TakeQuickAccount(game)
            .Click("Got it")
            .Click("Start")
            .SkipOpening()
            .Run(() =>
            {
                var scene = CreationRuleMgr.GetInstance()!;
                scene.m_InputNamePanel.SetActive(false);
                scene.Object.FindDeep("AnimationOne")!.SetActive(true);
                scene.Object.FindDeep("OneSkipBtn")!.SetActive(true);
                scene.StartRoutine(scene.PlayerAnAction);
            });

    [Shown(GalleryStart.Booted)]
    public static void Privacy(Game game) =>
        game.WaitFor("Quick start").Run(() => JxPrivacyWindow.Create(null, JxPrivacyWindow.PrivacyPolicy));

    [Shown]
    public static void Advert(Game game) => game.OnFoot().Run(ShowAdvert).WaitFor("Got it");

    /// <summary>A replay still remembers the player before, and the game asks whether to replace them.</summary>
    private static Game TakeQuickAccount(Game game)
    {
        // The question about the player before takes a moment to come up, so the game is stepped
        // on before Sees looks for it. If it is not there, the game is returned as it stands.
        game.Click("Quick start").Step(10);
        return game.Sees("New account") ? game.Click("New account") : game;
    }

    private static void ShowAdvert()
    {
        // The list is filled before the window is created, so the window has a notice to show when
        // it opens.
        JxNoticeWindowData
            .GetInstance()
            .SetNoticeList([new() { url = "4101", desplayType = JxNoticesWindow.PlainNotice }]);
        JxNoticesWindow.Create();
    }

    [Shown(GalleryStart.Booted, Seconds = 2.3f)]
    public static void Opening(Game game) => PlayOpening(game);

    [Shown(GalleryStart.Booted, Seconds = 19f)]
    public static void OpeningAtNight(Game game) => PlayOpening(game);

    [Shown(GalleryStart.Booted, Seconds = 28f)]
    public static void Professor(Game game) => PlayOpening(game);

    /// <summary>
    /// Stops at Start without SkipOpening, so the opening plays on for the seconds each scene asks
    /// for.
    /// </summary>
    private static void PlayOpening(Game game) => TakeQuickAccount(game).Click("Got it").Click("Start");
}
