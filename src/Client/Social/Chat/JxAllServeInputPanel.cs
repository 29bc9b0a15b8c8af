namespace Fernreach.Client.Social.Chat;

/// <summary>The input of the all-server channel: what a line costs, and the wait between two.</summary>
public sealed class JxAllServeInputPanel : Component
{
    private const int CoolDownSeconds = 10;

    [Bound]
    public TextInput AllInput = null!;

    [Bound]
    private Label LbFreeTimes = null!,
        LbConsume = null!,
        LbSend = null!,
        LbTimeDown = null!;

    [Bound]
    private Sprite _sendButton = null!;

    [Bound]
    private SceneObject ConsumeRoot = null!;

    private bool _hasAgreedToPay;

    private static JxChattingDataMgr Store => JxChattingDataMgr.SharedInstance;

    public void SetState()
    {
        int free = Store.m_allSrvChattingFreeTimes;
        LbFreeTimes.Object.SetActive(free > 0);
        ConsumeRoot.SetActive(free < 1);
        LbFreeTimes.Text = Localization.Format("ALL_CHAT_TIP1", free, ChatRules.FreeLines);
        LbConsume.Text = Localization.Format("ALL_CHAT_TIP2", ChatRules.LinePrice);
    }

    public void SetCountDownData()
    {
        bool waits = Store.m_allSrvChattingCD > 0 && AllInput.Object.IsActive;
        LbSend.Object.SetActive(!waits);
        LbTimeDown.Object.SetActive(waits);
        _sendButton.Grey = waits;
        LbTimeDown.Text = Localization.Format("REFRESH_COOLING", Store.m_allSrvChattingCD);
    }

    public void ShowOrHideTd(bool bIsShow)
    {
        AllInput.Object.SetActive(bIsShow);
        SetState();
        SetCountDownData();
    }

    public void SendBtnClick() => SendLine(isByKey: false);

    /// <summary>The first line that costs something is asked about, and each one that Enter would send.</summary>
    public void SendLine(bool isByKey)
    {
        if (Store.m_allSrvChattingCD > 0)
        {
            JxPopupWindow.ShowText("ALL_CHAT_IN_FORBET");
            return;
        }
        // The server would refuse an empty line, and the wait would be for nothing.
        if (string.IsNullOrWhiteSpace(AllInput.Text))
        {
            JxPopupWindow.ShowText("INPUT_CHAT_TEXT");
            return;
        }
        string line = AllInput.Text;
        if (Store.m_allSrvChattingFreeTimes < 1 && (isByKey || !_hasAgreedToPay))
        {
            // The keys are for the question now.
            AllInput.Focused = false;
            JxUISystem.Instance.AskForCrystals("CHAT_SEND", () => ChatRules.LinePrice, "ALL_CHAT_ASK", Send);
        }
        else
            Send();

        void Send()
        {
            _hasAgreedToPay = Store.m_allSrvChattingFreeTimes < 1;
            Store.m_allSrvChattingCD = CoolDownSeconds;
            SetCountDownData();
            JxChatPanel.Send(ChatChannel.AllServer, line);
        }
    }

    /// <summary>A line that was refused has not been said, so the next one need not wait.</summary>
    public void EndWait()
    {
        Store.m_allSrvChattingCD = 0;
        SetCountDownData();
    }

    /// <summary>The line has gone. A slow double click would send an empty one, and be told to write something first.</summary>
    public void RestAfterLine() => _sendButton.Require<HitBox>().Rest();

    public void SetFreeTimes(int times)
    {
        (Store.m_allSrvChattingFreeTimes, AllInput.Text) = (times, "");
        SetState();
    }

    protected override void OnEnable() => StartRoutine(CheckBtnOpCountDown);

    private IEnumerator CheckBtnOpCountDown()
    {
        // The wait also runs down while the window is closed.
        if (Store.allSrvChattingLastCDTime > 0)
            Store.m_allSrvChattingCD -= (int)(Clock.RealTime - Store.allSrvChattingLastCDTime);
        while (true)
        {
            Store.allSrvChattingLastCDTime = Clock.RealTime;
            Store.m_allSrvChattingCD = Math.Max(Store.m_allSrvChattingCD - 1, 0);
            SetCountDownData();
            yield return Wait.Seconds(1);
        }
    }
}
