namespace Fernreach.Client.Economy.Wheels;

/// <summary>Drives the luck wheel. The server draws the prize; the wheel is then turned so that it stops there.</summary>
public partial class JxluckWheelMgr() : JxBaseUIMgr(JxluckWheel.UIName)
{
    private const int RankingList = 1;
    private const int RewardList = 2;

    /// <summary>No information has been drawn in this window yet.</summary>
    public bool m_FirstGetData = true;

    /// <summary>The running spin has yet to show its result.</summary>
    public bool m_texiaoGo;

    private readonly BusListeners _listeners = new();
    private JxluckWheel? m_JxluckWheelMgr;
    private JxluckWheelRun? m_JxluckWheelRun;

    /// <summary>Creatures that have arrived during a spin, to be shown when it ends.</summary>
    private List<Card> m_rewardCards = [];

    /// <summary>A spin is running.</summary>
    private bool m_bPause;
    private bool m_StartWheel;

    /// <summary>The slot of the last prize, from 1; 0 if it is in none.</summary>
    private int m_WhitchOne;
    private int m_ChatStyle = RankingList;

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    private static TurntableInfoSC Info => Hub.m_TurntableInfoSC;

    private JxluckWheel View => m_JxluckWheelMgr!;

    public override void Init()
    {
        var window = JxUISystem.Instance.WindowNamed(JxluckWheel.UIName)!;
        (m_JxluckWheelMgr, m_JxluckWheelRun) = (new(window), window.Require<JxluckWheelRun>());
        (m_FirstGetData, m_StartWheel, m_ChatStyle, m_WhitchOne, m_ItemNum) = (true, false, RankingList, 0, 0);
        AddWebListener();
        SetUIData();
    }

    public override void Close()
    {
        RemoveWebListener();
        (m_JxluckWheelMgr, m_JxluckWheelRun, m_FirstGetData) = (null, null, true);
    }

    public void CloseUI() => JxUISystem.Instance.DelUI(JxluckWheel.UIName);

    /// <summary>A line about the player's own prize has come. It waits, so as not to give the result away.</summary>
    public void UpDataMesgUI()
    {
        m_JxluckWheelRun?.CloseElfCenterRune2();
        if (!m_texiaoGo)
            m_JxluckWheelRun?.OpenElfCenterRun2();
    }

    private void AddWebListener() => _listeners.AddReplies(OnluckWheelResp);

    private void RemoveWebListener() => _listeners.Clear();

    private void OnluckWheelResp(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Accept(out GetCardsSC gained) && gained.isAdd:
                m_rewardCards = gained.cards;
                break;
            // A turning wheel keeps its prizes; the next poll brings whatever has changed.
            case ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7120 when msg.Accept(out TurntableInfoSC info) && !m_bPause:
                m_FirstGetData |= info.overTime != Info.overTime;
                Hub.m_TurntableInfoSC = info;
                SetWebUIData();
                if (info.showRank == 1)
                    HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7121, new AllianceOperationCS());
                break;
            case ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7121 when msg.Accept(out TurntableRankSC ranking):
                Hub.m_TurntableRankSC = ranking;
                SetChatUI(m_ChatStyle);
                break;
            case ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7123 when msg.Accept(out TurntableSC spin):
                (Hub.m_TurntableSC, Info.countSurplus) = (spin, spin.countSurplus);
                ShowSpinsLeft();
                m_WhitchOne =
                    1
                    + Info.itemAwardList.FindIndex(prize =>
                        prize.itemId == spin.itemMsg?.itemId && prize.itemCount == spin.itemMsg.itemCount
                    );
                GotoWheel();
                break;
        }
    }

    private void OnClickGoButton()
    {
        if (m_bPause || !m_StartWheel)
            return;
        if (JxluckWheelRun.GetTimeStamp(true) > Info.overTime)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_330");
        else if (Info.countSurplus <= 0)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_318");
        else if (JxUISystem.Instance.OpenRechargeDiamond(Info.crystalNeed))
            AskOnce(Spin);
    }

    private static void Spin() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7123, new AllianceOperationCS());

    /// <summary>A spin costs crystals, of which the first should not go by an innocent click.</summary>
    private static void AskOnce(Callback spin)
    {
        var known = $"{JxPerferKeys.WheelPriceKnown}{JxPlayer.sharedInstance.GetId()}";
        if (Preferences.GetInt(known) != 0)
        {
            spin();
            return;
        }
        JxQueryWindow.AskToPay(
            "WHEEL_SPIN",
            () => Info.crystalNeed,
            price => Localization.Format("WHEEL_PRICE", price, JxPlayer.sharedInstance.GetCrystal()),
            _ =>
            {
                Preferences.SetInt(known, 1);
                spin();
            }
        );
    }

    private void DesTween()
    {
        ShowTeXiao();
        m_bPause = false;
        m_rewardCards.ForEach(card => JxGetCharacterWindow.Create(card, null, null, null));
        m_rewardCards = [];
        m_JxluckWheelRun!.CloseElfCenterRune();
        m_JxluckWheelRun.OpenElfCenterRun();
    }

    private void OnClickCloseButton()
    {
        if (m_bPause)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_322");
        else
            CloseUI();
    }
}
