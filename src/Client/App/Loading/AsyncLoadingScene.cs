namespace Fernreach.Client.App.Loading;

/// <summary>The loading screen, through which every change of scene after start-up goes.</summary>
public class AsyncLoadingScene : Component
{
    private const string WorldScenePrefix = "11";
    private const int TipCount = 4;
    private const float LeastShownProgress = 0.05f;
    private const float PauseBeforeTransition = 0.25f;
    private const float TransitionSeconds = 2f;

    private static string m_staSceneName = "";
    private static bool m_isLoadingTileMapScene;
    private static bool m_isPlayAnimation;

    [Bound]
    private Label mTipLabel = null!;

    [Bound]
    private Slider m_loadingPercent = null!;

    [Bound]
    private Label m_percentLabel = null!;

    [Bound]
    private Picture m_bgTex = null!;

    private SceneLoad? m_async;

    /// <summary>The scene that is being loaded, or was loaded last.</summary>
    public static string CurrentLoadScene => m_staSceneName;

    public static bool mStaIsLoadingNow { get; private set; }

    /// <summary>The scenes that even a small package holds.</summary>
    public static List<string> GetMapName() =>
        [
            JxAppManager.LoginSceneName,
            .. Enumerable.Range(110600001, 7).Concat(Enumerable.Range(110700001, 9)).Select(id => $"{id}"),
        ];

    /// <param name="isLoadTileMap">The scene counts as ready only once its tile map is.</param>
    /// <param name="isloginFlash">Ends with the transition effect.</param>
    /// <returns>The loading window; null while another load runs or the scene's resources are not downloaded.</returns>
    public static SceneObject? LoadingScene(string name, bool isLoadTileMap = false, bool isloginFlash = false)
    {
        if (
            !GetMapName().Contains(name) && JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload()
            || mStaIsLoadingNow
        )
            return null;
        GamePoolsMgr.instance.DeleteMapTilePools();
        SceneScan.Instance.OrNull()?.DestroyCache();
        JxSceneMgr.ClearAllObjects();
        (m_staSceneName, m_isLoadingTileMapScene, m_isPlayAnimation) = (name, isLoadTileMap, isloginFlash);
        var window = ResourceMgr.CreateUiPrefab("LoadingSceneWindow");
        window?.Position = new Vector3(-999f);
        return window;
    }

    public static IEnumerator DelayTansfer()
    {
        var transition = ResourceMgr.CreateUiPrefab("TransitionUIWindowRoot_Queen");
        yield return Wait.Seconds(TransitionSeconds);
        JxUtils.DestroyGo(transition);
    }

    protected override void OnCreate()
    {
        JxAppManager.SetCameraViewportRect(GetInChildren<Camera>());
        Object.KeepAcrossScenes();
        m_bgTex.Texture = JxFileUtils.CreateInnerTextureFromFile(JxSdkMgr.GetLoadingFileName() + ".jpg", true);
        if (!JxAppManager.IsApCheck())
            return;

        // Only without the background does the plain picture behind it show.
        if (JxFileUtils.CreateInnerTextureFromFile("inner_login_bg.jpg", false) is { } plain)
            Object.Child<Picture>("Camera/Panel/EmptyBgTexture").Texture = plain;
        m_loadingPercent.SetActive(false);
        m_bgTex.SetActive(false);
        m_percentLabel.Enabled = false;
    }

    protected override void OnEnable() => mStaIsLoadingNow = true;

    protected override void OnStart()
    {
        mTipLabel.Text = Localization.Get("LOADING_SCENE_TIP_" + Rng.Range(1, TipCount + 1));
        StartRoutine(Load);
        StartRoutine(ShowProgress);
    }

    protected override void OnDisable()
    {
        mStaIsLoadingNow = false;
        StopAllRoutines();
        // Two collections age the new map now, while the player is waiting anyway, and not in the middle of play. A full one
        // would make the small ones after it last twice as long.
        GC.Collect(1);
        GC.Collect(1);
    }

    private IEnumerator Load()
    {
        yield return null;
        JxAppManager.ReleaseUnusedMem();
        yield return null;
        m_async = Scene.LoadInBackground(CurrentLoadScene);
    }

    private IEnumerator ShowProgress()
    {
        while (m_async is not { IsDone: true })
        {
            Show(Math.Max(m_async?.Progress ?? 0f, LeastShownProgress));
            yield return null;
        }
        Show(1f);
        // A listener that throws must not leave the player behind the loading screen.
        Log.Guard(() => Messenger.Broadcast(JxMacro.CST_LOAD_SCENE_FINISH), this);

        var needsTileMap =
            m_isLoadingTileMapScene || CurrentLoadScene.StartsWith(WorldScenePrefix, StringComparison.Ordinal);
        while (needsTileMap && !RbMapDataMgr.MapLoadOk)
            yield return null;
        Log.Guard(() => Messenger.Broadcast(JxMacro.CST_SWITCH_SCENE_FINISH), this);

        if (m_isPlayAnimation)
        {
            yield return Wait.Seconds(PauseBeforeTransition);
            JxAppManager.v_Instance.StartRoutine(DelayTansfer);
            yield return null;
        }
        Object.Destroy();
    }

    private void Show(float progress) =>
        (m_loadingPercent.Value, m_percentLabel.Text) = (progress, $"{(int)(progress * 100)}%");
}
