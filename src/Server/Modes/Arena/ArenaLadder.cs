using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Modes.Arena;

public sealed class ArenaState() : LadderRecord("arena")
{
    /// <summary>The players who may be challenged.</summary>
    public List<int> Rivals { get; set; } = [];

    /// <summary>The rival of the battle that the client is playing; 0 for none.</summary>
    public int Challenged { get; set; }
    public DateOnly ChallengedOn { get; set; }

    /// <summary>The last day on which an unfinished battle did not count.</summary>
    public DateOnly SparedOn { get; set; }
    public DateTimeOffset RestedAt { get; set; }
    public int ResetsToday { get; set; }

    /// <summary>The newest first.</summary>
    public List<BattleRecord> Records { get; set; } = [];
}

/// <summary>The arena, where the client fights another player's guard team. Only the challenger's score is at stake.</summary>
public sealed partial class ArenaLadder : Ladder<ArenaState>
{
    private const int NotesForWin = 20,
        NotesForLoss = 5;
    private const int RecordsKept = 20;
    private const int ArenaRecords = 1;

    private static readonly TimeSpan Rest = TimeSpan.FromMinutes(3);

    protected override SystemType Function => SystemType.E_BATTLE_CENTER;
    protected override RankingPanelEnum Ranking => RankingPanelEnum.VirualBattle;
    protected override TeamType Team => TeamType.E_TYPE_PVP;
    protected override IEnumerable<LadderGrade> Grades =>
        Tables.Personality.m_localArenaLevelInfoList.Select(LadderGrade.Of);
    protected override bool IsInMatch => State.Challenged != 0;

    [Handles(E_RECHARGE_ARENAS_MSG_1601)]
    [Renewed]
    private ArenaInfoSC Standing() =>
        new()
        {
            ranking = Place,
            arenaScore = State.Score,
            arenaLevel = Grade.Level,
            winRate = WinRate,
            remainingChallengeTimes = TriesLeft,
            totalChallengeTimes = DailyTries,
            resetTimes = State.ResetsToday,
            remainingChallengeTime = (int)Math.Max(Math.Ceiling((State.RestedAt - Now).TotalSeconds), 0),
            remainingRefreshRankingsTime = (int)(TimeSpan.FromDays(1) - Now.TimeOfDay).TotalSeconds,
        };

    [Handles(E_RECHARGE_ARENAS_MSG_1603)]
    private void Challenge(StartChallengeCS request)
    {
        var fighters = request.fights.ConvertAll(claim => Get<Roster>().Owned(claim.cardId));
        Require(fighters.Count > 0 && fighters.TrueForAll(Guard.Contains), "That is not your arena team.");
        RequireTry();
        // The client's count runs up to a second ahead.
        Require(State.RestedAt - Now <= TimeSpan.FromSeconds(1), "Your team is still resting.");
        Require(State.Rivals.Contains(request.targetId), "That trainer is no longer among your rivals.");
        Forfeit();
        (State.Challenged, State.ChallengedOn, State.RestedAt) = (request.targetId, Today, Now + Rest);
    }

    /// <summary>The notes follow the reply, because the result page measures the gain from what the client holds.</summary>
    [Handles(E_RECHARGE_ARENAS_MSG_1604)]
    private EndChallengeSC Report(EndChallengeCS report)
    {
        report.usedItem.ForEach(Get<BattleReports>().UseUp);
        Require(State.Challenged != 0, "There is no arena battle to report.");
        Close(report.isWin);
        State.RestedAt = Now + Rest;
        var inventory = Get<Inventory>();
        inventory.Grant(ItemId.E_PVP_BOOK, report.isWin ? NotesForWin : NotesForLoss);
        return new()
        {
            level = Grade.Level,
            score = State.Score,
            glory = inventory.Count(ItemId.E_PVP_BOOK),
        };
    }

    [Handles(E_RECHARGE_ARENAS_MSG_1605)]
    private BattleRecordsSC History(GetBattleRecordsCS request)
    {
        Require(request.type == ArenaRecords, "There are no such records.");
        var reply = new BattleRecordsSC();
        reply.records.AddRange(State.Records);
        return reply;
    }

    [Handles(E_RECHARGE_ARENAS_MSG_1611)]
    private void EndRest()
    {
        Require(State.RestedAt > Now, "Your team has rested already.");
        Require(State.ResetsToday < Get<VipStanding>().Privileges.m_arenaResetTimes, "You cannot do that again today.");
        var prices = Tables.Vip.PricesAt(++State.ResetsToday) ?? throw new Refusal("You cannot do that again today.");
        Get<Inventory>().Charge(prices.m_arenaResetId, prices.m_arenaResetPrice);
        State.RestedAt = Now;
        // The window does not count the purchase itself, and would offer the next at the old price.
        Reply();
        Push(E_RECHARGE_ARENAS_MSG_1601, Standing());
    }

    [Listens]
    private void RestoreResets(NewDay _) => State.ResetsToday = 0;

    /// <summary>
    /// A battle that was never reported is lost, or closing the game would save the score. The first of a day does not count, since a
    /// game can also crash.
    /// </summary>
    [AtLogin(LoginPhase.Progress)]
    private void Forfeit()
    {
        if (State.Challenged == 0)
            return;
        if (State.SparedOn == State.ChallengedOn)
            Close(isWin: false);
        else
            (State.SparedOn, State.Challenged, State.RestedAt) = (State.ChallengedOn, 0, Now);
        PayWhatIsDue();
    }

    private void Close(bool isWin)
    {
        var rival = Call.GetPlayer(State.Challenged);
        var (looks, score) = (rival.Get<PublicProfile>().Brief(), rival.Get<ArenaLadder>().State.Score);
        TakeTry(State.ChallengedOn);
        if (isWin)
            Player.Raise(new ChallengeWon());
        int change = RecordBattle(isWin, StakeAgainst(score, isWin));
        var record = new BattleRecord
        {
            time = Now.ToUnixTimeMilliseconds(),
            isAttackerWin = isWin,
            attackerId = Player.Id,
            defenderId = rival.Id,
            defenderName = rival.Name,
            defenderLevel = looks.lv,
            defenderIconUrl = looks.iconUrl!,
            score = State.Score,
            addScore = change,
        };
        State.Records = [record, .. State.Records.Take(RecordsKept - 1)];
        (State.Challenged, State.Rivals) = (0, []);
    }
}
