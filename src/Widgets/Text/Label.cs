using System.Diagnostics.CodeAnalysis;

namespace Fernreach.Widgets.Text;

/// <summary>Shows a text. It is laid out on demand, so its sizes are right straight after any change.</summary>
public sealed partial class Label : Widget
{
    private const float SmallestShare = 0.6f;

    private static readonly List<StyledRune> Runes = [];

    private readonly TextLayout _layout = new();

    [Copied]
    private string _text = "";
    private int _languageVersion = -1;

    [NotCopied]
    private Request _laidOutFor;

    /// <summary>Setting a text ends the binding to <see cref="Key"/>.</summary>
    [AllowNull]
    public string Text
    {
        get
        {
            if (Key.Length > 0 && _languageVersion != Localization.Version)
                (_text, _languageVersion) = (Localization.Get(Key), Localization.Version);
            return _text;
        }
        set => (Key, _text) = ("", value ?? "");
    }

    /// <summary>The key whose text is shown, also after the table has been replaced; empty for none.</summary>
    [AllowNull]
    public string Key
    {
        get;
        set => (field, _languageVersion) = (value ?? "", -1);
    } = "";

    public float FontSize { get; set; } = 20;
    public bool Bold { get; set; }
    public TextAlign Align { get; set; }
    public VerticalAlign VerticalAlign { get; set; }
    public TextOverflow Overflow { get; set; }

    /// <summary>0 allows as many as fit.</summary>
    public int MaxLines { get; set; }
    public float LetterSpacing { get; set; }
    public float LineSpacing { get; set; }

    /// <summary>Switch off to show brackets in what players wrote as they stand.</summary>
    public bool ReadsTags { get; set; } = true;

    /// <summary>Shows the whole numbers in its text as <see cref="Amounts.Grouped"/> would.</summary>
    public bool GroupsDigits { get; set; }

    public override Vector2 Size
    {
        get =>
            Overflow switch
            {
                TextOverflow.Grow => PrintedSize,
                TextOverflow.GrowHeight => base.Size with { Y = PrintedSize.Y },
                _ => base.Size,
            };
    }

    /// <summary>The room that the text really takes.</summary>
    public Vector2 PrintedSize => Layout.Size;

    public int LineCount => Layout.Lines.Count;

    /// <summary>Some of the text found no room and is not shown.</summary>
    public bool IsCut => Layout.IsCut;

    /// <summary>The text as a player reads it.</summary>
    public string PlainText => ReadsTags ? RichText.Strip(ShownText) : ShownText;

    /// <summary>The plain text with a line feed wherever it breaks.</summary>
    public string WrappedText => Layout.ToString();

    /// <summary>The format for measuring other texts as this label would show them.</summary>
    public TextFormat Format => new(FontSize, Bold, LetterSpacing: LetterSpacing, LineSpacing: LineSpacing);

    internal TextLayout Layout
    {
        get
        {
            var request = new Request(Text, Format, base.Size, Overflow, MaxLines, ReadsTags);
            if (request != _laidOutFor)
            {
                _laidOutFor = request;
                RichText.Parse(ShownText, ReadsTags, Runes);
                Arrange(base.Size);
            }
            return _layout;
        }
    }

    private string ShownText => GroupsDigits ? Amounts.GroupAll(Text) : Text;

    private void Arrange(Vector2 room)
    {
        var smallest = Overflow == TextOverflow.Shrink ? MathF.Ceiling(FontSize * SmallestShare) : FontSize;
        for (var size = FontSize; ; size--)
        {
            var format = Format with
            {
                Size = size,
                MaxWidth = Overflow == TextOverflow.Grow ? float.PositiveInfinity : room.X,
            };
            var lines = MaxLines > 0 ? MaxLines : int.MaxValue;
            if (Overflow is TextOverflow.Shrink or TextOverflow.Clamp)
                lines = Math.Clamp((int)((room.Y - size) / format.LineHeight) + 1, 1, lines);
            _layout.Arrange(Runes, format with { MaxLines = lines });
            if (size - 1 < smallest || !(_layout.IsCut || _layout.SplitsWord))
                return;
        }
    }

    private readonly record struct Request(
        string Text,
        TextFormat Format,
        Vector2 Room,
        TextOverflow Overflow,
        int MaxLines,
        bool ReadsTags
    );
}
