/*
 * Keeps the player's currency amounts and tells the bus when they change. UpdatePlayerData walks
 * an item list, finds the method for each id through AdderOf and hands it the count; crystal alone
 * is set from a total. Most adders end in Change, which stores the new amount and then broadcasts,
 * some of them by way of AddDownToZero, which stops at zero. Fatigue has its own message, and lost
 * keys are stored without one.
 */
namespace Fernreach.Client.Data.Players;

// The currencies and counters. A listener of CST_UPDATE_CURRENCY gets the ItemId and the value before the change.
public sealed partial class JxPlayer
{
    private int m_crystal;
    private int m_tired;
    private int m_lostKey;
    private int m_gold;
    private int m_integral;
    private int m_niudanQuan;
    private int m_characterCapacity;
    private int m_ap;
    private int m_cityOre;
    private int m_honorEle;
    private int m_starClastic;
    private int m_friendShip;
    private int m_pvpBook;
    private int m_realPvpMedal;
    private int m_shinningRoll;
    private int m_supplication;
    private int m_gulidGx;
    /// <summary>
    /// A further currency needs a field and an adder like these, and also a case in AdderOf;
    /// without the case UpdatePlayerData skips its entries silently.
    /// </summary>
    private int m_hatchQuan;

    /// <summary>Applies the entries of an item list that are kept here; the item store takes the others.</summary>
    public void UpdatePlayerData(List<ItemMsg> itemList)
    {
        // Crystal takes itemRemain, a total, while the others add itemCount, a difference.
        // Applying one list twice therefore leaves crystal right but counts the rest double: 100
        // gold and a count of 50 give 150, then 200. Entries are applied in list order, and each
        // currency entry sends its own message.
        foreach (var item in itemList)
            if (item.itemId == (int)ItemId.E_CRYSTAL)
                AddCrystal(item.itemRemain, item.itemRemain);
            else
                AdderOf((ItemId)item.itemId)?.Invoke(item.itemCount);
    }

    public int GetCrystal() => m_crystal;

    /// <summary>Crystal always follows the server's total, <paramref name="real"/>.</summary>
    public void AddCrystal(int add, int real) => Change(ref m_crystal, Math.Max(real, 0), ItemId.E_CRYSTAL);

    public int GetTired() => m_tired;

    /// <summary>
    /// Listeners of this message get no amounts and have to call GetTired, which already returns
    /// the new value.
    /// </summary>
    public void AddTired(int tired)
    {
        // Fatigue stops at zero: 5 with an addition of -8 becomes 0, not -3. No upper limit is
        // applied here.
        m_tired = Math.Max(m_tired + tired, 0);
        Messenger.Broadcast(JxMacro.CST_UPDATE_TIRED);
    }

    /// <summary>Whether the player is fresh enough for a wild encounter.</summary>
    public bool IsEnoughTiredTrigRB() => JxUserDataMgr.SharedInstance.IsEnoughTiredTrigRB(m_tired);

    [Unused]
    public int GetLostKey() => m_lostKey;

    /// <summary>
    /// Sends no message, so whoever shows the keys has to read the amount again.
    /// </summary>
    public void AddLostKey(int keyAmount) => m_lostKey = Math.Max(m_lostKey + keyAmount, 0);

    public int GetGold() => m_gold;

    /// <summary>
    /// The sum is stored as it is, without the floor that AddCityOre has: 500 gold and an addition
    /// of -200 give 300, and listeners get 500 as the old value.
    /// </summary>
    public void AddGold(int add) => Change(ref m_gold, m_gold + add, ItemId.E_GOLD);

    /// <summary>
    /// Writes the field directly, so no listener hears of it, and neither does one of SubGold
    /// below.
    /// </summary>
    [Unused]
    public void SetGold(int gold) => m_gold = gold;

    [Unused]
    public void SubGold(int sub) => m_gold = Math.Max(m_gold - sub, 0);

    public int GetIntegral() => m_integral;

    public void AddIntegral(int add) => Change(ref m_integral, m_integral + add, ItemId.E_INTEGRAL);

    public int GetNiudanQuan() => m_niudanQuan;

    public void AddNiudanQuan(int add) => Change(ref m_niudanQuan, m_niudanQuan + add, ItemId.E_NIUDAN_QUAN);

    [Unused]
    public int GetCharacterCapacity() => m_characterCapacity;

    public void AddCapacity(int add) =>
        Change(ref m_characterCapacity, m_characterCapacity + add, ItemId.E_CHARACTER_CAPACITY);

    public int GetAp() => m_ap;

    [Unused]
    public void AddAp(int add) => Change(ref m_ap, m_ap + add, ItemId.E_ACTION_POWER);

    /// <summary>
    /// Replaces the amount instead of adding to it, so repeating the same value does no harm beyond
    /// a second message.
    /// </summary>
    public void SetAp(int amount) => Change(ref m_ap, amount, ItemId.E_ACTION_POWER);

    public int GetCityOre() => m_cityOre;

    /// <summary>
    /// This and the adders below that use AddDownToZero accept a negative amount as spending and
    /// never leave less than zero.
    /// </summary>
    public void AddCityOre(int add) => AddDownToZero(ref m_cityOre, add, ItemId.E_CITY_ORE);

    [Unused]
    public void SetCityOre(int amount) => Change(ref m_cityOre, amount, ItemId.E_CITY_ORE);

    public int GetHonorEle() => m_honorEle;

    public void AddHonorEle(int add) => AddDownToZero(ref m_honorEle, add, ItemId.E_HONOR_ELEMENT);

    public int GetStarClastic() => m_starClastic;

    public void AddStarClastic(int add) => AddDownToZero(ref m_starClastic, add, ItemId.E_STAR_CLASTIC);

    public int GetFriendShip() => m_friendShip;

    public void AddFriendShip(int add) => AddDownToZero(ref m_friendShip, add, ItemId.E_FRINDSHIP);

    public int GetPvpBook() => m_pvpBook;

    public void AddPvpBook(int add) => AddDownToZero(ref m_pvpBook, add, ItemId.E_PVP_BOOK);

    public int GetRealPvpMedal() => m_realPvpMedal;

    public void AddRealPvpMedal(int add) => AddDownToZero(ref m_realPvpMedal, add, ItemId.E_REAL_PVP_REWARD);

    public int GetShinningRoll() => m_shinningRoll;

    public void AddShinningRoll(int add) => AddDownToZero(ref m_shinningRoll, add, ItemId.E_SHINNING_ROLL);

    public int GetSupplication() => m_supplication;

    public void AddSupplication(int add) => AddDownToZero(ref m_supplication, add, ItemId.E_SUPPLICATION);

    public int GetGulidGx() => m_gulidGx;

    public void AddGulidGx(int add) => AddDownToZero(ref m_gulidGx, add, ItemId.E_GULID_GX);

    public int GetHatchQuan() => m_hatchQuan;

    public void AddHatchQuan(int add) => AddDownToZero(ref m_hatchQuan, add, ItemId.E_HATCH_QUAN);

    /// <summary>
    /// The floor is applied before Change stores the value, so listeners never see a negative
    /// amount in between. With 30 held and an addition of -50, the sum of -20 becomes 0 and the
    /// message carries 30; the real difference is then 30, not 50.
    /// </summary>
    private static void AddDownToZero(ref int amount, int add, ItemId id) =>
        Change(ref amount, Math.Max(amount + add, 0), id);

    /// <summary>
    /// The field comes in by reference, so one method serves all the amounts that report through
    /// CST_UPDATE_CURRENCY. The id must belong to the same field, since listeners know the currency
    /// only by it.
    /// </summary>
    private static void Change(ref int amount, int value, ItemId id)
    {
        (var old, amount) = (amount, value);
        // Sent after the field is written, so a listener can compare the old value with what the
        // getter now returns. It goes out even when both are equal.
        Messenger.Broadcast(JxMacro.CST_UPDATE_CURRENCY, id, old);
    }

    // Action points are missing on purpose: they come from their own reply and regenerate on a timer.
    private Action<int>? AdderOf(ItemId id) =>
        id switch
        {
            ItemId.E_PLAYER_EXP => LevelUp,
            ItemId.E_TIRED => AddTired,
            ItemId.E_LOST_KEY => AddLostKey,
            ItemId.E_GOLD => AddGold,
            ItemId.E_INTEGRAL => AddIntegral,
            ItemId.E_NIUDAN_QUAN => AddNiudanQuan,
            ItemId.E_CHARACTER_CAPACITY => AddCapacity,
            ItemId.E_CITY_ORE => AddCityOre,
            ItemId.E_HONOR_ELEMENT => AddHonorEle,
            ItemId.E_STAR_CLASTIC => AddStarClastic,
            ItemId.E_FRINDSHIP => AddFriendShip,
            ItemId.E_PVP_BOOK => AddPvpBook,
            ItemId.E_REAL_PVP_REWARD => AddRealPvpMedal,
            ItemId.E_SHINNING_ROLL => AddShinningRoll,
            ItemId.E_SUPPLICATION => AddSupplication,
            ItemId.E_GULID_GX => AddGulidGx,
            ItemId.E_HATCH_QUAN => AddHatchQuan,
            _ => null,
        };
}
