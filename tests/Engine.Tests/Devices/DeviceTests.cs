/*
 * Feeds raw input, focus changes, preferences and addresses to the engine's static services and
 * checks what game code sees of them. Fed input becomes visible with the next GameLoop.Step, so
 * the input tests alternate between feeding and stepping. The nested FocusListener notes each
 * focus message it receives.
 */
namespace Fernreach.Engine.Tests.Devices;

public class DeviceTests : EngineTest
{
    [Fact]
    public void A_tap_shorter_than_a_frame_is_seen_as_a_press_and_then_a_release()
    {
        Input.FeedButton(PointerButton.Left, true);
        Input.FeedButton(PointerButton.Left, false);
        // Both changes arrive before the first step, yet they are spread over two frames. The
        // third frame must show neither.
        foreach (var expected in new[] { (true, false), (false, true), (false, false) })
        {
            GameLoop.Step();
            Assert.Equal(expected, (Input.PointerPressed, Input.PointerReleased));
        }
    }

    [Fact]
    public void A_chord_counts_although_its_modifier_is_up_again_when_the_frame_begins()
    {
        Input.FeedKey(Key.Control, true);
        GameLoop.Step();
        Input.FeedKey(Key.V, true);
        Input.FeedKey(Key.V, false);
        Input.FeedKey(Key.Control, false);
        GameLoop.Step();
        // Control was released before this step, but it still counts for the frame in which V was
        // pressed, and only for that one.
        Assert.True(Input.WasPressed(Key.V) && Input.IsWith(Key.Control));
        GameLoop.Step();
        Assert.False(Input.IsWith(Key.Control));
    }

    /// <summary>
    /// W and Up point the same way and give 1, not 2. A and Down give a diagonal of length 1, so
    /// 0.707 each, and D and Left cancel out.
    /// </summary>
    [Theory]
    [InlineData(Key.W, Key.Up, 0, 1)]
    [InlineData(Key.A, Key.Down, -0.707f, -0.707f)]
    [InlineData(Key.D, Key.Left, 0, 0)]
    public void Letters_and_arrows_feed_the_stick_unless_the_player_types(Key first, Key second, float x, float y)
    {
        Input.FeedKey(first, true);
        Input.FeedKey(second, true);
        GameLoop.Step();
        Assert.Equal(0, Vector2.Distance(new(x, y), Input.Stick), 0.001);
        // Typing silences the stick at once, without another step, although the keys are still
        // down.
        Input.IsTyping = true;
        Assert.Equal(Vector2.Zero, Input.Stick);
    }

    [Fact]
    public void A_change_of_focus_reaches_hidden_components_once()
    {
        var listener = new SceneObject().Add<FocusListener>();
        listener.SetActive(false);
        // The repeated false is no change, so three calls give two messages, and they arrive
        // although the object is inactive.
        foreach (var focused in (bool[])[false, false, true])
            App.SetFocus(focused);
        Assert.Equal([false, true], listener.Heard);
    }

    [Fact]
    public void Preferences_outlive_a_restart()
    {
        Preferences.SetFloat("volume", 0.25f);
        Preferences.SetString("name", "Ffion \"Fi\"");
        GameLoop.Step();
        // Reset takes the place of a restart. Afterwards "name" holds text that is no number, so
        // GetInt returns the given default of 7.
        GameLoop.Reset();
        Assert.Equal(
            (0.25f, "Ffion \"Fi\"", 7),
            (Preferences.GetFloat("volume"), Preferences.GetString("name"), Preferences.GetInt("name", 7))
        );
    }

    /// <summary>
    /// The cases are a text cut off in the middle, a null in place of the whole object and a null
    /// as the value.
    /// </summary>
    [Theory]
    [InlineData("{\"rate\": \"6")]
    [InlineData("null")]
    [InlineData("{\"rate\": null}")]
    public void Damaged_preferences_give_the_defaults(string contents)
    {
        File.WriteAllText(Path.Combine(App.DataFolder, Preferences.FileName), contents);
        Assert.Equal(30, Preferences.GetInt("rate", 30));
    }

    [Theory]
    [InlineData("https://example.org/news", LogLevel.Info)]
    [InlineData("file:///bin/sh", LogLevel.Warning)]
    public void Only_web_addresses_are_opened(string address, LogLevel outcome)
    {
        App.OpenUrl(address);
        // Single also demands that opening an address logs exactly one entry.
        Assert.Equal(outcome, Assert.Single(Logged).Level);
    }

    private sealed class FocusListener : Component
    {
        public List<bool> Heard { get; } = [];

        protected override void OnAppFocus(bool focused) => Heard.Add(focused);
    }
}
