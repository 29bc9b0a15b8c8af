/*
 * Runs the showcase as a window, from its creation to the decision about the creature. Create
 * loads the prefab and calls F_SetMode, which uses the panel type to choose the buttons, the
 * owner's line and the facts to show. Keeping the creature runs the confirm callback and
 * broadcasts the news, while releasing it asks first, sends a request and is completed in
 * NetworkProc when the reply arrives. m_TypePanel and m_cardInfo are shared by nearly all of these
 * steps. JxGetCharacterWindow sets the callbacks after Create returns, so F_SetMode cannot count
 * on them.
 */
namespace Fernreach.Client.Creatures.Obtaining;

/// <summary>The showcase for one creature: a new one, a preview, or somebody else's.</summary>
public partial class JxPetShow : Component
{
    [Bound]
    public SceneObject m_FreeBtn = null!;

    [Bound]
    public SceneObject m_CatchBtn = null!;

    [Bound]
    public SceneObject m_CloseCatchBtn = null!;

    [Bound]
    public SceneObject m_petTran = null!;

    [Bound]
    public SceneObject m_otherPlayer = null!;

    [Bound]
    public SceneObject m_lookSelfValueBtn = null!;

    [Bound]
    public SceneObject m_attrGroup = null!;

    [Bound]
    public SceneObject m_selfValueGroup = null!;

    [Bound]
    public Label m_ZhuRenName = null!;

    private PetPanelType m_TypePanel;
    private Card m_cardInfo = null!;
    private Callback? m_confirmCallback;
    private Callback? m_cancelCallback;
    /// <summary>
    /// True from this window's own request until its reply, so that a reply of the same type to a
    /// request made elsewhere does not close the showcase.
    /// </summary>
    private bool m_isReleasing;

    /// <summary>How many perfect talents the chest behind a preview guarantees.</summary>
    private int chestVshow;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    public static SceneObject Create(Card card, PetPanelType typePanel, bool isSendToEmail, bool isHideFreeBtn)
    {
        var window = ResourceMgr.CreateUiPrefab<JxPetShow>("JxPetShow");
        window.F_SetMode(card, typePanel, isSendToEmail, isHideFreeBtn);
        return window.Object;
    }

    public void SetCallBack(Callback? confirmGet, Callback? cancelGet) =>
        (m_confirmCallback, m_cancelCallback) = (confirmGet, cancelGet);

    public void F_SetMode(Card card, PetPanelType typePanel, bool isSendToEmail, bool isHideFreeBtn)
    {
        (m_TypePanel, m_cardInfo) = (typePanel, card);
        // SetBtn reads m_TypePanel and may broadcast m_cardInfo, so both are assigned above before
        // it is called.
        SetBtn(!isSendToEmail && !isHideFreeBtn);
        bool hasOwner = typePanel == PetPanelType.PetShowPanel;
        m_otherPlayer.SetActive(hasOwner);
        // The stored name is that of the trainer who was looked at last.
        string? owner =
            JxCharacterDataMgr.SharedInstance.GetPbCard(card.id) != null
                ? JxPlayer.sharedInstance.GetName()
                : JxUIDataMgr.Instance.m_ShowName;
        m_ZhuRenName.Text =
            hasOwner && !string.IsNullOrEmpty(owner) ? $"{Localization.Get("ACTIVITY_TITLE_337")} {owner}" : "";
        // With an unknown species the buttons and the owner's line are already set, and the facts
        // are left out.
        if (JxCharacterDataMgr.SpeciesOf(card) is not { } species)
            return;
        SetUiData(card, species);
        if (hasOwner)
            SetOtherPlayerInfo(card);
        if (typePanel != PetPanelType.EggPetShowPanel)
        {
            SetJnUI(card, species);
            return;
        }
        ShowPanel(card, species);
        // Asks the chest view first and the box window second, and takes 0 if neither is there.
        // Other panel types return above, so for them the number stays 0 and the talents are drawn
        // as a diagram.
        chestVshow = JxDynamicChestViewWindow.GetInstance()?.GetChestPetVShow()
            ?? JxBoxShow.GetInstance()?.GetChestVShow()
            ?? 0;
        m_lookSelfValueBtn.SetActive(chestVshow > 0);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    /// <summary>
    /// A new creature has either the pair of buttons to keep or release it, or one button to close.
    /// In the second case there is nothing to decide, so it is announced as kept at once, while the
    /// window is still being set up. Panels that do not show a new creature get none of the three
    /// buttons.
    /// </summary>
    private void SetBtn(bool mayRelease)
    {
        bool isNew = m_TypePanel == PetPanelType.PetGetPanel;
        bool hasChoice = isNew && mayRelease && JxInstanceDataMgr.SharedInstance.CheckFirstNpcOpen();
        JxUtils.ActiveGameObjects([m_FreeBtn, m_CatchBtn], hasChoice);
        m_CloseCatchBtn.SetActive(isNew && !hasChoice);
        if (isNew && !hasChoice)
            AnnounceKept();
    }

    private void AnnounceKept() => Messenger.Broadcast(JxMacro.E_GET_CHARACTER_SUCC_IN_SHOW_WINDOW, m_cardInfo, true);

    private void OnClickCatchBtn()
    {
        m_confirmCallback?.Invoke();
        AnnounceKept();
        Object.Destroy();
        // Renaming comes last and takes the card, so it does not need the window that has just
        // been destroyed.
        JxUIPetNameFixed.ForceRenameProc(m_cardInfo, true);
    }

    private void OnClickCloseBtn()
    {
        // Closing on a new creature counts as keeping it; in the other panels there is nothing to
        // confirm and only the window goes.
        if (m_TypePanel == PetPanelType.PetGetPanel)
            OnClickCatchBtn();
        else
            Object.Destroy();
    }

    private void OnClickFreeBtn() => JxQueryWindow.Ask("SHOWCASE_RELEASE", Localization.Get("FREE_QUERY_TIP"), FreeReq);

    private void FreeReq()
    {
        // Set before the request goes out, so that the reply finds it whenever it comes.
        m_isReleasing = true;
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_RECHARGE_LIGHTTEMPLE_MSG_1406,
            new CardDecomposeCS { usingCardIds = { m_cardInfo.id } },
            true
        );
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_RECHARGE_LIGHTTEMPLE_MSG_1406 || !m_isReleasing)
            return;
        // Cleared before the reply is checked, so after a refusal the window stays open and the
        // player can ask again.
        m_isReleasing = false;
        if (!msg.Accept())
            return;
        // The card leaves the store only after the reply is accepted, and before the callback,
        // which therefore finds it gone.
        Store.RemovePbCard(m_cardInfo.id);
        m_cancelCallback?.Invoke();
        Object.Destroy();
    }

    /// <summary>The showcase lies higher than popups usually do, because chests and rewards open it.</summary>
    private void OpenAbove<T>(WindowPopupModeBase data)
        where T : WindowPopupBase, new()
    {
        var camera = WindowPopupBase.FindCamera(WindowPopupBase.F_Create<T>(data).Object);
        // Lifts the popup just above the showcase and never lowers it: with the showcase at 8, a
        // popup at 5 goes to 9 and one at 12 stays at 12.
        camera?.Depth = Math.Max(camera.Depth, GetInChildren<Camera>()!.Depth + 1);
    }

    private void ClickSelfSkillBtn() => OpenMoves(true);

    private void ClickStudySkillBtn() => OpenMoves(false);

    /// <summary>
    /// The card carries only the species id, so nothing of this creature's own, such as its level,
    /// reaches the window.
    /// </summary>
    private void OpenMoves(bool isSelfSkill) =>
        OpenAbove<JxUISkillStudyWindow>(
            new WP_StudySkillData
            {
                v_Card = new() { cardId = m_cardInfo.cardId },
                v_isSkill = true,
                v_isSelfSkill = isSelfSkill,
            }
        );

    private void ClickLookAttrBtn() => ShowTalents(false);

    private void ClickLookSelfValueBtn()
    {
        ShowTalents(true);
        // Filled again at each opening, so the values are those in the store at that moment.
        InitSelfValueGroup();
    }

    private void ShowTalents(bool show)
    {
        m_attrGroup.SetActive(!show);
        m_selfValueGroup.SetActive(show);
    }

    private void OpenAttrPanel() => JxPropetyShowWindow.Create(1, m_cardInfo);

    private void OpenRacePanel() =>
        WindowPopupBase.F_Create<JxCharacterShowAbilityWindow>(new WP_AbilityData { v_Card = m_cardInfo });

    private void OpenCharacterPanel()
    {
        // A personality of 0 is the one shown as varying, so there is none to open a window for.
        if (m_cardInfo.personalityId != 0)
            JxCharacterSetShowWindow.Create(1, m_cardInfo, false);
    }

    private void OpenSpecialityPanel() => JxUICharacterActivation.OpenFor(m_cardInfo);

    private void OnClickCheckRune() =>
        OpenAbove<JxCheckRunePopup>(new WP_CheckRunePopupData { v_showCard = m_cardInfo });
}
