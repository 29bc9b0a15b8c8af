namespace Fernreach.Client.Items.Slots;

/// <summary>The game's common item icon.</summary>
public class JxRegnRun : JxUIItemBaseSlot
{
    public const string Template = "JxItemIcon";

    /// <summary>The strengthening grade.</summary>
    [Unused]
    public Label? AddTxt;

    /// <summary>A new icon of an item with its count in plain digits.</summary>
    public static JxRegnRun Create(SceneObject parent, ItemMsg stack)
    {
        var icon = ResourceMgr.CreateUiPrefab<JxRegnRun>(Template, parent);
        icon.Create(stack.itemId);
        icon.SetAmountLabelText(stack.itemCount);
        return icon;
    }

    /// <summary>Shows the grade of a held item, or hides the label for a plain one.</summary>
    public static void ShowGrade(Label? label, int itemId)
    {
        if (label == null)
            return;
        var grade = JxItemDataMgr.SharedInstance.GetEquipmentEffect(itemId)?.m_strengtheningGrade;
        label.Object.SetActive(grade > 0);
        if (grade > 0)
            label.Text = $"+{grade}";
    }

    /// <summary>Shows the grade of the held item that a creature wears at its right, unless the icon is that of the left one.</summary>
    [Unused]
    public void SetInfo(Card card, int m_itemIndex)
    {
        AddTxt?.Object.SetActive(false);
        if (m_itemIndex != JxEquipmentTakeSlot.Left)
            ShowGrade(AddTxt, card.equipments.Find(worn => worn.pos != JxEquipmentTakeSlot.Left)?.itemId ?? 0);
    }

    [Unused]
    public void SetItemIconSize(int x, int y) => bg.Size = new(x, y);

    protected override void ClickHandler() { }
}
