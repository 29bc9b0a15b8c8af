/*
 * Keeps what the server has told about the league during a visit, and announces what has changed.
 * Init starts the listening; NetworkProc stores each new team, grade or reward list before it
 * announces the event, so that listeners can read the new state at once. RequestChange alters
 * nothing here, as the team changes only with the reply. Close stops the listening and empties the
 * visit's lists, and the next info reply counts as a first one again.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.League;

/// <summary>The league as the client knows it during a visit: the pool, the team, the grade and the rewards.</summary>
public partial class JxFairBattleMgr : Singleton<JxFairBattleMgr>
{
    private readonly BusListeners _visit = new();
    /// <summary>
    /// The ticked items in the order of their ticks. OnHandleCheckCardItem keeps at most one for a
    /// card id.
    /// </summary>
    private readonly List<FairBattleChooseCardItem> m_DequeueChooseList = [];
    private FairFightInfoSC? m_fairFightInfoSc;
    /// <summary>
    /// True until the first info reply of a visit. That reply fills the team and the pool's ids;
    /// later ones bring only the rank and the raw info up to date.
    /// </summary>
    private bool m_isFirstEnter = true;
    private int m_allPetLevel,
        m_curRank;
    private List<FairFightFormation> m_teamCardList = [];
    private List<int> m_freePetIdList = [],
        m_allPetIdList = [];
    /// <summary>
    /// Null means that the pool has yet to be built from the ids.
    /// </summary>
    private List<Card>? m_allCardList;
    private List<TaskData> m_dailyRewardsList = [];
    private List<IntMap> m_rankRewardsList = [];

    /// <summary>What has changed, as told by <see cref="JxMacro.FairBattleEvent"/>.</summary>
    public enum FairBattleEventType
    {
        InitMainPanel,
        UpdateRightPanel,
        UpdateTeam,
        UpdateAdjustTeam,
        UpdateRewardShowPanel,
        StarMatching,
    }

    public static bool IsAdjustPanelOpen { get; set; }

    public int CurRank => m_curRank;

    public static void Announce(FairBattleEventType type) => Messenger.Broadcast(JxMacro.FairBattleEvent, type);

    /// <summary>Asks for a change of the team, numbering the creatures from a place on.</summary>
    public static void RequestChange(LeagueTeamChange change, IEnumerable<Card> cards, int firstIndex = 0)
    {
        var request = new FairFightUpdateFormationCS { type = (int)change };
        // Places follow the order of the cards: with a firstIndex of 3, two cards get the places 3
        // and 4.
        request.formation.AddRange(
            cards.Select((card, i) => new FairFightFormation { index = firstIndex + i, card = card })
        );
        HttpMgr.HttpCmdRequest(E_FairBattle_253005, request, needNetWait: true);
    }

    public void Init() =>
        _visit
            .AddReplies(NetworkProc)
            .Add<bool, FairBattleChooseCardItem>(JxMacro.FairBattle_ClickCardItem, OnHandleCheckCardItem);

    public void Close()
    {
        _visit.Clear();
        m_DequeueChooseList.Clear();
        (m_isFirstEnter, IsAdjustPanelOpen, m_allCardList) = (true, false, null);
        (m_allPetIdList, m_freePetIdList, m_teamCardList, m_dailyRewardsList, m_rankRewardsList) = ([], [], [], [], []);
    }

    public FairFightInfoSC? GetFairFightSCData() => m_fairFightInfoSc;

    public List<TaskData> GetDailyRewardsList() => m_dailyRewardsList;

    public List<IntMap> GetRankRewardList() => m_rankRewardsList;

    public List<int> GetAllPetList() => m_allPetIdList;

    public int GetCardLv() => m_allPetLevel;

    public List<FairFightFormation> GetTeamCardList() => m_teamCardList;

    public List<FairBattleChooseCardItem> GetDequeueChooseList() => m_DequeueChooseList;

    public bool IsFreePet(int petId) => m_freePetIdList.Contains(petId);

    /// <summary>
    /// Ordered by place, with empty places left out, so a position in the result can differ from
    /// the member's index: places 0 and 2 become positions 0 and 1.
    /// </summary>
    public List<Card> GetTeamCardListFormCard() =>
        [.. m_teamCardList.OrderBy(entry => entry.index).Select(entry => entry.card).OfType<Card>()];

    /// <summary>The pool. It is built once a visit, and then follows the changes of the team.</summary>
    public List<Card> GetFairBattleCardList() => m_allCardList ??= GetAllPetList().ConvertAll(PoolCard);

    public void RemoveCardsfromList(IEnumerable<Card> addList)
    {
        var pool = GetFairBattleCardList();
        foreach (var card in addList)
        {
            // Matches by card id, because the team's card need not be the same object as the
            // pool's.
            if (pool.Find(offered => offered.cardId == card.cardId) is { } taken)
                pool.Remove(taken);
        }
    }

    public void AddCardToList(Card card) => GetFairBattleCardList().Add(card);

    /// <summary>
    /// Compares card ids in list order, with an empty place as null. Ids 5, 7 against 7, 5 count as
    /// a change, and so does a different length.
    /// </summary>
    public bool IsTeamSortChange(List<FairFightFormation> curList) =>
        !curList.Select(entry => entry.card?.cardId).SequenceEqual(m_teamCardList.Select(entry => entry.card?.cardId));

    public void OnHandleCheckCardItem(bool isActive, FairBattleChooseCardItem item)
    {
        // Removing by id first keeps a card from being listed twice, and lets an untick work even
        // when it comes from another item for the same card.
        m_DequeueChooseList.RemoveAll(ticked => ticked.m_cardId == item.m_cardId);
        if (isActive)
            m_DequeueChooseList.Add(item);
    }

    /// <summary>
    /// Builds a card from an id alone. The level is copied from the info reply, so that reply must
    /// have been stored before the pool is built.
    /// </summary>
    private Card PoolCard(int speciesId)
    {
        var card = new Card
        {
            cardId = speciesId,
            level = GetCardLv(),
            star = 1,
        };
        string moves = JxCharacterDataMgr.SpeciesOf(card)?.m_recommendSkill ?? "";
        card.skills.AddRange(TableText.Numbers(moves).Select(id => new Skill { skillId = id }));
        return card;
    }

    private void NetworkProc(RspMsgCntx msgCntx)
    {
        switch (msgCntx.msgType)
        {
            case E_FairBattle_253001 when msgCntx.Accept(out FairFightInfoSC info):
                TakeInfo(info);
                break;
            case E_FairBattle_253002 when msgCntx.Accept(out FairFightTasksSC rewards):
                // An empty list in the reply leaves the stored one in place, so a reply that
                // carries only one of the two does not wipe the other.
                if (rewards.tasks.Count > 0)
                    m_dailyRewardsList = rewards.tasks;
                if (rewards.rewardStates.Count > 0)
                    m_rankRewardsList = rewards.rewardStates;
                Announce(FairBattleEventType.UpdateRewardShowPanel);
                break;
            // A claim's reply changes no stored list; tasks and reward states are replaced only by
            // the case above.
            case E_FairBattle_253003 or E_FairBattle_253004:
                msgCntx.Accept();
                break;
            case E_FairBattle_253005 when msgCntx.Accept(out FairFightUpdateFormationSC changed):
                TakeTeam(changed);
                break;
            case E_FairBattle_253006 when msgCntx.Accept(out FairFightChangeSkillSC taught):
                // The adjustment window listens for UpdateAdjustTeam and looks up its member
                // again, while the league's screen does nothing on it.
                m_teamCardList = taught.formations;
                Announce(FairBattleEventType.UpdateAdjustTeam);
                break;
        }
    }

    private void TakeInfo(FairFightInfoSC info)
    {
        m_fairFightInfoSc = info;
        if (m_isFirstEnter)
        {
            (m_isFirstEnter, m_curRank, m_allPetLevel) = (false, info.rank, info.cardLv);
            (m_freePetIdList, m_teamCardList, m_allCardList) = (info.freeCardIds, info.fightCards, null);
            // Free creatures that are already in the team are left out of the pool. With free ids
            // 4 and 9, and 4 in the team, only 9 is added. The team must be stored before this, as
            // it is read here.
            m_allPetIdList =
            [
                .. info.cardIds,
                .. info.freeCardIds.Except(GetTeamCardListFormCard().Select(card => card.cardId)),
            ];
            if (!info.isOpen)
                JxQueryWindow.Tell("LEAGUE_NAME", Localization.Get("LEAGUE_CLOSED"));
        }
        // On the first reply the rank has just been stored above, so entering the league announces
        // no change. Later, m_curRank must still hold the old rank here, since both are broadcast.
        if (CurRank != info.rank)
            Messenger.Broadcast(JxMacro.E_FairBattleRankChange, CurRank, info.rank);
        m_curRank = info.rank;
        Announce(FairBattleEventType.InitMainPanel);
    }

    private void TakeTeam(FairFightUpdateFormationSC changed)
    {
        // The old team is read before it is replaced. Its members return to the pool, then the new
        // members leave it, so a card that stays ends up outside the pool: from 1, 2 to 2, 3, the
        // pool gains 1 and 2, then loses 2 and 3.
        var before = GetTeamCardListFormCard();
        m_teamCardList = changed.formation;
        before.ForEach(card => AddCardToList(PoolCard(card.cardId)));
        RemoveCardsfromList(GetTeamCardListFormCard());
        Announce(FairBattleEventType.UpdateTeam);
        // A mere change of order leaves the same cards in the pool, so its list need not be
        // redrawn.
        if (!changed.isChangeOrder)
            Announce(FairBattleEventType.UpdateRightPanel);
    }

    [ForgetsPlayer]
    private static void ForgetPlayer()
    {
        GetInstance().Close();
        GetInstance().Release();
    }
}
