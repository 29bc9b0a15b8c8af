/*
 * Fills the level-up window from the player's present level and power, and keeps a shared flag
 * that tells other code whether the window is up. Show raises the flag and hides the top dialog;
 * HideWindow lowers the flag, brings the dialog back if it had been busy, and destroys the window,
 * so the one has to be followed by the other. No old values are stored: Show works them out from
 * the new level.
 */
namespace Fernreach.Client.Data.Unlocks;

/// <summary>Whether the level-up window is showing.</summary>
public class JxAccountUpgradeData : JxSingleton<JxAccountUpgradeData>
{
    public bool IsUpgradePanelActive;

    public bool IsAccountUpgradeActive() => IsUpgradePanelActive;
}

/// <summary>Shows what a new account level has brought, and what opens next.</summary>
public class JxUserAccountUpgradeWindow : Component
{
    /// <summary>
    /// Colour markup for a label, green up to the closing [-]: level 12 becomes [00ff00]12[-].
    /// </summary>
    private const string Raised = "[00ff00]{0}[-]";

    [Bound]
    public Label m_titleLabel = null!;

    [Bound]
    public Label m_currPlayerLvLabel = null!;

    [Bound]
    public Label m_oldCharacterLvLabel = null!;

    [Bound]
    public Label m_newCharacterLvLabel = null!;

    [Bound]
    public Label m_oldMaxApLabel = null!;

    [Bound]
    public Label m_newMaxApLabel = null!;

    [Bound]
    public Label m_oldCurrApLabel = null!;

    [Bound]
    public Label m_newCurrApLabel = null!;

    [Bound]
    public Label m_nextUnLockLabel = null!;

    [Bound]
    public Label m_lblCurFuncName = null!;

    [Bound]
    public Label m_lblNextFuncName = null!;

    [Bound]
    public SceneObject m_haveUnLockState = null!;

    [Bound]
    public SceneObject m_NoneUnlockState = null!;

    [Bound]
    public SceneObject m_nextLockNode = null!;

    [Bound]
    public Picture m_currUnlockIcon = null!;

    [Bound]
    public Picture m_nextUnlockIcon = null!;

    [Bound]
    public SceneObject m_boomParticle = null!;

    [Bound]
    public SceneObject m_commonParticle = null!;

    private bool _bIsShowTopDialog;

    /// <summary>Called whenever the level has risen. The game is not interrupted for that, so nothing opens.</summary>
    public static JxUserAccountUpgradeWindow? Create() => null;

    public void Show()
    {
        // Has to be read before the dialog is hidden, so that HideWindow restores only a dialog
        // that was in use.
        _bIsShowTopDialog = !JxTopDialog.IsInIdle();
        JxTopDialog.SharedInstance?.ShowOrHidePanel(false);
        JxAccountUpgradeData.Instance.IsUpgradePanelActive = true;

        var (levels, functions) = (JxUserDataMgr.SharedInstance, JxFunctionOpenDataMgr.GetInstance());
        // Both are read after the rise, so the old figures are counted back. At level 12 with
        // power 90, and 20 gained for level 12, the window shows 11 and 70 as the old values.
        int level = JxPlayer.sharedInstance.GetLv(),
            power = JxPlayer.sharedInstance.GetAp();
        (m_currPlayerLvLabel.Text, m_titleLabel.Text) = (
            $"{level}",
            Localization.Format("USER_ACCOUNT_UPGRADE_TITLE", level)
        );
        (m_oldCharacterLvLabel.Text, m_newCharacterLvLabel.Text) = ($"{level - 1}", string.Format(Raised, level));
        (m_oldMaxApLabel.Text, m_newMaxApLabel.Text) = (
            $"{levels.GetCurrLvMaxAp(level - 1)}",
            $"{levels.GetCurrLvMaxAp(level)}"
        );
        (m_oldCurrApLabel.Text, m_newCurrApLabel.Text) = (
            $"{power - levels.GetAddingApPerLv(level)}",
            string.Format(Raised, power)
        );

        // Null means that there is nothing to tell. It passes through the names and icons below,
        // which are then set to null as well.
        var (opened, next) = (functions.GetFunctionOpenType(level), functions.GetNextLvFunctionOpenTypeList(level));
        m_haveUnLockState.SetActive(opened != null);
        m_NoneUnlockState.SetActive(opened == null);
        m_nextLockNode.SetActive(next != null);
        (m_lblCurFuncName.Text, m_lblNextFuncName.Text) = (opened?.m_systemName, next?.m_systemName);
        (m_currUnlockIcon.Texture, m_nextUnlockIcon.Texture) = (
            PictureOf(opened?.m_systemType),
            PictureOf(next?.m_systemType)
        );
        m_nextUnLockLabel.Text = Localization.Format("NG_UNLOCK_NEXT", next?.m_activeAccountLv ?? 0);
    }

    protected override void OnCreate()
    {
        // The delays run from creation, not from Show, and the second effect follows the first by
        // 0.3.
        CallLater(() => m_boomParticle.SetActive(true), 0.2f);
        CallLater(() => m_commonParticle.SetActive(true), 0.5f);
    }

    /// <summary>
    /// Type 7 loads FunctionOpen_7.png; a null type gives no texture and looks for no picture.
    /// </summary>
    private static Texture? PictureOf(int? systemType) =>
        systemType == null ? null : JxFileUtils.CreateTextureFromFile($"FunctionOpen_{systemType}.png");

    private void HideWindow()
    {
        JxAccountUpgradeData.Instance.IsUpgradePanelActive = false;
        if (_bIsShowTopDialog)
            JxTopDialog.SharedInstance?.ShowOrHidePanel(true);
        Object.Destroy();
    }
}
