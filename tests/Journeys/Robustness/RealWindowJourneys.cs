/*
 * Drives the built game as a process of its own on a virtual screen, to test real keys, the right
 * mouse button and the window's size. Two processes run one after the other on the same data
 * directory: the first plays and switches to full screen and back, the second shows whether the
 * size was kept.
 */
namespace Fernreach.Journeys.Robustness;

public sealed class RealWindowJourneys
{
    [Fact]
    public void The_real_window_takes_keys_and_the_right_button_and_keeps_its_size()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The virtual screen runs on Linux only.");
        // The screen of the other journeys has but one pointer and one keyboard.
        var screen = VirtualScreen.Launch();
        var data = Directory.CreateTempSubdirectory("fernreach-window-");
        // The last two numbers are the width and height that the rest of the test expects: 800 by
        // 450.
        File.WriteAllText(
            Path.Combine(data.FullName, Preferences.FileName),
            """{ "Window.Bounds": "40 60 800 450" }"""
        );
        using (var game = new GameProcess(GameProcess.Built, data.FullName, choosesSize: true, display: screen))
        {
            game.EnterWorld();
            game.WaitFor("Line/Tap");
            // The condition presses Space itself, once per check, so the number of lines in the
            // talks does not matter.
            game.WaitUntil(
                () =>
                {
                    game.Press("space");
                    return !game.Sees("Line/Tap") && game.CanClick("Mask/Highlight");
                },
                "Space to end the opening talks"
            );
            game.Click("Exit");
            game.Pass(2);
            game.WaitFor("Bag");

            game.Click("Bag");
            game.WaitFor("Sell");
            game.RightClick("slot000");
            game.WaitUntil(() => game.Sees("ItemCard"), "the item's tip");
            game.Press("Escape");
            game.WaitFor("Sell");
            game.Click("Sell");
            game.WaitFor("ShowSellItemPanel/Confirm");
            game.Ask("Sure?");
            // Listed from the topmost window down. The next one must still be there a second
            // later, which proves that one Escape closes one window and not the whole stack.
            foreach (var top in (string[])["Sure?", "ShowSellItemPanel", "BackpackWindow"])
            {
                game.Pass(1);
                Assert.True(game.Sees(top));
                game.Press("Escape");
                game.WaitUntil(() => !game.Sees(top), $"{top} to close");
            }

            game.Press("F11");
            game.WaitUntil(() => game.Size.Width > 800, "full screen");
            // Right after the switch the window may lose and regain the keyboard.
            game.Pass(1);
            game.Press("alt+Return");
            game.WaitUntil(() => game.Size.Width == 800, "the window");
            game.Press("Escape");
            game.WaitFor("Leave");
            game.RequireNoErrors();
        }
        // Starts after the first process has been disposed. The earlier full screen must not have
        // replaced the remembered size.
        using (var game = new GameProcess(GameProcess.Built, data.FullName, choosesSize: true, display: screen))
        {
            game.WaitFor("LoginPanel/ConfirmBtn");
            Assert.Equal((800, 450), game.Size);
        }
        data.Delete(recursive: true);
    }
}
