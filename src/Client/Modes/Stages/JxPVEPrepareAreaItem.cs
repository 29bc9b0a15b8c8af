/*
 * Draws one chapter as a tile and opens its stages on a click. Create makes the tile from its
 * prefab, stores the area and sets the picture and name, which stay the same. Refresh then fills
 * in what depends on progress, and can be called again whenever that may have changed.
 */
namespace Fernreach.Client.Modes.Stages;

/// <summary>The tile of one story chapter.</summary>
public sealed class JxPVEPrepareAreaItem : Component
{
    [Bound]
    private Picture m_MapIcon = null!;

    [Bound]
    private Label m_Name = null!,
        m_StarLabel = null!,
        m_LockLabel = null!;

    [Bound]
    private Slider m_StarBar = null!;

    [Bound]
    private SceneObject m_UnLock = null!,
        m_Lock = null!;

    private JxLocalRBAreaInfo m_AreaInfo = null!;

    public static JxPVEPrepareAreaItem Create(SceneObject parent, JxLocalRBAreaInfo areaInfo)
    {
        var tile = ResourceMgr.CreateUiPrefab<JxPVEPrepareAreaItem>("JxPVEPrepareAreaItem", parent);
        // Has to be set before Refresh runs, because the lock, the stars and the texts there are
        // all read from it.
        tile.m_AreaInfo = areaInfo;
        tile.m_MapIcon.Texture = JxFileUtils.CreateTextureFromFile($"gq_{areaInfo.m_id}");
        tile.m_Name.Text = areaInfo.m_areaName;
        tile.Refresh();
        return tile;
    }

    public void Refresh()
    {
        m_UnLock.IsActive = StoryChapters.IsUnlocked(m_AreaInfo);
        m_Lock.IsActive = m_MapIcon.Grey = !m_UnLock.IsActive;
        m_LockLabel.Text = StoryChapters.WhatOpens(m_AreaInfo);
        // A false result from ShowStars is reported in a popup with the reward id, so that the
        // faulty table row can be found.
        if (!StoryChapters.ShowStars(m_AreaInfo, m_StarLabel, m_StarBar))
            JxPopupWindow.ShowPopupWindow(
                $"{Localization.Translate("区域奖励未配置")}: m_AreaInfo.m_AreaRewardId = {m_AreaInfo.m_AreaRewardId}"
            );
    }

    private void OnClickEnter()
    {
        if (!StoryChapters.IsUnlocked(m_AreaInfo))
            JxPopupWindow.ShowText("LOCK_CHAPTER");
        else if (StoryChapters.HasStages(m_AreaInfo))
            JxInstancePrepareWindow.Create(m_AreaInfo, null);
    }
}
