namespace Fernreach.Client.Battle.Results;

// The gold and experience zones, which pay by the turn and can be fought again at once.
public partial class JxBattleResultPvePanel
{
    private const int GoldZone = 1,
        ExpZone = 2;

    [Bound]
    public SceneObject CionOrExpDataSet = null!;

    [Bound]
    public Label m_Tips1 = null!;

    [Bound]
    public Label m_Tips2 = null!;

    [Bound]
    public Label m_TurnsValue = null!;

    [Bound]
    public Label m_NumbersValue = null!;

    [Bound]
    public Label m_ChallengeNumLabel = null!;

    private int m_InstanceType;
    private int m_Level;
    private int m_ChallengeNum;

    public void ShowResult(GoldExpZoneEndFightSC zoneResult, PassLevelSC result, bool isWin)
    {
        bool isGold = JxBattleDataMgr.CurrType == JxInstanceType.E_GOLD;
        int turns = JxBattleDataMgr.m_staTurnCount;
        if (turns != JxBattleDataMgr.Battle.v_RoundFinish)
            turns -= isGold ? 2 : 1;
        if (IsZone)
            ShowEarnings(isGold, turns);
        m_TurnsValue.Text = $"{turns}";
        m_ChallengeNum = zoneResult.remainCount;
        m_ChallengeNumLabel.Text = $"{m_ChallengeNum}";
        ShowResult(result, isWin, null, false);
    }

    public void ChallengeAgain()
    {
        BackToCity();
        if (m_ChallengeNum == 0)
        {
            JxPopupWindow.ShowText("NO_CHALLENGE");
            return;
        }
        var request = new GoldExpZoneStartFightCS { type = m_InstanceType, level = m_Level };
        request.petIs.AddRange(Team.Select(card => card.id).Where(id => id > 0));
        request.fights.AddRange(JxGameEntityUtils.GetCharacterPowerList(Team));
        HttpMgr.HttpCmdRequest(ProtocolId.E_DUPCIONOREXP_CHALLENGE_251072, request);
    }

    private void ShowEarnings(bool isGold, int turns)
    {
        (m_InstanceType, m_Tips1.Key, m_Tips2.Key) = isGold
            ? (GoldZone, "NG_TURNS_TIPS_01", "NG_BATTLE_CION_NUMBERS")
            : (ExpZone, "NG_TURNS_TIPS_02", "NG_BATTLE_EXP_NUMBERS");
        var zone = JxSceneDataMgr
            .SharedInstance.GetLocalRewardInstanceList()
            .FindLast(row => row.sysType == m_InstanceType && row.enemyId == JxBattleDataMgr.Battle.m_id);
        if (zone == null)
            return;
        m_Level = zone.diffLevel;
        m_NumbersValue.Text = $"{(isGold ? zone.rewardSum - zone.rewardFixed * turns : zone.rewardFixed * turns)}";
    }
}
