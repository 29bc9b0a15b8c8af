namespace Fernreach.Client.Core.Updates;

/// <summary>The popup that offers the download of the extra resources and shows its reward.</summary>
public class UILoadingNeedResourse : Component
{
    public static void Offer(Action onClickLoad, int rewardId, string version) => Pending.Feature();
}
