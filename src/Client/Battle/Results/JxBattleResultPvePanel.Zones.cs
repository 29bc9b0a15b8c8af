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

    [Bound]
    private Label _wonTitle = null!;

    [Bound]
    private Button _againBtn = null!;

    [Bound]
    private SceneObject _challengePrize = null!;

    [Bound]
    private Grid _challengeRewards = null!;

    [Bound]
    private Label _challengeNote = null!;

    private int m_InstanceType;
    private int m_Level;
    private int m_ChallengeNum;

    public void ShowResult(GoldExpZoneEndFightSC zoneResult, PassLevelSC result, bool isWin)
    {
        bool isGold = JxBattleDataMgr.CurrType == JxInstanceType.E_GOLD;
        int turns = JxBattleDataMgr.ZoneRounds;
        if (IsZone)
            ShowEarnings(isGold, turns);
        // The limit counts as a turn for the payment, but nobody can play it.
        m_TurnsValue.Text = $"{(IsZone ? Math.Min(turns, JxBattleDataMgr.Battle.v_RoundFinish - 1) : turns)}";
        ShowAttempts(zoneResult.remainCount);
        this.WhileAlive.AddReplies(CountAttemptsAnew);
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
        JxDupCoinOrExpWindow.RequestFight(m_InstanceType, m_Level);
    }

    private void ShowAttempts(int left)
    {
        m_ChallengeNum = left;
        m_ChallengeNumLabel.Text = $"{left}";
        // A press still says why.
        _againBtn.Require<Sprite>().Grey = left == 0;
    }

    /// <summary>The page may stay open over midnight, which brings new attempts.</summary>
    private void CountAttemptsAnew(RspMsgCntx msg)
    {
        if (
            msg is { msgType: ProtocolId.E_DUPCIONOREXP_251071, Ok: true }
            && msg.Read<GoldExpZoneInfoSC>() is var zone
            && zone.type == m_InstanceType
        )
            ShowAttempts(zone.remainCount);
    }

    /// <summary>The zones, the bosses and the tower give no experience, so their prize takes the place of its card.</summary>
    private void ShowChallengePrize(List<ItemMsg> rewards)
    {
        bool isTower = JxBattleDataMgr.CurrType == JxInstanceType.E_CHAMPION;
        if (!IsZone && !HasOwnTeam)
            return;
        m_fieldSuccAddExpNode.SetActive(false);
        _challengePrize.SetActive(true);
        _challengeRewards.ShowRewards(isTower ? [] : rewards);
        _challengeNote.SetActive(isTower || rewards.Count == 0);
        _challengeNote.Text = Localization.Get(isTower ? "TOWER_RESULT" : "ZONE_NOTHING");
    }

    private void ShowEarnings(bool isGold, int turns)
    {
        // A round here ends when the team or the time does, so nobody is beaten.
        _wonTitle.Key = "ZONE_OVER";
        (m_InstanceType, m_Tips1.Key, m_Tips2.Key) = isGold
            ? (GoldZone, "NG_TURNS_TIPS_01", "NG_BATTLE_CION_NUMBERS")
            : (ExpZone, "NG_TURNS_TIPS_02", "NG_BATTLE_EXP_NUMBERS");
        var zone = JxSceneDataMgr
            .SharedInstance.GetLocalRewardInstanceList()
            .FindLast(row => row.sysType == m_InstanceType && row.enemyId == JxBattleDataMgr.Battle.m_id);
        if (zone == null)
            return;
        m_Level = zone.diffLevel;
        m_NumbersValue.Text = Amounts.Grouped(zone.RewardAfter(turns));
    }
}
