/*
 * Sells goods for points in two sets: the pages of the regular shop, and limited offers with a
 * countdown. Both lead to ShowDetails, which fills one details panel and hands it the purchase to
 * run; _isOfferShown and m_showItemId together say what is chosen. A reply with new goods or
 * offers replaces its list, redraws the cards and calls KeepChoice. Purchases pass through
 * AskToPay before a request is sent.
 */
namespace Fernreach.Client.Economy.Lottery;

// The score shop and its limited offers.
public partial class JxLightTempleRun
{
    private const int CardsPerPage = 6;
    private const int ShopPageWidth = 790;

    /// <summary>Holds the pages of the shop.</summary>
    [Bound]
    public CenterOnChild m_Centring = null!;

    [Bound]
    public Grid m_pageDots = null!;

    [Bound]
    public List<ScoreShopCard> m_offerCards = [];

    [Bound]
    public Label m_offerTime = null!;

    [Bound]
    public JxRiskerItemAttr m_JxRiskerItemAttr = null!;

    private List<ShopItem> m_EggsShopItems = [];
    private List<ShopItem> m_EggsShopXgItems = [];
    private int m_shopNum;
    /// <summary>
    /// Names the current round of offers. BuyItems1 compares it to notice that the round has
    /// changed.
    /// </summary>
    private int m_shopId;
    private int m_showItemId;
    private bool _isOfferShown;
    private ScoreShopCard? _selected;
    /// <summary>
    /// A moment on Clock.RealTime, in seconds. The server sends only the time left, so TakeOffers
    /// works it out.
    /// </summary>
    private float _offersEnd;

    /// <summary>Milliseconds until the offers end.</summary>
    private long m_shopTime => (long)((_offersEnd - Clock.RealTime) * 1000);

    private int Quantity => m_JxRiskerItemAttr.m_stepper.Count;

    private ShopItem? ShownOffer => m_EggsShopXgItems.Find(offer => offer.id == m_showItemId);

    /// <summary>
    /// The price is a function so that it can be read afresh. The callers return null from it once
    /// the goods can no longer be bought.
    /// </summary>
    private static void AskToPay(Func<int?> points, string goods, Callback buy) =>
        JxQueryWindow.AskToPay(
            "SHOP_BUY",
            points,
            price => Localization.Format("ACTIVITY_TITLE_699", price, goods),
            _ => buy()
        );

    private void ShowShop(List<ShopItem> items)
    {
        m_EggsShopItems = items;
        // The new cards must exist before KeepChoice searches them.
        this.KeepPlaces(ListGoods);
        KeepChoice();
    }

    private void ListGoods()
    {
        m_Centring.Object.DestroyChildren();
        m_pageDots.Object.DestroyChildren();
        var pages = m_EggsShopItems.Chunk(CardsPerPage).ToList();
        m_shopNum = pages.Count;
        // For example, 13 goods make 3 pages at x = 0, 790 and 1580, the last with a single card.
        foreach (var (number, entries) in pages.Index())
        {
            var page = JxUISystem.Instance.GetResourcesObj("JxLightTempleShopIcon2", m_Centring.Object)!;
            (page.Name, page.LocalPosition) = ($"{number + 1}", new(number * ShopPageWidth, 0, 0));
            foreach (var (place, entry) in entries.Index())
            {
                var card = ResourceMgr.CreateUiPrefab<ScoreShopCard>(
                    "JxLightTempleShopIcon",
                    page.Child($"Pos{place + 1}")
                );
                card.Show(entry);
                card.OnClick(() => OnClickItemBtn(card));
            }
            var dot = JxUISystem.Instance.GetResourcesObj("JxLightTempleShopIcon3", m_pageDots.Object)!;
            // The dot shares its page's name, counted from 1; OnUpdate matches the two by it.
            dot.Name = page.Name;
            dot.OnClick(() => m_Centring.CenterOn(page));
        }
        m_pageDots.Arrange();
    }

    /// <summary>What the player has chosen stays so, as it now stands, while it is on sale.</summary>
    private void KeepChoice()
    {
        // An offer is sought only if one was chosen last, so a regular good with the same id is
        // not mistaken for it. If the choice has gone, the first regular good takes its place;
        // with no goods either, the details stay as they are.
        if (_isOfferShown && m_offerCards.Find(IsChosen) is { } offer)
            OnClickXgItemBtn(offer);
        else if (m_Centring.GetAllInChildren<ScoreShopCard>(includeInactive: true) is [var first, ..] goods)
            OnClickItemBtn((_isOfferShown ? null : goods.Find(IsChosen)) ?? first);

        bool IsChosen(ScoreShopCard card) => card.Entry.id == m_showItemId;
    }

    protected override void OnUpdate()
    {
        // Until a page is centred, the first one counts as current.
        for (int page = 1; page <= m_shopNum; page++)
            m_pageDots
                .Object.Find($"{page}/Select")
                ?.SetActive((m_Centring.Current.OrNull()?.Name ?? "1") == $"{page}");
    }

    private void TakeOffers(GashaponScoreLimitShopSC shop)
    {
        // Offers beyond the number of cards are left out. The time left is in milliseconds: 90000
        // puts the end 90 seconds from now.
        m_EggsShopXgItems = [.. shop.items.Take(m_offerCards.Count)];
        (_offersEnd, m_shopId) = (Clock.RealTime + shop.residueTime / 1000f, shop.shopId);
        // OnEnable starts this routine too, so it is stopped first to keep a single countdown
        // running.
        StopRoutine(Runing3);
        StartRoutine(Runing3);
        ShowOffers();
        KeepChoice();
    }

    private void ShowOffers()
    {
        foreach (var (card, offer) in m_offerCards.Zip(m_EggsShopXgItems))
        {
            card.SetActive(true);
            card.Show(offer);
            card.OnClick(() => OnClickXgItemBtn(card));
        }
    }

    private IEnumerator Runing3()
    {
        while (true)
        {
            // Worked out from the fixed end each time, so late ticks do not add up to an error.
            m_offerTime.Text = Countdown.Format((int)(m_shopTime / 1000));
            yield return Wait.Seconds(1);
        }
    }

    private void OnClickItemBtn(ScoreShopCard card)
    {
        _isOfferShown = false;
        ShowDetails(card, BuyItems2);
    }

    private void OnClickXgItemBtn(ScoreShopCard card)
    {
        _isOfferShown = true;
        ShowDetails(card, BuyItems1);
        // An offer is bought one at a time: GoToBuyItems1 sends a num of 1.
        m_JxRiskerItemAttr.BuyNubOption.SetActive(false);
    }

    private void ShowDetails(ScoreShopCard card, Callback buy)
    {
        // The old card may have been destroyed by ListGoods. Clearing its mark before setting the
        // new one keeps the mark when the same card is clicked twice.
        _selected.OrNull()?.m_selected.SetActive(false);
        (_selected, m_showItemId) = (card, card.Entry.id);
        card.m_selected.SetActive(true);
        m_JxRiskerItemAttr.Init(CurShopType.E_SHOP_FRIEND, card.Entry, card.m_icon, buy);
    }

    private void BuyItems2()
    {
        if (m_EggsShopItems.Find(entry => entry.id == m_showItemId) is not { } chosen)
            return;
        // Fixed when the question is asked. The price is still looked up by id: 4 pieces at 30
        // cost 120, and goods that have left the list give null.
        var (id, count) = (m_showItemId, Quantity);
        AskToPay(
            () => m_EggsShopItems.Find(entry => entry.id == id)?.discountPrice * count,
            chosen.GoodsText(count),
            () => GoToBuyItems2(id, count)
        );
    }

    private static void GoToBuyItems2(int id, int count) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_EGGSHOP_MATCH_251002,
            new BuyGashaponScoreShopItemCS { order = id, num = count }
        );

    private void BuyItems1()
    {
        if (ShownOffer is not { } offer)
            return;
        if (offer.gashaponScoreLimit < 1)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_658");
        else if (m_shopTime > 0)
        {
            // New offers may arrive while the question is open. The id then differs and the price
            // turns null, as it does when the time runs out.
            int round = m_shopId;
            AskToPay(
                () => m_shopId == round && m_shopTime > 0 ? offer.discountPrice : null,
                offer.GoodsText(1),
                () => GoToBuyItems1(offer.id, round)
            );
        }
        else
            JxPopupWindow.ShowText("ACTIVITY_TITLE_659");
    }

    private static void GoToBuyItems1(int id, int round) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_EGGSHOP_MATCH_251004,
            new BuyGashaponScoreLimitShopItemCS
            {
                order = id,
                num = 1,
                shopId = round,
            }
        );

    private void CountOfferBought()
    {
        // Counted here, so the cards show the new limit without another request for the offers.
        ShownOffer?.gashaponScoreLimit -= 1;
        ShowOffers();
        Messenger.Broadcast(JxMacro.CST_UPDATE_HAVE_NUM);
    }
}
