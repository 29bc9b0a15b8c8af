namespace Fernreach.Client.Items.Titles;

/// <summary>A title in the list; grey unless the player holds it.</summary>
public class JxTitleItem : Component
{
    private const float GreyAlpha = 0.55f;

    private static JxTitleItem? m_curJxTitleItem;

    [Bound]
    public Sprite Icon = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public SceneObject UseIcon = null!;

    [Bound]
    public SceneObject SelectObj = null!;
    private JxTitleInfo m_data = new();
    private TitleInfo? m_activeData;

    public void Init(JxTitleInfo row, TitleInfo? record)
    {
        (m_data, m_activeData) = (row, record);
        (m_nameLabel.Text, Icon.SpriteName) = (row.m_titleName, row.m_titleResource);
        if (record == null)
            SetItemGray();
        else
            SetItemActivate();
    }

    /// <summary>The description beside the list tells of the chosen title.</summary>
    public void Update(TitleInfo? record, bool isWorn)
    {
        Init(m_data, record);
        UseTheTitle(isWorn);
        if (m_curJxTitleItem == this)
            UpdateTitleState(isWorn);
    }

    public void SetItemGray() => (Icon.Grey, m_nameLabel.Alpha) = (true, GreyAlpha);

    public void SetItemActivate() => (Icon.Grey, m_nameLabel.Alpha) = (false, 1);

    public void UseTheTitle(bool isWorn) => UseIcon.SetActive(isWorn);

    public void UpdateTitleState(bool isWorn)
    {
        UseTheTitle(isWorn);
        Messenger.Broadcast(JxMacro.CST_CHARCTER_TITLE_ITEM, m_data, m_activeData, isWorn);
    }

    public void CurItemClick()
    {
        if (m_curJxTitleItem == this)
            return;
        m_curJxTitleItem.OrNull()?.SelectObj.SetActive(false);
        m_curJxTitleItem = this;
        SelectObj.SetActive(true);
        UpdateTitleState(UseIcon.IsActive);
    }
}
