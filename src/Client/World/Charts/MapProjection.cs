namespace Fernreach.Client.World.Charts;

/// <summary>
/// Between the world and a picture of the current map. North is up, and the picture's origin is the map's base point.
/// </summary>
public static class MapProjection
{
    private static Vector3 BasePoint => JxSceneMgr.Instance?.HomePos.OrNull()?.Position ?? Vector3.Zero;

    public static Vector3 ToMap(Vector3 world) =>
        JxSceneMgr.Instance is { } scene ? ToMap(world, new(scene.ScaleX, scene.ScaleY)) : Vector3.Zero;

    /// <param name="scale">Pixels to the metre.</param>
    public static Vector3 ToMap(Vector3 world, Vector2 scale) =>
        new((world.X - BasePoint.X) * scale.X, (world.Z - BasePoint.Z) * scale.Y, 0);

    public static Vector3 ToWorld(Vector3 point, Widget picture) =>
        JxSceneMgr.Instance is { } scene
            ? BasePoint
                + new Vector3(
                    point.X / picture.Width * scene.m_SceneWidth,
                    0,
                    point.Y / picture.Height * scene.m_SceneHeight
                )
            : BasePoint;

    /// <summary>Shows the current map on a widget whose pivot is its bottom left, centred in its parent.</summary>
    /// <returns>Null when the map has no picture.</returns>
    public static Texture? LoadInto(Picture widget)
    {
        if (JxFileUtils.CreateTextureFromFile($"{JxSceneDataMgr.currentSceneId}.png") is not { } picture)
            return null;
        (widget.Texture, widget.Size) = (picture, new(picture.Width, picture.Height));
        widget.Object.LocalPosition = new(-widget.Size / 2, 0);
        JxSceneMgr.Instance?.SetMapScale(picture.Width, picture.Height);
        return picture;
    }

    /// <summary>Scrolls a marker to the middle of the view, as far as the edges of the picture allow.</summary>
    /// <param name="overrun">How far the view may pass those edges.</param>
    public static void Centre(Panel view, Widget picture, SceneObject marker, float overrun = 0)
    {
        var slack = new Vector3(Vector2.Max((picture.Size - view.Size) / 2 + new Vector2(overrun), Vector2.Zero), 0);
        var target = Vector3.Clamp(-view.Object.InverseTransformPoint(marker.Position), -slack, slack);
        view.ScrollTo(new(target.X, target.Y));
    }
}
