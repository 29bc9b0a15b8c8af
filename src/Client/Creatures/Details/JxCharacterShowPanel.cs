/*
 * Shows one creature with its model, level, stars and elements, and offers the buttons that lead
 * to its other windows. Show takes the slot data that Card reads from then on, and refreshes the
 * panel piece by piece; broadcasts and server replies later refresh single pieces. Messages heard
 * in WhileAlive arrive even while the panel is disabled, those in WhileEnabled only while it is
 * enabled. Requests go out from the button handlers, and NetworkProc receives the replies.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>The side of the creature window that always shows the creature itself, with its switches and held items.</summary>
public partial class JxCharacterShowPanel : Component
{
    private const float ModelScale = 130,
        ExpHeight = 36;

    [Bound]
    public SceneObject m_avatarRoot = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Sprite m_sexSprite = null!;

    [Bound]
    public SceneObject m_rareColour = null!;

    [Bound]
    public Label m_lvLabel = null!;

    [Bound]
    public SceneObject m_expRow = null!;

    [Bound]
    public SceneObject m_expCaption = null!;

    [Bound]
    public Label m_expProgressLabel = null!;

    [Bound]
    public Slider m_expSlider = null!;

    [Bound]
    public Label m_powerLabel = null!;

    [Bound]
    public Grid m_starGrid = null!;

    [Bound]
    public Grid m_propertyGrid = null!;

    [Bound]
    public List<JxCharacterPropertyItem> m_PropertyItemList = [];

    [Bound]
    public SceneObject m_addExpBtn = null!;

    [Bound]
    public SceneObject m_zSkillBtn = null!;

    [Bound]
    public SceneObject m_runeBtn = null!;

    [Bound]
    private SceneObject _commentsButton = null!,
        _shareButton = null!;

    [Bound]
    public SceneObject m_evolutionBtn = null!;

    [Bound]
    public SceneObject m_megaBtn = null!;

    [Bound]
    public SceneObject m_legendBtn = null!;

    [Bound]
    public SceneObject m_legendRedPoint = null!;

    /// <summary>Holds what is not for every creature, and what is a tab elsewhere.</summary>
    [Bound]
    public Grid m_specialGrid = null!;

    /// <summary>Closes up where a species lacks one of the usual buttons.</summary>
    [Bound]
    public Grid m_actionGrid = null!;

    [Bound]
    public SceneObject m_belowExp = null!;

    [Bound]
    public SceneObject m_evolutionRedPoint = null!;

    [Bound]
    public SceneObject m_effParent = null!;

    /// <summary>
    /// Null until Show runs, so whatever reads Card before then fails.
    /// </summary>
    public JxUICharacterBaseItem m_characterSlotData = null!;
    public SceneObject? m_avatar;
    public SceneObject? m_resetEffGo;
    public SceneObject? m_upgradeEffGo;
    public SceneObject? m_awakeEffGo;
    public SceneObject? m_updataStarEffGo;

    /// <summary>
    /// Identifies the model now loaded, so that ShowCreature can tell whether it needs another.
    /// </summary>
    private (string Model, int Flash) m_CurrentModelName;
    /// <summary>
    /// True until StandByTabs says otherwise, so the evolution and mega buttons start out hidden.
    /// </summary>
    private bool _standsByTabs = true;
    /// <summary>
    /// The place designed in the prefab; ShowExperience measures from it.
    /// </summary>
    private Vector3 _belowExpPlace;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;
    private Card Card => m_characterSlotData.m_pbCharacter;

    public static JxCharacterShowPanel Create(SceneObject parent, Vector3 localPos)
    {
        var panel = ResourceMgr.CreateUiPrefab<JxCharacterShowPanel>("CharacterShowPanel", parent);
        panel.F_SetLocalPos(localPos.X, localPos.Y, localPos.Z);
        return panel;
    }

    public void F_SetLocalPos(float x, float y, float z) => Object.LocalPosition = new Vector3(x, y, z);

    public Card GetCurrCardInfo() => Card;

    public void Show(JxUICharacterBaseItem slotData)
    {
        // Set first, because the calls below read the creature through Card.
        m_characterSlotData = slotData;
        ShowCreature(Card);
        m_powerLabel.Text = $"{Store.GetPetPowerNum(Card)}";
        ShowSwitches();
        ShowHeldItems();
        ShowElements();
        ShowStars();
        ShowZSkillButton();
        _commentsButton.SetActive(JxUIDataMgr.Instance.GetActivityOpenLv((int)GameSystem.Comments));
        _shareButton.SetActive(
            JxUIDataMgr.Instance.GetActivityOpenLv((int)GameSystem.CreatureSharing)
                && JxUIDataMgr.IsRareEnoughToShow(Card)
        );
        ShowSpecialButtons();
        // Arranged only after the comment, share and Z-skill buttons have been switched.
        m_actionGrid.Arrange();
        SetPetHatchState();
    }

    /// <summary>
    /// True hides the button and puts the caption in its place; false does the reverse.
    /// </summary>
    public void ActiveUpgradeExpBtn(bool isHide)
    {
        m_addExpBtn.SetActive(!isHide);
        m_expCaption.SetActive(isHide);
    }

    /// <summary>What stands below the experience moves up where the page beside it shows that.</summary>
    public void ShowExperience(bool show)
    {
        m_expRow.SetActive(show);
        // Measured from the stored place rather than the current one, so repeated calls do not add
        // up. Hiding the row moves the block up by 36.
        m_belowExp.LocalPosition = _belowExpPlace + new Vector3(0, show ? 0 : ExpHeight, 0);
    }

    /// <summary>Beside the window's tabs, no button leads where one of them does.</summary>
    public void StandByTabs(bool hasTabs)
    {
        _standsByTabs = hasTabs;
        // Reads Card, so Show must have run before StandByTabs.
        ShowSpecialButtons();
    }

    /// <summary>
    /// Refreshes the name, level, experience, dots and model, and only for the creature on show.
    /// Power, stars and held items are left as they are.
    /// </summary>
    public void CharacterchangeSucc(long id)
    {
        if (Store.GetPbCard(id) is { } card && id == Card.id)
            ShowCreature(card);
    }

    protected override void OnCreate()
    {
        // Must be read before ShowExperience first moves the block.
        _belowExpPlace = m_belowExp.LocalPosition;
        if (JxAppManager.IsApCheck() || JxAppManager.m_staCurrEnterDeluxeVer)
            m_runeBtn.SetActive(false);
        // Tied to the panel's life because CHARACTER_PANEL_SHOW also switches it back on: a
        // listener that stopped with the panel would never hear that message.
        this.WhileAlive.Add<bool>(JxMacro.CHARACTER_PANEL_SHOW, show => Object.SetActive(show))
            .Add<JxUICharacterBaseItem>(JxMacro.E_SHOW_SELECT_PET, Show)
            .Add<long>(JxMacro.CST_CHARACTER_CHANGE_SUCC, CharacterchangeSucc);
    }

    /// <summary>
    /// The effects are loaded here, so their fields are null until the panel has started.
    /// </summary>
    protected override void OnStart()
    {
        m_resetEffGo = JxCharacterWindow.LoadEff("Effects/UI/RB2_Eff_UI_Individual02", m_effParent);
        m_upgradeEffGo = JxCharacterWindow.LoadEff("Effects/UI/RB2_Eff_UI_petQuality02", m_effParent);
        m_awakeEffGo = JxCharacterWindow.LoadEff("Effects/Common/RB2_Eff_UI_awakenAblity_3", m_effParent);
        m_updataStarEffGo = JxCharacterWindow.LoadEff("Effects/Common/RB2_Eff_UI_UpdataStar", m_effParent);
    }

    protected override void OnEnable()
    {
        // Undoes any turning by the player and restarts the idle clip each time the panel comes
        // back. On the first enable there is no model yet, hence the null checks.
        m_avatar.OrNull()?.LocalRotation = Quaternion.Identity;
        m_avatar.OrNull()?.GetInChildren<ClipPlayer>()?.Play(JxAvatarMgr.Idle);
        this.WhileEnabled.AddReplies(NetworkProc)
            .Add(JxMacro.CST_CHARACTER_STAR_LV_UP, ShowStars)
            .Add(JxMacro.CST_CHARACTER_UPDATE_RED_POINT, ShowDots)
            .Add<int, long>(JxMacro.CAST_WEAR_ITEM, NoteWornItem)
            .Add<bool>(JxMacro.CST_CLOSE_TASKAVATAR_BACK, show => m_avatarRoot.SetActive(show));
    }

    private void ShowCreature(Card card)
    {
        JxCharacterDataMgr.SetNameByPetRank(card, m_nameLabel);
        m_rareColour.SetActive(JxCharacterDataMgr.IsRareColour(card));
        // Gender 0 hides the sign; 1 is male, and other values show as female.
        m_sexSprite.Object.SetActive(card.gender != 0);
        m_sexSprite.SpriteName = card.gender == 1 ? "male" : "female";
        var need = Store.GetCurrLvNeedExp(card.level);
        (m_lvLabel.Text, m_expProgressLabel.Text) = ($"Lv.{card.level}", $"{card.exp}/{need}");
        // The cast keeps the fraction: 30 of 120 gives 0.25, where whole numbers would give 0. A
        // need of 0 shows a full bar.
        m_expSlider.Value = need > 0 ? (float)card.exp / need : 1;
        ShowDots();

        // The model is rebuilt only if its name or flash value differs, so a gain in experience
        // does not reload it or reset its rotation. For an unknown species the previous model
        // stays.
        if (
            JxCharacterDataMgr.SpeciesOf(card) is not { } species
            || m_CurrentModelName == (species.m_modelName, species.m_isFlash)
        )
            return;
        m_CurrentModelName = (species.m_modelName, species.m_isFlash);
        // The old model goes first, or two would stand in the same place.
        m_avatar.OrNull()?.Destroy();
        m_avatar = JxAvatarMgr
            .SharedInstance.CreateUiAvatarWithAnimation(species.m_modelName, species.m_isFlash)
            ?.AttachTo(m_avatarRoot);
        // The species factor multiplies the base scale: 0.5 gives 65.
        m_avatar?.LocalScale = new Vector3(
            ModelScale * Store.F_GetScaleByCardIdAndUI(card.cardId, enScaleUI.scalePetAttribute)
        );
    }

    private void ShowDots()
    {
        // The panel hears of news before it has been given a creature.
        if (m_characterSlotData is not { m_pbCharacter: { } card })
            return;
        m_evolutionRedPoint.SetActive(DotTable.IsLit(Dot.Evolution, card));
        m_legendRedPoint.SetActive(DotTable.IsLit(Dot.LegendPrize, card));
    }

    private void TurnModel(Vector2 delta) => m_avatar.TurnBy(delta);

    private void ShowStars()
    {
        // SetStarIcons fills the grid anew, so the old stars have to go first.
        m_starGrid.Object.DestroyChildren();
        JxCommon.SetStarIcons(Card.star, m_starGrid.Object);
        m_starGrid.Arrange();
    }

    private void ShowElements() =>
        JxUICharacterTeamShow_Info.ElementController.Fill(m_propertyGrid, m_PropertyItemList, Card.cardId);

    /// <summary>
    /// The legend button depends on the creature alone, whereas evolution and mega also give way to
    /// the window's tabs. The grid is arranged last to close the gaps.
    /// </summary>
    private void ShowSpecialButtons()
    {
        m_legendBtn.SetActive(LegendQuests.AreFor(Card));
        m_evolutionBtn.SetActive(!_standsByTabs);
        m_megaBtn.SetActive(!_standsByTabs && Store.F_IsHaveMega(Card.cardId));
        m_specialGrid.Arrange();
    }

    /// <summary>
    /// The species needs a Z-skill, and missing species data counts as none. Those for which
    /// IsZSkillMegaCardId is true also need a mega form: with megaCardId 0 the button stays hidden.
    /// </summary>
    private void ShowZSkillButton() =>
        m_zSkillBtn.SetActive(
            m_characterSlotData.m_localCharacter?.m_zSkillId > 0
                && (!Store.IsZSkillMegaCardId(Card.cardId) || IsActiveOmbraxZSkillBtn())
                && !JxAppManager.m_staCurrEnterDeluxeVer
        );

    /// <summary>The special move of a few species belongs to their mega form, and is offered once they have one.</summary>
    private bool IsActiveOmbraxZSkillBtn() => Card.megaCardId > 0;

    /// <summary>
    /// Turns the page of the creature window, and does nothing if that window is not open.
    /// </summary>
    private void OpenMega() => JxCharacterWindow.GetInstance()?.OnClickTypeBtn(enCharacterWindowsType.Mega);

    private void OpenLegend() => LegendWindow.Open(Card);

    private void OnFixedName() => JxUIPetNameFixed.OpenFor(Card);

    private void AddExp() => JxCharacterWindow.GetInstance()?.EnterEatExpPotionPanel();

    private void OpenEvolution() =>
        WindowPopupBase.F_Create<JxUIEvolutionPopup>(new WP_EvolutionData { v_ShowCard = Card });

    private void OpenZSkill() => ZSkillWin.CreatWindow(Card);

    private void OnClickRuneButton() => JxWindowEndeavorPopUp.CreateWindow(Card);

    private void Share() => JxUIDataMgr.Instance.ShowElf(Card.id);

    /// <summary>
    /// Only asks; the board opens when NetworkProc gets the reply.
    /// </summary>
    private void AskForComments() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_GET_PET_COMMENT_1490,
            new GetCardCommentInfosCS { cardId = Card.cardId }
        );

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Passed on without a check here, since SettleSwitch calls Accept itself and must also
            // see the refusals.
            case ProtocolId.E_ELF_CENTER_1421 or ProtocolId.E_PET_FOLLOW_2008:
                SettleSwitch(msg);
                break;
            case ProtocolId.E_EQUIP_ALL_1412 when msg.Accept():
                // The news of the new equipment goes out 0.15 seconds after the reply.
                CallLater(AnnounceEquipped, EquipDelay);
                break;
            case ProtocolId.E_EQUIPMENT_IMPROVE_ALL_1414 when msg.Accept():
                AnnounceImproved();
                break;
            case ProtocolId.E_PET_HATCH_ADD_TIMES_1482 or ProtocolId.E_COMMENT_PET_1491:
                // Called for its own handling of the reply; nothing on the panel depends on the
                // result.
                msg.Accept();
                break;
            case ProtocolId.E_GET_PET_COMMENT_1490 when msg.Accept(out GetCardCommentInfosSC comments):
                JxPetCommentPanel.Create(comments.infos, Card.cardId);
                break;
            // The mega form may decide whether the Z-skill button is offered, so it is checked
            // again.
            case ProtocolId.E_MEGA_EVO_3003:
                ShowZSkillButton();
                break;
        }
    }
}
