namespace Fernreach.Client.Battle.Results;

/// <summary>The result of beating several lured creatures at once, without a battle.</summary>
public class BattleResultWindow : ResultScreen
{
    private PassLevelSC m_result = null!;

    public static void Create(PassLevelSC result) =>
        ResourceMgr.CreateUiPrefab("BattleResultWindow")?.Require<BattleResultWindow>().ShowWinPanel(result);

    public void ShowWinPanel(PassLevelSC result)
    {
        m_result = result;
        OpenWinPanel(result);
        CallLater(SetCardSlots, 0.1f);
    }

    public void BackToCity() => Object.Destroy();

    private void SetCardSlots() =>
        ShowTeam(m_CardGridObj, JxTeamsData.SharedInstance.GetPveTeamCardList(), (card, _) =>
            JxUICharacterBattleResultSlot.OneCreateBattleResultSlot(
                m_CardGridObj.Object,
                card,
                m_result.addExps.Find(gain => gain.cardPId == card.id)?.addExp ?? 0,
                null,
                true
            )
        );
}
