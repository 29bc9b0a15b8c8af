/*
 * Lists the stones that can be made, either one kind or a single search result, beside the price
 * of the selected one. SetLocalUIData fills the list and selects its first stone; SetLeftUI then
 * stores that stone's id, name and price, which the make button later uses for its check, question
 * and request. The kind stays stored during a search, so going back lists the same kind again.
 * Only the counts are handed to DrawFromStores, because the list comes from the trait table and
 * not from what the player holds.
 */
namespace Fernreach.Client.Items.Stones;

/// <summary>The kinds of trait stone: attack, special and defence.</summary>
public enum AbilityStoneType
{
    /// <summary>
    /// The kinds are compared as numbers with m_rbAbilityType, so they must match the trait table.
    /// </summary>
    ABILITYSTONE_TYPE_JG = 1,
    ABILITYSTONE_TYPE_TS = 2,
    ABILITYSTONE_TYPE_FY = 3,
    MAX = 4,
}

/// <summary>Makes a trait stone of the player's choice from shards and gold.</summary>
public class JxPropertyHeRun : StonePage
{
    [Bound]
    public Label m_goldLabel = null!;

    [Bound]
    public Label m_shardsLabel = null!;

    [Bound]
    public JxUIItemBaseSlot m_shardIcon = null!;

    /// <summary>The stone again, in the view that shows what it is made of.</summary>
    [Bound]
    public JxUIItemBaseSlot m_secondIcon = null!;

    [Bound]
    public SceneObject m_firstView = null!;

    [Bound]
    public SceneObject m_secondView = null!;

    [Bound]
    public SceneObject m_searchBtn = null!;

    [Bound]
    public SceneObject m_searchBackBtn = null!;

    private AbilityStoneType m_AbilityStoneType = AbilityStoneType.ABILITYSTONE_TYPE_JG;
    private int m_HeId;
    /// <summary>
    /// SetLeftUI sets both needs, with 0 where the stone has no trait or forging row.
    /// </summary>
    private int m_NeedWanNum;
    private int m_NeedGodNum;
    private string m_HeName = "";
    private TextInput m_UIInput = null!;
    private SceneObject? _searchPopup;

    protected override string PopUpName => JxGlobalConst.UI_NAEM_PROPERTYHE;
    protected override Callback<RspMsgCntx> ReplyHandler => OnPropertyHeResp;

    protected override void OnStart()
    {
        SetWanNengUI();
        // The list comes before the counts, since selecting its first stone sets the shard need
        // that ShowCounts compares with.
        SetLocalUIData(0);
        this.DrawFromStores(ShowCounts);
    }

    protected override void SetLeftUI(int stoneId)
    {
        // The base sets m_NowSelectId, which ShowCounts reads through ShowOwned; the shard need
        // has to be stored before that call too.
        base.SetLeftUI(stoneId);
        (m_HeId, m_HeName) = (stoneId, Items.GetLocalItemInfo(stoneId)?.m_name ?? "");
        m_NeedWanNum = Table.TraitOfStone(stoneId)?.m_SynthesisNumber ?? 0;
        m_NeedGodNum = Items.GetEquipmentForgingInfo(stoneId)?.m_forgingNeedGold ?? 0;
        m_goldLabel.Text = Amounts.Grouped(m_NeedGodNum);
        m_secondIcon.Create(stoneId);
        ShowCounts();
        // A new selection starts in the first view, even if the last stone was left in the second.
        ClearLeftUI();
    }

    private void SetWanNengUI() => m_shardIcon.Create(Hub.GetUniversalId());

    /// <param name="itemId">The stone that a search has found; 0 for all of the chosen kind.</param>
    private void SetLocalUIData(int itemId)
    {
        // A found stone is matched by its id alone, whatever its kind: with attack chosen, a
        // defence stone still shows. Otherwise rows without a stone are dropped and the kind
        // decides.
        var traits = Table.m_RbAbilityList.Where(row =>
            itemId != 0
                ? row.m_rbAbilityStoneId == itemId
                : row.m_rbAbilityStoneId > 0 && row.m_rbAbilityType == (int)m_AbilityStoneType
        );
        m_searchBackBtn.SetActive(itemId != 0);
        m_searchBtn.SetActive(itemId == 0);
        // An empty list gives 0, and the left side then stays as it was.
        if (ShowStones(traits.Select(row => row.m_rbAbilityStoneId), withCounts: false) is > 0 and var first)
            SetLeftUI(first);
    }

    private void ShowCounts()
    {
        ShowOwned();
        int held = Hub.GetUniversalNum();
        // With 3 held of 10 needed, the 3 is red and the 10 green; from 10 held upwards the text
        // has no colour codes.
        m_shardsLabel.Text =
            held < m_NeedWanNum ? $"[FD0000FF]{held}[-]/[00FF58FF]{m_NeedWanNum}[-]" : $"{held}/{m_NeedWanNum}";
    }

    private void ShowView(bool second)
    {
        m_firstView.SetActive(!second);
        m_secondView.SetActive(second);
    }

    private void ClearLeftUI() => ShowView(second: false);

    private void OnClickSuiBtn() => ShowView(second: true);

    private void OnClickLeftBackBtn() => ClearLeftUI();

    private void OnClickJGBtn() => ShowKind(AbilityStoneType.ABILITYSTONE_TYPE_JG);

    private void OnClickTSBtn() => ShowKind(AbilityStoneType.ABILITYSTONE_TYPE_TS);

    private void OnClickFYBtn() => ShowKind(AbilityStoneType.ABILITYSTONE_TYPE_FY);

    private void ShowKind(AbilityStoneType kind)
    {
        m_AbilityStoneType = kind;
        SouBack();
    }

    private void OnClickRightBackBtn() => SouBack();

    private void SouBack() => SetLocalUIData(0);

    private void OnClickOpenSSBtn()
    {
        var popup = _searchPopup = JxUISystem.Instance.GetResourcesObj("JxPropertyFind", Object)!;
        popup.Child("CloseButton").OnClick(OnClickCloseSSBtn);
        popup.Child("Body/NoGuild/Button/YesBtn").OnClick(OnClickYesBtn);
        // The input is set here alone, so OnClickYesBtn depends on the popup having been opened
        // this way.
        m_UIInput = popup.Child<TextInput>("Body/NoGuild/Name");
        m_UIInput.Submitted += _ => OnClickYesBtn();
        m_UIInput.Focused = true;
    }

    private void OnClickCloseSSBtn() => _searchPopup.OrNull()?.Destroy();

    private void OnClickYesBtn()
    {
        // The name must match exactly, save that Complete adds the shared ending when it is
        // missing. The search covers all kinds, and a miss leaves the popup open for another try.
        var name = StoneNames.Complete(m_UIInput.Text);
        var stones = JxItemDataMgr.GetLocalItemByType(ItemType.E_CHARACTERISTIC_STONE);
        if (m_UIInput.Text == "")
            JxPopupWindow.ShowText("ACTIVITY_TITLE_540");
        else if (stones.Find(stone => stone.m_name == name) is not { } found)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_541");
        else
        {
            OnClickCloseSSBtn();
            SetLocalUIData(found.m_id);
        }
    }

    private void OnClickHeBtn()
    {
        // Too few shards end in a hint; otherwise the question gets Hetone as its callback, and
        // the request goes out from there.
        if (Hub.GetUniversalNum() < m_NeedWanNum)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_555");
        else
            JxQueryWindow.Ask(
                "STONES_MAKE",
                $"{Localization.Format("ACTIVITY_TITLE_554", m_NeedWanNum, m_NeedGodNum)} {m_HeName}",
                Hetone
            );
    }

    private void Hetone() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECHARGE_PROPERTY_MSG_9508,
            new SyntheticFeaturnCS { stoneItemId = m_HeId }
        );

    private void OnClickGoFenBtn() =>
        JxUISystem.Instance.ShowPopUpWindow(JxGlobalConst.UI_NAEM_PROPERTYBREAK, Object.Parent);

    private void OnPropertyHeResp(RspMsgCntx msg)
    {
        // Nothing is redrawn here, because ShowCounts, handed to DrawFromStores, brings the new
        // numbers.
        if (msg.msgType == ProtocolId.E_RECHARGE_PROPERTY_MSG_9508)
            msg.Accept();
    }
}
