/*
 * Downloads on a worker thread whose life is tied to one scene object. Create checks the
 * conditions and adds the component only while m_self is null; ProcessMain turns the server's list
 * into packages, and CheckAndDownload hands them to ResumableTransfer. Destroying the object, as
 * Release does, cancels the token that the worker's transfers watch.
 */
namespace Fernreach.Client.App.Updates;

/// <summary>Fetches the extra archives while the player plays on a local network, and leaves the unpacking to the download window.</summary>
public class JxBgDownloadMgr : Component
{
    private static JxBgDownloadMgr? m_self;

    private readonly CancellationTokenSource _stop = new();

    public static void Create()
    {
        if (
            !JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_BG_DOWNLOAD)
            || JxExternalResDownloadDataMgr.SharedInstance.GetDownloadVerInfo() is not { } missing
        )
            return;
        if (!Device.IsOnLocalNetwork)
            Log.Info("Nothing is downloaded in the background, as this is no local network.");
        else if (m_self == null)
            new SceneObject("BgDownload").Add<JxBgDownloadMgr>().ProcessMain(missing);
    }

    public static void Release() => m_self?.Object.DestroyNow();

    public void ProcessMain(VersionSmallWSC reply) => CheckAndDownload(DownloadMgr.UrlInfo.ListOf(reply.res));

    /// <summary>Fetches one file to a path such as "/name.zip" below the data folder.</summary>
    [Unused]
    public void PreDownload(string url, string fileSubPath) =>
        CheckAndDownload([DownloadMgr.UrlInfo.Of(url, fileSubPath.TrimStart('/'))]);

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        m_self = this;
    }

    protected override void OnDestroy()
    {
        _stop.Cancel();
        m_self = null;
    }

    private void CheckAndDownload(List<DownloadMgr.UrlInfo> packages) =>
        BackgroundWork.Run(() =>
        {
            try
            {
                // Packages go one after another in list order, and an exception leaves the loop,
                // so a failure or a cancellation skips the rest. CheckIfBgDownloadFin depends on
                // this order, as it looks only at the last archive.
                packages.ForEach(package => ResumableTransfer.Fetch(package, _stop.Token));
            }
            catch (Exception error)
            {
                Log.Warning($"The download in the background has failed: {error.Message}");
            }
        });
}
