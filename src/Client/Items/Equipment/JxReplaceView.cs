namespace Fernreach.Client.Items.Equipment;

/// <summary>Shows a replacement for a held item as it is, and at the grade of the item that is worn now.</summary>
public class JxReplaceView : Component
{
    [Bound]
    public Label Name = null!;

    [Bound]
    public Label AddName = null!;

    [Bound]
    public JxBelongItem PreIcon = null!;

    [Bound]
    public Label PreValue = null!;

    [Bound]
    public JxBelongItem AfterIcon = null!;

    [Bound]
    public Label AfterValue = null!;

    private Callback? FunCallBack;

    public static void Create(Card cardInfo, int nextItemId, Callback? back) =>
        ResourceMgr.CreateUiPrefab<JxReplaceView>("JxReplaceView").Init(cardInfo, nextItemId, back);

    public void Init(Card cardInfo, int nextItemId, Callback? back)
    {
        FunCallBack = back;
        var store = JxItemDataMgr.SharedInstance;
        var worn = cardInfo
            .equipments.Select(held => store.GetLocalItemInfo(held.itemId))
            .FirstOrDefault(item => item?.Kind == ItemType.E_BATTLE_EQUIPMENT);
        if (worn == null || store.GetLocalItemInfo(nextItemId) is not { } next)
            return;
        (Name.Text, AddName.Text, PreValue.Text) = (
            next.m_name,
            JxBelongItem.GradeText(next.m_equipEffectInfo),
            next.m_desc
        );
        PreIcon.CreateForIntensify(nextItemId);
        var sameGrade = store
            .GetEquipmentEffectList()
            .Find(row =>
                row.m_equipBigType == next.m_equipEffectInfo?.m_equipBigType
                && row.m_strengtheningGrade == worn.m_equipEffectInfo?.m_strengtheningGrade
            );
        if (sameGrade == null)
            return;
        AfterIcon.CreateForIntensify(sameGrade.m_itemId);
        AfterValue.Text = sameGrade.m_describe;
    }

    private void Confirm()
    {
        FunCallBack?.Invoke();
        Close();
    }

    private void Close() => Object.Destroy();
}
