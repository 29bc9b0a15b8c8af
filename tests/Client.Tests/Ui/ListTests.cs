/*
 * Checks the scrolling lists: the endless view, the view built in code, the loop list that reuses
 * cells, and the reel. They hang under one window root, are moved by Scroll through wheel input,
 * and are judged by Shown, which reads the visible texts back from the screen. Layout and movement
 * happen while the game loop steps, so an assertion on the picture comes after a step.
 */
namespace Fernreach.Client.Tests.Ui;

public sealed class ListTests : EngineTest
{
    private readonly SceneObject _window;

    public ListTests() => _window = new SceneObject("Root").Add<WindowRoot>().Camera.Object;

    /// <summary>
    /// Reads the screen from top to bottom and then from left to right; Y grows upwards, hence the
    /// minus sign.
    /// </summary>
    private static List<string> Shown =>
        [.. ScreenQuery.Texts().OrderBy(text => (-text.Rect.Y, text.Rect.X)).Select(text => text.Text)];

    [Theory]
    [InlineData(20, 4, "8", 8)]
    [InlineData(20, 5, "10", 8)]
    [InlineData(10, 0, "0", 8)]
    [InlineData(19, 99, "12", 7)]
    [InlineData(3, 2, "0", 3)]
    public void An_endless_view_starts_at_the_line_asked_for_or_at_the_last_full_page(
        int cells,
        int line,
        string first,
        int shown
    )
    {
        var view = Endless();
        view.Refresh(cells, line, true);
        GameLoop.Step();
        Assert.Equal((first, shown), (Shown[0], Shown.Count));
    }

    /// <summary>
    /// Style 1 stacks cells downwards and style 2 to the right, 100 apart. The view is as large as
    /// one cell, so one text is visible at a time.
    /// </summary>
    [Theory]
    [InlineData(1, 0, -100)]
    [InlineData(2, 100, 0)]
    public void A_view_built_in_code_lays_its_cells_out_along_its_axis_and_scrolls_to_the_last(
        int style,
        float x,
        float y
    )
    {
        var view = JxUISystem.Instance.AddScrollView(
            style,
            _window,
            default,
            new(0, 0, 100, 100),
            default,
            1,
            100,
            100
        );
        var cells = Enumerable
            .Range(0, 5)
            .Select(n => new SceneObject($"{n}", view.Child("Grid")).Add<Label>())
            .ToList();
        cells.ForEach(cell => cell.Text = cell.Object.Name);
        GameLoop.Step();
        Assert.Equal(new Vector3(x, y, 0), cells[1].Object.LocalPosition);
        Assert.Equal(["0"], Shown);
        Scroll(-20);
        Assert.Equal(["4"], Shown);
    }

    [Fact]
    public void An_endless_view_recycles_its_rows_and_refreshes_in_place()
    {
        var view = Endless();
        view.Refresh(101, 0, true);
        Scroll(-100);
        // 101 cells make 51 rows, and the last four start at 47 * 2 = 94; the final row holds a
        // single cell.
        Assert.Equal(["94", "95", "96", "97", "98", "99", "100"], Shown);
        // Line -1 asks for no particular line. With 97 cells there are 49 rows, so the old
        // position lies past the end and the view has to come back to row 45, cell 90.
        view.Refresh(97, -1, false);
        GameLoop.StepFor(1);
        Assert.Equal(["90", "91", "92", "93", "94", "95", "96"], Shown);
        Scroll(100);
        // Five row objects serve the whole list: the four in view and one spare.
        Assert.Equal(("0", 5), (Shown[0], view.m_wrapContent.Object.ChildCount));
    }

    /// <summary>
    /// The third case runs the opposite way from the second, so the wheel has to turn the other way
    /// to reach its end. The texts are sorted before comparing because their place on the screen
    /// depends on the direction.
    /// </summary>
    [Theory]
    [InlineData(Axes.Vertical, true, -100)]
    [InlineData(Axes.Horizontal, false, -100)]
    [InlineData(Axes.Horizontal, true, 100)]
    public void A_loop_list_reaches_its_end_in_any_direction_and_empties_for_good(
        Axes direction,
        bool isMinus,
        int notches
    )
    {
        var info = new LoopListBaseInfo
        {
            Target = _window,
            PrefabName = "PageTabItem",
            WrapHeight = 170,
            ViewSize = new Vector4(0, 0, 500, 500),
            Direction = direction,
            IsMinus = isMinus,
        };
        var list = new LoopListMgr<int, JxPageTabItem>(info, [.. Enumerable.Range(0, 30)], Bind, Bind);
        GameLoop.Step();
        Assert.Contains("1", Shown);
        Scroll(notches);
        Assert.Equal(["27", "28", "29"], Shown.Order());
        Assert.Equal(5, list.LoopItemCount);

        // An empty list makes RestList return false. Moving the panel back afterwards must not
        // bring old cells into view again.
        Assert.False(list.RestList([]));
        _window.GetInChildren<Panel>()!.ScrollToOrigin();
        GameLoop.Step();
        Assert.Empty(Shown);

        static void Bind(JxPageTabItem cell, int number) => cell.TabNameLabel!.Text = $"{number}";
    }

    /// <summary>
    /// Refreshing with numbers raised by 100 must show the same rows with new text, so the scroll
    /// position is kept while the content changes.
    /// </summary>
    [Fact]
    public void A_loop_list_that_changes_stays_where_it_was_scrolled_to_and_no_click_goes_to_another_row()
    {
        var info = new LoopListBaseInfo
        {
            Target = _window,
            PrefabName = "PageTabItem",
            WrapHeight = 100,
            ViewSize = new Vector4(0, 0, 500, 500),
            GridPos = new Vector2(0, 200),
        };
        var clicked = new List<string>();
        var list = new LoopListMgr<int, JxPageTabItem>(info, Numbers(30), Bind, Bind);
        Scroll(-10);
        var inView = Shown.ConvertAll(int.Parse);
        Assert.InRange(inView[0], 5, 12);

        list.RefreshList([.. Numbers(30).Select(number => number + 100)]);
        GameLoop.Step();
        Assert.Equal(inView.Select(number => $"{number + 100}"), Shown);

        // The data is replaced between press and release, so the cell under the pointer may stand
        // for another record by then and the click has to be dropped. Without a refresh in
        // between, the click reaches Shown[2], the row at the screen centre.
        Press(true);
        list.RefreshList(Numbers(30));
        Press(false);
        Assert.Empty(clicked);
        Press(true);
        Press(false);
        Assert.Equal([Shown[2]], clicked);

        // Seven rows are fewer than the position scrolled to, so the list must move back to end
        // with "6"; growing again must leave the top reachable.
        list.RefreshList(Numbers(7));
        GameLoop.Step();
        Assert.Equal("6", Shown[^1]);
        list.RefreshList(Numbers(30));
        Scroll(100);
        Assert.Equal("0", Shown[0]);

        void Bind(JxPageTabItem cell, int number)
        {
            cell.TabNameLabel!.Text = $"{number}";
            cell.OnClick(() => clicked.Add($"{number}"));
        }

        static List<int> Numbers(int count) => [.. Enumerable.Range(0, count)];

        static void Press(bool isDown)
        {
            Input.FeedPointer(Screen.Size / 2);
            Input.FeedButton(PointerButton.Left, isDown);
            GameLoop.StepFor(0.1f);
        }
    }

    /// <summary>
    /// Asked for -1, the reel centres 3, the middle of seven items. The centred item has full size
    /// and one two places away has 0.4. Four notches go over 4, 5 and 6 and wrap to 0, each leaving
    /// the old item before the new one is reported.
    /// </summary>
    [Fact]
    public void A_reel_reports_the_centred_item_and_wraps_around()
    {
        var view = new SceneObject("Reel", _window).Add<ScrollView>(view =>
            (view.Movement, view.Panel.Size) = (Axes.Horizontal, new Vector2(800))
        );
        var reel = view.Object.Add<UIScrollAnimationList>(reel => (reel.isLoop, reel.alphaValue) = (true, 1));
        reel.grid = new SceneObject("Grid", view.Object).Add<Grid>(grid => grid.CellWidth = 256);
        var items = Enumerable.Range(0, 7).Select(number => new SceneObject($"{number}").Add<Box>().Object).ToList();
        var heard = new List<string>();
        reel.OnInit((_, _) => { }, (item, _) => heard.Add($"+{item.Name}"), (item, _) => heard.Add($"-{item.Name}"));
        reel.OnRefresh(items, -1);
        GameLoop.StepFor(3);
        Assert.Equal((1, 1), (items[3].LocalScale.X, items[3].GetAlpha()));
        Assert.Equal(0.4, items[5].LocalScale.X, 0.01);

        for (var turn = 0; turn < 4; turn++)
            Scroll(-1);
        Assert.Equal(["+3", "-3", "+4", "-4", "+5", "-5", "+6", "-6", "+0"], heard);
        Assert.Equal(Screen.Width / 2f, ScreenQuery.RectOf(items[0])!.Value.Center.X, 1.0);
    }

    /// <summary>
    /// The first step lays out what was just built, and the pointer must be over the view for the
    /// wheel to reach it. Three seconds let the movement come to rest.
    /// </summary>
    private static void Scroll(int notches)
    {
        GameLoop.Step();
        Input.FeedPointer(Screen.Size / 2);
        Input.FeedWheel(notches);
        GameLoop.StepFor(3);
    }

    /// <summary>
    /// The clip region of 200 by 400 fits exactly two columns and four rows of 100. Each cell shows
    /// its own index, so the visible texts tell which cells are in view.
    /// </summary>
    private JxEndlessScrollView Endless()
    {
        var info = new JxEndlessScrollView.Info
        {
            m_maxColShow = 2,
            m_maxRowShow = 4,
            m_itemHeight = 100,
            m_subItemWidth = 100,
            m_clipRegion = new Vector4(0, 0, 200, 400),
        };
        info.m_onSubItemUpate = (row, _, _, index, position) =>
            new SceneObject("Cell", row) { LocalPosition = position }
                .Add<Label>(label => label.Text = $"{index}")
                .Object;
        return JxEndlessScrollView.Create(info, _window, Vector3.Zero, Vector3.One).Require<JxEndlessScrollView>();
    }
}
