/*
 * Turns each species source into a finished table row. Derive takes the sources in order: Describe
 * fills in what follows from the source alone, Link ties the row to an earlier form, and
 * SpeciesBodies measures its model. Index numbers follow once all rows exist, and flash copies
 * come last, so that they inherit the finished links. The order of the sources matters, because a
 * form can only join one that stands before it.
 */
using ProtoBuf;

namespace Fernreach.Content.Species;

/// <summary>Expands the <c>species</c> sections into rows, their evolution links and their flash variants.</summary>
public sealed class SpeciesRows : ITableHook
{
    private const int StatCount = 6;
    private const int FirstSpeciesId = 170100000;
    private const int RoomToTrain = 30;
    private const int HighestBase = 255;

    /// <summary>Stronger species train their victor more: by one for each hundred points of base stats above this.</summary>
    private const int StatsBeforePractice = 200;

    /// <summary>Runs first, so that other hooks can complete the rows.</summary>
    public int Order => -100;

    /// <summary>
    /// The rows hold heights and scales measured from the models, so a changed model must count as
    /// a changed input.
    /// </summary>
    public IEnumerable<string> Inputs => [ModelLibrary.Folder, "tools/Content/Models"];

    public void Derive(TableBuild build)
    {
        var bodies = new SpeciesBodies(build);
        List<SpeciesSource> species = [];
        foreach (var source in build.Section<SpeciesSource>("species"))
        {
            // Later steps index all six stats and the first element without checking, so a source
            // of another shape is reported and left out.
            if (source is not { Stats.Count: StatCount, Elements.Count: 1 or 2 })
            {
                build.Report(source, "a species has one or two elements and six stats");
                continue;
            }
            build.From(source, source.Row);
            Describe(source);
            // What it trains goes by its first element, as the training table has it.
            var element = $"{source.Row.m_elementType1}";
            // Whole hundreds only: a sum of 530 gives 3, and a sum of 250 would give 0 but is
            // raised to 1.
            source.Row.m_killEndeavorNum = Math.Max(1, (source.Stats.Sum() - StatsBeforePractice) / 100);
            source.Row.m_killEndeavorType = build
                .Tables.Effort.m_EffortValueGainInfo.Find(row => row.m_TargetElement.Contains(element))
                ?.m_DropType
                ?? 0;
            // Called before the source joins the list, so that the list's last entry is still the
            // species before it.
            Link(build, source, species);
            bodies.Measure(source.Row);
            species.Add(source);
        }

        // Only forms that are not mega use up index numbers, counted from 1 in source order. A
        // mega form then borrows the number of the form it grows from, so this loop must come
        // first.
        var rows = species.ConvertAll(source => source.Row);
        foreach (var (index, row) in rows.Where(row => !row.IsMega).Index())
            (row.m_petIndexId, row.m_isInHandBook, row.m_isInPetindex) = (index + 1, true, 1);
        foreach (var mega in rows.Where(row => row.IsMega))
            mega.m_petIndexId = rows.Find(row => row.m_id == mega.m_prePetId)?.m_petIndexId ?? 0;
        build.Tables.Pets.m_characterList.AddRange([.. rows, .. rows.Select(row => build.From(row, FlashOf(row)))]);
    }

    private static void Describe(SpeciesSource source)
    {
        var row = source.Row;
        // Only the last word counts: a mega source named "Mega Foo" gets the model
        // rb_monster_foo_mega, unless it names one itself.
        var name = row.m_name.Split(' ')[^1].ToLowerInvariant();
        if (row.m_modelName.Length == 0)
            row.m_modelName = $"rb_monster_{name}{(source.Mega ? "_mega" : "")}";
        (row.m_fakeModleRes, row.m_fakeName) = (row.m_modelName, row.m_name);
        // Each form starts as a line of its own; Link replaces the series, but not the class id,
        // when it has an earlier form.
        row.m_cid = row.m_serise = row.m_id;
        row.m_petVoice = row.m_id - FirstSpeciesId;
        row.m_quality = row.m_summonStar = 1;
        row.m_elementType1 = (int)source.Elements[0];
        row.m_elementType2 = (int)(source.Elements is [_, var second] ? second : JxRBElementType.E_NONE);
        row.m_abilityInfo = StatBlock(row.m_id, source.Stats);

        // Relies on the enum numbering the stats from 1 in the order of the source. On a tie the
        // earlier stat wins, so equal attack and speed make an attacker.
        var best = (PBCardAblityType)(source.Stats.IndexOf(source.Stats.Max()) + 1);
        var (role, mainStat, card) = RoleOf(best);
        (row.m_type, row.m_mainAttrType, row.m_typeClassification) = ((int)role, (int)mainStat, (int)card);
        // Every form counts as final until a later one is linked to it, which lowers its rank.
        SetRank(row, source.Mega ? JxLocalCharacterInfo.FinalRank + 1 : JxLocalCharacterInfo.FinalRank);
    }

    /// <summary>Joins a form to its earlier one. Where several grow from one form, all of them become branches.</summary>
    private static void Link(TableBuild build, SpeciesSource source, List<SpeciesSource> above)
    {
        if (source.From == 0)
            return;
        var row = source.Row;
        // The earlier form must also share the series of the species just before this one, so
        // lines cannot be interleaved. The last entry is read only after a match, when the list
        // cannot be empty.
        if (
            above.Find(other => other.Row.m_id == source.From) is not { Row: var earlier } parent
            || earlier.m_serise != above[^1].Row.m_serise
        )
        {
            build.Report(row, "a later form must follow the other forms of its line");
            return;
        }
        row.m_serise = earlier.m_serise;
        row.m_activityGetWay = "0"; // By evolving.
        // Made once for each earlier form and keyed by its id; further branches share it, with the
        // level that the first one gave.
        if (earlier.m_evolutionCond == 0)
        {
            earlier.m_evolutionCond = earlier.m_id;
            build.Tables.Pets.m_characterEvolutionList.Add(
                build.From(
                    row,
                    new JxLocalCharacterEvolutionCond { m_evolutionCondId = earlier.m_id, m_needLv = source.At }
                )
            );
        }
        // A mega form only points back: it neither becomes the next form nor lowers the earlier
        // one's rank.
        if (source.Mega)
        {
            row.m_prePetId = earlier.m_id;
        }
        else if (earlier.m_superiorId == 0)
        {
            earlier.m_superiorId = row.m_id;
            // In a line A, B, C, linking B gives A rank 1, and linking C gives B rank 2, while C
            // keeps the final rank.
            SetRank(earlier, parent.From == 0 ? 1 : 2);
        }
        else
        {
            // A single next form has no link back. When a second arrives, the first must get one
            // too, and this source is appended because the list does not hold it yet.
            foreach (var branch in above.Append(source).Where(other => other.From == source.From))
                branch.Row.m_prePetId = earlier.m_id;
        }
    }

    private static void SetRank(JxLocalCharacterInfo row, int rank) => row.m_petRank = rank;

    private static (AttrType, MainAttrType, ChoiceCard) RoleOf(PBCardAblityType best) =>
        best switch
        {
            PBCardAblityType.E_HP => (AttrType.E_TYPE_DEFENCE, MainAttrType.E_TYPE_LIFE, ChoiceCard.Defence),
            PBCardAblityType.E_PHYDMG => (
                AttrType.E_TYPE_PHYSICAL_ATK,
                MainAttrType.E_TYPE_PHYSICAL_ATK,
                ChoiceCard.Attack
            ),
            PBCardAblityType.E_PHYDEF => (
                AttrType.E_TYPE_DEFENCE,
                MainAttrType.E_TYPE_PHYSICAL_DEF,
                ChoiceCard.Defence
            ),
            PBCardAblityType.E_SPECIAL_DMG => (
                AttrType.E_TYPE_MAGICAL_ATK,
                MainAttrType.E_TYPE_MAGICAL_ATK,
                ChoiceCard.SpecialAttack
            ),
            PBCardAblityType.E_SPECIAL_DEF => (
                AttrType.E_TYPE_DEFENCE,
                MainAttrType.E_TYPE_MAGICAL_DEF,
                ChoiceCard.Defence
            ),
            _ => (AttrType.E_TYPE_SPECIAL, MainAttrType.E_TYPE_SPEED, ChoiceCard.Speed),
        };

    private static JxLocalAbilityInfo StatBlock(int id, List<int> stats)
    {
        // The limit for training: a stat of 100 may reach 130, but one of 240 stops at 255.
        var caps = stats.ConvertAll(stat => Math.Min(stat + RoomToTrain, HighestBase));
        return new()
        {
            m_id = id,
            m_hp = stats[0],
            m_physicalDmg = stats[1],
            m_physicalDef = stats[2],
            m_magicalDmg = stats[3],
            m_magicalDef = stats[4],
            m_speed = stats[5],
            m_hpLimit = caps[0],
            m_physicalDamageLimit = caps[1],
            m_physicalDefenceLimit = caps[2],
            m_specialDamageLimit = caps[3],
            m_specialDefenceLimit = caps[4],
            m_speedLimit = caps[5],
        };
    }

    /// <summary>Flash variants evolve among themselves, and keep the plain form's class and series: they are kin of all colours.</summary>
    private static JxLocalCharacterInfo FlashOf(JxLocalCharacterInfo plain)
    {
        // Zero means that there is no such form and has to stay zero, or the flash variant would
        // point at a row that does not exist.
        static int Shifted(int id) => id == 0 ? 0 : id + JxLocalCharacterInfo.FlashIdOffset;

        // A deep copy, so that the new ids leave the plain row as it is.
        var row = Serializer.DeepClone(plain);
        (row.m_id, row.m_superiorId, row.m_prePetId) = (
            Shifted(row.m_id),
            Shifted(row.m_superiorId),
            Shifted(row.m_prePetId)
        );
        (row.m_isFlash, row.m_isInHandBook, row.m_isInPetindex) = (1, false, 0);
        return row;
    }

    /// <summary>What the card of an evolution choice calls the form.</summary>
    private enum ChoiceCard
    {
        /// <summary>
        /// The numbers go into the table as m_typeClassification, so the order matters: Defence is
        /// 2 and Speed is 4.
        /// </summary>
        Attack = 1,
        Defence,
        SpecialAttack,
        Speed,
    }
}
