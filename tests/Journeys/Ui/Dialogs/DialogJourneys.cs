/*
 * Tests the small windows that lie above the others: gain lines, questions, passing messages, the
 * waiting overlay and the marquee. Most tests call the client's static window methods inside Run
 * and let game time go by with Pass or Step. They then check what is visible, clickable or placed
 * where. Tests that need no player use a bare Game without signing in, while those about purses or
 * prices start from a save.
 */
namespace Fernreach.Journeys.Ui.Dialogs;

public sealed class DialogJourneys
{
    [Fact]
    public void A_line_about_a_gain_takes_no_clicks_and_is_gone_once_its_window_has_hidden()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() => JxComeResourceWindow.AddTipContent("Gold 5G", (int)ItemId.E_GOLD)).WaitFor("Gold 5G");
        // With their hit boxes off, the line's objects cannot catch a click meant for what lies
        // beneath.
        Assert.True(
            game.Read(() =>
                JxComeResourceWindow.GetInstance()!.Object.GetAllInChildren<HitBox>().All(box => !box.Enabled)
            )
        );
        game.Pass(3);

        Assert.Equal(0, game.Read(() => JxComeResourceWindow.GetInstance()!.m_tipsList.Count));
    }

    [Fact]
    public void A_question_blocks_until_it_is_answered_and_its_callback_may_ask_the_next()
    {
        using var game = new Game();
        // The second question is asked from within the first one's callback, while that one is
        // still closing. It must not be closed along with it.
        game.Run(() =>
            JxQueryWindow.Ask("CONFIRM", "First?", () =>
                JxQueryWindow.Ask("CONFIRM", "Second?", null, () => JxPopupWindow.ShowPopupWindow("Refused"))
            )
        );

        // The click at the corner misses the buttons and must leave the question open, or the
        // Confirm after it would find nothing.
        game.WaitFor("First?")
            .ClickAt(new(20, 20))
            .Click("Confirm")
            .WaitFor("Second?")
            .Click("Cancel")
            .WaitFor("Refused");

        Assert.False(game.Sees("Second?"));
        // A short message lives between 1.2 and 2.6 of game time, the sum of both passes.
        game.Pass(1.2f);
        Assert.True(game.Sees("Refused"));
        Assert.False(game.Pass(1.4f).Sees("Refused"));
    }

    [Fact]
    public void A_long_line_stays_until_it_can_have_been_read()
    {
        using var game = new Game();
        // Twelve times eight characters and eleven spaces make 107. Such a line must still be
        // there after 4 and gone after 8, whereas a short one goes within 2.6.
        string refusal = string.Join(' ', Enumerable.Repeat("Not now.", 12));
        game.Run(() => JxPopupWindow.ShowPopupWindow(refusal)).WaitFor(refusal).Pass(4);

        Assert.True(game.Sees(refusal));
        Assert.False(game.Pass(4).Sees(refusal));
    }

    [Theory]
    [InlineData("They are all healed.")]
    [InlineData("Ivo would like to be your friend. Look under Friends.")]
    public void A_message_spares_the_title_the_buttons_and_the_purses_of_a_window(string message)
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Run(() =>
            {
                JxCharacterWindow.Create();
            })
            .Pass(1)
            .Run(() => JxPopupWindow.ShowPopupWindow(message))
            .Pass(1);

        // Lists the edges from left to right: end of the button, start and end of the message
        // plate, start of the first purse. If sorting changes nothing, as with 100, 250, 700, 820,
        // there is no overlap.
        float[] edges = game.Read(() =>
        {
            var plate = AreaOf<JxPopupWindow>("Plate");
            return new[]
            {
                AreaOf<JxCharacterWindow>("MyComputerBtn").XMax,
                plate.XMin,
                plate.XMax,
                AreaOf<JxCurrencyController>("Ap").XMin,
            };
        });
        Assert.Equal(edges.Order(), edges);

        static Rect AreaOf<T>(string part)
            where T : Component => ScreenQuery.RectOf(Scene.FindAll<T>().First().Object.FindDeep(part)!) ?? default;
    }

    [Fact]
    public void A_message_takes_the_room_of_purses_that_a_window_hides()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Run(() =>
            {
                JxCharacterWindow.Create();
            })
            .Pass(1);
        // The same text needs two lines beside the purses and one when they are hidden. The calls
        // run in this order, so the second message is laid out anew.
        Assert.Equal((2, 1), (Lines(hidden: false), Lines(hidden: true)));

        int Lines(bool hidden) =>
            game.Read(() =>
            {
                Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, hidden);
                JxPopupWindow.ShowPopupWindow("Ivo would like to be your friend. Look under Friends.");
                return JxPopupWindow.m_self!.m_contentLabel.LineCount;
            });
    }

    /// <summary>
    /// The expected words are title, confirming button and cancelling button. Null and an empty
    /// title both give "Notice", while a deed that is given replaces "Confirm".
    /// </summary>
    [Theory]
    [InlineData(null, null, "Notice", "Confirm", "Cancel")]
    [InlineData("", "Walk", "Notice", "Walk", "Cancel")]
    public void What_a_question_is_not_given_has_the_usual_words(string? title, string? deed, params string[] expected)
    {
        using var game = new Game();
        // The form with two buttons comes last, because the cancelling word is looked for only
        // after the loop.
        foreach (bool isOneBtn in (bool[])[true, false])
            game.Run(() => JxQueryWindow.ShowQueryWindow(title, "Go?", deed, null, null, null, isOneBtn))
                .WaitFor("Go?")
                .WaitFor(expected[0])
                .WaitFor(expected[1]);
        Assert.True(game.Sees(expected[2]));
    }

    [Fact]
    public void A_check_box_is_empty_and_in_the_same_place_whenever_a_question_is_asked()
    {
        using var game = new Game();
        var first = Ask();
        // Ticks the box, so the next question would show a tick if the window kept its old state.
        game.Click("CheckBox").WaitFor(() => JxQueryWindow.m_self!.m_Toggle.Value);
        Assert.Equal(first, Ask());
        Assert.False(first.IsTicked);

        (float X, bool IsTicked) Ask() =>
            game.Run(() =>
                    JxQueryWindow.ShowQueryWindow(null, "Go?", null, null, "Always", null, null, null, true, false)
                )
                .WaitFor("Always")
                .Read(() => (JxQueryWindow.m_self!.m_CheckBoxGo.LocalPosition.X, JxQueryWindow.m_self.m_Toggle.Value));
    }

    [Fact]
    public void The_waiting_overlay_blocks_at_once_stays_visible_when_shown_again_and_times_out()
    {
        using var game = new Game();
        float Visibility() => game.Read(() => JxWaitingWindow.m_self!.m_uiPanel.Alpha);
        // The button of the window underneath tells whether the overlay blocks. Straight after
        // showing, the overlay is still fully transparent but already takes the clicks.
        game.Run(() => JxTeamRuleWin.CreateWin())
            .WaitFor("Got it")
            .Run(() => JxWaitingWindow.ShowWaitingWindow(0))
            .Step(1);
        Assert.Equal((0, false), (Visibility(), game.CanClick("Got it")));

        // By now the overlay has become visible. Showing it again must not start from transparent,
        // and with 2 given it has let go after 2.1.
        game.Pass(1).Run(() => JxWaitingWindow.ShowWaitingWindow(2)).Step(1);
        Assert.Equal(1, Visibility());

        Assert.True(game.Pass(2.1f).CanClick("Got it"));
    }

    [Fact]
    public void Announcements_run_in_turn_and_as_often_as_asked()
    {
        using var game = new Game();
        game.Run(() =>
        {
            // The number is how often the text runs, with two special cases: a negative one drops
            // it, and 0 still runs it once.
            JxMarqueeWindow.Create("Twice", 2);
            JxMarqueeWindow.Create("Never", -1);
            JxMarqueeWindow.Create("Once", 0);
        });

        foreach (string text in (string[])["Twice", "Twice", "Once"])
            game.WaitFor(text).WaitForGone(text);

        Assert.Empty(game.Pass(1).VisibleTexts);
        Assert.False(game.Read(() => JxMarqueeWindow.m_self!.m_marqueeBackGround.IsActive));
    }

    [Fact]
    public void A_price_in_crystals_runs_its_follow_up_only_for_a_player_who_can_pay()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        // The largest int is a price nobody here can pay, so confirming leads to the shop question
        // and not to the follow-up. A price of 0 can be paid by anyone.
        game.Run(() => Offer(int.MaxValue))
            .Click("Confirm")
            .WaitFor("You do not have enough crystals. Visit the Crystal Shop?");
        Assert.False(game.Click("Cancel").Sees("Bought"));
        game.Run(() => Offer(0)).Click("Confirm").WaitFor("Bought");

        static void Offer(int price)
        {
            // The follow-up is a shared field, so it is set anew before each offer.
            JxUISystem.Instance.m_BuyGetMoneyBack = () => JxPopupWindow.ShowPopupWindow("Bought");
            JxUISystem.Instance.GetBuyDiamond(price, "Buy another attempt?");
        }
    }
}
