/*
 * Checks what the journeys expect of Game: clients that share a clock but no state, clicks that
 * travel through the pointer, and failures that surface as JourneyException. Work handed to Run or
 * Read executes inside the client, so its effects have to be read back through that same client.
 * Where a test needs something to press, OpenWindow builds a window with one labelled button that
 * counts its clicks.
 */
namespace Fernreach.Journeys.Driving;

/// <summary>What every other journey takes for granted.</summary>
public class HarnessTests
{
    /// <summary>
    /// Each client has its own copy. A value set inside Run is seen by Read on that client, while
    /// the copy of the test process stays 0, so no test has to reset it.
    /// </summary>
    private static int s_clicks;

    [Fact]
    public void Clients_share_a_clock_but_no_state_and_a_restart_keeps_only_files()
    {
        using var first = new Game();
        var second = new Game(first.Sandbox, "Rowan");
        int amount = 5;
        first.Run(() => Preferences.SetInt("kept", s_clicks = amount)).Pass(1f);

        Assert.Equal((5, 0, 0), (first.Read(() => s_clicks), second.Read(() => s_clicks), s_clicks));
        Assert.Equal(first.Read(() => Clock.Now), second.Read(() => Clock.Now));
        // The restart drops the static, which reads 0 again, while the preference is on file and
        // still gives 5.
        Assert.Equal((0, 5), first.Restart().Read(() => (s_clicks, Preferences.GetInt("kept"))));
    }

    [Fact]
    public void The_clock_stands_still_while_work_is_in_flight()
    {
        using var game = new Game();
        game.Run(() =>
            BackgroundWork.Run(() =>
            {
                Thread.Sleep(200);
                s_clicks++;
            })
        );
        // A sleep of 200 ms would span many frames if time ran on. One frame and one click show
        // that the frame waited for the work.
        Assert.Equal((1, 1), game.Read(() => (s_clicks, Clock.FrameCount)));
    }

    [Fact]
    public void A_click_goes_through_the_pointer_so_a_covered_button_is_out_of_reach()
    {
        using var game = new Game().Run(OpenWindow);
        game.Click("Press me").Click("Window/Button");
        Assert.Equal(2, game.Read(() => s_clicks));

        // The veil joins the window after the button and fills the screen, so it lies on top and
        // takes the pointer first.
        game.Run(() => new SceneObject("Veil", Scene.Find("Window")).Add<HitBox>().Size = Screen.Size);
        var failure = Assert.Throws<JourneyException>(() => game.Click("Press me"));
        Assert.Contains("text \"Press me\"", failure.Message);
        Assert.Equal(2, game.Read(() => s_clicks));
    }

    [Fact]
    public void An_exception_in_a_callback_or_missing_content_fails_the_journey()
    {
        using var game = new Game().Run(OpenWindow);
        game.Run(() => Scene.Find("Button")!.OnClick(() => throw new InvalidOperationException("jammed")));
        Assert.Contains("jammed", Assert.Throws<JourneyException>(() => game.Click("Press me")).Message);
        Assert.Throws<JourneyException>(() =>
            game.Run(() => Scene.Find("Window")!.Add<Sprite>().SpriteName = "no_such_sprite")
        );
    }

    [Fact]
    public void A_message_id_that_the_server_does_not_know_fails_the_journey()
    {
        using var game = new Game();
        string url = game.Server.Url;
        game.Run(() => new SceneObject().Add<HttpMgr>());
        // Step is inside the lambda so that a failure which comes only in a later frame is caught
        // too.
        var failure = Assert.Throws<JourneyException>(() =>
            game.Run(() => HttpMgr.HttpCmdRequest(url, (ProtocolId)987654, 0, false)).Step(3)
        );
        Assert.Contains("987654", failure.Message);
    }

    [Fact]
    public void Texts_that_lie_over_each_other_are_reported_and_a_picture_can_be_saved()
    {
        using var game = new Game().Run(OpenWindow);
        Assert.Empty(game.TextProblems);
        // The copy lies exactly on its model, and the pair counts as one problem.
        game.Run(() => Scene.Find("Button")!.Instantiate(Scene.Find("Window")));
        Assert.StartsWith("overlap", Assert.Single(game.TextProblems));

        string path = Path.Combine(game.Sandbox.Folder, "shot.png");
        game.Shot(path);
        Assert.True(new FileInfo(path).Length > 0);
    }

    [Fact]
    public void Letters_that_are_too_small_are_reported_unless_they_keep_a_least_size()
    {
        using var game = new Game().Run(OpenWindow).Run(() => Scene.Find("Button")!.LocalScale = new(0.4f));
        Assert.StartsWith("small", Assert.Single(game.TextProblems));
        game.Run(() => Scene.Find("Button")!.Require<Label>().LeastSize = 12);
        Assert.Empty(game.TextProblems);
    }

    private static void OpenWindow()
    {
        var button = new SceneObject("Button", new SceneObject("Window").Add<WindowRoot>().Object);
        button.Add<Label>(label => (label.Size, label.Text) = (new(200, 60), "Press me"));
        button.OnClick(() => s_clicks++);
    }
}
