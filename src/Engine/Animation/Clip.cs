namespace Fernreach.Engine.Animation;

/// <summary>A message that a clip sends to the components of its player's object on passing a time, in seconds.</summary>
public readonly record struct ClipEvent(float Time, string Message);

/// <summary>A named movement, <paramref name="Length"/> seconds long. It is relative to the rest pose, so models can share it.</summary>
public sealed record Clip(string Name, float Length, ClipTrack[] Tracks)
{
    /// <summary>Whether it repeats when its player does not say.</summary>
    public bool Loops { get; init; }
    public ClipEvent[] Events { get; init; } = [];
}
