/*
 * Adds to the badge grid a side panel for the selected head title and a button to wear it. Each
 * refresh rebuilds the grid through the base class and then selects an entry again; clicks use the
 * same SetItemSelect. While enabled, it also listens for the badge update message and shows how
 * the team's power changed.
 */
namespace Fernreach.Client.Items.Badges;

/// <summary>Shows the badges as head titles, and wears one.</summary>
public class JxUIHeadTitlePanelWindow : BadgeBrowser
{
    private const float ModelScale = 145;

    [Bound]
    public SceneObject m_AdornBtn = null!;

    [Bound]
    public SceneObject m_NoGetBtn = null!;

    [Bound]
    public SceneObject m_YesAdorn = null!;

    [Bound]
    public Sprite m_RightHeadIcon = null!;

    [Bound]
    public Label m_RightResultLabel = null!;

    [Bound]
    public Label m_RightGetLabel = null!;

    [Bound]
    public SceneObject m_RuleTrans = null!;
    private int m_SelectId;
    private int m_oldPower;
    private string? m_RuleModeStr;

    protected override void SetBadgeItem()
    {
        base.SetBadgeItem();
        // Keeps the selection if that badge still exists, else takes the worn one, else the first
        // listed, else 0, which marks an empty list.
        SetItemSelect(
            Badges.GetBadgeInfo(m_SelectId) != null
                ? m_SelectId
                : (Badges.GetSelfBadgeInfo() ?? AllBadgeItem.Keys.FirstOrDefault())?.m_BadgeInfo.m_badgeId ?? 0
        );
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add(JxMacro.Update_BadgeItem_Btn, UpdateBadgeItemBtn);
        // The starting point for the next power comparison, taken anew on each enabling.
        m_oldPower = JxTeamsData.TeamPower;
        // The figure is built again only when the avatar's name has changed.
        if (m_RuleModeStr != JxPlayer.sharedInstance.m_avatarName)
            SetRuleMode(JxPlayer.sharedInstance.m_avatarName);
    }

    /// <summary>
    /// Reuses the badge type names, with the word for badge swapped for the one for title.
    /// </summary>
    protected override string TypeName(int type) =>
        base.TypeName(type)
            .Replace(Localization.Get("FUNCOLLECT_TYPE_BADGE"), Localization.Get("FUNCOLLECT_TYPE_TITLE"));

    protected override void Fill(SceneObject row, JxTaskBadgeItemInfo badge)
    {
        row.Require<JxHeadTitleItem>().SetHeadTitleItem(badge);
        row.OnClick(OnClickHeadTotle);
    }

    private void SetRuleMode(string? mode) => m_RuleTrans.ShowPerson(m_RuleModeStr = mode, ModelScale);

    private void OnClickHeadTotle(SceneObject button) => SetItemSelect(button.Require<JxHeadTitleItem>().GetItemInfo());

    private void SetItemSelect(int id)
    {
        m_SelectId = id;
        foreach (var (listed, row) in AllBadgeItem)
            row.Child("Select").SetActive(listed.m_BadgeInfo.m_badgeId == id);
        // With no such badge, the side panel keeps what it showed.
        if (Badges.GetBadgeInfo(id) is not { } badge)
            return;
        bool isWorn = Badges.GetSelfBadgeInfo() == badge;
        m_RightHeadIcon.SpriteName = $"{badge.m_BadgeInfo.m_titleResource}";
        (m_RightResultLabel.Text, m_RightGetLabel.Text) = (
            badge.m_BadgeWearAddInfo?.m_additionDescribe,
            badge.m_BadgeInfo.m_titleDescribe
        );
        // Exactly one of these three shows: locked, unlocked but not worn, or worn.
        m_NoGetBtn.SetActive(!badge.m_unlock);
        m_AdornBtn.SetActive(badge.m_unlock && !isWorn);
        m_YesAdorn.SetActive(badge.m_unlock && isWorn);
    }

    /// <summary>
    /// Only sends the choice; the buttons aren't changed here.
    /// </summary>
    private void OnClickAdornBtn() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_Badge_Wear_2401, new ChooseBadgeIdCS { badgeId = m_SelectId });

    private void UpdateBadgeItemBtn()
    {
        StartRoutine(UpdatePow);
    }

    private IEnumerator UpdatePow()
    {
        // Waits a frame, so the new power is read after the message has been handled.
        yield return null;
        // Arguments are evaluated from left to right: going from 5000 to 5200 passes both numbers
        // and leaves 5200 stored for next time.
        JxCombatPowerUpdateWindow.Create(m_oldPower, m_oldPower = JxTeamsData.TeamPower);
    }
}
