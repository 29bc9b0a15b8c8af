/*
 * Drives the controls as a player would, by taps, keys and typed text, and checks their values and
 * the events they raise. Callbacks append to the Heard list, so its content shows which events
 * came, in which order, and that no others did. Input that is fed in takes effect when the game
 * loop steps, so tests that call FeedText or FeedKey themselves step the loop before they look at
 * the result.
 */
namespace Fernreach.Widgets.Tests.Runtime;

public sealed class ControlTests : WindowTest
{
    [Fact]
    public void One_toggle_of_a_group_is_on_whether_set_by_the_player_or_by_code()
    {
        Toggle Tab(string name, SceneObject window, float x) =>
            Place<Box>(window, x)
                .Object.Add<Toggle>(toggle => (toggle.Group, toggle.Changed) = (1, on => Heard.Add($"{name} {on}")));
        var (first, _, elsewhere) = (Tab("a", Window, 0), Tab("b", Window, 200), Tab("c", NewWindow(1), 400));
        // Set silently, so c leaves no entry in Heard. It has the same group number but another
        // window, and must stay on to the end.
        elsewhere.SetSilently(true);
        first.Value = true;
        Tap(200, 0);
        // A second tap on the toggle that is on changes nothing and reports nothing, so a group
        // cannot be emptied by tapping.
        Tap(200, 0);
        Assert.Equal(["a True", "a False", "b True"], Heard);
        Assert.True(elsewhere.Value);
    }

    /// <summary>
    /// The second tap of a quick pair is ignored, as it would undo the first; a later single tap
    /// does untick the box.
    /// </summary>
    [Fact]
    public void A_double_click_ticks_a_box_and_leaves_it_so()
    {
        var box = Place<Box>(Window).Object.Add<Toggle>();
        Tap();
        TapAtOnce();
        Assert.True(box.Value);
        Tap();
        Assert.False(box.Value);
    }

    [Fact]
    public void A_slider_follows_the_pointer_in_steps_and_carries_its_thumb()
    {
        var track = Place<Box>(Window, width: 400).Object;
        // Lets the pointer hit up to 15 beyond either end of the track; without it the tap at 212
        // would miss, since the track ends at 200.
        track.Add<HitBox>(box => box.Reach = new(15, 0));
        // Five steps are the values 0, 0.25, 0.5, 0.75 and 1. A tap at -90 is (200 - 90) / 400 =
        // 0.275, which snaps to 0.25 and puts the thumb at -100.
        var slider = track.Add<Slider>();
        (slider.Thumb, slider.Steps, slider.Changed) = (new SceneObject("Thumb", track), 5, value =>
            Heard.Add($"{value}")
        );
        Tap(-90, 0);
        Assert.Equal(-100, slider.Thumb.LocalPosition.X);
        // The outer half of the knob at the end.
        Tap(212, 0);
        // Not a number is taken as 0 and reported like any other change.
        slider.Value = float.NaN;
        Assert.Equal(["0.25", "1", "0"], Heard);
    }

    [Fact]
    public void Escape_is_for_the_window_until_a_field_has_been_pressed_or_typed_into()
    {
        var name = Place<Label>(Window, 0, 50, 200, 40).Object.Add<TextInput>();
        // Focus given by code does not yet claim the back key; the first typed letter does.
        name.FocusAndSelect();
        Assert.False(TextInput.TakesBack);
        Input.FeedText("F");
        GameLoop.Step();
        GameLoop.Step();
        Assert.True(TextInput.TakesBack);
    }

    [Fact]
    public void Whoever_starts_to_type_in_a_window_writes_into_its_field_but_a_space_is_for_the_buttons()
    {
        var search = Place<Label>(Window, 0, 50, 200, 40).Object.Add<TextInput>();
        Window.Add<TypingStarts>();
        // A space neither focuses the field nor reaches it, while a letter does both, so nothing
        // of what is typed gets lost.
        Type(" ");
        Assert.False(search.Focused);
        Type("f");
        Type("ern");
        Assert.Equal("fern", search.Text);

        // A new search replaces the old one, but a letter goes on.
        search.Focused = false;
        Type("moss");
        Assert.Equal("moss", search.Text);
        (search.Focused, search.Multiline) = (false, true);
        Type("es");
        Assert.Equal("mosses", search.Text);

        void Type(string text)
        {
            Input.FeedText(text);
            GameLoop.Step();
        }
    }

    [Fact]
    public void Inputs_take_typing_and_pasting_within_their_limits()
    {
        var name = Place<Label>(Window, 0, 50, 200, 40)
            .Object.Add<TextInput>(input => (input.Limit, input.Placeholder) = (6, "Name"));
        var code = Place<Label>(Window, 0, 0, 60, 40)
            .Object.Add<TextInput>(input => (input.IsPassword, input.Filter) = (true, InputFilter.Digits));
        code.Submitted = Heard.Add;
        Assert.Equal("Name", name.Label.Text);

        Tap(0, 50);
        // The plant counts as one character, so two steps left put the caret right behind it and
        // one backspace removes it whole. Pasting drops the line break and fills the room that is
        // left: 3 of 6 are used, so only "ele" goes in.
        Input.FeedText("F🌿rn");
        Press(Key.Left);
        Press(Key.Left);
        Press(Key.Backspace);
        App.Clipboard = "e\nleaves";
        Press(Key.Control, Key.V);
        Assert.Equal("Felern", name.Text);

        Press(Key.Tab);
        // The filter drops the letters and keeps nine digits. The label shows eight dots at most,
        // yet Enter submits all nine.
        Input.FeedText("12ab3456789");
        Press(Key.Control, Key.A, Key.C);
        // Copying from a password field does nothing, so the clipboard still holds the earlier
        // text, checked below.
        Press(Key.Control, Key.C);
        Assert.Matches("^•{3,8}$", code.Label.Text);
        Press(Key.Enter);
        Assert.Equal(["123456789"], Heard);
        Assert.Equal(("e\nleaves", false), (App.Clipboard, Input.IsTyping));
        Press(Key.Tab);
        Assert.True(name.Focused);
    }

    /// <summary>
    /// The limit is 5. The family, the thumb with its skin tone, the flag and the keycap count as
    /// one each, so "a" is the fifth and "bc" is cut. Each accent counts on its own, so the e keeps
    /// four of its six.
    /// </summary>
    [Theory]
    [InlineData("A\u2764\uFE0Fb\u2764\uFE0Fc", 0)]
    [InlineData(
        "\U0001F468\u200D\U0001F469\u200D\U0001F467\U0001F44D\U0001F3FD\U0001F1EB\U0001F1F71\uFE0F\u20E3abc",
        2
    )]
    [InlineData("e\u0301\u0301\u0301\u0301\u0301\u0301", 2)]
    public void An_emoji_is_one_character_whatever_it_is_made_of_but_accents_count(string typed, int tooMany)
    {
        var kept = typed[..^tooMany];
        var name = Place<Label>(Window, 0, 50, 200, 40).Object.Add<TextInput>(input => input.Limit = 5);
        Tap(0, 50);
        // The keyboard sends an emoji in parts.
        foreach (var rune in typed.EnumerateRunes())
            Input.FeedText($"{rune}");
        GameLoop.Step();
        Assert.Equal((kept, 5), (name.Text, name.Length));
        // Text set by code is cut to the limit just like typed text.
        name.Text = typed;
        Assert.Equal(kept, name.Text);

        for (var left = 5; left > 0; left--)
        {
            Assert.Equal(left, name.Length);
            Press(Key.Home);
            Press(Key.Delete);
        }
        Assert.Equal("", name.Text);
    }

    /// <summary>
    /// Wholes lists the codes that the caret treats as one character. One step left of the b, a
    /// backspace removes all of {12}; two more steps left pass the c and {7}, so the d lands before
    /// the code.
    /// </summary>
    [Fact]
    public void A_code_that_counts_as_one_character_is_passed_and_deleted_whole_and_fills_the_field_by_its_letters()
    {
        var line = Place<Label>(Window, 0, 50, 200, 40)
            .Object.Add<TextInput>(input => (input.Limit, input.Text) = (12, "a{7}{12}b"));
        line.Wholes = ["{7}", "{12}"];
        Tap(90, 50);
        Press(Key.End);
        Press(Key.Left);
        Press(Key.Backspace);
        Input.FeedText("c");
        Press(Key.Left);
        Press(Key.Left);
        Input.FeedText("d");
        GameLoop.Step();
        Assert.Equal("ad{7}cb", line.Text);

        // One that is typed by hand is whole from its last letter on, and one that does not fit stays out.
        Input.FeedText("{7");
        Input.FeedText("}");
        Press(Key.Backspace);
        Assert.Equal("ad{7}cb", line.Text);
        Press(Key.End);
        // The limit counts letters: 7 are there and xyz makes 10, so the 4 of {12} would exceed 12
        // and none of them is taken.
        Input.FeedText("xyz{12}");
        GameLoop.Step();
        Assert.Equal("ad{7}cbxyz", line.Text);
    }

    /// <summary>
    /// Letters and keys queued without a step between them must be handled in one common order. The
    /// eight backspaces clear Fernando, Kika becomes Kiki, and the Tab sends the digits to the
    /// second field.
    /// </summary>
    [Fact]
    public void Whatever_is_typed_within_one_frame_arrives_in_its_order()
    {
        var name = Place<Label>(Window, 0, 50, 200, 40).Object.Add<TextInput>(input => input.Text = "Fernando");
        var code = Place<Label>(Window, 0, 0, 200, 40).Object.Add<TextInput>();
        code.Submitted = Heard.Add;
        Listening("button", Window, 300).Require<HitBox>().Shortcut = Shortcut.Onward;
        Tap(90, 50);
        for (var time = 0; time < 8; time++)
            Strike(Key.Backspace);
        Input.FeedText("Kika");
        Strike(Key.Backspace);
        Input.FeedText("i");
        Strike(Key.Tab);
        Input.FeedText("12");
        GameLoop.Step();
        Assert.Equal(("Kiki", "12"), (name.Text, code.Text));

        // What the fields take presses no button later, when its state shows.
        GameLoop.Step();
        // Keys alone carry no text, so the spaces leave the code unchanged. The two Tabs go round
        // both fields and back, and Enter submits 12; the button would add its own entry to Heard
        // if a key reached it.
        foreach (var key in (Key[])[Key.Space, Key.Space, Key.Tab, Key.Tab, Key.Enter])
            Strike(key);
        GameLoop.StepFor(1);
        Assert.Equal(["12"], Heard);

        static void Strike(Key key)
        {
            Input.FeedKey(key, true);
            Input.FeedKey(key, false);
        }
    }

    /// <summary>
    /// The tap beside the list closes it without a report, so Heard holds just the later choice.
    /// </summary>
    [Fact]
    public void A_drop_down_closes_on_a_choice_and_on_a_tap_beside_it()
    {
        var list = Place<Box>(Window, height: 40)
            .Object.Add<DropDown>(list => (list.Items, list.Changed) = (["Oak", "Elm"], Heard.Add));
        Tap();
        Tap(500, 0);
        Tap();
        Tap(0, -90);
        Assert.Equal(["Elm"], Heard);
        Assert.False(list.IsOpen);
    }

    [Fact]
    public void Tweens_wait_land_exactly_and_can_be_turned_round()
    {
        // Stops scaled time, so the tween passes only if it runs on real time.
        Clock.TimeScale = 0;
        var box = Place<Box>(Window).Object;
        var tween = box.TweenPosition(new Vector3(90, 0, 0), 1);
        (tween.Delay, tween.Finished) = (0.5f, () => Heard.Add($"{box.LocalPosition.X}"));
        GameLoop.StepFor(1);
        // After the delay of 0.5 half of the duration is over, hence 45 of 90. The next second
        // ends the tween at exactly 90.
        Assert.Equal(45, box.LocalPosition.X, 0.01);
        GameLoop.StepFor(1);
        tween.PlayReverse();
        GameLoop.StepFor(2);
        tween.Rewind();
        tween.PlayForward();
        // Rewinding and starting again neither moves the box nor reports an end before the next
        // step.
        Assert.Equal(0, box.LocalPosition.X);
        Assert.Equal(["90", "0"], Heard);
    }

    [Fact]
    public void A_window_that_grows_on_being_shown_does_so_every_time()
    {
        var root = Window.Root;
        root.Add<ScaleTween>(tween => (tween.From, tween.Duration, tween.PlayOnEnable) = (Vector3.Zero, 0.2f, true));
        for (var time = 0; time < 2; time++)
        {
            // Read before any step, because the first frame shown must already have the starting
            // scale, both when the tween is added and when the root is switched on again.
            Assert.Equal(Vector3.Zero, root.LocalScale);
            GameLoop.StepFor(0.3f);
            Assert.Equal(Vector3.One, root.LocalScale);
            root.IsActive = false;
            root.IsActive = true;
        }
    }
}
