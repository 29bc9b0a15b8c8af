namespace Fernreach.Client.App;

/// <summary>Starts the client. The desktop and the test harness both come in here and then run frames.</summary>
public static class GameBoot
{
    /// <summary>
    /// Builds the first scenes, on any thread. Until it returns, no other may use preferences, texts, widgets or the client.
    /// </summary>
    public static void Prepare()
    {
        Task.Run(PlayerStores.Find);
        WidgetAssets.Install();
        foreach (string scene in new[] { JxAppManager.FirstSceneName, JxAppManager.LoginSceneName })
            Scene.Source?.Invoke(scene);
    }

    /// <summary>Call once, after the host has set the data folder and the clock.</summary>
    /// <param name="serverUrl">The login server's base address.</param>
    /// <param name="platformSettings">Lines of the channel's configuration that replace the stand-in's, such as "smallPackage = true".</param>
    public static void Start(string serverUrl, string platformSettings = "")
    {
        Directory.CreateDirectory(JxAppManager.GetDataPath());
        WidgetAssets.Install();
        WidgetAssets.EnsureTexts();
        Device.Platform = DevicePlatform.Android;
        JxAndroidSdkMgr.currentActivity = new PhonePlatform(serverUrl.TrimEnd('/'), platformSettings);
        JxFileUtils.TableUnreadable += trouble => GameLoop.Post(() => JxLoginWindow.ReportUnreadable(trouble));
        PlayLog.Begin();
        Pointer.Refused += JxPopupWindow.ShowPopupWindow;
        Scene.Load(JxAppManager.FirstSceneName);
    }
}
