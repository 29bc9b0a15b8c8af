/*
 * Lists the creatures that are free to be given up, lets the player mark some and sends the marked
 * ids to the server. Draw rebuilds m_cardInfoList from the store, while m_checkPetIdList keeps the
 * marks across rebuilds and sorting; each CardInfo carries a copy of its mark for the slot to
 * show. ExchangeBtnListen collects warnings and leads, directly or through a question, to
 * ExchangeHandle. Nothing leaves the store until the window has accepted the reply and calls
 * FinishExchange.
 */
namespace Fernreach.Client.Creatures.Talents;

/// <summary>Gives up spare creatures for the items that talents cost.</summary>
public class JxPetExchangePanel : Component
{
    private const int Columns = 7,
        Rows = 5,
        CellWidth = 106,
        CellHeight = 98,
        SortDepth = 101;

    /// <summary>Creatures of this rarity and above are only given up after a question.</summary>
    private const int Precious = 5;

    [Bound]
    public SceneObject m_parentNode = null!,
        m_exchangeItem = null!,
        m_sortNode = null!,
        m_emptyState = null!;

    [Bound]
    public Grid m_previewNode = null!;
    /// <summary>
    /// The ids that the request will carry, in the order of marking and without duplicates.
    /// </summary>
    private readonly List<long> m_checkPetIdList = [];
    private List<CardInfo> m_cardInfoList = [];
    private CellGrid m_endlessView = null!;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    public bool IsCheckCardSerdId(long cardSerdId) => m_checkPetIdList.Contains(cardSerdId);

    public void CheckHandle(long cardInfoId, bool isCheck)
    {
        // Does nothing when the creature is no longer listed.
        m_cardInfoList.Find(entry => entry.m_cardInfo.id == cardInfoId)?.m_isCheck = isCheck;
        // Removing before adding keeps an id from being listed twice when the same mark is
        // reported again.
        m_checkPetIdList.Remove(cardInfoId);
        if (isCheck)
            m_checkPetIdList.Add(cardInfoId);
    }

    public void FinishExchange()
    {
        // The store and the list must drop the creatures before the ids are cleared, since the ids
        // say which ones to remove from the store.
        m_checkPetIdList.ForEach(Store.RemovePbCard);
        m_cardInfoList.RemoveAll(entry => entry.m_isCheck);
        m_checkPetIdList.Clear();
        LoadItem();
    }

    protected override void OnStart()
    {
        // Comes before DrawFromStores because Draw ends in LoadItem, which uses the grid without a
        // null check.
        m_endlessView = new(m_parentNode, Columns, Rows, CellWidth, CellHeight, OnItemUpdate);
        this.DrawFromStores(Draw);
        JxUIPopupList.CreateCardListSort(OnSortEvent, m_sortNode, Vector3.Zero, SortDepth, isNeedLevel: true);
        SetItemPreViewSlot();
    }

    private void Draw()
    {
        SetPetList();
        // A marked creature may have left the list, for instance by taking up a duty; its id must
        // go too, or the request would still name it.
        m_checkPetIdList.RemoveAll(id => !m_cardInfoList.Exists(entry => entry.m_cardInfo.id == id));
        LoadItem();
    }

    /// <summary>In the order that the header above the list names.</summary>
    private void SetPetList() =>
        ListCards(
            JxCharacterDataMgr.SortCardListBySortType(
                Preferences.GetInt(JxGlobalConst.CST_CARDS_SORT_TYPE),
                Store.GetCardList("").FindAll(card => CreatureDuties.IsFree(card, CreatureUse.Exchange)),
                false
            )
        );

    /// <summary>
    /// Takes each mark from the id list, so new entries for the same creatures keep their marks.
    /// </summary>
    private void ListCards(List<Card> cards) =>
        m_cardInfoList = cards.ConvertAll(card => new CardInfo
        {
            m_cardInfo = card,
            m_isCheck = IsCheckCardSerdId(card.id),
        });

    private void SetItemPreViewSlot()
    {
        // The item ids come from a localized text, separated by commas: "3,8" would give two
        // slots. The amount of 0 is hidden, as only the kinds of item are shown.
        foreach (var itemId in Localization.Get("POTENCY_ITEM_ID").Split(','))
            JxUIItemRewardSlot.Create(JxUtils.ParseInt(itemId), 0, m_previewNode.Object, hideAmountTxt: true);
        m_previewNode.Arrange();
    }

    private void LoadItem()
    {
        m_endlessView.Redraw(m_cardInfoList.Count);
        m_emptyState.SetActive(m_cardInfoList.Count == 0);
    }

    private SceneObject OnItemUpdate(SceneObject row, int index)
    {
        var entry = m_exchangeItem.CopyUnder(row, $"Spare{index}");
        entry.Require<JxPetExchangeAddSlot>().Create(m_cardInfoList[index]);
        return entry;
    }

    private void OnSortEvent(int type)
    {
        // Saved so that the next Draw, which reads this preference, keeps the chosen order.
        Preferences.SetInt(JxGlobalConst.CST_CARDS_SORT_TYPE, type);
        SortAndShow(type);
    }

    /// <summary>
    /// Sorts the creatures already listed and does not ask the store again.
    /// </summary>
    private void SortAndShow(int sortType)
    {
        ListCards(
            JxCharacterDataMgr.SortCardListBySortType(
                sortType,
                m_cardInfoList.ConvertAll(entry => entry.m_cardInfo),
                false
            )
        );
        LoadItem();
    }

    private void RuleBtnListen() =>
        JxQuestTipsWindow.ShowQuestTipsWindow(
            Localization.Get("PET_EXCHANGE_RULE1"),
            Localization.Get("PET_EXCHANGE_RULE2")
        );

    private void ExchangeBtnListen()
    {
        if (m_checkPetIdList.Count == 0)
        {
            JxPopupWindow.ShowText("PET_EXCHANGE1");
            return;
        }
        // OfType leaves out the nulls of ids for which the store has no creature.
        List<Card> leaving = [.. m_checkPetIdList.Select(Store.GetPbCard).OfType<Card>()];
        var warnings = Farewells.Warnings(leaving);
        if (leaving.Exists(JxCharacterDataMgr.IsImprMat))
            warnings.Add(Localization.Get("POTENCY_NO_BOOK"));
        // Rarity 5 adds the warning and 4 does not; a missing species row gives null, which
        // compares as false.
        if (m_checkPetIdList.Exists(id => Store.GetLocalCharacter(id)?.m_rare >= Precious))
            warnings.Add(Localization.Get("NG_Pet_Decompose_Tips_1"));
        if (warnings.Count == 0)
            ExchangeHandle();
        else
            JxQueryWindow.Ask(
                "POTENCY_HAND_IN",
                string.Join('\n', [.. warnings, Localization.Get("PET_EXCHANGE_RULE3")]),
                ExchangeHandle
            );
    }

    /// <summary>
    /// The marks stay in place after sending, so they are still there if the reply is not accepted.
    /// </summary>
    private void ExchangeHandle()
    {
        TalentPetExchangeCS request = new();
        request.usingCardPIds.AddRange(m_checkPetIdList);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_EXCHANGE_220031, request);
    }

    /// <summary>A listed creature and its mark, which outlives the entry that shows it.</summary>
    public sealed class CardInfo
    {
        public required Card m_cardInfo;
        public bool m_isCheck;
    }
}
