namespace Fernreach.Harness;

public sealed partial class Game : IPlayedGame
{
    DateTimeOffset IPlayedGame.Now => Sandbox.Time.GetUtcNow();

    void IPlayedGame.Click(string target, int index) => Click(target, index);

    void IPlayedGame.ClickAt(Vector2 pixel) => ClickAt(pixel);

    void IPlayedGame.Hold(Key key, float seconds) => Hold(key, seconds);

    void IPlayedGame.Pass(float seconds) => Pass(seconds);

    JourneyException IPlayedGame.Failure(string reason) => Failure(reason);
}
