namespace Fernreach.Client.Modes.Stages;

/// <summary>What the chapter windows ask about the story's areas.</summary>
public static class StoryChapters
{
    private static JxInstanceDataMgr Progress => JxInstanceDataMgr.SharedInstance;

    public static List<JxLocalRBAreaInfo> InOrder() =>
        [
            .. JxSceneDataMgr
                .SharedInstance.GetAllCheckPointInfo()
                .Where(area => area.m_areaType == (int)AreaType.SceneType_Field)
                .OrderBy(area => area.m_uiOrder),
        ];

    /// <summary>Whether the stages have opened; tells the player when they have not.</summary>
    public static bool CheckOpen()
    {
        if (!Progress.CheckFirstNpcOpen())
            JxPopupWindow.ShowText("TRAINING_UNOPEN");
        return Progress.CheckFirstNpcOpen();
    }

    public static bool IsUnlocked(JxLocalRBAreaInfo area) => Progress.IsChapterUnLock(area.m_id);

    /// <summary>What a locked chapter waits for: a level, else the story.</summary>
    public static string WhatOpens(JxLocalRBAreaInfo area) =>
        JxSceneDataMgr.LevelAwaited(area) is > 0 and var level
            ? Localization.Format("Task_OpenLevel_Tip", level)
            : Localization.Get("STAGE_LOCKED");

    public static bool HasStages(JxLocalRBAreaInfo area) =>
        JxSceneDataMgr.SharedInstance.GetChapterNpcList(area.m_id).Count > 0;

    public static int StarsOf(JxLocalRBAreaInfo area) => Progress.GetChapterStarNum(area.m_id);

    /// <summary>The star chests, the last of which asks for the chapter's star target.</summary>
    public static List<JxLocalRBAreaRewardInfo.Reward> ChestsOf(JxLocalRBAreaInfo area) =>
        JxSceneDataMgr.SharedInstance.GetAreaRewardInfo(area.m_AreaRewardId)?.m_resetItemList ?? [];

    public static bool HasChestWaiting(JxLocalRBAreaInfo area) =>
        ChestsOf(area)
            .Index()
            .Any(chest =>
                StarsOf(area) >= chest.Item.m_needStars && !Progress.IsRewardReceiveed(area.m_id, chest.Index)
            );

    /// <returns>False for a chapter without chests, which has no target to show.</returns>
    public static bool ShowStars(JxLocalRBAreaInfo area, Label count, Slider? bar = null)
    {
        if (ChestsOf(area) is not [.., var last])
            return false;
        count.Text = $"{StarsOf(area)}/{last.m_needStars}";
        bar?.Value = (float)StarsOf(area) / last.m_needStars;
        return true;
    }

    /// <summary>Fills a grid with the contents of a drop.</summary>
    public static List<JxUIItemRewardSlot> ShowDrop(Grid grid, int dropId)
    {
        grid.Object.DestroyChildren();
        grid.ArrangeLater();
        var entries = JxItemDataMgr.SharedInstance.GetDropInfo(dropId)?.m_dropInfoList ?? [];
        grid.Get<RewardShelf>()?.Fit(entries.Count);
        return entries.ConvertAll(entry =>
        {
            var slot = JxUIItemRewardSlot
                .Create(entry.m_itemId, entry.m_amount, grid.Object)
                .Require<JxUIItemRewardSlot>();
            slot.HideAmountLabel(true);
            slot.Num.Text = $"{entry.m_amount}";
            slot.m_luckTag.IsActive = entry.IsByLuck;
            return slot;
        });
    }
}
