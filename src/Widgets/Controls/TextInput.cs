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

    /// <summary>The most characters allowed; 0 for no limit.</summary>
    public int Limit { get; set; }
    public bool IsPassword { get; set; }
    public bool Multiline { get; set; }
    public InputFilter Filter { get; set; }

    /// <summary>Called on every change, whoever made it.</summary>
    public Action<string>? Changed { get; set; }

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
    public static void StartIn(SceneObject window)
    {
        if (Reachable().Find(input => input.Object.IsInside(window)) is not { } first)
            return;
        first.FocusAndSelect();
        first.Insert(Input.TypedText);
        first.Commit();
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

    private void ReadKeys()
    {
        var shift = Input.IsWith(Key.Shift);
        if (Input.TypedText.Length > 0)
            Insert(Input.TypedText);
        else if (Input.IsWith(Key.Control))
            ReadShortcuts();
        if (Input.WasTyped(Key.Backspace) || Input.WasTyped(Key.Delete))
            _buffer.Erase(Input.WasTyped(Key.Delete) ? 1 : -1);
        if (Input.WasTyped(Key.Left) || Input.WasTyped(Key.Right))
            MoveCaret(_buffer.Caret + (Input.WasTyped(Key.Right) ? 1 : -1), shift);
        if (Input.WasTyped(Key.Home) || Input.WasTyped(Key.End))
            MoveCaret(Input.WasTyped(Key.End) ? _buffer.Length : 0, shift);
        if (Input.WasTyped(Key.Enter) && Multiline)
            Insert("\n");
        Commit();

        if (Input.WasPressed(Key.Enter) && !Multiline && !Input.IsWith(Key.Alt))
            Submit();
        else if (Input.WasPressed(Key.Tab))
            FocusNeighbour(shift ? -1 : 1);
        else if (Input.BackPressed)
            Focused = false;
    }

    private void ReadShortcuts()
    {
        var (start, end) = _buffer.Selection;
        if (Input.WasPressed(Key.A))
            _buffer.SelectAll();
        if (Input.WasTyped(Key.V))
            Insert(App.Clipboard);
        if ((Input.WasPressed(Key.C) || Input.WasPressed(Key.X)) && end > start && !IsPassword)
            App.Clipboard = _buffer.Slice(start, end);
        if (Input.WasPressed(Key.X))
            _buffer.Erase(0);
    }

    private void Insert(string text) => _buffer.Insert(text, Limit, Filter, Multiline);

    private void Commit()
    {
        if (!_buffer.TakeChange() || _buffer.ToString() is var text && text == _text)
            return;
        (_text, _blinkStart, _isOffered) = (text, Clock.UnscaledTime, false);
        if (_textColor is not null)
            Show();
        Changed?.Invoke(text);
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
