/*
 * Decides which buttons and tabs of the settings window are visible, and runs the small panels for
 * renaming, gift codes, bug reports, portraits, frames and the blacklist. The panels share a
 * pattern: one handler shows the panel, a confirming one passes the input to AccountActions or
 * HttpMgr, and a cancelling one goes through Dismiss. The confirming handlers do not close their
 * panel themselves. The rename and blacklist panels also send a request on opening, and
 * ShowBlackList later draws the rows from the list it is given.
 */
namespace Fernreach.Client.App.Settings;

// The buttons of the account page and the small panels behind them. The template wires the handlers.
public sealed partial class JxSystemSettingWindow
{
    private const int m_portraitCount = 18;
    private const int FrameCount = 4;
    private const string PortraitTemplate = "HeroPortrait";

    [Bound]
    private SceneObject m_logOutBtn = null!;

    [Bound]
    private SceneObject m_jumpGameUrlBtn = null!;

    [Bound]
    private SceneObject m_serviceBtn = null!;

    [Bound]
    private SceneObject m_bugBtn = null!;

    [Bound]
    private SceneObject m_exchangeBtn = null!;

    [Bound]
    private SceneObject m_portraitBtn = null!;

    [Bound]
    private SceneObject m_renamePanel = null!;

    [Bound]
    private TextInput m_renameInput = null!;

    [Bound]
    private Label m_renamePrice = null!;

    [Bound]
    private SceneObject m_renameCost = null!,
        m_renameIsFree = null!;

    [Bound]
    private SceneObject m_exchangePanel = null!;

    [Bound]
    private TextInput m_exchangeInput = null!;

    [Bound]
    private SceneObject m_bugPanel = null!;

    [Bound]
    private TextInput m_bugInput = null!;

    [Bound]
    private SceneObject m_portraitPanel = null!;

    [Bound]
    private Grid m_portraitGrid = null!;

    [Bound]
    private SceneObject m_framePanel = null!;

    [Bound]
    private Grid m_frameGrid = null!;

    [Bound]
    private SceneObject m_blackListPanel = null!;

    [Bound]
    private Grid m_blackListGrid = null!;

    [Bound]
    private SceneObject m_blackListTip = null!;

    private GiftCodeReplies m_giftCodes = null!;
    /// <summary>
    /// The number of the picked portrait as text; empty means that none is picked yet.
    /// </summary>
    private string m_portraitName = "";
    private int m_frameUrl;

    /// <summary>
    /// The text is wiped along with hiding, so that a cancelled entry does not reappear when the
    /// panel is opened again.
    /// </summary>
    private static void Dismiss(SceneObject panel, TextInput input)
    {
        input.Text = "";
        panel.SetActive(false);
    }

    /// <summary>
    /// The rows are destroyed, not just hidden, because opening the panel builds them anew.
    /// ShowBlackList only adds rows, so any left here would list their players twice.
    /// </summary>
    private static void Dismiss(SceneObject panel, Grid rows)
    {
        rows.Object.DestroyChildren();
        panel.SetActive(false);
    }

    private void HideClosedFunctions()
    {
        // A battle hides the logout and gift code buttons and the three tabs below. The website,
        // service and bug buttons depend on their function switches alone.
        bool isInBattle = JxBattleManager.IsInBattleScene();
        // Whoever wants to leave a battle gives it up.
        m_logOutBtn.SetActive(JxPlatformDataMgr.SharedInstance.IsExistLogout() && !isInBattle);
        m_jumpGameUrlBtn.SetActive(JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_OFFICE_WEBSITE));
        // One switch governs both buttons, so the bug report cannot be offered without the service
        // button.
        JxUtils.ActiveGameObjects(
            [m_serviceBtn, m_bugBtn],
            JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_SERVICE_CENTER)
        );
        m_exchangeBtn.SetActive(JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_EXCHANGE_CODE) && !isInBattle);
        m_portraitBtn.SetActive(!JxAppManager.IsApCheck());
        // Outfits and mounts change the figure in the world, which is put away during a battle.
        foreach (var tab in new[] { m_characterToggle, m_mountToggle, m_badgeToggle })
            tab.Object.SetActive(!isInBattle);
        // Has to follow the loop, which outside a battle switches the badge tab on whether or not
        // the player owns a badge.
        if (JxBadgeDataMgr.GetInstance().m_pbBadgeDataList.Count == 0)
            m_badgeToggle.Object.SetActive(false);
    }

    private void LogoutListen() => AccountActions.LogOut();

    private void JumpGameListen() => Engine.Devices.App.OpenUrl(Localization.Get("OFFICIAL_WEBSITE"));

    private void ServiceListen() => JxQueryWindow.Tell("SERVICE", JxAppManager.m_serviceContent, buttonKey: "CLOSE");

    private void renameListen()
    {
        m_renamePanel.SetActive(true);
        AccountActions.LimitName(m_renameInput);
        // Neither the cost nor the free mark shows when the request goes out. RenameSubmitted acts
        // only while the free mark is on, so Enter sends nothing until that mark has been switched
        // on.
        m_renameCost.IsActive = m_renameIsFree.IsActive = false;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GET_MODIFYNAME_MSG_6006);
    }

    private void RandomNameListen() => AccountActions.FillWithRandomName(m_renameInput);

    private void CancelRanemListen() => Dismiss(m_renamePanel, m_renameInput);

    /// <summary>Enter pays for nothing.</summary>
    private void RenameSubmitted()
    {
        if (m_renameIsFree.IsActive)
            ConfirmRenameListen();
    }

    private void ConfirmRenameListen()
    {
        // An empty name is stopped here with a message and never reaches AccountActions.
        if (m_renameInput.Text.Length == 0)
            JxPopupWindow.ShowText("PLEASE_INPUT_RENAME");
        else
            AccountActions.SendName(m_renameInput.Text);
    }

    private void ExchangeCDkeyListen() => m_exchangePanel.SetActive(true);

    /// <summary>
    /// Unlike the rename, this has no check for empty text of its own: the text is handed on
    /// together with a message key. SubmitListen does the same.
    /// </summary>
    private void ConfirmExchangeListen() => AccountActions.SendGiftCode(m_exchangeInput.Text, "PLEASE_PRINT_CDKEY");

    private void CancelExchangeListen() => Dismiss(m_exchangePanel, m_exchangeInput);

    private void BugFeedbackListen() => m_bugPanel.SetActive(true);

    private void SubmitListen() => AccountActions.SendBugReport(m_bugInput.Text, "PLESSE_INPUT_BUG");

    private void CancelListen() => Dismiss(m_bugPanel, m_bugInput);

    private void ModifyPortraitListen()
    {
        // Forgets the pick of an earlier visit, so that confirming without a new choice asks for
        // one. Picking portrait 7 stores "7", which ConfirmModifyPortraitListen then accepts.
        m_portraitName = "";
        m_portraitPanel.SetActive(true);
        JxModifyPortrait.Fill(m_portraitGrid, PortraitTemplate, m_portraitCount, item =>
            m_portraitName = $"{item.m_portraitNum}"
        );
    }

    private void ConfirmModifyPortraitListen()
    {
        if (m_portraitName.Length == 0)
            JxPopupWindow.ShowText("PLEASE_CHOOSE_PORTRAIT");
        else
            AccountActions.SendPortrait(m_portraitName);
    }

    private void CancelModifyPortraitListen() => Dismiss(m_portraitPanel, m_portraitGrid);

    private void ModifyFrameListen()
    {
        m_framePanel.SetActive(true);
        // Frames borrow the portrait template and its item type, so the frame's number also
        // arrives in m_portraitNum. It is kept as a number, not as text, because the request's
        // iconFrame takes it directly.
        JxModifyPortrait.Fill(m_frameGrid, PortraitTemplate, FrameCount, item => m_frameUrl = item.m_portraitNum);
    }

    private void ConfirmModifyFrameListen() =>
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_MODIFY_FRAME_MSG_6004,
            new ResetIconFrameCS { iconFrame = m_frameUrl },
            true
        );

    private void CancelModityFrameListen() => Dismiss(m_framePanel, m_frameGrid);

    private void BlackListListen()
    {
        m_blackListPanel.SetActive(true);
        // Only asks for the list; the panel is already visible while the request is under way.
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_BLACK_LIST_MSG_5005);
    }

    /// <summary>
    /// Expects an empty grid, which CloseBlackListen leaves behind. With no players the tip is
    /// shown and no row is made.
    /// </summary>
    private void ShowBlackList(List<PlayerInfo> players)
    {
        m_blackListTip.SetActive(players.Count == 0);
        foreach (var (index, player) in players.Index())
        {
            // Index counts from 0, so the first player's row gets m_indexNum 0. A missing name
            // becomes empty text.
            var row = ResourceMgr.CreateUiPrefab<JxBlackListItem>("BlcakListItem", m_blackListGrid.Object);
            (row.m_playerId, row.m_playerName, row.m_playerLv, row.m_indexNum) = (
                player.id,
                player.name ?? "",
                player.lv,
                index
            );
            // The same check that hides the portrait button replaces each player's own portrait
            // here; otherwise a missing model name becomes empty text.
            row.m_playerPortrait = JxAppManager.IsApCheck() ? JxAppManager.GetReviewPortrait() : player.modelName ?? "";
        }
        // Requested once after the loop, when all the rows are in the grid, instead of once for
        // each row.
        m_blackListGrid.ArrangeLater();
    }

    private void CloseBlackListen() => Dismiss(m_blackListPanel, m_blackListGrid);
}
