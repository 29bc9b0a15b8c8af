namespace Fernreach.Client.Util.Helpers;

public static partial class JxCommon
{
    /// <summary>An item icon in the standard style.</summary>
    public static SceneObject? CreateAwardIcon(SceneObject parent, int itemId, int itemCount, int depth = 0)
    {
        if (ResourceMgr.CreateUiPrefab(JxGlobalConst.UI_NAME_JXITEMICON)?.AttachTo(parent) is not { } icon)
            return null;
        icon.Require<JxRegnRun>().Create(itemId);
        Helper.SetLabelText(icon, "UIItemIconSet(Clone)/AmountLabel", $"{itemCount}")?.Width = 80;
        return icon;
    }

    /// <summary>An item icon in the style of task rows. The caller parents it.</summary>
    public static SceneObject CreateAwardIcon1(SceneObject? parent, int itemId, int itemCount, int depth = 0)
    {
        var icon = new SceneObject("taskIconSlot");
        var slot = icon.Add<JxTaskItemSlot>();
        slot.Create(itemId);
        var hitBox = icon.GetOrAdd<HitBox>();
        (hitBox.Size, hitBox.Center) = (new Vector2(100, 40), new Vector2(30, 0));
        slot.m_taskIconSet?.m_amountLabel.Text = $"{itemCount}";
        slot.m_taskIconSet?.Object.LocalScale = new Vector3(0.8f, 0.8f, 1f);
        return icon;
    }

    /// <summary>The icons of a drop in a row: standard ones centred (type 0), or else task ones from the left.</summary>
    public static SceneObject CreateAwardView(int dropId, int iconWidth, int type = 0)
    {
        var view = new SceneObject("awardView");
        var entries = JxItemDataMgr.SharedInstance.GetDropInfo(dropId)?.m_dropInfoList ?? [];
        var place = type == 0 ? 0.5f - entries.Count * 0.5f : 0.5f;
        foreach (var entry in entries)
        {
            var icon =
                type == 0
                    ? CreateAwardIcon(view, entry.m_itemId, entry.m_amount)
                    : CreateAwardIcon1(view, entry.m_itemId, entry.m_amount);
            icon?.AttachTo(view).LocalPosition = new Vector3(place++ * iconWidth, 0, 0);
        }
        return view;
    }

    /// <summary>Fills a grid with the items of a drop; an unknown drop leaves it as it is.</summary>
    public static void CreateRewardItem(int dropId, Grid grid, float itemScale = 1f)
    {
        if (JxItemDataMgr.SharedInstance.GetDropInfo(dropId) is { } drop)
            CreateRewardItem(TaskDisplay.Stacks(drop.m_dropInfoList), grid, itemScale);
    }

    public static void CreateRewardItem(
        List<ItemMsg> dropList,
        Grid grid,
        float itemScale = 1f,
        bool nameVisible = false,
        bool isVisible = true
    )
    {
        DestroyAllChildren(grid.Object);
        foreach (var item in dropList)
        {
            var slot = JxUIItemReviewSlot.Create(grid.Object, Vector3.Zero, false, item);
            slot.m_nameLabel?.Enabled = nameVisible;
            slot.m_itemIconSetCS?.m_amountLabel?.Enabled = true;
            slot.Object.LocalScale = new Vector3(itemScale);
            slot.SetActive(isVisible);
        }
        grid.ArrangeLater();
    }
}
