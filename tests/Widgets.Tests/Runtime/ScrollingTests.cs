/*
 * Checks scroll views and the layouts inside them: grids, tables, recycled rows, centring and
 * scroll bars. Most lists come from ListOf, which makes cells of 100 in a view of 300 and sets the
 * view's own position to zero, so that LocalPosition reads as the distance scrolled. Ten cells
 * therefore leave 1000 - 300 = 700 to travel, the end that several tests expect. Layout may be put
 * off until a frame is run, so the tests either step the loop or ask for a result while it is
 * still pending.
 */
namespace Fernreach.Widgets.Tests.Runtime;

public sealed class ScrollingTests : WindowTest
{
    [Fact]
    public void A_list_follows_drags_on_its_rows_and_the_wheel_and_stays_within_its_ends()
    {
        var view = ListOf(10, Window, Axes.Vertical);
        // Moves the rows up by 200, so 2, 3 and 4 are in view and 3 lies in the middle. The tap at
        // height 200 falls outside the view, which ends at 150, and is not heard.
        Drag(0, -100, 0, 100);
        GameLoop.StepFor(1);
        Tap(0, 0);
        Tap(0, 200);
        Assert.Equal(["3"], Heard);

        Input.FeedPointer(Screen.Size / 2);
        // Far more than the list is long, so it must stop at 700.
        Input.FeedWheel(-40);
        GameLoop.StepFor(1);
        Assert.Equal(700, view.Object.LocalPosition.Y, 0.5);
        // At 120 the pointer is inside the view but beside the rows, which end at 50, so the empty
        // ground must take the drag too. Beyond the end the list gives way by less than the 200
        // dragged and springs back once let go.
        Drag(120, -100, 120, 100);
        Assert.InRange(view.Object.LocalPosition.Y, 710, 850);
        GameLoop.StepFor(1);
        Assert.Equal(700, view.Object.LocalPosition.Y, 0.5);
    }

    [Fact]
    public void What_fits_a_little_beside_its_start_is_left_there()
    {
        var view = ListOf(2, Window, Axes.Vertical);
        // Two rows need only 200 of the 300. A view that snapped to its start here would make the
        // list jump by 8 whenever it is filled anew.
        view.MoveBy(new Vector2(0, -8));
        var before = view.Object.LocalPosition;
        view.ReturnTo(view.Place!.Value);
        Assert.Equal(before, view.Object.LocalPosition);
    }

    [Fact]
    public void A_list_that_is_filled_twice_before_it_is_drawn_stays_where_it_was()
    {
        var view = ListOf(10, Window, Axes.Vertical);
        var grid = view.Object.Children[0].Require<Grid>();
        grid.Pivot = Pivot.Center;
        grid.Arrange();
        view.ResetPosition();
        var before = view.Object.LocalPosition;
        Fill();
        // Read while the first filling still waits for its layout. The place must survive that, as
        // no frame is run between the two.
        var place = view.Place!.Value;
        Fill();
        view.ReturnTo(place);
        Assert.Equal(before, view.Object.LocalPosition);

        void Fill()
        {
            grid.Object.DestroyChildren();
            for (var i = 0; i < 10; i++)
                Listening($"{i}", grid.Object);
            grid.ArrangeLater();
        }
    }

    [Fact]
    public void Of_nested_views_the_one_along_the_drag_moves()
    {
        var outer = ListOf(10, Window, Axes.Vertical);
        var inner = ListOf(10, outer.Object, Axes.Horizontal);
        // Goes along the inner list's axis and must leave the outer one alone, and the next drag
        // does the opposite. The checks on both coordinates would show any movement that leaked
        // across.
        Drag(100, 0, 0, 0);
        Drag(0, 0, 0, 50);
        Assert.Equal(0, Vector2.Distance(new Vector2(-100, 0), inner.Object.LocalPosition.XY), 1.0);
        Assert.Equal(0, Vector2.Distance(new Vector2(0, 50), outer.Object.LocalPosition.XY), 1.0);
    }

    [Fact]
    public void Recycled_rows_show_the_right_lines_after_any_jump()
    {
        var view = NewScrollView(Window);
        var rows = new SceneObject("Rows", view.Object)
        {
            LocalPosition = new Vector3(0, 100, 0),
        }.Add<RecyclingContent>();
        (rows.MinIndex, rows.ItemPlaced) = (-49, (row, _, index) => row.Require<Label>().Text = $"{-index}");
        // Four rows serve fifty lines, three of them in view at a time. Indexes count downwards
        // from 0 to -49, and the handler turns the sign round, so the last line reads 49.
        for (var i = 0; i < 4; i++)
            Place<Label>(rows.Object);
        GameLoop.Step();
        string[] Shown() => [.. ScreenQuery.Texts().OrderByDescending(text => text.Rect.Y).Select(text => text.Text)];

        Drag(0, -100, 0, 100);
        Assert.Equal(["2", "3", "4"], Shown());
        view.SetAmount(0, 1);
        Assert.Equal(["47", "48", "49"], Shown());
        view.ResetPosition();
        Assert.Equal(["0", "1", "2"], Shown());
    }

    [Fact]
    public void A_centring_view_comes_to_rest_on_the_nearest_child()
    {
        var view = ListOf(5, Window, Axes.Horizontal);
        var centring = view.Object.Children[0].Add<CenterOnChild>();
        // Cell 1 is in the middle at first. Moving the content 130 to the left puts 2.3 there, so
        // the view has to settle on cell 2.
        Drag(100, 0, -30, 0);
        centring.Finished = () => Heard.Add("arrived");
        GameLoop.StepFor(2);
        Tap();
        Assert.Equal(["arrived", "2"], Heard);
        Assert.Equal(Screen.Size.X / 2, ScreenQuery.RectOf(centring.Current!)!.Value.Center.X, 0.01);
    }

    [Fact]
    public void Grids_sort_numbers_by_value_and_skip_what_is_hidden_or_doomed()
    {
        var grid = Window.Add<Grid>(grid =>
            (grid.Sorting, grid.PerLine, grid.Pivot) = (ChildSorting.Name, 2, Pivot.Center)
        );
        // By value the order is 1, 9, 10, while plain text order would put 10 before 9. The hidden
        // 2 and the destroyed 3 must take no cell, or the centred block would shift.
        var cells = ((string[])["10", "9", "1", "2", "3"]).Select(name => new SceneObject(name, Window)).ToArray();
        cells[3].IsActive = false;
        cells[4].Destroy();
        grid.Arrange();
        Assert.Equal(
            [new(-100, -100), new(100, 100), new Vector2(-100, 100)],
            cells[..3].Select(cell => cell.LocalPosition.XY)
        );
    }

    [Fact]
    public void Tables_stack_children_by_their_own_sizes_at_the_end_of_the_frame()
    {
        Window.Add<Table>().Padding = new Vector2(10);
        // The position of 7 and 7 must be overwritten. The first row, 40 high, is centred at -20,
        // and the second at -(40 + 10 + 40) = -90, each moved right by half its own width.
        var (first, second) = (Place<Box>(Window, 7, 7, 100, 40), Place<Box>(Window, 7, 7, 60, 80));
        GameLoop.Step();
        Assert.Equal(
            [new(50, -20, 0), new Vector3(30, -90, 0)],
            [first.Object.LocalPosition, second.Object.LocalPosition]
        );
    }

    [Fact]
    public void A_scroll_bar_moves_its_view_for_code_and_for_the_player_and_follows_it()
    {
        var view = ListOf(10, Window, Axes.Vertical);
        var bar = Place<Box>(Window, 200, 0, 20, 300).Object.Add<HitBox>().Object.Add<ScrollBar>();
        view.ScrollBar = bar;
        GameLoop.Step();
        bar.Value = 1;
        GameLoop.Step();
        Assert.Equal(700, view.Object.LocalPosition.Y, 0.5);

        // The numbers fit a thumb that takes the view's share of the bar: 300 of 1000 makes 90 of
        // 300 and leaves 210 to travel. Going up by 105 is half of that, so 700 becomes 350.
        Drag(200, -120, 200, -15);
        Assert.Equal(350, view.Object.LocalPosition.Y, 0.5);
        view.ResetPosition();
        GameLoop.Step();
        Assert.Equal(0, bar.Value, 0.001);
    }

    [Fact]
    public void Rows_that_are_being_replaced_take_no_part_in_recycling()
    {
        var view = NewScrollView(Window);
        var rows = new SceneObject("Rows", view.Object).Add<RecyclingContent>();
        for (var i = 0; i < 8; i++)
            Place<Box>(rows.Object).Object.Name = $"{i}";
        // Leaves rows 4 to 7, which take the indexes 0 to -3. Moving on by 250 sends the first of
        // them to -4, and it would be another index if the destroyed rows were still counted.
        rows.Object.Children.Take(4).ToList().ForEach(row => row.Destroy());
        rows.SortByName();
        rows.ItemPlaced = (_, place, index) => Heard.Add($"{place}:{index}");
        view.MoveBy(new Vector2(0, 250));
        Assert.Equal(["0:-4"], Heard);
    }

    [Fact]
    public void A_table_measures_its_rows_after_their_own_pending_layout()
    {
        var table = Window.Add<Table>();
        var grid = new SceneObject("Group", Window).Add<Grid>(grid =>
            (grid.Axis, grid.CellHeight) = (Axes.Vertical, 100)
        );
        for (var i = 0; i < 3; i++)
            Place<Box>(grid.Object);
        var below = Place<Box>(Window);
        // The grid has not been laid out yet, so the table must have that done before it measures.
        // Three cells make 300, and half the height of the next box brings its centre to -350.
        table.Arrange();
        Assert.Equal(-350, below.Object.LocalPosition.Y);
    }

    /// <summary>
    /// Builds a list whose scroll position reads as zero at its start. Each cell holds a box named
    /// by its number, so a tap tells which one lies there.
    /// </summary>
    private ScrollView ListOf(int count, SceneObject parent, Axes axis)
    {
        var view = NewScrollView(parent, axis);
        var grid = new SceneObject("Grid", view.Object).Add<Grid>();
        (grid.Axis, grid.CellWidth, grid.CellHeight) = (axis, 100, 100);
        for (var i = 0; i < count; i++)
            Listening($"{i}", grid.Object);
        view.ResetPosition();
        // Hands the view's offset over to the grid before the view goes back to its origin, so the
        // cells stay where they were on the screen.
        view.Object.Children[0].LocalPosition += view.Object.LocalPosition;
        view.Panel.ScrollToOrigin();
        return view;
    }
}
