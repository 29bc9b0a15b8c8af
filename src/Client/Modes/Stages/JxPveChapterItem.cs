/*
 * Draws one chapter as a row with portrait, stars, lock and red dot, and opens its chests on a
 * click. The row opened last is kept in the static m_self, through which the windows redraw the
 * chests after a claim. ChapterBoxListen moves the selection to this row and hands its area to the
 * reward panel of the window above.
 */
namespace Fernreach.Client.Modes.Stages;

/// <summary>One chapter in the list of star chests.</summary>
public sealed class JxPveChapterItem : Component
{
    [Bound]
    private Sprite m_chapterPortrait = null!;

    [Bound]
    private Label m_chapterNameLabel = null!,
        m_starLabel = null!,
        m_lockLabel = null!;

    [Bound]
    private SceneObject m_redPoint = null!,
        m_lockNode = null!,
        m_unLockNode = null!,
        m_selection = null!;

    private JxLocalRBAreaInfo m_areaInfo = null!;

    /// <summary>The row whose chests were opened last.</summary>
    public static JxPveChapterItem? m_self
    {
        // The static field can outlast the row it points at, so reads go through OrNull and
        // callers must expect null.
        get => field.OrNull();
        private set;
    }

    public void Create(JxLocalRBAreaInfo areaInfo)
    {
        m_areaInfo = areaInfo;
        (m_chapterPortrait.SpriteName, m_chapterNameLabel.Text) = (areaInfo.m_areaIcon, areaInfo.m_areaName);
        m_unLockNode.IsActive = StoryChapters.IsUnlocked(areaInfo);
        m_lockNode.IsActive = m_chapterPortrait.Grey = !m_unLockNode.IsActive;
        m_lockLabel.Text = StoryChapters.WhatOpens(areaInfo);
        StoryChapters.ShowStars(areaInfo, m_starLabel);
        SetRedPointActive();
    }

    public void SetRedPointActive() => m_redPoint.IsActive = DotTable.IsLit(m_areaInfo);

    public void ChapterBoxListen()
    {
        if (!StoryChapters.IsUnlocked(m_areaInfo))
            JxPopupWindow.ShowText("LOCK_CHAPTER");
        else if (StoryChapters.ChestsOf(m_areaInfo).Count == 0)
            JxPopupWindow.ShowText("AREA_NO_REWARD");
        else
        {
            // The old mark is cleared first. When this row is itself the old one, as after a
            // claim, the next statement lights it again.
            m_self?.m_selection.SetActive(false);
            (m_self, m_selection.IsActive) = (this, true);
            SetRedPointActive();
            GetInParents<JxPvePrePareWindow>()?.m_rewardPanel.Show(m_areaInfo);
        }
    }

    public void EnterChapterListen()
    {
        // A locked chapter is let through too, because ChapterBoxListen is what shows the lock
        // message.
        if (!StoryChapters.IsUnlocked(m_areaInfo) || StoryChapters.HasStages(m_areaInfo))
            ChapterBoxListen();
    }

    protected override void OnEnable() => this.WhileEnabled.Add<int>(JxMacro.E_UPDATE_AREA_STAR, OnStarsChanged);

    private void OnStarsChanged(int areaId)
    {
        // The broadcast reaches each enabled row, so a row ignores the ids of other areas.
        if (areaId == m_areaInfo.m_id)
            StoryChapters.ShowStars(m_areaInfo, m_starLabel);
    }
}
