namespace Fernreach.Client.World.Plates;

/// <summary>The interaction buttons over the main player's own head.</summary>
public sealed class JxSelfInteractionContrtller : JxInteractionBase
{
    public static JxSelfInteractionContrtller? Instance
    {
        get => field.OrNull();
        private set;
    }

    protected override void OnCreate() => Instance = this;
}
