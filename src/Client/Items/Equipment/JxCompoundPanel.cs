namespace Fernreach.Client.Items.Equipment;

/// <summary>Shows the recipe of a held item, and asks for one to be made.</summary>
public class JxCompoundPanel : Component
{
    [Bound]
    public JxBelongItem CompoundSlot = null!;

    [Bound]
    public Label Name = null!;

    [Bound]
    public Label Desc = null!;

    [Bound]
    public Grid MatSlots = null!;

    [Bound]
    public SceneObject Obj = null!;

    [Bound]
    private HitBox _make = null!;

    private JxLocalEquipmentDecompose m_data = new();

    public void Init(JxLocalEquipmentDecompose data)
    {
        var store = JxItemDataMgr.SharedInstance;
        m_data = data;
        int itemId = data.m_synthesisId;
        CompoundSlot.CreateForIntensify(itemId);
        (Name.Text, Desc.Text) = (store.GetItemName(itemId) ?? "", store.GetEquipmentEffect(itemId)?.m_describe ?? "");
        MatSlots.ShowPrice(Obj, data.m_matItemList.Select(need => (need.m_id, need.m_amount)));
    }

    /// <summary>The materials may have changed.</summary>
    public void Refresh()
    {
        if (m_data.m_synthesisId != 0)
            Init(m_data);
    }

    private void CompoundBtnClick()
    {
        // A slow double click would make another.
        _make.Rest();
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_BELONGING_COMPOUND_251120,
            new EquipmentComposCS { itemId = m_data.m_synthesisId }
        );
    }
}
