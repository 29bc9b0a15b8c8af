namespace Fernreach.Client.App;

/// <summary>
/// The application object. It is made by the first scene and lives until the process ends: it starts the game up, holds
/// the global flags and settings, and applies every server message to the stores before any window sees it.
/// </summary>
public partial class JxAppManager : Component
{
    public const string FirstSceneName = "main";
    public const string LoginSceneName = "LoginWindow";

    /// <summary>As <c>Directory.Build.props</c> has it.</summary>
    public static readonly string CST_GAME_VERSION = typeof(JxAppManager).Assembly.GetName().Version!.ToString(3);

    public static int m_staResVersion = 1;

    /// <summary>A game session is running.</summary>
    public static bool m_staHadLogined;
    public static bool m_isCheckingFunctionSwitch;
    public static bool m_staIsApCheck;

    /// <summary>The real time at which the player's data last arrived.</summary>
    public static float PlayerLoginTime;

    /// <summary>Asks the login scene to log the account in again by itself.</summary>
    public static bool m_needAutoRelogin;
    public static bool m_needAutoLoginGameServer;
    public static bool m_isCreateRole;
    public static bool m_staIsFirstBattle;

    /// <summary>The second version of the game is chosen.</summary>
    public static bool m_staCurrEnterDeluxeVer;

    /// <summary>How to reach customer service, as the login server words it.</summary>
    public static string? m_serviceContent;

    /// <summary>The seconds left of the guild war.</summary>
    public static int m_gulidOverTime;

    public BagMaxContent? m_Computerdata;

    private TimeCallback? m_fixedCallback;
    private float _lastFixedCallTime = Clock.UnscaledTime;
    private bool isFirstEnterGame = true;

    public static JxAppManager v_Instance { get; private set; } = null!;

    /// <summary>True from the arrival of the player's data until the first VIP record after it.</summary>
    public bool GetFirstEnterGame => isFirstEnterGame;

    /// <summary>The folder of the player's own files: preferences, unpacked and downloaded resources.</summary>
    public static string GetDataPath() => Engine.Devices.App.DataFolder;

    /// <summary>The application package.</summary>
    public static string GetInnerDataPath() => Installation.PackageFile;

    public static string GetLoginWindowSceneName() => LoginSceneName;

    /// <summary>Whether the game shows its reduced, neutral face for a store's review.</summary>
    public static bool IsApCheck() => m_staIsApCheck && JxAndroidSdkMgr.IsResNeedSwitch();

    public static void SetForApCheck(bool yes) => m_staIsApCheck = yes && JxAndroidSdkMgr.IsResNeedSwitch();

    /// <summary>The suffix of the templates that replace the ordinary ones in review mode or with substitute models.</summary>
    public static string GetPrefabReviewAffix()
    {
        var config = JxPlatformDataMgr.SharedInstance;
        if (IsApCheck() && config.GetReviewUiType() != 0)
            return "_" + config.GetReviewUiType();
        return config.IsFakeModel() ? "_2" : "";
    }

    public static void SetBallTexForReview(SceneObject go) =>
        JxGameUtils.ReplacePetball(go, "Texture/Character/RB_Other_PetBall_01");

    /// <summary>The portrait that every player has in review mode.</summary>
    public static string GetReviewPortrait() => "3";

    public static void GobackToLoginWindow()
    {
        Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);
        // Whoever leaves a server that closes may sign in to another, which is not to throw them out.
        v_Instance.StopServerCountDown();
        JxSceneDataMgr.CancelPendingLoad();
        Attention.ForgetPlayer();
        v_Instance.StopRoutine(LoadLoginScene);
        v_Instance.StartRoutine(LoadLoginScene);
    }

    public static void GobackToLoginWindowAndLogoutSDK()
    {
        JxAndroidSdkMgr.SdkLogout();
        JxStatisticsSdk.Logout();
        m_needAutoRelogin = true;
        GobackToLoginWindow();
    }

    /// <summary>Reclaims what the last scene left behind, without holding up the frame.</summary>
    public static void ReleaseUnusedMem() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);

    public static int GetPlayGameTime() => (int)(Clock.RealTime - PlayerLoginTime);

    /// <summary>A capacity; 0 until the server has told them.</summary>
    public int GetMaxContent(UpperLimitType limitType) =>
        limitType switch
        {
            UpperLimitType.Bag => m_Computerdata?.bagContent,
            UpperLimitType.SingleItem => m_Computerdata?.bagSingleContent,
            UpperLimitType.Computer => m_Computerdata?.cardBagContent,
            UpperLimitType.Hatch => m_Computerdata?.hatchContent,
            _ => null,
        } ?? 0;

    public void AddFixedCallback(TimeCallback? cb) => m_fixedCallback += cb;

    protected override void OnEnable() => ResumeGulidTime();

    protected override void OnFixedStep() => RunFixedCallbacks();

    // A game that stands still makes no fixed steps, but real time goes on.
    protected override void OnUpdate()
    {
        Attention.Watch();
        if (Clock.TimeScale == 0f)
            RunFixedCallbacks();
    }

    // A map that is already being loaded cannot be called off, and the loading screen refuses another scene meanwhile.
    private static IEnumerator LoadLoginScene()
    {
        while (AsyncLoadingScene.mStaIsLoadingNow && AsyncLoadingScene.CurrentLoadScene != LoginSceneName)
            yield return null;
        AsyncLoadingScene.LoadingScene(LoginSceneName);
    }

    /// <summary>Hands on the real time since the last call, however many fixed steps a frame has.</summary>
    private void RunFixedCallbacks()
    {
        var elapsed = Clock.UnscaledTime - _lastFixedCallTime;
        _lastFixedCallTime = Clock.UnscaledTime;
        m_fixedCallback?.Invoke(elapsed);
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => m_staHadLogined = false;
}
