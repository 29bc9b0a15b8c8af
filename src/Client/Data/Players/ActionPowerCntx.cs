namespace Fernreach.Client.Data.Players;

/// <summary>The regeneration and the price of action points, which outlive any one currency bar.</summary>
public sealed class ActionPowerCntx
{
    /// <summary>Seconds from <see cref="m_lastRealTime"/> to the next point.</summary>
    public float m_countDownTime;
    public int m_maxAp;
    public int m_sellingApAmount;
    public int m_needCrystal;
    public int m_leftBuyTime;
    public float m_lastRealTime;

    /// <summary>Counts the points that have fallen due and starts the countdown to the next.</summary>
    public int Collect(float now, int interval)
    {
        float late = now - m_lastRealTime - m_countDownTime;
        float leftover = late % interval;
        (m_lastRealTime, m_countDownTime) = (now, leftover < 1 ? interval : interval - leftover);
        return 1 + (int)(late / interval);
    }
}
