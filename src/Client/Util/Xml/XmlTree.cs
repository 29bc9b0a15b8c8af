namespace Fernreach.Client.Util.Xml;

/// <summary>
/// A forgiving one-pass reader of the XML in our data files: elements, quoted attributes, text, comments and CDATA.
/// Entities stay as written. Names, values and texts are NUL-terminated runs in one array and become strings when read.
/// </summary>
public sealed partial class XmlTree
{
    /// <summary>The position of a name, value or text that does not exist.</summary>
    public const int None = -1;

    private readonly char[] bytes;
    private XmlTreeElement? rootXMLElement;

    /// <exception cref="XmlTreeException">The document ends inside a comment, a CDATA section or a tag.</exception>
    public XmlTree(string data)
    {
        bytes = data.ToCharArray();
        decodeBytes();
    }

    public XmlTreeElement? GetRootXMLElement() => rootXMLElement;

    public XmlTreeElement? childElement(string? aName, XmlTreeElement? aParentXMLElement) =>
        FirstNamed(aName, aParentXMLElement?.firstChild);

    [Unused]
    public XmlTreeElement? nextSibling(string? aName, XmlTreeElement? aXMLElement) =>
        FirstNamed(aName, aXMLElement?.nextSibling);

    /// <summary>The parent's first child of that name and every element after it, whatever its name.</summary>
    public IEnumerable<XmlTreeElement> ChildrenFrom(string firstName, XmlTreeElement? parent)
    {
        for (var element = childElement(firstName, parent); element != null; element = element.nextSibling)
            yield return element;
    }

    public string elementName(XmlTreeElement? aXMLElement) => getText(aXMLElement?.name);

    public string textForElement(XmlTreeElement? aXMLElement) => getText(aXMLElement?.text);

    public string attributeName(XmlTreeAttribute? attribute) => getText(attribute?.name);

    public string attributeValue(XmlTreeAttribute? attribute) => getText(attribute?.value);

    public string? valueOfAttributeForElement(string? aName, XmlTreeElement? aXMLElement)
    {
        for (var attribute = aXMLElement?.firstAttribute; attribute != null; attribute = attribute.next)
            if (attributeName(attribute) == aName)
                return attributeValue(attribute);
        return null;
    }

    private XmlTreeElement? FirstNamed(string? name, XmlTreeElement? element)
    {
        while (element != null && elementName(element) != name)
            element = element.nextSibling;
        return element;
    }

    private string getText(int? position) => position is null or None ? "" : Run(position.Value).Trim().ToString();

    /// <summary>The characters from a position up to the next NUL.</summary>
    private Span<char> Run(int position)
    {
        var rest = bytes.AsSpan(position);
        return rest.IndexOf('\0') is >= 0 and var length ? rest[..length] : rest;
    }
}
