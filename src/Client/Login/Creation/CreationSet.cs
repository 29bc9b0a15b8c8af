namespace Fernreach.Client.Login.Creation;

/// <summary>The set in which a new player meets the professor and chooses a hero. It has a package of its own.</summary>
public static class CreationSet
{
    private const string PackageFormat = "/AssetBundles/Maps/{0}.assetbundle";
    private const string Name = "ChuangJueChangJing";
    private const float Scale = 0.04f;

    public static SceneObject? Build(SceneObject parent)
    {
        var package = JxFileUtils.CreateAssetBundle(string.Format(PackageFormat, Name));
        var set = ResourceMgr.Copy(package?.LoadMain<object>(), "set", Name)?.AttachTo(parent);
        set?.LocalScale = new(Scale);
        return set;
    }
}
