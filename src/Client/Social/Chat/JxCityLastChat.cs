namespace Fernreach.Client.Social.Chat;

/// <summary>The strip at the foot of the main screen with the newest line of the world channel.</summary>
public sealed class JxCityLastChat : Component
{
    private static JxCityLastChat? m_self;

    [Bound]
    private SceneObject m_jumpChatPanel = null!,
        m_unread = null!;

    [Bound]
    private JxCityLastChatItem m_chatItem = null!;

    [Bound]
    private ScaleTween m_tranBg = null!;

    [Bound]
    private Camera m_camera = null!;

    private ChatMsg? _newestInWorld;

    public static JxCityLastChat? GetInstance() => m_self.OrNull();

    public static void Create() => Create(JxChattingDataMgr.SharedInstance.GetWorldChattingList());

    public static void Create(List<ChatMsg> list)
    {
        var strip = GetInstance() ?? ResourceMgr.CreateUiPrefab<JxCityLastChat>("LastChatWindow_UI_Root");
        strip.Object.SetActive(true);
        strip.Object.SetAlpha(JxChattingDataMgr.SharedInstance.IsShowChatState ? 1 : 0);
        strip._newestInWorld = list.LastOrDefault();
        strip.SetCityChatItem();
        JxCityMainUICtrl.GetInstance()?.m_chatWindow = strip.Object;
        if (JxBattleManager.IsInBattleScene())
            strip.Show(false);
    }

    /// <summary>Despite its name, true makes the strip visible again and false does nothing.</summary>
    public static void SetChatWindowHide(bool hide)
    {
        if (hide)
            JxCityMainUICtrl.GetInstance()?.m_chatWindow.OrNull()?.SetAlpha(1);
    }

    /// <summary>The strip pulses while private or guild messages are unread.</summary>
    public void OnNewChatTip(bool bIsShow)
    {
        m_unread.SetActive(bIsShow);
        SetCityChatItem();
        if (bIsShow)
            m_tranBg.Restart();
        else
            (m_tranBg.Enabled, m_tranBg.Object.LocalScale) = (false, Vector3.One);
    }

    public void HideCityLastChat(bool hide)
    {
        m_jumpChatPanel.IsActive = !hide;
        Show(!hide);
    }

    public void DialogOpen(bool isOpen) => Show(!isOpen);

    public static void JumpChatPanel() => JxChatPanel.Create();

    protected override void OnCreate()
    {
        m_self = this;
        JxAppManager.SetCameraViewportRect(m_camera);
        m_jumpChatPanel.OnClick(JumpChatPanel);
        this.WhileAlive.Add(JxMacro.CST_BATTLE_OPEN_SCENE, DoOpenBattleSceneEvent);
        this.WhileAlive.Add(JxMacro.CST_BATTLE_CLOSE_SCENE, DoCloseBattleSceneEvent);
        this.WhileAlive.Add<bool>(JxMacro.DIALOG_START_OR_END, DialogOpen);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetworkProc);
        this.WhileEnabled.Add<bool>(JxMacro.E_HIDE_CITY_LAST_CHAT, HideCityLastChat);
    }

    /// <summary>A panel or talk that closes in a battle does not bring the strip back.</summary>
    private void Show(bool show) => m_camera.Enabled = show && !JxBattleManager.IsInBattleScene();

    private void DoOpenBattleSceneEvent() => m_camera.Enabled = false;

    private void DoCloseBattleSceneEvent() => m_camera.Enabled = true;

    private static void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_CHATTING_MSG_5001 when msg.Accept():
                Create();
                if (JxUIDataMgr.Instance.m_bShowPetItem)
                    JxChatPanel.Create();
                JxUIDataMgr.Instance.m_bShowPetItem = false;
                break;
            case ProtocolId.E_LAST_CHAT_MSG_5007:
                if (msg.Accept())
                    JxPopupWindow.ShowText("ACTIVITY_TITLE_335");
                else
                    JxUIDataMgr.Instance.m_bShowPetItem = false;
                break;
            case ProtocolId.E_LAST_CHAT_MSG_5008
                when msg.Accept(out ItemExhibitionInfoSC shown) && shown.cardInfo is { } card:
                JxPetShow.Create(card, PetPanelType.PetShowPanel, false, false);
                break;
        }
    }

    /// <summary>
    /// Shows the newest line of the world channel. While that is silent the strip is empty, and only there to point to something unread.
    /// </summary>
    private void SetCityChatItem()
    {
        var (msg, store) = (_newestInWorld, JxChattingDataMgr.SharedInstance);
        m_tranBg.Object.SetActive(msg != null || store.IsPrivateChatHaveRed || store.IsGuildChatHaveRed);
        m_chatItem.SetActive(msg != null);
        if (msg == null)
            return;
        var line = ChatLine.Of(msg);
        m_chatItem.Create(ChatLine.Escape(msg.playerInfo?.name), line.Markup);
        m_chatItem.LinkLast(line.SharedName, link =>
        {
            if (msg.msgType == ChatRules.SharedCreature)
                JxChatPanel.OnClickPetBtn(msg);
            else
                JxChatPanel.OnClickItemBtn(msg, link);
        });
    }
}
