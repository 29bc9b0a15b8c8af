/*
 * Describes whichever talent a page has selected. SetLocalData fills everything from the talent,
 * its level and its lock, and looks up the row of the next level itself. One of three states
 * results: locked with its condition, at the maximum, or open with the next level and its price.
 * The promote button only sends a request; the new level comes back through the window and the
 * page, which call SetLocalData again.
 */
namespace Fernreach.Client.Creatures.Talents;

/// <summary>The selected talent: what it does now and at its next level, and that level's price or what locks it.</summary>
public class JxPetPotencySkillDecPanel : Component
{
    [Bound]
    public JxPetPotencyBasicBaseItem m_skillItem = null!;

    [Bound]
    public Sprite m_godBg = null!,
        m_characterIcon = null!;

    [Bound]
    public Label m_godLavelLabel = null!,
        m_nameLabel = null!,
        m_currDecLabel = null!,
        m_nextDecLabel = null!,
        m_unLockLabel = null!;

    [Bound]
    public Grid m_expendNode = null!;

    [Bound]
    public SceneObject m_godItem = null!,
        m_costSlot = null!,
        m_nextPromot = null!,
        m_expendState = null!,
        m_unLockCondition = null!,
        m_maxState = null!;
    /// <summary>
    /// The talent that the promote button asks for; null until the first selection, and the button
    /// then does nothing.
    /// </summary>
    private JxLocalPlayerSkillSysData? m_currSkillInfo;

    /// <param name="expendInfo">The row of the present level.</param>
    public void SetLocalData(
        JxLocalPlayerSkillSysData skillInfo,
        JxLocalPlayerSkillData? expendInfo,
        int level,
        bool isLock,
        bool isGodType
    )
    {
        m_currSkillInfo = skillInfo;
        (m_godItem.IsActive, m_skillItem.Object.IsActive) = (isGodType, !isGodType);
        if (isGodType)
            JxPetPotencyGodItem.SetIcon(skillInfo.m_bandPetId, m_characterIcon, m_godBg);
        else
            m_skillItem.SetLocalData(skillInfo, expendInfo);
        (isGodType ? m_godLavelLabel : m_skillItem.m_level).Text = $"{level}/{skillInfo.m_playerSkillMax}";
        m_nameLabel.Text = $"Lv.{level} {skillInfo.m_playerSkillName}";
        // Level 0 has no row, so the text for a talent not yet learned stands in.
        m_currDecLabel.Text = expendInfo?.m_updataDescribe ?? Localization.Get("POTENCY_NOT_LEARNED");

        var table = JxPetPotencyDataMgr.GetInstance();
        var next = table.GetLocalSkillExpendInfo(skillInfo.m_playerSkillId, level + 1);
        m_nextDecLabel.Text = next?.m_updataDescribe;
        // With a maximum of 10, an open talent at level 10 with no row for 11 is at its maximum;
        // at level 9 the next level and its price show instead.
        m_maxState.SetActive(!isLock && next == null && level == skillInfo.m_playerSkillMax);
        m_nextPromot.IsActive = m_expendState.IsActive = !isLock && !m_maxState.IsActive;
        ExpendItem(next);
        m_unLockCondition.SetActive(isLock);
        // The condition names the talent that must come first and the level it must reach.
        if (isLock)
            m_unLockLabel.Text = Localization.Format(
                "UNLOCK_POTENCY",
                table.GetLocalSkillDataInfo(skillInfo.m_frontSkillId)?.m_playerSkillName,
                skillInfo.m_frontSkillLv
            );
    }

    /// <summary>
    /// A null row gives an empty price list.
    /// </summary>
    public void ExpendItem(JxLocalPlayerSkillData? next) =>
        m_expendNode.ShowPrice(m_costSlot, next?.m_costItemList.Select(cost => (cost.m_itemId, cost.m_itemNum)) ?? []);

    private void PromoteBtnListen()
    {
        if (m_currSkillInfo != null)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_PROMOTE_DATA_22003,
                new TalentsCS { skillId = m_currSkillInfo.m_playerSkillId }
            );
    }
}
