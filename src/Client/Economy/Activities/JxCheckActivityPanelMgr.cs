using static Fernreach.Tables.Economy.ActivityType;

namespace Fernreach.Client.Economy.Activities;

/// <summary>The queue of activity windows that pop up, one after another, when the player has logged in.</summary>
public sealed class JxCheckActivityPanelMgr
{
    /// <summary>Windows that do not continue the queue themselves: the queue waits for the window stack to empty.</summary>
    private static readonly ActivityType[] Awaited = [E_VIP_GIFT, E_TURN_TABLE, E_LIMIT_MYTHICAL, E_PetShop];

    private static JxCheckActivityPanelMgr? m_self;

    private readonly BusListeners _listeners = new();

    /// <summary>The kinds of pop-up still to show, front first.</summary>
    public List<int> m_activityIdList { get; } = [];

    public static JxCheckActivityPanelMgr GetInstance() => m_self ??= new();

    public void Clear()
    {
        _listeners.Clear();
        m_self = null;
    }

    public void SetActivityIdList(List<GetActivityListSC.activeAdOrder>? orderList)
    {
        if (orderList == null)
        {
            Log.Error("There is no list of windows to open after the sign-in.");
            return;
        }
        // An exchange sort, because servers rely on the order that it gives to equal keys.
        for (int i = 0; i < orderList.Count; i++)
        for (int j = i + 1; j < orderList.Count; j++)
            if (orderList[i].winPhotoIndex > orderList[j].winPhotoIndex)
                (orderList[i], orderList[j]) = (orderList[j], orderList[i]);
        m_activityIdList.Clear();
        m_activityIdList.AddRange(orderList.Select(order => order.activityId));
    }

    [Unused]
    public void SetActivityIdList(int activityId) => m_activityIdList.Insert(0, activityId);

    [Unused]
    public void RemoveActvityId(int activityId) => m_activityIdList.Remove(activityId);

    public bool IsActivityOpen(int activityType) =>
        JxLocalActivityDataMgr
            .Instance()
            .GetActivitySwitchInfo()
            ?.actSwitchInfo.Find(info => info.type == activityType)
            ?.isOpen
        ?? false;

    /// <returns>False for a kind that opens nothing.</returns>
    public bool OpenActivityPanel(int activityType)
    {
        switch ((ActivityType)activityType)
        {
            case E_VIP_GIFT:
                JxCityMainActivity.OpenVipGift();
                return HasWindow();
            case E_TURN_TABLE:
                JxUISystem.Instance.ShowUI("JxluckWheel");
                return HasWindow();
            case E_PetShop:
                return JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_PETSHOP) != null;
            case E_LIMIT_MYTHICAL:
                HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_LIMITMONSTER_GETALLINFO_7130);
                return true;
            case E_EVERT_PACKAGE when JxCityMainUICtrl.GetInstance() is { } city:
                city.HandleEveryGiftBtn();
                return true;
            case E_MYSTERY_PACKAGE:
                JxMysticgGift.Creat();
                return HasWindow();
            case E_GiftBag_Mall:
                JxGiftBagMallMgr.Creat();
                return HasWindow();
            case E_FLASH_COMING:
                Log.Info("A flash activity wants to open, for which there is no window.");
                return false;
            default:
                return false;
        }

        static bool HasWindow() => JxUIWindowMgr.SharedInstance?.IsEmpty() == false;
    }

    /// <summary>Opens the next pop-up; after the last one the tutorials may go on.</summary>
    public void OpenNextActivityPanel()
    {
        _listeners.Clear();
        while (m_activityIdList is [var kind, ..])
        {
            m_activityIdList.RemoveAt(0);
            if (!OpenActivityPanel(kind))
                continue;
            if (Awaited.Contains((ActivityType)kind))
                _listeners.Add(JxMacro.CST_UIWINDOW_EMPTY_BY_CLOSE, OpenNextActivityPanel);
            return;
        }
        JxActiveRechargeData.GetInstance().Clear();
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().Clear();
}
