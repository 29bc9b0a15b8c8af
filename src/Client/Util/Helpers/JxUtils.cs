using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Fernreach.Client.Util.Helpers;

/// <summary>Small helpers that nearly every feature uses.</summary>
public static partial class JxUtils
{
    public static AssetPackage? LoadAssetBundle(string path)
    {
        try
        {
            return AssetPackage.Open(path);
        }
        catch (Exception error) when (error is AssetException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The package {path} cannot be opened: {error.Message}");
            return null;
        }
    }

    public static string GetMD5(string input) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(input)));

    /// <summary>A price raised or lowered by a rate, rounded up.</summary>
    public static int GetMarkUpPrice(int curr, float rate, bool isAdd)
    {
        // In single precision 100 x 0.1 is exactly 10; in double precision it would be rounded up to 11.
        double change = curr * rate;
        return (int)Math.Ceiling(isAdd ? curr + change : curr - change);
    }

    /// <summary>By how many per cent a price lies above the cost; 0 when there is no cost.</summary>
    public static int GetMarkUpRate(int curr, int cost) =>
        cost == 0 ? 0 : (int)Math.Round(((double)curr - cost) / cost * 100);

    /// <summary>The bytes that the files of a zip archive take when unpacked.</summary>
    public static long GetDecompressedFileSize(string? zipPath, string? directoryPath = null)
    {
        if (string.IsNullOrEmpty(zipPath))
            return 0;
        using var archive = ZipFile.OpenRead(zipPath);
        return archive.Entries.Where(entry => entry.Name.Length > 0).Sum(entry => entry.Length);
    }
}
