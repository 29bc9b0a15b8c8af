namespace Fernreach.Dev.Gallery.App;

/// <summary>What the player sees around the game: loading, downloads and the platform's dialogs.</summary>
public static class AppGallery
{
    [Shown(GalleryStart.Booted, Seconds = 0.1f)]
    public static void Loading(Game game) => game.AtLoginScene().Run(JxAppManager.GobackToLoginWindow);

    [Shown(GalleryStart.Booted, Seconds = 0.4f, HidesTexts = true)]
    public static void Transition(Game game) =>
        game.AtLoginScene().Run(() => JxAppManager.v_Instance.StartRoutine(AsyncLoadingScene.DelayTansfer));

    [Shown(GalleryStart.Booted)]
    public static void Payment(Game game) =>
        game.AtLoginScene().Run(() => JxAndroidSdkMgr.SdkAsyncRecharge("1", "1", "5", "token|10", false));

    [Shown(GalleryStart.Booted)]
    public static void Leaving(Game game) => game.AtLoginScene().Press(Key.Escape);

    [Shown(GalleryStart.Booted, Seconds = 0.5f)]
    public static void ExtraDownload(Game game) =>
        game.AtLoginScene()
            .Run(() =>
            {
                JxExternalResDownloadWindow.Create(
                    new VersionSmallWSC { res = { new VersionItem { url = "http://127.0.0.1:1/extra-1.zip" } } },
                    null
                );
                KeepPreparing();
            });

    [Shown(GalleryStart.Booted, Seconds = 0.5f)]
    public static void ResourceUpdate(Game game) =>
        game.AtLoginScene()
            .Run(() =>
            {
                InPlaceOfTheForm<JxUpdateResPanel>()
                    .StartUpdateRes(
                        new VersionWSC { res = { new VersionItem { url = "http://127.0.0.1:1/update-2.zip" } } }
                    );
                KeepPreparing();
            });

    [Shown(GalleryStart.Booted)]
    public static void FirstUnpacking(Game game) =>
        game.AtLoginScene().Run(() => InPlaceOfTheForm<JxUnzipInnerResource>().SetActive(true));

    /// <summary>There is no server to download from, and a download that was told to stop does not report that.</summary>
    private static void KeepPreparing() => DownloadMgr.mStaForceToQuit = true;

    private static T InPlaceOfTheForm<T>()
        where T : Component
    {
        var login = Scene.Find<JxLoginWindow>()!;
        login.Object.Find("Camera/LoginPanel")!.SetActive(false);
        return login.GetInChildren<T>(includeInactive: true)!;
    }
}
