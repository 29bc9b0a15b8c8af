using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering.Drawing;

// A row of buttons is a picture, a text, a picture, a text, and changing the texture costs more than drawing something so
// small. So flat drawing joins the lowest layer of its kind that nothing above it would hide it from.
public sealed partial class DrawList
{
    private const int None = -1;

    /// <summary>Flat commands that follow one another, each with the next one of its layer.</summary>
    private readonly List<(DrawCommand Command, Rect Area, int Next)> _pieces = [];

    /// <summary>From back to front: all that it draws alike, and where that lies.</summary>
    private readonly List<(int First, int Last, Rect Area)> _layers = [];
    private readonly List<DrawCommand> _gathered = [];

    private void GatherAlike()
    {
        _kept.Clear();
        _gathered.Clear();
        foreach (ref readonly var command in Commands)
        {
            if (command.Kind == DrawKind.Flat)
            {
                AddToLayer(command);
                continue;
            }
            JoinLayers();
            _gathered.Add(command);
        }
        JoinLayers();
        _commands.Clear();
        _commands.AddRange(_gathered);
        (_flatVertices, _kept) = (_kept, _flatVertices);
    }

    private void AddToLayer(DrawCommand command)
    {
        var area = AreaOf(command);
        if (!command.Clip.HasMask && ShowsWhole(area, command.Clip.Bounds))
            command.Clip = ClipArea.None;

        int chosen = None,
            piece = _pieces.Count;
        for (int i = _layers.Count - 1; i >= 0; i--)
        {
            if (IsAlike(_pieces[_layers[i].First].Command, command))
                chosen = i;
            if (Touches(_layers[i], area))
                break;
        }
        _pieces.Add((command, area, None));
        if (chosen == None)
        {
            _layers.Add((piece, piece, area));
            return;
        }
        ref var layer = ref CollectionsMarshal.AsSpan(_layers)[chosen];
        CollectionsMarshal.AsSpan(_pieces)[layer.Last].Next = piece;
        (layer.Last, layer.Area) = (piece, layer.Area.Union(area));
    }

    private static bool ShowsWhole(Rect area, Rect bounds) =>
        CoversScreen(bounds) || bounds.Contains(area.Min) && bounds.Contains(area.Max);

    private static bool IsAlike(in DrawCommand one, in DrawCommand other) =>
        one.Texture == other.Texture && one.Grey == other.Grey && one.Clip == other.Clip;

    private bool Touches(in (int First, int Last, Rect Area) layer, Rect area)
    {
        if (!layer.Area.Overlaps(area))
            return false;
        var pieces = CollectionsMarshal.AsSpan(_pieces);
        for (int i = layer.First; i != None; i = pieces[i].Next)
            if (pieces[i].Area.Overlaps(area))
                return true;
        return false;
    }

    private void JoinLayers()
    {
        var pieces = CollectionsMarshal.AsSpan(_pieces);
        foreach (ref readonly var layer in CollectionsMarshal.AsSpan(_layers))
        {
            int first = _kept.Count;
            for (int i = layer.First; i != None; i = pieces[i].Next)
                _kept.AddRange(FlatVertices.Slice(pieces[i].Command.First, pieces[i].Command.Count));
            _gathered.Add(pieces[layer.First].Command with { First = first, Count = _kept.Count - first });
        }
        _pieces.Clear();
        _layers.Clear();
    }

    private Rect AreaOf(in DrawCommand command)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref readonly var vertex in FlatVertices.Slice(command.First, command.Count))
            (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
        return Rect.FromMinMax(min, max);
    }
}
