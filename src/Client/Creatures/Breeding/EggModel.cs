/*
 * Puts an egg into a window as one lazily built model, whose texture follows the quality and whose
 * clip the caller names.
 */
namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The egg as a model in a window, in the skin of its quality.</summary>
public sealed class EggModel : Component
{
    public const string Idle = "idle",
        Shake = "shake";

    private const string Asset = "rbg_obj_dan_001";

    private SceneObject? _model;

    private ClipPlayer? Clips => GetInChildren<ClipPlayer>(includeInactive: true);

    public void Show(int quality, string clip)
    {
        Object.SetActive(true);
        // The model has to exist first, since the texture and the clip are both looked up among
        // the children. Later calls reuse it.
        _model ??= JxAvatarMgr.SharedInstance.SetAvatarToUi(ModelAsset.Find(Asset)?.Instantiate(Object));
        ReplaceEggModeTexture(quality);
        PlayEggModeAnimation(clip);
    }

    public void ReplaceEggModeTexture(int quality)
    {
        // Quality 0 shares the skin of quality 1, "rbg_obj_dan_001_01.png"; quality 3 takes "_03".
        var skin = JxFileUtils.CreateTextureFromFile($"rbg_obj_dan_001_0{Math.Max(quality, 1)}.png");
        GetAllInChildren<SurfaceRenderer>(includeInactive: true).ForEach(part => part.Material.MainTexture = skin);
    }

    /// <returns>The length of the clip.</returns>
    public float PlayEggModeAnimation(string name, bool loops = true)
    {
        // A missing player or clip plays nothing and reports a length of 0.
        if (Clips?[name] is not { } clip)
            return 0;
        JxUtils.PlayAnimation(Clips, name, loops);
        return clip.Length;
    }
}
