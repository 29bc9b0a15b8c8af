/*
 * Sorts creature slots and cards for lists and sort menus, highest first. Slots are sorted in
 * place by SortDescending. Cards go through Order, which pairs each with its species, sorts the
 * pairs, gathers groups and may reverse the result. Keys are tuples compared from left to right,
 * so changing the order of their parts changes the ordering.
 */
namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    public static void SortSlotByQuality(List<JxUICharacterBaseSlot> slots) =>
        SortDescending(slots, slot => (slot.GetQuality(), slot.GetLv()));

    public static void SortSlotByLv(List<JxUICharacterBaseSlot> slots) =>
        SortDescending(slots, slot => (slot.GetLv(), slot.GetQuality(), slot.GetStarLv()));

    public static void SortSlotByStarLv(List<JxUICharacterBaseSlot> slots) =>
        SortDescending(slots, slot => (slot.GetStarLv(), slot.GetLv(), slot.GetQuality()));

    /// <summary>
    /// Series is negated because the sort is descending, which puts the lower series first. Cards
    /// of equal level and species end up side by side.
    /// </summary>
    public static List<Card> SortCardListByLv(List<Card> list, bool reverse) =>
        Order(
            list,
            reverse,
            c => (c.Level, c.Star, c.Rarity, c.Rank, -c.Series, c.SpeciesId),
            c => (c.Level, c.SpeciesId)
        );

    [Unused]
    public static List<Card> SortCardListByStar(List<Card> list, bool reverse) =>
        Order(
            list,
            reverse,
            c => (c.Star, c.Level, c.Rarity, c.Rank, -c.Series, c.SpeciesId),
            c => (c.Star, c.SpeciesId)
        );

    public static List<Card> SortCardListByRare(List<Card> list, bool reverse) =>
        Order(
            list,
            reverse,
            c => (c.Rarity, c.Level, c.Star, c.Rank, -c.Series, c.SpeciesId),
            c => (c.Rarity, c.Series)
        );

    public static List<Card> SortCardListByPetRank(List<Card> list) =>
        Order(list, false, c => (c.Rank, c.Level, c.Star), c => (c.Rank, c.SpeciesId));

    /// <summary>
    /// The constant key makes the last sort move nothing, so that step just gathers cards of equal
    /// rank and series; the reversal waits until then.
    /// </summary>
    public static List<Card> SortCardListByModel(List<Card> list, bool reverse) =>
        Order(SortCardListByPetRank(SortCardListByRare(list, false)), reverse, _ => 0, c => (c.Rank, c.Series));

    /// <param name="sortType">The entry of a sort menu: each ordering, then each one reversed.</param>
    /// <param name="isTwoTab">The menu has no ordering by level.</param>
    public static List<Card> SortCardListBySortType(int sortType, List<Card> list, bool isTwoTab)
    {
        Func<List<Card>, bool, List<Card>>[] menu = isTwoTab
            ? [SortCardListByRare, SortCardListByModel]
            : [SortCardListByLv, SortCardListByRare, SortCardListByModel];
        // With three orderings, entry 4 is 4 % 3 = 1, by rarity, and reversed because 4 >= 3. An
        // entry outside the menu returns the list as it came.
        return sortType >= 0 && sortType < 2 * menu.Length
            ? menu[sortType % menu.Length](list, sortType >= menu.Length)
            : list;
    }

    /// <summary>Sorts, then pulls every creature up behind the first one of its group.</summary>
    private static List<Card> Order<TKey>(
        List<Card> list,
        bool reverse,
        Func<Ranked, TKey> key,
        Func<Ranked, (int, int)> group
    )
        where TKey : IComparable<TKey>
    {
        // A short list comes back as the same object, while longer ones give a new list and leave
        // the input untouched.
        if (list.Count < 2)
            return list;
        var ranked = list.ConvertAll(card => new Ranked(card, SpeciesOf(card)));
        SortDescending(ranked, key);
        // GroupBy keeps groups in order of first appearance and members in sorted order: A1, B1,
        // A2 becomes A1, A2, B1.
        var ordered = ranked.GroupBy(group, entry => entry.Card).SelectMany(cards => cards);
        return [.. reverse ? ordered.Reverse() : ordered];
    }

    // An exchange sort, because every list in the game must break ties in the same way.
    private static void SortDescending<T, TKey>(List<T> items, Func<T, TKey> key)
        where TKey : IComparable<TKey>
    {
        // Keys become their places among all keys, which are quick enough to search for a storage of a thousand.
        var keys = items.Select(key).ToArray();
        int[] places = [.. Enumerable.Range(0, keys.Length)];
        // Carries the original positions along with the keys. Keys 30, 10, 30 leave places 1, 0,
        // 2, and the loop below then gives ranks 1, 0, 1, equal keys sharing a rank.
        Array.Sort(keys, places);
        var ranks = new int[keys.Length];
        for (var i = 1; i < keys.Length; i++)
            ranks[places[i]] = ranks[places[i - 1]] + (keys[i].CompareTo(keys[i - 1]) == 0 ? 0 : 1);
        for (var i = 0; i < items.Count - 1; i++)
        {
            // Exchanges can turn ties around: a and b of rank 1 before c of rank 2 end as c, b, a.
            // A stable sort would give c, a, b and change what players see.
            for (var j = NextAbove(ranks[i], i); j >= 0; j = NextAbove(ranks[i], j))
            {
                (items[i], items[j]) = (items[j], items[i]);
                (ranks[i], ranks[j]) = (ranks[j], ranks[i]);
            }
        }

        // Ranks start at 0, so a value outside 0 to rank must be higher. The index found counts
        // from the slice, hence the offset.
        int NextAbove(int rank, int after) =>
            ranks.AsSpan(after + 1).IndexOfAnyExceptInRange(0, rank) is >= 0 and var found ? after + 1 + found : -1;
    }

    /// <summary>
    /// A card without a known species counts as 0 in rarity, rank and series, but keeps its own
    /// level and star.
    /// </summary>
    private readonly record struct Ranked(Card Card, JxLocalCharacterInfo? Species)
    {
        public int Level => Card.level;
        public int Star => Card.star;
        public int SpeciesId => Card.cardId;
        public int Rarity => Species?.m_rare ?? 0;
        public int Rank => Species?.m_petRank ?? 0;
        public int Series => Species?.m_serise ?? 0;
    }
}
