namespace Fernreach.Client.Quests.Tasks;

/// <summary>How the task screens write progress and lay out rewards and stars.</summary>
public static class TaskDisplay
{
    public static string Target(TaskData task, JxTaskModel model) =>
        $"{model.questTarget} {(task.IsReached ? "[9FE6A8]" : "[FF9A8A]")}({task.progress}/{task.target})[-]";

    public static string Aim(TaskData task, JxTaskModel model) =>
        Localization.Format("TASK_TARGET", model.questTarget, task.progress, model.conditionArgsNum);

    public static string Tally(int count, int total, bool isEnough) =>
        isEnough ? $"[fffed0]{count}/{total}[-]" : $"[FF9A8A]{count}[-][fffed0]/{total}[-]";

    public static string Points(JxTaskModel model) => Localization.Format("TASK_POINT", model.questAchivementPoint);

    public static List<ItemMsg> Stacks(List<JxLocalItemDrop.DropInfo> entries) =>
        entries.ConvertAll(entry => new ItemMsg { itemId = entry.m_itemId, itemCount = entry.m_amount });

    public static List<ItemMsg> RewardsOf(int dropId) =>
        Stacks(JxItemDataMgr.SharedInstance.GetDropInfo(dropId)?.m_dropInfoList ?? []);

    /// <summary>Shows a drop's items in a grid, which an unknown drop leaves empty.</summary>
    public static void ShowDrop(this Grid grid, int dropId, float scale)
    {
        grid.Object.DestroyChildren();
        JxCommon.CreateRewardItem(dropId, grid, scale);
        grid.Get<RewardShelf>()?.Fit(RewardsOf(dropId).Count);
    }

    /// <summary>Shows the first <paramref name="count"/> stars of a grid.</summary>
    public static void ShowTaskStars(this Grid stars, int count)
    {
        foreach (var (index, star) in stars.Object.Children.Index())
            star.SetActive(index < count);
        stars.Arrange();
    }

    /// <summary>Styles a claim button as ready or not.</summary>
    public static void ShowClaim(this Button button, bool isReady, string textKey)
    {
        button.Text = Localization.Get(textKey);
        button.ShowReady(isReady);
    }

    public static void ShowReady(this Button button, bool isReady)
    {
        button.NormalSprite = isReady ? "btn_bg_yellow4" : "btn_bg_gary";
        button.Interactable = isReady;
    }

    /// <summary>Gold is for what can be taken. A way to go is teal, as it is in every window.</summary>
    public static void ShowWay(this Button button, bool isWay)
    {
        if (!button.Interactable)
            return;
        button.NormalSprite = isWay ? "btn_bg_blue" : "btn_bg_yellow4";
        button.GetInChildren<Label>(includeInactive: true)?.Color = isWay ? Color.White : Color.FromRgb(0x24303F);
    }
}
