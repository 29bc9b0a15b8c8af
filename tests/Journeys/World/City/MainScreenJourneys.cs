using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.World.City;

public sealed class MainScreenJourneys
{
    [Fact]
    public void The_buttons_fold_away_come_back_and_open_their_windows()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        game.Click("FoldBtn").WaitForGone("Bag").Click("FoldBtn");
        game.Click("Bag").WaitFor("BackpackWindow").Click("BackButton");
        game.Click("Creatures").WaitFor("CharacterWindow").Click("BackButton");
        game.Click("Adventure").WaitFor("JxAllPlayPanel").Click("BackButton");
        game.Click("PortraitButton").WaitFor("SystemSettingPopupWindow");
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1680, 720)]
    [InlineData(1280, 960)]
    public void With_every_button_on_the_middle_is_clear_and_no_two_are_alike_or_touch(int width, int height)
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town).Resize(width, height).ShowEveryCityButton();
        Assert.Empty(game.Read(LayoutFaults));

        static string[] LayoutFaults()
        {
            var middle = Rect.FromCenter(Screen.Size / 2, new(560, 340));
            var buttons = JxCityMainUICtrl
                .GetInstance()!
                .Object.GetAllInChildren<Button>()
                .Select(button => (button.Object, Area: ScreenQuery.RectOf(button.Object) ?? default))
                .ToList();
            var round = buttons.FindAll(button => button.Object.Find("RedPos") != null);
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
                where
                    one.Area.Grow(-2).Overlaps(other.Area)
                    || one.Object.Child<Label>("Label").Text == other.Object.Child<Label>("Label").Text
                    || one.Object.Child<Sprite>("Icon").SpriteName == other.Object.Child<Sprite>("Icon").SpriteName
                select $"{one.Object.Path} clashes with {other.Object.Path}",
            ];
        }
    }

    [Fact]
    public void A_newcomer_sees_three_buttons_and_the_others_appear_with_their_levels()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 1).OnFoot();
        Assert.Equal(["Mail", "Bag", "Creatures"], Shown());
        ReachLevel(5);
        Assert.Equal(["Shop", "Mail", "Tasks", "Bag", "Creatures"], Shown());

        // Two that have gone for good before their level is reached.
        game.Run(() =>
        {
            JxCityMainUICtrl.GetInstance()!.HideAuction();
            JxCityMainUICtrl.GetInstance()!.m_CityMainActivity.SetInvitationCodeActive(false);
        });
        ReachLevel(15);
        var shown = Shown();
        Assert.All(["Potency", "Temple", "Contests", "Breeding", "Passes"], button => Assert.Contains(button, shown));
        Assert.All(["Auction", "Enter code"], button => Assert.DoesNotContain(button, shown));

        void ReachLevel(int level) =>
            game.Run(() =>
                {
                    JxPlayer.sharedInstance.SetLv(level);
                    Messenger.Broadcast(JxMacro.CST_UPDATE_PLAYER_DATA);
                })
                .Pass(0.5f);

        string[] Shown() =>
            game.Read(() =>
                ScreenQuery
                    .Tappables()
                    .Where(found => found.Box.Object.Find("RedPos") != null)
                    .Select(found => found.Box.Object.Child<Label>("Label").Text)
                    .ToArray()
            );
    }

    [Fact]
    public void A_long_row_of_activities_folds_when_the_player_sets_off_and_comes_back_at_a_click()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        game.WaitFor("Goals").Hold([Key.S], 0.5f).Pass(0.5f);
        Assert.False(game.CanClick("Goals"));
        game.Click("UnfoldBtn").Pass(0.5f).Click("Goals").WaitFor("Seven-Day Goals");
    }

    [Fact]
    public void The_experience_bar_shows_the_way_to_the_next_level()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Run(() => JxPlayer.sharedInstance.LevelUp(10));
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
        using var game = Game.Start(PreparedSave.WellStocked, player =>
                player.Get<Inventory>().Charge(ItemId.E_TIRED, 150)
            )
            .InArea(Town);
        game.Run(() => JxCityMainUICtrl.SetResp(JxCityMainUICtrl.Refresh.FatiguePrice)).Pass(1);
        Assert.False(game.Sees("Buy vigour"));

        string before = game.TextOf("Fatigue");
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
        game.Click("RecoverButton").Click("Confirm").WaitFor(() => JxCharacterDataMgr.IsAllPbCharacterListStateMax());
        game.Pass(2).Click("RecoverButton").WaitFor("All your creatures are in good health.");
    }

    [Fact]
    public void The_interaction_button_forgets_an_object_that_the_player_has_left()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).InArea(Town);
        game.Run(() =>
        {
            var barrier = new SceneObject("Barrier");
            Messenger.AddListener<SceneObject?>(JxMacro.ON_CLICK_TARGET, target => target?.Name = "Opened");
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
            JxActiveRechargeData.GetInstance().m_isShowPanel = true;
            var queue = JxCheckActivityPanelMgr.GetInstance();
            queue.SetActivityIdList([new() { activityId = 31 }, new() { activityId = 7 }]);
            queue.OpenNextActivityPanel();
        });
        Assert.False(game.Read(() => JxActiveRechargeData.GetInstance().IsShowActivePanel));
    }
}
