/*
 * Keeps the level of each handbook collection and turns the raised ones into bonuses for the
 * player's creatures. Describe works out a set's level and progress from the saved levels and the
 * species that the profile lists as owned, and the list, the detail view and the raise all build
 * on it. Raise stores the new level, and Strengthen reads the stored levels whenever a creature's
 * bonuses are gathered.
 */
namespace Fernreach.Server.Creatures.Handbook;

public sealed class HandbookCollectionsState() : SavedState("handbookcollections")
{
    /// <summary>The collections that have been raised above their first level.</summary>
    public Dictionary<int, int> Levels { get; set; } = [];
}

/// <summary>Sets of species that strengthen the player's creatures, level by level, as more of them are found.</summary>
public sealed class HandbookCollections : Feature<HandbookCollectionsState>
{
    /// <summary>
    /// The value in the table's percentageType columns that means a fixed amount; any other value
    /// is read as a percentage.
    /// </summary>
    private const int FlatAmount = 1;

    private JxLocalAllHandBookInfo Table => Tables.Handbook;

    [Handles(ProtocolId.E_HandBook_Main_260003)]
    private PetCollectSC List()
    {
        var reply = new PetCollectSC();
        foreach (var page in Table.m_localHandBookInfoList)
        {
            var details = Describe(page.m_illustrationId);
            reply.collect.Add(
                new()
                {
                    id = page.m_illustrationId,
                    unlock = IsOpen(page),
                    progress = details.progress,
                    level = details.level,
                }
            );
        }
        return reply;
    }

    [Handles(ProtocolId.E_HandBook_Open_260004)]
    private OpenPetCollectSC Open(OpenPetCollectCS request)
    {
        RequireOpen(request.id);
        return Describe(request.id);
    }

    [Handles(ProtocolId.E_HandBook_LevelUp_260005)]
    private OpenPetCollectSC Raise(PetCollectUpCS request)
    {
        RequireOpen(request.id);
        var now = Describe(request.id);
        Require(LevelRow(request.id, now.level + 1) != null, "This set is at its highest level.");
        // Need and price stand on the row of the present level. The next row was looked up only to
        // prove that there is one.
        var row = LevelRow(request.id, now.level)!;
        // The need is a fraction, 0.5 for half, while progress is a whole percentage. Rounding
        // keeps float error out of the comparison.
        Require(now.progress >= MathF.Round(100 * row.m_needCollects), "Find more of this set's species first.");
        foreach (
            var cost in Table
                .m_localHandBookMaterialList.First(price => price.m_needItemID == row.m_needItemID)
                .m_needItemList
        )
            Get<Inventory>().Charge(cost.m_id, cost.m_amount);
        // Raises the level in the reply and in the saved state together, so now can be returned
        // without describing the set again.
        State.Levels[request.id] = ++now.level;
        // A set can strengthen any creature of the right element, so the whole roster is opened
        // for editing, not one card.
        Get<Roster>().EditAll();
        return now;
    }

    [Listens]
    private void Strengthen(GatheringBonuses bonuses)
    {
        // Levels holds raised sets only, so a set still at its first level adds nothing.
        foreach (var (id, level) in State.Levels)
        {
            // A missing level row gives null, which equals no attribute id, so that set is
            // skipped.
            int? attrId = LevelRow(id, level)?.m_attr;
            if (Table.m_localHandBookAttrList.Find(row => row.m_attrId == attrId) is not { } attr)
                continue;
            Add(attr.m_petType_1, attr.attributeType_1, attr.m_percentageType_1, attr.m_attributeNum_1);
            Add(attr.m_petType_2, attr.attributeType_2, attr.m_percentageType_2, attr.m_attributeNum_2);
        }

        void Add(int element, int stat, int manner, int amount)
        {
            if (
                element != (int)JxRBElementType.E_ALL
                && !Get<Roster>().Species(bonuses.Card.cardId).HasElement(element)
            )
                return;
            // An amount of 5 adds 5 points if flat, and otherwise a share of 0.05.
            if (manner == FlatAmount)
                bonuses.AddPoints((PBCardAblityType)stat, amount);
            else
                bonuses.AddShare((PBCardAblityType)stat, amount / 100f);
        }
    }

    private bool IsOpen(JxLocalHandBookInfo page) => Get<Profile>().State.Level >= page.m_uclockLv;

    private void RequireOpen(int id) =>
        Require(
            Table.m_localHandBookInfoList.Exists(page => page.m_illustrationId == id && IsOpen(page)),
            "That collection is not open to you yet."
        );

    private JxLocalHandBookBase? LevelRow(int id, int level) =>
        Table.m_localHandBookBaseList.Find(row => row.m_handbookID == id && row.m_handbookLv == level);

    private OpenPetCollectSC Describe(int id)
    {
        var members = Table
            .m_localHandBookPetList.FindAll(row => row.m_handbookID == id)
            .ConvertAll(row => row.m_petID);
        var details = new OpenPetCollectSC { level = State.Levels.GetValueOrDefault(id, 1) };
        details.pets.AddRange(members.Where(Get<Profile>().State.SpeciesOwned.Contains));
        // Whole-number division cuts off the fraction: 5 species found out of 8 give 62.
        details.progress = 100 * details.pets.Count / members.Count;
        return details;
    }
}
