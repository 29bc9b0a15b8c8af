namespace Fernreach.Client.Economy.Auction;

/// <summary>Writes the hours and minutes that a lot has left into its label.</summary>
public class LotCountdown : Component
{
    /// <summary>Takes the hours and the minutes.</summary>
    public string m_format = "{0:D2}:{1:D2}";

    private float _endsAt;

    public int SecondsLeft => Math.Max(0, (int)(_endsAt - Clock.RealTime));

    public void Begin(int seconds)
    {
        _endsAt = Clock.RealTime + seconds;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        var left = TimeSpan.FromSeconds(SecondsLeft);
        Object.Require<Label>().Text = string.Format(m_format, (int)left.TotalHours, left.Minutes);
    }
}
