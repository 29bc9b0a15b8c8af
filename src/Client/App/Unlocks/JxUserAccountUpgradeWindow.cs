/*
 * Fills a level-up panel from the player's level and energy, the level table and the unlock rows.
 * Show stores the level in m_playerLv, which SetState, SetCurrUnLock and SetNextUnLock read, so it
 * has to run before them. It also raises the flag in JxAccountUpgradeData and hides the top
 * dialog; HideWindow, reached by a click on the background, lowers the flag, brings the dialog
 * back if it was in use, and destroys the window.
 */
namespace Fernreach.Client.App.Unlocks;

/// <summary>Shows what a new account level has brought, and what opens next.</summary>
public class JxUserAccountUpgradeWindow : Component
{
    /// <summary>
    /// Label markup: the value stands in green, and [-] ends the colour.
    /// </summary>
    private const string Raised = "[00ff00]{0}[-]";
    private const float GrowSeconds = 0.2f;
    private const float BurstSeconds = 0.3f;

    [Bound]
    public SceneObject m_panel = null!;

    [Bound]
    public SceneObject m_bgCollider = null!;

    [Bound]
    public Picture m_teamUpgradeBg = null!;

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
    public Sprite m_currUnlockIcon = null!;

    [Bound]
    public Sprite m_nextUnlockIcon = null!;

    [Bound]
    public Grid m_currGird = null!;

    [Bound]
    public Grid m_nextGrid = null!;

    [Bound]
    public SceneObject m_boomParticle = null!;

    [Bound]
    public SceneObject m_commonParticle = null!;

    private int m_playerLv;
    private bool _bIsShowTopDialog;

    private static JxFunctionOpenDataMgr Functions => JxFunctionOpenDataMgr.GetInstance();

    /// <summary>Called whenever the level has risen. The game is not interrupted for that, so nothing opens.</summary>
    public static JxUserAccountUpgradeWindow? Create() => null;

    public void Show()
    {
        // Read before the dialog is hidden, so that HideWindow restores it only if it was busy at
        // this moment.
        _bIsShowTopDialog = !JxTopDialog.IsInIdle();
        JxTopDialog.SharedInstance.OrNull()?.ShowOrHidePanel(false);
        JxAccountUpgradeData.Instance.IsUpgradePanelActive = true;

        var level = m_playerLv = JxPlayer.sharedInstance.GetLv();
        var energy = JxPlayer.sharedInstance.GetAp();
        var levels = JxUserDataMgr.SharedInstance;
        m_currPlayerLvLabel.Text = $"{level}";
        m_titleLabel.Text = Localization.Format("USER_ACCOUNT_UPGRADE_TITLE", level);
        // The old level is computed, not remembered: at level 12 the labels show 11 and 12, and
        // the old energy limit is the one of level 11.
        m_oldCharacterLvLabel.Text = $"{level - 1}";
        m_newCharacterLvLabel.Text = string.Format(Raised, level);
        m_oldMaxApLabel.Text = $"{levels.GetCurrLvMaxAp(level - 1)}";
        m_newMaxApLabel.Text = $"{levels.GetCurrLvMaxAp(level)}";
        // Takes the level's energy gift off the present amount: with 80 now and a gift of 20, the
        // old value reads 60.
        m_oldCurrApLabel.Text = $"{energy - levels.GetAddingApPerLv(level)}";
        m_newCurrApLabel.Text = string.Format(Raised, energy);

        // Null when no row opens above this level and within the account's maximum; the whole node
        // is then hidden and its text left alone.
        var next = Functions.GetNextLvFunctionOpenTypeList(level);
        m_nextLockNode.SetActive(next != null);
        if (next != null)
            m_nextUnLockLabel.Text = Localization.Format("NG_UNLOCK_NEXT", next.m_activeAccountLv);
        SetState();
        m_teamUpgradeBg.Texture = JxFileUtils.CreateTextureFromFile("team_upgrade.png");
        m_teamUpgradeBg.SetNativeSize();
    }

    public void SetState()
    {
        // True only if a row opens at exactly this level. One of the two states shows, while the
        // next function is filled in either way.
        var opensSomething = Functions.IsHaveFunctionState(m_playerLv);
        m_haveUnLockState.SetActive(opensSomething);
        m_NoneUnlockState.SetActive(!opensSomething);
        if (opensSomething)
            SetCurrUnLock();
        SetNextUnLock();
    }

    /// <summary>Only one function is shown, even when the level opens several.</summary>
    public void SetCurrUnLock() =>
        ShowFunction(Functions.GetFunctionOpenType(m_playerLv), m_currUnlockIcon, m_currGird, m_lblCurFuncName);

    public void SetNextUnLock() =>
        ShowFunction(
            Functions.GetNextLvFunctionOpenTypeList(m_playerLv),
            m_nextUnlockIcon,
            m_nextGrid,
            m_lblNextFuncName
        );

    public void HideWindow()
    {
        JxAccountUpgradeData.Instance.IsUpgradePanelActive = false;
        if (_bIsShowTopDialog)
            JxTopDialog.SharedInstance.OrNull()?.ShowOrHidePanel(true);
        // Cleared so that another call would not show the dialog again.
        _bIsShowTopDialog = false;
        Object.Destroy();
    }

    protected override void OnCreate()
    {
        m_bgCollider.OnClick(HideWindow);
        JxUISystem.Instance.AddTweenSprintNew(m_panel, GrowSeconds, Vector3.Zero, Vector3.One);
        // The burst waits until the panel has its full size at 0.2 seconds; the lasting particles
        // follow at 0.2 + 0.3 = 0.5 seconds.
        CallLater(() => m_boomParticle.SetActive(true), GrowSeconds);
        CallLater(() => m_commonParticle.SetActive(true), GrowSeconds + BurstSeconds);
    }

    private static void ShowFunction(JxFunctionSystemActive? function, Sprite pattern, Grid grid, Label name)
    {
        // Without a function the name is hidden and the grid gets no icon.
        name.SetActive(function != null);
        if (function == null)
            return;
        // Each call adds another copy to the grid and removes none, so one showing should call
        // this once per grid. The sprite's name is the type's number.
        var icon = grid.AddCopy<Sprite>(pattern.Object);
        icon.SpriteName = $"{function.m_systemType}";
        icon.SetNativeSize();
        name.Text = function.m_systemName;
    }
}
