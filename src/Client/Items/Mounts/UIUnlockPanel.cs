/*
 * Ties the ride and train buttons to the owner's callbacks once, on construction.
 */
namespace Fernreach.Client.Items.Mounts;

/// <summary>The buttons that ride and train a mount which is owned.</summary>
public class UIUnlockPanel
{
    private readonly SceneObject m_root;

    public UIUnlockPanel(SceneObject root, Action onRide, Action onTrain)
    {
        m_root = root;
        root.Child("Btn_Riding").OnClick(onRide);
        root.Child("Btn_train").OnClick(onTrain);
    }

    public void F_SetVisible(bool isVisible) => m_root.SetActive(isVisible);

    /// <summary>
    /// Only the ride button's text depends on the mount: "Mount_2" while it is ridden, "Mount_1"
    /// otherwise.
    /// </summary>
    public void F_SetMode(MountMode mode) =>
        m_root.Child<Label>("Btn_Riding/Label").Text = Localization.Get(mode.IsRidden ? "Mount_2" : "Mount_1");
}
