/*
 * Stores trees as a flat run of bytes and rebuilds them, so each private Read must take its fields
 * in the order that the matching Write put them. The file name is written once per root, and Read
 * gives it to every element and attribute below that root.
 */
namespace Fernreach.Widgets.Markup.Syntax;

/// <summary>The stored form of markup: the element tree with the source line of every element and attribute.</summary>
public static class MarkupFile
{
    public const string TemplateKind = "template";
    public const string KitKind = "kit";
    public const string KitName = "Templates/Kit";

    public static byte[] Write(params IEnumerable<MarkupNode> roots)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        foreach (var root in roots)
        {
            writer.Write(root.Source.File);
            Write(writer, root);
        }
        return stream.ToArray();
    }

    /// <summary>
    /// Roots follow one another without a count, so reading runs to the end of the bytes; an empty
    /// array gives an empty list.
    /// </summary>
    public static List<MarkupNode> Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        var roots = new List<MarkupNode>();
        while (reader.BaseStream.Position < bytes.Length)
            roots.Add(Read(reader, reader.ReadString()));
        return roots;
    }

    private static void Write(BinaryWriter writer, MarkupNode node)
    {
        writer.Write(node.Tag);
        writer.Write(node.Source.Line);
        writer.Write(node.Attributes.Count);
        // Attributes keep their order through the round trip, which matters where parameters refer
        // to earlier ones.
        foreach (var (name, value) in node.Attributes)
        {
            writer.Write(name);
            writer.Write(value.Text);
            writer.Write(value.Source.Line);
        }
        writer.Write(node.Children.Count);
        node.Children.ForEach(child => Write(writer, child));
    }

    private static MarkupNode Read(BinaryReader reader, string file)
    {
        // Arguments are evaluated from left to right, so the tag is read before its line, as it
        // was written.
        var node = new MarkupNode(reader.ReadString(), new(file, reader.ReadInt32()));
        for (int left = reader.ReadInt32(); left > 0; left--)
            node.Attributes.Add(reader.ReadString(), new(reader.ReadString(), new(file, reader.ReadInt32())));
        for (int left = reader.ReadInt32(); left > 0; left--)
            node.Children.Add(Read(reader, file));
        return node;
    }
}
