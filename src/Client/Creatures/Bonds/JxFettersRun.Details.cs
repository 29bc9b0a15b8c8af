/*
 * SetRightUI is the way in: it marks the row in the list, decides between details and empty panel,
 * and stores the group's name and top level. ViewLevel then redraws all that depends on the level,
 * and the two arrows call it again with a neighbouring one. The group id and level kept here also
 * steer the lineup and the refresh after a change of members.
 */
namespace Fernreach.Client.Creatures.Bonds;

// The shown group at one of its levels: what it asks for and what it gives.
public partial class JxFettersRun
{
    [Bound]
    public SceneObject m_details = null!;

    [Bound]
    public SceneObject m_noGroup = null!;

    [Bound]
    public Label m_title = null!;

    [Bound]
    public SceneObject m_leftBtn = null!;

    [Bound]
    public SceneObject m_rightBtn = null!;

    [Bound]
    public Sprite m_elementPlate = null!;

    [Bound]
    public Label m_elementLabel = null!;

    [Bound]
    public Label m_conditionLabel = null!;

    /// <summary>By the number of the stat, from 1.</summary>
    [Bound]
    public List<Label> m_bonusLines = [];

    /// <summary>
    /// 0 means that no group is shown, which ShowOpen takes as the sign to look for an open one.
    /// </summary>
    private int m_nowGrounpId;
    /// <summary>
    /// The level being viewed, which the arrows can move away from the level that the group has
    /// reached.
    /// </summary>
    private int m_nowGrounpLv = 1;
    private int m_maxGrounpLv = 4;
    private string m_nowName = "";

    /// <summary>Shows a group, or an empty panel for one that is not open.</summary>
    private void SetRightUI(int groupId, int level, int isLock)
    {
        (m_nowGrounpId, m_nowGrounpLv) = (groupId, level);
        _entries.ForEach(entry => entry.m_selection.SetActive(entry.GroupId == groupId));
        // Both the player's record and the table row are needed; if either is missing, the empty
        // panel is shown and the rest is skipped.
        var group = GetGroup(groupId) == null ? null : Table.Group(groupId);
        m_details.SetActive(group != null);
        m_noGroup.SetActive(group == null);
        if (group == null)
            return;
        (m_maxGrounpLv, m_nowName, m_pos) = (group.TopLevel, group.m_groupName, 1);
        bool isForAll = group.m_elementEffect == JxRbGroupData.EveryElement;
        m_elementPlate.SpriteName = $"element_type_{(isForAll ? 0 : group.m_elementEffect)}";
        m_elementLabel.Key = isForAll ? "ACTIVITY_TITLE_576" : $"ELEMENT_TYPE_{group.m_elementEffect}";
        // Comes last because ViewLevel clamps to the top level stored above.
        ViewLevel(level);
    }

    private void ViewLevel(int level)
    {
        // With a top level of 4, a request for 5 shows 4. The top level must be at least 1, since
        // Math.Clamp throws when the maximum is below the minimum.
        m_nowGrounpLv = Math.Clamp(level, 1, m_maxGrounpLv);
        m_leftBtn.SetActive(m_nowGrounpLv > 1);
        m_rightBtn.SetActive(m_nowGrounpLv < m_maxGrounpLv);
        SetRightUpUI(m_nowGrounpId, m_nowGrounpLv);
        SetRightDownIconUI(m_nowGrounpId);
        SetRightDownUI(m_nowGrounpId);
    }

    private void SetRightUpUI(int groupId, int level)
    {
        var shares = Table.BonusOf(Table.Group(groupId), level)?.Shares() ?? [];
        // Goes through all stats in StatOrder, not just the raised ones, so a line whose stat has
        // no share is reset to 0 instead of keeping the previous group's value.
        foreach (var stat in JxRbGroupAbilityData.StatOrder)
            SetRightUpUISan(stat, shares.GetValueOrDefault(stat));
        GetGroupTip(GetGroup(groupId), level);
    }

    private void SetRightUpUISan(PBCardAblityType stat, float share)
    {
        const float Unraised = 0.62f;
        var line = m_bonusLines[(int)stat - 1];
        // Adding 0.5 before the cast rounds a share to the nearest percent: 0.125 becomes 12.5,
        // then 13.
        line.Text = $"{Localization.Get($"PERSON_{(int)stat}")} +{(int)(share * 100 + 0.5f)}%";
        line.Alpha = share > 0 ? 1 : Unraised;
    }

    private void GetGroupTip(Group? group, int level)
    {
        m_title.Text = $"{m_nowName}  LV.{level}";
        if (Table.ConditionOf(Table.Group(m_nowGrounpId), level) is not { } need)
            return;
        // The text has two gaps filled in different ways: Format puts in the stars, and the "&" is
        // replaced by the quality's name.
        m_conditionLabel.Text = need.AsksForNothing
            ? Localization.Get("GROUP_ANY_MEMBER")
            : Localization
                .Format("ACTIVITY_TITLE_582", need.m_starNeed)
                .Replace("&", ResearchViews.QualityName(need.m_qualityNeed));
        // Tested against the viewed level, not the reached one. Empty places arrive as null, so
        // IsMetBy decides whether they count.
        if (MembersOf(group).TrueForAll(need.IsMetBy))
            m_title.Text += $" {Localization.Get("ACTIVITY_TITLE_594")}";
    }

    private void OnClickLeftBtn() => ViewLevel(m_nowGrounpLv - 1);

    private void OnClickRightBtn() => ViewLevel(m_nowGrounpLv + 1);
}
