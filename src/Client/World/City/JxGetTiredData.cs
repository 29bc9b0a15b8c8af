namespace Fernreach.Client.World.City;

/// <summary>The time to the next recovery of fatigue.</summary>
public partial class JxGetTiredData
{
    private static JxGetTiredData? m_self;

    public static JxGetTiredData GetInstance() => m_self ??= new();

    public void ResetTiredTime() => Pending.Feature();

    public void SetTiredRemainTime(int seconds) => Pending.Feature();
}
