/*
 * Checks the main screen of the city: its drawers and folding rows of buttons, the news cards and
 * messages that compete for room on it, and what a level, a purchase or a dungeon changes in it. A
 * test starts a Game from a prepared save and either clicks as a player would or, inside Game.Run,
 * calls the client's own singletons to bring about a state directly. Results are read from what
 * can be seen or clicked, or from rectangles of ScreenQuery, in which Y grows upwards. Folding and
 * opening take time, so waits and passes precede the checks.
 */
using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.World.City;

public sealed class MainScreenJourneys
{
    [Fact]
    public void Folded_buttons_come_out_at_a_click_and_go_when_one_is_chosen_or_the_player_sets_off()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        game.Click("MoreButton").WaitFor("Auction").Press(Key.Escape).WaitForGone("Auction");
        // Choosing from the drawer opens a window over it. Once that is closed, the drawer must be
        // found folded, which the next line checks.
        game.Click("MoreButton").Click("Handbook").WaitFor("BackButton").Click("BackButton").WaitForGone("BackButton");
        Assert.False(game.Sees("Auction"));
        // Two drawers are opened one after the other, and half a second of walking has to fold
        // whatever is still out.
        game.Click("Offers").WaitFor("Bundles").Click("TodayButton").WaitFor("Events").Hold([Key.S], 0.5f);
        Assert.All(["Bundles", "Events"], button => Assert.False(game.Sees(button)));

        // The same button folds the row and brings it back, so Goals must vanish at the first
        // press and be clickable after the second.
        game.Click("UnfoldBtn").WaitForGone("Goals").Click("UnfoldBtn").Click("Goals").WaitFor("Seven-Day Goals");
        game.Click("CloseButton").Click("Bag").WaitFor("BackpackWindow").Click("BackButton");
        game.Click("PortraitButton").WaitFor("SystemSettingPopupWindow");
    }

    [Fact]
    public void News_and_messages_keep_off_an_open_drawer_and_the_name_of_a_place()
    {
        const string News = "Somebody has hatched a Kilnail";
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        // The running news and the passing message are started together, so that both are on the
        // screen when their places are compared.
        game.Run(() =>
            {
                JxMarqueeWindow.Create(News, 0);
                JxPopupWindow.ShowPopupWindow("A message that is long enough to reach as far as the drawer");
            })
            .WaitFor(News);
        Assert.True(IsMessageBelow("Band"));
        // The open drawer drives the news away, and the message has to move below the drawer's
        // plate instead of the band.
        game.Click("Today").WaitFor("Events").WaitForGone(News);
        Assert.True(IsMessageBelow("Today/Plate"));
        // The news returns once the drawer is closed, so it was held back and not dropped.
        game.Press(Key.Escape).WaitFor(News);

        // The name of a place drives the news away in the same manner, but goes by itself, so no
        // key is pressed before the news is awaited again.
        game.Run(() => JxCheckPointTips.SharedInstance!.ShowTips(FirstRoute)).WaitForGone(News).WaitFor(News);

        // Compares the middle of the message with the lower edge of the card.
        bool IsMessageBelow(string card) =>
            game.Read(() =>
                ScreenQuery.RectOf(JxPopupWindow.m_self!.m_contentLabel.Object)!.Value.Center.Y
                < ScreenQuery.RectOf(Scene.Find(card)!)!.Value.YMin
            );
    }

    [Fact]
    public void The_date_is_that_by_which_the_servers_days_begin()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // The zone is set before the restart, so that the client starts up under it.
        game.Sandbox.Time.Zone = TimeZoneInfo.CreateCustomTimeZone("Test", TimeSpan.FromHours(5.5), null, null);
        // At an offset of 5:30, 18:30 UTC is midnight: 18.5 + 5.5 = 24 hours. The clock is moved
        // there from the current time of day, which must be earlier than that.
        game.Restart().Skip(TimeSpan.FromHours(18.5) - game.Sandbox.Time.GetUtcNow().TimeOfDay).Pass(1);
        // The seconds are left open, as the clock runs on during the pass.
        Assert.Matches(@"^2026\.03\.12  00:00:\d\d \(UTC \+5:30\)$", game.TextOf("TimeZoneLabel"));
    }

    [Fact]
    public void A_button_that_comes_or_goes_while_the_others_are_folded_is_like_them()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        const string Trader = "O_MysticalShopButton";
        // The trader's button arrives while the row is folded, and must stay hidden with the
        // others.
        game.Click("UnfoldBtn").WaitForGone("Goals").Run(Trade).Pass(1);
        Assert.False(game.Sees(Trader));
        // The row is unfolded before Trade runs again, so this time the button has to show itself.
        game.Pass(3).Click("UnfoldBtn").WaitFor("Goals").Run(Trade).WaitFor(Trader);

        // Starts the trader's time and has the screen count it down, which is what brings the
        // button. The returned time is not needed; the call is made for its effect.
        static void Trade()
        {
            JxMysticalShopData.GetInstance().GetMysticalRemainTime(3);
            JxCityMainUICtrl.GetInstance()!.CountDownMysticalShopTime();
        }
    }

    [Fact]
    public void The_dot_of_a_folded_button_shows_in_front()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        // This is the dot on the button that opens the drawer, not one inside it. It has to be
        // absent first for its later appearance to mean anything.
        Assert.False(game.Sees("OffersButton/RedPoint"));
        game.Run(() => JxCityMainUICtrl.GetInstance()!.F_SetEveryGiftRed(true)).WaitFor("OffersButton/RedPoint");
        // With the drawer open, the buttons can show their own dots, and the one in front goes.
        game.Click("Offers").WaitForGone("OffersButton/RedPoint");
    }

    [Fact]
    public void A_hint_fetches_the_folded_button_that_it_points_at()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        // Nothing is clicked here: Reveal alone has to open whatever hides the button.
        game.Run(() => ButtonDrawer.Reveal(Scene.Find("Pastimes/Breeding")!)).WaitFor("Breeding");
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1680, 720)]
    [InlineData(1280, 960)]
    public void With_every_button_on_the_middle_is_clear_and_no_two_are_alike_or_touch(int width, int height)
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town).Resize(width, height).ShowEveryCityButton();
        // Null asks for the buttons that are in no drawer; the loop below then opens the drawers
        // by name and checks their contents.
        Assert.Empty(game.Read(() => LayoutFaults(null)));
        foreach (string drawer in (string[])["Offers", "Today", "Others"])
        {
            game.Run(() => DrawerOf(drawer).Open()).Pass(0.5f);
            Assert.Empty(game.Read(() => LayoutFaults(drawer)));
        }

        static ButtonDrawer DrawerOf(string name) =>
            JxCityMainUICtrl.GetInstance()!.Object.FindDeep(name)!.Require<ButtonDrawer>();

        // Of the buttons that stand on the screen, or of those in an open drawer.
        static string[] LayoutFaults(string? drawer)
        {
            // The area to be kept clear around the centre. On a screen of 1280 by 720 the larger
            // one reaches from 360 to 920 across and from 190 to 530 in height. For an open drawer
            // a small one is enough.
            var middle = Rect.FromCenter(Screen.Size / 2, drawer == null ? new(560, 340) : new(80, 120));
            var all = JxCityMainUICtrl.GetInstance()!.Object.GetAllInChildren<Button>();
            // A button without InDrawer yields null here, which equals a null drawer, so one
            // comparison serves both cases. A button with no rectangle gets an empty one.
            var buttons = all.Where(button => button.Get<InDrawer>()?.Drawer.Object.Name == drawer)
                .Select(button => (button.Object, Area: ScreenQuery.RectOf(button.Object) ?? default))
                .ToList();
            // The round buttons are recognised by their child RedPos. The others are checked
            // against the middle alone.
            var round = buttons.FindAll(button => button.Object.Find("RedPos") != null);
            // Gathers a line of text per fault, so that a failure names the buttons. TakeWhile
            // pairs a button with those before it, so a touching pair is reported once, and
            // Grow(-2) forgives a slight overlap. Likeness is checked against the round buttons of
            // the whole screen, drawers included, since the same label or icon would confuse there
            // too.
            return
            [
                .. buttons
                    .Where(button => button.Area.Overlaps(middle))
                    .Select(button => $"{button.Object.Path} is in the middle"),
                .. round
                    .Where(button => ScreenQuery.TapPoint(button.Object) == null)
                    .Select(button => $"{button.Object.Path} is out of reach"),
                .. from one in round
                from other in round.TakeWhile(button => button != one)
                where one.Area.Grow(-2).Overlaps(other.Area)
                select $"{one.Object.Path} touches {other.Object.Path}",
                .. from one in round
                from other in all
                where
                    other.Object != one.Object
                    && other.Object.Find("RedPos") != null
                    && (
                        one.Object.Child<Label>("Label").Text == other.Object.Child<Label>("Label").Text
                        || one.Object.Child<Sprite>("Icon").SpriteName == other.Object.Child<Sprite>("Icon").SpriteName
                    )
                select $"{one.Object.Path} looks like {other.Object.Path}",
            ];
        }
    }

    [Fact]
    public void A_newcomer_sees_three_buttons_and_the_others_appear_with_their_levels()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 1).OnFoot();
        // The comparison is exact, in order and number, so an additional button fails it as well.
        Assert.Equal(["Mail", "Bag", "Creatures"], Offered());
        // With nothing folded yet there is no need for the button that opens the drawer.
        Assert.False(game.Sees("MoreButton"));
        ReachLevel(5);
        Assert.Equal(["Shop", "Mail", "Tasks", "Bag", "Creatures"], Offered());

        // Two that have gone for good before their level is reached.
        game.Run(() =>
        {
            JxCityMainUICtrl.GetInstance()!.HideAuction();
            JxCityMainUICtrl.GetInstance()!.m_CityMainActivity.SetInvitationCodeActive(false);
        });
        // Level 15 must not bring back the two buttons that were hidden just before.
        ReachLevel(15);
        var offered = Offered();
        Assert.All(["Potency", "Temple", "Contests", "Breeding", "Passes"], button => Assert.Contains(button, offered));
        Assert.All(["Auction", "Enter code"], button => Assert.DoesNotContain(button, offered));

        // Raises the level in the client and broadcasts the change, as the screen learns of it by
        // that message. The half second lets the buttons take their places.
        void ReachLevel(int level) =>
            game.Run(() =>
                {
                    JxPlayer.sharedInstance.SetLv(level);
                    Messenger.Broadcast(JxMacro.CST_UPDATE_PLAYER_DATA);
                })
                .Pass(0.5f);

        // Folded or not.
        string[] Offered() =>
            game.Read(() =>
                JxCityMainUICtrl
                    .GetInstance()!
                    .Object.GetAllInChildren<Button>()
                    .Where(button => button.Object.Find("RedPos") != null)
                    .Select(button => button.Object.Child<Label>("Label").Text)
                    .ToArray()
            );
    }

    [Fact]
    public void A_level_that_opens_something_says_what_it_is_and_rings_the_way_to_it()
    {
        // Level 10 is one short of the level that opens Breeding.
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 10)
            .InArea(Town)
            .TravelTo(FirstRoute);
        game.Run(() =>
        {
            JxPlayer.sharedInstance.SetLv(11);
            Messenger.Broadcast(JxMacro.CST_UPDATE_PLAYER_DATA);
        });
        // Wild creatures are listed where the card lies.
        game.WaitFor("New under More: Breeding").WaitFor("Day and night");
        // The card must take the click although the list of creatures lies in the same place.
        Assert.True(game.CanClick("News/Card"));
        game.Click("MoreButton").WaitFor("Handbook");
        // The card makes room for the drawer that it leads to.
        game.Click("News/Card").WaitForGone("News/Ring").Click("Breeding");
    }

    [Fact]
    public void News_of_an_opening_waits_while_a_dialog_lies_over_it()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 10)
            .InArea(Town);
        game.Run(() =>
        {
            // The dialog is opened before the level rises, so the news falls due while it is
            // already covered.
            JxQueryWindow.Tell("RULES", "Mind the step.");
            JxPlayer.sharedInstance.SetLv(11);
            Messenger.Broadcast(JxMacro.CST_UPDATE_PLAYER_DATA);
        });
        game.WaitFor("Mind the step.").Pass(3);
        Assert.False(game.Sees("New under More: Breeding"));
        // Closing the dialog lets the news appear, which shows that it was postponed and not lost.
        game.Press(Key.Escape).WaitFor("New under More: Breeding");
    }

    [Fact]
    public void A_passing_message_stands_below_the_news_of_an_opening()
    {
        const int Wheel = 672;
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() =>
        {
            var screen = JxCityMainUICtrl.GetInstance()!;
            // The news is added by hand to the card's queue, so no level has to be reached for it.
            screen.m_news.Add(screen.Object.FindDeep("ShopButton")!, Wheel);
        });
        game.WaitFor("Spin for rewards").Run(() => JxPopupWindow.ShowText("RECOVER_SUCC")).Pass(1);
        // Both edges come from a single read, so they belong to the same moment.
        var (message, card) = game.Read(() =>
            (
                ScreenQuery.Texts().Find(shown => shown.Label == JxPopupWindow.m_self!.m_contentLabel).Rect.YMax,
                ScreenQuery.RectOf(JxCityMainUICtrl.GetInstance()!.m_news.Object.Child("Card"))!.Value.YMin
            )
        );
        Assert.True(message < card, $"The message reaches up to {message}, and the card down to {card}.");
    }

    /// <summary>
    /// The task's news follows either at once or a second later, when the first card is already
    /// out.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_news_of_an_opening_and_that_of_a_task_that_is_done_wait_for_each_other(float secondsBetween)
    {
        const string Opening = "Spin for rewards",
            Done = "Reward to claim";
        const int Wheel = 672;
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot().Pass(3);
        game.Run(() =>
        {
            var screen = JxCityMainUICtrl.GetInstance()!;
            screen.m_news.Add(screen.Object.FindDeep("ShopButton")!, Wheel);
        });
        game.Pass(secondsBetween)
            .Run(() =>
                JxTaskFinishTips.SharedInstance!.ShowTips(
                    JxTaskModel.Of(JxTaskController.GetInstance().GetMainTask()!)!
                )
            );
        // Remember whether each of the two has been seen at any look, as they are never to be seen
        // together.
        var (opened, done) = (false, false);
        for (int looks = 0; looks < 100; looks++)
        {
            // The opening's text is matched by its beginning and the task's as a whole. Three
            // steps lie between looks, so 100 looks cover 300 steps.
            var texts = game.Step(3).VisibleTexts;
            var (opens, ends) = (texts.Any(text => text.StartsWith(Opening)), texts.Contains(Done));
            Assert.False(opens && ends, "The one lies on the other.");
            (opened, done) = (opened || opens, done || ends);
        }
        // Without this, a run in which one of them never appeared would pass the check in the
        // loop.
        Assert.True(opened && done);
    }

    [Fact]
    public void Functions_that_are_not_open_yet_leave_no_gaps_in_the_row()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 6).OnFoot();
        float[] places = game.Read(() =>
            Array.ConvertAll((string[])["1_TaskButton", "5_FightButton", "F_BackpackButton", "Z_SpriteButton"], name =>
                JxCityMainUICtrl.GetInstance()!.Object.FindDeep(name)!.LocalPosition.X
            )
        );
        // Neighbours stand 100 apart. A place kept free for a function still closed would show as
        // a larger step.
        Assert.Equal([500, 600, 700, 800], places);
    }

    [Fact]
    public void The_row_of_buttons_folds_and_comes_back_also_for_whoever_is_led_to_one_of_them()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        // The fold button has a dot of its own only while the row is folded, when the dots in the
        // row cannot be seen.
        Assert.False(game.Sees("FoldBtn/RedPoint"));
        game.Click("FoldBtn").WaitForGone("Creatures").WaitFor("FoldBtn/RedPoint");
        Assert.All(["Bonds", "Collection", "Training", "More"], button => Assert.True(game.CanClick(button)));
        // The second of two quick presses takes the first back.
        game.Click("FoldBtn").Click("FoldBtn").Pass(1);
        // The row was folded before, so two presses that cancel out leave it folded, and Medals
        // stays hidden.
        Assert.False(game.Sees("Medals"));

        // The button is inactive while the row is folded, so the search has to include inactive
        // objects. Reveal must then unfold the row for the click to succeed.
        game.Run(() => ButtonDrawer.Reveal(Scene.Find("FoldButtons/Z_SpriteButton", includeInactive: true)!));
        game.Click("Creatures");
        game.Click("BackButton").Click("Training").WaitFor("BackButton");
    }

    [Fact]
    public void The_experience_bar_shows_the_way_to_the_next_level()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() => JxPlayer.sharedInstance.LevelUp(10));
        // The bounds exclude a bar that is empty and one that is full, so it has to show real
        // progress.
        Assert.InRange(
            game.Read(() => JxCityMainUICtrl.GetInstance()!.Object.FindDeep("Exp")!.Require<Slider>().Value),
            0.01f,
            0.99f
        );
    }

    [Fact]
    public void In_a_dungeon_the_screen_keeps_only_its_map_and_the_portrait_opens_nothing()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        game.Run(() =>
        {
            // Declares the current area a dungeon in the client's data. Switching the screen off
            // and on then makes it look at the area type again.
            JxSceneDataMgr.SharedInstance.GetCurrentAreaInfo()!.m_areaType = (int)AreaType.SceneType_Duplicate;
            JxCityMainUICtrl.GetInstance()!.Object.SetActive(false);
            JxCityMainUICtrl.GetInstance()!.Object.SetActive(true);
        });

        game.Click("PortraitButton").Pass(1);

        Assert.All(["Bag", "ShopButton", "PetMeet", "SystemSettingPopupWindow"], target =>
            Assert.False(game.Sees(target))
        );
        Assert.True(game.CanClick("MiniMap/Frame"));
    }

    [Fact]
    public void Vigour_is_offered_only_when_asked_for_and_the_bar_follows_the_purchase()
    {
        // Vigour is used up before the start, so that there is room for the purchase to show.
        using var game = Game.Start(PreparedSave.WellStocked, player =>
                player.Get<Inventory>().Charge(ItemId.E_TIRED, 150)
            )
            .InArea(Town);
        // The price arrives without a click having asked for it, and must not open the offer.
        game.Run(() => JxCityMainUICtrl.SetResp(JxCityMainUICtrl.Refresh.FatiguePrice)).Pass(1);
        Assert.False(game.Sees("Buy vigour"));

        string before = game.TextOf("Fatigue");
        // The amount before is kept as text, and any change of it counts as the purchase having
        // arrived.
        game.Click("Fatigue/Add").Click("Buy").WaitUntil(() => game.TextOf("Fatigue") != before, "more vigour");
    }

    [Fact]
    public void A_hurt_team_is_healed_from_afar_with_a_pass()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            {
                player.Get<MonthCards>().Extend(MonthCardType.PassImpeded, 1);
                var roster = player.Get<Roster>();
                roster.Edit(roster.All[0].id).hp = 1;
            })
            .InArea(Town);
        // Waits for the creatures' state and not for a message, so the healing itself is proved.
        game.Click("RecoverButton").Click("Confirm").WaitFor(() => JxCharacterDataMgr.IsAllPbCharacterListStateMax());
        // With nobody left to heal, the same button gives an answer instead of asking for
        // confirmation.
        game.Pass(2).Click("RecoverButton").WaitFor("All your creatures are in good health.");
    }

    [Fact]
    public void The_interaction_button_forgets_an_object_that_the_player_has_left()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).InArea(Town);
        game.Run(() =>
        {
            var barrier = new SceneObject("Barrier");
            // Renames whatever object the button hands over, which makes a remembered barrier
            // findable as "Opened". A null target is left alone.
            Messenger.AddListener<SceneObject?>(JxMacro.ON_CLICK_TARGET, target => target?.Name = "Opened");
            // False reports that the player has left the barrier. The line after it shows the
            // button for another reason, so that it can be clicked at all.
            Messenger.Broadcast<bool, SceneObject?>(JxMacro.SetInteractive, false, barrier);
            Messenger.Broadcast(JxMacro.E_SHOW_FRIEND_SHOP_CITY_BTN, true);
        });
        game.Click("Interact");
        Assert.True(game.Read(() => Scene.Find("Opened") == null));
    }

    [Fact]
    public void The_pop_up_queue_skips_kinds_that_open_nothing_and_then_releases_the_tutorials()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).InArea(Town);
        game.Run(() =>
        {
            // Set by hand to the state in which the tutorials are held back, so that the queue has
            // something to release.
            JxActiveRechargeData.GetInstance().m_isShowPanel = true;
            var queue = JxCheckActivityPanelMgr.GetInstance();
            queue.SetActivityIdList([new() { activityId = 31 }, new() { activityId = 7 }]);
            // A single call has to get past both entries, as neither opens a window whose closing
            // could call for the next.
            queue.OpenNextActivityPanel();
        });
        Assert.False(game.Read(() => JxActiveRechargeData.GetInstance().IsShowActivePanel));
    }
}
