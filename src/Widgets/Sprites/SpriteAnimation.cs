namespace Fernreach.Widgets.Sprites;

/// <summary>Shows, one after another on the sprite of its object, those sprites of its atlas that share a prefix.</summary>
public sealed class SpriteAnimation : Component
{
    private string[]? _frames;
    private float _position;

    public string Prefix
    {
        get;
        set => (field, _frames) = (value, null);
    } = "";

    public float FramesPerSecond { get; set; } = 12;
    public bool Loop { get; set; } = true;
    public bool IsPlaying { get; private set; } = true;
    public int FrameCount => Frames.Length;

    private string[] Frames => _frames ??= FindFrames();

    /// <summary>Goes on after a pause, or starts over after the end.</summary>
    public void Play()
    {
        IsPlaying = true;
        if (_position >= FrameCount)
            _position = 0;
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Collects the frames anew, after the sprite's atlas has changed, and returns to the first.</summary>
    public void Rebuild() => (_frames, _position) = (null, 0);

    protected override void OnUpdate()
    {
        if (!IsPlaying)
            return;
        _position += Clock.UnscaledDelta * FramesPerSecond;
        if (Loop && FrameCount > 0)
            _position %= FrameCount;
        IsPlaying = _position < FrameCount;
        if (IsPlaying)
            Get<Sprite>()!.SpriteName = Frames[(int)_position];
    }

    private string[] FindFrames()
    {
        var sprite = Get<Sprite>();
        var atlas = sprite?.Atlas ?? (sprite is null ? null : Sprite.FindAtlas?.Invoke(sprite.SpriteName));
        var names = atlas
            ?.Sprites.Select(frame => frame.Name)
            .Where(name => name.StartsWith(Prefix, StringComparison.Ordinal));
        return [.. (names ?? []).Order(NaturalOrder.Instance)];
    }
}
