/*
 * Checks when a scroll view registered through DrawFromStores redraws itself, and that a redraw
 * keeps the player's place. The constructor builds a window with a clipped list and a one-column
 * grid, registers Draw and steps once, so a test begins with one draw behind it. Tests then change
 * _count or note a store change, step the loop, and look at the draw counter or the texts on
 * screen.
 */
namespace Fernreach.Client.Tests.Ui;

public sealed class StoreViewTests : EngineTest
{
    private readonly SceneObject _window;
    private readonly ScrollView _list;
    private readonly Grid _rows;
    private int _count = 20;
    private int _draws;

    public StoreViewTests()
    {
        _window = new SceneObject("Root").Add<WindowRoot>().Camera.Object;
        _list = new SceneObject("List", _window).Add<ScrollView>();
        // A height of 300 over rows of 100 shows three rows at a time.
        _list.Panel.ClipRegion = new(0, 0, 100, 300);
        _rows = new SceneObject("Rows", _list.Object).Add<Grid>(grid =>
            (grid.PerLine, grid.CellWidth, grid.CellHeight) = (1, 100, 100)
        );
        _list.DrawFromStores(Draw);
        GameLoop.Step();
    }

    /// <summary>
    /// Y grows upwards here, so the negated sort puts the topmost text first.
    /// </summary>
    private static List<string> Shown =>
        [.. ScreenQuery.Texts().OrderBy(text => -text.Rect.Y).Select(text => text.Text)];

    [Fact]
    public void A_view_is_drawn_once_after_each_change_and_when_it_comes_back()
    {
        GameLoop.Step();
        Assert.Equal(1, _draws);

        // Neither a heartbeat nor the creation of a window counts as a change worth a redraw.
        StoreChanges.Note(ProtocolId.E_HEART_BEAT_1000);
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CREATE);
        GameLoop.Step();
        Assert.Equal(1, _draws);

        // Two triggers before the next step must merge into one draw.
        StoreChanges.Note();
        Messenger.Broadcast(JxMacro.CST_UPDATE_CURRENCY);
        GameLoop.StepFor(1);
        Assert.Equal(2, _draws);

        _window.SetActive(false);
        // A change noted while the window is hidden costs no draw until the window is shown again.
        StoreChanges.Note();
        GameLoop.StepFor(1);
        Assert.Equal(2, _draws);
        _window.SetActive(true);
        GameLoop.StepFor(1);
        Assert.Equal(3, _draws);
    }

    [Theory]
    [InlineData(21, "5")]
    [InlineData(19, "5")]
    [InlineData(6, "3")]
    [InlineData(2, "0")]
    public void A_list_stays_where_the_player_has_scrolled_it_to(int count, string first)
    {
        // 500 over rows of 100 puts row 5 at the top.
        _list.MoveBy(new(0, 500));
        GameLoop.Step();
        Assert.Equal("5", Shown[0]);

        _count = count;
        StoreChanges.Note();
        GameLoop.StepFor(0.2f);
        // Six rows are 600 high and the view 300, so the offset is held to 300 and row 3 comes
        // first. Two rows fit entirely, which leaves row 0. Draw itself goes back to the top, so
        // the list has to restore the place afterwards.
        Assert.Equal(first, Shown[0]);
    }

    [Fact]
    public void A_value_that_the_clock_changes_is_shown_when_it_differs()
    {
        var (minutes, shown) = (3, new List<int>());
        _list.Follow(() => minutes, shown.Add);
        GameLoop.StepFor(1);
        minutes = 2;
        GameLoop.StepFor(1);
        // The value is delivered once at the start and once on the change, though many steps pass.
        Assert.Equal([3, 2], shown);
    }

    // As most windows do it: everything anew, and back to the top.
    private void Draw()
    {
        _draws++;
        // This message is itself a trigger for redrawing. A view that answered its own broadcast
        // would draw again and again, and the counts above would not hold.
        Messenger.Broadcast(JxMacro.CST_UPDATE_CURRENCY);
        _rows.Object.DestroyChildren();
        for (int row = 0; row < _count; row++)
            new SceneObject($"{row}", _rows.Object).Add<Label>().Text = $"{row}";
        _rows.Arrange();
        _list.ResetPosition();
    }
}
