using System.Text;

namespace Fernreach.Client.Util.Scrambling;

/// <summary>The scramble of the world-map files.</summary>
public static class JxEncrypt
{
    /// <summary>Scrambles in place with a repeating key; the table reader undoes it.</summary>
    public static void RbMapEncrypt(string key, byte[] source)
    {
        var mask = Encoding.ASCII.GetBytes(key);
        for (var i = 0; i < source.Length; i++)
            source[i] ^= mask[i % mask.Length];
    }

    /// <summary>Leaves the bytes as they are: map files are unscrambled by the table reader.</summary>
    public static void RbMapDecrypt(string key, byte[] source) { }
}
