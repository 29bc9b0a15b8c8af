namespace Fernreach.Client.Economy.Activities;

/// <summary>The city screen's button of the login reward.</summary>
public partial class JxCityRewardBtn : Component
{
    public static JxCityRewardBtn? Instance => Pending.Feature<JxCityRewardBtn?>(null);

    public void SetTime(int remainTime, float receivedAt, int id) => Pending.Feature();
}
