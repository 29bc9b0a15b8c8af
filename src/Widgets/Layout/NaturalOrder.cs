/*
 * Takes a piece from the front of both names in turn, a whole digit run where both stand at a
 * digit and otherwise one character, until a pair differs or a name runs out.
 */
namespace Fernreach.Widgets.Layout;

/// <summary>Orders names alphabetically, but runs of digits by their value, so that "Row2" comes before "Row10".</summary>
public sealed class NaturalOrder : IComparer<string>
{
    public static readonly NaturalOrder Instance = new();

    public int Compare(string? x, string? y)
    {
        ReadOnlySpan<char> left = x,
            right = y;
        while (!left.IsEmpty && !right.IsEmpty)
        {
            var numeric = char.IsAsciiDigit(left[0]) && char.IsAsciiDigit(right[0]);
            var a = Take(ref left, numeric);
            var b = Take(ref right, numeric);
            // Take has cut leading zeros, so a longer run is a larger number: "10" beats "9" by
            // length. Nothing is parsed, so no run can overflow.
            var order = a.Length == b.Length ? a.SequenceCompareTo(b) : a.Length - b.Length;
            if (order != 0)
                return order;
        }
        return left.Length - right.Length;
    }

    private static ReadOnlySpan<char> Take(scoped ref ReadOnlySpan<char> text, bool number)
    {
        var length = number ? text.IndexOfAnyExceptInRange('0', '9') : 1;
        var head = length < 0 ? text : text[..length];
        text = text[head.Length..];
        return number ? head.TrimStart('0') : head;
    }
}
