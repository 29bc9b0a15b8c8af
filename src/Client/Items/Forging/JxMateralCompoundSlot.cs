namespace Fernreach.Client.Items.Forging;

/// <summary>A material of a forging recipe, with the count held against the count needed. A tap follows it.</summary>
public class JxMateralCompoundSlot : JxUIBreakMatSlot
{
    [Bound]
    public Label m_MateralNameLabel = null!;

    public static void Create(SceneObject parent, JxLocalEquipmentForging.MaterialItem need)
    {
        var cell = ResourceMgr.CreateUiPrefab<JxMateralCompoundSlot>("UIMateralCompoundSlot", parent);
        cell.Create(JxItemDataMgr.SharedInstance.StackOrEmpty(need.m_id), need.m_amount);
        cell.m_MateralNameLabel.Text = JxItemDataMgr.GetItemNameByQuality(need.m_id);
    }

    [Unused]
    public void SetAmountLabelEx(string text) => m_nameLabel.Text = text;

    protected override void ClickHandler() =>
        Messenger.Broadcast<JxUIItemBaseSlot>(JxMacro.CST_NEED_COMPOUND_EQUIPMENTCLICK, this);
}
