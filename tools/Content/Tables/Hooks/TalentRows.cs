namespace Fernreach.Content.Tables.Hooks;

/// <summary>Gives each line of the <c>talents</c> section its levels, and every species its worth in the exchange.</summary>
public sealed class TalentRows : ITableHook
{
    private const int LastStatEffect = 6;
    private const int BookOfPotential = 100500013,
        MoveNotes = 110000022,
        GoldPerBook = 400;

    /// <summary>After the species.</summary>
    public int Order => 900;

    public void Derive(TableBuild build)
    {
        var centre = build.Tables.ElfCenter;
        foreach (var talent in build.Section<Source>("talents"))
        {
            centre.m_localPlayerSkillSysDataList.Add(build.From(talent, talent.Row));
            for (var level = 1; level <= talent.Row.m_playerSkillMax; level++)
                centre.m_localPlayerSkillDataList.Add(build.From(talent, LevelOf(talent, level)));
        }
        centre.m_localPetExchangeDataList.AddRange(
            build.Tables.Pets.m_characterList.Select(species => build.From(species, WorthOf(species)))
        );
    }

    private static JxLocalPlayerSkillData LevelOf(Source talent, int level)
    {
        var (percent, books) = (talent.Percent * level, talent.Books * level);
        // Of a stat only whole points count.
        string rounding = talent.Effect <= LastStatEffect ? ", rounded down" : "";
        return new()
        {
            m_playerSkillId = talent.Row.m_playerSkillId,
            m_playerSkillLv = level,
            m_playerSkillEffectType = talent.Effect,
            m_playerSkillType = talent.Element,
            m_playerSkillEffect = 1 + percent / 100f,
            m_updataDescribe = $"{talent.Row.m_playerSkillDescribe} +{percent}%{rounding}",
            m_costItemList =
            {
                new() { m_itemId = BookOfPotential, m_itemNum = books },
                new() { m_itemId = (int)ItemId.E_GOLD, m_itemNum = books * GoldPerBook },
            },
        };
    }

    /// <summary>Morsels are sold for gold, so they bring no books: those sell for more than a morsel costs.</summary>
    private static JxlocalPetExchangeData WorthOf(JxLocalCharacterInfo species)
    {
        JxlocalPetExchangeData worth = new() { m_exchangePetId = species.m_id, m_petQuality = species.m_rare };
        if (species.m_type != (int)AttrType.E_TYPE_IMPR_MAT)
            worth.m_petExchangeItemList.Add(
                new() { m_itemId = BookOfPotential, m_itemNum = Math.Max(species.m_rare - 1, 1) }
            );
        worth.m_petExchangeItemList.Add(new() { m_itemId = MoveNotes, m_itemNum = 1 });
        return worth;
    }

    private sealed class Source
    {
        [Inline]
        public JxLocalPlayerSkillSysData Row { get; } = new();
        public int Effect { get; set; }
        public int Element { get; set; }

        /// <summary>The gain of each level.</summary>
        public int Percent { get; set; }

        /// <summary>The price of the first level; the second costs twice that, and so on.</summary>
        public int Books { get; set; }
    }
}
