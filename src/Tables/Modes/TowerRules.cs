namespace Fernreach.Tables.Modes;

/// <summary>What both sides know of the champion tower.</summary>
public static class TowerRules
{
    public const int AreaId = 110001098;

    /// <summary>There is a tide for each element; tide 0 is none.</summary>
    public static int ElementOf(int tideId) => tideId - 1;

    /// <summary>What a floor's chest holds.</summary>
    public static IEnumerable<ItemMsg> Contents(this JxTowerReward floor, bool isTideWon) =>
        floor.m_towerRewardList.Concat(isTideWon && floor.m_tideReward is { } extra ? [extra] : []).Select(Stack);

    public static ItemMsg Stack(this JxTowerReward.TowerRewardItem item) =>
        new() { itemId = item.m_id, itemCount = item.m_amount };
}
