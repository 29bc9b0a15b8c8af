using System.Text;

namespace Fernreach.Tables.Format;

/// <summary>The stored form of data files. A data set must be compiled with the same two keys that read it.</summary>
public static class DataScrambler
{
    private const string EscapedLineFeed = "\\n";

    /// <summary>For every protocol-buffers table.</summary>
    public static BodyScrambler Table { get; } = BodyScrambler.WithKey(SharedSettings.Get("TableKey"));

    /// <summary>For XML tables and scene scripts.</summary>
    public static BodyScrambler Text { get; } = BodyScrambler.WithKey(SharedSettings.Get("TextKey"));

    public static byte[] PackTable(object root) => Table.Applied(LocalDataProtoSerializer.Write(root));

    /// <summary>Merges a stored table into <paramref name="root"/>, unscrambling the bytes in place.</summary>
    public static T UnpackTable<T>(byte[] stored, T root)
        where T : class
    {
        Table.Apply(stored);
        return LocalDataProtoSerializer.Read(stored, root);
    }

    /// <summary>The stored form of an XML table, in which line feeds are escaped. Scene scripts are not.</summary>
    public static byte[] PackText(string text) =>
        Text.Applied(Encoding.UTF8.GetBytes(text.Replace("\n", EscapedLineFeed)));

    /// <summary>Reads an XML table, unscrambling the bytes in place.</summary>
    public static string UnpackText(byte[] stored)
    {
        Text.Apply(stored);
        return Encoding.UTF8.GetString(stored).Replace(EscapedLineFeed, "\n");
    }
}
