namespace Fernreach.Client.Util.Xml;

/// <summary>An element of an <see cref="XmlTree"/>. Name and text are positions in the tree's characters.</summary>
public sealed class XmlTreeElement
{
    public int name = XmlTree.None;
    public int text = XmlTree.None;
    public XmlTreeAttribute? firstAttribute;
    public XmlTreeElement? parentElement;
    public XmlTreeElement? firstChild;
    public XmlTreeElement? currentChild;
    public XmlTreeElement? nextSibling;
    public XmlTreeElement? previousSibling;
}

/// <summary>An attribute of an <see cref="XmlTreeElement"/>. Name and value are positions in the tree's characters.</summary>
public sealed class XmlTreeAttribute
{
    public int name = XmlTree.None;
    public int value = XmlTree.None;
    public XmlTreeAttribute? next;
}

/// <summary>A comment, a character-data section or a tag has no end.</summary>
public sealed class XmlTreeException(string message) : Exception(message);
