/*
 * Offers the stones that can be made, one kind per tab, and finds one by name. SetData builds the
 * lookup from the trait table, wires the tabs and opens the first kind. A change of tab or a
 * successful search ends in ShowItemList, which swaps the entries and lets SetBackPack redraw the
 * list and select a stone. UpdateItemInfoPanel then finds the shard price in those entries.
 * ShowSelected, given to DrawFromStores, refreshes the description alone.
 */
namespace Fernreach.Client.Items.Stones;

public class WP_StoneSynthesisPanel : WindowPopupModeBase
{
    public override string v_PrefabPath => "StoneSynthesis";
}

/// <summary>Lists every trait stone by its kind, to be made from shards.</summary>
public class StoneSynthesisPopup : StoneListPopup
{
    [Bound]
    public SceneObject m_SeekPanel = null!;

    [Bound]
    public SceneObject m_SeekBtn = null!;

    [Bound]
    public SceneObject m_BackBtn = null!;

    [Bound]
    public TextInput m_UIInput = null!;

    public List<BtnControl> m_BtnDic = [];

    /// <summary>The stones by their kind.</summary>
    private ILookup<int, ItemData> m_Dic = null!;
    private List<ItemData> m_ShowTypeList = [];
    /// <summary>
    /// Starts at 0, which is no kind, so the first OnClickBtn in SetData gets past its check for
    /// the same kind.
    /// </summary>
    private enAbilityStoneType m_Type;

    private enum enAbilityStoneType
    {
        ABILITYSTONE_TYPE_JG = 1,
        ABILITYSTONE_TYPE_TS,
        ABILITYSTONE_TYPE_FY,
        MAX,
    }

    public override void SetData(WindowPopupModeBase data)
    {
        m_Dic = GetTypeDic();
        m_BtnDic.ForEach(tab => tab.m_callBack = OnClickBtn);
        OnClickBtn((int)enAbilityStoneType.ABILITYSTONE_TYPE_JG);
        this.DrawFromStores(ShowSelected);
    }

    /// <summary>
    /// A listed message is made with an item id alone, so the held stack is fetched for display,
    /// while the price is looked up with the listed message itself.
    /// </summary>
    protected override void UpdateItemInfoPanel(ItemMsg? stone) =>
        m_InfoControl.F_SetMode(
            stone == null ? null : Store.StackOrEmpty(stone.itemId),
            false,
            m_ShowTypeList.Find(entry => entry.v_ItemMsg == stone)?.v_NeedSynthesisTotal ?? 0
        );

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_RECHARGE_PROPERTY_MSG_9508)
            msg.Accept();
    }

    /// <summary>Most traits have no stone, and are left out.</summary>
    private static ILookup<int, ItemData> GetTypeDic() =>
        (
            from trait in JxUIDataMgr.Instance.m_JxPropertyInfo.m_RbAbilityList
            where trait.m_rbAbilityStoneId > 0
            let item = Store.GetLocalItemInfo(trait.m_rbAbilityStoneId)
            where item != null
            select (
                Kind: trait.m_rbAbilityType,
                Entry: new ItemData(new() { itemId = item.m_id }, trait.m_SynthesisNumber, item)
            )
        ).ToLookup(stone => stone.Kind, stone => stone.Entry);

    private void OnClickBtn(int type)
    {
        if (m_Type == (enAbilityStoneType)type)
            return;
        m_Type = (enAbilityStoneType)type;
        m_BtnDic.ForEach(tab => tab.m_BG.SetActive(tab.m_Type == type));
        SetModeByType();
    }

    /// <summary>
    /// A lookup gives an empty sequence for a kind without stones, where a dictionary would throw.
    /// </summary>
    private void SetModeByType() => ShowItemList(m_Dic[(int)m_Type], isFound: false);

    private void ShowItemList(IEnumerable<ItemData> entries, bool isFound)
    {
        m_SeekBtn.SetActive(!isFound);
        m_BackBtn.SetActive(isFound);
        HideSeek();
        // Set before SetBackPack, which selects a stone at once and so makes UpdateItemInfoPanel
        // search this list; with the old entries the price would fall back to 0.
        m_ShowTypeList = [.. entries];
        SetBackPack(m_ShowTypeList.Select(entry => entry.v_ItemMsg));
    }

    private void ShowSeek()
    {
        m_SeekPanel.SetActive(true);
        m_UIInput.Focused = true;
    }

    private void HideSeek() => m_SeekPanel.SetActive(false);

    /// <summary>
    /// Searches all kinds and leaves m_Type alone, so SetModeByType can bring the earlier list
    /// back.
    /// </summary>
    private void Seek()
    {
        var typed = m_UIInput.Text;
        // An empty input becomes the shared ending alone; if no stone bears that name, the hint
        // for empty input is chosen below.
        var name = StoneNames.Complete(typed);
        if (m_Dic.SelectMany(kind => kind).FirstOrDefault(entry => entry.v_LocalItemInfo.m_name == name) is { } found)
            ShowItemList([found], isFound: true);
        else
            JxPopupWindow.ShowText(typed == "" ? "ACTIVITY_TITLE_540" : "ACTIVITY_TITLE_541");
    }

    /// <summary>A stone, and the shards that it takes to make.</summary>
    private sealed record ItemData(ItemMsg v_ItemMsg, int v_NeedSynthesisTotal, JxLocalItemInfo v_LocalItemInfo);
}
