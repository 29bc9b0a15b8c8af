namespace Fernreach.Client.Creatures.Breeding;

/// <summary>An egg of the incubator, which counts down from the time that the server last reported.</summary>
public sealed class EggInfo(Egg first)
{
    private float _readyAt = Clock.RealTime + first.remainTime;

    public Egg egg
    {
        get;
        set => (field, _readyAt) = (value, Clock.RealTime + value.remainTime);
    } = first;

    public float GetRemainTime() => Math.Max(_readyAt - Clock.RealTime, 0);

    public int GetRemainMin() => (int)GetRemainTime() / 60;

    public bool IsTimeOut() => GetRemainTime() <= 0;

    public string TimeLabel()
    {
        var left = TimeSpan.FromSeconds((int)GetRemainTime());
        return Localization.Format("REMAIN_TIMES", (int)left.TotalHours, left.Minutes, left.Seconds);
    }
}
