using System.Text;

namespace Fernreach.Widgets.Text;

/// <summary>Moves the characters of a line to where they are read, when some of them belong to a script that runs from right to left.</summary>
internal static class ReadingOrder
{
    private const string Brackets = "()[]<>{}";

    private enum Direction
    {
        /// <summary>As its surroundings: a space, a full stop.</summary>
        None,
        Left,
        Right,
        Digit,
    }

    /// <summary>Sets each character's X; the characters themselves stay in the order in which they were written.</summary>
    public static void Apply(Span<PlacedRune> line)
    {
        var first = Direction.None;
        var hasRight = false;
        foreach (var placed in line)
        {
            var direction = Of(placed.Style.Rune);
            hasRight |= direction == Direction.Right;
            if (first == Direction.None && direction is Direction.Left or Direction.Right)
                first = direction;
        }
        if (!hasRight)
            return;

        var levels = LevelsOf(line, isRight: first == Direction.Right);
        var seen = Enumerable.Range(0, line.Length).ToArray();
        for (var level = levels.Max(); level > 0; level--)
            ReverseRuns(seen, levels, level);
        var x = 0f;
        foreach (var index in seen)
        {
            var style = line[index].Style;
            line[index] = line[index] with
            {
                X = x,
                Style = levels[index] % 2 == 1 ? style with { Rune = Mirrored(style.Rune) } : style,
            };
            x += line[index].Advance;
        }
    }

    /// <summary>How deeply each character is nested: even levels run to the right, odd ones to the left.</summary>
    private static int[] LevelsOf(ReadOnlySpan<PlacedRune> line, bool isRight)
    {
        var (levels, directions) = (new int[line.Length], new Direction[line.Length]);
        var (around, left) = (isRight ? Direction.Right : Direction.Left, isRight ? 2 : 0);
        var last = around;
        for (var i = 0; i < line.Length; i++)
        {
            directions[i] = Of(line[i].Style.Rune);
            if (directions[i] is Direction.Left or Direction.Right)
                last = directions[i];
            levels[i] = directions[i] switch
            {
                Direction.Right => 1,
                // A number keeps its own order inside a text that runs the other way.
                Direction.Digit when last == Direction.Right => 2,
                _ => left,
            };
            if (directions[i] == Direction.Digit)
                directions[i] = last;
        }
        for (var (i, before) = (0, around); i < line.Length; i++)
        {
            if (directions[i] != Direction.None)
            {
                before = directions[i];
                continue;
            }
            var next = Array.FindIndex(directions, i, direction => direction != Direction.None);
            var after = next < 0 ? around : directions[next];
            levels[i] = (before == after ? before : around) == Direction.Right ? 1 : left;
        }
        return levels;
    }

    private static void ReverseRuns(int[] seen, int[] levels, int level)
    {
        for (var start = 0; start < seen.Length; start++)
        {
            var end = start;
            while (end < seen.Length && levels[seen[end]] >= level)
                end++;
            Array.Reverse(seen, start, end - start);
            start = Math.Max(start, end - 1);
        }
    }

    /// <summary>A bracket opens towards what follows it.</summary>
    private static Rune Mirrored(Rune rune) =>
        rune.IsBmp && Brackets.IndexOf((char)rune.Value) is >= 0 and var place ? new(Brackets[place ^ 1]) : rune;

    private static Direction Of(Rune rune) =>
        rune.Value switch
        {
            < 0x0590 => Rune.IsLetter(rune) ? Direction.Left
            : Rune.IsDigit(rune) ? Direction.Digit
            : Direction.None,
            <= 0x08FF or (>= 0xFB1D and <= 0xFDFF) or (>= 0xFE70 and <= 0xFEFE) => Rune.IsDigit(rune)
                ? Direction.Digit
                : Direction.Right,
            _ => Rune.IsLetter(rune) ? Direction.Left : Direction.None,
        };
}
