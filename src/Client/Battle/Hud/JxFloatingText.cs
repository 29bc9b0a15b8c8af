namespace Fernreach.Client.Battle.Hud;

/// <summary>A text that rises and fades.</summary>
public partial class JxFloatingText : Component
{
    public static void CreateFloatingText(SceneObject? parent, string text, Vector3 startPos, float flyingTime) =>
        Pending.Feature();
}
