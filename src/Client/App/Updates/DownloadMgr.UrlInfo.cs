namespace Fernreach.Client.App.Updates;

public partial class DownloadMgr
{
    /// <summary>One archive of a download job.</summary>
    public class UrlInfo
    {
        public string mURL = "";
        public string mVersion = "";
        public string mFileName = "";

        /// <summary>Where the finished archive lies; null when its name would lead out of the data folder.</summary>
        public string? mFilePath;

        /// <summary>The expected size; 0 until the file server has told it.</summary>
        public long mFileSize;

        /// <summary>The bytes held so far, a resumed part included.</summary>
        public long mCurrRecvLen;

        /// <summary>The position in the job, from 1.</summary>
        public int mIndex = 1;
        public int mTotal = 1;

        public bool IsOnDisk => File.Exists(mFilePath);

        /// <summary>An archive that is stored in the data folder, by default under the last segment of its address.</summary>
        public static UrlInfo Of(string url, string? storedName = null)
        {
            var name = url.Split('/')[^1];
            return new UrlInfo
            {
                mURL = url,
                mFileName = name,
                mFilePath = SafePath.Inside(JxAppManager.GetDataPath(), storedName ?? name),
            };
        }

        public static List<UrlInfo> ListOf(List<VersionItem> packages) =>
            [
                .. packages.Select(
                    (package, index) =>
                    {
                        var info = Of(package.url);
                        (info.mVersion, info.mIndex, info.mTotal) = (package.version ?? "", index + 1, packages.Count);
                        return info;
                    }
                ),
            ];

        public float GetRecvPercent() => mCurrRecvLen > 0 && mFileSize > 0 ? (float)mCurrRecvLen / mFileSize : 0;
    }
}
