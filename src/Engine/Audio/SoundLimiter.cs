namespace Fernreach.Engine.Audio;

/// <summary>Turns a stereo mix down just before it would clip, and up again slowly, so that loud moments stay clean.</summary>
internal sealed class SoundLimiter
{
    public const float Ceiling = 0.9f;

    /// <summary>How long the sound waits for the gain to follow its peaks: 1.5 ms.</summary>
    private const int Lookahead = 64;

    private const float AttackPerSample = 6f / Lookahead;
    private const float ReleaseSeconds = 0.25f;
    private static readonly float Release = MathF.Exp(-1 / (ReleaseSeconds * SoundMixer.SampleRate));

    private readonly Vector2[] _waiting = new Vector2[Lookahead];
    private int _place;
    private float _peak;
    private float _gain = 1;

    public Vector2 Pass(Vector2 next)
    {
        _peak = MathF.Max(MathF.Max(MathF.Abs(next.X), MathF.Abs(next.Y)), _peak * Release);
        float wanted = _peak > Ceiling ? Ceiling / _peak : 1;
        _gain = wanted < _gain ? float.Lerp(_gain, wanted, AttackPerSample) : wanted;
        var due = _waiting[_place];
        _waiting[_place] = next;
        _place = (_place + 1) % Lookahead;
        return Vector2.Clamp(due * _gain, new(-1), new(1));
    }
}
