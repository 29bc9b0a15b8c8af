/*
 * Judges each quad that AddQuad is about to add: if it solidly fills the screen, the screen's
 * commands so far are dropped and its view is started anew.
 */
namespace Fernreach.Engine.Rendering.Drawing;

// A full-screen window hides the world and the windows under it, so they need not be drawn at all.
public sealed partial class DrawList
{
    private const float EdgeTolerance = 0.5f;

    private int _firstScreenCommand;

    private void DropWhatIsCoveredBy(
        Texture? texture,
        in FlatVertex a,
        in FlatVertex b,
        in FlatVertex c,
        in FlatVertex d
    )
    {
        // Both diagonals must span the screen: a square turned by 45 degrees, however large, has
        // diagonal boxes without area.
        var area = Between(a.Position, c.Position);
        if (
            !CoversScreen(area)
            || !CoversScreen(Between(b.Position, d.Position))
            || _views is not [.., { Target: null } view]
        )
            return;
        bool isSolid = (a.Color.A & b.Color.A & c.Color.A & d.Color.A) == byte.MaxValue;
        if (
            !isSolid
            || Clip.HasMask
            || !CoversScreen(Clip.Bounds.Intersect(view.Viewport))
            || texture?.IsSolid(Between(a.Uv, c.Uv)) == false
        )
            return;

        // Vertices and views stay in their lists, so indices into them remain valid. The view's
        // own command goes too, hence the restart.
        _commands.RemoveRange(_firstScreenCommand, _commands.Count - _firstScreenCommand);
        StartView(view with { Background = null });
    }

    private static Rect Between(Vector2 a, Vector2 b) => Rect.FromMinMax(Vector2.Min(a, b), Vector2.Max(a, b));

    private static bool CoversScreen(Rect rect) =>
        rect.Grow(EdgeTolerance) is { X: <= 0, Y: <= 0 } grown
        && grown.XMax >= Screen.Width
        && grown.YMax >= Screen.Height;
}
