namespace Fernreach.Server.Economy.Wheels;

public sealed class RebateWheelState() : SavedState("rebate-wheel")
{
    /// <summary>The spins that wait, oldest first.</summary>
    public List<Rebate> Spins { get; set; } = [];
}

/// <summary>A spin that a pack of crystals has earned. Its slot is drawn with the purchase, so that nothing can draw it again.</summary>
public sealed record Rebate(int Price, int Slot, int Crystals);

/// <summary>Every pack of crystals earns a spin, which gives a share of the pack again.</summary>
public sealed class RebateWheel : Feature<RebateWheelState>
{
    private const int Whole = 100;

    /// <summary>The percentages of the twelve slots, which are equally likely.</summary>
    private static readonly int[] Slots = [10, 30, 15, 50, 10, 20, 100, 10, 25, 15, 40, 20];

    /// <summary>From each of these percentages on, a slot shows a larger heap.</summary>
    private static readonly int[] Heaps = [0, 20, 30, 50];

    private bool IsOpen => Get<EventCalendar>().Admits(Audience.Seasoned);

    private static IEnumerable<RatioInfo> Ratios =>
        Slots.Select(
            (percent, place) =>
                new RatioInfo
                {
                    index = place + 1,
                    rate = 1 + (float)percent / Whole,
                    iconIndex = Heaps.Count(least => percent >= least),
                }
        );

    private RebatingRotaryTableSC Describe()
    {
        RebatingRotaryTableSC table = new()
        {
            surplusTime = (long)Get<EventCalendar>().RoundLeft.TotalMilliseconds,
            activityDesc =
                "Each pack of crystals earns a spin, which gives you that share of the pack again. Spins left on Monday are paid by mail.",
        };
        table.nullRechargeRatios.AddRange(Ratios);
        foreach (var spins in State.Spins.GroupBy(spin => spin.Price).OrderBy(spins => spins.Key))
        {
            RebatingRotaryItem tier = new()
            {
                recharge = spins.Key,
                num = spins.Count(),
                getIndex = spins.First().Slot,
            };
            tier.ratios.AddRange(Ratios);
            table.items.Add(tier);
        }
        return table;
    }

    [Handles(ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7157)]
    private TurnRebatingRotaryTableSC Spin(TurnRebatingRotaryTableCS request)
    {
        var spin = State.Spins.Find(spin => spin.Price == request.recharge);
        Require(spin != null, "You have no spin for that pack.");
        State.Spins.Remove(spin);
        Get<Inventory>().Grant(ItemId.E_CRYSTAL, spin.Crystals);
        return new() { next = Describe() };
    }

    [AtLogin(LoginPhase.Progress)]
    [Renewed]
    private void Send()
    {
        if (IsOpen && !Player.IsBot)
            Push(ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7156, Describe());
    }

    /// <summary>What is bought before the wheel opens to the player earns a spin too, which waits until then.</summary>
    [Listens]
    private void Earn(OrderPaid order)
    {
        if (Get<Mall>().CrystalsIn(order.GoodsId) is not (> 0 and var crystals))
            return;
        Get<EventCalendar>().TakePart();
        int place = Random.Next(Slots.Length);
        State.Spins.Add(new(order.Price, place + 1, crystals * Slots[place] / Whole));
        Send();
    }

    [Listens]
    private void PayOut(RoundEnded _)
    {
        if (!IsOpen || State.Spins.Count == 0)
            return;
        Get<Mailbox>()
            .Send(
                "Your rebates",
                "The week is over, so we have spun the rebate wheel for you.",
                State.Spins.Select(spin => Inventory.Stack(ItemId.E_CRYSTAL, spin.Crystals))
            );
        State.Spins.Clear();
    }

    [Listens]
    private void Begin(RoundBegan _) => Send();

    [Listens]
    private void Begin(AudienceJoined _) => Send();

    [Listens]
    private void ShowButton(GatheringSwitches switches) => switches.Add(ActivityType.E_RECHARGE_SHOP, IsOpen, order: 6);
}
