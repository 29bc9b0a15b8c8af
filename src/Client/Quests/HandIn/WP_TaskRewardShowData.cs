namespace Fernreach.Client.Quests.HandIn;

/// <summary>What the task reward popup shows.</summary>
public partial class WP_TaskRewardShowData : WindowPopupModeBase
{
    public List<ItemMsg> v_DropItemList = [];

    /// <summary>The popup bids farewell to the story, and says what there is after it.</summary>
    public bool EndsStory;
    public override string v_PrefabPath => EndsStory ? "StoryEndShow" : "TaskRawardShow";
}
