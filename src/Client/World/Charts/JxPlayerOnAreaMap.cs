namespace Fernreach.Client.World.Charts;

/// <summary>Keeps a marker where its target is on the map.</summary>
public sealed class JxPlayerOnAreaMap : Component
{
    public SceneObject? Target;
    public bool isMiniMap;

    /// <summary>The marker is on the dungeon's map, whose picture has a scale of its own.</summary>
    public bool isDupAreamap;

    public void Follow()
    {
        if (Target == null)
            return;
        if (isMiniMap)
            Object.LocalPosition = MapProjection.ToMap(Target.Position);
        else if (isDupAreamap && JxDupMapWindow.Instance is { } map)
            Object.LocalPosition = MapProjection.ToMap(Target.Position, new(map.ScaleX, map.ScaleY));
    }

    protected override void OnFixedStep() => Follow();
}
