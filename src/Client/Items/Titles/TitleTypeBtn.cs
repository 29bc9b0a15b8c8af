namespace Fernreach.Client.Items.Titles;

/// <summary>The kinds of title. Their names are also their text keys.</summary>
public enum TitleTypeBtns
{
    TITLE_TYPE_ALL,
    TITLE_TYPE_COLLECT,
    TITLE_TYPE_FIGHT,
    TITLE_TYPE_ACTIVE,
    TITLE_TYPE_TIMELIMIT,
    TITLE_TYPE_SYSTEM,
}

/// <summary>Chooses a kind of title.</summary>
public class TitleTypeBtn : TypeBaseBtn
{
    private static TitleTypeBtn? m_curTypeBtn;

    public TitleTypeBtns Type { get; private set; }

    public List<JxTitleInfo> TypeList =>
        JxPersonalityDataMgr.SharedInstance.Data.m_TitleList.FindAll(row =>
            Type == TitleTypeBtns.TITLE_TYPE_ALL || row.m_titleType == (int)Type
        );

    public void Init(TitleTypeBtns type)
    {
        Type = type;
        uiLable?.Text = Localization.Get($"{type}");
        if (type != TitleTypeBtns.TITLE_TYPE_ALL)
            return;
        m_toggle?.Value = true;
        ClickObj(Object);
    }

    protected override void ClickObj(SceneObject go)
    {
        if (m_curTypeBtn != this)
            Messenger.Broadcast(JxMacro.CST_CHARACTER_TITLE_TYPE, m_curTypeBtn = this);
    }
}
