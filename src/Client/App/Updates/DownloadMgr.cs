namespace Fernreach.Client.App.Updates;

/// <summary>
/// Downloads a list of archives into the data folder and unpacks them there, on a worker thread. Its state is
/// class-wide and polled by the main thread, so one job runs at a time.
/// </summary>
public partial class DownloadMgr
{
    /// <summary>Lets the player see the last transfer's full bar.</summary>
    private const int PauseBeforeUnzipMs = 300;

    public static volatile State mStaStatus;
    public static volatile float mStaUnzipPercent;

    [Unused]
    public static long obbRecvedLen;

    private static CancellationTokenSource currentJob = new();

    public volatile UrlInfo? mCurrDownloadInfo;
    public volatile UrlInfo? mCurrUnzipInfo;

    private List<UrlInfo> mUrlList = [];

    public enum State
    {
        E_IDLE,
        E_DOWNLOADING,
        E_DOWNLOAD_FINISHED,
        E_DOWNLOAD_ERROR,
        E_UNZIP_NOW,
        E_UNZIP_FAILED,
        E_MAX,
    }

    /// <summary>Setting it stops the running job at its next chunk, for good; clearing it admits a new job.</summary>
    public static bool mStaForceToQuit
    {
        get => currentJob.IsCancellationRequested;
        set
        {
            if (value)
                currentJob.Cancel();
            else if (currentJob.IsCancellationRequested)
                currentJob = new CancellationTokenSource();
        }
    }

    public void Main(VersionWSC reply) => Main(reply.res);

    public void Main(VersionSmallWSC reply) => Main(reply.res);

    public void Main(List<VersionItem> packages)
    {
        mUrlList = UrlInfo.ListOf(packages);
        CheckAndDownload();
    }

    /// <summary>Starts a job from an XML version list.</summary>
    public void Main(string xmlData)
    {
        var xml = new XmlTree(xmlData);
        mUrlList =
        [
            .. xml.ChildrenFrom("version", xml.childElement("resource", xml.GetRootXMLElement()))
                .Where(version => xml.valueOfAttributeForElement("ver", version) != null)
                .SelectMany(version => xml.ChildrenFrom("file", version))
                .Select(ReadFile),
        ];
        CheckAndDownload();

        UrlInfo ReadFile(XmlTreeElement file)
        {
            var info = UrlInfo.Of(
                xml.valueOfAttributeForElement("src", file) ?? "",
                xml.valueOfAttributeForElement("name", file) ?? ""
            );
            info.mFileSize = JxUtils.ParseLong(xml.valueOfAttributeForElement("size", file));
            return info;
        }
    }

    /// <summary>Fetches the archives that an earlier attempt has not left on disk, then unpacks all of them.</summary>
    public void CheckAndDownload()
    {
        var mDownloadList = mUrlList.FindAll(package => !package.IsOnDisk);
        if (mDownloadList.Count > 0)
            StartJob(stop => ProceedDownloadList(mDownloadList, stop));
        else if (mUrlList.Count > 0)
            UnzipImmediate();
        else
            BeginJob();
    }

    /// <summary>Unpacks the archives of the list, which are all on disk.</summary>
    public void UnzipImmediate() => StartJob(UnzipNow);

    /// <summary>Fetches an expansion file into the data folder; nothing is unpacked.</summary>
    [Unused]
    public void OBBDownloadStart(string url, string fileName)
    {
        obbRecvedLen = 0;
        var file = UrlInfo.Of(url, fileName);
        StartJob(stop => ObbFileDownload(file, stop));
    }

    /// <summary>Deletes the finished archives of the list. Partial files stay.</summary>
    public void DeleteAllFiles() => mUrlList.ForEach(package => Delete(package.mFilePath));

    private static CancellationToken BeginJob()
    {
        mStaStatus = State.E_IDLE;
        mStaForceToQuit = false;
        return currentJob.Token;
    }

    private static void StartJob(Action<CancellationToken> work)
    {
        var stop = BeginJob();
        BackgroundWork.Run(() => work(stop));
    }

    /// <summary>A stopped job says nothing more: the status may already belong to the next one.</summary>
    private static void Report(State status, CancellationToken stop)
    {
        if (!stop.IsCancellationRequested)
            mStaStatus = status;
    }

    private void ProceedDownloadList(List<UrlInfo> packages, CancellationToken stop)
    {
        foreach (var package in packages)
            if (!FileDownload(package, stop, () => Report(State.E_DOWNLOADING, stop)))
                return;
        Thread.Sleep(PauseBeforeUnzipMs);
        UnzipNow(stop);
    }

    private void UnzipNow(CancellationToken stop) =>
        Report(DownloadCompletedProc(stop) ? State.E_DOWNLOAD_FINISHED : State.E_UNZIP_FAILED, stop);

    private void ObbFileDownload(UrlInfo file, CancellationToken stop)
    {
        if (!FileDownload(file, stop, () => obbRecvedLen = file.mCurrRecvLen))
            return;
        mCurrDownloadInfo = null;
        Report(State.E_DOWNLOAD_FINISHED, stop);
    }

    private bool FileDownload(UrlInfo package, CancellationToken stop, Action received)
    {
        mCurrDownloadInfo = package;
        try
        {
            ResumableTransfer.Fetch(package, stop, received);
            return true;
        }
        catch (Exception)
        {
            Report(State.E_DOWNLOAD_ERROR, stop);
            return false;
        }
    }

    private bool DownloadCompletedProc(CancellationToken stop)
    {
        foreach (var package in mUrlList)
        {
            mCurrUnzipInfo = package;
            if (Unzip(package.mFilePath!, JxAppManager.GetDataPath(), stop) != ResourceArchive.Unpacked)
                return false;
        }
        DeleteAllFiles();
        return true;
    }

    private static int Unzip(string zipPath, string directoryPath, CancellationToken stop)
    {
        mStaUnzipPercent = 0;
        Report(State.E_UNZIP_NOW, stop);
        try
        {
            return ResourceArchive.Unpack(zipPath, directoryPath, share => mStaUnzipPercent = (float)share, stop);
        }
        catch (Exception error)
        {
            Log.Warning($"{zipPath} cannot be unpacked: {error.Message}");
            Delete(zipPath);
            return ResourceArchive.Failed;
        }
    }

    private static void Delete(string? path)
    {
        try
        {
            if (File.Exists(path))
                File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} cannot be deleted: {error.Message}");
        }
    }
}
