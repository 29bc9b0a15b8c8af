/*
 * Sorts the players of a finished battle into winners and losers and then leads on to the scores.
 * JxTeamPvpEntityMgr.ShowResult opens it with a result; when it is closed, CloseBtnListen takes
 * the result that the driver has stored and opens the finish panel with it.
 */
namespace Fernreach.Client.Modes.Pairs;

/// <summary>The winners and the losers of a battle of pairs.</summary>
public sealed class JxTeamPvpBattleResult : Component
{
    private const int Won = 1,
        Players = 4;

    [Bound]
    private Grid m_victoryNode = null!,
        m_defeateNode = null!;

    [Bound]
    private SceneObject m_resultItem = null!,
        m_winners = null!,
        m_wonTitle = null!,
        m_lostTitle = null!,
        m_fightOn = null!;

    public void OpenTeamPvpResultPanel(PVPBattleResult2 instance)
    {
        Object.SetActive(true);
        Show(instance);
    }

    public void Show(PVPBattleResult2 result)
    {
        // The old rows go first, so Show can be called again with a fuller result and does not
        // list anyone twice.
        m_victoryNode.Object.DestroyChildren();
        m_defeateNode.Object.DestroyChildren();
        result.items.ForEach(CreateResultItem);
        // Whoever leaves is settled at once, in the place of the winners that there are not yet.
        m_fightOn.SetActive(result.items.Count < Players);
        m_winners.SetActive(result.items.Exists(item => item.result == Won));
        // A player who is missing from the items gives null, which counts as not won.
        bool hasWon = result.items.Find(JxUIRoyalSettlement.IsOwn)?.result == Won;
        (m_wonTitle.IsActive, m_lostTitle.IsActive) = (hasWon, !hasWon);
    }

    public void CloseBtnListen()
    {
        Object.SetActive(false);
        if (JxTeamPvpEntityMgr.GetInstance() is { m_battleResult: { } result } driver)
            driver.m_teamPvpFinishPanel.OpenPanel(result);
    }

    /// <summary>
    /// Any result other than 1 lands among the losers.
    /// </summary>
    private void CreateResultItem(PVPBattleResultItem item) =>
        (item.result == Won ? m_victoryNode : m_defeateNode)
            .AddRow(m_resultItem, $"Player{item.index}")
            .Require<JxTeamPvpResultItem>()
            .Show(item);
}
