/*
 * Holds markup as a tree of mutable elements, built from XML by Parse and the recursive From.
 * Readers consume attributes with Take and Require, so code that needs a node again works on a
 * ShallowCopy or another new node.
 */
using System.Xml;
using System.Xml.Linq;

namespace Fernreach.Widgets.Markup.Syntax;

/// <summary>One element of a markup file.</summary>
public sealed class MarkupNode(string tag, SourceLine source)
{
    public string Tag { get; } = tag;
    public SourceLine Source { get; set; } = source;
    public OrderedDictionary<string, MarkupValue> Attributes { get; } = [];
    public List<MarkupNode> Children { get; } = [];

    public MarkupValue? this[string name] => Attributes.TryGetValue(name, out var value) ? value : null;

    public static MarkupNode Parse(string text, string file)
    {
        try
        {
            // Without SetLineInfo the elements would carry no line numbers, and errors could not
            // point to their place.
            return From(XElement.Parse(text, LoadOptions.SetLineInfo), file);
        }
        catch (XmlException error)
        {
            throw new SourceLine(file, error.LineNumber).Error(error.Message);
        }
    }

    /// <summary>Reads an attribute and removes it, so that whatever is left in the end is known to be unread.</summary>
    public MarkupValue? Take(string name) => Attributes.Remove(name, out var value) ? value : null;

    public MarkupValue Require(string name) => Take(name) ?? throw Source.Error($"<{Tag}> needs '{name}'");

    /// <summary>Replaces an attribute. Scripts and bindings add to the ones already there.</summary>
    public void Override(string name, MarkupValue value)
    {
        // A new size stands for both dimensions, so an earlier width or height must not survive
        // beside it.
        if (name == "size")
        {
            Take("width");
            Take("height");
        }
        // The new text goes in front: "b" over an earlier "a" gives "b a", blamed on the new
        // value's line.
        Attributes[name] =
            name is "script" or "bind" && this[name] is { } earlier
                ? value.With($"{value.Text} {earlier.Text}")
                : value;
    }

    /// <summary>A copy with attributes of its own that shares the children.</summary>
    public MarkupNode ShallowCopy()
    {
        var copy = new MarkupNode(Tag, Source);
        foreach (var (name, value) in Attributes)
            copy.Attributes.Add(name, value);
        // The list is new but the nodes in it are not: removing a child here leaves the source
        // alone, while changing a child shows in both.
        copy.Children.AddRange(Children);
        return copy;
    }

    private static MarkupNode From(XElement element, string file)
    {
        SourceLine LineOf(IXmlLineInfo place) => new(file, place.LineNumber);

        var node = new MarkupNode(element.Name.LocalName, LineOf(element));
        // Whitespace between elements passes; other text directly inside an element is an error,
        // since a node has nowhere to keep it.
        if (element.Nodes().OfType<XText>().FirstOrDefault(text => !string.IsNullOrWhiteSpace(text.Value)) is { } stray)
            throw LineOf(stray).Error($"stray text '{stray.Value.Trim()}'");
        foreach (var attribute in element.Attributes())
            node.Attributes.Add(attribute.Name.LocalName, new(attribute.Value, LineOf(attribute)));
        node.Children.AddRange(element.Elements().Select(child => From(child, file)));
        return node;
    }
}
