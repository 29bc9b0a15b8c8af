namespace Fernreach.Client.Creatures.Icons;

/// <summary>The cursor that follows a dragged icon.</summary>
public partial class JxUICursor : Component
{
    public static void Set(SceneObject go) => Pending.Feature();

    public static void Clear() => Pending.Feature();
}
