/*
 * Shows a list of published entries by page and rank, with its state taken from the server's
 * replies. Enabling it subscribes to replies and asks for page 1 of rank 0; the arrows and the
 * drop-down only send further requests. NetworkProc passes an accepted list to SetData, which
 * stores the page, page count and rank and rebuilds the cells. The next page turn or filter choice
 * is checked against those stored values.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>The creatures that players have published, a page at a time.</summary>
public sealed class JxPetHatchRightContent : Component
{
    private const int PageSize = 12;

    private static readonly (string Key, int Rank)[] Filters =
    [
        ("COMMON", 2),
        ("RARE", 3),
        ("RARITY", 4),
        ("HIGHEST", 5),
        ("GOD_PET", 6),
        ("NG_Pet_Decompose_AllType", 0),
    ];

    [Bound]
    private Label m_pageLabel = null!;

    [Bound]
    private Button m_previous = null!,
        m_next = null!;

    [Bound]
    private DropDown m_rankButton = null!;

    [Bound]
    private SceneObject m_pages = null!,
        m_none = null!;

    private JxPetHatchMatchContent? m_MatchContent;
    private int m_MaxPage;
    private int m_CurrentPage;
    private int m_Rare;

    public static void ShowCheckPet(PetHatchInfo info) =>
        WindowPopupBase.F_Create<JxOneHatchPetInfoPanel>(new WP_PetInfoPanelData { m_Info = info });

    public static void RequestData(int pageNum, int rare) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_PET_HATCH_1470,
            new GetHatchInfoCS { pageNum = pageNum, petRank = rare }
        );

    public void SetData(List<PetHatchInfo> infos, int MaxPage, int currentPage, int rare)
    {
        (m_MaxPage, m_CurrentPage, m_Rare) = (MaxPage, currentPage, rare);
        // m_Rare is stored before this, so if setting the index raises Changed, RefreshInfoByRare
        // finds the rank unchanged and sends nothing. Rank 3, for example, selects index 1.
        m_rankButton.Index = Array.FindIndex(Filters, filter => filter.Rank == rare);
        m_pageLabel.Text = $"{currentPage}/{MaxPage}";
        (m_previous.Interactable, m_next.Interactable) = (currentPage > 1, currentPage < MaxPage);
        RefreshList(infos);
    }

    protected override void OnCreate()
    {
        m_rankButton.Items = [.. Filters.Select(filter => Localization.Get(filter.Key))];
        // The last filter has rank 0, which matches the first request in OnEnable. It is chosen
        // before Changed is hooked up, so this choice sends no request.
        m_rankButton.Index = Filters.Length - 1;
        m_rankButton.Changed = _ => RefreshInfoByRare(Filters[m_rankButton.Index].Rank);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc);
        RequestData(1, 0);
    }

    /// <summary>Empty cells fill the page up.</summary>
    private void RefreshList(List<PetHatchInfo> infos)
    {
        m_none.SetActive(infos.Count == 0);
        m_MatchContent?.Object.DestroyNow();
        // A page that has entries gets PageSize cells: with 5 entries, indexes 5 to 11 become
        // placeholders.
        m_MatchContent =
            infos.Count == 0
                ? null
                : JxPetHatchMatchContent.Create(
                    m_pages,
                    [.. Enumerable.Range(0, PageSize).Select(index => infos.ElementAtOrDefault(index) ?? new())]
                );
    }

    private void OnClickLeftButton() => TurnPage(-1);

    private void OnClickRightButton() => TurnPage(1);

    private void RefreshInfoByRare(int rare)
    {
        // A new rank starts at page 1, because the current page number belongs to the old filter.
        if (rare != m_Rare)
            RequestData(1, rare);
    }

    private void TurnPage(int by)
    {
        // On page 1 of 3, a step of -1 gives 0 and is refused, while +1 requests page 2. Before
        // the first reply both fields are 0, so +1 gives 1, which is above the maximum, and
        // nothing is sent.
        if (m_CurrentPage + by is >= 1 and var page && page <= m_MaxPage)
            RequestData(page, m_Rare);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // A reply without pages leaves the current list standing. Entries of several pages are
        // joined, but the page numbers come from the first.
        if (
            msg.msgType == ProtocolId.E_PET_HATCH_1470
            && msg.Accept(out GetHatchInfoSC list)
            && list.pageInfo is [var first, ..]
        )
            SetData(
                [.. list.pageInfo.SelectMany(page => page.hatchCards).Select(PetHatchInfo.Of)],
                first.pageTotalNum,
                first.pageNum,
                list.petRank
            );
    }
}
