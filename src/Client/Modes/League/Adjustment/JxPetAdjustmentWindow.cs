/*
 * Shows one member of the league team in three parts, which are all filled from m_curShowCard. A
 * tap on a team icon replaces that member, and a changed move makes the window look it up again in
 * the manager's list. IsAdjustPanelOpen is true from SetData until the window is destroyed.
 */
namespace Fernreach.Client.Modes.League.Adjustment;

public sealed class WP_PetAdjustmentPopupData : WindowPopupModeBase
{
    public FairFightFormation m_showCard = null!;

    public override string v_PrefabPath => "AthleticsLeague/PetAdjustmentWindow";
}

/// <summary>Shows the members of the league team one at a time, and leads to a change of their moves.</summary>
public sealed class JxPetAdjustmentWindow : WindowPopupBase
{
    [Bound]
    private JxPetAdjustmentWindow_PetInfo m_petInfoPart = null!;

    [Bound]
    private JxPetAdjustmentWindow_SkillInfo m_skillInfoPart = null!;

    [Bound]
    private JxPetAdjustmentWindow_TeamInfo m_teamInfoPart = null!;

    private FairFightFormation m_curShowCard = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        JxFairBattleMgr.IsAdjustPanelOpen = true;
        m_curShowCard = ((WP_PetAdjustmentPopupData)data).m_showCard;
        UpdateShowCard();
    }

    public override void F_Close()
    {
        // The request reads the cards out of the row's slots, so it is sent while the window is
        // still there.
        m_teamInfoPart.F_Close();
        base.F_Close();
    }

    protected override void OnCreate() =>
        this
            .WhileAlive.Add<FairFightFormation>(JxMacro.E_ONCLICK_FAIRBATTLE_TEAM_ICON, UpdateTeam)
            .Add<JxFairBattleMgr.FairBattleEventType>(JxMacro.FairBattleEvent, HandelEvent);

    protected override void OnDestroy() => JxFairBattleMgr.IsAdjustPanelOpen = false;

    private void UpdateShowCard()
    {
        // The shown entry must have a card, because the skill part reads its skills at once.
        m_petInfoPart.F_SetModel(m_curShowCard.card!);
        m_teamInfoPart.F_Init(m_curShowCard.index);
        m_skillInfoPart.F_SetModel(m_curShowCard.card!);
    }

    private void UpdateTeam(FairFightFormation formation)
    {
        // A tap on the member already on show is ignored, which spares a rebuild of the three
        // parts.
        if (formation.index == m_curShowCard.index)
            return;
        m_curShowCard = formation;
        UpdateShowCard();
    }

    private void HandelEvent(JxFairBattleMgr.FairBattleEventType type)
    {
        if (type == JxFairBattleMgr.FairBattleEventType.UpdateAdjustTeam)
            UpdateCardSkill();
    }

    private void UpdateCardSkill()
    {
        // The reply has replaced the manager's list, so the entry held here is out of date. The
        // new one is found by its place in the team; if that place is gone, the old entry stays on
        // show.
        m_curShowCard = JxFairBattleMgr
            .GetInstance()
            .GetTeamCardList()
            .Find(member => member.index == m_curShowCard.index)
            ?? m_curShowCard;
        UpdateShowCard();
    }

    private void OpenModifySkillPanel() =>
        F_Create<JxUISkillStudyWindow_FairBattle>(new WP_LeagueStudySkillData { v_Card = m_curShowCard.card! });
}
