namespace Fernreach.Client.Economy.Auction;

/// <summary>Writes the time that a lot has left into its label.</summary>
public class LotCountdown : Component
{
    private int mRemainTime;
    private float mLastRealTime;

    public int SecondsLeft => Math.Max(0, (int)(mRemainTime - mElapsedTime));
    private float mElapsedTime => Clock.RealTime - mLastRealTime;

    public void Begin(int seconds)
    {
        (mRemainTime, mLastRealTime) = (seconds, Clock.RealTime);
        OnUpdate();
    }

    protected override void OnUpdate() => Object.Require<Label>().Text = Countdown.Format(SecondsLeft);
}
