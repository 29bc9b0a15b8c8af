/*
 * Splits the work between a worker thread, which copies and then unpacks the archive, and a
 * repeated call that shows the progress. Launch resets the shared fields, starts the worker and
 * schedules UpdateProgress. The worker touches no widget and reports only through mIsPreUnzip,
 * mUnzipState and mStaPercent. Once the state is no longer Copying, UpdateProgress cancels itself
 * and either calls mOnUnzipFinished or offers Launch again.
 */
using System.IO.Compression;

namespace Fernreach.Client.App.Updates;

/// <summary>
/// On the first start of a game version, copies the resource archive out of the application package and unpacks it
/// into the data folder, with a progress bar. The work begins when the component's object is shown.
/// </summary>
public class JxUnzipInnerResource : Component
{
    private const string ArchiveFolder = "assets/ARes";
    /// <summary>
    /// Means that the worker is still busy, during the unpacking too. It must differ from
    /// ResourceArchive's results 1, -1 and -2, which end up in the same field.
    /// </summary>
    private const int Copying = 2;
    private const float PollSeconds = 0.2f;
    private const double CreepPerPoll = 0.002;
    private const double CreepLimit = 0.95;
    private const float ReviewWaitSeconds = 600f;

    public VoidCall? mOnUnzipFinished;
    public Label? mSliderPercent;

    [Bound]
    private Slider mSlider = null!;

    [Bound]
    private Label mPercentLabel = null!;

    private volatile bool mIsPreUnzip = true;
    private volatile int mUnzipState;
    private double mStaPercent;
    private double mPreUnzipPercent;

    public delegate void VoidCall();

    protected override void OnStart()
    {
        Launch();
        if (!JxAppManager.IsApCheck())
            return;
        JxWaitingWindow.ShowWaitingWindow(ReviewWaitSeconds);
        mSlider.SetActive(false);
        mPercentLabel.SetActive(false);
        mSliderPercent?.SetActive(false);
    }

    protected override void OnDisable()
    {
        if (JxAppManager.IsApCheck())
            JxWaitingWindow.HideWaitingWindow();
    }

    /// <summary>
    /// Also serves as the retry. The fields are reset before the polling starts, or the first poll
    /// would take the previous failure for the new result.
    /// </summary>
    private void Launch()
    {
        (mIsPreUnzip, mUnzipState, mStaPercent, mPreUnzipPercent) = (true, Copying, 0, 0);
        Show("PRE_OPTIMIZE_RESOURCE", 0);
        BackgroundWork.Run(() => UnzipResource(JxAppManager.GetInnerDataPath(), JxAppManager.GetDataPath()));
        CallRepeating(UpdateProgress, 0f, PollSeconds);
    }

    private void UnzipResource(string package, string dataFolder)
    {
        try
        {
            GetZipFile(package, dataFolder);
            (mStaPercent, mIsPreUnzip) = (0, false);
            mUnzipState = ResourceArchive.Unpack($"{dataFolder}/{ArchiveFolder}/InnerRes.zip", dataFolder, share =>
                mStaPercent = share
            );
        }
        catch (Exception error)
        {
            Log.Warning($"The packaged files cannot be unpacked: {error.Message}");
            mUnzipState = ResourceArchive.Failed;
        }
    }

    /// <summary>Copies the first file of the package's archive folder to the same place in the data folder.</summary>
    private void GetZipFile(string package, string dataFolder)
    {
        using var zip = ZipFile.OpenRead(package);
        // Cutting the name off the full name leaves the folder part, which must contain
        // ArchiveFolder; entries for folders have an empty name and are passed over. Without a
        // match nothing is copied, and the unpacking then depends on an archive already in the
        // data folder.
        if (
            zip.Entries.FirstOrDefault(entry =>
                entry.Name.Length > 0 && entry.FullName[..^entry.Name.Length].Contains(ArchiveFolder)
            )
            is not { } archive
        )
            return;
        long copied = 0;
        ResourceArchive.Extract(archive, ResourceArchive.TargetOf(archive, dataFolder), length =>
            mStaPercent = (double)(copied += length) / archive.Length
        );
    }

    private void UpdateProgress()
    {
        // The state is read before the progress, so a final state comes with the progress written
        // before it.
        var (state, progress) = (mUnzipState, mStaPercent);
        if (mIsPreUnzip)
        {
            // The bar creeps on by itself, so that a slow copy does not look like a hang.
            mPreUnzipPercent += CreepPerPoll;
            // At 0.002 per poll and five polls a second, the creep gains about 1% a second. After
            // 100 polls the bar stands near 20% even if only 4% is copied; from 0.95 on it shows
            // the real share alone.
            Show(
                "PRE_OPTIMIZE_RESOURCE",
                mPreUnzipPercent < CreepLimit ? Math.Max(mPreUnzipPercent, progress) : progress
            );
        }
        else
            Show("NOW_OPTIMIZE_RESOURCE", progress);
        mSliderPercent?.Text = $"{(int)(progress * 100)}%";

        if (state == Copying)
            return;
        // Cancelled before the outcome is handled, because a retry through Launch schedules the
        // call anew.
        CancelCall(UpdateProgress);
        if (state == ResourceArchive.Unpacked)
            mOnUnzipFinished?.Invoke();
        else
            DownloadPanel.OfferRetry("UNZIP_FAILED", "UNZIP_INNER_FAILED", "RETRY", Launch);
    }

    private void Show(string key, double progress) =>
        (mPercentLabel.Text, mSlider.Value) = (Localization.Format(key, (int)(progress * 100)), (float)progress);
}
