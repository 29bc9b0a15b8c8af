namespace Fernreach.Client.Util.Configs;

/// <summary>A model that fills itself from one XML element.</summary>
[Unused]
public interface IJxModelXml
{
    int GetId();

    void Load(XmlTree xml, XmlTreeElement element);
}

/// <summary>Holds one <typeparamref name="T"/> per element of an XML file; <typeparamref name="B"/> is the concrete manager.</summary>
[Unused]
public abstract class JxModelManagerXml<T, B> : ModelStore<T, B>
    where T : class, IJxModelXml, new()
    where B : JxModelManagerXml<T, B>, new()
{
    /// <summary>Loads the root's first child named <paramref name="itemName"/> and every element after it.</summary>
    /// <returns>False, with the models unchanged, when the file is empty.</returns>
    public bool LoadXml(string xmlFile, string itemName)
    {
        var text = JxFileUtils.ReadXmlFile(xmlFile);
        if (string.IsNullOrEmpty(text))
            return false;
        var xml = new XmlTree(text);
        var models = xml.ChildrenFrom(itemName, xml.GetRootXMLElement())
            .Select((element, index) => LoadModel(xml, element, index))
            .ToList();
        m_modelMap = models.ToDictionary(model => model.GetId());
        m_modelList = models;
        return true;
    }

    public virtual T LoadModel(XmlTree xml, XmlTreeElement element, int index)
    {
        var model = new T();
        model.Load(xml, element);
        return model;
    }
}
