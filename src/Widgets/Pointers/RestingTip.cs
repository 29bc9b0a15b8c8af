namespace Fernreach.Widgets.Pointers;

/// <summary>Says what a button is for while the pointer rests on it, if the button does not say so itself.</summary>
public static class RestingTip
{
    private const float Delay = 0.45f;
    private const float FontSize = 16;
    private const float WidestText = 320;
    private const int MostLines = 4;
    private const int CameraDepth = 1000;
    private const string IconPrefix = "icon_";

    private static readonly Vector2 Around = new(12, 6);
    private static readonly Vector2 FromPointer = new(0, -34);

    /// <summary>The pointer has moved since the last press, so it rests here to look.</summary>
    private static bool _isLooking;
    private static float _restingSince;
    private static HitBox? _owner;
    private static SceneObject? _plate;

    /// <summary>
    /// A hit box's own tip, or the meaning of the icon of a button without a caption: the text "ICON_..." of its sprite.
    /// </summary>
    public static string? TextFor(HitBox box)
    {
        if (box.Tip.Length > 0)
            return Localization.Translate(box.Tip);
        if (box.Get<Button>() == null || box.GetInChildren<Label>() is { Text.Length: > 0 })
            return null;
        foreach (var sprite in box.Object.GetAllInChildren<Sprite>())
            if (MeaningOf(sprite.SpriteName) is { } meaning)
                return meaning;
        return null;
    }

    /// <summary>Null for a picture that is no icon, or that has no text.</summary>
    public static string? MeaningOf(string spriteName) =>
        spriteName.StartsWith(IconPrefix, StringComparison.Ordinal)
        && spriteName.ToUpperInvariant() is var key
        && Localization.Has(key)
            ? Localization.Get(key)
            : null;

    internal static void Follow(HitBox? hovered)
    {
        if (Input.PointerHeld || Input.PointerPressed || Input.Wheel != 0)
            _isLooking = false;
        else if (Input.PointerDelta != Vector2.Zero)
            (_isLooking, _restingSince) = (true, Clock.UnscaledTime);

        if (_owner is not null && (!_isLooking || _owner != hovered || _owner is not { IsActiveAndEnabled: true }))
            Hide();
        if (
            _isLooking
            && _owner is null
            && Clock.UnscaledTime - _restingSince > Delay
            && hovered is { IsActiveAndEnabled: true }
        )
        {
            _owner = hovered;
            if (TextFor(hovered) is { } text)
                Show(text);
        }
    }

    internal static void Reset() => (_isLooking, _owner, _plate) = (false, null, null);

    private static void Hide()
    {
        _owner = null;
        _plate.OrNull()?.Destroy();
        _plate = null;
    }

    private static void Show(string text)
    {
        _plate = new SceneObject("RestingTip");
        var window = _plate.Add<WindowRoot>();
        window.Camera.Depth = CameraDepth;
        var backing = new SceneObject("Backing", _plate).Add<Sprite>();
        var label = new SceneObject("Text", _plate).Add<Label>();
        (label.FontSize, label.Bold, label.Align, label.Color) = (FontSize, true, TextAlign.Center, Color.White);
        (label.Text, label.Size) = (text, new(WidestText, MostLines * 1.5f * FontSize));
        (backing.SpriteName, backing.Color) = ("round_small", Color.FromRgb(0x16414B));
        var size = backing.Size = label.PrintedSize + 2 * Around;

        var room = (window.Size - size) / 2;
        var place = window.ToDesignUnits(Pointer.Position) + FromPointer;
        if (place.Y < -room.Y)
            place -= 2 * FromPointer;
        place = Vector2.Clamp(place, -room, room);
        backing.Object.PlaceAt(place);
        label.Object.PlaceAt(place);
    }
}
