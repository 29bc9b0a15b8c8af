/*
 * Lets a Game be driven through IPlayedGame, by explicit members that mostly forward to its own
 * methods.
 */
namespace Fernreach.Harness;

public sealed partial class Game : IPlayedGame
{
    DateTimeOffset IPlayedGame.Now => Sandbox.Time.GetUtcNow();

    void IPlayedGame.Click(string target, int index)
    {
        Vector2? before = null;
        // Clicks once two looks in a row find the same point, or when patience runs out. A target
        // that cannot be located ends the loop unclicked.
        for (int frames = 0; Locate(target, index) is { } point; frames++)
        {
            if (point == before || frames > FramesIn(RestPatience))
            {
                ClickAt(point);
                return;
            }
            before = point;
            Step();
        }
    }

    void IPlayedGame.ClickAt(Vector2 pixel) => ClickAt(pixel);

    void IPlayedGame.Hold(Key key, float seconds) => Hold(key, seconds);

    void IPlayedGame.Pass(float seconds) => Pass(seconds);

    JourneyException IPlayedGame.Failure(string reason) => Failure(reason);
}
