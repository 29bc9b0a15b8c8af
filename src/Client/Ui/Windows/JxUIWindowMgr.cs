namespace Fernreach.Client.Ui.Windows;

/// <summary>Keeps the stack of full-screen windows, of which only the top one is shown. Its object is off while there are none.</summary>
public partial class JxUIWindowMgr : Component
{
    private const float EmptyAnnouncementDelay = 0.001f;

    /// <summary>The window on top.</summary>
    public static JxWindowID m_staCurrWindowId;

    [Bound]
    public Camera m_camera = null!;

    [Bound]
    public SceneObject m_childRootTrans = null!;

    private readonly JxStack<JxUIWindow> m_wndStack = new();

    public static JxUIWindowMgr? SharedInstance { get; private set; }

    /// <summary>Null for a window that cannot be opened by its id alone.</summary>
    public static string? TemplateOf(JxWindowID winId) => m_UIPrefabPath.GetValueOrDefault(winId);

    [Unused]
    public static bool HasTemplate(JxWindowID winId) => TemplateOf(winId) is { } path && Templates.Find(path) != null;

    /// <summary>Opens a window from its own template; null when it was refused or could not be made.</summary>
    public static SceneObject? CreateWindow(JxWindowID winId)
    {
        if (NeedExtraResources.Contains(winId) && JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
            return null;
        if (!m_UIPrefabPath.TryGetValue(winId, out string? template))
        {
            Log.Error($"The window {winId} has no template in the catalogue.");
            return null;
        }
        if (ResourceMgr.CreateUiPrefab(template) is { } window)
        {
            window.Name = template[(template.LastIndexOf('/') + 1)..];
            if (CreateWindow(winId, window))
                return window;
            window.Destroy();
        }
        Log.Error($"The window {winId} cannot be opened.");
        return null;
    }

    /// <summary>Opens an object that the caller has made as the window of an id.</summary>
    public static bool CreateWindow(JxWindowID wndID, SceneObject? go)
    {
        if (SharedInstance is not { } manager)
            return false;
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CREATE);
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CREATE_STOP, (int)wndID);
        return manager._CreateWindow((int)wndID, go);
    }

    /// <summary>Opens a template of the caller's choice, which must carry a <see cref="JxUIWindow"/>.</summary>
    public static JxUIWindow? CreateWindow(JxWindowID winId, string winName)
    {
        if (ResourceMgr.CreateUiPrefab(winName) is not { } go)
            return null;
        var window = go.Get<JxUIWindow>();
        if (window == null)
            JxStringUtils.LogError($"The window {winId} cannot be opened, as the template {winName} is not one.");
        else if (CreateWindow(winId, go))
            return window;
        go.Destroy();
        return null;
    }

    public static void CloseWindow(JxWindowID wndID) => SharedInstance?._CloseWindow((int)wndID);

    public bool IsEmpty() => m_wndStack.IsEmpty();

    public bool _CreateWindow(int wndID, SceneObject? go)
    {
        if (go == null)
            return false;
        // What the old window takes back as it goes must not reach the new one, so it goes at once.
        m_wndStack.GetDataList().Find(open => open.m_wndID == wndID).OrNull()?.Object.SetActive(false);
        _CloseWindow(wndID);
        var window = go.GetOrAdd<JxUIWindow>();
        Object.SetActive(!WorldWindows.AreHidden);
        go.SetActive(true);
        go.AttachTo(m_childRootTrans);
        // Whoever asks what is open must hear of every window, framed or not.
        go.GetOrAdd<WindowFrame>();
        ShowTop(false);
        window.m_wndID = wndID;
        m_wndStack.Push(window);
        m_staCurrWindowId = (JxWindowID)wndID;
        AnnounceSurroundings();
        return true;
    }

    public void _CloseWindow(int wndID)
    {
        int position = m_wndStack.GetDataList().FindIndex(window => window.m_wndID == wndID);
        if (position >= 0)
            CloseAt(position);
        if (IsEmpty())
            Object.SetActive(false);
        AnnounceSurroundings();
    }

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        SharedInstance = this;
        this.WhileAlive.Add(JxMacro.CST_UIWINDOW_CLOSE_ALL, CloseAll)
            .Add<bool>(JxMacro.CST_UIWINDOW_VISABLE, SetVisable)
            .Add<bool>(JxMacro.CST_UIWINDOW_HIDE_TOP_WINDOW, HideTopWindow);
        Messenger.MarkAsPermanent(JxMacro.CST_UIWINDOW_CLOSE_ALL);
        Messenger.MarkAsPermanent(JxMacro.CST_UIWINDOW_VISABLE);
        Messenger.MarkAsPermanent(JxMacro.CST_UIWINDOW_HIDE_TOP_WINDOW);
        JxUISystem.Instance.Init(m_childRootTrans);
        Object.SetActive(false);
    }

    protected override void OnStart() => JxAppManager.SetCameraViewportRect(m_camera);

    protected override void OnAppFocus(bool focused) => Messenger.Broadcast(JxMacro.E_FOCUS, focused);

    protected override void OnDestroy() => SharedInstance = null;

    /// <summary>Tells the currency bar and the world camera whether the window on top wants them.</summary>
    private static void AnnounceSurroundings()
    {
        Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, IsHideCurrencyBar(m_staCurrWindowId));
        Messenger.Broadcast(JxMacro.E_ACTIVE_SCENE_CAMERA, !IsHideSceneCamera(m_staCurrWindowId));
    }

    private void CloseAt(int position)
    {
        var window = m_wndStack.GetDataList()[position];
        bool wasOnTop = position == m_wndStack.GetStackSize() - 1;
        m_wndStack.Remove(position);
        if (window != null)
        {
            // Or what it takes back as it closes would come after what the next one asks for as it returns.
            window.Object.SetActive(false);
            window.Object.Destroy();
            Messenger.Broadcast(JxMacro.ShowBeforeOpeningWindow, window.m_wndID);
        }
        if (IsEmpty())
        {
            m_staCurrWindowId = JxWindowID.E_WINDOW_ID_MAX;
            CallLater(DelayToSendTutorialMsg, EmptyAnnouncementDelay);
        }
        else if (wasOnTop)
            HideTopWindow(false);
        window!.Closed?.Invoke();
    }

    private void DelayToSendTutorialMsg()
    {
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_EMPTY_BY_CLOSE);
        Messenger.Broadcast<JxTutorialInfo?>(JxMacro.CST_FINISHED_TUTORIAL, null);
        Messenger.Broadcast(JxMacro.CST_FINISHED_WEAK_TUTORIAL, true);
    }

    private void CloseAll()
    {
        JxUIWindow[] windows = [.. m_wndStack.GetDataList()];
        m_wndStack.Clear();
        m_staCurrWindowId = JxWindowID.E_WINDOW_ID_MAX;
        foreach (var window in windows)
        {
            window.Closed?.Invoke();
            window.OrNull()?.Object.DestroyNow();
        }
        AnnounceSurroundings();
    }

    private void SetVisable(bool visable)
    {
        if (!visable || !IsEmpty() && !WorldWindows.AreHidden)
            Object.SetActive(visable);
    }

    private void HideTopWindow(bool hide)
    {
        if (!hide && !IsEmpty())
            m_staCurrWindowId = (JxWindowID)m_wndStack.GetTop().m_wndID;
        ShowTop(!hide);
    }

    private void ShowTop(bool shown)
    {
        if (!IsEmpty())
            m_wndStack.GetTop().OrNull()?.Object.SetActive(shown);
    }
}
