/*
 * Decides whether the letter on show can be claimed without passing a storage limit.
 * CheckCanReceive asks LimitInTheWay for the first limit that would be broken; if there is one, it
 * opens the window about that limit, shows a matching notice and returns false. The check works on
 * the client's own data and sends no request.
 */
namespace Fernreach.Client.Social.Mail;

// Whether what a letter holds would fit.
public partial class JxMailboxWindow
{
    private static JxItemDataMgr Backpack => JxItemDataMgr.SharedInstance;

    /// <summary>If the letter on show cannot be claimed, says why and offers more room.</summary>
    public bool CheckCanReceive()
    {
        // With no letter on show there is nothing to claim, so the answer is false without a
        // notice.
        if (mCurrMailData == null)
            return false;
        if (LimitInTheWay(mCurrMailData) is not { } limit)
            return true;
        JxFunctionUpperLimitWindow.Create(limit);
        JxPopupWindow.ShowText(
            limit switch
            {
                UpperLimitType.Computer => "UPPER_LIMIT_8",
                UpperLimitType.Bag => "UPPER_LIMIT_9",
                _ => "UPPER_LIMIT_10",
            }
        );
        return false;
    }

    /// <summary>The backpack's slots that are in use.</summary>
    public int GetItemMaxCount() => Backpack.GetPbItemList().Count(stack => stack.itemCount > 0 && NeedsRoom(stack));

    /// <summary>
    /// An item without local data counts as taking no room.
    /// </summary>
    private static bool NeedsRoom(ItemMsg stack) => Backpack.GetLocalItemInfo(stack.itemId) is { TakesRoom: true };

    private static bool IsMorsel(ItemMsg card) =>
        JxCharacterDataMgr.IsImprMat(
            JxCharacterDataMgr.SharedInstance.GetLocalCharacter(Backpack.GetLocalItemInfo(card.itemId)!.m_characterId)
        );

    private static int Held(ItemMsg stack) => Backpack.GetBackpackItemAmount(stack.itemId);

    private UpperLimitType? LimitInTheWay(MailboxDate letter)
    {
        // A creature can join the team instead, but a morsel does not.
        bool isStorageFull = JxCharacterDataMgr.SharedInstance.CheckComputerContentIsMax(),
            isFull = !JxCharacterDataMgr.SharedInstance.HasRoom;
        // A creature letter is judged by HasRoom alone; the item checks below are not reached.
        if (letter.mailType == MailboxDate.CreatureKind)
            return isFull ? UpperLimitType.Computer : null;

        var app = JxAppManager.v_Instance;
        // Only kinds not yet held need a new slot. With 48 slots in use, a limit of 50 and three
        // new kinds, 51 > 50 and slots are lacking; two new kinds would just fit.
        bool lacksSlots =
            GetItemMaxCount() + letter.Attachments.Count(stack => NeedsRoom(stack) && Held(stack) == 0)
            > app.GetMaxContent(UpperLimitType.Bag);
        foreach (var stack in letter.Attachments)
        {
            // The second test binds tighter: a morsel is refused as soon as the storage is full,
            // even with a place free in the team, while other cards are refused only when there is
            // no room at all.
            if (Backpack.IsCard(stack.itemId) && (isFull || isStorageFull && IsMorsel(stack)))
                return UpperLimitType.Computer;
            if (!NeedsRoom(stack))
                continue;
            // A new kind is tested for a slot, a held one for the size of its stack: 990 held plus
            // 20 attached breaks a limit of 999. The cast to long keeps that sum from overflowing.
            if (
                Held(stack) == 0
                    ? lacksSlots
                    : (long)Held(stack) + stack.itemCount > app.GetMaxContent(UpperLimitType.SingleItem)
            )
                return lacksSlots ? UpperLimitType.Bag : UpperLimitType.SingleItem;
        }
        return null;
    }
}
