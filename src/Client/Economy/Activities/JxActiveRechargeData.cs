namespace Fernreach.Client.Economy.Activities;

/// <summary>Where the pop-ups that follow a login stand.</summary>
public sealed class JxActiveRechargeData
{
    private static JxActiveRechargeData? m_self;

    /// <summary>The sequence has started.</summary>
    public bool m_isShowActive;

    /// <summary>One of its pop-ups is on screen, and tutorials wait.</summary>
    public bool m_isShowPanel;

    public bool IsShowActivePanel => m_isShowPanel;

    public static JxActiveRechargeData GetInstance() => m_self ??= new();

    public void Clear() => m_self = null;

    [Unused]
    public void RevertActivePanel() => m_isShowActive = false;

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().Clear();
}
