/*
 * Shows one item that a creature holds and turns a tap into a call to the character panel above
 * it. Show creates the item before it calls SetInfo, because SetInfo takes the grade from the
 * slot's current item id.
 */
namespace Fernreach.Client.Items.Equipment;

/// <summary>An item that the shown creature holds; a tap offers to change it.</summary>
public class JxEquipmentTakeSlot : JxUIItemBaseSlot
{
    public const int Left = 1;
    public const int Right = 2;

    public Label? AddTxt;
    private Card? m_cardInfo;
    private int m_itemIndex;

    public void Show(Card card, int itemId, int side)
    {
        Object.SetActive(true);
        Create(itemId);
        HideAmountLabel(true);
        SetInfo(card, side);
    }

    public void SetInfo(Card card, int itemIndex)
    {
        (m_cardInfo, m_itemIndex) = (card, itemIndex);
        JxRegnRun.ShowGrade(AddTxt, GetItemSerId());
    }

    protected override void ClickHandler()
    {
        if (m_cardInfo != null)
            Object.GetInParents<JxCharacterShowPanel>()?.ChooseHeldItem(m_itemIndex);
    }
}
