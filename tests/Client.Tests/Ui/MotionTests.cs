/*
 * Puts motion, fading, scaling and picture-stepping components on one shared object, advances the
 * game loop by hand and reads back the state they leave. Callbacks write to a shared list of
 * strings, so one assertion covers how often they ran, in which order and what they saw. Where the
 * course matters as well as the end, the values pass through Sample, which drops repeats and
 * yields the sequence of distinct states. Tests that set the clock's scale do so before creating
 * the component, which separates motion that follows game time from motion that runs on while the
 * game stands still.
 */
namespace Fernreach.Client.Tests.Ui;

public sealed class MotionTests : EngineTest
{
    private readonly SceneObject _thing;
    private readonly List<string> _heard = [];

    public MotionTests() => _thing = new SceneObject("Thing");

    [Fact]
    public void A_slide_gathers_speed_and_only_the_last_one_calls_back()
    {
        // With speed and acceleration both 0 this slide can't arrive. It is there to be replaced,
        // and its callback must not show up in the list.
        JxMoveTowards.Create(_thing, 0, 0, Vector3.UnitY, _ => _heard.Add("dropped"));
        GameLoop.Step();
        JxMoveTowards.Create(_thing, 100, 50, new Vector3(300, 0, 0), go => _heard.Add($"at {go.LocalPosition.X}"));
        GameLoop.StepFor(1);
        // Starting at 100 and gaining 50 a second, the slide covers 100 + 50 / 2 = 125 in the
        // first second. The range leaves room for stepwise integration.
        Assert.InRange(_thing.LocalPosition.X, 122, 131);
        Assert.True(_thing.Get<JxMoveTowards>()!.IsMoving);
        // 100t + 25t² reaches 300 at t = 2, so three seconds in all leave time for a second
        // callback, which the next assertion would catch.
        GameLoop.StepFor(2);
        Assert.Equal(["at 300"], _heard);
        // Whoever has put it elsewhere since has not set it moving.
        _thing.LocalPosition = Vector3.Zero;
        Assert.False(_thing.Get<JxMoveTowards>()!.IsMoving);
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
        // The target of 0.5 sets just the direction: from 1 the fade runs down to 0, from 0.2 up
        // to 1. Equal values still finish and call back. The text is built inside the callback, so
        // alpha must have its final value before the callback runs.
        Assert.Equal([$"{end}"], _heard);
        // The tween takes itself off the object when done.
        Assert.Null(_thing.Get<PanelTweenAlpha>());
    }

    [Fact]
    public void An_arc_passes_its_top_and_lands_exactly_on_the_game_clock()
    {
        Clock.TimeScale = 2;
        JxParabolaMove.Create(_thing, new Vector3(-4, 0, 0), new Vector3(4, 1, 2), 1);
        // At a scale of 2, 0.25 seconds make 0.5 seconds of game time, half of the arc. Steps of
        // 0.05 land on that moment exactly. X and Z are then half the landing point's 4 and 2,
        // while Y stands at 2, above the landing height of 1.
        GameLoop.StepFor(0.25f, step: 0.05f);
        Assert.Equal(0, Vector3.Distance(new Vector3(2, 2, 1), _thing.Position), 0.001);
        // This brings game time to 1.1 seconds, past the end, so the exact comparison below fails
        // if the last step overshoots the landing point.
        GameLoop.StepFor(0.3f);
        Assert.Equal(new Vector3(4, 1, 2), _thing.Position);
    }

    [Fact]
    public void A_popup_overshoots_and_settles_once_even_while_the_game_stands_still()
    {
        Clock.TimeScale = 0;
        JxUIPopupAnimation.Create(_thing, () => _heard.Add("settled"));
        var scales = Sample(() => _thing.LocalScale.X);
        // The peak shows the overshoot and the last sample the rest size. Reading the final value
        // alone would also pass for a popup that never moved.
        Assert.Equal((1.05f, 1), (scales.Max(), scales[^1]));
        Assert.Equal(["settled"], _heard);
    }

    [Fact]
    public void An_object_pops_in_at_every_showing_even_while_the_game_stands_still()
    {
        Clock.TimeScale = 0;
        _thing.Add<JxTweenScaleInOut>();
        for (int showing = 0; showing < 2; showing++)
        {
            // Switching off and on again has to restart the animation, hence two rounds on the
            // same component.
            _thing.SetActive(false);
            _thing.SetActive(true);
            var scales = Sample(() => _thing.LocalScale.X);
            // The first sample is taken before any step, so the scale of 0.2 must already be set
            // on activation; otherwise the object would flash at full size.
            Assert.Equal((0.2f, 1.2f, 1), (scales[0], scales.Max(), scales[^1]));
        }
    }

    [Fact]
    public void The_speed_button_returns_to_real_time_after_its_third_press()
    {
        var label = new SceneObject("Label").Add<Label>();
        _thing.Add<Widget>();
        _thing.Add<JxSpeedUpBtn>(button => button.m_btnLabel = label);
        List<string> speeds = [];
        for (int press = 0; press < 3; press++)
        {
            _thing.SendClick();
            speeds.Add($"{label.Text}: {Clock.TimeScale}");
        }
        // Pairing the label with the clock catches a text that runs ahead of the scale or lags
        // behind it. The third press wraps from 3 to 1.
        Assert.Equal(["Sp X2: 2", "Sp X3: 3", "Sp X1: 1"], speeds);
    }

    [Fact]
    public void A_panel_made_for_a_lower_screen_shows_more_of_its_content()
    {
        var panel = _thing.Add<Panel>(panel => panel.Size = new(300, 200));
        _thing.LocalScale = new(2, 1, 1);
        var content = new SceneObject("Content", _thing) { LocalPosition = new(10, 10, 0) };
        // Taken while the parent's scale is still (2, 1, 1), to compare after the fit has changed
        // it.
        var place = content.Position;
        _thing.Add<SubPanelPosition>(fit => fit.size = Screen.Height / 1.5f);
        GameLoop.Step();
        // Screen.Height over size is 1.5, so the height grows from 200 to 300 while the width
        // stays. The scale becomes 2 on all axes, yet the content must keep its world position
        // although its parent's Y scale has doubled.
        Assert.Equal((new Vector2(300, 300), new Vector3(2), place), (panel.Size, _thing.LocalScale, content.Position));
    }

    [Fact]
    public void A_fold_button_turns_by_an_eighth_and_back()
    {
        var fold = _thing.Add<JxUIButtonFold>();
        // An eighth of a turn backwards is -45 degrees, which the Euler angle reports as 315. The
        // exact comparison needs the turn to be finished within 0.25 seconds.
        foreach (var angle in (float[])[315, 0])
        {
            fold.OnClick();
            GameLoop.StepFor(0.25f);
            Assert.Equal(angle, _thing.LocalEulerAngles.Z);
        }
    }

    [Fact]
    public void A_flip_book_that_plays_once_ends_on_nothing()
    {
        var sprite = Pictures();
        _thing.Add<JxUIFlash>();
        // P2 is the picture set by Pictures, read before the first step. The run then ends on an
        // empty name instead of holding its last picture.
        Assert.Equal(["P2", "P0", "P1", ""], Sample(() => sprite.SpriteName));
    }

    [Fact]
    public void A_numbered_sequence_pauses_blank_between_its_rounds()
    {
        var sprite = Pictures();
        _thing.Add<JxEffectAnimationController>(effect => (effect.m_SpriteName, effect.m_Total) = ("P", 3));
        // The pause shows as zero alpha, not as an empty name, so the reader maps it to "". Later
        // rounds within the second are cut off by the slice.
        Assert.Equal(["P2", "P0", "P1", "", "P0"], Sample(() => sprite.Alpha > 0 ? sprite.SpriteName : "")[..5]);
    }

    [Fact]
    public void A_tiled_texture_steps_from_its_top_row_and_stays_on_the_last_cell()
    {
        var renderer = _thing.Add<MeshRenderer>();
        var tiles = _thing.Add<TextureTileAnimationEx>(tiles => (tiles.XTile, tiles.YTile, tiles.loop) = (2, 2, false));
        // With two rows a V offset of 0.5 is the top one. The first (0, 0) is read before any
        // step; then come top right, bottom left and bottom right, where the offset stays because
        // loop is off.
        Assert.Equal(
            [new(0, 0), new(0.5f, 0.5f), new(0, 0), new Vector2(0.5f, 0)],
            Sample(() => renderer.Material.TextureOffset)
        );
        Assert.False(tiles.Enabled);
    }

    /// <summary>The values that something takes over a second, each once for as long as it lasts.</summary>
    private static List<T> Sample<T>(Func<T> read)
    {
        List<T> values = [read()];
        for (var step = 0; step < 30; step++)
        {
            GameLoop.Step();
            // Compares with the last value alone, so one that returns later is listed again. The
            // reader runs twice without a step between, so it must have no side effects.
            if (!Equals(values[^1], read()))
                values.Add(read());
        }
        return values;
    }

    private Sprite Pictures()
    {
        var pictures = Enumerable.Range(0, 3).Select(n => new AtlasSprite($"P{n}", new Texture(4, 4), new(0, 0, 4, 4)));
        // Starting on P2 makes the animations' change to P0 visible as a new sample.
        return _thing.Add<Sprite>(sprite => (sprite.Atlas, sprite.SpriteName) = (new("Pictures", pictures), "P2"));
    }
}
