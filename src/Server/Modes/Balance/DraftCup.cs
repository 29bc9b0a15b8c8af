/*
 * Runs the draft from the purchase of an entry to its reward. Buy opens a run, the picks fill it,
 * Search looks for an opponent, Enter presents the six creatures, and Settle counts each result
 * until Count ends the run at the limit of wins or of defeats. State.Run is null without an entry,
 * open while its IsOver is false, and over until Claim pays and clears it. Buying, settling,
 * giving up and claiming all send the record anew.
 */
namespace Fernreach.Server.Modes.Balance;

public sealed class DraftState() : SavedState("draft")
{
    public int BoughtToday { get; set; }
    public int CupsWon { get; set; }

    /// <summary>From the purchase of an entry until its reward is claimed.</summary>
    public DraftRun? Run { get; set; }
}

public sealed class DraftRun
{
    /// <summary>Three for each pick.</summary>
    public List<Card> Offers { get; set; } = [];
    public List<Card> Picks { get; set; } = [];
    /// <summary>
    /// Counted over the whole run, not for each pick, and it sets the price of the next reroll.
    /// </summary>
    public int Rerolls { get; set; }
    public int Wins { get; set; }
    public int Defeats { get; set; }
    public bool IsOver { get; set; }
}

/// <summary>A paid run of duels with six creatures picked from random offers. It pays by the number of wins.</summary>
public sealed partial class DraftCup : Feature<DraftState>, IMatchMode
{
    private const int BotLevelsPerCup = 12;

    private JxJdlsData Rules => Tables.Property.m_JdlsDataDataList[0];

    /// <summary>
    /// A run that is over counts as none here, so picks, moves and entering a match are refused
    /// while its reward waits.
    /// </summary>
    private DraftRun OpenRun => State.Run is { IsOver: false } run ? run : throw new Refusal("You are not in a run.");

    public PVPPlayer Enter()
    {
        Require(OpenRun.Picks.Count == FormationText.Places, "Pick all six creatures first.");
        return Get<Matchmaking>().Present(OpenRun.Picks, withTalents: false);
    }

    public PVPPlayer StandIn(Player person, PVPPlayer entry)
    {
        // An existing run is kept. A new one gets six creatures at once and no offers, which lets
        // Enter pass its check.
        State.Run ??= new() { Picks = Deal(FormationText.Places, []) };
        return Enter();
    }

    public void Settle(Match match, Seat seat)
    {
        // A bot's run is only a team, and it brings another to its next match.
        if (seat.IsSimulated)
            State.Run = null;
        else if (State.Run is { } run)
            Count(run, seat.HasWon);
        Push(ProtocolId.E_REAL_PVP_BATTLE_RESULT_1904, seat.Result((int)LadderBattle.Fair));
        SendRecord();
    }

    private void Count(DraftRun run, bool isWin)
    {
        if (isWin)
            run.Wins++;
        else
            run.Defeats++;
        // Either limit ends the run, but only the limit of wins adds a cup.
        run.IsOver = run.Wins >= Rules.m_maxVictory || run.Defeats >= Rules.m_maxDefeat;
        if (run.Wins >= Rules.m_maxVictory)
            Get<Standings>().Record(RankingPanelEnum.Draft, ++State.CupsWon);
    }

    [Handles(ProtocolId.E_JDLS_PVP_251125)]
    private void Buy()
    {
        Get<Levels>().RequireOpen(SystemType.E_DRAFT);
        // A run that is over but not yet claimed still blocks a new purchase.
        Require(State.Run == null, "You hold an entry already.");
        int price = Rules.EntryPrice(State.BoughtToday);
        Require(State.BoughtToday < Rules.m_maxBuyInDay && price > 0, "No entries are left today.");
        Get<Inventory>().Charge(ItemId.E_CRYSTAL, price);
        State.BoughtToday++;
        State.Run = new() { Offers = Deal(FormationText.Places * JxJdlsData.OffersPerPick, []) };
        SendRecord();
    }

    [Handles(ProtocolId.E_JDLS_PVP_251130)]
    private BalanceBattleRequestMatchSC Search(BalanceBattleRequestMatchCS request)
    {
        Require(
            request.fights.TrueForAll(claim => OpenRun.Picks.Exists(card => card.id == claim.cardId)),
            "Those are not the creatures that you picked."
        );
        Get<Matchmaking>().Search<DraftCup>();
        return new();
    }

    [Handles(ProtocolId.E_JDLS_PVP_251132)]
    private void GiveUp()
    {
        // A run given up during a match could be claimed before Settle came to count the result.
        Require(!Get<Matchmaking>().IsBusy, "Finish your match first.");
        OpenRun.IsOver = true;
        SendRecord();
    }

    [Handles(ProtocolId.E_JDLS_PVP_251131)]
    private GetBalanceBattleRewardSC Claim()
    {
        var run = State.Run is { IsOver: true } ended ? ended : throw new Refusal("There is no reward to claim.");
        State.Run = null;
        var reply = new GetBalanceBattleRewardSC();
        // A run that was given up is paid by its wins as well.
        reply.reward.AddRange(Get<Inventory>().GrantDrop(JxJdlsData.RewardFor(run.Wins)));
        SendRecord();
        return reply;
    }

    /// <summary>
    /// The run itself is untouched, so an entry lasts past the change of day.
    /// </summary>
    [Listens]
    private void Renew(NewDay _) => State.BoughtToday = 0;

    [Listens]
    private void Enrol(BotReady _)
    {
        // Whole division: a bot at level 30 gets 2 cups, and one below level 12 gets none.
        State.CupsWon = Get<Profile>().State.Level / BotLevelsPerCup;
        Get<Standings>().Record(RankingPanelEnum.Draft, State.CupsWon);
    }

    [AtLogin(LoginPhase.Progress)]
    [Renewed]
    private void SendRecord()
    {
        var info = new BalanceBattleInfo
        {
            playerId = Player.Id,
            buyNum = State.BoughtToday,
            winNineNumTimes = State.CupsWon,
        };
        if (State.Run is { } run)
        {
            info.state = (int)(run.IsOver ? DraftStage.Over : DraftStage.Running);
            (info.winNum, info.defeatNum, info.refreshNum) = (run.Wins, run.Defeats, run.Rerolls);
            info.cards.AddRange(run.Picks);
        }
        Push(ProtocolId.E_JDLS_PVP_251124, new BalanceBattleInfoSC { info = info });
    }
}
