/*
 * Sends the chests that show their contents at login and opens them on request. Describe builds a
 * chest with its rewards and weights side by side, and both the list and Open use it, so an index
 * chosen by the client points to the same reward. Open takes the chests, gathers the indexes that
 * Checked approves or Draw picks, merges the rewards and grants them.
 */
namespace Fernreach.Server.Items.Chests;

/// <summary>Describes and opens the chests that show their contents: those that draw by weight and those with a choice.</summary>
public sealed class Chests : Feature
{
    /// <summary>Weights travel as whole numbers.</summary>
    private const int WeightScale = 100;

    private Chest2 Describe(JxLocalItemInfo item)
    {
        Chest2 chest = new()
        {
            id = item.m_id,
            name = item.m_name,
            description = item.m_desc,
            icon = item.m_iconName,
            chestQuality = item.m_qulity,
            chestPrice = item.m_sellPrice,
            chestType = (int)item.ChestKind,
            itemNum = item.ChestPicks,
        };
        // dropItem and dropWeight must stay in step, because Draw weighs a reward by its index.
        foreach (var entry in Tables.Drop(item.m_packageReference)!.m_dropInfoList)
        {
            chest.dropItem.Add(Inventory.Stack(entry.m_itemId, entry.m_amount));
            // Rounding up keeps a small rate from becoming weight 0, by which Draw would divide:
            // 0.001 becomes 1 and 0.125 becomes 13. An entry without a rate weighs 100.
            chest.dropWeight.Add(
                entry.m_dropRate > 0 ? (int)MathF.Ceiling(entry.m_dropRate * WeightScale) : WeightScale
            );
        }
        return chest;
    }

    [AtLogin(LoginPhase.Catalogues)]
    private void SendList()
    {
        ChestListSC list = new();
        list.chest.AddRange(
            Tables.Items.m_itemList.Where(item => item.Kind == ItemType.E_DYNAMIC_CHEST).Select(Describe)
        );
        Push(ProtocolId.E_DYNAMIC_CHEST_LIST_7005, list);
    }

    [Handles(ProtocolId.E_OPEN_DYNAMIC_CHEST_7004)]
    private OpenChest2SC Open(OpenChest2CS request)
    {
        var inventory = Get<Inventory>();
        var item = inventory.Row(request.chestId);
        Require(item.Kind == ItemType.E_DYNAMIC_CHEST, "That is not a chest.");
        Require(request.num > 0, "Choose how many to open.");
        inventory.UseUp(item.m_id, request.num);

        var chest = Describe(item);
        // A choice is made once and holds for each chest, so three chests with one pick give that
        // reward three times, while Draw rolls anew per chest. Order lists the rewards as the
        // chest does. The query is lazy, so reading it twice would draw again.
        var picks = Enumerable
            .Range(0, request.num)
            .SelectMany(_ => item.ChestKind.IsChoice ? Checked(chest, request.selectIndex) : Draw(chest))
            .Order();
        OpenChest2SC reply = new();
        reply.itemList.AddRange(Inventory.Merge(picks.Select(index => chest.dropItem[index])));
        inventory.IsSilent = true;
        reply.itemList.ForEach(stack => inventory.GrantIfRoom(stack.itemId, stack.itemCount));
        return reply;
    }

    private static List<int> Checked(Chest2 chest, List<int> picks)
    {
        // Of 4 rewards with 2 to choose, [0, 3] passes; [1, 1] fails as a repeat and [0, 4] as out
        // of range.
        Require(
            picks.Count == chest.itemNum
                && picks.Distinct().Count(index => index >= 0 && index < chest.dropItem.Count) == picks.Count,
            $"Choose {chest.itemNum} of the rewards."
        );
        return picks;
    }

    /// <summary>Different entries, each as likely as its weight: the first to finish a race of exponential times.</summary>
    private List<int> Draw(Chest2 chest) =>
        [
            .. Enumerable
                .Range(0, chest.dropItem.Count)
                .OrderBy(index => -Math.Log(1 - Random.NextDouble()) / chest.dropWeight[index])
                .Take(chest.itemNum),
        ];
}
