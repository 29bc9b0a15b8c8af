using System.Text;

namespace Fernreach.Widgets.Controls;

/// <summary>Which characters a text input accepts.</summary>
public enum InputFilter
{
    Any,
    Digits,
    LettersAndDigits,
}

/// <summary>The text of an input with its caret and selection. Positions count characters as <see cref="TypedText"/> does.</summary>
internal sealed class TextBuffer
{
    private List<string> _characters = [];
    private int _anchor;
    private bool _isChanged,
        _isCut;

    /// <summary>Texts that count as one character each, so that nothing is typed into them. Towards a limit they count in full.</summary>
    public IReadOnlyList<string> Wholes
    {
        get;
        set
        {
            field = value;
            Hold(Slice(0, Caret), Slice(Caret, Length));
        }
    } = [];

    public int Caret { get; private set; }
    public int Length => _characters.Count;
    public (int Start, int End) Selection => (Math.Min(_anchor, Caret), Math.Max(_anchor, Caret));

    /// <summary>What a character is drawn as.</summary>
    public IEnumerable<Rune> this[int index] =>
        _characters[index].TypedCharacters.Select(letter => Rune.GetRuneAt(letter, 0));

    /// <summary>Whether the text may have changed since this was last asked.</summary>
    public bool TakeChange() => Interlocked.Exchange(ref _isChanged, false);

    /// <summary>Whether the limit has kept something out since this was last asked.</summary>
    public bool TakeCut() => Interlocked.Exchange(ref _isCut, false);

    public void MoveTo(int position, bool select = false)
    {
        Caret = Math.Clamp(position, 0, Length);
        if (!select)
            _anchor = Caret;
    }

    public void SelectAll() => (_anchor, Caret) = (0, Length);

    /// <summary>Replaces the selection with as much of a text as is allowed; a limit of 0 is none.</summary>
    public void Insert(string text, int limit, InputFilter filter, bool multiline)
    {
        Erase(0);
        var (before, after) = (Slice(0, Caret), Slice(Caret, Length));
        var accepted = text.EnumerateRunes().Where(rune => rune.Value == '\n' ? multiline : Accepts(filter, rune));
        List<string> typed = [.. Split(string.Concat(accepted))];
        Hold(before + string.Concat(typed), after);
        while (limit > 0 && DrawnLength(0, Length) - limit is > 0 and var excess && typed.Count > 0)
        {
            for (; excess > 0 && typed.Count > 0; typed.RemoveAt(typed.Count - 1))
                excess -= typed[^1].TypedLength;
            _isCut = true;
            Hold(before + string.Concat(typed), after);
        }
    }

    /// <summary>Removes the selection or, without one, so many characters after (or, if negative, before) the caret.</summary>
    public void Erase(int count)
    {
        if (_anchor == Caret)
            MoveTo(Caret + count, select: true);
        var (start, end) = Selection;
        Hold(Slice(0, start), Slice(end, Length));
        _isChanged = true;
    }

    public string Slice(int start, int end) => string.Concat(_characters.GetRange(start, end - start));

    /// <summary>How many letters a label needs for a part of the text.</summary>
    public int DrawnLength(int start, int end) => Wholes.Count == 0 ? end - start : Slice(start, end).TypedLength;

    public override string ToString() => Slice(0, Length);

    /// <summary>Takes the text on both sides of the caret, where parts of an emoji may have met.</summary>
    private void Hold(string before, string after)
    {
        _characters = [.. Split(before + after)];
        int caret = 0;
        for (int length = 0; length < before.Length; caret++)
            length += _characters[caret].Length;
        MoveTo(caret);
    }

    private IEnumerable<string> Split(string text)
    {
        for (int start = 0, length; start < text.Length; start += length)
        {
            length = Wholes
                .FirstOrDefault(whole => string.CompareOrdinal(text, start, whole, 0, whole.Length) == 0)
                ?.Length
                ?? TypedText.FirstLength(text.AsSpan(start));
            yield return text.Substring(start, length);
        }
    }

    private static bool Accepts(InputFilter filter, Rune rune) =>
        filter switch
        {
            InputFilter.Digits => rune.IsAscii && Rune.IsDigit(rune),
            InputFilter.LettersAndDigits => rune.IsAscii && Rune.IsLetterOrDigit(rune),
            _ => !Rune.IsControl(rune),
        };
}
