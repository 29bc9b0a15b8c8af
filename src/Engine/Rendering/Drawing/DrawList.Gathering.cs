using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering.Drawing;

// A row of buttons is a picture, a text, a picture, a text, and changing the texture costs more than drawing something so
// small. So flat drawing joins earlier drawing of its kind where nothing that it touches lies between them.
public sealed partial class DrawList
{
    /// <summary>Flat commands that follow one another, and which of the new commands each will be part of.</summary>
    private readonly List<(int Place, DrawCommand Command, Rect Area)> _neighbours = [];
    private readonly List<DrawCommand> _gathered = [];

    private void GatherAlike()
    {
        _kept.Clear();
        _gathered.Clear();
        foreach (ref readonly var command in Commands)
        {
            if (command.Kind == DrawKind.Flat)
            {
                Place(command);
                continue;
            }
            JoinNeighbours();
            _gathered.Add(command);
        }
        JoinNeighbours();
        _commands.Clear();
        _commands.AddRange(_gathered);
        (_flatVertices, _kept) = (_kept, _flatVertices);
    }

    private void Place(in DrawCommand command)
    {
        var area = AreaOf(command);
        int place = -1,
            lowest = 0,
            next = 0;
        foreach (ref readonly var earlier in CollectionsMarshal.AsSpan(_neighbours))
        {
            bool isAlike =
                earlier.Command.Texture == command.Texture
                && earlier.Command.Grey == command.Grey
                && earlier.Command.Clip == command.Clip;
            if (isAlike)
                place = Math.Max(place, earlier.Place);
            if (earlier.Area.Overlaps(area))
                lowest = Math.Max(lowest, isAlike ? earlier.Place : earlier.Place + 1);
            next = Math.Max(next, earlier.Place + 1);
        }
        _neighbours.Add((place < lowest ? next : place, command, area));
    }

    private void JoinNeighbours()
    {
        _neighbours.Sort(
            static (a, b) =>
                a.Place != b.Place ? a.Place.CompareTo(b.Place) : a.Command.First.CompareTo(b.Command.First)
        );
        int place = -1;
        foreach (ref readonly var neighbour in CollectionsMarshal.AsSpan(_neighbours))
        {
            if (neighbour.Place != place)
                _gathered.Add(neighbour.Command with { First = _kept.Count, Count = 0 });
            place = neighbour.Place;
            CollectionsMarshal.AsSpan(_gathered)[^1].Count += neighbour.Command.Count;
            _kept.AddRange(FlatVertices.Slice(neighbour.Command.First, neighbour.Command.Count));
        }
        _neighbours.Clear();
    }

    private Rect AreaOf(in DrawCommand command)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref readonly var vertex in FlatVertices.Slice(command.First, command.Count))
            (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
        return Rect.FromMinMax(min, max);
    }
}
