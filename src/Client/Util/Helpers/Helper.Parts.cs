/*
 * Changes objects and components that are given directly or by a parent and a path. Paths go
 * through GetTransform and GetComponent, whose null result is passed on, so a missing target
 * changes nothing and raises no error.
 */
namespace Fernreach.Client.Util.Helpers;

// Shows, hides, colours and moves what is found.
[Unused]
public static partial class Helper
{
    public static void SetActiveState(SceneObject? target, bool isActive) => JxUtils.ActiveGameObject(target, isActive);

    /// <summary>
    /// An empty path finds nothing, so the parent itself is not switched.
    /// </summary>
    public static void SetActiveState(SceneObject? varParent, string varPath, bool isActive) =>
        SetActiveState(GetTransform(varParent, varPath), isActive);

    /// <summary>
    /// The tint becomes black or white outright; a colour set earlier is not restored.
    /// </summary>
    public static void ChangeSpriteColor(Sprite? sprite, bool isGrey) =>
        sprite?.Color = isGrey ? Color.Black : Color.White;

    public static void ChangeSpriteColor(SceneObject? varParent, string varPath, bool isGrey) =>
        ChangeSpriteColor(GetComponent<Sprite>(varParent, varPath), isGrey);

    public static void SetParent(SceneObject? child, SceneObject? parent) => child.OrNull()?.AttachTo(parent);

    /// <summary>Shows another sprite, at its own size.</summary>
    public static void SetSpriteName(Sprite? sprite, string spriteName)
    {
        // The name goes first, because the native size is taken from the sprite then shown.
        sprite?.SpriteName = spriteName;
        sprite?.SetNativeSize();
    }

    public static void SetSpriteName(SceneObject? varParent, string varPath, string spriteName) =>
        SetSpriteName(GetComponent<Sprite>(varParent, varPath), spriteName);

    /// <summary>
    /// The texture is created only once the picture is found, since ?. otherwise skips the
    /// right-hand side.
    /// </summary>
    public static void SetUITextureName(SceneObject? varParent, string varPath, string textureName) =>
        GetComponent<Picture>(varParent, varPath)?.Texture = JxFileUtils.CreateTextureFromFile(textureName, false);
}
