namespace Fernreach.Server.Modes.Tower;

// Who stands on each floor: teams whose power is the floor's share of the player's.
public sealed partial class TowerClimb
{
    /// <summary>How many bots are looked at to find one who holds no other floor.</summary>
    private const int Candidates = 4;

    /// <summary>A keeper picks among this many wild creatures of about the right level.</summary>
    private const int WildChoices = 12;
    private const int RarestKept = 4;

    /// <param name="former">Those who held the floors of the last climb, and have the day off.</param>
    private void LayOutFloors(params List<ChampionTarget> former)
    {
        var team = new[] { Teams.Members(), Teams.Members(TeamType.E_TYPE_CHAMPION) }.MaxBy(cards =>
            cards.Sum(Tables.PowerOf)
        )!;
        var keepers = new Queue<JxLocalNpc>(
            Tables
                .Scene.m_NpcList.Where(npc => npc.m_type == (int)NpcType.NpcType_Champion)
                .OrderBy(npc => former.Exists(defender => defender.name == npc.m_name))
        );
        List<ChampionTarget> defenders = [];
        foreach (var row in Tables.Personality.m_championChestList)
        {
            float share = float.Lerp(
                row.m_difficultyCoefficientLess,
                row.m_difficultyCoefficientBigest,
                Random.NextSingle()
            );
            var bots = Call.Get<Population>().Like(Player, (int)(share * team.Sum(Tables.PowerOf)), Candidates);
            var bot = bots.Find(bot => !former.Concat(defenders).Any(other => other.playerId == bot.Id));
            var defender = bot == null ? KeeperLike(team, share, keepers.Dequeue()) : DefenderOf(bot);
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

    /// <summary>Where no bot is left, the tower's own people stand in, with fewer and younger creatures low down.</summary>
    private ChampionTarget KeeperLike(List<Card> team, float share, JxLocalNpc keeper)
    {
        float scale = MathF.Sqrt(share);
        int level = Math.Max(1, (int)(scale * team.Average(card => card.level)));
        var wild = Tables
            .Scene.m_AppearPetList.Select(row => Tables.Enemy(row.m_id)!)
            .Where(enemy => Tables.Species(enemy.m_petId)?.m_rare <= RarestKept)
            .OrderBy(enemy => Math.Abs(enemy.m_lv - level))
            .DistinctBy(enemy => enemy.m_petId)
            .Take(WildChoices)
            .ToArray();
        Random.Shuffle(wild);
        var defender = new ChampionTarget
        {
            name = keeper.m_name,
            level = level,
            modelUrl = keeper.m_NpcResName,
            robot = true,
        };
        foreach (var enemy in wild.Take(Math.Clamp((int)(scale * team.Count), 1, FormationText.Places)))
        {
            var card = Get<Roster>().Roll(enemy.m_petId, level);
            // Far below the ids of owned creatures.
            card.id = defender.defCards.Count + 1;
            defender.defCards.Add(card);
        }
        return defender;
    }
}
