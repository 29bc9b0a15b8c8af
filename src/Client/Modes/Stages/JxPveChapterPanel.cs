namespace Fernreach.Client.Modes.Stages;

/// <summary>The list of chapters above the star chests.</summary>
public sealed class JxPveChapterPanel : Component
{
    [Bound]
    private Label m_world01Btn = null!;

    [Bound]
    private SceneObject m_chapterItem = null!;

    [Bound]
    private Grid m_chapter_01Node = null!;

    public void Show(JxLocalNpc? showNpc)
    {
        m_world01Btn.Text = JxSceneDataMgr.SharedInstance.GetRbWorldList()[0].m_worldName;
        SetPassToChapter(showNpc);
    }

    /// <summary>Lists the chapters and enters that of a stage, or else the last open one.</summary>
    public void SetPassToChapter(JxLocalNpc? showNpc)
    {
        m_chapter_01Node.Object.DestroyChildren();
        JxPveChapterItem? selected = null;
        var areas = StoryChapters.InOrder();
        int wanted = showNpc?.m_areaId ?? areas.FindLast(StoryChapters.IsUnlocked)?.m_id ?? 0;
        foreach (var area in areas)
        {
            var row = m_chapter_01Node.AddRow(m_chapterItem, $"{area.m_id}").Require<JxPveChapterItem>();
            row.Create(area);
            if (area.m_id == wanted)
                selected = row;
        }
        selected?.EnterChapterListen();
    }
}
