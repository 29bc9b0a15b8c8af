/*
 * Shows what a slate or a formula's item takes and sends the request to make it. Draw hides the
 * optional parts, then ShowSlate or ShowFormula turns on those that apply and fills the material
 * slots. OnClickStudy checks again before acting; Make plays its effects over those slots, then
 * Send posts the request and closes the popup. While m_EffectLock is active Draw does nothing, so
 * the slots survive until the effects are over.
 */
using System.Collections;

namespace Fernreach.Client.Creatures.Machines;

/// <summary>The slate or formula to show.</summary>
public class WP_CompoundPanelData : WindowPopupModeBase
{
    /// <summary>
    /// Must be set when ShowTye is 0, and itemInfo when it is not, because Draw uses the matching
    /// one without a check.
    /// </summary>
    public MachineSkillInfo? skillInfo;
    public JxLocalItemInfo? itemInfo;

    /// <summary>0 for a slate, anything else for a formula.</summary>
    public int ShowTye;

    public override string v_PrefabPath => "LearningMachine/JxOneMachineStateInfo";
}

/// <summary>What studying a slate or making a formula's item takes, with the button that does it.</summary>
public partial class JxOneMachineStateInfo : WindowPopupBase
{
    /// <summary>The kind of formula that is made from its materials.</summary>
    private const int MadeFromMaterials = 2;
    /// <summary>
    /// Together they hold the request back for 1.4 seconds.
    /// </summary>
    private const float GatherTime = 0.8f,
        FlashTime = 0.6f;

    [Bound]
    public JxOneMachineSkillIcon m_icon = null!;

    [Bound]
    public Label m_UIlabelSkillName_1 = null!;

    /// <summary>Power, accuracy, element and class, which only a move has.</summary>
    [Bound]
    public SceneObject m_moveFacts = null!;

    [Bound]
    public Label m_UIlabelPower = null!;

    [Bound]
    public Label m_UIlabelHitRate = null!;

    [Bound]
    public Sprite m_SpritePropertyType = null!;

    [Bound]
    public Sprite m_SpriteSkillType = null!;

    [Bound]
    public Label m_ItemDesc = null!;

    [Bound]
    public Label m_ChioseLabel = null!;

    [Bound]
    public Label m_Tips = null!;

    [Bound]
    public SceneObject m_DownBgTex = null!;

    [Bound]
    public Grid Grid1 = null!;

    /// <summary>What the tier still asks for.</summary>
    [Bound]
    public SceneObject State0 = null!;

    /// <summary>The price and the button.</summary>
    [Bound]
    public SceneObject State1 = null!;

    [Bound]
    public Grid m_studyRow = null!;

    /// <summary>The way to the sources of something that cannot be made.</summary>
    [Bound]
    public SceneObject State2 = null!;

    /// <summary>The way to a creature that can learn a studied slate's move.</summary>
    [Bound]
    public SceneObject m_teach = null!;

    [Bound]
    public Grid progressGrid = null!;

    [Bound]
    public SceneObject m_progressPattern = null!;

    [Bound]
    public SceneObject ValuesObj = null!;

    [Bound]
    public Sprite m_CostItemIcon = null!;

    [Bound]
    public Label m_UILabelCostGem = null!;

    [Bound]
    public Label m_UILabelButtonValue = null!;

    [Bound]
    public JxShowCardPanel m_CardPanel = null!;

    [Bound]
    public SceneObject m_EffectLock = null!;

    /// <summary>
    /// The slots in Grid1, in the order they were added. Make numbers its effects by that order.
    /// </summary>
    private readonly List<JxOneCompoundNeedItem> _materials = [];
    private WP_CompoundPanelData _shown = null!;
    /// <summary>
    /// Set by ShowHead. The cards, the materials and the requests rely on it.
    /// </summary>
    private int m_ItemId;

    private static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;

    private int m_ShowType => _shown.ShowTye;

    public override void SetData(WindowPopupModeBase data)
    {
        _shown = (WP_CompoundPanelData)data;
        this.DrawFromStores(Draw);
    }

    private void Draw()
    {
        // The materials are on their way into what is made of them.
        if (m_EffectLock.IsActive)
            return;
        // The grid and the list are emptied together, or Make would hang effects on slots already
        // destroyed.
        Grid1.Object.DestroyChildren();
        _materials.Clear();
        // Every optional part starts hidden, so each branch below only turns on what it needs. The
        // two parts after this start visible and are hidden by exception.
        foreach (var part in (SceneObject[])[State0, State1, State2, m_DownBgTex, m_Tips.Object])
            part.SetActive(false);
        m_ChioseLabel.SetActive(true);
        ValuesObj.SetActive(true);
        if (m_ShowType == 0)
            ShowSlate(_shown.skillInfo!);
        else
            ShowFormula(_shown.itemInfo!);
        m_studyRow.ArrangeLater();
        // A formula has no skillInfo, so the comparison is false and no choice is offered.
        m_CardPanel.OffersChoice = _shown.skillInfo?.state == MachineSkillInfo.Studied;
        m_CardPanel.SetData(m_ShowType, m_ItemId);
        // Needs both a studied slate and a marked creature, and comes after SetData so that User
        // belongs to the item now shown.
        m_teach.SetActive(m_CardPanel is { OffersChoice: true, User: not null });
    }

    private void ShowSlate(MachineSkillInfo slate)
    {
        // Comes first, because the checks below read the m_ItemId it sets.
        ShowHead(slate.skillId, slate.quality, slate.skillName, slate.skillDesc, "ACTIVITY_TITLE_467");
        m_UIlabelPower.Text = jxSkillInfoPanel.Power(slate.power);
        m_UIlabelHitRate.Text = jxSkillInfoPanel.Accuracy(slate.hitRate);
        m_SpritePropertyType.ShowElement(slate.propertyType);
        m_SpriteSkillType.SpriteName = slate.ClassSprite;
        ShowCost(slate.costItemId, slate.costGem);
        // The order of these cases matters. A studied slate shows only a tip, and an owned one is
        // offered for use before its recipe or tier is looked at.
        if (slate.state == MachineSkillInfo.Studied)
        {
            ShowTip("NG_MACHINE_SKILL_STATE03");
            m_DownBgTex.SetActive(true);
        }
        else if (Items.IsBackpackItemExist(m_ItemId))
        {
            State1.SetActive(true);
            // Using an owned slate asks no price, so the slate stands alone as the one material.
            ValuesObj.SetActive(false);
            AddMaterial(m_ItemId, 1);
        }
        else if (Items.GetOneStudyMachineInfo(m_ItemId) is not { } study)
            Log.Info(Localization.Get("暂未配置本地数据"));
        else if (!study.IsMadeByStudy)
            ShowFoundElsewhere("NG_Pet_Decompose_Tips_4");
        else
        {
            study.material.ForEach(need => AddMaterial(need.m_materialId, need.m_materialNum));
            // Exactly one of the two shows: the tier's demands while it is locked, otherwise the
            // price and button.
            State0.SetActive(slate.state == MachineSkillInfo.Locked);
            State1.SetActive(slate.state != MachineSkillInfo.Locked);
            JxLearningMachinePanel.ShowPrerequisites(progressGrid, m_progressPattern, slate.quality);
        }
    }

    private void ShowFormula(JxLocalItemInfo item)
    {
        ShowHead(item.m_id, item.m_qulity, item.m_name, item.m_desc, "COMPOUND");
        m_moveFacts.SetActive(false);
        if (Items.GetOneItemCompositionInfo(m_ItemId) is not { } formula)
            Log.Info(Localization.Get("暂未配置本地数据"));
        else if (formula.unLockType != MadeFromMaterials)
            ShowFoundElsewhere("NG_Pet_Decompose_Tips_3");
        else
        {
            ShowCost(formula.costItemId, formula.costNum);
            formula.materials.ForEach(need => AddMaterial(need.m_materialId, need.m_materialNum));
            State1.SetActive(true);
        }
    }

    /// <summary>
    /// Shared by slates and formulas. The button gets a localization key, not finished text.
    /// </summary>
    private void ShowHead(int itemId, int quality, string name, string description, string buttonKey)
    {
        (m_ItemId, m_UIlabelSkillName_1.Text, m_ItemDesc.Text) = (itemId, name, description);
        m_UILabelButtonValue.Key = buttonKey;
        m_icon.SetData(itemId, quality);
    }

    private void ShowCost(int itemId, int count)
    {
        m_CostItemIcon.ShowItemIcon(Items.GetLocalItemInfo(itemId));
        // Turns red when the player has too little. Tips are off because this only draws; 1200
        // reads as 1,200 where the culture groups with commas.
        m_UILabelCostGem.Text = JxLearningMachinePanel.CostItemIsEnough(itemId, count, showTips: false)
            ? $"{count:N0}"
            : $"[ff0000]{count:N0}[-]";
    }

    private void ShowTip(string key)
    {
        m_Tips.Key = key;
        m_Tips.SetActive(true);
        // The tip takes the place of this label, which Draw turns on again.
        m_ChioseLabel.SetActive(false);
    }

    private void ShowFoundElsewhere(string tipKey)
    {
        ShowTip(tipKey);
        State2.SetActive(true);
    }

    private void AddMaterial(int itemId, int count)
    {
        // Unused material slots carry an id of 0 or less and get no cell, in line with
        // CanStudyMachine.
        if (itemId <= 0)
            return;
        _materials.Add(JxOneCompoundNeedItem.Create(Grid1.Object));
        // A click on the material opens the page of its sources.
        _materials[^1].SetData(itemId, count, OpenSources);
        Grid1.Arrange();
    }

    /// <summary>
    /// Takes one of three ways: a formula is composed, an owned slate is used, or an unowned one is
    /// studied. Using sends at once, while the other two first play the effects in Make. The checks
    /// are repeated here with tips on, so the player learns what is missing.
    /// </summary>
    private void OnClickStudy()
    {
        if (m_ShowType != 0)
        {
            if (JxMaterialCompound.CanCompound(m_ItemId, true))
                StartRoutine(Make(ProtocolId.E_MATERIALCOMPOUND_260001, new FormulaComposeCS { id = m_ItemId }));
        }
        else if (Items.IsBackpackItemExist(m_ItemId))
            Send(ProtocolId.E_MACHINESTUDY_USE_ITEM_1435, new TechnicalMachineUseItemCS { itemId = m_ItemId });
        else if (JxLearningMachinePanel.CanStudyMachine(m_ItemId, showTips: true))
            StartRoutine(
                Make(
                    ProtocolId.E_MACHINESTUDY_STUDY_1434,
                    new TechnicalMachineStudyCS { technicalMachineId = m_ItemId }
                )
            );
    }

    /// <summary>Opens the moves that slates teach the marked creature, on this one.</summary>
    private void OnClickTeach()
    {
        // Draw shows m_teach only while User is set, and the null-forgiving User below relies on
        // that.
        F_Close();
        F_Create<JxUISkillStudyWindow>(
            new WP_StudySkillData
            {
                v_Card = m_CardPanel.User!,
                v_isSelfSkill = false,
                v_move = JxSkillDataMgr.SharedInstance.GetActiveSkillInfoByMachine(m_ItemId),
            }
        );
    }

    private IEnumerator Make(ProtocolId id, object request)
    {
        // Set before anything else, so that a redraw during the waits cannot destroy the slots
        // that carry the effects.
        m_EffectLock.SetActive(true);
        // Effects are numbered from 1, so the first slot gets the one ending in _1. Each number
        // needs an effect of its own, up to the largest count of materials.
        foreach (var (index, slot) in _materials.Index())
            JxEffectProperty.CreateUiEffect(slot.Object, $"Effects/Common/3100013_{index + 1}");
        yield return Wait.Seconds(GatherTime);
        // Plays on the finished item once the materials have had their time to gather.
        JxEffectProperty.CreateUiEffect(m_icon.Object, "Effects/Common/3100013");
        yield return Wait.Seconds(FlashTime);
        Send(id, request);
    }

    /// <summary>The page behind the popup hears the reply.</summary>
    private void Send(ProtocolId id, object request)
    {
        // Nothing here waits for the result. The popup closes at once, and the page's NetworkProc
        // takes the replies for slates.
        HttpMgr.HttpCmdWaitingRequest(id, request);
        F_Close();
    }
}
