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

    private EquipmentStrengthen1CS _request = new();

    public void Init(IntersifyData data)
    {
        var (store, wearer) = (JxItemDataMgr.SharedInstance, data.BelongPet);
        if (store.GetLocalItemInfo(data.CurEquipment.itemId) is not { m_equipEffectInfo: { } effect } item)
        {
            SetNullTip();
            return;
        }
        _request = new() { id = wearer.id, itemId = item.m_id };
        Root.SetActive(true);
        NullTip.SetActive(false);
        (Name.Text, NameAdd.Text, PreValue.Text) = (item.m_name, JxBelongItem.GradeText(effect), effect.m_describe);
        PreBelong.Text = $"{JxCharacterDataMgr.SpeciesOf(wearer)?.m_name} (Lv{wearer.level})";
        PreIcon.CreateForIntensify(item.m_id);

        var next = store.GetEquipmentEffectList().Find(row => row.m_effectId == effect.m_nextGrade);
        NextPetRoot.SetActive(next != null);
        MaxIntensifyTip.SetActive(next == null);
        if (next == null)
            return;
        AfterIcon.CreateForIntensify(next.m_itemId);
        AfterValue.Text = next.m_describe;
        ConsumeGrid.ShowPrice(Obj, effect.StrengthenCost());
    }

    public void SetNullTip()
    {
        Root.SetActive(false);
        NullTip.SetActive(true);
    }

    private void IntensifyBtnClick() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_BELONGING_STRENGTHEN_251121, _request);
}
