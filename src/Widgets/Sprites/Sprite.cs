namespace Fernreach.Widgets.Sprites;

/// <summary>Shows a sprite of an atlas, chosen by name.</summary>
public sealed class Sprite : Graphic
{
    // The icons of this name are white, to be tinted.
    private const string IconPrefix = "icon_";

    private AtlasSprite? _source;
    private bool _isResolved;

    /// <summary>Called when a sprite is created, before it takes its native size.</summary>
    public static Action<Sprite>? Created { get; set; }

    /// <summary>Called when a shown sprite has a picture to look up, which it does when it is next drawn.</summary>
    public static Action<Sprite>? Changed { get; set; }

    /// <summary>Names the atlas that holds a sprite which a widget's own atlas lacks.</summary>
    public static Func<string, Atlas?>? FindAtlas { get; set; }

    public Atlas? Atlas
    {
        get;
        set
        {
            (field, _isResolved) = (value, _isResolved && field == value);
            TellOfChange();
        }
    }

    /// <summary>An empty name shows nothing.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string SpriteName
    {
        get;
        set
        {
            (field, _isResolved) = (value ?? "", _isResolved && field == value);
            TellOfChange();
        }
    } = "";

    /// <summary>Takes the size of its picture when it is created.</summary>
    public bool AutoNativeSize { get; set; }

    // Looked up on use, because code sets atlas and name one after the other.
    public override AtlasSprite? Source
    {
        get
        {
            if (_isResolved)
                return _source;
            (_source, _isResolved) = (Find(SpriteName), true);
            if (_source is null && SpriteName.Length > 0)
                Log.Missing("sprite", $"{SpriteName} on {Object.Path}");
            return _source;
        }
    }

    private protected override (AtlasSprite? Source, Color Color, bool IsGrey) OffLook =>
        Get<Button>() is { OffSprite.Length: > 0 } button ? (Find(button.OffSprite), Button.OffFace, false)
        : SpriteName.StartsWith(IconPrefix, StringComparison.Ordinal) ? (Source, Button.OffInk, false)
        : base.OffLook;

    /// <summary>The sprite that this widget would show under a name.</summary>
    public AtlasSprite? Find(string name) =>
        name.Length == 0 ? null : Atlas?.Find(name) ?? FindAtlas?.Invoke(name)?.Find(name);

    public void SetGray() => Grey = true;

    /// <summary>Undoes <see cref="SetGray"/>.</summary>
    public void ResetOriginAtlas() => Grey = false;

    protected override void OnCreate()
    {
        Created?.Invoke(this);
        if (AutoNativeSize)
            SetNativeSize();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        TellOfChange();
    }

    private void TellOfChange()
    {
        if (!_isResolved && IsActiveAndEnabled)
            Changed?.Invoke(this);
    }
}
