/*
 * Takes three kinds of server message for JxUISystem, so that recharge ranks, wheel news and wheel
 * data are kept without the wheel's window. A wheel notice is cut into winner and prize by
 * PartsOf, and AddWheelNews files it in one of two capped lists in JxUIDataMgr. While the window
 * exists the player's own wins are held apart, until JxluckWheelRun.UpdataMyMesgUI moves them into
 * the ticker.
 */
namespace Fernreach.Client.Economy.Wheels;

/// <summary>The messages about the wheels, heard whichever window is open.</summary>
internal static class WheelCases
{
    private const string WheelName = "JxluckWheel";
    public const int WheelNotice = 100;
    private const int OwnWheelLines = 10;
    private const int OtherWheelLines = 27;

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    [CasesOf<JxUISystem>]
    private static void OnSystem(JxUISystem system, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7156 when msg.Accept(out RebatingRotaryTableSC rebates):
                JxRechargeShopDataMgr.GetInstance().SetRechargeData(rebates);
                break;
            case ProtocolId.E_MARQUEE_CONTENT_MSG_5006 when msg.Accept(out GetNoticeSC notices):
                foreach (
                    var notice in notices.noticeMsgs.Where(notice =>
                        notice is { msgType: WheelNotice, msg.Length: > 0 }
                    )
                )
                    AddWheelNews(system, PartsOf(notice));
                break;
            // The window test comes first, so while the window exists the reply is not accepted
            // here.
            case ProtocolId.E_RECHARGE_LUCKWHEEL_MSG_7120
                when system.WindowNamed(WheelName) == null && msg.Accept(out TurntableInfoSC wheel):
                Hub.m_TurntableInfoSC = wheel;
                break;
        }
    }

    /// <summary>Who has won, and what.</summary>
    public static string[] PartsOf(NoticeMsg notice) => (notice.msg ?? "").Split(',', 2);

    /// <summary>
    /// Split returns at least one part even for an empty text, so parts[0] exists; the prize may be
    /// missing.
    /// </summary>
    public static bool IsOwn(string[] parts) => parts[0] == JxPlayer.sharedInstance.GetName();

    /// <param name="parts">Who has won, and what.</param>
    private static void AddWheelNews(JxUISystem system, string[] parts)
    {
        var wheel = system.WindowNamed(WheelName);
        // Without the window even an own win joins the common list.
        bool isOwn = wheel != null && IsOwn(parts);
        var (lines, kept) = isOwn ? (Hub.m_WheeMylMesg, OwnWheelLines) : (Hub.m_WheelMesg, OtherWheelLines);
        // Dropping the oldest line before adding keeps a full list at its cap, 10 own lines or 27
        // others.
        if (lines.Count >= kept)
            lines.RemoveAt(0);
        lines.Add($"[89FC75]{parts[0]}[-]{parts.ElementAtOrDefault(1)}");
        if (isOwn && wheel!.IsActive)
            system.m_JxluckWheelMgr.UpDataMesgUI();
        else if (!isOwn && wheel != null)
            system.m_JxluckWheelMgr.SetWebUIData2();
    }
}
