/*
 * Parses small pieces of markup and checks the scene objects they become: layout, sizes, drawing
 * order, bindings and errors. Most tests go through Load, which parses and instantiates at once,
 * so an error from either step surfaces there. Probe is the component that markup attaches by
 * name; it receives values, bound objects and events in its fields and methods, and the tests read
 * them back.
 */
namespace Fernreach.Widgets.Tests.Markup;

public sealed class TemplateTests : EngineTest
{
    private static SceneObject Load(string markup) => Template.Parse(markup, "Test").Instantiate();

    /// <summary>
    /// Positions are centres measured from the middle of the column, with y upwards. Inside the
    /// padding 380 × 180 is left, so the row's centre is at y = 90 - 20 = 70. A takes 80 of the
    /// width, and B and C share the other 300 as 1 to 2. The card gets 180 - 40 - 20 = 120 of
    /// height, which puts the corner box at y = -80. Row and Card have no name, so no path mentions
    /// them.
    /// </summary>
    [Fact]
    public void Rows_and_columns_share_room_and_add_no_path_levels()
    {
        var root = Load(
            """
            <Column size="400,200" pad="10" gap="20">
              <Row height="40" gap="0"><Box name="A" size="80,*" /><Box name="B" size="*" /><Box name="C" size="2*,*" /></Row>
              <Card height="*"><Box name="Deep/Er/D" size="20" dock="bottom-right" /></Card>
            </Column>
            """
        );

        (Vector2, Vector2) RectOf(string path) => (root.Child(path).Position.XY, root.Child<Widget>(path).Size);
        Assert.Equal((new(-150, 70), new(80, 40)), RectOf("A"));
        Assert.Equal((new(-60, 70), new(100, 40)), RectOf("B"));
        Assert.Equal((new(90, 70), new(200, 40)), RectOf("C"));
        Assert.Equal((new(180, -80), new(20, 20)), RectOf("Deep/Er/D"));
    }

    /// <summary>
    /// The slot is given a width only and keeps its own height of 88. Dialog.name names the part
    /// called Dialog inside the popup, so it is that part which must have the size.
    /// </summary>
    [Theory]
    [InlineData("""<Tag name="It" size="200,40" />""", 200, 40)]
    [InlineData("""<Button name="It" style="small" size="200,40" />""", 200, 40)]
    [InlineData("""<Slot name="It" width="200" />""", 200, 88)]
    [InlineData("""<Popup size="500,300" Dialog.name="It" />""", 500, 300)]
    public void A_size_given_by_the_user_of_a_kit_element_wins(string element, float width, float height) =>
        Assert.Equal(new(width, height), Load($"<Node>{element}</Node>").FindDeep("It")!.Require<Widget>().Size);

    [Fact]
    public void A_popup_grows_with_its_wrapped_text()
    {
        float HeightFor(string text) =>
            Load($"""<Popup Dialog.name="Sheet"><Label text="{text}" /></Popup>""").Child<Widget>("Sheet").Height;

        // The margin of 40 asks for clearly more height, not just a small difference.
        Assert.True(HeightFor(string.Join(' ', Enumerable.Repeat("fern", 60))) > HeightFor("fern") + 40);
    }

    [Theory]
    [InlineData("Go")]
    [InlineData("A far longer caption")]
    public void The_icon_of_a_wide_button_stands_beside_its_text(string text)
    {
        var button = Load($"""<Button text="{text}" icon="gem" width="400" />""");
        // One step must pass before the positions are read, so that the layout of icon and text is
        // settled.
        GameLoop.Step();

        var (icon, label) = (button.Child<Widget>("Icon"), button.Child<Label>("Label"));
        float iconEnd = icon.Object.Position.X + icon.LocalRect.Max.X;
        // The gap is measured to the left edge of the printed text, not of the label's own
        // rectangle, so a short caption in a wide label must still stand 8 from the icon.
        Assert.Equal(8, label.Object.Position.X + label.PrintedRect.Min.X - iconEnd, 0.1f);
    }

    /// <summary>
    /// Under and Over share the parent Body, with Middle written between them. Depth must follow
    /// the order in the markup, since the order of the tree would put Over before Middle.
    /// </summary>
    [Fact]
    public void What_is_written_later_is_drawn_later_whatever_its_path()
    {
        var root = Load(
            """<Node><Box name="Body/Under" size="50" /><Box name="Middle" size="50" /><Box name="Body/Over" size="50" /></Node>"""
        );

        Assert.True(root.Child<Widget>("Body/Over").Depth > root.Child<Widget>("Middle").Depth);
    }

    /// <summary>
    /// One template is instantiated twice but only the second instance is clicked, so anything
    /// shared between them would show up in the first. The markup covers a custom tag with a
    /// parameter and children, a repeat counted from 1, a reference by name, a text key and a
    /// binding into a list.
    /// </summary>
    [Fact]
    public void Each_instance_gets_its_own_bindings_values_and_handlers()
    {
        var template = Template.Parse(
            """
            <Column script="Probe" m_speed="2.5" m_sizes="1,2,3" m_tint="gold" m_target="#Star2">
              <Define tag="Line" caption=""><Row><Label name="Caption" text="{caption}" /><Children /></Row></Define>
              <Button name="Go" text="@CONFIRM" Label.name="Words" bind="m_button m_caption" on-click="Choose(7)" />
              <Repeat count="3"><Sprite name="Star{i}" sprite="star_on" bind="m_stars" /></Repeat>
              <Line name="Line" caption="Fee" Caption.bind="m_lines[1].m_caption"><Checkbox name="Tick" on-changed="Ticked" /></Line>
            </Column>
            """,
            "Test"
        );
        var (first, second) = (template.Instantiate(), template.Instantiate());
        var probe = second.Require<Probe>();

        second.Child("Go").SendClick();
        second.Child("Line/Tick").SendClick();

        Assert.Equal(["7 Go", "True"], probe.Calls);
        Assert.Empty(first.Require<Probe>().Calls);
        Assert.Equal((2.5f, "F4B740"), (probe.m_speed, probe.m_tint.ToHex()));
        Assert.Equal([1, 2, 3], probe.m_sizes);
        Assert.Same(second.Child("Star2"), probe.m_target);
        // The button is bound to two fields at once: a SceneObject field takes the button itself,
        // a Label field the label inside it, here renamed to Words.
        Assert.Same(second.Child<Label>("Go/Words"), probe.m_caption);
        Assert.Equal("Confirm", probe.m_caption.Text);
        Assert.Equal(
            [second.Child("Star1"), second.Child("Star2"), second.Child("Star3")],
            probe.m_stars.Select(star => star.Object)
        );
        Assert.Same(second.Child<Label>("Line/Caption"), probe.m_lines[1].m_caption);
    }

    /// <summary>
    /// The inactive element is only a pattern whose size sets the cells: 60 and 88 become 68 and
    /// 96, so each cell adds 8. Tiles go one to a line, slots four.
    /// </summary>
    [Fact]
    public void A_list_takes_its_cells_from_its_hidden_row()
    {
        Grid GridOf(string row) => Load($"""<List size="400,300">{row}</List>""").Child<Grid>("Grid");

        var (rows, slots) = (
            GridOf("""<Tile height="60" active="false"><Label /></Tile>"""),
            GridOf("""<Slot active="false" />""")
        );

        Assert.Equal((1, 396, 68), (rows.PerLine, rows.CellWidth, rows.CellHeight));
        Assert.Equal((4, 96), (slots.PerLine, slots.CellHeight));
    }

    [Theory]
    [InlineData("""<Buton />""", "<Buton>")]
    [InlineData("""<Label colour="ink" />""", "'colour'")]
    [InlineData("""<Label bind="m_nothing" />""", "'m_nothing'")]
    [InlineData("""<Button on-click="Nothing" />""", "'Nothing'")]
    [InlineData("""<Button text="@NO_SUCH_KEY" />""", "'NO_SUCH_KEY'")]
    [InlineData("""<Button Lable.font="3" />""", "'Lable.font'")]
    [InlineData("""<Button style="loud" />""", "primary")]
    [InlineData("""<Icon icon="nothing" />""", "'icon_nothing'")]
    [InlineData("""<Row width="wide" />""", "'wide'")]
    [InlineData("""<Row script="Probe" />""", "m_button")]
    [InlineData("""<Row script="Probe" bind="m_caption" />""", "needs a Label")]
    [InlineData("""<Include template="Nothing" />""", "'Nothing'")]
    public void A_mistake_is_reported_with_its_line(string element, string complaint)
    {
        var error = Assert.Throws<MarkupException>(() => Load($"<Node>\n{element}\n</Node>"));

        Assert.StartsWith("Test:2: ", error.Message);
        Assert.Contains(complaint, error.Message);
    }

    private sealed class Probe : Component
    {
        /// <summary>
        /// Bound makes a missing binding an error; the case that attaches Probe without any relies
        /// on it.
        /// </summary>
        [Bound]
        public SceneObject m_button = null!;
        public Label m_caption = null!;
        public SceneObject? m_target;
        public Sprite[] m_stars = [];
        /// <summary>
        /// Starts empty, so binding m_lines[1] has to add the entries up to that index.
        /// </summary>
        public List<ProbeLine> m_lines = [];
        public int[] m_sizes = [];
        public float m_speed;
        public Color m_tint;

        public List<string> Calls { get; } = [];

        /// <summary>
        /// The markup supplies the number and the click adds its sender. Handlers are found by name
        /// even though they are private.
        /// </summary>
        private void Choose(int number, SceneObject sender) => Calls.Add($"{number} {sender.Name}");

        private void Ticked(bool on) => Calls.Add($"{on}");
    }

    [Copied]
    private sealed class ProbeLine
    {
        public Label? m_caption;
    }
}
