/*
 * Generates the rune tables from the "runeSlots" lines and the suits already in the Runes table.
 * Derive goes through stars, then slots, then suits: a star gets one pouch, a star and slot get
 * one track of levels, and a star, slot and suit get one rune with an item of the same id. Runes
 * that differ only in suit therefore share a track, and a change to it reaches all of them.
 */
namespace Fernreach.Content.Items;

/// <summary>Makes a rune for every suit, slot and star, with its item, its track of levels and its place in a pouch.</summary>
public sealed class RuneRows : ITableHook
{
    private const int FirstId = 101000000;
    private const int FirstPouchDrop = 300100740;
    private const int TopLevel = 10;

    /// <summary>A rune of s stars leaves level n for s x n times this.</summary>
    private const int LevelExp = 10;
    private const int FodderExpPerStar = 20;
    private const int GoldPerExp = 5;

    /// <summary>Any but 0, which hides a bonus.</summary>
    private const int EveryCreature = 1;

    private static readonly string[] Numerals = ["I", "II", "III", "IV", "V"];

    /// <summary>Before the items are completed.</summary>
    public int Order => 50;

    public void Derive(TableBuild build)
    {
        var slots = build.Section<Slot>("runeSlots");
        // The pouch is derived from slots[0], so without slots nothing is made.
        for (var star = 1; star <= Numerals.Length && slots.Count > 0; star++)
        {
            var pouch = build.From(slots[0], new JxLocalItemDrop { m_dropId = FirstPouchDrop + star });
            build.Tables.Items.m_dropList.Add(pouch);
            foreach (var (index, slot) in slots.Index())
            {
                // Star 3 and the second slot give 32. Tracks, like the ids from IdOf, stay
                // distinct for up to ten slots; an eleventh would run into the next star.
                var track = 10 * star + index + 1;
                AddTrack(build, slot, star, track);
                foreach (var suit in build.Tables.Runes.m_SuitType)
                {
                    JxLocalRuneConfig kind = new()
                    {
                        m_runeId = IdOf(suit, index + 1, star),
                        m_runeStar = star,
                        m_runePosition = index + 1,
                        m_suitType = suit.m_suitType,
                        m_runeStrengtheningId = track,
                    };
                    build.Tables.Runes.m_RuneConfig.Add(build.From(slot, kind));
                    build.Tables.Items.m_itemList.Add(build.From(slot, Item(kind, suit, slot)));
                    pouch.m_dropInfoList.Add(new() { m_itemId = kind.m_runeId, m_amount = 1 });
                }
            }
        }
    }

    /// <summary>
    /// Suit 2, position 3 and star 4 give 101000000 + 100 + 30 + 3 = 101000133.
    /// </summary>
    private static int IdOf(JxLocalSuitType suit, int position, int star) =>
        FirstId + 100 * (suit.m_suitType - 1) + 10 * (star - 1) + position;

    /// <summary>
    /// The icon is named by the id of the one-star rune of the same suit and position, so all stars
    /// share one picture.
    /// </summary>
    private static JxLocalItemInfo Item(JxLocalRuneConfig kind, JxLocalSuitType suit, Slot slot) =>
        new()
        {
            m_id = kind.m_runeId,
            m_type = (int)ItemType.E_RUNE,
            m_name = $"{suit.m_suitTitle} {slot.Name} Rune {Numerals[kind.m_runeStar - 1]}",
            m_desc = $"A carved stone of the {suit.m_suitTitle} suit that adds to {slot.Adds}.",
            m_iconName = IdOf(suit, kind.m_runePosition, star: 1),
            m_qulity = (int)ItemQuality.E_WHITE + kind.m_runeStar,
        };

    /// <summary>The points rise at the even levels and the share at the odd ones, so that every level brings something.</summary>
    private static void AddTrack(TableBuild build, Slot slot, int star, int track)
    {
        var invested = 0;
        for (var level = 1; level <= TopLevel; level++)
        {
            // Here invested holds the experience of the levels below, and half of it counts. At
            // star 2, levels 1, 2 and 3 are worth 40, 40 + 20 / 2 = 50 and 40 + 60 / 2 = 70.
            var asFodder = FodderExpPerStar * star + invested / 2;
            // Integer division makes the steps: with 10 points and star 2, the flat bonus is 20 at
            // level 1 and 40 at levels 2 and 3, while the factor is 1.02 at levels 1 and 2 and
            // 1.03 at level 3.
            JxLocalRunesTrengtheningSys row = new()
            {
                m_runeStrengtheningId = track,
                m_runeLv = level,
                m_runeExp = LevelExp * star * level,
                m_strengtheningExp = asFodder,
                m_strengtheningCost = GoldPerExp * asFodder,
                m_property =
                {
                    Bonus(slot.Stat, JxLocalRunesProperty.Flat, slot.Points * star * (1 + level / 2)),
                    Bonus(slot.ShareStat, JxLocalRunesProperty.Factor, 1 + (star + (level - 1) / 2) / 100f),
                },
            };
            build.Tables.Runes.m_Trengthening.Add(build.From(slot, row));
            invested += row.m_runeExp;
        }
    }

    private static JxLocalRunesProperty Bonus(int stat, int type, float amount) =>
        new()
        {
            m_petType = EveryCreature,
            m_attributeType = stat,
            m_percentageType = type,
            m_attributeNum = amount,
        };

    /// <summary>A line of the "runeSlots" section.</summary>
    private sealed class Slot
    {
        public string Name { get; set; } = "";
        public int Stat { get; set; }
        /// <summary>
        /// The flat bonus of a one-star rune at level 1, which AddTrack multiplies up.
        /// </summary>
        public int Points { get; set; }
        public int ShareStat { get; set; }
        public string Adds { get; set; } = "";
    }
}
