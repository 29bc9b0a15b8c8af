namespace Fernreach.Client.Quests.Tasks;

/// <summary>The popup that shows a finished task's reward.</summary>
public partial class JxUITaskRewardShow : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
