/*
 * Shows a tab as selected or not by swapping two icons: the selected one's whole object is
 * switched, the other only its sprite.
 */
namespace Fernreach.Client.Items.Backpack;

/// <summary>A tab of the item panel.</summary>
public class JxItemSelectBtn : Component
{
    [Bound]
    public Sprite SelectIcon = null!;

    [Bound]
    public Sprite UnSelectIcon = null!;

    public void SelectClick() => Show(true);

    public void Reset() => Show(false);

    private void Show(bool isSelected)
    {
        SelectIcon.Object.SetActive(isSelected);
        UnSelectIcon.Enabled = !isSelected;
    }
}
