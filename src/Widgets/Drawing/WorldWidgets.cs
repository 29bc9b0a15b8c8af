/*
 * Finds the topmost object of each group of widgets outside windows and hands it to a WidgetList
 * with a matrix that turns it towards the camera. Widgets register through Add and Remove;
 * FindTops derives Tops from them and keeps it until the registrations or the hierarchy change.
 * Draw and WidgetList.CollectScreen both go through Collect, so painting and other uses share one
 * order.
 */
namespace Fernreach.Widgets.Drawing;

/// <summary>Shows the widgets that belong to no window, such as name plates, over the scene and facing the view.</summary>
internal sealed class WorldWidgets : ICanvas
{
    private static readonly HashSet<Widget> Live = [];
    private static readonly HashSet<SceneObject> Tops = [];
    private static readonly List<(float Nearness, int Order, SceneObject Top)> Seen = [];
    private static readonly WidgetList Parts = new(showsFeedback: true);
    private static int _knownHierarchy = -1;

    static WorldWidgets()
    {
        Camera.Overlays.Add(new WorldWidgets());
        Pointer.Install();
    }

    public static void Add(Widget widget)
    {
        Live.Add(widget);
        // Live can change while the hierarchy version stays the same, so Tops is marked stale here
        // too.
        _knownHierarchy = -1;
    }

    public static void Remove(Widget widget)
    {
        Live.Remove(widget);
        _knownHierarchy = -1;
    }

    /// <summary>Adds the groups of widgets that a camera sees, the farthest first.</summary>
    public static void Collect(Camera camera, WidgetList parts)
    {
        FindTops();
        foreach (var top in Tops)
        {
            // Depth along the view direction, not straight distance, so it compares directly with
            // the near and far planes.
            var distance = Vector3.Dot(top.Position - camera.Object.Position, camera.Object.Forward);
            if (distance > camera.Near && distance < camera.Far && camera.Sees(top.Layer))
                Seen.Add((-distance, Seen.Count, top));
        }
        // Negated distances put the farthest first: -10 comes before -4. The running number
        // settles ties, so the sort never has to compare two scene objects.
        Seen.Sort();
        foreach (var (_, _, top) in Seen)
        {
            var origin = camera.WorldToScreen(top.Position).XY;
            // Measured by projecting a point one unit up from the top. If that lands 50 pixels
            // away, a world scale of 0.02 draws one local unit as one pixel.
            var pixelsPerMetre = Vector2.Distance(origin, camera.WorldToScreen(top.Position + camera.Object.Up).XY);
            var scale = Vector3.Abs(top.WorldScale) * pixelsPerMetre;
            if (scale.X * scale.Y > 0)
                parts.Add(
                    top,
                    Unplace(top) * Matrix4x4.CreateScale(pixelsPerMetre) * Matrix4x4.CreateTranslation(origin.WithZ()),
                    camera
                );
        }
        Seen.Clear();
    }

    /// <summary>Undoes an object's position and rotation, but not its scale.</summary>
    public static Matrix4x4 Unplace(SceneObject placed) =>
        Matrix4x4.CreateTranslation(-placed.Position)
        * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(placed.Rotation));

    public void Draw(Camera camera, DrawList list)
    {
        if (camera.Target is not null)
            return;
        Collect(camera, Parts);
        Parts.Draw(list);
        Parts.Clear();
    }

    private static void FindTops()
    {
        if (_knownHierarchy == SceneObject.HierarchyVersion)
            return;
        _knownHierarchy = SceneObject.HierarchyVersion;
        Tops.Clear();
        foreach (var widget in Live)
            if (TopOf(widget.Object) is { } top)
                Tops.Add(top);
    }

    /// <summary>The highest object with a panel or widget, or null inside a window.</summary>
    private static SceneObject? TopOf(SceneObject member)
    {
        var top = member;
        for (var above = member; above is not null; above = above.Parent)
        {
            foreach (var component in above.Components)
            {
                // The climb goes on to the root even after a panel is found, since a window
                // further up still rules the whole group out.
                if (component is WindowRoot)
                    return null;
                if (component is Panel or Widget)
                    top = above;
            }
        }
        return top;
    }
}
