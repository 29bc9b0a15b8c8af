/*
 * Holds two pages over one shared info panel: one lists moves to take, the other picks a move to
 * forget. SetData builds both and opens the study page; after that, the open event switches pages
 * and the close event closes the window, both heard only while it is enabled. A change from either
 * page goes out through RequestChange.
 */
using static Fernreach.Client.Creatures.Skills.JxUISkillStudyWindow;

namespace Fernreach.Client.Modes.League.Adjustment;

public sealed class WP_LeagueStudySkillData : WP_StudySkillData
{
    public override string v_PrefabPath => "AthleticsLeague/SkillStudyWindow";
}

/// <summary>Changes a move of a league creature. Nothing is locked and nothing costs a slate.</summary>
public sealed class JxUISkillStudyWindow_FairBattle : WindowPopupBase
{
    private readonly Dictionary<enPanelState, ISkillStudy> m_ControlDic = [];

    [Bound]
    private Label m_Title = null!;

    [Bound]
    private jxSkillInfoPanel m_skillInfoPanel = null!;

    /// <summary>Asks for the move and closes the window. The league's store hears the answer.</summary>
    public static void RequestChange(Card card, int skillId, int forgottenId)
    {
        // A forgottenId of 0 comes from the study page, when the creature has room for another
        // move. The card itself is not touched here: the new moves come with the reply, which
        // replaces the manager's team list.
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_FairBattle_253006,
            new FairFightChangeSkillCS
            {
                cardId = card.cardId,
                oldSkillId = forgottenId,
                newSKillId = skillId,
            },
            needNetWait: true
        );
        CloseOpenWindow();
    }

    public override void SetData(WindowPopupModeBase data)
    {
        var inputs = (WP_StudySkillData)data;
        // Both pages must be in the dictionary before ShowStudyPanel runs, because it looks them
        // up by state.
        m_ControlDic[enPanelState.Study] = new JxUISkillStudyControl_FairBattle(
            Object.Child("BG/StudyBG"),
            m_skillInfoPanel
        );
        m_ControlDic[enPanelState.Replace] = new JxUISkillReplaceControl_FairBattle(
            Object.Child("BG/ReplaceBG"),
            m_skillInfoPanel
        );
        ShowStudyPanel(inputs.v_Card, inputs.v_isSkill, enPanelState.Study, null);
    }

    protected override void OnEnable() =>
        this
            .WhileEnabled.Add<Card, bool, enPanelState, JxLocalActiveSkillInfo?>(
                JxMacro.E_Open_SkillStudyPanel,
                ShowStudyPanel
            )
            .Add<SceneObject?>(JxMacro.E_Close_SkillStudyPanel, CloseListen);

    private void ShowStudyPanel(Card card, bool isSkill, enPanelState type, JxLocalActiveSkillInfo? skill)
    {
        m_Title.Key = type == enPanelState.Replace ? "REPLACE_SKILL" : "NG_SKILL_STUDY";
        foreach (var (state, page) in m_ControlDic)
            page.F_SetVisible(state == type);
        m_ControlDic[type].F_Show(card, skill, false);
        // With isSkill set, the study page loses its confirm button, whichever page is on show.
        if (isSkill)
            m_ControlDic[enPanelState.Study].F_Setkill();
    }

    private void CloseListen(SceneObject? go) => F_Close();
}
