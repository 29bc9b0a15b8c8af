namespace Fernreach.Client.Tests.Ui;

public sealed class MotionTests : EngineTest
{
    private readonly SceneObject _thing;
    private readonly List<string> _heard = [];

    public MotionTests() => _thing = new SceneObject("Thing");

    [Fact]
    public void A_slide_gathers_speed_and_only_the_last_one_calls_back()
    {
        JxMoveTowards.Create(_thing, 0, 0, Vector3.UnitY, _ => _heard.Add("dropped"));
        GameLoop.Step();
        JxMoveTowards.Create(_thing, 100, 50, new Vector3(300, 0, 0), go => _heard.Add($"at {go.LocalPosition.X}"));
        GameLoop.StepFor(1);
        Assert.InRange(_thing.LocalPosition.X, 122, 131);
        GameLoop.StepFor(2);
        Assert.Equal(["at 300"], _heard);
    }

    [Theory]
    [InlineData(1, 0.5f, 0)]
    [InlineData(0.2f, 0.5f, 1)]
    [InlineData(1, 1, 1)]
    public void A_panel_fades_all_the_way(float from, float to, float end)
    {
        var panel = _thing.Add<Panel>(panel => panel.Alpha = from);
        PanelTweenAlpha.AlphaTo(_thing, to, 0, () => _heard.Add($"{panel.Alpha}"));
        GameLoop.StepFor(1.2f);
        Assert.Equal([$"{end}"], _heard);
        Assert.Null(_thing.Get<PanelTweenAlpha>());
    }

    [Fact]
    public void An_arc_passes_its_top_and_lands_exactly_on_the_game_clock()
    {
        Clock.TimeScale = 2;
        JxParabolaMove.Create(_thing, new Vector3(-4, 0, 0), new Vector3(4, 1, 2), 1);
        GameLoop.StepFor(0.25f, step: 0.05f);
        Assert.Equal(0, Vector3.Distance(new Vector3(2, 2, 1), _thing.Position), 0.001);
        GameLoop.StepFor(0.3f);
        Assert.Equal(new Vector3(4, 1, 2), _thing.Position);
    }
}
