/*
 * Drives list controls as a player would: widgets are built under a WindowRoot, Tap feeds pointer
 * input at a target, and ScreenQuery tells which texts are visible afterwards. Callbacks write
 * their values to _heard, so the order of the choices can be checked along with the picture. The
 * stored sort order and the red dot tree are shared beyond one widget, so the tests set or release
 * them themselves.
 */
namespace Fernreach.Client.Tests.Ui;

public sealed class ListControlTests : EngineTest
{
    private readonly List<int> _heard = [];

    public ListControlTests() => WidgetAssets.EnsureTexts();

    /// <summary>
    /// A key reports its id for low first and id + 1 for high first. Price starts at 10, so
    /// choosing it again gives 11; Level then gives 20 and, chosen once more, 21.
    /// </summary>
    [Fact]
    public void A_sort_key_alternates_between_its_two_directions()
    {
        var sort = ResourceMgr.CreateUiPrefab<JxSortController>(
            "SortController",
            new SceneObject().Add<WindowRoot>().Object
        );
        sort.Init([new() { Id = 10, SortName = "Price" }, new() { Id = 20, SortName = "Level" }], _heard.Add);
        Assert.Equal((10, "Price (low first)"), (sort.Index, sort.SortNameLabel.Text));
        foreach (var key in (string[])["Price (high first)", "Level (low first)", "Level (high first)"])
        {
            Tap(sort.Object);
            // The first tap opens the list, and the second picks the entry by its text; Last takes
            // the latest match should the text occur more than once. A single text at the end
            // proves that the list has closed.
            Tap(ScreenQuery.Texts().Last(text => text.Text == key).Label.Object);
        }
        Assert.Equal([11, 20, 21], _heard);
        Assert.Single(ScreenQuery.Texts());
    }

    /// <summary>
    /// The stored 4 is not reported by itself. The second button gives 5 at first and 2 when it is
    /// tapped again, and the last tap closes the menu so that just the chosen name remains.
    /// </summary>
    [Fact]
    public void The_creature_sort_list_starts_at_the_stored_choice_and_flips_a_repeated_one()
    {
        Preferences.SetInt(JxGlobalConst.CST_CARDS_SORT_TYPE, 4);
        var list = JxUIPopupList.CreateCardListSort(
            _heard.Add,
            new SceneObject().Add<WindowRoot>().Object,
            Vector3.Zero,
            5,
            isNeedLevel: true
        );
        foreach (var path in (string[])["PopupBtn", "BtnRoot/1", "BtnRoot/2", "BtnRoot/2", "PopupBtn"])
            Tap(list.Child(path));
        Assert.Equal([1, 5, 2], _heard);
        Assert.Equal("Species", Assert.Single(ScreenQuery.Texts()).Text);
    }

    /// <summary>
    /// The menu without the level counts differently from the stored value: 1 is read as 0 and 5 as
    /// 3. Writing that number back in the same mode must restore the stored one.
    /// </summary>
    [Theory]
    [InlineData(1, "Rarity", 0)]
    [InlineData(5, "Species", 3)]
    public void A_menu_without_the_level_shows_the_same_stored_order(int stored, string name, int value)
    {
        Preferences.SetInt(JxGlobalConst.CST_CARDS_SORT_TYPE, stored);
        var window = new SceneObject().Add<WindowRoot>().Object;
        JxUIPopupList.CreateCardListSort(null, window, Vector3.Zero, 5, isNeedLevel: false);

        Assert.Equal(
            (name, value),
            (Assert.Single(ScreenQuery.Texts()).Text, JxUIPopupList.GetCardsSortType(isNeedLevel: false))
        );

        JxUIPopupList.SetCardsSortType(value, isNeedLevel: false);
        Assert.Equal(stored, JxUIPopupList.GetCardsSortType(isNeedLevel: true));
    }

    /// <summary>
    /// A tap only tells the owner: 8 is heard, but the selected id stays 0 until SetTab is called.
    /// SetTab with 9 selects and reports it, while the unknown 5 changes nothing.
    /// </summary>
    [Fact]
    public void Tabs_are_selected_by_their_owner_and_reused_for_other_records()
    {
        static List<PageTabInfo> Tabs(params int[] ids) =>
            [.. ids.Select(id => new PageTabInfo { Id = id, TabName = $"Tab {id}" })];
        var window = new SceneObject().Add<WindowRoot>().Object;
        var bar = JxPageTabController.Create(
            "PageTabItem",
            window,
            Vector3.Zero,
            60,
            new Vector4(0, 0, 200, 400),
            Tabs(7, 8, 9),
            tab => _heard.Add(tab.TabId),
            Axes.Vertical
        )!;
        Tap(bar.TabList[1].Object);
        Assert.Equal(0, bar.GetSelectId());
        bar.SetTab(9, isClick: true);
        bar.SetTab(5, isClick: true);
        Assert.Equal(9, bar.GetSelectId());
        Assert.Equal([8, 9], _heard);
        // Three tabs shrink to one, and the two left over must not stay visible.
        bar.ResetTab(Tabs(1), null);
        Assert.Equal("Tab 1", Assert.Single(ScreenQuery.Texts()).Text);
    }

    /// <summary>
    /// The two task nodes are registered below each other on purpose, so a walk through the tree
    /// must cope with a ring. The chest lights the dot through two levels, not yet after 0.5
    /// seconds but by 1.1.
    /// </summary>
    [Fact]
    public void A_red_dot_lights_within_a_second_of_any_node_below_its_own()
    {
        var dot = new SceneObject("Dot");
        new SceneObject().Add<JxRedPoint>(point => (point.key, point.view) = (RedKey.taskIcon, dot));
        JxRedPoint.Register(RedKey.taskDayBtn, RedKey.taskIcon, false);
        JxRedPoint.Register(RedKey.taskIcon, RedKey.taskDayBtn, false);
        GameLoop.Step();
        JxRedPoint.Register("chest", RedKey.taskDayBtn, true);
        GameLoop.StepFor(0.5f);
        Assert.False(dot.IsActive);
        GameLoop.StepFor(0.6f);
        Assert.True(dot.IsActive);
        // Once taskDayBtn is detached, taskIcon has nothing lit below it, while taskDayBtn still
        // has the chest.
        JxRedPoint.Unregister(RedKey.taskDayBtn);
        Assert.Equal(
            (false, true),
            (JxRedPoint.checkEnable(RedKey.taskIcon), JxRedPoint.checkEnable(RedKey.taskDayBtn))
        );
        // Releases the shared tree, so that these nodes do not reach a later test.
        JxRedPoint.GetInstance().Release();
    }

    /// <summary>
    /// Four ways go in and two entries come out: neither the words nor 0.7 makes one. Tapping the
    /// second entry shows its hint, which must outlive the closed frame.
    /// </summary>
    [Fact]
    public void The_ways_to_a_species_become_entries_and_words_among_them_are_reported()
    {
        const string Markup = """
            <Root>
              <Label name="Name" />
              <Stack name="FB" size="96" active="false"><Picture name="Bg" size="96" /><Label name="Label" /></Stack>
              <Node name="ScrollView/Warp" script="Grid" />
            </Root>
            """;
        var frame = new JxUIGetFromFrame(Template.Parse(Markup, "Ways").Instantiate());
        Assert.True(frame.F_SetGetInfo(["5", "at the fair", "0.7", "3"], new()));
        Assert.Equal(["From an egg", "By evolution"], ScreenQuery.Texts().Select(text => text.Text));
        Assert.All(Scene.FindAll<Picture>(), picture => Assert.NotNull(picture.Texture));

        Tap(ScreenQuery.Texts()[1].Label.Object);
        frame.F_Close();
        GameLoop.Step();
        Assert.Equal(Localization.Get("PLEASE_EVOLUTION"), Assert.Single(ScreenQuery.Texts()).Text);
    }

    /// <summary>
    /// Press and release are fed before any step, and half a second of game time then lets the
    /// click take effect. A target without a tap point makes Value throw, so a hidden widget fails
    /// the test here.
    /// </summary>
    private static void Tap(SceneObject target)
    {
        Input.FeedPointer(ScreenQuery.TapPoint(target)!.Value);
        Input.FeedButton(PointerButton.Left, true);
        Input.FeedButton(PointerButton.Left, false);
        GameLoop.StepFor(0.5f);
    }
}
