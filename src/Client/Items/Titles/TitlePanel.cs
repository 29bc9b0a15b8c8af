namespace Fernreach.Client.Items.Titles;

/// <summary>Lists the titles by type, and marks those that the player holds and wears.</summary>
public class TitlePanel : Component
{
    private const float ModelScale = 170;

    /// <summary>The description starts to listen only after this panel has been enabled.</summary>
    private const float FirstChoiceDelay = 0.1f;

    [Bound]
    public SceneObject TitleTypeBtnModel = null!;

    [Bound]
    public SceneObject TitleItemModel = null!;

    [Bound]
    public Grid TitleTypeBtnGrid = null!;

    [Bound]
    public Grid TitleItemGrid = null!;

    [Bound]
    public SceneObject ModelHang = null!;
    private readonly Dictionary<int, JxTitleItem> m_curItems = [];
    private TitleInfoSyncS m_titleInfoSyncS = new();

    public static void Create() =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_JXFUNCTIONCOLLECT, nameof(TitlePanel));

    public void SetDataByServer(TitleInfoSyncS sync)
    {
        m_titleInfoSyncS = sync;
        foreach (var (id, item) in m_curItems)
            item.Update(sync.titleInfo.Find(held => held.titleId == id), isWorn: id == sync.titleId);
    }

    public void ChangeUseTitle(ChooseTitleIdCS choice)
    {
        m_curItems.GetValueOrDefault(m_titleInfoSyncS.titleId)?.UpdateTitleState(false);
        m_curItems.GetValueOrDefault(m_titleInfoSyncS.titleId = choice.titleId)?.UpdateTitleState(true);
    }

    protected override void OnStart()
    {
        Init();
        ModelHang.ShowPerson(JxPlayer.sharedInstance.m_avatarName, ModelScale);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHARACTER_TITLE_INFO);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<TitleTypeBtn>(JxMacro.CST_CHARACTER_TITLE_TYPE, ChangeType).AddReplies(NetworkProc);
    }

    /// <summary>The button for all types clicks itself, which fills the list.</summary>
    private void Init()
    {
        TitleTypeBtnGrid.Object.DestroyChildren();
        foreach (var type in Enum.GetValues<TitleTypeBtns>())
            TitleTypeBtnGrid.AddRow(TitleTypeBtnModel, $"{type}").Require<TitleTypeBtn>().Init(type);
    }

    private void ChangeType(TitleTypeBtn button) => SetTitleList(button.TypeList);

    private void SetTitleList(List<JxTitleInfo> rows)
    {
        TitleItemGrid.Object.DestroyChildren();
        m_curItems.Clear();
        foreach (var row in rows)
        {
            var item = TitleItemGrid.AddRow(TitleItemModel, $"item{m_curItems.Count}").Require<JxTitleItem>();
            item.Init(row, m_titleInfoSyncS.titleInfo.Find(held => held.titleId == row.m_titleID));
            item.UseTheTitle(row.m_titleID == m_titleInfoSyncS.titleId);
            m_curItems[row.m_titleID] = item;
        }
        TitleItemGrid.Arrange();
        TitleItemGrid.Object.GetInParents<ScrollView>()?.ResetPosition();
        CancelCall(ChooseFirst);
        CallLater(ChooseFirst, FirstChoiceDelay);
    }

    private void ChooseFirst() => m_curItems.Values.FirstOrDefault()?.CurItemClick();

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_CHARACTER_TITLE_INFO && msg.Accept(out TitleInfoSyncS sync))
            SetDataByServer(sync);
        else if (msg.msgType == ProtocolId.E_CHARACTER_TITLE_CHOOSETITLE && msg.Accept(out ChooseTitleIdCS choice))
            ChangeUseTitle(choice);
        // What earns a badge may earn a title.
        else if (msg.msgType == ProtocolId.E_GET_BADGE_INFO_2400)
            HttpMgr.HttpCmdRequest(ProtocolId.E_CHARACTER_TITLE_INFO);
    }
}
