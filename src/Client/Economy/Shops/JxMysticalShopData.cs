namespace Fernreach.Client.Economy.Shops;

/// <summary>How long the mystical shop stays open.</summary>
public class JxMysticalShopData
{
    private static JxMysticalShopData? m_self;

    /// <summary>Seconds left at <see cref="m_lastMysticalTime"/>, on the real clock.</summary>
    public int m_mysticalRemainTime;
    public float m_lastMysticalTime;

    /// <summary>Whole seconds until it closes; 0 while it is not there.</summary>
    public int SecondsLeft => Math.Max(0, (int)(m_mysticalRemainTime - (Clock.RealTime - m_lastMysticalTime)));

    public static JxMysticalShopData GetInstance() => m_self ??= new();

    public void ResetShopTime() => (m_mysticalRemainTime, m_lastMysticalTime) = (0, 0);

    public void GetMysticalRemainTime(int remainTime) =>
        (m_mysticalRemainTime, m_lastMysticalTime) = (remainTime, Clock.RealTime);

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().ResetShopTime();
}
