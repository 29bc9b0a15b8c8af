namespace Fernreach.Client.Util.Scrambling;

/// <summary>The scramble of the world-map files.</summary>
[Unused]
public static class JxEncrypt
{
    /// <summary>Scrambles in place with a repeating key; the table reader undoes it.</summary>
    public static void RbMapEncrypt(string key, byte[] source) => BodyScrambler.WithKey(key).Apply(source);
}
