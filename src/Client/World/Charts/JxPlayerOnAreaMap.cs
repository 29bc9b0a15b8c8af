namespace Fernreach.Client.World.Charts;

/// <summary>Keeps a marker where its target is on the map.</summary>
public sealed class JxPlayerOnAreaMap : Component
{
    public SceneObject? Target;
    public bool isMiniMap;

    /// <summary>Set by the dungeon's map window, whose picture has a scale of its own.</summary>
    public Vector2? DungeonScale;

    public void Follow()
    {
        if (Target == null)
            return;
        if (isMiniMap)
            Object.LocalPosition = MapProjection.ToMap(Target.Position);
        else if (DungeonScale is { } scale)
            Object.LocalPosition = MapProjection.ToMap(Target.Position, scale);
    }

    protected override void OnFixedStep() => Follow();
}
