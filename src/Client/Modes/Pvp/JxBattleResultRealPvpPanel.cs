/*
 * Compares the result of a finished duel with the standing still in the season store, and shows
 * the change of score, the grade and any medals. ShowResult is the way in: it opens the page,
 * keeps the given change of score and hands over to the win or the lose panel. Both end in
 * ShowGradeAfter, which shows either a move between two grades or the score still missing for the
 * next. The battle type picks the ladder at each step. If the store were refreshed before
 * ShowResult, the differences would come out as zero.
 */
namespace Fernreach.Client.Modes.Pvp;

/// <summary>The result page of a live duel. The stored standing is still the one from before the battle.</summary>
public sealed class JxBattleResultRealPvpPanel : PvpResultPage
{
    /// <summary>
    /// On this grade no missing score is worked out, and a player who already stood on it is not
    /// shown a move.
    /// </summary>
    private const int TopGrade = 8;

    [Bound]
    private SceneObject m_notInTimeTip = null!;

    /// <summary>
    /// ShowResult must set this before either panel runs, because ChangeOfScore reads it.
    /// </summary>
    private int m_SetScore;

    private static JxRealPvpDataMgr Season => JxRealPvpDataMgr.SharedInstance;
    private static JxPersonalityDataMgr Tables => JxPersonalityDataMgr.SharedInstance;

    public static string GetCurrentName(int battleType, int currentLv) =>
        (LadderBattle)battleType switch
        {
            LadderBattle.Fair => Tables.GetFairLvName(currentLv),
            LadderBattle.Standard => Tables.GetStandardLvName(currentLv),
            _ => Season.GetName(currentLv),
        };

    /// <summary>
    /// A type outside the three ladders gives 0 here, which leaves the tip blank, while names and
    /// standings fall back to the ranked ladder.
    /// </summary>
    public static int GetNextNeedScore(int currScore, int currLevel, int battleType) =>
        (LadderBattle)battleType switch
        {
            LadderBattle.Fair => Tables.GetNextLevelNeededScore(currScore, currLevel),
            LadderBattle.Standard => Tables.GetStandardNextLevelNeededScore(currScore, currLevel),
            LadderBattle.Ranked => Season.GetNextLevelNeededScore(currScore, currLevel),
            _ => 0,
        };

    /// <summary>
    /// Without a stored standing this is 0, so the whole new score then counts as the change.
    /// </summary>
    public static int GetCurrentScore(int battleType) => StandingFor(battleType)?.score ?? 0;

    public static int GetCurrentLv(int battleType) => StandingFor(battleType)?.level ?? 0;

    /// <param name="getScore">A change of score to show; 0 has it worked out.</param>
    public void ShowResult(PVPBattleResult result, bool isWin, int getScore)
    {
        bool isForScore = JxBattleDataMgr.Battle is { m_isPrivatePvp: false, m_type: not JxInstanceType.E_FairBattle };
        Open(isWin, isForScore);
        m_SetScore = getScore;
        // With 120 medals stored as the match began and 150 in the result, 30 were won.
        int medals = result.medal - Season.m_medal;
        // Of the matches without a score, only the Fair Duels pay medals.
        bool paysMedals = medals > 0 && (LadderBattle)result.battleType == LadderBattle.Fair;
        if (isForScore || paysMedals)
            ShowPrize(ItemId.E_REAL_PVP_REWARD, medals, $"{medals}");
        m_prizeLabel.Text =
            paysMedals ? $"{Localization.Get("PVP_MEDALS_WON")}: {medals}"
            : isWin ? JxBattleDataMgr.Battle.m_prize
            : "";
        if (isWin)
            ShowWinPanel(result);
        else
            ShowLosePanel(result);
    }

    public void ShowWinPanel(PVPBattleResult result)
    {
        m_scoreLabel.Text = $"{result.score} [15FF79FF]+{ChangeOfScore(result)}[-]";
        // Only a rise counts as a move after a win, and only a fall after a loss.
        ShowGradeAfter(result, hasMoved: LevelAfter(result) > GetCurrentLv(result.battleType));
    }

    public void ShowLosePanel(PVPBattleResult result)
    {
        // A worked-out loss is negative, as 1180 after 1200 gives -20, and the text brings its own
        // minus sign, so the sign is dropped here.
        m_scoreLabel.Text = $"{result.score} [FF7843]-{Math.Abs(ChangeOfScore(result))}[-]";
        ShowGradeAfter(result, hasMoved: LevelAfter(result) < GetCurrentLv(result.battleType));
    }

    public void SetRankChangeNameAndSprite(int oldLv, int newLv, int battleType)
    {
        ShowGrade(oldLv, newLv, grade => GetCurrentName(battleType, grade));
        m_rightTipLabel.Text = "";
    }

    public void SetRankNotChangeData(PVPBattleResult result)
    {
        int level = LevelAfter(result);
        ShowGrade(level, level, grade => GetCurrentName(result.battleType, grade));
        // A need below 1 means there is nothing left to announce, so the tip is emptied.
        int need = level < TopGrade ? GetNextNeedScore(result.score, level, result.battleType) : 0;
        m_rightTipLabel.Text = need < 1 ? "" : Localization.Format("BATTLE_RS_ARENA_TIP_2", need);
    }

    protected override void OnCreate() => this.WhileAlive.AddReplies(NetworkProc);

    private static ILadderStanding? StandingFor(int battleType) =>
        (LadderBattle)battleType switch
        {
            LadderBattle.Fair => Season.GetFairInfos(),
            LadderBattle.Standard => Season.GetStandardInfos(),
            _ => Season.GetInfos(),
        };

    /// <summary>
    /// The Fair and Standard grades are derived from the new score through their tables; otherwise
    /// the result carries the level itself.
    /// </summary>
    private static int LevelAfter(PVPBattleResult result) =>
        (LadderBattle)result.battleType switch
        {
            LadderBattle.Fair => Tables.GetFairLevelByScore(result.score),
            LadderBattle.Standard => Tables.GetStandLevelByScore(result.score),
            _ => result.level,
        };

    private int ChangeOfScore(PVPBattleResult result) =>
        m_SetScore != 0 ? m_SetScore : result.score - GetCurrentScore(result.battleType);

    private void ShowGradeAfter(PVPBattleResult result, bool hasMoved)
    {
        int oldLv = GetCurrentLv(result.battleType);
        if (hasMoved && oldLv != TopGrade)
            SetRankChangeNameAndSprite(oldLv, LevelAfter(result), result.battleType);
        else
            SetRankNotChangeData(result);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // The failure case stands first so that a failed reply never reaches the store. The
        // standing is read from there and not from the message, so the store has to take the reply
        // in first.
        ILadderStanding? standing = msg.msgType switch
        {
            _ when !msg.Ok => null,
            ProtocolId.E_REAL_PVP_GET_INFO_1911 => Season.GetInfos(),
            ProtocolId.E_FAIR_PVP_GET_INFO_1931 => Season.GetFairInfos(),
            ProtocolId.E_STABDARD_PVP_GET_INFO_1941 => Season.GetStandardInfos(),
            _ => null,
        };
        // Other replies leave the tip as it is.
        if (standing != null)
            m_notInTimeTip.SetActive(!standing.isSettlementTime);
    }
}
