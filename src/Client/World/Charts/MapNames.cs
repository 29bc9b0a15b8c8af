namespace Fernreach.Client.World.Charts;

/// <summary>
/// Gives each name on a map's picture a side of its marker on which it meets nothing else and is not cut. Where there is room it stands above.
/// </summary>
public static class MapNames
{
    private const float Margin = 3;

    /// <summary>Markers and pins are round, and their corners free.</summary>
    private const float Roundness = 0.8f;

    /// <summary>What a marker covers around its place. A flag stands on its foot, where the player may be too.</summary>
    private static readonly Rect Dot = Rect.FromCenter(Vector2.Zero, new(22)),
        Flag = Rect.FromCenter(new(0, 18), new(60, 68));

    /// <summary>A name that has moved may have made room for one before it.</summary>
    private const int Rounds = 3;

    public static void Arrange(Panel view, Widget picture)
    {
        (Label, Rect)[] names =
        [
            .. picture.GetAllInChildren<JxTransmitPoint>().Select(flag => (flag.Name, Flag)),
            .. picture.GetAllInChildren<JxMapNpcPosItem>().Select(person => (person.Name, Dot)),
        ];
        var labels = picture.GetAllInChildren<Label>().ToList();
        var marks = picture.GetAllInChildren<Sprite>().ToList();
        var clip = view.ClipRect;
        var shown = Rect.FromCenter(ToPicture(view.Object.TransformPoint(new(clip.Center, 0))), clip.Size);
        for (int round = 0; round < Rounds; round++)
            foreach (var (name, mark) in names)
            {
                var own = name.Object.Parent!;
                Rect[] obstacles =
                [
                    .. marks
                        .Where(other => !other.Object.IsInside(own))
                        .Select(other => AreaOf(other, other.Size * Roundness)),
                    .. labels.Where(other => other != name).Select(other => AreaOf(other, other.PrintedSize)),
                ];
                var marker = own.LocalPosition.XY;
                // Whoever is seen at once can be read at once, and of the others no half a name looks in.
                var room = picture.LocalRect;
                if (shown.Contains(marker))
                    room = shown;
                else
                    obstacles = [.. obstacles, shown];
                var best = Places(mark with { X = mark.X + marker.X, Y = mark.Y + marker.Y }, name.PrintedSize, room)
                    .MinBy(place =>
                        place.Area - place.Intersect(room).Area + obstacles.Sum(other => place.Intersect(other).Area)
                    );
                name.Object.LocalPosition = new(best.Center - marker, 0);
            }

        Vector2 ToPicture(Vector3 position) => picture.Object.InverseTransformPoint(position).XY;

        Rect AreaOf(Widget part, Vector2 size) => Rect.FromCenter(ToPicture(part.Object.Position), size).Grow(2);
    }

    /// <summary>From the best on. Above and below a name can also give way sideways.</summary>
    private static IEnumerable<Rect> Places(Rect mark, Vector2 size, Rect room)
    {
        const float Slant = 10;
        var half = size / 2;
        float x = Math.Clamp(mark.Center.X, room.XMin + half.X + Margin, room.XMax - half.X - Margin);
        var beside = new Vector2(mark.Width / 2 + half.X + Margin, 0);
        Vector2[] centres =
        [
            new(x, mark.YMax + half.Y),
            new(x, mark.YMin - half.Y),
            mark.Center + beside,
            mark.Center - beside,
            mark.Center + beside - new Vector2(0, Slant),
            mark.Center - beside - new Vector2(0, Slant),
            mark.Center + beside + new Vector2(0, Slant),
            mark.Center - beside + new Vector2(0, Slant),
        ];
        return centres.Select(centre => Rect.FromCenter(centre, size));
    }
}
