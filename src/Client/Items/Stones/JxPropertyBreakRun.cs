/*
 * Lists the trait stones among the player's stacks, shows what the selected one yields, and asks
 * in a popup how many to break. OnStart hands SetLocalUIData to DrawFromStores; it rebuilds the
 * list, picks a selection and refreshes the popup if that is open. The popup's number buttons go
 * through SetCount, and its confirm button sends the request. An accepted reply only closes the
 * popup, as list and counts are drawn from the stores.
 */
namespace Fernreach.Client.Items.Stones;

/// <summary>Breaks the player's trait stones into shards.</summary>
public class JxPropertyBreakRun : StonePage
{
    [Bound]
    public SceneObject m_details = null!;

    [Bound]
    public SceneObject m_emptyHint = null!;

    [Bound]
    public Label m_yieldLabel = null!;

    [Bound]
    public Label m_shardsLabel = null!;

    /// <summary>
    /// Keeps its reference after the popup is destroyed, so it is read through OrNull unless the
    /// popup is known to be open.
    /// </summary>
    private SceneObject? _countPopup;
    /// <summary>
    /// The shards from one selected stone, and below it how many of that stone are held; SetLeftUI
    /// sets both.
    /// </summary>
    private int m_OneNum;
    private int m_MaxNum;
    private int m_NowNum = 1;
    private int m_FenStoneId;

    protected override string PopUpName => JxGlobalConst.UI_NAEM_PROPERTYBREAK;
    protected override Callback<RspMsgCntx> ReplyHandler => OnPropertyBreakResp;

    protected override void OnStart() => this.DrawFromStores(SetLocalUIData);

    protected override void SetLeftUI(int stoneId)
    {
        m_details.SetActive(true);
        base.SetLeftUI(stoneId);
        (m_OneNum, m_MaxNum) = (Table.TraitOfStone(stoneId)?.m_decomposeNumber ?? 0, Hub.GetPbItemNum(stoneId));
        m_yieldLabel.Text = Localization.Format("ACTIVITY_TITLE_545", m_OneNum);
        m_shardsLabel.Text = Localization.Format("ACTIVITY_TITLE_546", Hub.GetUniversalNum());
    }

    /// <summary>
    /// A stone asked for through the hub wins if it is owned, then the earlier selection, then the
    /// first listed. With 12 and 15 owned and 15 selected, breaking the last 15 moves the selection
    /// to 12.
    /// </summary>
    private void SetLocalUIData()
    {
        var owned = Items
            .GetPbItemList()
            .Select(stack => stack.itemId)
            .Where(id => Items.GetLocalItemInfo(id)?.Kind == ItemType.E_CHARACTERISTIC_STONE)
            .ToList();
        // ShowStones sorts by quality, so this is the plainest stone and not the first stack; 0
        // means that there is none.
        int first = ShowStones(owned, withCounts: true);
        m_emptyHint.SetActive(first == 0);
        if (first == 0)
            SetClearLeftUI();
        else
            SetLeftUI(
                Hub.m_PropertyFen && owned.Contains(Hub.m_GetWindItem.itemId) ? Hub.m_GetWindItem.itemId
                : owned.Contains(m_NowSelectId) ? m_NowSelectId
                : first
            );
        // The request to open on a certain stone counts once; left set, it would override the
        // player's own selection at the next redraw.
        Hub.m_PropertyFen = false;
        if (_countPopup.OrNull() is not { } popup)
            return;
        popup.Child<Label>("Body/Show/Tip2").Text = m_ownedLabel.Text;
        // The held number may have changed while the popup is open, so the count is clamped again:
        // 8 chosen with 5 left becomes 5.
        SetCount(m_NowNum);
    }

    private void SetClearLeftUI()
    {
        m_NowSelectId = 0;
        m_details.SetActive(false);
    }

    private void OnClickBreakBtn()
    {
        if (m_NowSelectId == 0)
        {
            JxPopupWindow.ShowText("ACTIVITY_TITLE_547");
            return;
        }
        var popup = _countPopup = JxUISystem.Instance.GetResourcesObj("JxPropertyBreakSan", Object)!;
        popup.Child<JxUIItemBaseSlot>("Body/Show/Pos").Create(m_NowSelectId);
        // The texts are copied from the page's labels, so SetLeftUI must have filled them for this
        // stone first.
        popup.Child<Label>("Body/Show/Tip1").Text = m_nameLabel.Text;
        popup.Child<Label>("Body/Show/Tip2").Text = m_ownedLabel.Text;
        popup.Child<Label>("Body/Show/Get").Text = m_yieldLabel.Text;
        popup.Child("Body/Show/DownBtn").OnClick(OnClickStoneDownBtn);
        popup.Child("Body/Show/UpBtn").OnClick(OnClickStoneUpBtn);
        popup.Child("Body/Show/MinBtn").OnClick(() => SetCount(1));
        popup.Child("Body/Show/MaxBtn").OnClick(OnClickStoneMaxBtn);
        popup.Child("CloseButton").OnClick(OnClickStoneCloseBtn);
        popup.Child("Body/Button/HeBtn").OnClick(OnClickStoneFenBtn);
        SetCount(1);
    }

    private void SetCount(int count)
    {
        // Keeps the count between 1 and the held number: with 5 held, going up from 5 stays at 5.
        // The inner Max is needed because Math.Clamp throws when its upper bound is below the
        // lower one.
        m_NowNum = Math.Clamp(count, 1, Math.Max(m_MaxNum, 1));
        // Uses the field without OrNull, so SetCount may only run while the popup exists.
        _countPopup!.Child<Label>("Body/Show/NowNum").Text = $"{m_NowNum}/{m_MaxNum}";
        _countPopup.Child<Label>("Body/Show/AllGet").Text = Localization.Format(
            "ACTIVITY_TITLE_548",
            m_NowNum * m_OneNum
        );
    }

    private void OnClickStoneDownBtn() => SetCount(m_NowNum - 1);

    private void OnClickStoneUpBtn() => SetCount(m_NowNum + 1);

    private void OnClickStoneMaxBtn() => SetCount(m_MaxNum);

    private void OnClickStoneCloseBtn() => _countPopup.OrNull()?.Destroy();

    private void OnClickStoneFenBtn()
    {
        m_FenStoneId = m_NowSelectId;
        BreakStone();
    }

    private void BreakStone() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECHARGE_PROPERTY_MSG_9507,
            new DecomposeFeatureCS { stoneItemId = m_FenStoneId, num = m_NowNum }
        );

    private void OnPropertyBreakResp(RspMsgCntx msg)
    {
        // Accept is reached only for a reply to the break request, and the popup stays open when
        // it returns false.
        if (msg.msgType == ProtocolId.E_RECHARGE_PROPERTY_MSG_9507 && msg.Accept())
            OnClickStoneCloseBtn();
    }
}
