/*
 * Checks the item store: stacks from the server, chests defined at run time, forging and the gain
 * of an improvement. The constructor fills the local table with three items and two recipes, in
 * which a sword needs a blade and a blade needs two ingots. The forging test also uses the shared
 * player, whose gold must be set before the question is asked.
 */
using static Fernreach.Client.Items.Store.JxItemDataMgr.CompoundEquiType;

namespace Fernreach.Client.Tests.Items;

public sealed class ItemStoreTests : EngineTest
{
    private const int Ingot = 1;
    private const int Blade = 2;
    private const int Sword = 3;
    private const int Rune = 4;
    private const int Chest = 5;

    private readonly JxItemDataMgr _store = new();

    public ItemStoreTests()
    {
        _store.Table.m_itemList.AddRange([
            new() { m_id = Ingot },
            new() { m_id = Blade },
            new() { m_id = Rune, m_type = (int)ItemType.E_RUNE },
        ]);
        _store.Table.m_forgingList.AddRange([Recipe(Blade, Ingot, 2, gold: 10), Recipe(Sword, Blade, 1, gold: 100)]);
    }

    [Fact]
    public void Changes_add_up_and_wallet_ids_and_runes_are_never_kept()
    {
        List<string> announced = [];
        // The counts are turned into text at once, so the notes keep what a stack held at that
        // moment, even if it changes later.
        void Note(List<ItemMsg> changed) => announced.Add(string.Join(' ', changed.Select(stack => stack.itemCount)));
        Messenger.AddListener<List<ItemMsg>>(JxMacro.CST_ITEM_UPDATE, Note);

        _store.UpdatePbItemList([Stack(Rune, 1)]);
        _store.UpdatePbItemList([Stack((int)ItemId.E_GOLD, 5)]);
        _store.UpdatePbItemList([Stack(Ingot, 2), Stack(Ingot, 3)]);
        _store.UpdatePbItemList([Stack(Ingot, -5)]);

        // The listener is removed before the assertions, so a failed one does not leave it
        // registered.
        Messenger.RemoveListener<List<ItemMsg>>(JxMacro.CST_ITEM_UPDATE, Note);
        // Four updates lead to three announcements, of which the rune and the gold account for a
        // single empty one. The two ingot changes are both listed with the final sum of 5, and a
        // stack that falls to 0 is announced once more before it is dropped.
        Assert.Equal(["", "5 5", "0"], announced);
        Assert.Empty(_store.GetPbItemList());
    }

    [Fact]
    public void A_known_chest_keeps_its_price_and_is_forgotten_with_the_account()
    {
        _store.UpdateDynamicChestList(
            new()
            {
                chest =
                {
                    new()
                    {
                        id = Chest,
                        name = "Old",
                        chestPrice = 1,
                    },
                },
            }
        );
        _store.UpdateDynamicChestList(
            new()
            {
                chest =
                {
                    new()
                    {
                        id = Chest,
                        name = "New",
                        chestPrice = 2,
                    },
                },
            }
        );
        // The second message renames the chest, but the price stays at the 1 of the first.
        Assert.True(
            _store.GetLocalItemInfo(Chest) is { m_name: "New", m_sellPrice: 1, Kind: ItemType.E_DYNAMIC_CHEST }
        );

        _store.ClearPbItemList();
        Assert.Null(_store.GetDynamicChestInfo(Chest));
    }

    /// <summary>
    /// The sword costs 100 gold and the blade 10, yet 100 is enough for both steps: the gold check
    /// covers the target's own recipe. No blade is in stock, so two ingots have to stand in for it,
    /// and one is too few. An ingot has no recipe and counts as white equipment.
    /// </summary>
    [Theory]
    [InlineData(Ingot, 100, 2, E_WHITE_EQUIPMENT)]
    [InlineData(Sword, 99, 2, E_GOLD_NOT_ENOUGH)]
    [InlineData(Sword, 100, 1, E_MATERIAL_NOT_ENOUGH)]
    [InlineData(Sword, 100, 2, E_COMPOUND_SUCCEED)]
    public void A_missing_material_counts_if_it_can_be_forged_first(
        int target,
        int gold,
        int ingots,
        JxItemDataMgr.CompoundEquiType outcome
    )
    {
        JxPlayer.sharedInstance.SetGold(gold);
        _store.UpdatePbItemList([Stack(Ingot, ingots)]);

        Assert.Equal(outcome, _store.IsCompoundEquipment(target));
        // The blade is listed for forging on the way only when the whole plan succeeds.
        Assert.Equal(outcome == E_COMPOUND_SUCCEED, _store.m_oneKeyCompoundIdList.Contains(Blade));
    }

    /// <summary>
    /// A step of 2.5 points counts as 2, since the fraction is dropped. A rate of 0.015 is shown as
    /// 1.5 percent and keeps its fraction.
    /// </summary>
    [Theory]
    [InlineData(false, 2.5f, 2)]
    [InlineData(true, 0.015f, 1.5f)]
    public void The_third_improvement_adds_whole_points_or_percent(bool isRate, float rate, float gain) =>
        Assert.Equal(gain, new EquipmentStat("", isRate ? 0.1f : 10, rate, isRate).Gain(2, 3));

    private static ItemMsg Stack(int id, int count) => new() { itemId = id, itemCount = count };

    private static JxLocalEquipmentForging Recipe(int product, int material, int amount, int gold) =>
        new()
        {
            m_equipmentId = product,
            m_forgingNeedGold = gold,
            m_matItemList =
            {
                new() { m_id = material, m_amount = amount },
            },
        };
}
