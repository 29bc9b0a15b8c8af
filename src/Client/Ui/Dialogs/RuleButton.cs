/*
 * Looks up two child objects once and then switches each on its own, keeping no flag for the
 * selection: the checkmark's active state is the only record of it.
 */
namespace Fernreach.Client.Ui.Dialogs;

/// <summary>A tab with the children "Checkmark" and "Red". It starts unselected.</summary>
public class RuleButton
{
    private readonly SceneObject m_Select;
    private readonly SceneObject m_Red;

    public RuleButton(SceneObject trans)
    {
        (m_Select, m_Red) = (trans.Child("Checkmark"), trans.Child("Red"));
        SetBtnSelect(false);
    }

    [Unused]
    public bool GetBtnSelect() => m_Select.IsActive;

    public void SetBtnSelect(bool selected) => m_Select.SetActive(selected);

    public void F_SetRed(bool shown) => m_Red.SetActive(shown);
}
