/*
 * Opens and closes a fan of emote buttons, sends the chosen emote and passes on those that arrive.
 * Init writes each emote's id into its button's object name, and FaceBtnClick reads it back from
 * there. Replies over either connection become the same E_BATTLE_CHAT_SHOW broadcast, so whoever
 * draws the emote need not know which was used.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The fan of emotes that players send each other during a battle.</summary>
public class JxBattleSeleFaceMgr : BattleListener
{
    private const int FewestEmotes = 5;
    private const ProtocolId Message = ProtocolId.E_SEND_BATTLE_CHAT_TYPE_10023;

    [Bound]
    public SceneObject BaseFaceBtn = null!;

    [Bound]
    public ScaleTween FaceMainBg = null!;
    public List<PositionTween> FaceTweenPosions = [];
    private bool m_canOpt = true;
    private bool m_isOpen;

    /// <summary>Seconds between two emotes.</summary>
    private float m_time = 3;

    public void Init(List<JxFightChatIdInfo>? data)
    {
        // With no data or fewer than five emotes the buttons keep their prefab names and labels.
        if (data is not { Count: >= FewestEmotes })
            return;
        // Zip stops at the shorter list, so surplus emotes or buttons are left out.
        foreach (var (emote, button) in data.Zip(FaceTweenPosions))
            (button.Object.GetInChildren<Label>(true)!.Text, button.Object.Name) = (
                emote.m_fightchatOpen,
                $"{emote.m_fightchatId}"
            );
    }

    protected override void OnCreate()
    {
        BaseFaceBtn.OnClick(BaseFaceBtnClick);
        FaceTweenPosions.ForEach(button => button.OnClick(FaceBtnClick));
        // One button's tween reports for the whole fan.
        FaceTweenPosions[0].Finished = OnFinishBack;
        // If the text is not a whole number, the default of 3 seconds stays.
        if (int.TryParse(JxLocalization.Get("BATTLE_CHAT_TIME_LIMIT"), out int seconds))
            m_time = seconds;
        Listen<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, msg =>
        {
            if (msg.msgType == Message && msg.Accept(out PVPChatSC emote))
                Messenger.Broadcast(JxMacro.E_BATTLE_CHAT_SHOW, emote);
        });
        Listen<MsgNode>(JxMacro.TCPLC_NETWORK_CMD, msg =>
        {
            if (msg.msgType == Message && msg.Accept(out PVPChatSC emote))
                Messenger.Broadcast(JxMacro.E_BATTLE_CHAT_SHOW, emote);
        });
    }

    private void BaseFaceBtnClick()
    {
        m_isOpen = !m_isOpen;
        foreach (var tween in FaceTweenPosions.Append<Tween>(FaceMainBg))
        {
            // The parts were switched off when the fan last closed, so they are switched on before
            // the tween plays in either direction.
            tween.SetActive(true);
            tween.Play(m_isOpen);
        }
    }

    /// <summary>
    /// This runs after opening as well as closing: m_isOpen keeps the buttons on in the first case
    /// and switches them off in the second.
    /// </summary>
    private void OnFinishBack() => FaceTweenPosions.ForEach(button => button.SetActive(m_isOpen));

    private void FaceBtnClick(SceneObject button)
    {
        if (!m_canOpt)
        {
            JxPopupWindow.ShowText("BATTLE_CHAT_ITME_TIP");
            return;
        }
        var request = new PVPChatCS { index = Store.F_GetSelfBattleIndex(), type = JxUtils.ParseInt(button.Name) };
        if (Store.IsTeamPve())
            HttpMgr.HttpCmdRequest(Message, request, true);
        else
            TcpLcMgr.SendCmdWaitingRequest(Message, request);
        // The fan is open when an emote is clicked, so this toggle closes it.
        BaseFaceBtnClick();
        m_canOpt = false;
        CallLater(() => m_canOpt = true, m_time);
    }
}
