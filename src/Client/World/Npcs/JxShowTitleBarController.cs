namespace Fernreach.Client.World.Npcs;

/// <summary>The bar that fills while something is collected.</summary>
public partial class JxShowTitleBarController : Component
{
    public static JxShowTitleBarController? Instance => Pending.Feature<JxShowTitleBarController?>(null);

    public void Show(SceneObject target, Callback finished) => Pending.Feature();
}
