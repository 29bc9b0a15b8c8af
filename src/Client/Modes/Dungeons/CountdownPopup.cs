namespace Fernreach.Client.Modes.Dungeons;

/// <summary>A question that answers itself when its time runs out.</summary>
public abstract class CountdownPopup : Component
{
    [Bound]
    private Label _secondsLeft = null!;

    /// <summary>How much of the time had passed before the player was free to see the question.</summary>
    public float SecondsMissed { get; set; }

    /// <summary>The text that holds the number of seconds.</summary>
    protected abstract string SecondsKey { get; }

    protected abstract void OnTimeUp();

    protected override void OnStart() => StartRoutine(CountDown);

    private IEnumerator CountDown()
    {
        for (int left = JxUtils.ParseInt(Localization.Get(SecondsKey)) - (int)SecondsMissed; left > 0; left--)
        {
            _secondsLeft.Text = $"{left}";
            yield return Wait.RealSeconds(1);
        }
        OnTimeUp();
    }
}
