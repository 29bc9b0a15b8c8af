namespace Fernreach.Dev.Gallery;

/// <summary>A plain ground for pieces that have no window of their own.</summary>
public static class Backdrops
{
    public static void PutBehind(SceneObject root) =>
        new SceneObject("Backdrop")
            .AttachTo(root)
            .Add<Sprite>(sprite =>
                (sprite.SpriteName, sprite.Size, sprite.Depth) = (
                    "backdrop",
                    new Vector2(Screen.DesignWidth, Screen.DesignHeight),
                    -1
                )
            )
            .Object.Add<HitBox>();
}
