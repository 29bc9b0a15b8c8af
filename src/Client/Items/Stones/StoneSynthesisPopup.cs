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

    /// <summary>The marks of the kind buttons, from the first kind up.</summary>
    public List<SceneObject> m_kindMarks = [];

    private enAbilityStoneType m_Type;

    private enum enAbilityStoneType
    {
        ABILITYSTONE_TYPE_JG = 1,
        ABILITYSTONE_TYPE_TS,
        ABILITYSTONE_TYPE_FY,
        MAX,
    }

    private static IEnumerable<JxRbAbilityData> TraitsWithStones =>
        JxUIDataMgr.Instance.m_JxPropertyInfo.m_RbAbilityList.Where(trait => trait.m_rbAbilityStoneId > 0);

    public override void SetData(WindowPopupModeBase data) => OnClickBtn((int)enAbilityStoneType.ABILITYSTONE_TYPE_JG);

    protected override void OnCreate() => this.WhileAlive.Add(JxMacro.NG_Character_Update, ShowSelected);

    protected override void UpdateItemInfoPanel(ItemMsg? stone) =>
        m_InfoControl.F_SetMode(
            stone == null ? null : Store.StackOrEmpty(stone.itemId),
            false,
            TraitsWithStones.FirstOrDefault(trait => trait.m_rbAbilityStoneId == stone?.itemId)?.m_SynthesisNumber ?? 0
        );

    protected override void NetworkProc(RspMsgCntx msg)
    {
        // The new counts follow the reply.
        if (msg.msgType == ProtocolId.E_RECHARGE_PROPERTY_MSG_9508 && msg.Accept())
            CallLater(ShowSelected, 0);
    }

    private void OnClickBtn(int type)
    {
        if (m_Type == (enAbilityStoneType)type)
            return;
        m_Type = (enAbilityStoneType)type;
        foreach (var (index, mark) in m_kindMarks.Index())
            mark.SetActive(index + 1 == type);
        SetModeByType();
    }

    private void SetModeByType() =>
        ShowItemList(TraitsWithStones.Where(trait => trait.m_rbAbilityType == (int)m_Type), isFound: false);

    private void ShowItemList(IEnumerable<JxRbAbilityData> traits, bool isFound)
    {
        m_SeekBtn.SetActive(!isFound);
        m_BackBtn.SetActive(isFound);
        HideSeek();
        SetBackPack(traits.Select(trait => new ItemMsg { itemId = trait.m_rbAbilityStoneId }));
    }

    private void ShowSeek()
    {
        m_SeekPanel.SetActive(true);
        m_UIInput.Focused = true;
    }

    private void HideSeek() => m_SeekPanel.SetActive(false);

    private void Seek()
    {
        var typed = m_UIInput.Text;
        var name = typed.Contains(StoneWord, StringComparison.Ordinal) ? typed : typed + StoneWord;
        if (TraitsWithStones.FirstOrDefault(trait => Store.GetItemName(trait.m_rbAbilityStoneId) == name) is { } found)
            ShowItemList([found], isFound: true);
        else
            JxPopupWindow.ShowText(typed == "" ? "ACTIVITY_TITLE_540" : "ACTIVITY_TITLE_541");
    }
}
