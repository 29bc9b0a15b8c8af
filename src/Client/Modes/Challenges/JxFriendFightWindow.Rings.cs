/*
 * Fetches the open rings page by page and keeps their rows up to date. TurnTo records the page and
 * sends the request; the reply reaches NetworkProc, which refills the rows and redraws the page
 * controls, while update messages touch single rows. A row counts as taken while its object is
 * active and as spare while it is hidden, so filling, searching and counting all go through
 * IsShown. NetworkProc also handles the replies to entering, quick joining and searching for a
 * ring.
 */
using static Fernreach.Client.Modes.Challenges.JxArenaHandleWindow;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Challenges;

// One page of rings. Its rows are hidden and used again.
public sealed partial class JxFriendFightWindow
{
    /// <summary>
    /// An opened ring may get a new row, a changed one only updates a row that is already shown,
    /// and any other state hides the row.
    /// </summary>
    private const int RingOpened = 1,
        RingChanged = 2;

    private readonly List<JxFriendFightItem> m_ArenaFightItemList = [];

    [Bound]
    private Grid m_ringGrid = null!;

    [Bound]
    private Label m_pageLabel = null!,
        m_refreshLabel = null!;

    [Bound]
    private Button m_refreshBtn = null!,
        m_previous = null!,
        m_next = null!;

    [Bound]
    private SceneObject m_noRing = null!;

    /// <summary>
    /// Pages count from 1. m_MaxPage is the number of rows on a page, not of pages, and the
    /// server's perPageNum replaces it.
    /// </summary>
    private int m_CurrentPage = 1,
        m_TotalPage = 1,
        m_MaxPage = 15;

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // With no rings at all the total is still 1, so the label reads 1/1. If the player is
            // on page 4 and the total has dropped to 3, TurnTo(3) asks again and the label shows
            // 3/3 at once.
            case E_GET_RING_LIST_INFO_5250 when msg.Accept(out RingListInfoSC page):
                (m_TotalPage, m_MaxPage) = (Math.Max(page.totalPage, 1), page.perPageNum);
                InitRingFight(page.rings);
                // The last rings of this page have closed.
                if (m_CurrentPage > m_TotalPage)
                    TurnTo(m_TotalPage);
                ShowPage();
                break;
            case E_RING_UPDATE_5258 when msg.Accept(out RingListInfoSC changes):
                UpdateRingFightItemData(changes.rings);
                break;
            // The window has come back, and asked for its page, before the player was out of their room.
            case E_QUIT_RING_5253 when msg.Ok:
                TurnTo(m_CurrentPage);
                break;
            case E_CHALLENGE_RING_5254 when msg.Accept(out ChallengeRingSC entry):
                JxWaitingWindow.ShowWaitingWindow(entry.time);
                break;
            case E_QUICK_ENTER_RING_5255 when msg.Accept(out QuickJoinRingSC joined):
                JxWaitingWindow.ShowWaitingWindow(joined.time);
                break;
            case E_SRARCH_RING_5256 when msg.Accept(out SearchRingSC found):
                JxFriendFightItem.Enter(found.ringId, found.requiredPassword);
                break;
        }
    }

    private void ShowPage()
    {
        m_pageLabel.Text = $"{m_CurrentPage}/{m_TotalPage}";
        (m_previous.Interactable, m_next.Interactable) = (m_CurrentPage > 1, m_CurrentPage < m_TotalPage);
    }

    private void TurnTo(int page)
    {
        // With three pages, 0 and 4 are dropped without a request. The current page is let through
        // whatever the total, so that a refresh can ask for it again.
        if (page >= 1 && (page <= m_TotalPage || page == m_CurrentPage))
            JxInteractionDataMgr.SendGetRingListMessage(m_CurrentPage = page);
    }

    private void InitRingFight(List<Ring> rings)
    {
        // Hiding all rows first turns them into spares for the new page: with 15 rows and 8 rings,
        // 8 are filled again and 7 stay hidden.
        m_ArenaFightItemList.ForEach(RemoveRingFight);
        rings.ForEach(CreateRingFightItem);
        ArrangeRings();
    }

    private void UpdateRingFightItemData(List<Ring> rings)
    {
        foreach (var ring in rings)
        {
            // A ring without a row is added only if it has just opened and the page has room. News
            // of rings that are not on show is otherwise ignored.
            if (ContainsRing(ring.ringId) is not { } row)
            {
                if (ring.stat == RingOpened && m_ArenaFightItemList.Count(IsShown) < m_MaxPage)
                    CreateRingFightItem(ring);
            }
            else if (ring.stat is RingOpened or RingChanged)
                row.ShowOrUpdateRingFight(ring);
            else
                RemoveRingFight(row);
        }
        ArrangeRings();
    }

    private static bool IsShown(JxFriendFightItem row) => row.Object.IsActive;

    private static void RemoveRingFight(JxFriendFightItem row) => row.SetActive(false);

    /// <summary>
    /// Looks at shown rows only, since RemoveRingFight hides a row without telling it to forget its
    /// ring.
    /// </summary>
    private JxFriendFightItem? ContainsRing(int ringId) =>
        m_ArenaFightItemList.Find(row => IsShown(row) && row.IsContains(ringId));

    private void CreateRingFightItem(Ring ring)
    {
        if (m_ArenaFightItemList.Find(row => !IsShown(row)) is { } spare)
            spare.ShowOrUpdateRingFight(ring);
        else
            m_ArenaFightItemList.Add(JxFriendFightItem.CreateArenaFight(m_ringGrid.Object, ring));
    }

    private void ArrangeRings()
    {
        m_noRing.SetActive(!m_ArenaFightItemList.Exists(IsShown));
        m_ringGrid.Arrange();
    }

    private void OnClickPrevPageBtn() => TurnTo(m_CurrentPage - 1);

    private void OnClickNextPageBtn() => TurnTo(m_CurrentPage + 1);

    private void OnClickCreateFight() => JxArenaHandleWindow.Create(HandleType.Create, 0, false);

    private void OnClickSearchFight() => JxArenaHandleWindow.Create(HandleType.Search, 0, false);

    private void OnClickQuickEnter()
    {
        if (m_ArenaFightItemList.Count > 0)
            JxInteractionDataMgr.SendQuickJoinMessage();
        else
            JxPopupWindow.ShowText("NO_RING_ITEM");
    }

    private void OnClickRefreshBtn()
    {
        TurnTo(m_CurrentPage);
        SetRefreshState(false);
    }

    /// <summary>
    /// Either way the label is cleared and a running cooldown stopped, so two never count at once.
    /// RefreshTime ends by calling this with true.
    /// </summary>
    private void SetRefreshState(bool isEnable)
    {
        (m_refreshBtn.Interactable, m_refreshLabel.Text) = (isEnable, "");
        StopRoutine(RefreshTime);
        if (!isEnable)
            StartRoutine(RefreshTime);
    }

    /// <summary>
    /// The length in seconds comes from a localized text. A value of 3 shows 3, 2 and 1 before the
    /// button unlocks; zero or less unlocks it straight away.
    /// </summary>
    private IEnumerator RefreshTime()
    {
        for (int left = JxUtils.ParseInt(Localization.Get("REFRESH_TIME")); left > 0; left--)
        {
            m_refreshLabel.Text = Localization.Format("REFRESH_COOLING", left);
            yield return Wait.Seconds(1);
        }
        SetRefreshState(true);
    }
}
