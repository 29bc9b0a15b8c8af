namespace Fernreach.Client.Items.Runes;

/// <summary>For a level-up notice that lies inside another template: confirming hides it and keeps it for next time.</summary>
public class EndeavorStrengthenSuccessPanel : Component
{
    [Bound]
    public SceneObject btn_confrim = null!;

    protected override void OnCreate() => btn_confrim.OnClick(() => Object.SetActive(false));
}
