namespace Fernreach.Client.Quests.HandIn;

/// <summary>What the task reward popup shows.</summary>
public partial class WP_TaskRewardShowData : WindowPopupModeBase
{
    public List<ItemMsg> v_DropItemList = [];
    public override string v_PrefabPath => "TaskRawardShow";
}
