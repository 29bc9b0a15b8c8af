/*
 * Adds to DownloadPanel what the extra resources need: it stops the background download, stores
 * the new version and tells the caller at the end. Create refuses a missing or empty list, because
 * the panel later reads the version from the last package.
 */
namespace Fernreach.Client.App.Updates;

/// <summary>The window that downloads the resources which a small package leaves out.</summary>
public class JxExternalResDownloadWindow : DownloadPanel
{
    private Callback? m_finishedCallback;

    public static JxExternalResDownloadWindow? Create(VersionSmallWSC? loadData, Callback? callback)
    {
        if (loadData is not { res.Count: > 0 })
        {
            Log.Error("There is nothing to download, so the window for it stays closed.");
            return null;
        }
        var window = ResourceMgr.CreateUiPrefab<JxExternalResDownloadWindow>("ExternalResDownloadWindowRoot");
        window.Object.Position = new Vector3(8812, -3333, 903);
        window.m_finishedCallback = callback;
        window.PreUpdateRes(loadData);
        return window;
    }

    public void PreUpdateRes(VersionSmallWSC reply) => Download(reply.res);

    protected override void OnCreate()
    {
        base.OnCreate();
        JxBgDownloadMgr.Release();
    }

    protected override void OnFinished(int version)
    {
        // Stored before the callback runs, because the one from JxExternalResDownloadDataMgr reads
        // this preference for its reward request.
        Preferences.SetInt(JxPerferKeys.ExtResVersion, version);
        DoFinishedProc();
    }

    private void DoFinishedProc()
    {
        Object.Destroy();
        m_finishedCallback?.Invoke();
    }
}
