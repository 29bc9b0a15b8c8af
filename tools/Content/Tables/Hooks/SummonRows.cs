/*
 * Adds a reward row for each item in the drops of the summon pools, with its quality and kind. The
 * Order puts it after ItemRows, since a card can be looked up only once that hook has made it.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Gives each prize of the temple the row that sorts it in the list of prizes.</summary>
public sealed class SummonRows : ITableHook
{
    /// <summary>After the items.</summary>
    public int Order => 110;

    public void Derive(TableBuild build)
    {
        var tables = build.Tables;
        // A pool whose drop does not exist is passed over as an empty list.
        foreach (var pool in SummonPool.All)
        foreach (var prize in tables.Drop(pool.DropId)?.m_dropInfoList ?? [])
        {
            // A prize in two pools gets one row, and a row already in the table is kept.
            if (
                tables.Item(prize.m_itemId) is not { } item
                || tables.Items.m_itemRewardList.Exists(row => row.m_orderId == item.m_id)
            )
                continue;
            tables.Items.m_itemRewardList.Add(
                new()
                {
                    m_orderId = item.m_id,
                    m_itemId = item.m_id,
                    m_itemQuality = item.m_qulity,
                    m_Type = (int)(
                        item.Kind == ItemType.E_CARD ? SummonPrizeKind.Pet
                        : item.m_equipEffectInfo == null ? SummonPrizeKind.Props
                        : SummonPrizeKind.Equip
                    ),
                }
            );
        }
    }
}
