/*
 * Sells a chain of gifts that open one after another. OnStart asks for the offer, and each
 * accepted reply stores it, works out how far the player has bought, redraws the cards and centres
 * the page with the next gift. Pages and cards are built on the first reply alone; later replies
 * refill them. Arrow buttons and swipes both end in ShowArrows, which keeps the current page and
 * the arrows in step. A routine writes the time left each frame.
 */
namespace Fernreach.Client.Economy.Gifts;

/// <summary>The week's mystic gifts, three to a page. Only the next one can be bought, and those after it stay wrapped.</summary>
public class JxMysticgGift : JxUIWindow
{
    private const int PacksPerPage = 3;
    private const int Bought = 1;

    /// <summary>The gifts have pictures of their own up to this one.</summary>
    private const int LastPicture = 5;

    private static readonly string[] m_bannerName = ["MysticgGift_bg1", "MysticgGift_bg2", "MysticgGift_bg3"];

    [Bound]
    public Label m_time = null!;

    [Bound]
    public Label m_des = null!;

    [Bound]
    public SceneObject m_closeUI = null!;

    [Bound]
    public Picture m_bigbd = null!;

    [Bound]
    public Picture m_bgTitle = null!;

    [Bound]
    public SceneObject m_PaginationClone = null!;

    [Bound]
    public CenterOnChild m_Center = null!;

    [Bound]
    public Button m_PreviousPage = null!;

    [Bound]
    public Button m_NextPage = null!;

    /// <summary>
    /// The pages in order from 0. While SetLocalUI builds, the count doubles as the index of the
    /// page being made.
    /// </summary>
    private readonly List<SceneObject> paginationList = [];

    /// <summary>The cards, by their place from 1.</summary>
    private readonly Dictionary<int, GiftPackCard> m_DicObjIcon1 = [];
    private SecretGiftSC m_giftInfo = new();
    /// <summary>
    /// True until the first accepted reply. SetLocalUI appends pages and cards, so a second run
    /// would double them.
    /// </summary>
    private bool m_firsrGoGame = true;

    /// <summary>The place of the last gift that was bought; 0 for none.</summary>
    private int m_upBuyIdex;
    private int m_pagesNum;
    /// <summary>
    /// The end of the offer in seconds on the real clock, from a surplusTime in milliseconds. It is
    /// 0 before the first reply, so the timer shows zeros until then.
    /// </summary>
    private float _endsAt;

    private int m_pagination => paginationList.Count;

    private List<SecretGiftAwardItem> Packs => m_giftInfo.secretGiftInfo?.awards ?? [];

    public static void Creat() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_MYSTICG_GIFT);

    protected override void OnCreate()
    {
        m_bigbd.Texture = JxFileUtils.CreateTextureFromFile(m_bannerName[0]);
        m_bgTitle.Texture = JxFileUtils.CreateTextureFromFile(m_bannerName[1]);
        m_PreviousPage.OnClick(OnClickPreviouPage);
        m_NextPage.OnClick(OnClickNextPage);
        m_closeUI.OnClick(OnCloseUIBtn);
        // Keeps m_pagesNum right when the centred page changes without a button, so the next press
        // on an arrow starts from the page in view.
        m_Center.Centered = page => ShowArrows(paginationList.IndexOf(page));
        this.WhileAlive.AddReplies(OnMysticgGiftResp);
    }

    protected override void OnEnable() => StartRoutine(TimeGo);

    protected override void OnStart() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_MYSTICG_GIFT_7161);

    /// <summary>
    /// Starts the payment only. The card turns to bought when a later E_MYSTICG_GIFT_7161 reply
    /// says so.
    /// </summary>
    private static void OnBuyBtn(SecretGiftAwardItem pack) =>
        JxSdkMgr.GetOrderId(pack.goodsId, pack.goodsPrice, pack.goodsName, false);

    private void OnMysticgGiftResp(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_MYSTICG_GIFT_7161 || !msg.Accept(out SecretGiftSC offer))
            return;
        (m_giftInfo, _endsAt) = (offer, Clock.RealTime + offer.surplusTime / 1000f);
        // FindLastIndex counts from 0 and gives -1 for no match, so adding 1 yields a place, or 0
        // for none. With gifts 1 to 4 bought it finds index 3, the place is 4, and gift 5 is on
        // sale.
        m_upBuyIdex = Packs.FindLastIndex(pack => pack.isHave == Bought) + 1;
        if (m_firsrGoGame)
            SetLocalUI();
        m_firsrGoGame = false;
        SetWebUI();
        // Place 4 gives 4 / 3 = 1, the second page, which holds gift 5. With 6 of 6 bought, 6 / 3
        // = 2 lies past the end and is held to 1. With no pages the index is -1, which
        // OnSlideCenter ignores.
        OnSlideCenter(Math.Min(m_upBuyIdex / PacksPerPage, m_pagination - 1));
    }

    private void SetLocalUI()
    {
        m_des.Text = m_giftInfo.secretGiftInfo?.activityDesc;
        foreach (var packs in Packs.Chunk(PacksPerPage))
        {
            var page = m_PaginationClone.ShowCopy(m_Center.Object, $"{m_pagination}");
            var grid = page.Child<Grid>("Grid");
            // The page is not in the list yet, so m_pagination is its own index: the first sits at
            // 0, the second three cells along. Adding it earlier would shift them all by one page.
            page.LocalPosition = new(grid.CellWidth * PacksPerPage * m_pagination, 0, 0);
            paginationList.Add(page);
            foreach (var _ in packs)
                m_DicObjIcon1[m_DicObjIcon1.Count + 1] = ResourceMgr.CreateUiPrefab<GiftPackCard>(
                    "JxMysticgGiftSan",
                    grid.Object
                );
            grid.Arrange();
        }
        m_PreviousPage.SetActive(m_pagination > 1);
        m_NextPage.SetActive(m_pagination > 1);
    }

    private void SetWebUI()
    {
        // Cards and gifts are paired by order, up to the end of the shorter list. With 4 bought,
        // places 1 to 4 show as bought, 5 can be bought and 6 onwards are wrapped.
        foreach (var ((place, card), pack) in m_DicObjIcon1.Zip(Packs))
        {
            if (place > m_upBuyIdex + 1)
                card.Wrap(m_bannerName[2]);
            else
                card.Show(
                    pack.goodsName,
                    $"MysticgGift_bg_{(place <= LastPicture ? place : 1)}",
                    pack.dropItem,
                    pack.goodsPrice,
                    place <= m_upBuyIdex,
                    () => OnBuyBtn(pack)
                );
        }
    }

    private void OnClickPreviouPage() => OnSlideCenter(m_pagesNum - 1);

    private void OnClickNextPage() => OnSlideCenter(m_pagesNum + 1);

    private void OnSlideCenter(int pagNum)
    {
        // An index outside the list, -1 included, gives null and the page stays, so callers need
        // no range check.
        if (paginationList.ElementAtOrDefault(pagNum) is not { } page)
            return;
        m_Center.CenterOn(page);
        ShowArrows(pagNum);
    }

    private void ShowArrows(int page) =>
        (m_pagesNum, m_PreviousPage.Interactable, m_NextPage.Interactable) = (page, page > 0, page < m_pagination - 1);

    private IEnumerator TimeGo()
    {
        // Reads _endsAt anew each frame, so a fresh reply corrects the countdown without a
        // restart.
        while (true)
        {
            float left = _endsAt - Clock.RealTime;
            m_time.Text =
                left > 0
                    ? Countdown.InDays("SEVEN_LEAVE_TIME_TIP", left)
                    : Localization.Format("ACTIVITY_TITLE_771", "00", "00", "00");
            yield return null;
        }
    }

    private void OnCloseUIBtn()
    {
        JxCheckActivityPanelMgr.GetInstance().OpenNextActivityPanel();
        CloseThisWindow();
    }
}
