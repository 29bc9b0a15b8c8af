/*
 * Expands one collection line into a page, its member species and ten levels, each with a step row
 * and a bonus row joined by a shared id. Members are found through the m_hatchId that BreedingRows
 * writes, so this hook has to run after it.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Writes a handbook collection's members, levels, prices and bonuses from one line.</summary>
public sealed class CollectionRows : ITableHook
{
    private const int Levels = 10;
    private const int Flat = 1,
        Percent = 2;
    private const int PointsPerLevel = 2;

    /// <summary>After the families have their breeding rows, by which their forms are found.</summary>
    public int Order => 210;

    public void Derive(TableBuild build)
    {
        var table = build.Tables.Handbook;
        foreach (var source in build.Section<Collection>("handbookCollections"))
        {
            JxLocalHandBookInfo page = new()
            {
                m_illustrationId = source.Id,
                m_illustrationName = source.Name,
                illustrationPhotoName = $"collection_{source.Id}.png",
                m_uclockLv = source.OpensAt,
            };
            table.m_localHandBookInfoList.Add(build.From(source, page));
            // Families holds ids of first forms, which is what m_hatchId contains, so naming one
            // brings in its later forms too. Apex forms and species outside the index are left
            // out.
            table.m_localHandBookPetList.AddRange(
                from species in build.Tables.Pets.m_characterList
                where species is { m_isInPetindex: 1, IsMega: false } && source.Families.Contains(species.m_hatchId)
                select build.From(source, new JxLocalHandBookPet { m_handbookID = source.Id, m_petID = species.m_id })
            );
            for (int level = 1; level <= Levels; level++)
            {
                // Collection 3 at level 7 gets 307. Level numbers stay below 100, so two
                // collections can't share an id.
                int attrId = 100 * source.Id + level;
                // The needed share rises from 0.1 at level 1 to 1 at level 10; without the cast,
                // whole-number division would make it 0 until the last level. m_needItemID is the
                // bare level, so collections share the same ten values.
                JxLocalHandBookBase step = new()
                {
                    m_handbookID = source.Id,
                    m_handbookLv = level,
                    m_needCollects = (float)level / Levels,
                    m_needItemID = level,
                    m_attr = attrId,
                };
                // The first level is where everybody starts, so it gives nothing yet.
                JxLocalHandBookAttr bonuses = new()
                {
                    m_attrId = attrId,
                    m_petType_1 = (int)JxRBElementType.E_ALL,
                    attributeType_1 = source.Stat,
                    m_percentageType_1 = Flat,
                    m_attributeNum_1 = PointsPerLevel * (level - 1),
                    m_petType_2 = source.Element,
                    attributeType_2 = source.ElementStat,
                    m_percentageType_2 = Percent,
                    m_attributeNum_2 = level - 1,
                };
                table.m_localHandBookBaseList.Add(build.From(source, step));
                table.m_localHandBookAttrList.Add(build.From(source, bonuses));
            }
        }
    }

    private sealed class Collection
    {
        public int Id { get; set; }
        public string Name { get; set; } = "";
        public int OpensAt { get; set; }
        public int Stat { get; set; }
        public int Element { get; set; }
        public int ElementStat { get; set; }
        public List<int> Families { get; } = [];
    }
}
