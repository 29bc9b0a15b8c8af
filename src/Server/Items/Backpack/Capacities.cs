/*
 * Keeps how far each limit has been raised and sells its next step. Of reads a limit from the
 * saved state or, until it is raised, from the step table. A gold purchase and a paid order both
 * go through Raise, which stores the new limit and sends all four limits to the client, as login
 * does.
 */
namespace Fernreach.Server.Items.Backpack;

public sealed class CapacityState() : SavedState("capacity")
{
    /// <summary>The limits that have been raised above their first step.</summary>
    public Dictionary<UpperLimitType, int> Raised { get; set; } = [];
}

/// <summary>The limits of the backpack, a stack, the creature storage and the incubator, and the sale of their steps.</summary>
public sealed class Capacities : Feature<CapacityState>
{
    private List<JxLocalComputerCapacityData> Steps => Tables.ElfCenter.m_localComputerCapacityDataList;

    /// <summary>
    /// Find takes the first row of the type, so the table must list the starting step ahead of the
    /// others. A type without rows has a limit of 0.
    /// </summary>
    public int Of(UpperLimitType type) =>
        State.Raised.TryGetValue(type, out var raised)
            ? raised
            : Steps.Find(step => step.m_storeType == (int)type)?.m_storeContent ?? 0;

    /// <summary>Moves a limit up one step, free of charge.</summary>
    public JxLocalComputerCapacityData Raise(UpperLimitType type)
    {
        var step = NextStep(type);
        State.Raised[type] = step.m_storeContent;
        Send();
        return step;
    }

    private JxLocalComputerCapacityData NextStep(UpperLimitType type) =>
        Tables.ElfCenter.NextCapacityStep((int)type, Of(type)) ?? throw new Refusal("That cannot be made any larger.");

    /// <summary>
    /// The guard keeps goods id 0 from matching steps whose money price is 0.
    /// </summary>
    private UpperLimitType? SoldAs(int goodsId) =>
        (UpperLimitType?)Steps.Find(step => goodsId > 0 && step.m_unlockMoneyCost == goodsId)?.m_storeType;

    [Handles(ProtocolId.E_COMPUTER_GO_ONLINEUNLOCK7011)]
    private void BuyForGold(BuyBagMaxContent request) =>
        Get<Inventory>().Charge(ItemId.E_GOLD, Raise((UpperLimitType)request.type).m_unlockGoldCost);

    [Listens]
    private void Offer(OrderRequested order)
    {
        // Goods of a later step belong to the type too, but are not for sale until that step is
        // the next one; at the last step NextStep refuses.
        if (SoldAs(order.GoodsId) is { } type)
            order.IsForSale = NextStep(type).m_unlockMoneyCost == order.GoodsId;
    }

    [Listens]
    private void Deliver(OrderPaid order)
    {
        if (SoldAs(order.GoodsId) is { } type)
            Raise(type);
    }

    [AtLogin(LoginPhase.Catalogues)]
    private void Send() =>
        Push(
            ProtocolId.E_COMPUTER_GO_ONLINE7010,
            new BagMaxContent
            {
                bagContent = Of(UpperLimitType.Bag),
                bagSingleContent = Of(UpperLimitType.SingleItem),
                cardBagContent = Of(UpperLimitType.Computer),
                hatchContent = Of(UpperLimitType.Hatch),
            }
        );
}
