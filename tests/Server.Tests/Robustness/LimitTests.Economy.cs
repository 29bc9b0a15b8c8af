/*
 * Lists requests to buy, claim, wear or show something that the server must refuse because it is
 * already had, not earned, not affordable or has no room. Each entry edits the player's state up
 * to the limit and returns the request, and the test at the end runs them through TryAll. Entries
 * that buy from the material shop go through Offer, which rewrites an existing offer, so the shop
 * must have been listed before they run.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Robustness;

public sealed partial class LimitTests
{
    private const int FirstMysticGift = 970_000_000,
        GiftsAWeek = 5;
    private const int FirstTarget = 130926001;
    private const int SoldForMoney = 140200007;

    /// <summary>
    /// A function returns null where the request carries no body. The reason need not be unique,
    /// since the same words may be expected from different requests.
    /// </summary>
    private static readonly (string Reason, ProtocolId Id, Func<Player, object?> Exhaust)[] TradeLimits =
    [
        ("already claimed", E_SEVEN_TARGET_GET_REWARD_251103, player =>
        {
            player.Get<SevenTargets>().State.Claimed.Add(FirstTarget);
            return new TargetActivityGetTaskRewardCS { taskId = FirstTarget };
        }),
        ("already claimed", E_SEVEN_TARGET_END_GIFT_251102, player =>
        {
            player.Get<SevenTargets>().State.Rewarded.Add(5);
            return new TargetActivityGetRewardCS { index = 5 };
        }),
        ("over, or not yet open", E_SEVEN_TARGET_GET_REWARD_251103, player =>
        {
            // Without a first day the event is not running for this player, so the request can
            // leave its task id at 0.
            player.Get<SevenTargets>().State.FirstDay = null;
            return new TargetActivityGetTaskRewardCS();
        }),
        ("already bought that gift", E_CHARGING_GET_ORDER_ID_1801, player =>
        {
            // Each round has its own block of five ids. Round 3 starts at 970,000,000 + 3 × 5 =
            // 970,000,015, so the gift marked as bought is on sale in the current round.
            var gift = FirstMysticGift + player.Get<EventCalendar>().Round.Number * GiftsAWeek;
            player.Get<MysticGifts>().State.Bought.Add(gift);
            return new CreateOrderCS { goodsId = gift };
        }),
        ("holders of the pass", E_RECHARGE_ACTIVITYING_MSG_6505, player =>
        {
            // Takes away any pass, then asks for the perks of a running activity. Single throws
            // unless exactly one run has that name.
            player.Get<MonthCards>().State.Ends.Clear();
            return new GetActivityAwardCS
            {
                activityId = player.Get<ActivityBook>().Running.Single(run => run.Plan.Name == "Pass Perks").Id,
            };
        }),
        ("That needs VIP", E_MATERIAL_BUY_SHOP_1236, player => Offer(player, Tonic, vipLevel: Many)),
        ("sold out", E_MATERIAL_BUY_SHOP_1236, player =>
        {
            // Offer sets the stock to 1, so emptying it has to come afterwards.
            var request = Offer(player, Tonic);
            player.Get<TimedShops>().State.Stocks[(int)TimedShop.Material.Allowance].Offers[0].num = 0;
            return request;
        }),
        ("cannot buy any more", E_BUY_GOLD_1224, BuyAll),
        ("cannot buy any more", E_RECHARGE_PHYSICAL_MSG_7103, BuyAll),
        ("cannot buy any more", E_BUY_TIRED_INFO_9104, BuyAll),
        ("already used that code", E_EXCHANGE_CDKEY_MSG_6101, player =>
        {
            // The code is stored in capitals and without spaces, while the request differs in case
            // and ends in a space. The refusal shows that both count as the same code.
            player.Get<GiftCodes>().State.Redeemed.Add("TUFTLE");
            return new SendCDKeyCS { cdkey = "Tuftle " };
        }),
        ("name is taken", E_CONFIRM_RENAME_MSG_6002, _ => new ResetNameCS { resetName = "fernreach post" }),
        ("not earned that badge", E_Badge_Wear_2401, _ => new ChooseBadgeIdCS { badgeId = Many }),
        ("do not hold that title", E_CHARACTER_TITLE_CHOOSETITLE, _ => new ChooseTitleIdCS { titleId = Many }),
        ("do not own that mount", E_MOUNT_RIDE_MOUNT_1441, _ => new MountCS { mountId = 140100005 }),
        ("mount cannot be unlocked", E_MOUNT_UNLOCK_MOUNT_1442, player => new MountUnlockCS
        {
            mountId = player.Get<Stable>().State.Mounts[0].mountId,
        }),
        ("outfit cannot be unlocked", E_PLAYERSELECT_2302, player =>
        {
            player.Get<Wardrobe>().State.Owned.Add(140200003);
            return new UnLockSkinCS { skinId = 140200003 };
        }),
        ("bag is full", E_MATERIAL_BUY_SHOP_1236, player =>
        {
            // Tonic is removed so that the purchase needs a place of its own in a bag limited to
            // one. A stack already there could otherwise take it.
            player.Get<Inventory>().State.Counts.Remove(Tonic);
            player.Get<Capacities>().State.Raised[UpperLimitType.Bag] = 1;
            return Offer(player, Tonic);
        }),
        ("do not have that item", E_LAST_CHAT_MSG_5007, _ => new ItemExhibitionCS
        {
            itemType = ChatRules.SharedItem,
            itemId = Tonic,
        }),
        ("Only the rarest", E_LAST_CHAT_MSG_5007, player =>
        {
            // The player must hold the item, or the entry above would apply instead of the rule on
            // rarity.
            player.Get<Inventory>().Grant(Tonic, 2);
            return new ItemExhibitionCS { itemType = ChatRules.SharedItem, itemId = Tonic };
        }),
        ("Only epic or rarer", E_LAST_CHAT_MSG_5007, player => new ItemExhibitionCS
        {
            itemType = ChatRules.SharedCreature,
            petId = New(player, Tuftle).id,
        }),
        ("one at a time", E_UPDATE_BACKPACK_7002, player => new OpenItemMsgCS
        {
            itemId = Tonic,
            itemCount = 2,
            cardPId = IdOf(player),
        }),
        ("no room for that many", E_MATERIAL_BUY_SHOP_1236, player =>
        {
            // The offer is turned into a creature's card, and storage is limited to what it
            // already holds, so even one more does not fit.
            player.Get<Capacities>().State.Raised[UpperLimitType.Computer] = player.Get<Formations>().StoredCount;
            return Offer(player, player.Get<Trading>().CardOf(Tuftle).m_id);
        }),
        ("room for 11 creatures", E_RECHARGE_HERO_TEN_MSG_7202, player =>
        {
            // Leaves exactly ten places free, one fewer than the eleven that the refusal asks for.
            player.Get<Capacities>().State.Raised[UpperLimitType.Computer] = player.Get<Formations>().StoredCount + 10;
            return new SummonHeroTenCS { mode = 1 };
        }),
        ("not met the condition", E_PLAYERSELECT_2302, _ => new UnLockSkinCS { skinId = SoldForMoney }),
        ("from VIP level", E_PLAYERSELECT_2301, player =>
        {
            // Points are set to zero, so the player falls short of whatever VIP level this outfit
            // asks for.
            player.Get<VipStanding>().State.Points = 0;
            return new ChangeSkinIdCS { skinId = SoldForMoney };
        }),
        ("opens at level", E_GIFTBAG_MALL_7167, player =>
        {
            player.Get<Profile>().State.Level = 1;
            return null;
        }),
    ];

    // The shop's list is made when it is first looked at.
    [Fact]
    public void Nothing_is_had_twice_unpaid_or_without_room()
    {
        using var host = new TestServer();
        TryAll(host, TradeLimits, E_MATERIAL_GET_SHOP_1234);
    }

    /// <summary>
    /// Uses up all three daily counters at once, so it serves gold, energy and vigour alike, and
    /// returns null because those requests have no body.
    /// </summary>
    private static object? BuyAll(Player player)
    {
        var bought = player.Get<Exchange>().State;
        bought.Gold = bought.Energy = bought.Vigour = Many;
        return null;
    }

    /// <summary>
    /// Rewrites the first offer of the Allowance stock in place and asks for it by the offer's id,
    /// not the item's. It needs that stock to exist with at least one offer. The count of 1 and VIP
    /// level 0 clear away other grounds for refusal.
    /// </summary>
    private static MaterialShopBuyItemCS Offer(Player player, int itemId, int vipLevel = 0)
    {
        var offer = player.Get<TimedShops>().State.Stocks[(int)TimedShop.Material.Allowance].Offers[0];
        (offer.itemId, offer.num, offer.vipLevelRequire) = (itemId, 1, vipLevel);
        return new() { id = offer.id };
    }
}
