namespace Fernreach.Content.Moves;

/// <summary>
/// Expands the <c>learning</c> section into each species' moves, characteristics and recommendations. A later form
/// keeps the moves of its earlier one, and its characteristics and signature move unless it names its own.
/// </summary>
public sealed class LearningRows : ITableHook
{
    private const int MovesInUse = 4;
    private const int CommonWeight = 45;
    private const int RareWeight = 10;

    /// <summary>After the machines have been given their moves.</summary>
    public int Order => 110;

    public void Derive(TableBuild build)
    {
        var pets = build.Tables.Pets;
        var moves = build.Tables.Skills.m_activeSkillList.DistinctBy(move => move.m_id).ToDictionary(move => move.m_id);
        var sources = build.Section<Source>("learning").ToLookup(source => source.Species);
        Dictionary<int, Source> settled = [];
        foreach (var species in pets.m_characterList.Where(row => row.m_isFlash == 0))
        {
            var earlier = pets.m_characterList.Find(row =>
                row.m_superiorId == species.m_id || row.m_id == species.m_prePetId
            );
            var source = sources[species.m_id].FirstOrDefault() ?? build.From(species, new Source());
            if (earlier != null && settled.TryGetValue(earlier.m_id, out var inherited))
                source.Inherit(inherited);
            settled[species.m_id] = source;
            build.Require(source.Moves.ContainsValue(1), source, $"{species.m_name} knows no move at level 1");

            List<JxLocalActiveSkillInfo> known =
            [
                .. source.Moves.Keys.Select(id => moves.GetValueOrDefault((int)id)).OfType<JxLocalActiveSkillInfo>(),
            ];
            AddLevelMoves(build, species.m_id, source);
            AddMachineMoves(pets, species, known, moves.Values);
            AddCharacteristics(build, species.m_id, source);
            foreach (var row in pets.m_characterList.Where(row => row.m_cid == species.m_id))
            {
                row.m_growSkillReference = row.m_studySkillReference = species.m_id;
                row.m_characteristic = source.Characteristics.Count > 0 ? species.m_id : 0;
                row.m_recommendPersonality = string.Join(';', BestNatures(pets, species));
                row.m_zSkillId = (int)source.Special;
                row.m_recommendSkill = string.Join(';', BestMoves(species, known).Select(move => move.m_id));
            }
        }
    }

    private static void AddLevelMoves(TableBuild build, int group, Source source)
    {
        foreach (var (move, level) in source.Moves.OrderBy(entry => entry.Value))
        {
            JxLocalCharacterGrowSkillInfo row = new()
            {
                m_growSkillId = group,
                m_skillId = (int)move,
                m_demandLevel = level,
            };
            build.Tables.Pets.m_characterGrowSkillList.Add(build.From(source, row));
        }
    }

    /// <summary>A species takes to the machines of plain moves and of any element that it already attacks with.</summary>
    private static void AddMachineMoves(
        JxLocalCharacterList pets,
        JxLocalCharacterInfo species,
        List<JxLocalActiveSkillInfo> known,
        IEnumerable<JxLocalActiveSkillInfo> moves
    )
    {
        HashSet<int> elements =
        [
            (int)JxRBElementType.E_NORMAL,
            species.m_elementType1,
            species.m_elementType2,
            .. known.Where(move => move.m_power > 0).Select(move => move.m_elementType),
        ];
        foreach (var move in moves.Where(move => move.m_studyMachine > 0 && elements.Contains(move.m_elementType)))
            pets.m_characterStudySkillList.Add(
                new()
                {
                    m_studySkillId = species.m_id,
                    m_skillId = move.m_id,
                    m_demandLevel = 1,
                }
            );
    }

    private static void AddCharacteristics(TableBuild build, int pool, Source source)
    {
        foreach (var (index, characteristic) in source.Characteristics.Index())
        {
            var row = new JxLocalAdditionalweight
            {
                m_petId = pool,
                m_characteristicId = (int)characteristic,
                m_weight = index < 2 ? CommonWeight : RareWeight,
            };
            build.Tables.Pets.m_additionalweightList.Add(build.From(source, row));
        }
    }

    /// <summary>
    /// The most dependable attack of each element comes first, the species' own elements before others. What needs an
    /// opening comes in only where there is too little else.
    /// </summary>
    private static IEnumerable<JxLocalActiveSkillInfo> BestMoves(
        JxLocalCharacterInfo species,
        List<JxLocalActiveSkillInfo> known
    )
    {
        var ranked = known.OrderByDescending(move => move.StrengthFor(species)).ToList();
        var dependable = ranked.FindAll(move => !MoveFamilies.NeedsAnOpening((SkillId)move.m_id));
        return dependable.DistinctBy(move => move.m_elementType).Union(dependable).Union(ranked).Take(MovesInUse);
    }

    /// <summary>Those that take from the attack that it does not use, and give to the other or to its speed.</summary>
    private static IEnumerable<int> BestNatures(JxLocalCharacterList pets, JxLocalCharacterInfo species)
    {
        var isPhysical = species.m_abilityInfo?.m_physicalDmg >= species.m_abilityInfo?.m_magicalDmg;
        return pets
            .m_personalityList.Where(nature => (isPhysical ? nature.m_specialDmg : nature.m_phyDmg) < 1)
            .Where(nature => Math.Max(nature.m_speed, Math.Max(nature.m_phyDmg, nature.m_specialDmg)) > 1)
            .Select(nature => nature.m_personalityId);
    }

    private sealed class Source
    {
        public int Species { get; set; }

        /// <summary>Two common ones, then rare ones.</summary>
        public List<Characteristic> Characteristics { get; } = [];

        public SkillId Special { get; set; }

        /// <summary>The level at which each is learnt.</summary>
        public Dictionary<SkillId, int> Moves { get; } = [];

        public void Inherit(Source earlier)
        {
            foreach (var (move, level) in earlier.Moves)
                Moves.TryAdd(move, level);
            if (Characteristics.Count == 0)
                Characteristics.AddRange(earlier.Characteristics);
            if (Special == 0)
                Special = earlier.Special;
        }
    }
}
