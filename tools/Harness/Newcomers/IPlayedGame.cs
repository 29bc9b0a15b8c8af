namespace Fernreach.Harness.Newcomers;

/// <summary>What a <see cref="Newcomer"/> needs of a game, be it a journey's or a process of its own.</summary>
public interface IPlayedGame
{
    /// <summary>The time by which patience runs out.</summary>
    DateTimeOffset Now { get; }

    T Read<T>(Func<T> insideClient);
    bool Sees(string target);
    bool CanClick(string target);

    /// <summary>Taps a target once it rests, unless something comes up over it before that.</summary>
    void Click(string target, int index = 0);
    void ClickAt(Vector2 pixel);
    void Hold(Key key, float seconds);
    void Pass(float seconds);
    JourneyException Failure(string reason);
}
