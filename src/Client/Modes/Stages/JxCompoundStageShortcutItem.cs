namespace Fernreach.Client.Modes.Stages;

/// <summary>A list row that names a level of the chapter table.</summary>
public sealed class JxCompoundStageShortcutItem : Component, IClickHandler
{
    public int m_indexNum;

    [Bound]
    private Sprite m_iconSprite = null!,
        m_itemBg = null!;

    [Bound]
    private Label m_nameLabel = null!;

    private JxLocalLevelInfo? m_levelInfo;

    private static JxInstanceDataMgr Progress => JxInstanceDataMgr.SharedInstance;

    public void Show(int levelId)
    {
        m_levelInfo = Progress.GetLocalLevelInfo(levelId);
        m_iconSprite.SpriteName = Progress.GetChapterInfoByLevelId(levelId)?.m_battleMap ?? "";
        m_nameLabel.Text = m_levelInfo?.m_name ?? "";
    }

    public void OnClick()
    {
        if (!Progress.IsLevelUnlock(m_levelInfo?.m_id ?? 0))
            JxPopupWindow.ShowText("LEVEL_IS_LOCK");
    }

    protected override void OnStart() =>
        m_itemBg.SpriteName = m_indexNum % 2 == 1 ? "setting_red_bg" : "setting_bule_bg";
}
