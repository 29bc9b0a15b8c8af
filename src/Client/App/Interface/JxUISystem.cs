using static Fernreach.Client.Ui.Windows.JxWindowID;

namespace Fernreach.Client.App.Interface;

/// <summary>Opens the windows that are known by name and drives their managers. The windows go on the ordinary stack.</summary>
public partial class JxUISystem : JxSingleton<JxUISystem>
{
    private const string HolderName = "JxUISystem";
    private const string ShopName = "JxShop";

    /// <summary>The windows that are known by name: by that of their template, but for the last.</summary>
    private static readonly Dictionary<JxWindowID, string> m_UIPrefabPath = new[]
    {
        E_WINDOW_ID_ARENA,
        E_WINDOW_ID_ARENACHART,
        E_WINDOW_ID_SHOP,
        E_WINDOW_ID_LIGHTTEMPLE,
        E_WINDOW_ID_LOTTERYRESULT,
        E_WINDOW_ID_MAILBOX,
        E_WINDOW_ID_ACTIVITYING,
        E_WINDOW_ID_ACTIVITY,
        E_WINDOW_ID_FOURKINGS,
        E_WINDOW_ID_ENTERGAMEUI,
        E_WINDOW_ID_GUILD,
        E_WINDOW_ID_GUILDRank,
        E_WINDOW_ID_LUCKWHEEL,
        E_WINDOW_ID_SHOWELF,
        E_WINDOW_ID_GUILD_FRUITTER,
        E_WINDOW_ID_GUILD_GXRANK,
        E_WINDOW_ID_GUILD_PUTPET,
        E_WINDOW_ID_ROAD_LEARNMACHINE,
        E_WINDOW_ID_RECHARGERANK,
        E_WINDOW_ID_ROYALMATCH,
        E_WINDOW_ID_PVPEXPLAIN,
        E_WINDOW_ID_RESEARCH,
        E_WINDOW_ID_RECHARGESHOP,
    }
        .ToDictionary(id => id, id => JxUIWindowMgr.TemplateOf(id)!)
        .Append(new(E_WINDOW_ID_COINOREXPUI, "JxDupCoinOrExpWindow"))
        .ToDictionary();

    private static readonly string[] NeedExtraResources =
    [
        "JxRoyalMatch",
        "JxLightTemple",
        "JxluckWheel",
        "JxRechargeRank",
        "JxActivityIng",
    ];

    public readonly Dictionary<string, JxBaseUIMgr> uiMgrs = [];
    public readonly Dictionary<string, SceneObject> uiObjs = [];

    /// <summary>The names of the windows that were opened here and are still open.</summary>
    public readonly List<string> openingUI = [];

    /// <summary>The holder under which the named windows are.</summary>
    public SceneObject? parentTran;

    /// <summary>Where the holder itself is.</summary>
    public SceneObject? parentTranUp;
    public JxLotteryResultMgr m_JxLotteryResultMgr = null!;
    public JxLightTempleMgr m_JxLightTempleMgr = null!;
    public JxActivityMgr m_JxActivityMgr = null!;
    public JxActivityIngMgr m_JxActivityIngMgr = null!;
    public JxFourkingsMgr m_JxFourkingsMgr = null!;
    public JxluckWheelMgr m_JxluckWheelMgr = null!;

    /// <summary>Call once in the life of the process: a listener added twice would hear every reply twice.</summary>
    public void Init(SceneObject parent)
    {
        parentTran = parentTranUp = parent;
        parentTran = LoadUIPrefab(HolderName);
        parentTran?.SetActive(true);
        m_JxLotteryResultMgr = new();
        m_JxLightTempleMgr = new();
        m_JxActivityMgr = new();
        m_JxActivityIngMgr = new();
        m_JxFourkingsMgr = new();
        m_JxluckWheelMgr = new();
        m_bResp = true;
        new BusListeners().AddReplies(OnSystemShopResp).Add(JxMacro.CST_UIWINDOW_CLOSE_ALL, BackStart);
    }

    public void ShowUI(string uiName)
    {
        if (NeedExtraResources.Contains(uiName) && JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
            return;
        if (IdOf(uiName) is { } winId)
            F_ShowUI(winId);
    }

    public void F_ShowUI(JxWindowID winID)
    {
        if (!m_UIPrefabPath.TryGetValue(winID, out string? name))
        {
            Log.Error($"There is no template for the window {winID}, so it cannot open.");
            return;
        }
        if (!MayOpen(winID) || JxUIWindowMgr.CreateWindow(winID) is not { } window)
            return;
        window.SetActive(true);
        // The managers look for their windows under the holder.
        window.AttachTo(parentTran);
        if (winID == E_WINDOW_ID_PVPEXPLAIN)
            window.GetOrAdd<JxPvpExplain>();
        if (winID == E_WINDOW_ID_SHOP)
            JxSdkMgr.SubmitEvent(JxSdkMgr.CST_EVENT_NAME_BROWSE_MALL);
        openingUI.Add(name);
        window.Require<JxUIWindow>().Closed += () => OnWindowClosed(name);
        if (uiMgrs.TryGetValue(name, out var manager))
        {
            manager.Init();
            manager.Open();
        }
    }

    public void DelUI(string uiName)
    {
        openingUI.Remove(uiName);
        uiMgrs.GetValueOrDefault(uiName)?.Close();
        if (IdOf(uiName) is { } winId)
            F_DelUI(winId);
    }

    public void F_DelUI(JxWindowID winId)
    {
        if (!m_UIPrefabPath.TryGetValue(winId, out string? name))
        {
            Log.Error($"There is no template for the window {winId}, so it cannot close.");
            return;
        }
        uiObjs.Remove(name);
        JxUIWindowMgr.CloseWindow(winId);
        if (winId == E_WINDOW_ID_GUILD)
            ClosePopUpWindow("JxGuildTask");
    }

    /// <summary>The object of a template under the holder. It is loaded once, and starts hidden.</summary>
    public SceneObject? LoadUIPrefab(string uiName)
    {
        if (uiObjs.TryGetValue(uiName, out var known))
            return known;
        if (ResourceMgr.CreateUiPrefab(uiName) is not { } loaded)
            return null;
        loaded.AttachTo(parentTran ??= Scene.Find("UIWindowRoot/Camera/ChildRoot/" + HolderName));
        loaded.Name = uiName;
        loaded.SetActive(false);
        return uiObjs[uiName] = loaded;
    }

    /// <summary>Closes the lottery and activity windows.</summary>
    public void BackStart()
    {
        m_JxLotteryResultMgr.CloseUI();
        m_JxLightTempleMgr.CloseUI();
        m_JxActivityIngMgr.CloseActivityIngUI();
        m_JxActivityMgr.m_ActivityBack = null;
        m_JxActivityMgr.CloseUI();
        m_isRedTip = true;
    }

    /// <summary>Empties the registry on the way back to the login window.</summary>
    public void ClearSystemData()
    {
        foreach (var (_, loaded) in uiObjs.Where(entry => entry.Key != HolderName))
            loaded.OrNull()?.Destroy();
        uiObjs.Clear();
        openingUI.Clear();
        openingUI.Add(HolderName);
        // A session can end under an open popup, which would lie over the next player's windows.
        foreach (var (_, popUp) in m_popUps)
            popUp.OrNull()?.Destroy();
        m_popUps.Clear();
    }

    private static JxWindowID? IdOf(string uiName) =>
        m_UIPrefabPath.Where(row => row.Value == uiName).Select(row => (JxWindowID?)row.Key).FirstOrDefault();

    private static bool MayOpen(JxWindowID winID)
    {
        int eggLevel = JxUIDataMgr.Instance.m_EggOpenLv;
        if (winID == E_WINDOW_ID_SHOP && IsRechargeHidden)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_98");
        else if (winID == E_WINDOW_ID_LIGHTTEMPLE && JxPlayer.sharedInstance.GetLv() < eggLevel)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_181", eggLevel);
        else
            return true;
        return false;
    }

    /// <summary>However a window was closed, its manager must stop listening and its name must be free again.</summary>
    private void OnWindowClosed(string name)
    {
        if (openingUI.Remove(name))
            uiMgrs.GetValueOrDefault(name)?.Close();
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => Instance.ResetData();
}
