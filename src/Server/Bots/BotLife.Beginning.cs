namespace Fernreach.Server.Bots;

// A new bot is given what a player of its level would have gathered by then.
public sealed partial class BotLife
{
    private const int LowestLevel = 5;

    /// <summary>Crowds the bots into the low levels, where most people play: half of them begin below level 25.</summary>
    private const double LevelCurve = 2.4;
    private const int LevelAtStorysEnd = 40;
    private const int LevelsPerCreature = 3;
    private const int LevelsPerQuality = 12;
    private const int LevelsPerStar = 25;

    /// <summary>More would need an awakening.</summary>
    private const int MostStars = 3;
    private const int MostCreaturesAtFirst = 10;
    private const int MostLevelsBehind = 3;
    private const int GoldPerLevel = 2000;
    private const int CrystalsPerLevel = 20;

    private int FirstLevel =>
        LowestLevel
        + (int)
            Math.Round(
                (Tables.UserData.m_expInfoList.Count - LowestLevel)
                    * Math.Pow((double)Record.Number / (Population.PerRealm - 1), LevelCurve)
            );

    internal void Begin()
    {
        Get<Profile>().State.Level = FirstLevel;
        Dress();
        // Nothing hangs on this draw any more, but without it every world made from a known seed would get other teams.
        _ = Random.Next(2);
        Inventory.Grant(ItemId.E_GOLD, GoldPerLevel * Level);
        Inventory.Grant(ItemId.E_CRYSTAL, CrystalsPerLevel * Level);

        var story = Get<TaskLog>().Story.ToList();
        Get<TaskLog>().SkipStoryTo(story[Math.Min(story.Count * Level / LevelAtStorysEnd, story.Count - 1)].questId);

        var families = Tables.Pets.m_characterList.Where(IsCommonFirstForm).ToArray();
        Random.Shuffle(families);
        foreach (var family in families.Take(Math.Min(1 + Level / LevelsPerCreature, MostCreaturesAtFirst)))
            Roster.Add(Raised(family, Level - Random.Next(MostLevelsBehind + 1)), present: false);

        Record.Strength = Population.StrengthOf(Player);
        Record.NextOuting = Now + BetweenOutings * Random.NextDouble();
        TakeUpPost();
    }

    /// <summary>
    /// A bot's portrait is that of the outfit it wears, so that it is the same person everywhere. Neighbours in strength,
    /// who are often seen together, wear different ones.
    /// </summary>
    private void Dress()
    {
        var outfits = Tables.ElfCenter.m_CharacterSkinList;
        var looks = Get<Profile>().State;
        (looks.ModelName, looks.IconId) = (outfits[2 * Record.Number % outfits.Count].m_SkinResource, "");
    }

    private static bool IsCommonFirstForm(JxLocalCharacterInfo species) =>
        species is { m_petRank: 1, m_isFlash: 0, m_rare: <= RarestCatch }
        && species.m_type != (int)AttrType.E_TYPE_IMPR_MAT;

    /// <summary>A creature with the form, quality and stars that it would have by a level.</summary>
    internal Card Raised(JxLocalCharacterInfo species, int level)
    {
        while (true)
        {
            var card = Roster.Roll(species.m_id, level);
            card.quality += level / LevelsPerQuality;
            card.star = Math.Min(card.star + level / LevelsPerStar, MostStars);
            if (NextFormNeeds(card) == null)
                return card;
            species = Roster.Species(species.m_superiorId);
        }
    }

    /// <summary>
    /// Every third bot, as far as the towns have places for visitors, goes to stand in one. Each town gets one of the
    /// weakest and, after all the others, a stronger one, so that somebody in it has the level for a challenge.
    /// </summary>
    private void TakeUpPost()
    {
        const int Spacing = 3;
        var posts = Tables
            .Scene.m_RBAreaInfoList.Where(area => area.m_areaType == (int)AreaType.SceneType_Town)
            .SelectMany(town =>
                Tables
                    .Map(town.m_id)
                    .VisitorPlaces.Select((place, index) => (Town: town.m_id, Place: place, Turn: index))
            )
            .OrderBy(post => post.Turn)
            .ThenByDescending(post => post.Town);
        if (Record.Number % Spacing != 0 || posts.ElementAtOrDefault(Record.Number / Spacing) is not { Town: > 0 } post)
            return;
        var here = Get<Whereabouts>();
        here.MoveTo(post.Town, post.Place.X, post.Place.Z);
        here.State.Heading = Random.Next(140, 220);
    }
}
