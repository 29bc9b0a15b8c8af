namespace Fernreach.Client.Data.Files;

/// <summary>An element of an XML table. A value that is missing or unreadable is 0, false or empty.</summary>
public sealed record XmlRow(XmlTree Tree, XmlTreeElement? Element)
{
    public static XmlRow Root(string document) => Root(new XmlTree(document));

    /// <summary>The rows of a scrambled table in the table folder, whose elements are named like the file.</summary>
    public static IEnumerable<XmlRow> ReadTable(string name) =>
        Root(JxFileUtils.ReadXmlTable($"{TableFiles.Folder}{name}.rc2")).Rows(name);

    /// <summary>The first child of that name and all that follow it, whatever their names.</summary>
    public IEnumerable<XmlRow> Rows(string name) =>
        Tree.ChildrenFrom(name, Element).Select(child => this with { Element = child });

    /// <summary>The first child of that name and those that directly follow it under the same name.</summary>
    public IEnumerable<XmlRow> Run(string name) => Rows(name).TakeWhile(row => Tree.elementName(row.Element) == name);

    public XmlRow? Child(string name) => Rows(name).FirstOrDefault();

    public string Text(string child) => Tree.textForElement(Child(child)?.Element);

    public int Int(string child) => JxUtils.ParseInt(Text(child));

    public float Float(string child) => JxUtils.ParseFloat(Text(child));

    public bool Bool(string child) => JxUtils.ParseBool(Text(child));

    public string Attribute(string name) => Tree.valueOfAttributeForElement(name, Element) ?? "";

    public int IntAttribute(string name) => JxUtils.ParseInt(Attribute(name));

    public float FloatAttribute(string name) => JxUtils.ParseFloat(Attribute(name));

    public bool BoolAttribute(string name) => JxUtils.ParseBool(Attribute(name));

    /// <summary>A number that counts as true when it is above 0.</summary>
    public bool Flag(string name) => IntAttribute(name) > 0;

    private static XmlRow Root(XmlTree tree) => new(tree, tree.GetRootXMLElement());
}
