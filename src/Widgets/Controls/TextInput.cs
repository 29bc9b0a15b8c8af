using System.Diagnostics.CodeAnalysis;

namespace Fernreach.Widgets.Controls;

/// <summary>A field that the player types into. It shows its text, or its placeholder, on a label.</summary>
public sealed partial class TextInput : Component, IPressHandler, IDragHandler, IDoubleClickHandler
{
    private readonly TextBuffer _buffer = new();

    [Copied]
    private string _text = "";
    private int _focusFrame;

    /// <summary>It has got the keyboard without a press on it, and the player has not typed yet.</summary>
    private bool _isOffered;

    /// <summary>The input that has the keyboard.</summary>
    public static TextInput? Current { get; private set; }

    /// <summary>Whether Escape is for the input. One that got the keyboard by itself lets Escape leave the window.</summary>
    public static bool TakesBack => Current is { _isOffered: false };

    /// <summary>By default the first label on or below the object.</summary>
    public Label Label
    {
        get => field ??= GetInChildren<Label>(includeInactive: true) ?? Object.Add<Label>();
        set;
    }

    /// <summary>Shown while the text is empty; a text or a key.</summary>
    public string Placeholder { get; set; } = "";
    public Color PlaceholderColor { get; set; } = Color.FromRgb(0x7C8797);

    /// <summary>How many characters it holds. An emoji is one, though a string counts it as two or more.</summary>
    public int Length => _buffer.Length;

    /// <summary>The most characters allowed; 0 for no limit.</summary>
    public int Limit { get; set; }
    public bool IsPassword { get; set; }

    /// <summary>Texts that stand for one thing, such as a picture's code: the caret passes them, and Backspace takes them, as one character.</summary>
    public IReadOnlyList<string> Wholes
    {
        get => _buffer.Wholes;
        set => _buffer.Wholes = value;
    }
    public bool Multiline { get; set; }
    public InputFilter Filter { get; set; }

    /// <summary>Called on every change, whoever made it.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Called when the player types on past the limit.</summary>
    public Action? Overflowed { get; set; }

    /// <summary>Called when the player presses Enter.</summary>
    public Action<string>? Submitted { get; set; }

    /// <summary>A text set from code is limited and filtered like a typed one.</summary>
    [AllowNull]
    public string Text
    {
        get => _text;
        set
        {
            _buffer.SelectAll();
            Insert(value ?? "");
            Commit();
        }
    }

    public bool Focused
    {
        get => Current == this;
        set
        {
            if (value == Focused || (value && !IsActiveAndEnabled))
                return;
            (Current, Input.IsTyping, _focusFrame, _isOffered) = (value ? this : null, value, Clock.FrameCount, false);
            MoveCaret(_buffer.Length, select: false);
        }
    }

    /// <summary>Takes the keyboard with the whole text selected, so that typing replaces it.</summary>
    public void FocusAndSelect()
    {
        Focused = true;
        _isOffered = true;
        _buffer.SelectAll();
    }

    /// <summary>Gives the keyboard to the first input that the pointer could reach, if there is one.</summary>
    public static void FocusFirst() => Reachable().FirstOrDefault()?.FocusAndSelect();

    /// <summary>Gives the keyboard to the first input in a window, unless another has it; false while none can be reached.</summary>
    public static bool Offer(SceneObject window)
    {
        if (Current != null)
            return true;
        var input = Reachable().Find(input => input.Object.IsInside(window));
        input?.FocusAndSelect();
        return input != null;
    }

    /// <summary>Writes what has just been typed into the first input in a window that the pointer could reach.</summary>
    /// <param name="goesOn">After what the input holds, and not in its place. One of several lines always goes on.</param>
    public static void StartIn(SceneObject window, bool goesOn)
    {
        if (Reachable().Find(input => input.Object.IsInside(window)) is not { } first)
            return;
        first.FocusAndSelect();
        if (goesOn || first.Multiline)
            first.MoveCaret(first._buffer.Length, select: false);
        first.ReadKeys(Input.Strokes.TakeWhile(stroke => stroke.Text.Length == 0).Count());
    }

    /// <summary>Acts as the Enter key does.</summary>
    public void Submit()
    {
        Focused = false;
        Submitted?.Invoke(Text);
    }

    void IPressHandler.OnPress(bool isDown)
    {
        if (!isDown)
            return;
        (Focused, _isOffered) = (true, false);
        MoveCaret(PositionAtPointer(), Input.IsWith(Key.Shift));
    }

    void IDragHandler.OnDrag(Vector2 delta) => MoveCaret(PositionAtPointer(), select: true);

    void IDoubleClickHandler.OnDoubleClick() => _buffer.SelectAll();

    protected override void OnCreate()
    {
        Object.GetOrAdd<HitBox>().KeepsDrag = true;
        (_textColor, Label.ReadsTags, Label.MaxLines) = (_textColor ?? Label.Color, false, Multiline ? 0 : 1);
        Label.Overflow = Multiline ? TextOverflow.Shrink : TextOverflow.Clamp;
        _buffer.SelectAll();
        Insert(_text);
        Show();
    }

    protected override void OnUpdate()
    {
        // The key that gave this input the focus is not meant for it.
        if (Focused && _focusFrame != Clock.FrameCount)
            ReadKeys();
    }

    protected override void OnLateUpdate() => Show();

    protected override void OnDisable() => Focused = false;

    /// <summary>Takes what was typed, in its order. What follows a Tab is for the next input.</summary>
    private void ReadKeys(int first = 0)
    {
        var input = this;
        for (var i = first; i < Input.Strokes.Count && input.Focused; i++)
        {
            var stroke = Input.Strokes[i];
            // A letter that brings its text is no shortcut, even if Control was down earlier in the frame.
            var isLetter = i + 1 < Input.Strokes.Count && Input.Strokes[i + 1].Text.Length > 0;
            if (stroke.Text.Length > 0)
                input.Insert(stroke.Text);
            else if (stroke.Key is Key.Enter or Key.Tab or Key.Escape)
                input = input.Leave(stroke);
            else if (!stroke.HasControl || !input.TakeShortcut(stroke, isLetter))
                input.Edit(stroke);
        }
        input.Commit();
    }

    private void Edit(Stroke stroke)
    {
        switch (stroke.Key)
        {
            case Key.Backspace or Key.Delete:
                _buffer.Erase(stroke.Key == Key.Delete ? 1 : -1);
                break;
            case Key.Left or Key.Right:
                MoveCaret(_buffer.Caret + (stroke.Key == Key.Right ? 1 : -1), stroke.HasShift);
                break;
            case Key.Home or Key.End:
                MoveCaret(stroke.Key == Key.End ? _buffer.Length : 0, stroke.HasShift);
                break;
        }
    }

    /// <returns>The input that has the keyboard next, or this one.</returns>
    private TextInput Leave(Stroke stroke)
    {
        if (stroke.Key == Key.Enter && Multiline)
            Insert("\n");
        Commit();
        if (stroke.IsRepeat || !Focused)
            return this;
        if (stroke.Key == Key.Tab)
        {
            FocusNeighbour(stroke.HasShift ? -1 : 1);
            return Current ?? this;
        }
        if (stroke.Key == Key.Escape)
            Focused = false;
        else if (!Multiline && !Input.IsWith(Key.Alt))
            Submit();
        return this;
    }

    private bool TakeShortcut(Stroke stroke, bool isLetter)
    {
        if (isLetter || stroke.Key is not (Key.A or Key.C or Key.V or Key.X))
            return false;
        var (start, end) = _buffer.Selection;
        if (stroke.Key == Key.V)
            Insert(App.Clipboard);
        else if (stroke.IsRepeat)
            return true;
        else if (stroke.Key == Key.A)
            _buffer.SelectAll();
        else if (end > start && !IsPassword)
            App.Clipboard = _buffer.Slice(start, end);
        if (stroke.Key == Key.X)
            _buffer.Erase(0);
        return true;
    }

    private void Insert(string text) => _buffer.Insert(text, Limit, Filter, Multiline);

    private void Commit()
    {
        var isCut = _buffer.TakeCut();
        if (_buffer.TakeChange() && _buffer.ToString() is var text && text != _text)
        {
            (_text, _blinkStart, _isOffered) = (text, Clock.UnscaledTime, false);
            if (_textColor is not null)
                Show();
            Changed?.Invoke(text);
        }
        if (isCut && Focused)
            Overflowed?.Invoke();
    }

    private static List<TextInput> Reachable() =>
        [.. ScreenQuery.Tappables().Select(tappable => tappable.Box.Get<TextInput>()).OfType<TextInput>()];

    private void FocusNeighbour(int step)
    {
        var inputs = Reachable();
        if (inputs.Count > 0)
            inputs[(inputs.IndexOf(this) + step + inputs.Count) % inputs.Count].FocusAndSelect();
    }
}
