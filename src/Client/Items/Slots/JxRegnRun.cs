namespace Fernreach.Client.Items.Slots;

/// <summary>The game's common item icon.</summary>
public class JxRegnRun : JxUIItemBaseSlot
{
    public const string Template = "JxItemIcon";

    /// <summary>The position of a creature's berry; any other is its held item.</summary>
    private const int BerryPosition = 1;

    /// <summary>The strengthening grade.</summary>
    public Label? AddTxt;

    /// <summary>A new icon of an item with its count in plain digits.</summary>
    public static JxRegnRun Create(SceneObject parent, ItemMsg stack)
    {
        var icon = ResourceMgr.CreateUiPrefab<JxRegnRun>(Template, parent);
        icon.Create(stack.itemId);
        icon.SetAmountLabelText(stack.itemCount);
        return icon;
    }

    /// <summary>Shows the grade of a creature's held item.</summary>
    public static void ShowGrade(Label? label, Card card, int m_itemIndex)
    {
        var worn = m_itemIndex == BerryPosition ? null : card.equipments.Find(worn => worn.pos != BerryPosition);
        var effect = JxItemDataMgr.SharedInstance.GetEquipmentEffectList().Find(row => row.m_itemId == worn?.itemId);
        label?.Object.SetActive(effect?.m_strengtheningGrade > 0);
        label?.Text = $"+{effect?.m_strengtheningGrade}";
    }

    public void SetInfo(Card card, int m_itemIndex) => ShowGrade(AddTxt, card, m_itemIndex);

    public void SetItemIconSize(int x, int y) => bg.Size = new(x, y);

    protected override void ClickHandler() { }
}
