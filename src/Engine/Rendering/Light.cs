namespace Fernreach.Engine.Rendering;

/// <summary>The sun, shining along its object's forward axis. Of several, the one enabled last counts.</summary>
public sealed class Light : Component
{
    /// <summary>Where the light is, as the camera sees it, in a scene that has none.</summary>
    internal static readonly Vector3 OverTheShoulder = Vector3.Normalize(new(-0.5f, 0.62f, -0.6f));

    private static readonly List<Light> Active = [];

    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;

    /// <summary>The light of the world, or of the models inside a window.</summary>
    internal static Light? Shining(ICanvas? stage)
    {
        for (int i = Active.Count - 1; i >= 0; i--)
            if (Active[i].GetInParents<ICanvas>() == stage)
                return Active[i];
        return null;
    }

    protected override void OnEnable() => Active.Add(this);

    protected override void OnDisable() => Active.Remove(this);
}
