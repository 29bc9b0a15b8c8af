/*
 * Drives the pointer and the back shortcut against real windows and checks who answers, in what
 * order and how often. Boxes made by Listening write their name into Heard when clicked, so a test
 * reads as a list of deeds followed by the names expected. Time matters throughout: Tap lets 0.4
 * seconds pass first and so starts a fresh click, while TapAtOnce follows on as the second half of
 * a double click. The later tests use the same input to check drags, anchors, plates in the world,
 * screen queries and the memory used by idle frames.
 */
namespace Fernreach.Widgets.Tests.Runtime;

public sealed class PointerTests : WindowTest
{
    [Fact]
    public void Cameras_outrank_panels_which_outrank_depths_which_outrank_hierarchy_order()
    {
        // The panel is made first and so comes earliest in the hierarchy. It can win only through
        // its depth, not through its place among the children.
        var panel = new SceneObject("Panel", Window).Add<Panel>();
        Listening("panel", panel.Object);
        var deep = Listening("deep", Window);
        Listening("last", Window);
        Tap();
        deep.Depth = 50;
        Tap();
        panel.Depth = 1;
        Tap();
        var popup = Listening("popup", NewWindow(depth: 1));
        Tap();
        // With the popup's hit box off and the panel fully transparent, both drop out. The click
        // falls to deep, whose depth of 50 still beats the later sibling last.
        popup.Require<HitBox>().Enabled = false;
        panel.Alpha = 0;
        Tap();
        Assert.Equal(["last", "deep", "panel", "popup", "deep"], Heard);
    }

    [Fact]
    public void A_handler_replaces_the_last_and_a_grey_button_blocks_without_answering()
    {
        Listening("backdrop", Window);
        var button = Listening("old", Window).Object.Add<Button>();
        button.OnClick(() => Heard.Add("new"));
        Tap();
        button.Interactable = false;
        Tap();
        Assert.Equal(["new"], Heard);
        // The backdrop is missing here too, because the grey button lies over it and blocks it.
        Assert.Empty(ScreenQuery.Tappables());
    }

    [Fact]
    public void A_button_that_is_off_tells_a_click_why_but_not_the_second_half_of_a_double_click()
    {
        Pointer.Refused += Heard.Add;
        var button = Listening("old", Window).Object.Add<Button>();
        // The first click runs this handler, which turns the button off and leaves the reason
        // behind. The tap that follows at once stays silent as a second half, and only the fresh
        // click after it hands "spent" to Refused.
        button.OnClick(() => button.AllowUnless("spent"));
        Tap();
        TapAtOnce();
        Assert.Empty(Heard);
        Tap();
        Assert.Equal(["spent"], Heard);
    }

    [Fact]
    public void A_pointer_that_rests_is_told_the_tip_until_it_presses_or_leaves()
    {
        Listening("click", Window).Require<HitBox>().Tip = "What it does";
        // Looks the tip up by its path each time, so null means that no tip is in the scene.
        string? Shown() => Scene.Find("RestingTip/Text")?.Require<Label>().Text;

        MoveTo(10, 0);
        Assert.Null(Shown());
        GameLoop.StepFor(0.6f);
        Assert.Equal("What it does", Shown());
        // The press takes the tip away, and resting on in the same spot does not bring it back.
        // The pointer has to move first, which the step from 10 to 0 does.
        Hold(true);
        Hold(false);
        GameLoop.StepFor(0.6f);
        Assert.Null(Shown());
        MoveTo(0, 0);
        GameLoop.StepFor(0.6f);
        Assert.NotNull(Shown());
        MoveTo(300, 0);
        GameLoop.Step();
        Assert.Null(Shown());
    }

    [Fact]
    public void A_window_that_comes_by_itself_takes_no_click_that_was_meant_for_what_it_covers()
    {
        Listening("world", Window);
        Tap();
        // Lets the tap grow old, so that the window opened next does not pass for an answer to it.
        GameLoop.StepFor(2);
        var uninvited = Listening("question", NewWindow(depth: 1)).Object;
        uninvited.Add<WindowFrame>();
        TapAtOnce();
        Assert.Equal(["world"], Heard);
        // Nor does the key for going back look for another use, such as leaving the game.
        Assert.True(Shortcuts.Tap(Shortcut.Back));
        // Half a second is enough for the window to start answering. The back key is then free
        // again, and since nothing here claims it, Tap returns false.
        GameLoop.StepFor(0.5f);
        Assert.False(Shortcuts.Tap(Shortcut.Back));
        Tap();
        Assert.Equal(["world", "question"], Heard);

        // What the player has asked for can be pressed at once.
        Listening("answer", NewWindow(depth: 2)).Object.Add<WindowFrame>();
        Tap();
        Assert.Equal("answer", Heard[^1]);
        GameLoop.StepFor(2);
        // Two seconds after the last press a new window would count as uninvited. Expect, called
        // before it opens, makes it count as wanted.
        Visitors.Expect();
        Listening("late answer", NewWindow(depth: 3)).Object.Add<WindowFrame>();
        Tap();
        Assert.Equal("late answer", Heard[^1]);
        GameLoop.StepFor(2);
        Visitors.AreAllExpected = true;
        Listening("result", NewWindow(depth: 4)).Object.Add<WindowFrame>();
        Tap();
        Assert.Equal("result", Heard[^1]);

        // What has waited for the player to be free comes right after a press.
        Visitors.OpenUninvited(() => Listening("late thanks", NewWindow(depth: 5)).Object.Add<WindowFrame>());
        TapAtOnce();
        Assert.Equal("result", Heard[^1]);
    }

    /// <summary>
    /// Each row is a list of deeds played in order, followed by the clicks the button must have
    /// heard one second after the last. In "cover, down, up, uncover" the click made on the cover
    /// is kept and reaches the button once the cover is gone. In "cover, down, up, wait, uncover"
    /// ten seconds pass in between and it is dropped.
    /// </summary>
    [Theory]
    [InlineData("cover, down, up, uncover", 1)]
    [InlineData("cover, down, uncover, up", 1)]
    [InlineData("down, cover, up, uncover", 1)]
    [InlineData("cover, down, up, hide, uncover, show", 0)]
    [InlineData("cover, down, up, elsewhere, uncover", 0)]
    [InlineData("cover, down, up, wait, uncover", 0)]
    [InlineData("cover, key, uncover", 1)]
    [InlineData("cover, key, key, uncover", 1)]
    [InlineData("cover, key, wait, uncover", 0)]
    [InlineData("cover, key, window, uncover", 0)]
    [InlineData("down, up, cover, down, up, uncover", 1)]
    [InlineData("down, up, switch and cover, down, up, uncover", 1)]
    [InlineData("down, up, switch and cover, pause, down, up, uncover", 1)]
    [InlineData("down, up, switch and cover, pause, pause, down, up, uncover", 2)]
    [InlineData("cover, down, up, switch, uncover", 0)]
    [InlineData("down, up, cover, uncover, down, up", 1)]
    [InlineData("down, up, cover, down, uncover, up", 1)]
    [InlineData("down, up, cover, pause, uncover, down, up", 1)]
    [InlineData("down, up, cover, uncover, cover, pause, uncover, down, up", 1)]
    [InlineData("down, up, cover, uncover, pause, down, up", 2)]
    public void A_click_under_a_passing_cover_counts_once_that_has_gone(string deeds, int clicks)
    {
        var button = Listening("button", Window);
        var caption = Place<Label>(button.Object.Add<Button>().Object);
        caption.Text = "Buy";
        // The key and the pointer lead to the same button, so both kinds of held input can be
        // counted in Heard.
        button.Require<HitBox>().Shortcut = Shortcut.Back;
        // NewWindow returns the camera's object, so its parent is the root that holds the whole
        // window. Switching that root hides or shows camera and hit box together.
        var cover = NewWindow(depth: 1).Parent!;
        cover.Add<PassingCover>();
        // Reaches beyond the edges of the screen, so that a press anywhere meets the cover first.
        Place<Box>(cover.Require<WindowRoot>().Camera.Object, width: 2000, height: 2000).Object.Add<HitBox>();
        cover.SetActive(false);
        MoveTo(0, 0);
        foreach (var deed in deeds.Split(", "))
        {
            switch (deed)
            {
                case "switch" or "switch and cover":
                    // Other words on the button mean that a held click was meant for something
                    // else. That is why "cover, down, up, switch, uncover" ends with no click.
                    caption.Text = "Off";
                    cover.SetActive(true);
                    break;
                case "pause":
                    // One pause is not enough for a press on a button whose words have changed
                    // under the cover, but two of them, 0.8 seconds in all, let the second click
                    // count.
                    GameLoop.StepFor(0.4f);
                    break;
                case "cover" or "uncover":
                    cover.SetActive(deed == "cover");
                    break;
                case "down" or "up":
                    Hold(deed == "down");
                    break;
                case "key":
                    Assert.True(Shortcuts.Tap(Shortcut.Back));
                    break;
                case "window":
                    // Opens beneath the button's window and covers nothing, yet its arrival alone
                    // makes the held key press lapse.
                    NewWindow(depth: -1).Add<WindowFrame>();
                    break;
                case "hide" or "show":
                    button.SetActive(deed == "show");
                    break;
                case "elsewhere":
                    Tap(300, 0);
                    break;
                // Stands for "wait", long enough for a held click to lapse.
                default:
                    GameLoop.StepFor(10);
                    break;
            }
            // Gives each deed a frame of its own, so that the cover is seen to come and go before
            // the next one.
            GameLoop.Step();
        }
        // A held click may arrive some frames after the cover has gone, so counting at once could
        // miss it.
        GameLoop.StepFor(1);
        Assert.Equal(clicks, Heard.Count);
    }

    [Theory]
    [InlineData("nothing", 2)]
    [InlineData("nothing, but it counts once", 1)]
    [InlineData("window", 1)]
    [InlineData("words", 1)]
    [InlineData("next row", 1)]
    [InlineData("words while down", 1)]
    [InlineData("window after a stall", 1)]
    [InlineData("nothing, slowly", 2)]
    [InlineData("window, slowly", 1)]
    [InlineData("words, slowly", 1)]
    [InlineData("next row, slowly", 1)]
    public void A_double_click_is_one_click_if_the_first_half_changes_what_is_there(string change, int clicks)
    {
        var button = Listening("button", Window);
        var caption = Place<Label>(button.Object.Add<Button>().Object);
        // Once makes the second half be dropped even though nothing has changed, which sets this
        // row apart from plain "nothing".
        button.Require<HitBox>().Once = change == "nothing, but it counts once";
        Tap();
        // Only the part before the comma picks the change. "words, slowly" thus runs the words
        // case, and the ending is looked at further down.
        switch (change.Split(',')[0])
        {
            case "window" or "window after a stall":
                Listening("window", NewWindow(depth: 1)).Object.Add<Button>();
                break;
            case "words":
                caption.Text = "Back";
                break;
            case "next row":
                button.Object.Destroy();
                Listening("next row", Window).Object.Add<Button>();
                break;
        }
        // Half a second turns the second press into a click of its own if nothing has changed, but
        // it is still too soon after a change.
        if (change.EndsWith("slowly"))
            GameLoop.StepFor(0.5f);
        // One long frame is no time in which the player could have seen the new window, so the
        // press after it must still be ignored.
        if (change == "window after a stall")
            GameLoop.Step(1);
        Hold(true);
        // The words change between press and release, so the press was made on the old caption and
        // the release must not count as a click on the new one.
        if (change == "words while down")
            caption.Text = "Back";
        Hold(false);
        Assert.Equal(clicks, Heard.Count);

        // Together with the wait inside Tap this makes 0.7 seconds, after which the new state
        // takes clicks like any other.
        GameLoop.StepFor(0.3f);
        Tap();
        Assert.Equal(clicks + 1, Heard.Count);
    }

    [Fact]
    public void A_double_click_leaves_open_what_the_press_alone_has_brought()
    {
        Place<Box>(Window)
            .OnPress(
                (_, isDown) =>
                {
                    // The cover opens on the press, so the release of that same tap already
                    // happens above it and must not click it.
                    if (isDown)
                        Listening("cover", NewWindow(depth: 1));
                }
            );
        Tap();
        TapAtOnce();
        Assert.Empty(Heard);

        Tap();
        Assert.Equal(["cover"], Heard);
    }

    [Fact]
    public void Code_can_press_and_click_what_the_pointer_cannot_reach()
    {
        var hidden = Listening("click", Window);
        hidden.OnPress((_, isDown) => Heard.Add($"press {isDown}"));
        hidden.Require<HitBox>().Enabled = false;
        Tap();
        // Both calls go straight to the handlers and pass by the hit box, which is off and has
        // just kept the real tap from being heard.
        hidden.SendPress(true);
        hidden.SendClick();
        Assert.Equal(["press True", "click"], Heard);
    }

    [Fact]
    public void Drags_and_long_presses_take_the_place_of_the_click()
    {
        var (slot, other) = (Listening("click", Window), Place<Box>(Window, 200));
        slot.OnLongPress(_ => Heard.Add("long"));
        slot.OnDoubleClick(_ => Heard.Add("double"));
        slot.OnDrag((go, delta) => go.LocalPosition += delta.WithZ());
        other.OnDrop((_, dropped) => Heard.Add($"drop at {dropped.LocalPosition.X:0}"));
        // Puts the target behind the slot. When the slot is let go at 200 it lies on top of the
        // target, and the drop must still find what is underneath.
        other.Object.SiblingIndex = 0;
        // On this screen a pixel and a design unit need not be the same length. The drop at 200
        // shows that the deltas arrive in the units that LocalPosition uses.
        Screen.Resize(1920, 1080);
        Tap();
        TapAtOnce();
        // Held for 0.6 seconds the press becomes a long press, and its release adds no click. The
        // drag that follows ends in a drop and adds none either.
        Hold(true);
        GameLoop.StepFor(0.6f);
        Hold(false);
        Drag(0, 0, 200, 0);
        Assert.Equal(["click", "click", "double", "long", "drop at 200"], Heard);
    }

    [Theory]
    [InlineData(1280, 720, 1280, 720)]
    [InlineData(2560, 1080, 2560, 1080)]
    [InlineData(800, 600, 800, 600)]
    public void An_anchored_widget_stays_in_its_corner(int width, int height, float right, float top)
    {
        // The box is 100 wide and high, so its top right corner lies at 590 + 50 = 640 and 310 +
        // 50 = 360, just the corner of a 1280 by 720 screen. After each resize it must be found in
        // the new corner.
        var corner = Place<Box>(Window, 590, 310);
        corner.Object.Add<ScreenAnchor>().Side = Pivot.TopRight;
        Screen.Resize(width, height);
        GameLoop.Step();
        Assert.InRange(Vector2.Distance(new Vector2(right, top), ScreenQuery.RectOf(corner.Object)!.Value.Max), 0, 0.1);
    }

    [Fact]
    public void A_plate_in_the_world_faces_the_camera_and_takes_taps()
    {
        var camera = new SceneObject("World") { Position = new Vector3(8, 6, 0) }.Add<Camera>();
        camera.Object.LookAt(Vector3.Zero);
        // The scale turns 100 units of the panel into one unit of the world. The box at 200
        // therefore begins 1.5 units beside the point the camera looks at, so the tap in the
        // middle misses it and the one at 170 hits.
        var plate = new SceneObject("Plate") { LocalScale = new Vector3(0.01f) }.Add<Panel>();
        Listening("talk", plate.Object, x: 200);
        Tap();
        Tap(170, 0);
        Assert.Equal(["talk"], Heard);
    }

    [Fact]
    public void The_tools_know_what_a_popup_covers()
    {
        var label = Place<Label>(Listening("under", Window).Object);
        label.Text = "[FF0000]Go[-]";
        Assert.NotNull(ScreenQuery.TapPoint(label.Object));
        Assert.Equal(("Go", false), ScreenQuery.Texts().Select(text => (text.Text, text.IsCovered)).Single());

        // The empty handler is needed, since it gives the box the hit box that covers what lies
        // below.
        Place<Box>(NewWindow(depth: 1), width: 1280, height: 720).OnClick(() => { });
        Assert.Null(ScreenQuery.TapPoint(label.Object));
        Assert.True(ScreenQuery.Texts().Single().IsCovered);
    }

    [Fact]
    public void An_idle_window_allocates_nothing()
    {
        var view = NewScrollView(Window);
        view.ScrollBar = Place<Box>(Window, 200).Object.Add<ScrollBar>();
        var rows = new SceneObject("Rows", view.Object).Add<RecyclingContent>();
        for (var i = 0; i < 6; i++)
            Place<Label>(Listening("row", rows.Object).Object.Add<Button>().Object).Text = "A [b]row[/b]";
        Place<Label>(Window).Object.Add<TextInput>().Focused = true;
        Place<Picture>(Window).Texture = new Texture(4, 4);
        // A tween that swings back and forth never ends, so the measured frames include a running
        // animation.
        Place<Box>(Window).Object.Add<ScreenAnchor>().TweenAlpha(0, 1).Repeat = TweenRepeat.PingPong;
        var list = new DrawList();
        long Frames()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 40; i++)
            {
                GameLoop.Step();
                list.Capture();
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
        // The first round is thrown away, because lists still grow and code is still being
        // compiled in it. Only the second has to come out at zero.
        Frames();
        Assert.Equal(0, Frames());
    }
}
