/*
 * Keeps the label in step with the text and translates between caret positions and points on the
 * label. Show writes the label, whole or as a window of characters that begins at _firstShown, and
 * PointOf measures from that same start. DrawCaret and PositionAtPointer both rest on PointOf, so
 * the latter calls Show before it measures.
 */
using System.Text;

namespace Fernreach.Widgets.Controls;

public sealed partial class TextInput
{
    private const float BlinkSeconds = 1;
    private const float CaretWidth = 2;
    private const float SelectionAlpha = 0.25f;
    private const char Bullet = '•';

    [Copied]
    private Color? _textColor;

    /// <summary>
    /// Its Text starts as null, which no real text equals, so the first Show writes the label.
    /// </summary>
    [NotCopied]
    private (string? Text, string Placeholder, bool IsPassword, int Caret) _shown;
    private int _firstShown;
    private float _blinkStart;

    /// <summary>Paints the selection and the caret under the label's letters.</summary>
    internal void DrawCaret(DrawList list, in Matrix3x2 toScreen, float alpha)
    {
        var ink = _textColor ?? Label.Color;
        var (start, end) = _buffer.Selection;
        for (var position = Math.Max(start, _firstShown); position < end; position++)
        {
            var (from, to) = (PointOf(position), PointOf(position + 1));
            // Across a line break the two points lie on different lines and their distance in X is
            // no width.
            if (from.Y == to.Y)
                Mark(list, from, to.X - from.X, ink.WithAlpha(alpha * SelectionAlpha), toScreen);
        }
        if ((Clock.UnscaledTime - _blinkStart) % BlinkSeconds < BlinkSeconds / 2)
            Mark(
                list,
                PointOf(_buffer.Caret) - new Vector2(CaretWidth / 2, 0),
                CaretWidth,
                ink.WithAlpha(alpha),
                toScreen
            );
    }

    private void Mark(DrawList list, Vector2 left, float width, Color color, in Matrix3x2 toScreen)
    {
        var height = Label.Layout.Format.LineHeight;
        list.AddRect(null, new Rect(left.X, left.Y - height / 2, width, height), Rects.Unit, color, color, toScreen);
    }

    private void MoveCaret(int position, bool select)
    {
        _buffer.MoveTo(position, select);
        // Restarting the blink keeps the caret visible for the next half second, so it can be
        // followed while it moves.
        _blinkStart = Clock.UnscaledTime;
    }

    private void Show()
    {
        var state = (_text, Placeholder, IsPassword, Focused ? _buffer.Caret : -1);
        if (state == _shown)
            return;
        _shown = state;
        Label.Color = _text.Length == 0 ? PlaceholderColor : _textColor ?? Label.Color;
        var (first, end) = Focused && !Multiline ? WindowAroundCaret() : (0, _buffer.Length);
        _firstShown = first;
        if (_text.Length > 0)
            Label.Text = IsPassword ? new string(Bullet, end - first) : _buffer.Slice(first, end);
        else if (Localization.Has(Placeholder))
            Label.Key = Placeholder;
        else
            Label.Text = Placeholder;
    }

    /// <summary>The run of characters that fits the label and holds the caret, moved as little as possible.</summary>
    private (int First, int End) WindowAroundCaret()
    {
        // Grows from the caret: left to the old start, then right, then further left if room
        // remains. With letters 10 wide, a label of 50, 9 characters and an old start of 3, a
        // caret at 9 gives 4 to 9, and a caret at 2 gives 2 to 7.
        var (first, end, room) = (_buffer.Caret, _buffer.Caret, Label.Width);
        while (first > _firstShown && Take(first - 1))
            first--;
        while (end < _buffer.Length && Take(end))
            end++;
        while (first > 0 && Take(first - 1))
            first--;
        return (first, end);

        bool Take(int index)
        {
            IEnumerable<Rune> letters = IsPassword ? [new Rune(Bullet)] : _buffer[index];
            var advance = letters.Sum(letter =>
                Font.Of(Label.Bold).Advance(letter) * Label.FontSize + Label.LetterSpacing
            );
            if (advance > room)
                return false;
            room -= advance;
            return true;
        }
    }

    /// <summary>Where a caret position lies on the label, at half the height of its line.</summary>
    private Vector2 PointOf(int position)
    {
        var layout = Label.Layout;
        var index = layout.Lines.Count - 1;
        position = _buffer.DrawnLength(_firstShown, position);
        while (index > 0 && layout.Lines[index].Source > position)
            index--;
        var line = layout.Lines[index];
        // With a last line of Source 5 and Count 4, position 7 takes the X of column 2, and
        // position 9, after the last letter, takes the line's width.
        var column = Math.Max(position - line.Source, 0);
        return Label.LineStart(index)
            + new Vector2(column < line.Count ? layout.Runes[line.Start + column].X : line.Width, 0);
    }

    private int PositionAtPointer()
    {
        if (WindowRoot.Of(Object) is not { } root)
            return _buffer.Length;
        Show();
        var point = Label.Object.InverseTransformPoint(root.ToWorld(Pointer.Position)).XY;
        // The nearest line wins, then the nearest point along it. The extra 1 includes the
        // position after the last character.
        return Enumerable
            .Range(_firstShown, Math.Max(_buffer.Length - _firstShown, 0) + 1)
            .MinBy(position => Vector2.Abs(PointOf(position) - point) is var gap ? (gap.Y, gap.X) : default);
    }
}
