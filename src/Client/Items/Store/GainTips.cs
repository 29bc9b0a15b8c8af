namespace Fernreach.Client.Items.Store;

/// <summary>Tells of new items by rising tips. What is gained during a battle is told once it has closed.</summary>
internal static class GainTips
{
    private const int LotteryTicketShardId = 100210046;

    private static readonly List<ItemMsg> Waiting = [];

    public static void Tell(List<ItemMsg> changes)
    {
        if (JxBattleManager.IsInBattleScene())
            Waiting.AddRange(changes);
        else
        {
            changes.ForEach(Show);
            if (changes.Exists(change => change.itemCount > 0))
                JxSoundMgr.NoteGain();
        }
    }

    /// <summary>The battle has closed.</summary>
    /// <param name="listed">What its result page has shown; every page shows the experience.</param>
    public static void TellOfBattle(List<ItemMsg> listed)
    {
        List<ItemMsg> untold =
        [
            .. Waiting
                .GroupBy(change => change.itemId, change => change.itemCount)
                .Where(item =>
                    item.Key != (int)ItemId.E_PLAYER_EXP && !listed.Exists(shown => shown.itemId == item.Key)
                )
                .Select(item => new ItemMsg { itemId = item.Key, itemCount = item.Sum() }),
        ];
        Waiting.Clear();
        untold.ForEach(Show);
    }

    private static void Show(ItemMsg change)
    {
        if (change.itemCount >= 1)
            JxComeResourceWindow.ShowGain(change.itemId, change.itemCount);
        if (change.itemId == LotteryTicketShardId)
            Messenger.Broadcast(JxMacro.CheckLotteryTicketDebrisEnough);
    }
}
