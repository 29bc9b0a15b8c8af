/*
 * Lists the new scores, with the player's own row apart from the others, and shows whether the
 * grade rose. OpenPanel first fills the rows, which also finds the player's own result in
 * m_selfResult, and then sets the badges from that and the stored team info. CloseListen
 * broadcasts the message to close the battle scene.
 */
namespace Fernreach.Client.Modes.Pairs;

/// <summary>The scores after a battle of pairs, and the player's grade. Closing it leaves the battle.</summary>
public sealed class JxTeamPvpFinishPanel : Component
{
    [Bound]
    private Grid m_selfNode = null!,
        m_otherNode = null!;

    [Bound]
    private SceneObject m_upgradeState = null!,
        m_unUpgradeState = null!,
        m_finishItem = null!;

    [Bound]
    private Sprite m_unBadge = null!,
        m_badge = null!,
        m_afterBadge = null!;

    [Bound]
    private Label m_unScoreLabel = null!,
        m_scoreLabel = null!,
        m_gradeLabel = null!;

    private PVPBattleResultItem? m_selfResult;

    public void OpenPanel(PVPBattleResult2 instance)
    {
        Object.SetActive(true);
        SetPlayerItem(instance);
        // Without an own result there is no grade to show, and the badges stay as they are.
        if (m_selfResult is not null)
            SetBadgeLevel(m_selfResult, JxRealPvpDataMgr.SharedInstance.GetTeamPvpInfo());
    }

    public void SetPlayerItem(PVPBattleResult2 result)
    {
        m_selfResult = result.items.Find(JxUIRoyalSettlement.IsOwn);
        foreach (var item in result.items)
            (item == m_selfResult ? m_selfNode : m_otherNode)
                .AddRow(m_finishItem, $"Player{item.index}")
                .Require<JxTeamPvpFinishItem>()
                .SetPlayerInfo(item);
    }

    public void SetBadgeLevel(PVPBattleResultItem selfResult, Team2PInfo? beforeInfo)
    {
        // Compares the stored grade with the one in the result: 3 to 4 is a promotion, 4 to 4 is
        // not. Without stored info the comparison with null is false, so no promotion is shown.
        bool isPromoted = beforeInfo?.rankLevel < selfResult.dan;
        (m_upgradeState.IsActive, m_unUpgradeState.IsActive) = (isPromoted, !isPromoted);
        // Both states are filled whichever is visible; a missing earlier grade uses the badge for
        // 0.
        m_badge.SpriteName = PvpViews.BadgeOf(beforeInfo?.rankLevel ?? 0);
        m_afterBadge.SpriteName = m_unBadge.SpriteName = PvpViews.BadgeOf(selfResult.dan);
        m_scoreLabel.Text = m_unScoreLabel.Text = JxTeamPvpFinishItem.ScoreLine(selfResult);
        m_gradeLabel.Text = Localization.Get($"D_Badge_{selfResult.dan}");
    }

    public void CloseListen() => Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);
}
