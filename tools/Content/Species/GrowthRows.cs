/*
 * Completes the rows that SpeciesRows has made, so it has to run after it. Derive first gives
 * every creature its ladders and fills in evolution prices, then turns some species into morsels,
 * assigns fragments to whole lines, and last adds mega growth. All steps change the shared tables
 * in place.
 */
using ProtoBuf;

namespace Fernreach.Content.Species;

/// <summary>Joins every species to the ladders of growth, and prices its next form.</summary>
public sealed class GrowthRows : ITableHook
{
    private const int CommonLadder = 1;

    /// <summary>After the learn lists and characteristics.</summary>
    public int Order => 120;

    public void Derive(TableBuild build)
    {
        var pets = build.Tables.Pets;
        var costs = build.Section<EvolutionCost>("evolutionCosts");
        foreach (var row in pets.m_characterList)
        {
            row.m_upgradeCond = row.m_starCond = row.m_improvementCond = row.m_awakeCondition = CommonLadder;
            // Mega forms rank one above the final rank, so they share its list.
            row.m_awakenExpListId = Math.Min(row.m_petRank, JxLocalCharacterInfo.FinalRank);
            // Only an empty price list is filled, so a step with items of its own keeps them, and
            // one reached from two rows is not priced twice. A rank without a cost adds nothing.
            if (pets.EvolutionOf(row) is { m_expendItemList: [] } step)
                step.m_expendItemList.AddRange(costs.Find(cost => cost.Rank == row.m_petRank)?.Items ?? []);
        }
        foreach (var morsel in build.Section<Morsel>("morsels"))
        {
            // Flash variants keep the plain form's class id, so they become morsels too.
            pets.m_characterList.FindAll(row => row.m_cid == morsel.Species).ForEach(morsel.Describe);
            build.Tables.Items.m_itemList.FindAll(item => item.m_characterId == morsel.Species).ForEach(Offer);
        }
        foreach (var fragment in build.Section<Fragment>("fragments"))
        {
            // An unknown species gives null, which equals no row's series, so nothing is changed.
            // A known one gives its fragment to every form of its line, flash variants included.
            var series = pets.m_characterList.Find(row => row.m_id == fragment.Species)?.m_serise;
            foreach (var row in pets.m_characterList.Where(row => row.m_serise == series))
                (row.m_synthesisPropId, row.m_synthesisPropNumber) = (fragment.Item, fragment.Count);
        }
        // Matches exactly one section; with none, or several, no mega lines are added.
        if (build.Section<MegaGrowth>("megaGrowth") is [var growth])
            AddMegaLines(build, growth);
    }

    private static void Offer(JxLocalItemInfo card) =>
        card.m_desc = card.m_descFake =
            "A morsel. It waits in your storage until you feed it to a creature, which improves.";

    /// <summary>
    /// Gives each mega form a line of levels under its own id, while all of them refer to the one
    /// cost record.
    /// </summary>
    private static void AddMegaLines(TableBuild build, MegaGrowth growth)
    {
        var pets = build.Tables.Pets;
        var rules = pets.m_megaEvoCntx ??= new();
        rules.m_costInfoList.Add(growth.Cost);
        foreach (var form in pets.m_characterList.Where(row => row.IsMega))
        {
            var characteristic = pets.CharacteristicsOf(form).FirstOrDefault()?.m_characteristicId ?? 0;
            var line = new JxLocalMegaEvoCntx.LvInfo { m_lvId = form.m_id };
            // Each form needs its own copies, since the owner and the characteristic are written
            // into them below.
            foreach (var level in growth.Levels.Select(row => Serializer.DeepClone(row)))
            {
                level.m_belongImprId = form.m_id;
                if (level.m_effectType == (int)MegaEvoEffectType.E_UNLOCK_CHARACTERISTIC)
                    level.m_val = characteristic;
                line.effectInfoList.Add(level);
            }
            rules.m_lvInfoList.Add(line);
            (form.m_megaCostId, form.m_megaImproveId) = (growth.Cost.m_costId, form.m_id);
            // A flash mega's earlier id is shifted as well, so it finds the flash form and not the
            // plain one.
            if (pets.m_characterList.Find(row => row.m_id == form.m_prePetId) is { } plain)
                (plain.m_exclusiveAbility, plain.m_exclusiveSkill) = (
                    characteristic,
                    pets.LatestMoves(plain, JxLocalCharacterList.MaxLevel).FirstOrDefault()
                );
        }
    }

    private sealed class EvolutionCost
    {
        public int Rank { get; set; }
        public List<JxLocalCharacterEvolutionCond.ExpendItem> Items { get; } = [];
    }

    private sealed class Fragment
    {
        public int Species { get; set; }
        public int Item { get; set; }
        public int Count { get; set; }
    }

    private sealed class MegaGrowth
    {
        public JxLocalMegaEvoCntx.CostInfo Cost { get; set; } = new();
        public List<JxLocalMegaEvoCntx.EffectInfo> Levels { get; } = [];
    }

    private sealed class Morsel
    {
        public int Species { get; set; }
        public int Quality { get; set; }
        public int Exp { get; set; }

        public void Describe(JxLocalCharacterInfo row)
        {
            (row.m_type, row.m_quality) = ((int)AttrType.E_TYPE_IMPR_MAT, Quality);
            (row.m_isInHandBook, row.m_isInPetindex) = (false, 0);
            // One entry more than the highest level, each a multiple of Exp: with 50 they run 50,
            // 100, 150 and so on.
            row.m_provideExpList.AddRange(
                Enumerable.Range(1, JxLocalCharacterImproveCond.MaxLevel + 1).Select(n => n * Exp)
            );
        }
    }
}
