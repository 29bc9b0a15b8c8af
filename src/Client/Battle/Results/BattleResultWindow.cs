/*
 * Shows the win page for a result that was reached without playing a battle. Create builds the
 * prefab and passes the result on; ShowWinPanel keeps it, opens the panel inherited from
 * ResultScreen and puts the rest off by 0.1 seconds. SetCardSlots and ShowRewards then read the
 * kept result to fill the team row and reveal the items.
 */
namespace Fernreach.Client.Battle.Results;

/// <summary>The result of beating several lured creatures at once, without a battle.</summary>
public class BattleResultWindow : ResultScreen
{
    private const float RoomForLoot = 98;

    [Bound]
    private SceneObject _loot = null!;

    private PassLevelSC m_result = null!;

    public static void Create(PassLevelSC result) =>
        ResourceMgr.CreateUiPrefab("BattleResultWindow")?.Require<BattleResultWindow>().ShowWinPanel(result);

    public void ShowWinPanel(PassLevelSC result)
    {
        m_result = result;
        OpenWinPanel(result);
        CallLater(SetCardSlots, 0.1f);
        CallLater(ShowRewards, 0.1f);
    }

    public void BackToCity() => Object.Destroy();

    private void ShowRewards()
    {
        // Gold has no icon of its own here; the rising tips tell of it.
        var items = m_result.reward.FindAll(item =>
            JxItemDataMgr.SharedInstance.GetLocalItemInfo(item.itemId) is { TakesRoom: true }
        );
        if (items.Count == 0)
            return;
        _loot.SetActive(true);
        // The shift is added to the present position, so this must run just once per window.
        m_normalInstanceBtns.LocalPosition += Vector3.Down * RoomForLoot;
        StartRoutine(RevealRewards(items, isFirst: false));
    }

    private void SetCardSlots()
    {
        ExplainFullBars(Team);
        // A creature missing from addExps gets 0, which its slot shows as a greyed "+0", since no
        // old card is given either.
        ShowTeam(m_CardGridObj, Team, (card, _) =>
            JxUICharacterBattleResultSlot.OneCreateBattleResultSlot(
                m_CardGridObj.Object,
                card,
                m_result.addExps.Find(gain => gain.cardPId == card.id)?.addExp ?? 0,
                null,
                true
            )
        );
    }
}
