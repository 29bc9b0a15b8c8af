/*
 * OnCreate pairs each tab's button with its page in RuleButtonList, and the click handlers switch
 * between the pairs through SetBtnActivity. The dots take another path: OnStart requests the
 * mounts, NetworkProc hands the answer to MountWindow, and ShowDots draws what DotTable says.
 */
namespace Fernreach.Client.Items.Collections;

/// <summary>The tab on which the appearance window opens.</summary>
public enum DrillPlayType
{
    None,
    PlayType,
    MountType,
    BadgeType,
}

/// <summary>The appearance window: mounts, outfits and badges.</summary>
public class JxDrillPlayPanel : JxUIWindow
{
    [Bound]
    public Label m_titleSprite = null!;
    /// <summary>
    /// None has no entry, so indexing with it would throw.
    /// </summary>
    private readonly Dictionary<RuleButtonType, (RuleButton Button, SceneObject Page)> RuleButtonList = [];
    private RulePanel m_RulePanel = null!;

    public enum RuleButtonType
    {
        None,
        Rule,
        mount,
        BadgeHeadTitle,
    }

    public static void CreateWindow(DrillPlayType type) =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_DRILLPLAY)?.Require<JxDrillPlayPanel>().OpenPanelType(type);

    /// <summary>
    /// None falls through to the mounts, just as MountType does.
    /// </summary>
    public void OpenPanelType(DrillPlayType type)
    {
        if (type == DrillPlayType.PlayType)
            OnClickRule();
        else if (type == DrillPlayType.BadgeType)
            OnClickBadgeHead();
        else
            OnClickMount();
    }

    protected override void OnCreate()
    {
        m_RulePanel = new(Object.Child("Rule"));
        RuleButtonList[RuleButtonType.Rule] = (new(Object.Child("RuleBtn")), Object.Child("Rule"));
        RuleButtonList[RuleButtonType.mount] = (new(Object.Child("MountBtn")), Object.Child("MountPanel"));
        RuleButtonList[RuleButtonType.BadgeHeadTitle] = (
            new(Object.Child("BadgeHeadBtn")),
            Object.Child("BadgeHeadTitlePanel")
        );
        // ShowDots indexes RuleButtonList, so the entries must be in place before it is
        // registered.
        this.DrawFromStores(ShowDots);
    }

    protected override void OnStart() => SetMountBtnRed();

    /// <summary>
    /// Replies are heard only while the window is enabled, so a mount list that arrives while it is
    /// hidden is not handled here.
    /// </summary>
    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    protected override void OnDestroy() => m_RulePanel.F_Clear();

    private void OnClickClose()
    {
        Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, true);
        CloseThisWindow();
    }

    private void OnClickMount()
    {
        // While a download is needed, the click changes nothing: title, buttons and pages stay as
        // they are. This also holds when OpenPanelType asks for the mounts.
        if (!JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
            SetBtnActivity(RuleButtonType.mount, "Mount_Title");
    }

    private void OnClickRule() => SetBtnActivity(RuleButtonType.Rule, "Image_Title");

    private void OnClickBadgeHead() => SetBtnActivity(RuleButtonType.BadgeHeadTitle, "Badge_Title");

    private static void OnClickTitles() => TitlePanel.Create();

    private void SetBtnActivity(RuleButtonType type, string titleKey)
    {
        m_titleSprite.Text = Localization.Get(titleKey);
        // Going through all the pairs switches the old page off in the same pass that switches the
        // new one on.
        foreach (var (key, (button, page)) in RuleButtonList)
        {
            button.SetBtnSelect(key == type);
            page.SetActive(key == type);
        }
    }

    private void ShowDots()
    {
        // This overload only draws. The one without an argument sends a request, and calling it
        // here would ask the server again at each redraw.
        SetMountBtnRed(DotTable.IsLit(Dot.Mounts));
        SetRuleBtnRed();
    }

    /// <summary>Asks for the mounts. The tab's dot follows from the answer.</summary>
    private static void SetMountBtnRed() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_MOUNT_1440);

    private void SetMountBtnRed(bool isHaveUnlock) =>
        RuleButtonList[RuleButtonType.mount].Button.F_SetRed(isHaveUnlock);

    private void SetRuleBtnRed() => RuleButtonList[RuleButtonType.Rule].Button.F_SetRed(DotTable.IsLit(Dot.Outfits));

    private void NetworkProc(RspMsgCntx msg)
    {
        // The dot is not set from the reply directly; it changes when ShowDots next reads
        // DotTable.
        if (msg.msgType == ProtocolId.E_MOUNT_1440 && msg.Accept(out MountListSC mounts))
            MountWindow.F_UpdateDataAndNotityUnlock(mounts);
    }
}
