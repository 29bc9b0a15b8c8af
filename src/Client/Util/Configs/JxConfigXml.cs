namespace Fernreach.Client.Util.Configs;

/// <summary>A configuration that is its own manager, loaded from an XML element.</summary>
public abstract class JxConfigXml<T> : JxModelManagerXml<T, T>, IJxModelXml
    where T : JxConfigXml<T>, new()
{
    public override T LoadModel(XmlTree xml, XmlTreeElement element, int index)
    {
        Load(xml, element);
        return (T)this;
    }

    public virtual int GetId() => 0;

    public abstract void Load(XmlTree xml, XmlTreeElement element);
}
