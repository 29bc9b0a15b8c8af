namespace Fernreach.Client.Util.Helpers;

// Parts of the task windows.
[Unused]
public static partial class JxCommon
{
    public const string PREFAB_PATH_ACHITEM = "CityPrefab/Task/AchItem";
    public const string PREFAB_PATH_CITYTASKITEM = "CityPrefab/Task/CityTaskItem";
    public const string PREFAB_PATH_DESCITEM = "CityPrefab/Task/TaskDescItem";
    public const string PREFAB_PATH_REWARDTASKITEM = "CityPrefab/Task/RewardTaskItem";

    /// <summary>Paints a button that has one label for a finished task and one for an unfinished one.</summary>
    public static void SetBtnActive(Sprite btn, bool isActive)
    {
        btn.SpriteName = isActive ? BTN_ACTIVE : BTN_NO_ACTIVE;
        btn.Object.Find("FinishLabel")?.SetActive(isActive);
        btn.Object.Find("UnFinishLabel")?.SetActive(!isActive);
    }
}
