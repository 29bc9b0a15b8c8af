namespace Fernreach.Widgets.Controls;

/// <summary>Makes its object answer the pointer visibly: it lights up under it and sinks when pressed.</summary>
public sealed class Button : Component, IPressHandler, IHoverHandler
{
    private const float HoverBrightness = 1.06f;
    private const float PressedBrightness = 0.86f;
    private const float SinkUnits = 6;
    private const float DeepestSink = 0.06f;

    /// <summary>What a button that cannot be pressed is made of, whatever its colour is otherwise.</summary>
    internal static readonly Color OffFace = Color.FromRgb(0xD6D3CA);
    internal static readonly Color OffInk = Color.FromRgb(0x5F6977);

    private bool _isPressed;
    private bool _isHovered;
    private string? _restingSprite;

    /// <summary>A button that is not interactable is grey and ignores the pointer, but still blocks it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>
    /// The white sprite that a button which is not interactable, or whose face is grey, wears in place of its own. With it
    /// all such buttons look the same. Without one the colours of what the button shows turn grey.
    /// </summary>
    public string OffSprite { get; set; } = "";

    /// <summary>The widget that changes; by default the first on or below the object.</summary>
    public Widget? Target
    {
        get => field ?? GetInChildren<Widget>(includeInactive: true);
        set;
    }

    /// <summary>Whether the target's brightness follows the pointer.</summary>
    public bool Tints { get; set; } = true;

    /// <summary>Shown while the button is held, if set.</summary>
    public string? PressedSprite { get; set; }

    public string NormalSprite
    {
        get => _restingSprite ?? (Target as Sprite)?.SpriteName ?? "";
        set
        {
            if (_restingSprite is null)
                (Target as Sprite)?.SpriteName = value;
            else
                _restingSprite = value;
        }
    }

    /// <summary>The text of the first label below the button.</summary>
    public string Text
    {
        get => GetInChildren<Label>(includeInactive: true)?.Text ?? "";
        set => GetInChildren<Label>(includeInactive: true)?.Text = value;
    }

    internal bool LooksOff => !Interactable || (OffSprite.Length > 0 && Get<Graphic>() is { Grey: true });

    /// <summary>Switches the button off for a reason, a text or its key, which a press tells. An empty one switches it on.</summary>
    public void AllowUnless(string reason) => (Interactable, Object.GetOrAdd<HitBox>().Tip) = (reason == "", reason);

    void IPressHandler.OnPress(bool isDown) => Show(isDown, _isHovered);

    void IHoverHandler.OnHover(bool isOver) => Show(_isPressed, isOver);

    /// <summary>Shrinks the picture of a pressed button. Its transform, which game code may be animating, is left alone.</summary>
    internal void Sink(ref Matrix4x4 worldToScreen)
    {
        if (!_isPressed || Get<HitBox>()?.LocalRect is not { } rect)
            return;
        var middle = Vector3.Transform(Object.TransformPoint(rect.Center.WithZ()), worldToScreen);
        worldToScreen *= Matrix4x4.CreateScale(
            1 - Math.Min(DeepestSink, SinkUnits / Math.Max(rect.Width, rect.Height)),
            middle
        );
    }

    protected override void OnCreate() => Object.GetOrAdd<HitBox>();

    protected override void OnDisable() => Show(false, false);

    private void Show(bool isPressed, bool isHovered)
    {
        (_isPressed, _isHovered) = (isPressed && IsActiveAndEnabled, isHovered);
        Target?.Brightness =
            !Tints || !Interactable ? 1
            : _isPressed ? PressedBrightness
            : isHovered ? HoverBrightness
            : 1;
        if (PressedSprite is null || Target is not Sprite sprite)
            return;
        (sprite.SpriteName, _restingSprite) = _isPressed ? (PressedSprite, NormalSprite) : (NormalSprite, null);
    }
}
