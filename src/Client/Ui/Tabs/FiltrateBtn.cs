/*
 * Keeps the values that one filter button stands for; whether it is chosen is stored only as the
 * active state of its mark, which a click flips.
 */
namespace Fernreach.Client.Ui.Tabs;

/// <summary>One choice of a filter, with a mark that each click sets or clears.</summary>
public sealed class FiltrateBtn
{
    private readonly SceneObject m_self;
    private readonly SceneObject m_SelectObj;
    private readonly Label m_BtnName;
    private ItemQuality m_Quality = ItemQuality.E_MAX;
    private int m_Star;
    private int m_property;

    public FiltrateBtn(SceneObject self)
    {
        (m_self, m_SelectObj, m_BtnName) = (self, self.Child("selected"), self.Child<Label>("name"));
        // The mark is read at the time of the click, so one set from code is flipped as well.
        self.OnClick(() => SetBtnIsVisible(!GetBtnSelect()));
    }

    /// <summary>
    /// Leaves the mark as it is, so a button given new values keeps its choice.
    /// </summary>
    public void SetBtn(ItemQuality quality, int star, string name, int property) =>
        (m_Quality, m_Star, m_BtnName.Text, m_property) = (quality, star, name, property);

    public bool GetBtnSelect() => m_SelectObj.IsActive;

    /// <summary>Sets or clears the mark.</summary>
    public void SetBtnIsVisible(bool shown) => m_SelectObj.IsActive = shown;

    [Unused]
    public void ShowBtn(bool shown) => m_self.IsActive = shown;

    public ItemQuality GetQuality() => m_Quality;

    public int GetStar() => m_Star;

    public int GetProperty() => m_property;
}
