namespace Fernreach.Client.Creatures.Talents;

/// <summary>The selected talent: what it does now and at its next level, and that level's price or what locks it.</summary>
public class JxPetPotencySkillDecPanel : Component
{
    [Bound]
    public JxPetPotencyBasicBaseItem m_skillItem = null!,
        m_godItem = null!;

    [Bound]
    public Label m_nameLabel = null!,
        m_currDecLabel = null!,
        m_nextDecLabel = null!,
        m_unLockLabel = null!;

    [Bound]
    public Grid m_expendNode = null!;

    [Bound]
    public SceneObject m_costSlot = null!,
        m_nextPromot = null!,
        m_expendState = null!,
        m_unLockCondition = null!,
        m_maxState = null!;
    private int _shownId;

    public void SetLocalData(TalentStanding talent, bool isGodType)
    {
        var ((info, level, isLock), rows) = (talent, JxPetPotencyDataMgr.GetInstance());
        _shownId = info.m_playerSkillId;
        (m_godItem.Object.IsActive, m_skillItem.Object.IsActive) = (isGodType, !isGodType);
        (isGodType ? m_godItem : m_skillItem).Show(talent);
        m_nameLabel.Text = $"Lv.{level} {info.m_playerSkillName}";
        m_currDecLabel.Text = rows.GetLocalSkillExpendInfo(_shownId, level)?.m_updataDescribe
            ?? Localization.Get("POTENCY_NOT_LEARNED");

        var next = rows.GetLocalSkillExpendInfo(_shownId, level + 1);
        m_nextDecLabel.Text = next?.m_updataDescribe;
        m_maxState.SetActive(!isLock && next == null && level == info.m_playerSkillMax);
        m_nextPromot.IsActive = m_expendState.IsActive = !isLock && !m_maxState.IsActive;
        m_expendNode.ShowPrice(m_costSlot, next?.m_costItemList.Select(cost => (cost.m_itemId, cost.m_itemNum)) ?? []);
        m_unLockCondition.SetActive(isLock);
        if (isLock)
            m_unLockLabel.Text = Localization.Format(
                "UNLOCK_POTENCY",
                rows.GetLocalSkillDataInfo(info.m_frontSkillId)?.m_playerSkillName,
                info.m_frontSkillLv
            );
    }

    private void PromoteBtnListen() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PROMOTE_DATA_22003, new TalentsCS { skillId = _shownId });
}
