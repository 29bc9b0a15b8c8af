namespace Fernreach.Widgets.Tweens;

/// <summary>Moves its object.</summary>
public sealed class PositionTween : Tween<Vector3>
{
    /// <summary>Whether the values are world positions rather than local ones.</summary>
    public bool InWorld { get; set; }

    public override Vector3 Value
    {
        get => InWorld ? Object.Position : Object.LocalPosition;
        set => _ = InWorld ? Object.Position = value : Object.LocalPosition = value;
    }

    protected override Vector3 Between(float progress) => Vector3.Lerp(From, To, progress);
}

/// <summary>Scales its object.</summary>
public sealed class ScaleTween : Tween<Vector3>
{
    public ScaleTween() => From = To = Vector3.One;

    public override Vector3 Value
    {
        get => Object.LocalScale;
        set => Object.LocalScale = value;
    }

    protected override Vector3 Between(float progress) => Vector3.Lerp(From, To, progress);
}

/// <summary>Turns its object. The values are local angles in degrees and may span several turns.</summary>
public sealed class RotationTween : Tween<Vector3>
{
    public override Vector3 Value
    {
        get => Object.LocalEulerAngles;
        set => Object.LocalEulerAngles = value;
    }

    protected override Vector3 Between(float progress) => Vector3.Lerp(From, To, progress);
}

/// <summary>Tints the first widget on or below its object.</summary>
public sealed class ColorTween : Tween<Color>
{
    public ColorTween() => From = To = Color.White;

    public override Color Value
    {
        get => GetInChildren<Widget>()?.Color ?? Color.White;
        set => GetInChildren<Widget>()?.Color = value;
    }

    protected override Color Between(float progress) => Color.Lerp(From, To, progress);
}

/// <summary>Fades its object with everything below it.</summary>
public sealed class AlphaTween : Tween<float>
{
    public AlphaTween() => From = To = 1;

    public override float Value
    {
        get => Object.GetAlpha();
        set => Object.SetAlpha(value);
    }

    protected override float Between(float progress) => float.Lerp(From, To, progress);
}

/// <summary>Resizes the widget of its object.</summary>
public sealed class SizeTween : Tween<Vector2>
{
    public override Vector2 Value
    {
        get => Require<Widget>().Size;
        set => Require<Widget>().Size = value;
    }

    protected override Vector2 Between(float progress) => Vector2.Lerp(From, To, progress);
}

/// <summary>Hands a changing number to a callback.</summary>
public sealed class NumberTween : Tween<float>
{
    public Action<float>? Changed { get; set; }

    public override float Value
    {
        get;
        set
        {
            field = value;
            Changed?.Invoke(value);
        }
    }

    protected override float Between(float progress) => float.Lerp(From, To, progress);
}
