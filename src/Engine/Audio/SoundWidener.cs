namespace Fernreach.Engine.Audio;

/// <summary>
/// Spreads a mono sound between the speakers: an earlier moment of it is added on the left and taken away on the right.
/// Both together are the sound as it was.
/// </summary>
internal sealed class SoundWidener
{
    private const float DelaySeconds = 0.013f;
    private const float Spread = 0.45f;

    private readonly float[] _earlier = new float[(int)(DelaySeconds * SoundMixer.SampleRate)];
    private int _place;

    public Vector2 Pass(float next)
    {
        float side = Spread * _earlier[_place];
        _earlier[_place] = next;
        _place = (_place + 1) % _earlier.Length;
        return new(next + side, next - side);
    }
}
