namespace Fernreach.Client.Economy.Activities.Lounge;

/// <summary>A panel of the lounge. It is drawn from the stored state whenever it is shown, and whenever a state changes.</summary>
public abstract class UIActivityPanelBase : Component
{
    [Bound]
    protected ActivityBanner m_AD = null!;

    [Bound]
    protected Grid m_ItemGrid = null!;

    protected Activity m_CurrentMode = new();

    /// <summary>The reply to the panel's claims, of which only a refusal matters.</summary>
    protected abstract ProtocolId ClaimId { get; }

    public void F_SetMode(Activity mode) => m_CurrentMode = mode;

    public void F_SetVisible(bool isVisible) => Object.SetActive(isVisible);

    protected abstract void UpdateInterface(ActivityState state);

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(OnNetMeg);
        Rebuild();
    }

    /// <summary>Rows are used again, so that the list stays where it has been scrolled to.</summary>
    protected void SetItemList(List<UIRewardItemMode> modes, Callback<UIRewardItemMode, int> onClickCB)
    {
        while (m_ItemGrid.Object.Children.Count < modes.Count)
            ResourceMgr.CreateUiPrefab("Activity/VipActivityRewardItem")!.AttachTo(m_ItemGrid.Object);
        foreach (var (index, row) in m_ItemGrid.Object.Children.Index())
        {
            row.SetActive(index < modes.Count);
            if (index < modes.Count)
                new UIRewardItem(row, onClickCB).F_SetMode(modes[index], index);
        }
        m_ItemGrid.Arrange();
    }

    private void SetAD(string? abName)
    {
        m_AD.Show(
            abName,
            m_CurrentMode.activityName,
            m_CurrentMode.activityIntro,
            m_CurrentMode.activityDateDescription ?? ""
        );
    }

    private void Rebuild()
    {
        if (JxLocalActivityDataMgr.Instance().GetActivityState(m_CurrentMode.activityId) is not { } state)
            return;
        SetAD(m_CurrentMode.activityIcon);
        UpdateInterface(state);
    }

    private void OnNetMeg(RspMsgCntx msgCntx)
    {
        if (msgCntx.msgType == ClaimId)
            msgCntx.Accept();
        else if (msgCntx is { msgType: ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6503, Ok: true })
            Rebuild();
    }
}
