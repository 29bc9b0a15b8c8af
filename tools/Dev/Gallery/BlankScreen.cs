namespace Fernreach.Dev.Gallery;

/// <summary>An empty screen for entries that show parts of windows.</summary>
public static class BlankScreen
{
    public static SceneObject Create(string name)
    {
        WidgetAssets.EnsureTexts();
        var screen = new SceneObject(name).Add<WindowRoot>().Object;
        screen.Add<Sprite>(backdrop =>
            (backdrop.SpriteName, backdrop.Size) = ("backdrop", new Vector2(Screen.DesignWidth, Screen.DesignHeight))
        );
        return screen;
    }
}
