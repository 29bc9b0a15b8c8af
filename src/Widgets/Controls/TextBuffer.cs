using System.Text;

namespace Fernreach.Widgets.Controls;

/// <summary>Which characters a text input accepts.</summary>
public enum InputFilter
{
    Any,
    Digits,
    LettersAndDigits,
}

/// <summary>The text of an input with its caret and selection. Positions count characters, not UTF-16 units.</summary>
internal sealed class TextBuffer
{
    private readonly List<Rune> _runes = [];
    private int _anchor;
    private bool _isChanged,
        _isCut;

    public int Caret { get; private set; }
    public int Length => _runes.Count;
    public (int Start, int End) Selection => (Math.Min(_anchor, Caret), Math.Max(_anchor, Caret));

    public Rune this[int index] => _runes[index];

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
        foreach (var rune in text.EnumerateRunes())
        {
            if (limit > 0 && Length >= limit)
            {
                _isCut = true;
                break;
            }
            if (rune.Value == '\n' ? multiline : Accepts(filter, rune))
                _runes.Insert(Caret++, rune);
        }
        _anchor = Caret;
    }

    /// <summary>Removes the selection or, without one, so many characters after (or, if negative, before) the caret.</summary>
    public void Erase(int count)
    {
        if (_anchor == Caret)
            MoveTo(Caret + count, select: true);
        var (start, end) = Selection;
        _runes.RemoveRange(start, end - start);
        MoveTo(start);
        _isChanged = true;
    }

    public string Slice(int start, int end) => string.Concat(_runes.GetRange(start, end - start));

    public override string ToString() => Slice(0, Length);

    private static bool Accepts(InputFilter filter, Rune rune) =>
        filter switch
        {
            InputFilter.Digits => rune.IsAscii && Rune.IsDigit(rune),
            InputFilter.LettersAndDigits => rune.IsAscii && Rune.IsLetterOrDigit(rune),
            _ => !Rune.IsControl(rune),
        };
}
