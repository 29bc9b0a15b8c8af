/*
 * Plays journeys through shop rows, the currency bar, activity dots, news lines and the offer of a
 * map, and checks what the client shows or holds afterwards. Each test starts its own game from
 * the FirstRoute save and disposes it at the end. Where a message from the server is the cause,
 * the test builds it and hands it to Receive, which broadcasts it inside the game as if it had
 * just come in. The checks look at the screen or read the client's managers through game.Read.
 */
namespace Fernreach.Journeys.Economy.Shops;

/// <summary>The rows, purses and replies that all shops and activities share.</summary>
public sealed class SharedShopJourneys
{
    private const int ReedOrb = 100200001;

    [Fact]
    public void A_material_row_is_chosen_by_a_click_and_offered_by_its_button_even_when_sold_out()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Run(JxRiskerShopWindow.SetCreate)
            .WaitFor("Reed Orb")
            .Run(() =>
            {
                var window = JxRiskerShopWindow.GetInstance()!;
                // The shop's own list has a Reed Orb too. With that list hidden, the row made
                // below is the one that a click by name finds.
                window.m_riskerShopPanel.SetActive(false);
                JxShopItems.Create(
                    new(new() { itemId = ReedOrb, price = 5 }, row => row.SetSelectSate(true)),
                    window.Object
                );
            });

        game.Click("Reed Orb").WaitFor(() => Scene.Find<JxShopItems>()!.SelectBg.IsActive);
        // A click on the row runs its callback, which selects it and opens nothing. The panel that
        // has Cancel comes with BuyButton.
        Assert.False(game.Sees("Cancel"));

        string refusal = game.Wording("BUY_OVER");
        game.Click("BuyButton").Click("ShowAttrPanel/SoldOut").WaitFor(refusal).Click("Cancel").WaitForGone("Cancel");
    }

    [Fact]
    public void A_windows_own_currency_stands_in_for_energy_until_it_is_dismissed()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<Inventory>().Grant(ItemId.E_PVP_BOOK, 4321)
        );
        game.Click("Shop").WaitFor("CurrencyBar/Ap");

        // The flag swaps the energy in the bar for the granted item, whose 4321 pieces are shown
        // grouped.
        game.Run(() => Messenger.Broadcast(JxMacro.CST_SHOW_PVP_CURRENCY, true)).WaitFor("4,321");
        Assert.False(game.Sees("CurrencyBar/Ap"));

        game.Run(() => Messenger.Broadcast(JxMacro.CST_SHOW_PVP_CURRENCY, false)).WaitFor("CurrencyBar/Ap");
        Assert.False(game.Sees("4321"));
    }

    [Fact]
    public void Only_an_open_welfare_activity_with_a_waiting_reward_lights_the_welfare_dot()
    {
        const int Centre = 1,
            Welfare = 2,
            Exchange = 3;
        using var game = Game.Start(PreparedSave.FirstRoute);
        Receive(
            game,
            ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6502,
            new GetActivityListSC
            {
                activityList = { Listed(Centre, 2, 0), Listed(Welfare, 2, 1), Listed(Exchange, 14, 1) },
            }
        );
        GetActivityStateSC states = new();
        // Gives ids 1 to 3 a state before the updates of single activities come.
        states.activityState.AddRange(Enumerable.Range(Centre, 3).Select(id => new ActivityState { activityId = id }));
        Receive(game, ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506, states);

        // The updates add up in one game, so their order counts: Welfare is left closed before
        // Centre is tried, and Exchange, which leaves the dot lit, comes last. Ids 2 and 3 differ
        // in type but share class 1, and both light the dot. Id 1 has Welfare's type 2 but class
        // 0, and does not.
        Assert.Equal(
            [true, false, false, false, true],
            [
                Lights(Welfare, 1),
                Lights(Welfare, 2),
                Lights(Welfare, 1, isOpen: false),
                Lights(Centre, 1),
                Lights(Exchange, 1),
            ]
        );

        static Activity Listed(int id, int type, int page) =>
            new()
            {
                activityId = id,
                activityType = type,
                activityClass = page,
            };

        bool Lights(int id, int award, bool isOpen = true)
        {
            ActivityState state = new()
            {
                activityId = id,
                isOpen = isOpen,
                awardState = { 0, award },
            };
            Receive(
                game,
                ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6503,
                new UpdateActivityStateSC { activityState = state }
            );
            return game.Read(() => JxUISystem.Instance.m_welfareRed);
        }
    }

    [Fact]
    public void The_wheels_news_keep_the_latest_lines()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        GetNoticeSC news = new();
        news.noticeMsgs.AddRange(
            Enumerable.Range(1, 28).Select(n => new NoticeMsg { msgType = 100, msg = $"Wren{n}, won" })
        );

        Receive(game, ProtocolId.E_MARQUEE_CONTENT_MSG_5006, news);

        var lines = game.Read(() => JxUIDataMgr.Instance.m_WheelMesg);
        Assert.Equal((27, "[89FC75]Wren2[-] won"), (lines.Count, lines[0]));
    }

    [Fact]
    public void The_offer_of_a_map_closes_once_the_map_is_owned()
    {
        const int Goods = 1001;
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Run(() => WindowPopupBase.F_Create<JxBuyMapPanel>(new WP_BuyMapData { v_commodityID = Goods }))
            .WaitFor("BuyMapPanel/Buy");

        Receive(game, ProtocolId.E_PLAYEROWNMAPS7012, new UnLockMapGoodsIds { goodsIds = { Goods } });

        game.WaitForGone("BuyMapPanel/Buy");
        Assert.True(game.Read(() => JxPersonalityDataMgr.SharedInstance.IsHasBuyThisMap(Goods)));
    }

    /// <summary>
    /// Sends the same reply under both commands, the global one first, so that a listener to either
    /// gets it.
    /// </summary>
    private static void Receive(Game game, ProtocolId id, object message) =>
        game.Run(() =>
        {
            var reply = new RspMsgCntx(ReplyFrame.Of(id, message));
            Messenger.Broadcast(JxMacro.CST_NETWORK_CMD_GLOBAL, reply);
            Messenger.Broadcast(JxMacro.CST_NETWORK_CMD, reply);
        });
}
