namespace Fernreach.Client.Economy.Wheels;

/// <summary>The spins that the player holds on the rebate wheel.</summary>
public class JxRechargeShopDataMgr
{
    private static JxRechargeShopDataMgr? m_self;

    public List<RebatingRotaryItem> m_rechargeList = [];

    /// <summary>What the wheel shows while the player has no spin.</summary>
    public List<RatioInfo> m_firstRatioList = [];
    public string m_explain = "";

    /// <summary>Seconds left at <see cref="m_lastTime"/>, on the real clock.</summary>
    public float m_remainTime;
    public float m_lastTime;

    public static JxRechargeShopDataMgr GetInstance() => m_self ??= new();

    public void ClearData() => (m_rechargeList, m_firstRatioList, m_explain) = ([], [], "");

    public void SetRechargeData(RebatingRotaryTableSC data)
    {
        (m_rechargeList, m_firstRatioList, m_explain) = (
            [.. data.items],
            [.. data.nullRechargeRatios],
            data.activityDesc ?? ""
        );
        (m_remainTime, m_lastTime) = (data.surplusTime / 1000f, Clock.RealTime);
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().ClearData();
}
