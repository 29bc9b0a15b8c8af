namespace Fernreach.Client.App.Updates;

/// <summary>Knows which extra resources a small package still lacks, and offers their download.</summary>
public class JxExternalResDownloadDataMgr
{
    private const int RewardDropId = 30010001;

    private static JxExternalResDownloadDataMgr? m_self;

    private bool m_wasChecked;
    private bool m_isNewestVer;
    private VersionSmallWSC? m_currData;

    public static JxExternalResDownloadDataMgr SharedInstance => m_self ??= new JxExternalResDownloadDataMgr();

    private static JxPlatformDataMgr Config => JxPlatformDataMgr.SharedInstance;
    private static string StoredVersion => $"{Preferences.GetInt(JxPerferKeys.ExtResVersion)}";

    public static void Release() => m_self = null;

    public bool IsNewestVer() => m_isNewestVer;

    [Unused]
    public void SetWasChecked(bool wasChecked) => m_wasChecked = wasChecked;

    [Unused]
    public void SetIsNewestVer(bool isNewest) => m_isNewestVer = isNewest;

    public VersionSmallWSC? GetDownloadVerInfo() => m_isNewestVer ? null : m_currData;

    /// <summary>Whether the archives are on disk, so that only the unpacking is left.</summary>
    public bool CheckIfBgDownloadFin() =>
        GetDownloadVerInfo()?.res is [.., var last] && DownloadMgr.UrlInfo.Of(last.url).IsOnDisk;

    /// <summary>True, after offering the download, while resources are missing. A feature that needs them then stays closed.</summary>
    public bool CheckIfNeedDownload()
    {
        if (m_isNewestVer || !m_wasChecked || !Config.IsSmallPackage())
            return false;
        CreatePopupTip();
        return true;
    }

    public void CheckVerReq()
    {
        if (m_wasChecked || !Config.IsSmallPackage())
            return;
        var request = new VersionSmallWCS
        {
            platform = Config.GetName(),
            version = JxAppManager.CST_GAME_VERSION,
            resversion = StoredVersion,
            resplatform = JxPlatformDataMgr.GetOsName(),
        };
        HttpMgr.HttpCmdRequest(Config.GetLoginUrl(), ProtocolId.E_CHECK_EXTERNAL_VERSION_16002, request, true);
    }

    public void ProcessData(VersionSmallWSC reply)
    {
        m_wasChecked = true;
        if (reply.res.Count == 0)
        {
            m_isNewestVer = true;
            return;
        }
        m_currData = reply;
        if (JxPlayer.sharedInstance.GetLv() >= JxUtils.ParseInt(Localization.Get("Load_Level_Tips")))
            CreatePopupTip();
    }

    public void CreatePopupTip()
    {
        // The server can ask for a closed scene again meanwhile, and a second download would disturb the first.
        if (
            !AsyncLoadingScene.mStaIsLoadingNow
            && Scene.Find<UILoadingNeedResourse>() == null
            && Scene.Find<JxExternalResDownloadWindow>() == null
        )
            UILoadingNeedResourse.Offer(DoDownloadRes, RewardDropId, m_currData?.res[0].version ?? "");
    }

    public void DoDownloadRes() => JxExternalResDownloadWindow.Create(m_currData, () =>
        {
            m_isNewestVer = true;
            HttpMgr.HttpCmdRequest(ProtocolId.E_DOWNLOAD_REWARD_6510, new GetDownloadRewardCS { ver = StoredVersion });
        });
}
