namespace Fernreach.Content.Tables.Hooks;

/// <summary>Gives every slate a study row, from the line of <c>slateStudies</c> for its quality, and the species that it suits.</summary>
public sealed class SlateStudyRows : ITableHook
{
    /// <summary>The essences follow the order of the elements.</summary>
    private const int FirstEssence = 100500101;
    private const int FoundOnly = 2;
    private const int MostRecommendedSpecies = 6;

    /// <summary>After the slates have become items and the morsels are known.</summary>
    public int Order => 130;

    public void Derive(TableBuild build)
    {
        var slates = build.Tables.Items.m_itemList.FindAll(item => item.Kind == ItemType.E_STUDY_MACHINE);
        foreach (var tier in build.Section<Tier>("slateStudies"))
        foreach (var (index, slate) in slates.Where(slate => slate.m_qulity == (int)tier.Quality).Index())
        {
            var move = build.Tables.Skills.m_activeSkillList.First(move => move.m_studyMachine == slate.m_id);
            RecommendSpecies(build.Tables.Pets, move);
            JxLocalStudyMachineInfo study = new()
            {
                skillId = slate.m_id,
                costItemId = (int)ItemId.E_GOLD,
                costNum = tier.Gold,
                acquireType = tier.Found.Contains(slate.m_id) ? FoundOnly : JxLocalStudyMachineInfo.ByStudy,
            };
            study.material.AddRange(tier.Materials);
            if (tier.Essences > 0)
                study.material.Add(
                    new() { m_materialId = FirstEssence + move.m_elementType, m_materialNum = tier.Essences }
                );
            if (tier.Stones.Count > 0)
                study.material.Add(new() { m_materialId = tier.Stones[index % tier.Stones.Count], m_materialNum = 1 });
            build.Tables.Items.m_StudyMachineList.Add(build.From(tier, study));
        }
    }

    public void Check(TableBuild build)
    {
        foreach (var study in build.Tables.Items.m_StudyMachineList)
        foreach (
            var item in study.material.Select(need => build.Tables.Item(need.m_materialId)).OfType<JxLocalItemInfo>()
        )
            build.Require(
                item.m_droppingLevelList is not [(int)ItemSource.Events],
                study,
                $"{item.m_name} has no source"
            );
    }

    private static void RecommendSpecies(JxLocalCharacterList pets, JxLocalActiveSkillInfo move)
    {
        var suited = pets
            .m_characterList.Where(row =>
                row is { m_isFlash: 0, m_superiorId: 0, IsMega: false, m_type: not (int)AttrType.E_TYPE_IMPR_MAT }
                && row.HasElement(move.m_elementType)
            )
            .Take(MostRecommendedSpecies)
            .Select(row => row.m_id);
        move.m_recommandPets = string.Join(';', suited.DefaultIfEmpty());
    }

    private sealed class Tier
    {
        public ItemQuality Quality { get; set; }
        public int Gold { get; set; }
        public List<JxLocalStudyMachineInfo.MaterialItem> Materials { get; } = [];

        /// <summary>How many of the essence of the move's element.</summary>
        public int Essences { get; set; }

        /// <summary>The slates take one each, in turn.</summary>
        public List<int> Stones { get; } = [];

        /// <summary>Slates that cannot be studied from materials.</summary>
        public List<int> Found { get; } = [];
    }
}
