using static Fernreach.Client.Social.Chat.JxChattingDataMgr;

namespace Fernreach.Client.Social.Chat;

/// <summary>The column of conversation partners in the private channel, a view of those in the chat store.</summary>
public sealed class JxPrivateChatPanel : Component
{
    [Bound]
    private SceneObject m_privateTargetItem = null!,
        m_addPrivatePanel = null!;

    [Bound]
    private Grid m_privateNode = null!;

    [Bound]
    private Label m_privateTargetLabel = null!;

    [Bound]
    private TextInput m_nameInput = null!;

    private readonly List<JxPrivateTargetItem> m_privateItemList = [];

    /// <summary>Others ask for suggestions with the same message, and those are nobody whom the player chose.</summary>
    private bool _awaitsSearch;

    private static JxChattingDataMgr Store => SharedInstance;

    private JxChatPanel m_chatPanel => Object.GetInParents<JxChatPanel>()!;

    public bool IsPrivateTarget(int targetId) => RowOf(targetId) != null;

    public void Show(List<PrivateMsgInfo> partners)
    {
        m_privateNode.Object.DestroyChildren();
        m_privateItemList.Clear();
        partners.ForEach(partner => AddRow(partner));
        Select(m_chatPanel.m_heroId < 1 ? m_privateItemList.FirstOrDefault() : RowOf(m_chatPanel.m_heroId));
        SetPrivateTargetCount();
    }

    /// <summary>Brings in somebody who has written, at the top.</summary>
    public void Create(PrivateMsgInfo msgInfo)
    {
        Store.AddPrivateMsgInfoList(msgInfo.targetId, msgInfo);
        var row = RowOf(msgInfo.targetId) ?? AddRow(msgInfo);
        row.Object.SiblingIndex = 0;
        // Whoever the player is talking with stays the receiver of the next line, and one that has been begun waits for the player's choice.
        if (m_chatPanel.m_heroId < 1 && m_chatPanel.m_chatInput.Text == "")
            Select(row);
        if (m_privateItemList.Count > CST_MAX_PRIVATE_COUNT)
            Show(Store.m_privateMsgInfoList);
        SetPrivateTargetCount();
    }

    /// <summary>Shows a partner's conversation and makes them the receiver of the next line.</summary>
    public void Select(JxPrivateTargetItem? chosen)
    {
        m_privateItemList.ForEach(row => row.IsSelected = row == chosen);
        m_chatPanel.SetPrivateChatData(chosen?.m_privateMsgInfo.m_targetInfo);
        m_chatPanel.ShowLines(chosen?.m_privateMsgInfo.chatmsglist ?? [], ChattingType.E_PRIVATE);
    }

    public void ShowUnread() => m_privateItemList.ForEach(row => row.ShowUnread());

    public void ShowFriendMarks() => m_privateItemList.ForEach(row => row.DelayShowFriend(m_chatPanel.m_friendList));

    protected override void OnEnable() =>
        this.WhileEnabled.AddReplies(NetWorkProc).Add<int>(JxMacro.E_UPDATE_PRIVATE_CHAT_MSG, UpdateChatMsg);

    private JxPrivateTargetItem? RowOf(int targetId) =>
        m_privateItemList.Find(row => row.m_privateMsgInfo.targetId == targetId);

    private JxPrivateTargetItem AddRow(PrivateMsgInfo partner)
    {
        var row = m_privateNode
            .AddRow(m_privateTargetItem, $"{m_privateItemList.Count}")
            .Require<JxPrivateTargetItem>();
        row.SetTargetItem(partner);
        row.DelayShowFriend(m_chatPanel.m_friendList);
        row.OnClick(() =>
        {
            if (!row.IsSelected)
                Select(row);
        });
        m_privateItemList.Add(row);
        return row;
    }

    private void UpdateChatMsg(int targetId)
    {
        if (Store.GetPrivateMsgInfo(targetId) is { } partner)
            m_chatPanel.ShowLines(partner.chatmsglist, ChattingType.E_PRIVATE);
    }

    private void SetPrivateTargetCount() =>
        m_privateTargetLabel.Text = Localization.Format(
            "CHAT_PARTNERS",
            Store.m_privateMsgInfoList.Count,
            CST_MAX_PRIVATE_COUNT
        );

    private void ClearPrivateData()
    {
        // Somebody may write while the player thinks about it.
        ulong newest = Store.GetPrivateChattingList().Select(line => line.chatTime).DefaultIfEmpty().Max();
        if (Store.m_privateMsgInfoList.Count > 0)
            JxQueryWindow.Ask("CHAT_FORGET", Localization.Get("CHAT_FORGET_ASK"), Forget);

        void Forget()
        {
            Store.DeletePrivateChats(newest);
            Show(Store.m_privateMsgInfoList);
        }
    }

    private void AddPrivateListen()
    {
        m_addPrivatePanel.SetActive(true);
        (m_nameInput.Text, m_nameInput.Focused) = ("", true);
    }

    private void CloseBtnListen() => m_addPrivatePanel.SetActive(false);

    private void ConfirmBtnListen()
    {
        var (player, wanted) = (JxPlayer.sharedInstance, m_nameInput.Text);
        if (wanted == player.GetName() || JxUtils.ParseInt(wanted) == player.GetId())
            JxPopupWindow.ShowText("NG_PRIVATE_CHAT_TIP");
        else if (string.IsNullOrWhiteSpace(wanted))
            JxPopupWindow.ShowText("INPUT_NAME_ID");
        else
        {
            _awaitsSearch = true;
            FriendRequests.Find(wanted);
        }
    }

    private void NetWorkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_SEARCH_FRIENDS_MSG_5202 || !_awaitsSearch)
            return;
        _awaitsSearch = false;
        if (!msg.Accept(out FindFriendSC found) || found.friendList is not [{ friendInfo: { } partner } first, ..])
            return;
        m_chatPanel.PrivateChatting(first.friendId, partner.name ?? "", partner);
        CloseBtnListen();
    }
}
