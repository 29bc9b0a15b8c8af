namespace Fernreach.Client.Economy.Auction;

/// <summary>Writes the hours and minutes that a lot has left into its label.</summary>
public class LotCountdown : Component
{
    /// <summary>Takes the hours and the minutes.</summary>
    public string m_format = "{0:D2}:{1:D2}";

    private int mRemainTime;
    private float mLastRealTime;

    public int SecondsLeft => Math.Max(0, (int)(mRemainTime - mElapsedTime));
    private float mElapsedTime => Clock.RealTime - mLastRealTime;

    public void Begin(int seconds)
    {
        (mRemainTime, mLastRealTime) = (seconds, Clock.RealTime);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        var left = TimeSpan.FromSeconds(SecondsLeft);
        Object.Require<Label>().Text = string.Format(m_format, (int)left.TotalHours, left.Minutes);
    }
}
