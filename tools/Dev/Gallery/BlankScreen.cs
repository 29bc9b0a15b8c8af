namespace Fernreach.Dev.Gallery;

/// <summary>An empty screen for entries that show parts of windows.</summary>
public static class BlankScreen
{
    /// <summary>Windows of other shapes show more than the design, in height or in width.</summary>
    private const float Excess = 1.4f;

    public static SceneObject Create(string name)
    {
        WidgetAssets.EnsureTexts();
        return Behind(new SceneObject(name).Add<WindowRoot>().Object);
    }

    /// <summary>Hides whatever lies behind a window root, and returns that root.</summary>
    public static SceneObject Behind(SceneObject root)
    {
        var backdrop = new SceneObject("Backdrop").AttachTo(root);
        var size = new Vector2(Screen.DesignWidth, Screen.DesignHeight) * Excess;
        backdrop.Add<Sprite>(sprite => (sprite.SpriteName, sprite.Size, sprite.Depth) = ("backdrop", size, -1));
        backdrop.Add<HitBox>();
        return root;
    }
}
