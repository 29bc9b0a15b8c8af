/*
 * Refills two stores kept as inventory items, energy and vigour, by one point per interval, and
 * tells the client how long the next point takes. TimePassed drives Regenerate, while gains and
 * spends reach Note, which starts or ends the wait in State.Waiting and marks the store as
 * changed. Flush sends what is marked and then clears the marks, so the other methods only need to
 * set them.
 */
namespace Fernreach.Server.Economy.Wallet;

public sealed class StaminaState() : SavedState("stamina")
{
    /// <summary>When the wait for the next point began. A full store has no entry.</summary>
    public Dictionary<ItemId, DateTimeOffset> Waiting { get; set; } = [];
}

/// <summary>Energy and vigour, which come back with time up to their caps.</summary>
public sealed class Stamina : Feature<StaminaState>
{
    private const int VigourSeconds = 120;

    private bool _isEnergyChanged;
    private bool _isVigourChanged;

    private Inventory Inventory => Get<Inventory>();

    /// <summary>
    /// Levels count from 1 and rows from 0, so level 1 reads row 0. A level outside the table
    /// throws.
    /// </summary>
    private JxLocalApInfo Row => Tables.UserData.m_apInfoList[Get<Profile>().State.Level - 1];

    private Store Energy => new(ItemId.E_ACTION_POWER, Row.m_currLvMaxAp, Row.m_apRecoverTime);

    private Store Vigour => new(ItemId.E_TIRED, Tables.UserData.m_tiredInfoList[0].m_caughtPointCount, VigourSeconds);

    public override void Flush()
    {
        // The changes go first: the client would add them to the energy total, and counts down only if vigour is short.
        if (_isEnergyChanged || _isVigourChanged)
            Inventory.Flush();
        if (_isEnergyChanged)
            Push(ProtocolId.E_GET_AP_DATA_9101, DescribeEnergy());
        if (_isVigourChanged)
            Push(ProtocolId.E_GET_TIRED_DATA_9102, DescribeVigour());
        _isEnergyChanged = _isVigourChanged = false;
    }

    [Handles(ProtocolId.E_GET_AP_DATA_9101)]
    private GetActionPowerSC DescribeEnergy() =>
        new()
        {
            power = Inventory.Count(Energy.Item),
            maxPower = Energy.Cap,
            intervalTime = Energy.Seconds,
            countTime = SecondsLeft(Energy),
        };

    [Handles(ProtocolId.E_GET_TIRED_DATA_9102)]
    private RecoverFatigueSC DescribeVigour() => new() { remainingRecoverTime = SecondsLeft(Vigour) };

    /// <summary>
    /// Without an entry the elapsed time is 0 and the whole interval is shown. A vigour wait that
    /// began 50 seconds ago gives 120 - 50 = 70, and an overdue one gives 1 until Regenerate pays
    /// it.
    /// </summary>
    private int SecondsLeft(Store store) =>
        Math.Max(1, store.Seconds - (int)(Now - State.Waiting.GetValueOrDefault(store.Item, Now)).TotalSeconds);

    [Listens]
    private void Regenerate(TimePassed _)
    {
        foreach (var store in new[] { Energy, Vigour })
        {
            int room = store.Cap - Inventory.Count(store.Item);
            // TryAdd succeeds only if no wait was running. The wait then starts now, so nothing is
            // due yet.
            if (room <= 0 || State.Waiting.TryAdd(store.Item, Now))
                continue;
            long due = (long)(Now - State.Waiting[store.Item]).TotalSeconds / store.Seconds;
            if (due <= 0)
                continue;
            // Moves the start by whole intervals, so the remainder counts towards the next point:
            // 250 seconds of vigour make 2 points due, move the start by 240 and keep 10. This
            // must come before Grant, since Note drops the entry once the store is full.
            State.Waiting[store.Item] += TimeSpan.FromSeconds(due * store.Seconds);
            Inventory.IsSilent = true;
            Inventory.Grant(store.Item, Math.Min(due, room));
        }
    }

    [Listens]
    private void OnGain(ItemGained gained) => Note((ItemId)gained.Item.m_id);

    [Listens]
    private void OnSpend(ItemSpent spent) => Note((ItemId)spent.Item.m_id);

    private void Note(ItemId item)
    {
        if (item is not (ItemId.E_ACTION_POWER or ItemId.E_TIRED))
            return;
        bool isEnergy = item == ItemId.E_ACTION_POWER;
        _isEnergyChanged |= isEnergy;
        _isVigourChanged |= !isEnergy;
        // TryAdd leaves a running wait alone, so spending again does not restart the countdown.
        if (Inventory.Count(item) >= (isEnergy ? Energy : Vigour).Cap)
            State.Waiting.Remove(item);
        else
            State.Waiting.TryAdd(item, Now);
    }

    /// <summary>
    /// The bound here is m_maxMaxAp, not Energy.Cap. With 190 held, a bound of 200 and 30 per
    /// level, 10 are granted.
    /// </summary>
    [Listens]
    private void Reward(PlayerLevelled _) =>
        Inventory.Grant(Energy.Item, Math.Clamp(Row.m_maxMaxAp - Inventory.Count(Energy.Item), 0, Row.m_apPerLvAdd));

    [Listens]
    private void Begin(PlayerCreated _)
    {
        Fill();
        _isEnergyChanged = _isVigourChanged = false;
    }

    [Prepares(PreparedSave.WellStocked)]
    private void FillAgain() => Fill();

    [Prepares(PreparedSave.FirstRoute)]
    private void Fill()
    {
        foreach (var store in new[] { Energy, Vigour })
            Inventory.Grant(store.Item, Math.Max(0, store.Cap - Inventory.Count(store.Item)));
    }

    [AtLogin(LoginPhase.AfterScene)]
    private void SendBoth() => _isEnergyChanged = _isVigourChanged = true;

    private readonly record struct Store(ItemId Item, int Cap, int Seconds);
}
