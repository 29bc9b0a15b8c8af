using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering.Drawing;

/// <summary>
/// Everything that one frame shows, in drawing order. Cameras and canvases fill it, the window draws it, and it is
/// reused from frame to frame. Flat drawing is in screen pixels from the bottom left.
/// </summary>
/// <param name="glyphs">Without one, text is left out.</param>
public sealed partial class DrawList(IGlyphSource? glyphs = null)
{
    private readonly List<DrawCommand> _commands = [];
    private List<FlatVertex> _flatVertices = [];

    public ReadOnlySpan<DrawCommand> Commands => CollectionsMarshal.AsSpan(_commands);
    public ReadOnlySpan<FlatVertex> FlatVertices => CollectionsMarshal.AsSpan(_flatVertices);

    /// <summary>Limits everything added from now on.</summary>
    public ClipArea Clip { get; set; } = ClipArea.None;

    /// <summary>Drains the colour from flat drawing added from now on.</summary>
    public bool Grey { get; set; }

    /// <summary>Adds a triangle, in either winding; with no texture it is plain colour.</summary>
    public void AddTriangle(Texture? texture, in FlatVertex a, in FlatVertex b, in FlatVertex c)
    {
        Extend(DrawKind.Flat, texture, default, _flatVertices.Count, TriangleCorners);
        _flatVertices.AddRange(a, b, c);
    }

    /// <summary>Adds a quad whose corners are given in order around it.</summary>
    public void AddQuad(Texture? texture, in FlatVertex a, in FlatVertex b, in FlatVertex c, in FlatVertex d)
    {
        DropWhatIsCoveredBy(texture, a, b, c, d);
        Extend(DrawKind.Flat, texture, default, _flatVertices.Count, QuadCorners);
        _flatVertices.AddRange(a, b, c, a, c, d);
    }

    /// <summary>Adds a rectangle, shaded from <paramref name="bottom"/> to <paramref name="top"/>.</summary>
    public void AddRect(Texture? texture, Rect rect, Rect uv, Rgba bottom, Rgba top, in Matrix3x2 toScreen)
    {
        Vector2 corner = Vector2.Transform(new(rect.X, rect.Y), toScreen);
        Vector2 across = new Vector2(toScreen.M11, toScreen.M12) * rect.Width,
            up = new Vector2(toScreen.M21, toScreen.M22) * rect.Height;
        AddQuad(
            texture,
            new(corner, new(uv.X, uv.Y), bottom),
            new(corner + up, new(uv.X, uv.Y + uv.Height), top),
            new(corner + up + across, new(uv.X + uv.Width, uv.Y + uv.Height), top),
            new(corner + across, new(uv.X + uv.Width, uv.Y), bottom)
        );
        if (across.Y == 0 && up.X == 0 && bottom.A == top.A)
            NotePane(Between(corner, corner + up + across), isSolid: texture is null && top.A == byte.MaxValue);
    }

    /// <summary>Grows the last command when it draws in the same way, else starts a new one.</summary>
    private void Extend(DrawKind kind, Texture? texture, in Surface surface, int first, int count)
    {
        if (_commands.Count > 0)
        {
            ref var last = ref CollectionsMarshal.AsSpan(_commands)[^1];
            if (
                last.Kind == kind
                && last.Texture == texture
                && last.Grey == Grey
                && last.Surface.Shading == surface.Shading
                && last.Clip == Clip
            )
            {
                last.Count += count;
                return;
            }
        }
        _commands.Add(
            new()
            {
                Kind = kind,
                First = first,
                Count = count,
                Clip = Clip,
                Texture = texture,
                Grey = Grey,
                Surface = surface,
            }
        );
    }
}
