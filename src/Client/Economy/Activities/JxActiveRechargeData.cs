namespace Fernreach.Client.Economy.Activities;

/// <summary>Which pop-ups this login has shown.</summary>
public partial class JxActiveRechargeData
{
    private static JxActiveRechargeData? m_self;

    public static JxActiveRechargeData GetInstance() => m_self ??= new();

    public bool m_isShowActive;
    public bool m_isShowPanel;

    public void Clear() => Pending.Feature();

    public bool IsShowActivePanel => m_isShowPanel;
}
