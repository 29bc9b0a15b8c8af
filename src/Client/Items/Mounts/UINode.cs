namespace Fernreach.Client.Items.Mounts;

/// <summary>One level among those of a mount's stage, lit once it is reached.</summary>
public class UINode : Component
{
    public void F_SetVisible(bool isVisible) => Object.SetActive(isVisible);

    /// <param name="isCurrent">It has just been reached, and shines.</param>
    public void F_SetMode(string iconName, bool lit, string text, bool isCurrent)
    {
        F_SetVisible(true);
        Object.Child<Sprite>("BG").SpriteName = lit ? "node_bg_can" : "node_bg_noCan";
        Object.Child<Sprite>("Sprite").SpriteName = lit ? iconName : "";
        Object.Child<Label>("Label").Text = text;
        Object.Child("3100004").SetActive(isCurrent);
    }
}
