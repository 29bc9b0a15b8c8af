/*
 * Runs the move-teaching window as two views, one for studying and one for choosing a move to
 * replace, which share a single info panel. SetData builds both controls before it shows the first
 * view, and later changes of view arrive as messages that the window hears while it is enabled.
 * The static methods need no window instance: they send or broadcast, and an enabled window
 * reacts. A reply about a studied machine goes to the study control, whichever view is showing.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>Teaches a creature a move. It also shows what a species can learn, and picks a move for a comment.</summary>
public class JxUISkillStudyWindow : ListeningPopup
{
    [Bound]
    public jxSkillInfoPanel m_skillInfoPanel = null!;

    [Bound]
    public Label m_Title = null!;

    [Bound]
    public Label m_whose = null!;

    private readonly Dictionary<enPanelState, ISkillStudy> m_ControlDic = [];
    private bool _isPetComment;

    public enum enPanelState
    {
        Study,
        Replace,
    }

    /// <summary>
    /// Throws until Init has filled the dictionary, so it can be used only after SetData has begun.
    /// </summary>
    private ISkillStudy Study => m_ControlDic[enPanelState.Study];

    /// <summary>Asks for the move and closes the window. The creature's move panel hears the answer.</summary>
    public static void RequestStudy(Card card, int skillId, int forgottenId)
    {
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_STUDY_SKILL_1423,
            new CardStudySkillCS
            {
                cardId = card.id,
                studySkillId = skillId,
                replaceSkillId = forgottenId,
            }
        );
        CloseOpenWindow();
    }

    /// <summary>
    /// The null only fills the parameter of CloseListen, which ignores it.
    /// </summary>
    public static void CloseOpenWindow() => Messenger.Broadcast<SceneObject?>(JxMacro.E_Close_SkillStudyPanel, null);

    /// <summary>
    /// The arguments must keep the order of ShowStudyPanel's parameters. The false is isSkill, so a
    /// turn made this way does not call F_Setkill.
    /// </summary>
    public static void TurnTo(enPanelState state, Card card, JxLocalActiveSkillInfo? move) =>
        Messenger.Broadcast(JxMacro.E_Open_SkillStudyPanel, card, false, state, move);

    public override void SetData(WindowPopupModeBase data)
    {
        var inputs = (WP_StudySkillData)data;
        Init();
        // Set before ShowStudyPanel, which hands it to the control. It also holds for later turns,
        // since the open message does not carry it.
        _isPetComment = inputs.v_isPetComment;
        if (!inputs.v_isSelfSkill)
            Study.F_TurnToBtnType((int)JxUISkillStudyControl.enBtnType.Study);
        ShowStudyPanel(inputs.v_Card, inputs.v_isSkill, enPanelState.Study, inputs.v_move);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        this.WhileEnabled.Add<Card, bool, enPanelState, JxLocalActiveSkillInfo?>(
                JxMacro.E_Open_SkillStudyPanel,
                ShowStudyPanel
            )
            .Add<JxLocalActiveSkillInfo?, int, int>(JxMacro.CST_CLICK_SKILL_ITEM, OnClickSkillItem)
            .Add<SceneObject?>(JxMacro.E_Close_SkillStudyPanel, CloseListen);
    }

    protected override void OnDestroy()
    {
        foreach (var control in m_ControlDic.Values)
            control.F_Close();
        Messenger.Broadcast(JxMacro.CST_EGG_SHOWPET_BACK, true);
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_MACHINESTUDY_1433 && msg.Accept(out TechnicalMachineInfoSC studied))
            Study.F_SetData(studied);
    }

    private void Init()
    {
        m_ControlDic[enPanelState.Study] = new JxUISkillStudyControl(Object.Child("BG/StudyBG"), m_skillInfoPanel);
        m_ControlDic[enPanelState.Replace] = new JxUISkillReplaceControl(
            Object.Child("BG/ReplaceBG"),
            m_skillInfoPanel
        );
    }

    private void ShowStudyPanel(Card card, bool isSkill, enPanelState type, JxLocalActiveSkillInfo? showSkillInfo)
    {
        m_Title.Key = type == enPanelState.Replace ? "STUDY_BOX" : "SKILL_STUDY";
        // The name is looked up by id, so a newer record in the store wins over the card passed
        // in. A creature that the store does not hold is named from that card.
        this.Follow(
            () => JxCharacterDataMgr.GetNameByCard(JxCharacterDataMgr.SharedInstance.GetPbCard(card.id) ?? card),
            name => m_whose.Text = name
        );
        // Both controls are told, so the view left behind is hidden before the wanted one is
        // filled.
        foreach (var (state, control) in m_ControlDic)
            control.F_SetVisible(state == type);
        m_ControlDic[type].F_Show(card, showSkillInfo, _isPetComment);
        if (isSkill)
            Study.F_Setkill();
    }

    private void OnClickSkillItem(JxLocalActiveSkillInfo? skillInfo, int skillId, int skillState) =>
        m_skillInfoPanel.ShowSkillInfo(skillInfo);

    private void CloseListen(SceneObject? go) => F_Close();
}
