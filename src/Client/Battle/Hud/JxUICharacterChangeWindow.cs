/*
 * Lets the player pick or confirm the creature that comes in. It has two forms: Show lists
 * candidates and can open the panel of one of them, while ShowSkillPanelOnly goes straight to the
 * panel of a creature already chosen. Both store the callbacks and the source, and the answer
 * leaves through ReplaceEvent or CloseWindow. CanClose decides whether the player may leave
 * without choosing. A timeout or the end of the battle removes the window without any callback.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>Asks which creature is to come in. A list with no cancel action has to be answered: the turn waits for it.</summary>
public class JxUICharacterChangeWindow : BattleWindow
{
    private const string TemplateName = "CharacterChangeWindow_UIRoot";

    /// <summary>
    /// Receives the creature being replaced, the one chosen and the one passing the baton; the
    /// first and last may be null.
    /// </summary>
    public delegate void ConfirmCallBack(
        JxCharacterEntity? source,
        JxCharacterEntity chosen,
        JxCharacterEntity? batonPassEntity
    );

    [Bound]
    public Grid m_gridCS = null!;

    [Bound]
    public SceneObject m_closeBtn = null!;

    [Bound]
    public SceneObject m_CloseXBtn = null!;

    [Bound]
    public SceneObject m_SkillCloseBtn = null!;

    [Bound]
    public SceneObject m_skillPanelCloseBtn = null!;

    [Bound]
    public SceneObject m_rbListPanel = null!;

    [Bound]
    public SceneObject m_skillPanelReplaceBtn = null!;

    [Bound]
    public JxUICharacterUseItemSkillPanel m_skillPanelCS = null!;

    /// <summary>On the list and on the panel of one creature.</summary>
    [Bound]
    public List<Label> m_ifTimeRunsOut = [];
    private ConfirmCallBack? m_confirmCallBack;
    private Callback<JxCharacterEntity?>? m_cancelCallBack;
    private JxCharacterEntity? m_srcEntity,
        m_batonPassEntity;
    /// <summary>
    /// Marks the short form, in which leaving the panel means leaving the window, since there is no
    /// list to go back to.
    /// </summary>
    private bool m_isShowSkillPanelOnly;

    /// <summary>
    /// The short form can be closed in every case. A list needs a cancel callback and no baton
    /// pass: with a creature passing the baton it has to be answered even if a cancel callback was
    /// given.
    /// </summary>
    private bool CanClose => m_isShowSkillPanelOnly || (m_cancelCallBack is not null && m_batonPassEntity is null);

    public static JxUICharacterChangeWindow Create(
        JxCharacterEntity? source,
        List<JxCharacterEntity> list,
        ConfirmCallBack? confirm,
        Callback<JxCharacterEntity?>? cancel,
        JxCharacterEntity? enemy = null,
        JxCharacterEntity? batonPassEntity = null
    )
    {
        var window = ResourceMgr.CreateUiPrefab<JxUICharacterChangeWindow>(TemplateName);
        window.Show(source, list, confirm, cancel, enemy, batonPassEntity);
        return window;
    }

    /// <summary>The short form, which only asks to confirm one creature.</summary>
    public static JxUICharacterChangeWindow Create(
        JxCharacterEntity? source,
        JxCharacterEntity chosen,
        ConfirmCallBack? confirm,
        Callback<JxCharacterEntity?>? cancel,
        JxCharacterEntity? enemy
    )
    {
        var window = ResourceMgr.CreateUiPrefab<JxUICharacterChangeWindow>(TemplateName);
        window.ShowSkillPanelOnly(source, chosen, confirm, cancel, enemy);
        return window;
    }

    public void Show(
        JxCharacterEntity? source,
        List<JxCharacterEntity> list,
        ConfirmCallBack? confirm,
        Callback<JxCharacterEntity?>? cancel,
        JxCharacterEntity? enemy,
        JxCharacterEntity? batonPassEntity
    )
    {
        (m_srcEntity, m_confirmCallBack, m_cancelCallBack, m_batonPassEntity) = (
            source,
            confirm,
            cancel,
            batonPassEntity
        );
        // CanClose reads the fields assigned just above, so they must be set first; otherwise the
        // close buttons would be shown or hidden by old values.
        JxUtils.ActiveGameObjects([m_closeBtn, m_CloseXBtn], CanClose);
        foreach (var unit in list)
        {
            // The creature being replaced and the one passing the baton stay in the list but are
            // flagged as leaving.
            bool isLeaving = unit == source || unit == batonPassEntity;
            JxUICharacterItemUsingListItem.Create(unit, null, m_gridCS.Object, enemy, isLeaving);
        }
        m_gridCS.Arrange();
    }

    public void ShowSkillPanelOnly(
        JxCharacterEntity? source,
        JxCharacterEntity chosen,
        ConfirmCallBack? confirm,
        Callback<JxCharacterEntity?>? cancel,
        JxCharacterEntity? enemy
    )
    {
        (m_srcEntity, m_confirmCallBack, m_cancelCallBack, m_isShowSkillPanelOnly) = (source, confirm, cancel, true);
        ShowSkillPanel(chosen, null, enemy);
    }

    public void ShowSkillPanel(JxCharacterEntity unit, JxUIItemBaseItem? item, JxCharacterEntity? opponent)
    {
        // A dead creature is refused with a message, and whatever was open before stays as it is.
        if (unit.IsDead())
        {
            JxPopupWindow.ShowText("BATTLE_TIP_004");
            return;
        }
        // List and panel take turns: opening the panel hides the list, and CloseSkillPanel brings
        // it back.
        m_rbListPanel.SetActive(false);
        m_skillPanelCS.Show(unit, item, true, opponent);
    }

    public void CloseSkillPanel()
    {
        // In the short form this closes the whole window and so also runs the cancel callback. In
        // the list form only the panel goes, and the player can choose again.
        if (m_isShowSkillPanelOnly)
            CloseWindow();
        m_rbListPanel.SetActive(!m_isShowSkillPanelOnly);
        m_skillPanelCS.SetActive(false);
    }

    public void ReplaceEvent()
    {
        Object.Destroy();
        // The choice is whichever creature the panel shows at this moment. The window is told to
        // go before the callback runs, so the callback should not build on it staying open.
        m_confirmCallBack?.Invoke(m_srcEntity, m_skillPanelCS.m_currEntity!, m_batonPassEntity);
    }

    public void CloseWindow()
    {
        // Guards the way out even if a close action arrives while the buttons are hidden: an
        // answer that is still owed keeps the window open.
        if (!CanClose)
            return;
        Object.Destroy();
        m_cancelCallBack?.Invoke(m_srcEntity);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_closeBtn.OnClick(CloseWindow);
        m_CloseXBtn.OnClick(CloseWindow);
        m_SkillCloseBtn.OnClick(CloseSkillPanel);
        m_skillPanelCloseBtn.OnClick(CloseSkillPanel);
        m_skillPanelReplaceBtn.OnClick(ReplaceEvent);
        // This and the next line destroy the window directly and bypass CanClose, so even a list
        // that must be answered disappears. Neither callback runs, and the caller has to go on
        // without a choice.
        Listen(JxMacro.RTP_OP_TIME_OUT, () => Object.Destroy());
        Listen<bool>(JxMacro.CST_BATTLE_FINISHED, _ => Object.Destroy());
        // Only real PvP gets the note on what happens when time runs out. If the player's side has
        // a creature standing, the first one is named as staying in; otherwise it is the lead of
        // the usable wave pool that goes in, with a null name if there is no such pool.
        if (Store.IsRealPvp() && Store.GetSelfPlayerEntity() is { } side)
            m_ifTimeRunsOut.ForEach(note => note.Text = WhatTimeBrings(side));
    }

    /// <summary>Whoever is looked at has not been sent in yet, so the clock decides as if nobody had been.</summary>
    private static string WhatTimeBrings(JxBattlePlayerEntity side) =>
        side.m_currEntityList is [var standing, ..]
            ? BattleTips.Text("BATTLE_LATE_STAYS_IN", standing.m_characterName)
            : BattleTips.Text(
                "BATTLE_LATE_GOES_IN",
                Store.FindUsableWavePool(side.m_wavePoolList)?.Lead.m_characterName
            );
}
