/*
 * Shows one mega form at a time beside the last normal form of the creature's line, with either
 * the price of unlocking or the progress of its level. ShowPanel picks the form, ShowMegaInfos
 * loads its data and draws it, and the arrows go through SwitchForm to do the same for a
 * neighbour. Buttons only send requests; NetworkProc handles the replies, while Refresh redraws
 * the texts and any open feeding choice from the stores. The drawing methods read the current form
 * and its level list from fields, so ShowMegaInfos must have run before them.
 */
namespace Fernreach.Client.Creatures.Evolution;

/// <summary>Shows the mega forms of a creature's line, unlocks them and raises their level.</summary>
public partial class JxUIMegaEvoPanel : Component
{
    /// <summary>The creature's new record follows the reply.</summary>
    private const float EffectDelay = 0.03f;
    /// <summary>
    /// The full width of a stat bar, which ShowAttr scales by the smaller value over the larger.
    /// </summary>
    private const float BarWidth = 224;
    private const float ModelScale = 110;

    /// <summary>The end of a bar by which the form is stronger or weaker.</summary>
    private static readonly Color Gained = Color.FromRgb(0xF4B740),
        Lost = Color.FromRgb(0xE6513B),
        Risen = Color.FromRgb(0x1F8A8A);

    [Bound]
    public SceneObject m_modelPanelTrans = null!;

    [Bound]
    public SceneObject m_effectRoot = null!;

    [Bound]
    public SceneObject m_leftArrowBtn = null!;

    [Bound]
    public SceneObject m_rightArrowBtn = null!;

    [Bound]
    public SceneObject m_condRoot = null!;

    [Bound]
    public SceneObject m_unlockedRoot = null!;

    [Bound]
    public Sprite m_unlockBtn = null!;

    [Bound]
    public Label m_modelNameLb = null!;

    [Bound]
    public Label m_totalBaseAbilityLb = null!;

    [Bound]
    public Label m_characteristicNameLb = null!;

    [Bound]
    public Label m_characteristicDescLb = null!;

    [Bound]
    public Label m_lockLvLabel = null!;

    [Bound]
    public Label m_lvShowLb = null!;

    [Bound]
    public Label m_currExpLb = null!;

    [Bound]
    public Label m_nextLvAbilityLb = null!;

    [Bound]
    public Slider m_expShowSlider = null!;

    [Bound]
    public Grid m_unlockCosts = null!;

    [Bound]
    public List<JxCharacterPropertyItem> m_elementsList = [];

    private Card m_currCard = null!;
    /// <summary>
    /// The last normal form of the line, which need not be the creature's present one. Its stats
    /// are the "before" values, and its evolution condition gives the price of unlocking.
    /// </summary>
    private JxLocalCharacterInfo m_currCharInfo = null!;
    private JxLocalCharacterInfo m_currMegaCharInfo = null!;
    private List<int> m_megaIdList = [];
    /// <summary>
    /// The position in m_megaIdList of the form on show, which can differ from the creature's own
    /// megaCardId.
    /// </summary>
    private int m_currMegaIdIdx;
    private int m_currMegaImprLv;
    private int m_currMegaImprExp;
    /// <summary>
    /// The experience needed to leave each level, indexed by level from 0.
    /// </summary>
    private List<int> m_imprLvExpList = [];
    private SceneObject? m_currMegaAvatar;
    private SceneObject? m_UpLevelEff;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <summary>
    /// The last index is the top level: 6 entries mean level 5. An empty list gives -1, so that any
    /// level counts as the top and feeding is refused.
    /// </summary>
    private int m_maxMegaImprLv => m_imprLvExpList.Count - 1;

    private int LineId => m_currMegaCharInfo.m_megaImproveId;

    public static void Create(Card card) =>
        ResourceMgr.CreateUiPrefab<JxUIMegaEvoPanel>("MegaEvoPanel").ShowPanel(card);

    /// <summary>
    /// Opens on the form that the creature has. If that form is not in the list, IndexOf gives -1,
    /// which is raised to 0, so the first form is shown.
    /// </summary>
    public void ShowPanel(Card card)
    {
        (m_currCard, m_megaIdList) = (card, Store.GetMegaIdList(card.cardId));
        // Without a mega form or a last normal form there is nothing to compare, so the panel
        // destroys itself before any field of the form is read.
        if (m_megaIdList.Count == 0 || Store.GetNormalEvoTopCharInfo(card.cardId) is not { } lastForm)
        {
            JxPopupWindow.ShowText("Mega_Tips");
            ClosePanel();
            return;
        }
        (m_currCharInfo, m_currMegaIdIdx) = (lastForm, Math.Max(m_megaIdList.IndexOf(card.megaCardId), 0));
        ShowMegaInfos(m_megaIdList[m_currMegaIdIdx], showTip: false);
        UpdateLeftRightArrowState();
        // Comes last because Refresh reads the form and level list that ShowMegaInfos has just
        // set.
        this.DrawFromStores(Refresh);
    }

    public void ShowMegaInfos(int megaId, bool showTip)
    {
        // Must be set before the next line, since LineId is read from it. The id has to exist in
        // the store, as the result is used without a null check.
        m_currMegaCharInfo = Store.GetLocalCharacter(megaId)!;
        m_imprLvExpList = Store.GetMegaEvoLvExpList(LineId);
        ShowModel();
        ShowAllInfos();
        if (showTip && IsUnlocked())
            JxPopupWindow.ShowText("MEGA_EVO_TIP_07", m_currMegaCharInfo.m_name);
    }

    /// <summary>
    /// Unlocking belongs to the creature, not to a form: once it has any mega form, all forms in
    /// the list are shown as unlocked.
    /// </summary>
    public bool IsUnlocked() => m_currCard.megaCardId > 0;

    public void ClosePanel() => Object.Destroy();

    protected override void OnCreate()
    {
        this.WhileAlive.AddReplies(NetworkProc).Add(JxMacro.E_GETPATH_CLOSE_OTHER_WIN, ClosePanel);
        m_UpLevelEff = JxCharacterWindow.LoadEff("Effects/UI/megaUpEff", m_effectRoot);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Accept runs as part of the match, so a reply that it refuses matches no case: the
            // feeding choice stays open and no effect plays.
            case ProtocolId.E_MEGA_EVO_3002 when msg.Accept():
                CloseExpPanel();
                // Taken before the delay, because a redraw in between can raise the field. The
                // effect plays only if the level has risen by then, not for experience alone.
                int oldLevel = m_currMegaImprLv;
                CallLater(
                    () =>
                    {
                        if (m_currMegaImprLv > oldLevel)
                            JxCharacterWindow.PlayEff(m_UpLevelEff);
                    },
                    EffectDelay
                );
                break;
            case ProtocolId.E_MEGA_EVO_3003 when msg.Accept():
                JxPopupWindow.ShowText("MEGA_LOCK_SUCC");
                JxCharacterWindow.PlayEff(m_UpLevelEff);
                break;
            case ProtocolId.E_MEGA_EVO_3004:
                // Called for what it does itself. The form was already drawn by SwitchForm, so the
                // result changes nothing here.
                msg.Accept();
                break;
        }
    }

    private void Refresh()
    {
        // Comes first because ShowFood computes its preview from the level and experience that are
        // read here.
        ShowAllInfos();
        if (m_addExpPanel.IsActive)
            ShowFood();
    }

    private void ShowModel()
    {
        JxCharacterDataMgr.SetNameByPetRank(m_currCard, m_modelNameLb);
        m_currMegaAvatar = GrowthViews.ShowModel(
            m_modelPanelTrans,
            m_currMegaCharInfo.m_id,
            enScaleUI.scalePetAttribute,
            ModelScale
        );
    }

    private void ShowAllInfos()
    {
        // A form without a record counts as level 0 with no experience.
        var progress = JxCharacterDataMgr.GetCardMegaInfo(m_currCard, m_currMegaCharInfo.m_id);
        (m_currMegaImprLv, m_currMegaImprExp) = (progress?.megaLevel ?? 0, progress?.megaExp ?? 0);
        m_condRoot.SetActive(!IsUnlocked());
        m_unlockedRoot.SetActive(IsUnlocked());
        if (IsUnlocked())
            ShowProgress();
        else
            ShowUnlockPrice();
        ShowCharacteristic();
        ShowAttr(m_currCharInfo.m_abilityInfo ?? new(), m_currMegaCharInfo.m_abilityInfo ?? new());
        GrowthViews.ShowElements(m_elementsList, m_currMegaCharInfo);
    }

    private void ShowCharacteristic()
    {
        if (Store.GetMegaEvoCharacteristicInfo(LineId) is { } trait)
            (m_characteristicNameLb.Text, m_characteristicDescLb.Text) = (
                trait.m_rbAbilityName,
                trait.m_rbAbilityDescribe
            );
    }

    private void ShowUnlockPrice()
    {
        // The condition is that of the last normal form, so the price is the same whichever mega
        // form is on show.
        var need = Store.GetEvolutionCond(m_currCharInfo) ?? new();
        m_lockLvLabel.Text = Localization.Format("MEGA_UNLOCK", need.m_needLv);
        m_unlockBtn.Grey = m_currCard.level < need.m_needLv;
        GrowthViews.ShowCosts(m_unlockCosts, need.m_expendItemList.Select(item => (item.m_itemId, item.m_itemAmount)));
    }

    private void ShowProgress()
    {
        ShowLevel(m_currMegaImprLv, m_currMegaImprExp, m_lvShowLb, m_currExpLb, m_expShowSlider);
        // Previews the effect of the level after the current one: at level 2 it looks up level 3.
        // At the top, or when that level has no effect, the top-level text appears instead.
        m_nextLvAbilityLb.Text =
            m_currMegaImprLv < m_maxMegaImprLv && Store.GetMegaEvoEffectInfo(LineId, m_currMegaImprLv + 1) is { } next
                ? Localization.Format(
                    "MEGA_NEXT_LEVEL",
                    JxCharacterDataMgr.GetMegaEvoEffectText(next.m_effectType, next.m_valueType, next.m_val)
                )
                : Localization.Get("LEVEL_TOP");
    }

    /// <summary>
    /// Draws both the real progress and the feeding preview. A need below 1, which a level past the
    /// end of the list also gives, means a full bar and no division; otherwise 30 of 120 fills a
    /// quarter.
    /// </summary>
    private void ShowLevel(int level, int exp, Label levelLabel, Label expLabel, Slider bar)
    {
        var need = m_imprLvExpList.ElementAtOrDefault(level);
        levelLabel.Text = $"Lv.{level}";
        (expLabel.Text, bar.Value) = need < 1 ? (Localization.Get("FULL_LV"), 1) : ($"{exp}/{need}", (float)exp / need);
    }

    private void ShowAttr(JxLocalAbilityInfo plain, JxLocalAbilityInfo mega)
    {
        m_totalBaseAbilityLb.Text = Localization.Format(
            "MEGA_ABILITY_TOTAL",
            mega.Total,
            m_currCharInfo.m_name,
            plain.Total
        );
        foreach (var (index, stat) in Enum.GetValues<PBCardAblityType>().Index())
        {
            // Rows are found by the stat's place in the enum, counted from 0, while their text
            // keys count from 1: AttrItem_0 takes PERSON_1. The prefab needs a row for each enum
            // value.
            var row = Object.Child($"AttrPanel/AttrItem_{index}");
            var before = plain.ValueOf(stat);
            // Hit points are treated as unchanged by a mega form, whatever its record says.
            var after = stat == PBCardAblityType.E_HP ? before : mega.ValueOf(stat);
            row.Child<Label>("AttrLabel").Text = Localization.Get($"PERSON_{index + 1}");
            row.Child<Label>("ValItem/BeforeValLabel").Text = $"{before}";
            // An equal value takes the colours of a gain.
            var (bar, ink) = after < before ? (Lost, Lost) : (Gained, Risen);
            row.Child<Sprite>("Slider").Color = bar;
            (row.Child<Label>("ValItem/AfterValLabel").Text, row.Child<Label>("ValItem/AfterValLabel").Color) = (
                $"{after}",
                ink
            );
            // The bar covers the part that both values share: 80 and 120 give 149 of 224 in either
            // order, and the colour behind it tells gain from loss. Zero is handled apart, as two
            // zeros would divide by zero.
            row.Child<Sprite>("Slider/BlueForeground").Width =
                after == 0 ? 0 : (int)(BarWidth * Math.Min(before, after) / Math.Max(before, after));
        }
    }

    private void UpdateLeftRightArrowState()
    {
        m_leftArrowBtn.SetActive(m_currMegaIdIdx > 0);
        m_rightArrowBtn.SetActive(m_currMegaIdIdx < m_megaIdList.Count - 1);
    }

    private void ShowPrevMega() => SwitchForm(m_currMegaIdIdx - 1);

    private void ShowNextMega() => SwitchForm(m_currMegaIdIdx + 1);

    private void SwitchForm(int index)
    {
        // Sets the index within the call, so that the position and the form on show change
        // together and an index outside the list changes neither.
        if (index >= 0 && index < m_megaIdList.Count)
            ShowMegaInfos(m_megaIdList[m_currMegaIdIdx = index], showTip: true);
        UpdateLeftRightArrowState();
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_MEGA_EVO_3004,
            new ChangeMegaCS { cardId = m_currCard.id, megaCardId = m_currMegaCharInfo.m_id }
        );
    }

    private void DragAvatar(Vector2 delta) => m_currMegaAvatar.TurnBy(delta);

    private void UnlockMegaEvent()
    {
        // The creature itself must be in its last normal form. ShowPanel does not check this,
        // since it looks that form up from whichever one the creature has.
        if (Store.IsNormalEvoTop(m_currCard.cardId))
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_MEGA_EVO_3003, new UnLockMegaCS { cardId = m_currCard.id });
        else
            JxPopupWindow.ShowText("MEGA_EVO_TIP_06");
    }

    /// <summary>
    /// Merge comes before Create so that effects repeated over several levels share one row. A form
    /// with no effects yet gets a message instead of an empty panel.
    /// </summary>
    private void ViewAbilityPanel()
    {
        if (!IsUnlocked())
            JxPopupWindow.ShowText("ACTIVITY_TITLE_574");
        else if (Store.GetMegaEvoEffectList(LineId, m_currMegaImprLv) is { Count: > 0 } effects)
            JxUIMegaAttrPanel.Create(JxUIMegaAttrPanel.Merge(effects));
        else
            JxPopupWindow.ShowText("MEGA_EVO_TIP_05");
    }

    /// <summary>
    /// skip
    /// </summary>
    private void EnterRulePanel() => JxCommonRulePanel.Show("MEGA_EVO_TIP_RULE");
}
