/*
 * Drives one download-and-unpack job and shows its state by polling. A subclass passes its
 * packages to Download, which keeps the list and starts both the manager and the UpdateProgress
 * routine. That routine calls ShowStatus about once a second until the job has finished or failed.
 * The state and the unpacking progress are static in DownloadMgr, so they are shared between
 * panels, while the current package is read from this panel's own instance. Success ends in the
 * subclass's OnFinished, failure in a dialog whose retry leads back to UpdateResProc.
 */
namespace Fernreach.Client.App.Updates;

/// <summary>Runs a <see cref="DownloadMgr"/> job with a progress bar, and offers a retry when it fails.</summary>
public abstract class DownloadPanel : Component
{
    private const float Kilobyte = 1024f;
    private const float Megabyte = 1024f * 1024f;

    private static readonly Wait m_waitOneSec = Wait.Seconds(1f);

    [Bound]
    private Slider m_slider = null!;

    [Bound]
    private Label m_tipLabel = null!;

    [Bound]
    private Label m_lengthLabel = null!;

    [Bound]
    private Label m_percentLabel = null!;

    private DownloadMgr m_downloadMgr = new();
    /// <summary>
    /// Kept after the start because a retry passes the same list again. It must not be empty by
    /// then, as the finished state reads the version of its last element.
    /// </summary>
    private List<VersionItem> m_currResInfo = [];

    /// <summary>Starts the job, or goes on with it: finished archives are skipped and a partial one is resumed.</summary>
    public void UpdateResProc()
    {
        Object.SetActive(true);
        m_downloadMgr.Main(m_currResInfo);
        // Stopping first keeps a restart from leaving two routines that both poll and both report
        // the end.
        StopRoutine(UpdateProgress);
        StartRoutine(UpdateProgress);
    }

    /// <summary>Starts over, fetching every archive again.</summary>
    public void Reupdate()
    {
        m_downloadMgr.DeleteAllFiles();
        m_downloadMgr = new DownloadMgr();
        UpdateResProc();
    }

    internal static void OfferRetry(string titleKey, string contentKey, string buttonKey, Callback retry) =>
        JxQueryWindow.ShowQueryWindow(
            Localization.Get(titleKey),
            Localization.Get(contentKey),
            Localization.Get(buttonKey),
            "",
            retry,
            null,
            true,
            false
        );

    protected void Download(List<VersionItem> packages)
    {
        m_currResInfo = packages;
        UpdateResProc();
    }

    /// <param name="version">The version of the last package.</param>
    protected abstract void OnFinished(int version);

    protected override void OnCreate() => ShowBar(0f);

    protected override void OnDestroy() => DownloadMgr.mStaForceToQuit = true;

    private IEnumerator UpdateProgress()
    {
        // A small job may be over already, and the panel must not finish inside the call that opens it.
        yield return null;
        while (ShowStatus())
            yield return m_waitOneSec;
    }

    /// <returns>False once the job has ended.</returns>
    private bool ShowStatus()
    {
        switch (DownloadMgr.mStaStatus)
        {
            case DownloadMgr.State.E_IDLE:
                m_tipLabel.Text = Localization.Get("DOWNLOAD_PREPARE");
                return true;
            // While the state is set but its package is still null, the guard fails and the
            // default case goes on polling with the labels unchanged.
            case DownloadMgr.State.E_DOWNLOADING when m_downloadMgr.mCurrDownloadInfo is { } package:
                ShowStep("DOWNLOAD_DOWNLOADING", package, package.GetRecvPercent());
                ShowLength(package.mCurrRecvLen, package.mFileSize);
                return true;
            case DownloadMgr.State.E_UNZIP_NOW when m_downloadMgr.mCurrUnzipInfo is { } package:
                ShowStep("UNZIP_NOW_EX", package, DownloadMgr.mStaUnzipPercent);
                m_lengthLabel.Text = "";
                return true;
            case DownloadMgr.State.E_DOWNLOAD_FINISHED:
                OnFinished(JxUtils.ParseInt(m_currResInfo[^1].version));
                return false;
            case DownloadMgr.State.E_DOWNLOAD_ERROR:
                m_tipLabel.Text = Localization.Get("DOWNLOAD_FAILED");
                OfferRetry("UPDATE_RES_FAILED", "UPDATE_RES_FAILED_1", "RETRY", UpdateResProc);
                return false;
            // Unlike a failed download, this retries through Reupdate, since UpdateResProc would
            // keep the very archives that could not be unpacked.
            case DownloadMgr.State.E_UNZIP_FAILED:
                m_tipLabel.Text = Localization.Get("UNZIP_FAILED");
                OfferRetry("UNZIP_FAILED", "UNZIP_FAILED_1", "RETRY_UPDATE", Reupdate);
                return false;
            default:
                return true;
        }
    }

    private void ShowStep(string key, DownloadMgr.UrlInfo package, float progress)
    {
        m_tipLabel.Text = Localization.Format(key, package.mFileName, package.mIndex, package.mTotal);
        ShowBar(progress);
    }

    /// <summary>
    /// Progress is a share from 0 to 1. The cast cuts off the fraction, so 0.999 shows as 99%.
    /// </summary>
    private void ShowBar(float progress) =>
        (m_slider.Value, m_percentLabel.Text) = (progress, $"{(int)(progress * 100)}%");

    /// <summary>
    /// The full size picks the unit for both numbers, so 1572864 of 2097152 bytes reads "1.5M/2M".
    /// A size of 0, which ResumableTransfer sets when the server names no length, leaves the label
    /// as it was.
    /// </summary>
    private void ShowLength(long held, long size)
    {
        var (unit, suffix) = size >= Megabyte ? (Megabyte, 'M') : (Kilobyte, 'K');
        if (size > 0)
            m_lengthLabel.Text = $"{held / unit:#.#}{suffix}/{size / unit:#.#}{suffix}";
    }
}
