namespace Fernreach.Engine.Objects;

/// <summary>A scene on its way in.</summary>
public sealed class SceneLoad : IWaitable
{
    internal const int BackgroundFrames = 4;

    /// <summary>Where the progress rests while activation is held back.</summary>
    public const float ReadyProgress = 0.9f;

    private readonly string _name;
    private readonly bool _additive;
    private readonly int _frames;
    private int _elapsed;

    internal SceneLoad(string name, bool additive, int frames) =>
        (_name, _additive, _frames) = (name, additive, frames);

    public float Progress => IsDone ? 1f : Maths.Lerp(0f, ReadyProgress, (float)_elapsed / _frames);
    public bool IsDone { get; private set; }

    /// <summary>Clear it to keep the old scene until it is set again.</summary>
    public bool AllowActivation { get; set; } = true;

    internal bool Advance() => ++_elapsed >= _frames && AllowActivation;

    internal void Finish()
    {
        IsDone = true;
        Scene.Enter(_name, _additive);
    }
}
