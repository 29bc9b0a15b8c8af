/*
 * Shows the creature's moves through JxUITeamSkillPanel and opens the windows for recommendation,
 * practice and study. F_SetModel supplies the card and has to come before any click, as the
 * handlers rely on it being set. They read the field at the time of the click, so they follow the
 * creature that is shown then. The owner also passes on enabling and disabling, which the inner
 * panel needs.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>The moves of the creature that the team page shows, and the ways to change them.</summary>
public sealed class JxUICharacterTeamShow_Skill
{
    public readonly SceneObject m_SelfTrans;
    private readonly JxUITeamSkillPanel m_SkillPanel;
    private readonly SceneObject _newMove;
    private Card? m_ShowCard;

    public JxUICharacterTeamShow_Skill(SceneObject self)
    {
        (m_SelfTrans, m_SkillPanel) = (self, new JxUITeamSkillPanel(self.Child<Grid>("Grid")));
        _newMove = self.Child("Btn_SelfStudy/RedPoint");
        self.Child("Btn_Recommend").OnClick(OnClickRecommend);
        self.Child("Btn_Practise").OnClick(() => JxSkillActionReviewMgr.Open(m_ShowCard!));
        self.Child("Btn_SelfStudy").OnClick(() => OnClickStudy(isSelfSkill: true));
        self.Child("Btn_Study").OnClick(() => OnClickStudy(isSelfSkill: false));
    }

    public void F_SetModel(Card card)
    {
        m_ShowCard = card;
        m_SkillPanel.F_SetModel(card);
        ShowDot();
    }

    /// <summary>
    /// Can be called before a creature is set; the dot is then off.
    /// </summary>
    public void ShowDot() => _newMove.SetActive(m_ShowCard != null && DotTable.IsLit(Dot.NewMove, m_ShowCard));

    public void F_OnEnable() => m_SkillPanel.F_OnEnable();

    public void F_OnDisable() => m_SkillPanel.F_OnDisable();

    private void OnClickRecommend() =>
        WindowPopupBase.F_Create<JxUISkillCommendWindow>(new WP_SkillCommendData { v_Card = m_ShowCard! });

    /// <summary>
    /// Only self-study passes on a move to start with. NewestMove takes it from the level-up moves
    /// not in use by the creature: if those come at levels 8, 15 and 22, it is the one of 22, and
    /// null if none is left. A move listed in the card's skills without its using flag still counts
    /// as unknown.
    /// </summary>
    private void OnClickStudy(bool isSelfSkill)
    {
        if (isSelfSkill)
            DotTable.LookAtMoves(m_ShowCard!);
        WindowPopupBase.F_Create<JxUISkillStudyWindow>(
            new WP_StudySkillData
            {
                v_Card = m_ShowCard!,
                v_isSelfSkill = isSelfSkill,
                v_move = isSelfSkill ? NewestMove(m_ShowCard!) : null,
            }
        );
    }

    /// <summary>The last that a level has brought, of those that the creature does not know.</summary>
    private static JxLocalActiveSkillInfo? NewestMove(Card card) =>
        JxCharacterDataMgr
            .SharedInstance.GetUnLockCardLevelUpSkillList(0, card)
            .Where(row => !card.skills.Exists(move => move.@using && move.skillId == row.m_skillId))
            .MaxBy(row => row.m_demandLevel)
            is { } newest
            ? JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(newest.m_skillId)
            : null;
}
