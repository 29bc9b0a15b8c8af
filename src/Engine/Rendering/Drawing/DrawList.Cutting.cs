using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering.Drawing;

// Windows are cards on cards on a backdrop, and a software renderer pays for every layer of every pixel. So the flat
// drawing that a solid rectangle hides is cut away, and a mesh that lies wholly behind one is left out.
public sealed partial class DrawList
{
    private const int TriangleCorners = 3;
    private const int QuadCorners = 6;

    // In pixels. Cutting smaller things would cost more than drawing them.
    private const float SmallestPane = 64 * 64;
    private const float SmallestCover = 128 * 128;

    // In pixels: how far an outline can stand out from its mesh.
    private const float OutlineReach = 8;

    /// <summary>Where the vertices of each large, upright rectangle on the screen begin.</summary>
    private readonly List<int> _panes = [];

    /// <summary>The whole pixels that the solid ones among them hide, from back to front.</summary>
    private readonly List<(int First, Rect Area)> _covers = [];
    private List<FlatVertex> _kept = [];

    /// <summary>Takes note of the upright rectangle that was added last.</summary>
    private void NotePane(Rect area, bool isSolid)
    {
        if (area.Area < SmallestPane || _views is not [.., { Target: null } view])
            return;
        int first = _flatVertices.Count - QuadCorners;
        _panes.Add(first);
        var shown = area.Intersect(Clip.Bounds).Intersect(view.Viewport);
        if (isSolid && !Clip.HasMask && shown.Area >= SmallestCover)
            _covers.Add((first, Rect.FromMinMax(Ceiling(shown.Min), -Ceiling(-shown.Max))));

        static Vector2 Ceiling(Vector2 point) => new(MathF.Ceiling(point.X), MathF.Ceiling(point.Y));
    }

    private void CutAwayWhatIsHidden()
    {
        if (_covers.Count == 0)
            return;
        _kept.Clear();
        int passed = 0;
        for (int i = 0; i < _commands.Count; i++)
        {
            ref var command = ref CollectionsMarshal.AsSpan(_commands)[i];
            if (
                command.Kind == DrawKind.Mesh
                && i >= _firstScreenCommand
                && IsHidden(command.Footprint, CoversFrom(passed))
            )
                command.Count = 0;
            if (command.Kind != DrawKind.Flat)
                continue;
            passed = command.First + command.Count;
            int first = _kept.Count;
            if (i < _firstScreenCommand)
                _kept.AddRange(FlatVertices.Slice(command.First, command.Count));
            else
                KeepVisible(command.First, passed);
            (command.First, command.Count) = (first, _kept.Count - first);
        }
        _commands.RemoveAll(static command => command is { Kind: not DrawKind.View, Count: 0 });
        (_flatVertices, _kept) = (_kept, _flatVertices);
    }

    private void KeepVisible(int next, int end)
    {
        var above = CoversFrom(next);
        var vertices = FlatVertices;
        int pane = _panes.BinarySearch(next);
        pane = pane < 0 ? ~pane : pane;
        while (next < end)
        {
            if (above is [var lowest, ..] && lowest.First == next)
                above = above[1..];
            var triangle = vertices.Slice(next, TriangleCorners);
            if (pane < _panes.Count && _panes[pane] == next)
            {
                KeepUncovered(triangle[0], triangle[2], Between(triangle[0].Position, triangle[2].Position), above);
                (next, pane) = (next + QuadCorners, pane + 1);
                continue;
            }
            var (a, b, c) = (triangle[0].Position, triangle[1].Position, triangle[2].Position);
            if (!IsHidden(Rect.FromMinMax(Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c))), above))
                _kept.AddRange(triangle);
            next += TriangleCorners;
        }
    }

    /// <summary>The covers that were added from a vertex onwards.</summary>
    private ReadOnlySpan<(int First, Rect Area)> CoversFrom(int vertex)
    {
        var covers = CollectionsMarshal.AsSpan(_covers);
        while (covers is [var lowest, ..] && lowest.First < vertex)
            covers = covers[1..];
        return covers;
    }

    /// <summary>The pixels that a box can touch, in view or not; all of the view's if it reaches behind the viewer.</summary>
    internal Rect FootprintOf(in Bounds box, in Matrix4x4 toWorld)
    {
        var toClip = toWorld * _worldToClip;
        var viewport = _views[^1].Viewport;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (float x in (ReadOnlySpan<float>)[box.Min.X, box.Max.X])
        foreach (float y in (ReadOnlySpan<float>)[box.Min.Y, box.Max.Y])
        foreach (float z in (ReadOnlySpan<float>)[box.Min.Z, box.Max.Z])
        {
            var corner = Vector4.Transform(new Vector3(x, y, z), toClip);
            if (corner.W <= 0)
                return viewport;
            var pixel = viewport.Center + corner.AsVector2() / corner.W * viewport.Size / 2;
            (min, max) = (Vector2.Min(min, pixel), Vector2.Max(max, pixel));
        }
        return Rect.FromMinMax(min, max).Grow(OutlineReach);
    }

    private static bool IsHidden(Rect rect, ReadOnlySpan<(int First, Rect Area)> covers)
    {
        foreach (var (_, area) in covers)
            if (area.Contains(rect.Min) && area.Contains(rect.Max))
                return true;
        return false;
    }

    /// <summary>Keeps what shows of a part of the pane that has the given opposite corners.</summary>
    private void KeepUncovered(FlatVertex from, FlatVertex to, Rect part, ReadOnlySpan<(int First, Rect Area)> covers)
    {
        if (part.IsEmpty)
            return;
        for (; covers is [.., var cover]; covers = covers[..^1])
        {
            var hole = part.Intersect(cover.Area);
            if (hole.Area < SmallestPane && hole.Area < part.Area)
                continue;
            KeepUncovered(from, to, Rect.FromMinMax(part.Min, new(part.XMax, hole.YMin)), covers[..^1]);
            KeepUncovered(from, to, Rect.FromMinMax(new(part.XMin, hole.YMax), part.Max), covers[..^1]);
            KeepUncovered(
                from,
                to,
                Rect.FromMinMax(new(part.XMin, hole.YMin), new(hole.XMin, hole.YMax)),
                covers[..^1]
            );
            KeepUncovered(
                from,
                to,
                Rect.FromMinMax(new(hole.XMax, hole.YMin), new(part.XMax, hole.YMax)),
                covers[..^1]
            );
            return;
        }
        var (low, high) = (At(part.Min), At(part.Max));
        _kept.AddRange(low, At(new(part.XMin, part.YMax)), high, low, high, At(new(part.XMax, part.YMin)));

        FlatVertex At(Vector2 point)
        {
            var share = (point - from.Position) / (to.Position - from.Position);
            var color = Color.Lerp(from.Color.ToColor(), to.Color.ToColor(), share.Y);
            return new(point, Vector2.Lerp(from.Uv, to.Uv, share), color);
        }
    }
}
