/*
 * Fills two halves from one worn item: its present grade, and the grade that its effect row points
 * to. Init ends in one of three states: no usable item, highest grade reached, or both halves with
 * a price. The tap handler relies on m_data, which Init sets and SetNullTip clears, to choose
 * between a message and a request to the server.
 */
namespace Fernreach.Client.Items.Equipment;

/// <summary>Compares a worn held item with its next grade, and asks for that grade.</summary>
public class JxIntensifyPanel : Component
{
    [Bound]
    public Label Name = null!;

    [Bound]
    public Label NameAdd = null!;

    [Bound]
    public JxBelongItem PreIcon = null!;

    [Bound]
    public JxBelongItem AfterIcon = null!;

    [Bound]
    public Label PreValue = null!;

    [Bound]
    public Label AfterValue = null!;

    [Bound]
    public Label PreBelong = null!;

    /// <summary>The next grade, its price and the button.</summary>
    [Bound]
    public SceneObject NextPetRoot = null!;

    [Bound]
    public SceneObject Obj = null!;

    [Bound]
    public Grid ConsumeGrid = null!;

    [Bound]
    public SceneObject Root = null!;

    [Bound]
    public SceneObject NullTip = null!;

    [Bound]
    public SceneObject MaxIntensifyTip = null!;

    [Bound]
    private HitBox _strengthen = null!;

    private IntersifyData? m_data;

    public IntersifyData? GetData() => m_data;

    public void Init(IntersifyData data)
    {
        var (store, wearer) = (JxItemDataMgr.SharedInstance, data.BelongPet);
        if (store.GetLocalItemInfo(data.CurEquipment.itemId) is not { m_equipEffectInfo: { } effect } item)
        {
            SetNullTip();
            return;
        }
        // Stored before the next grade is looked up, so GetData returns the item even when it is
        // already at its highest grade.
        m_data = data;
        // Hides the tips that an earlier item may have left, so it must run before SetMaxLvTip
        // below and not after it.
        ResetState();
        (Name.Text, NameAdd.Text, PreValue.Text) = (item.m_name, JxBelongItem.GradeText(effect), effect.m_describe);
        PreBelong.Text = $"{JxCharacterDataMgr.SpeciesOf(wearer)?.m_name} (Lv.{wearer.level})";
        PreIcon.CreateForIntensify(item.m_id);

        // The link m_nextGrade is matched against row ids, not against grade numbers: a value of
        // 12 means the row whose m_effectId is 12. No such row means that the item can go no
        // higher.
        var next = store.GetEquipmentEffectList().Find(row => row.m_effectId == effect.m_nextGrade);
        if (next == null)
        {
            SetMaxLvTip();
            return;
        }
        AfterIcon.CreateForIntensify(next.m_itemId);
        AfterValue.Text = next.m_describe;
        // The price comes from the present grade's row, not from the row of the grade being
        // bought.
        ConsumeGrid.ShowPrice(Obj, effect.StrengthenCost());
    }

    public void ResetState()
    {
        Root.SetActive(true);
        NextPetRoot.SetActive(true);
        MaxIntensifyTip.SetActive(false);
        NullTip.SetActive(false);
    }

    public void SetMaxLvTip()
    {
        NextPetRoot.SetActive(false);
        MaxIntensifyTip.SetActive(true);
    }

    public void SetNullTip()
    {
        m_data = null;
        Root.SetActive(false);
        NullTip.SetActive(true);
    }

    private void IntensifyBtnClick()
    {
        // The next grade is dearer, which a slow double click has not read.
        _strengthen.Rest();
        if (m_data == null)
            JxPopupWindow.ShowText("BE_INTENSIFY_NULL_TIP");
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_BELONGING_STRENGTHEN_251121,
                new EquipmentStrengthen1CS { id = m_data.BelongPet.id, itemId = m_data.CurEquipment.itemId }
            );
    }
}
