namespace Fernreach.Client.Ui.Tabs;

/// <summary>Switches the light of a button.</summary>
public sealed class ButtonOpen(SceneObject button)
{
    private readonly SceneObject m_OpenObj = button.Child("Sprite_Light");

    public void OnOffButton(bool isVisible) => m_OpenObj.IsActive = isVisible;
}
