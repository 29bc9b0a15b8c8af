/*
 * Remembers for which dots the server has announced a waiting prize, so that Has can answer
 * without the prize lists. Store reduces five kinds of server message to a yes or no and hands it
 * to Set, which reports only real changes. The set is static and keeps its entries until a message
 * withdraws them or ForgetPlayer empties it.
 */
namespace Fernreach.Client.App.Interface;

/// <summary>Prizes of which the server only tells that they wait: their lists come when their windows ask.</summary>
public static class ToldPrizes
{
    private static readonly HashSet<Dot> s_waiting = [];

    public static bool Has(Dot dot) => s_waiting.Contains(dot);

    public static void Set(Dot dot, bool isWaiting)
    {
        // Add and Remove return false when the set already agrees, so a second "show" for
        // Dot.Goals does not reach StoreChanges.Note.
        if (isWaiting ? s_waiting.Add(dot) : s_waiting.Remove(dot))
            StoreChanges.Note();
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => s_waiting.Clear();

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_SEVEN_TARGET_MAIN_RED_251106 when msg.Accept(out TargetActivityRedPointSC goals):
                Set(Dot.Goals, goals.show);
                break;
            case ProtocolId.E_STAGE_MAIN_RED_251118 when msg.Accept(out TargetActivityRedPointSC festival):
                Set(Dot.Festival, festival.show);
                break;
            case ProtocolId.E_INVITE_REWARD_252082 when msg.Accept(out InviteRewardRedPointSC inviter):
                Set(Dot.InviterPrize, inviter.show);
                break;
            case ProtocolId.E_MONTH_CARDGIFT_INFO_7135 when msg.Ok:
                Set(Dot.PassGifts, msg.Read<GetMonthCardGiftInfoSC>().receivableGiftIds.Count > 0);
                break;
            case ProtocolId.E_EVERYDAYGIFT_LIST_MSG_7112 when msg.Ok:
                Set(Dot.DailyPacks, JxCityMainUICtrl.IsShowEveryGiftRed(msg.Read<DdGiftPackSC>()));
                break;
        }
    }
}
