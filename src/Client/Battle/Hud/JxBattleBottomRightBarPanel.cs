/*
 * Slides the bar in and out and keeps one of its four panels open: moves, creatures, bag or
 * Z-move. Battle messages drive ShowPanel, HidePanel and UpdateOwner, while the buttons go through
 * their handlers to Open, which closes the panels, sizes the ground and activates the chosen one.
 * m_currentBtnType remembers the open tab. The bag panel calls back through SetBackpackBtnSpt to
 * change the icon and the ground as it moves between its menu and a list.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The command bar: it slides in when the player has to choose the turn's move, switch or item.</summary>
public class JxBattleBottomRightBarPanel : BattleListener
{
    private const float LockSeconds = 1;
    private static readonly Vector3 m_starPos = new(0, -300, 0);
    private static readonly Vector2 MenuSize = new(470, 150);

    /// <summary>False from the start of a hide until the next show has arrived.</summary>
    public static bool m_staIsShown = true;

    [Bound]
    public SceneObject m_root = null!;

    [Bound]
    public SceneObject m_skillPanelToggle = null!;

    [Bound]
    public SceneObject m_bagPanelToggle = null!;

    [Bound]
    public SceneObject m_petPanelBtn = null!;

    [Bound]
    public SceneObject m_zSkillPanelToggle = null!;

    [Bound]
    public Sprite m_bagSpt = null!;

    [Bound]
    public Sprite m_rightBottomBg = null!;

    [Bound]
    public Grid ToggleGrid = null!;

    [Bound]
    public JxBattleSkillPanel m_skillPanel = null!;

    [Bound]
    public JxBattleRbListPanel m_rbListPanel = null!;

    [Bound]
    public JxBattleBackpackPanel m_bagPanel = null!;

    [Bound]
    public JxBattleZSkillPanel m_zSkillPanel = null!;
    private SceneObject? m_btnEffect;
    /// <summary>
    /// Starts as Moves, the zero value, which matches the panel that OnCreate activates.
    /// </summary>
    private Tab m_currentBtnType;

    private enum Tab
    {
        Moves = 0,
        Pets = 1,
        Bag = 2,
        ZMove = 5,
    }

    private static bool OffersZMoves => !JxAppManager.m_staCurrEnterDeluxeVer;

    /// <summary>
    /// Without a player entity the right side is null, and no unit counts as the player's own.
    /// </summary>
    public static bool IsOwnUnit(JxCharacterEntity unit) =>
        unit.GetBattleIndex() == Store.GetSelfPlayerEntity()?.m_battleIndex;

    public void HandleSkillBtn() => Open(Tab.Moves, m_skillPanel, m_skillPanelToggle, new(500, 210));

    public void HandlePetBtn() => Open(Tab.Pets, m_rbListPanel, m_petPanelBtn, new(490, 250));

    /// <summary>
    /// A tap while the bag is open leads from a list back to the kinds. This has to be handled
    /// here, as Open ignores the tab that is already current.
    /// </summary>
    public void HandleBagBtn()
    {
        if (m_currentBtnType == Tab.Bag)
            m_bagPanel.BackToMenu();
        else if (JxBattleBackpackPanel.IsUseless)
            JxPopupWindow.ShowText("BATTLE_BAG_USELESS");
        else
            Open(Tab.Bag, m_bagPanel, m_bagPanelToggle, MenuSize);
    }

    public void HandleZSkillBtn()
    {
        if (Store.IsGuildBattlePve())
            JxPopupWindow.ShowText("ZSKILL_NOT_SUPPORT");
        else if (JxBattleDataMgr.GetIsAutoPlay())
            JxPopupWindow.ShowText("BATTLE_TIP_006");
        else
            Open(Tab.ZMove, m_zSkillPanel, m_zSkillPanelToggle, MenuSize);
    }

    public void SetBackpackBtnSpt(bool menu) =>
        (m_bagSpt.SpriteName, m_rightBottomBg.Size) = menu
            ? ("backpack_tab", MenuSize)
            : ("bag_return_btn", new(500, 250));

    public void SetEffectParent(SceneObject node) => m_btnEffect?.AttachTo(node);

    public void ResetPanel() =>
        JxUtils.ActiveGameObjects(
            [m_skillPanel.Object, m_rbListPanel.Object, m_bagPanel.Object, m_zSkillPanel.Object],
            false
        );

    /// <summary>
    /// A bag left open stays open for the next turn, while the creature and Z-move tabs give way to
    /// the moves. The flag turns true only when the slide has arrived.
    /// </summary>
    public void ShowPanel()
    {
        m_skillPanel.UpdateSkillsSTAB();
        m_root.SetActive(true);
        if (m_currentBtnType != Tab.Bag)
            HandleSkillBtn();
        Slide(Vector3.Zero, _ => m_staIsShown = true);
    }

    public void HidePanel()
    {
        // Cleared at once, whereas m_root stays active until the slide ends, so that the bar can
        // be seen on its way out.
        m_staIsShown = false;
        Slide(m_starPos, _ => m_root.SetActive(false));
    }

    [Unused]
    public void TurnStartProc(int turn) => ShowPanel();

    /// <summary>
    /// A null unit passes the test and takes the Z-move button away; a unit that is not the
    /// player's own changes nothing.
    /// </summary>
    public void UpdateOwner(JxCharacterEntity? unit)
    {
        if (unit is not null && !IsOwnUnit(unit))
            return;
        var move = UsableZMove(unit);
        m_zSkillPanelToggle.SetActive(move is not null && OffersZMoves);
        // A move implies a unit, since UsableZMove returns null for a null unit.
        if (move is not null)
            m_zSkillPanel.Init(move, unit!);
        ToggleGrid.ArrangeLater();
    }

    protected override void OnCreate()
    {
        m_staIsShown = true;
        Object.LocalPosition = m_starPos;
        m_skillPanelToggle.OnClick(HandleSkillBtn);
        m_petPanelBtn.OnClick(HandlePetBtn);
        m_bagPanelToggle.OnClick(HandleBagBtn);
        m_zSkillPanelToggle.OnClick(HandleZSkillBtn);
        Listen(JxMacro.CST_BATTLE_HIDE_SKILL_PANEL, HidePanel);
        Listen(JxMacro.CST_BATTLE_SHOW_SKILL_PANEL, ShowPanel);
        Listen<List<JxBattleWavesPool>, int>(JxMacro.CST_BATTLE_INIT_RB_LIST, m_rbListPanel.InitRbList);
        Listen<long, JxUICharacterBattleSlot.State>(JxMacro.CST_BATTLE_UPDATE_RB_SLOT_STATE, m_rbListPanel.UpdateState);
        Listen<JxCharacterEntity?>(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, UpdateOwner);
        m_bagPanelToggle.SetActive(Store.IsPveCurrInstance());
        ResetPanel();
        // Activated directly, because HandleSkillBtn would find Moves already current and return
        // before it opened anything.
        m_skillPanel.SetActive(true);
        m_skillPanel.Show();
        m_btnEffect = JxUtils.CreateGameObject("Effects/Common/100001", m_skillPanelToggle);
        m_root.SetActive(false);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // The field is static and outlives the panel, so a battle that ends with the bar hidden
        // would otherwise leave it false.
        m_staIsShown = true;
    }

    private static JxSkillInfo? UsableZMove(JxCharacterEntity? unit)
    {
        if (unit is null || JxBattleDataMgr.CurrType is JxInstanceType.E_TYPE_GUILD or JxInstanceType.E_FairBattle)
            return null;
        // Cards on this list may use their Z-move only in mega form, which takes both a megaCardId
        // above 0 and IsMega(). Other cards give their m_zSkillInfo as it is.
        bool needsMegaForm = JxCharacterDataMgr.SharedInstance.IsZSkillMegaCardId(unit.m_cardInfo.cardId);
        return !needsMegaForm || (unit.m_cardInfo.megaCardId > 0 && unit.IsMega()) ? unit.m_zSkillInfo : null;
    }

    private void Open(Tab tab, Component panel, SceneObject button, Vector2 size)
    {
        if (tab == m_currentBtnType)
            return;
        m_currentBtnType = tab;
        ResetPanel();
        (m_bagSpt.SpriteName, m_rightBottomBg.Size) = ("backpack_tab", size);
        // Has to follow the sizing above: activating the bag runs its OnEnable, which may go
        // straight to the ball list and set a different icon and size. Sizing afterwards would
        // overwrite them.
        panel.SetActive(true);
        SetEffectParent(button);
        // Escape leads back to the moves.
        m_skillPanelToggle.Require<HitBox>().Shortcut = tab == Tab.Moves ? Shortcut.None : Shortcut.Back;
    }

    private void Slide(Vector3 target, JxMoveTowards.Finished arrived)
    {
        JxMoveTowards.Create(Object, 1000, 300, target, arrived);
        JxLockScreenWindow.Create(LockSeconds);
    }
}
