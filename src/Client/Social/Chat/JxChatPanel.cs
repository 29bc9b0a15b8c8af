using static Fernreach.Client.Social.Chat.JxChattingDataMgr;
using static Fernreach.Client.Social.Chat.JxChattingDataMgr.ChattingType;

namespace Fernreach.Client.Social.Chat;

/// <summary>The chat window, which slides in over the world: four channels, their input and the emoticons.</summary>
public sealed partial class JxChatPanel : JxUIWindow
{
    private const int PickerFaces = 20;
    private const float OpeningSpeed = 3000,
        ClosingSpeed = 5000;
    private const float Width = 600,
        PartnerColumnWidth = 120;

    private static readonly Vector3 OpenPlace = new(-380, 0, 0),
        ClosedPlace = new(-1000, 0, 0),
        CloseButtonPlace = new(313, 20, 0);

    /// <summary>The all-server channel has an input of its own.</summary>
    private static readonly (ChattingType, int) OfAllInput = (E_ALLSERVE, -1);

    private static JxChatPanel? m_self;

    [Bound]
    public JxAllServeInputPanel AllInputPanel = null!;

    [Bound]
    public JxPrivateChatPanel m_privateChatPanel = null!;

    [Bound]
    public TextInput m_chatInput = null!;

    /// <summary>The current private partner; the id is 0 without one.</summary>
    public int m_heroId;
    public string m_heroName = "";
    public PlayerInfo? m_privateInfo;
    public List<FriendData> m_friendList = [];

    [Bound]
    private SceneObject m_chatNode = null!,
        m_closeChat = null!,
        PrivateRedTip = null!,
        GuildRedTip = null!,
        m_allSerTip = null!,
        m_objNoGuildTip = null!,
        m_otherName = null!,
        m_spritePanel = null!,
        m_spriteItem = null!;

    [Bound]
    private Label m_otherNameLabel = null!;

    [Bound]
    private Grid m_spriteNode = null!;

    [Bound]
    private JxEmoticonPanel m_bubblePanel = null!;

    [Bound]
    private Sprite m_bg = null!;

    private ChattingType m_curPanelType = NONE;

    /// <summary>Those of the player who has opened the window, even if it closes as they leave the game.</summary>
    private Dictionary<(ChattingType, int), string> _drafts = [];

    /// <summary>For which channel and partner the line is that is being typed.</summary>
    private (ChattingType, int) _draftFor = (NONE, 0);

    /// <summary>The egg whose link was tapped. It is shown once the window has gone.</summary>
    private long hatchId;
    private bool showHatchInfo;

    private static JxChattingDataMgr Store => SharedInstance;

    private static JxPlayer Player => JxPlayer.sharedInstance;

    public static JxChatPanel? GetInstance() => m_self.OrNull();

    public static void Create()
    {
        if (JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_CHATTING, "ChatWindow") is JxChatPanel window)
            window.MovePanel(open: true);
    }

    /// <summary>Opens the window, unless it is there, on the conversation with a player.</summary>
    public static void TalkTo(PlayerInfo partner)
    {
        if (GetInstance() is not { Object.IsActiveInHierarchy: true })
            Create();
        GetInstance()?.PrivateChatting(partner.id, partner.name ?? "", partner);
    }

    [Unused]
    public Label GetOtherNameLabel() => m_otherNameLabel;

    /// <summary>The input on show: the all-server channel has its own.</summary>
    public TextInput GetChatInput() => GetIsAllSrv() ? AllInputPanel.AllInput : m_chatInput;

    [Unused]
    public ChattingType GetCurType() => m_curPanelType;

    public bool GetIsAllSrv() => m_curPanelType == E_ALLSERVE;

    public void CloseChatLis() => MovePanel(open: false);

    public void PrivateChatting(int playerId, string playerName, PlayerInfo playInfo)
    {
        SetPartner(playerId, playerName, playInfo);
        Store.m_serverType = ServerType.E_NO;
        Store.AddPrivateMsgInfoList(playerId, new() { targetId = playerId, m_targetInfo = playInfo });
        ChangeToPanel(E_PRIVATE);
    }

    public void SetPrivateChatData(PlayerInfo? partner) => SetPartner(partner?.id ?? 0, partner?.name ?? "", partner);

    /// <summary>Marks the guild or the private channel as unread, unless it is the one on show.</summary>
    public void RedPointDo(ChattingType type)
    {
        if (type != m_curPanelType)
            MarkUnread(type, true);
    }

    public void OpenSpriteListen()
    {
        m_spritePanel.SetActive(true);
        if (m_spriteNode.Object.ChildCount > 0)
            return;
        foreach (var (number, code) in ChatLine.FaceCodes(PickerFaces).Index())
            m_spriteNode.AddRow(m_spriteItem, $"{{{number}}}").Require<JxChatSpriteItem>().SetData(code);
    }

    public void CloseSpriteListen() => m_spritePanel.SetActive(false);

    public void ShowBubbles() => m_bubblePanel.Show();

    protected override void OnCreate()
    {
        _drafts = Store.Drafts;
        AllInputPanel.AllInput.Text = _drafts.GetValueOrDefault(OfAllInput);
        // Whoever writes a long line would not see that its end is missing.
        foreach (var input in new[] { m_chatInput, AllInputPanel.AllInput })
            input.Overflowed = () => JxPopupWindow.ShowText("CHAT_LINE_FULL");
        m_self = this;
        FollowNewestLines();
        JxFriendDataManager.GetInstance().GetFriendsMsg();
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc);
        // Lines may have come while another window lay on top.
        if (m_curPanelType != NONE)
            OnStart();
    }

    protected override void OnStart()
    {
        FillFromStore();
        PrivateRedTip.SetActive(DotTable.IsLit(Dot.PrivateChat));
        GuildRedTip.SetActive(DotTable.IsLit(Dot.GuildChat));
        ChangeToPanel(m_curPanelType == NONE ? E_WORLD : m_curPanelType);
    }

    // A battle or a change of map closes the window without the slide.
    protected override void OnDestroy()
    {
        if (!ReferenceEquals(m_self, this))
            return;
        m_self = null;
        (_drafts[_draftFor], _drafts[OfAllInput]) = (m_chatInput.Text, AllInputPanel.AllInput.Text);
        // It comes back if it is refused.
        if (Store.Outgoing is { } line)
            SettleDraft(line, isSent: true);
        if (m_curPanelType == E_PRIVATE)
            Store.RedPointDo(E_PRIVATE, Store.HasUnreadPartner);
        CoverMainScreen(false);
    }

    private static void CoverMainScreen(bool covered)
    {
        Messenger.Broadcast(JxMacro.E_HIDE_CITY_LAST_CHAT, covered);
        JxCityMainUICtrl.GetInstance()?.HidebuttonsNode(covered);
        JxCityMainUICtrl.GetInstance()?.SetUnseen(covered);
    }

    private void MovePanel(bool open)
    {
        if (open)
        {
            CoverMainScreen(true);
            JxMoveTowards.Create(m_chatNode, OpeningSpeed, 0, OpenPlace);
        }
        else
            JxMoveTowards.Create(m_chatNode, ClosingSpeed, 0, ClosedPlace, _ => CloseChat());
    }

    private void CloseChat()
    {
        if (showHatchInfo && hatchId != 0)
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PET_HATCH_SHOW_1484, new OpenHatchShowCS { hatchId = hatchId });
        (showHatchInfo, hatchId) = (false, 0);
        CloseThisWindow();
    }

    public void ToggleBtnListen(ChattingType type)
    {
        if (type != m_curPanelType)
            ChangeToPanel(type);
    }

    private void ChangeToPanel(ChattingType type)
    {
        // Somebody may have written while the player talked with another.
        if (m_curPanelType == E_PRIVATE)
            MarkUnread(E_PRIVATE, Store.HasUnreadPartner);
        m_curPanelType = type;
        float widening = type == E_PRIVATE ? PartnerColumnWidth : 0;
        (m_bg.Width, m_closeChat.LocalPosition) = (Width + widening, CloseButtonPlace + Vector3.Right * widening);
        ShowChannel(type);
        m_otherName.SetActive(type == E_PRIVATE);
        m_allSerTip.SetActive(type == E_ALLSERVE);
        m_chatInput.Object.SetActive(type != E_ALLSERVE);
        m_objNoGuildTip.SetActive(Player.GetGuildName() == "");
        AllInputPanel.ShowOrHideTd(type == E_ALLSERVE);
        MarkUnread(type, false);
        if (type == E_GUILD)
            JxPopupWindow.ShowText("FUNCTION_NOT_OPEN");
        if (type == E_PRIVATE)
            m_privateChatPanel.Show(Store.m_privateMsgInfoList);
        ShowDraft();
    }

    private void MarkUnread(ChattingType type, bool unread)
    {
        if (type is not (E_PRIVATE or E_GUILD))
            return;
        (type == E_PRIVATE ? PrivateRedTip : GuildRedTip).SetActive(unread);
        Store.RedPointDo(type, unread);
    }

    private void SetPartner(int id, string name, PlayerInfo? info)
    {
        (m_heroId, m_heroName, m_privateInfo, m_otherNameLabel.Text) = (id, name, info, name);
        m_otherName.SetActive(m_curPanelType == E_PRIVATE && name != "");
        ShowDraft();
    }

    /// <summary>What was typed for one receiver waits for them, and does not go to another.</summary>
    private void ShowDraft()
    {
        var receiver = (m_curPanelType, m_curPanelType == E_PRIVATE ? m_heroId : 0);
        if (receiver == _draftFor)
            return;
        string draft = _drafts.GetValueOrDefault(receiver, "");
        if (draft == "" && _draftFor == (E_PRIVATE, 0) && m_curPanelType == E_PRIVATE)
            // It was typed before anybody was chosen.
            draft = m_chatInput.Text;
        else
            _drafts[_draftFor] = m_chatInput.Text;
        (_draftFor, m_chatInput.Text) = (receiver, draft);
    }
}
