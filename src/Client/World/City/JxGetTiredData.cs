namespace Fernreach.Client.World.City;

/// <summary>The time to the next recovery of fatigue, as the server last told it.</summary>
public sealed class JxGetTiredData
{
    private static JxGetTiredData? m_self;

    public int m_tiredRemainTime;

    /// <summary>The real time at which <see cref="m_tiredRemainTime"/> was set.</summary>
    public float m_lastTime;

    public static bool IsFull => JxPlayer.sharedInstance.GetTired() >= JxUserDataMgr.SharedInstance.GetMaxTired();

    public static JxGetTiredData GetInstance() => m_self ??= new();

    public void ResetTiredTime() => (m_tiredRemainTime, m_lastTime) = (0, 0);

    public void SetTiredRemainTime(int seconds)
    {
        (m_tiredRemainTime, m_lastTime) = (seconds, Clock.RealTime);
        if (!IsFull)
            JxCityMainUICtrl.GetInstance()?.CountTiredTime();
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().ResetTiredTime();
}
