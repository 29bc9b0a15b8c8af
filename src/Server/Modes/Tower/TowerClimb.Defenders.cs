namespace Fernreach.Server.Modes.Tower;

// Who stands on each floor: teams whose power is the floor's share of the player's.
public sealed partial class TowerClimb
{
    /// <summary>How many bots are looked at to find one who is free and neither too strong nor too weak.</summary>
    private const int Candidates = 14;

    /// <summary>How far a bot's team may be from the floor's share: about as far as the next floor. As the share, it is a part of the player's power.</summary>
    private const float MostOff = 0.07f;
    private const int RarestKept = 4;

    /// <param name="former">Those who held the floors of the last climb, and have the day off.</param>
    private void LayOutFloors(params List<ChampionTarget> former)
    {
        var team = new[] { Teams.Members(), Teams.Members(TeamType.E_TYPE_CHAMPION) }.MaxBy(cards =>
            cards.Sum(Tables.PowerOf)
        )!;
        int own = team.Sum(Tables.PowerOf);
        var keepers = new Queue<JxLocalNpc>(
            Tables
                .Scene.m_NpcList.Where(npc =>
                    IsOfTower(npc) || Tables.Museums.m_RoadMuseumSpecial.Exists(place => place.m_NpcId == npc.m_id)
                )
                .OrderBy(npc => former.Exists(defender => defender.name == npc.m_name))
                .ThenByDescending(IsOfTower)
        );
        List<ChampionTarget> defenders = [];
        foreach (var row in Tables.Personality.m_championChestList)
        {
            float share = float.Lerp(
                row.m_difficultyCoefficientLess,
                row.m_difficultyCoefficientBigest,
                Random.NextSingle()
            );
            int power = (int)(share * own);
            var bots = Call.Get<Population>().Like(Player, power, Candidates);
            var bot = bots.Find(bot =>
                Math.Abs(Population.StrengthOf(bot) - power) <= MostOff * own
                && !former.Concat(defenders).Any(other => other.playerId == bot.Id)
            );
            var defender =
                bot == null ? Keeper(keepers.Dequeue(), power, (int)(MathF.Sqrt(share) * team.Count)) : DefenderOf(bot);
            defender.defCards.ForEach(card => card.Refresh(Tables));
            defender.fightingCapacity = defender.defCards.Sum(Tables.PowerOf);
            defenders.Add(defender);
        }
        var tides = Tables.Personality.m_LocalElementTideList.ToArray();
        Random.Shuffle(tides);
        State.Floors =
        [
            .. defenders
                .OrderBy(defender => defender.fightingCapacity)
                .Zip(tides, (defender, tide) => new TowerFloor { Defender = defender, TideId = tide.m_tideId }),
        ];
    }

    private static bool IsOfTower(JxLocalNpc npc) => npc.m_type == (int)NpcType.NpcType_Champion;

    private static ChampionTarget DefenderOf(Player bot)
    {
        var entry = bot.Get<Matchmaking>().Present(bot.Get<Formations>().Members(), withTalents: false);
        var defender = new ChampionTarget
        {
            playerId = bot.Id,
            name = entry.name,
            level = entry.level,
            modelUrl = entry.modelName,
            robot = true,
        };
        defender.defCards.AddRange(entry.defCards);
        return defender;
    }

    /// <summary>Where no bot fits, the tower's own people stand in, and those of the halls while they rest, with fewer and younger creatures low down.</summary>
    private ChampionTarget Keeper(JxLocalNpc keeper, int power, int size)
    {
        var wild = Tables
            .Scene.m_AppearPetList.Select(row => Tables.Species(Tables.Enemy(row.m_id)!.m_petId)!)
            .Where(species => species is { m_petRank: 1, m_rare: <= RarestKept })
            .Distinct()
            .ToArray();
        Random.Shuffle(wild);
        var team = Raised(wild[..Math.Clamp(size, 1, FormationText.Places)], power);
        var defender = new ChampionTarget
        {
            name = keeper.m_name,
            level = team.Max(card => card.level),
            modelUrl = keeper.m_NpcResName,
            robot = true,
        };
        defender.defCards.AddRange(team);
        return defender;
    }

    /// <summary>Looks for the level at which these creatures have a power together.</summary>
    private List<Card> Raised(JxLocalCharacterInfo[] species, int power)
    {
        List<Card> nearest = [];
        int low = 1,
            high = JxLocalCharacterList.MaxLevel;
        while (low <= high)
        {
            int level = (low + high) / 2;
            // Far below the ids of owned creatures.
            var team = species.Select((kind, index) => Raised(kind, level, index + 1)).ToList();
            if (nearest.Count == 0 || Off(team) < Off(nearest))
                nearest = team;
            if (team.Sum(Tables.PowerOf) < power)
                low = level + 1;
            else
                high = level - 1;
        }
        return nearest;

        int Off(List<Card> team) => Math.Abs(team.Sum(Tables.PowerOf) - power);
    }

    private Card Raised(JxLocalCharacterInfo species, int level, int id)
    {
        var card = Get<BotLife>().Raised(species, level);
        card.id = id;
        var bonuses = new GatheringBonuses(card);
        Get<Strengthening>().AddBonuses(bonuses);
        bonuses.WriteToCard();
        return card;
    }
}
