/*
 * Checks how packages in the data folder take precedence over those that ship, and what happens
 * when one is missing or damaged. The constructor installs the packaged widgets; Download then
 * puts files beside them. Expected failures are collected with TakeFaults and counted.
 */
namespace Fernreach.Client.Tests.Util;

public sealed class ResourceTests : EngineTest
{
    public ResourceTests() => WidgetAssets.Install();

    [Fact]
    public void A_downloaded_package_hides_the_packaged_one_until_it_is_deleted()
    {
        Download(
            ResourceMgr.mAssetBundlePath + "starsprite",
            PackageFormat.Write(new AssetData("Other", AssetKinds.Text, []))
        );
        // The downloaded package holds a text under another name, so no prefab comes of it. The
        // packaged one must not step in silently.
        Assert.Null(ResourceMgr.CreateUiPrefab("StarSprite"));
        Assert.Single(TakeFaults());

        ResourceMgr.DeleteOutSideBundle();
        Assert.Equal("StarSprite(Clone)", ResourceMgr.CreateUiPrefab("StarSprite")?.Name);
    }

    [Fact]
    public void A_missing_or_damaged_effect_is_reported_and_an_empty_object_stands_in()
    {
        // The file is named by the hash of the lower-case name while the effect is asked for as
        // "Damaged", so loading has to lower the case before hashing.
        Download(ResourceMgr.mAssetBundlePath + JxUtils.GetMD5("damaged"), [1, 2, 3]);
        var parent = new SceneObject();

        ResourceMgr.CreateEffectByAb(parent, Vector3.Up, "Damaged");
        ResourceMgr.CreateEffectByAb(parent, Vector3.Up, "Absent");

        Assert.Equal([Vector3.Up, Vector3.Up], parent.Children.Select(effect => effect.LocalPosition));
        Assert.Equal(2, TakeFaults().Count);
    }

    [Fact]
    public void Downloaded_flash_portraits_are_deleted_under_the_name_by_which_they_are_loaded()
    {
        var path = Download("/AssetBundles/Atlases/CharacterFlashPortraitAtlas_01.assetbundle", []);
        JxAtlasResMgr.DeleteAllExternalAtlases();
        Assert.False(File.Exists(path));
    }

    private static string Download(string name, byte[] bytes)
    {
        // Joined as plain text because names may begin with a slash; Path.Combine would then
        // discard the data folder.
        var path = Engine.Devices.App.DataFolder + name;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
        return path;
    }
}
