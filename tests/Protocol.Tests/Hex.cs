/*
 * Converts between bytes and spaced upper-case hex, so that tests state wire data as text.
 */
namespace Fernreach.Protocol.Tests;

/// <summary>Bytes written as "08 E9 07".</summary>
internal static class Hex
{
    public static byte[] Parse(string text) => Convert.FromHexString(text.Replace(" ", ""));

    public static string Of(byte[] bytes) => BitConverter.ToString(bytes).Replace('-', ' ');
}
