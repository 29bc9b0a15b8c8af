/*
 * Expands short boss and king entries into enemies, teams, drops, NPCs and level rows, one set per
 * difficulty tier. WriteBoss and WriteKing both build on AddTeam and AddDrop; the _teams counter
 * runs on from bosses to kings, so their team and enemy ids never meet. The nested Finish hook
 * runs later, when enemies are complete: it gives kings' creatures their apex forms, takes each
 * boss's model from its leader, and turns measured needs into recommended power. Its Check then
 * uses the pairs that its Derive collected, so both must run on the same instance, Derive first.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Derives the teams, drops and NPCs of the daily bosses and the kings, each from one entry.</summary>
public sealed class ChallengeRows : ITableHook
{
    /// <summary>
    /// Ids are counted up from these bases. The first team is number 1, so it gets 110921001 and
    /// its enemies start at 171700010.
    /// </summary>
    private const int FirstTeam = 110921000,
        FirstEnemy = 171700000;
    /// <summary>
    /// A boss uses 16 drop ids, four qualities by four tiers, so six bosses fill 300121100 to
    /// 300121195. A seventh would run into the kings' range.
    /// </summary>
    private const int FirstBossDrop = 300121100,
        FirstKingDrop = 300121200;
    private const int FirstKingNpc = 110400640;

    /// <summary>The unlock condition of the kings' first tier, in the scene table and in the side table alike.</summary>
    private const int FirstKingCondition = 111100621;
    private const int LowestQuality = 2,
        HighestQuality = 5;

    /// <summary>How many levels the rest of a team is below its last member.</summary>
    private const int EscortGap = 2;

    /// <summary>The first turn in which a king lets a creature take its apex form.</summary>
    private const int ApexTurn = 2;

    /// <summary>
    /// Level, team size and pay of each difficulty. The boss rows have four level columns that are
    /// filled by index, so BossTiers must keep four entries, easiest first.
    /// </summary>
    private static readonly Tier[] BossTiers = [new(7, 2, 1), new(16, 3, 2), new(32, 4, 3), new(58, 5, 5)];
    private static readonly Tier[] KingTiers = [new(10, 2, 1), new(24, 4, 2), new(40, 5, 4), new(60, 6, 6)];

    private int _teams;

    public void Derive(TableBuild build)
    {
        // Starting again from 0 gives the same ids if Derive runs again on this instance.
        _teams = 0;
        int dropId = FirstBossDrop;
        foreach (var boss in build.Section<BossSource>("dailyBosses"))
            WriteBoss(build, boss, ref dropId);
        foreach (var (place, king) in build.Section<KingSource>("kings").Index())
            WriteKing(build, king, place);
    }

    private static int AddDrop(TableBuild build, Challenger source, int id, float factor)
    {
        var drop = build.From(source, new JxLocalItemDrop { m_dropId = id });
        // The cast drops the fraction: 3 items at a factor of 1.5 become 4, and 1 item stays 1.
        foreach (var stack in source.Prize)
            drop.m_dropInfoList.Add(new() { m_itemId = stack.m_itemId, m_amount = (int)(stack.m_amount * factor) });
        build.Tables.Items.m_dropList.Add(drop);
        return id;
    }

    private void WriteBoss(TableBuild build, BossSource boss, ref int dropId)
    {
        var (table, id) = (build.Tables.DailyBoss, boss.Row.m_bossId);
        table.m_LocalDailyBoss.Add(boss.Row);
        var teams = Array.ConvertAll(BossTiers, tier => AddTeam(build, boss, tier).m_petListId);
        table.m_LocalBossLevel.Add(
            new()
            {
                m_bossId = id,
                m_level_1 = teams[0],
                m_level_2 = teams[1],
                m_level_3 = teams[2],
                m_level_4 = teams[3],
            }
        );
        for (int quality = LowestQuality; quality <= HighestQuality; quality++)
        {
            List<int> drops = [];
            // Quality 2 pays the tier's plain rate and quality 5 pays 2.5 times as much. The cast
            // to float keeps the halves: tier pay 1 at quality 3 gives 1.5, where whole numbers
            // would give 1.
            foreach (var tier in BossTiers)
                drops.Add(AddDrop(build, boss, dropId++, tier.Pay * (float)quality / LowestQuality));
            table.m_LocalDailyBossReward.Add(
                new()
                {
                    m_bossId = id,
                    m_bossQuality = quality,
                    m_level_1 = drops[0],
                    m_level_2 = drops[1],
                    m_level_3 = drops[2],
                    m_level_4 = drops[3],
                }
            );
        }
    }

    private void WriteKing(TableBuild build, KingSource king, int place)
    {
        var row = king.Row;
        row.m_orderId = place + 1;
        foreach (var (step, tier) in KingTiers.Index())
        {
            // Numbers the tiers of the kings in one sequence: the third tier of the second king is
            // 1 * 4 + 2 = 6, so its NPC is 110400646 and its drop 300121206. Reordering the
            // section therefore changes these ids.
            int number = place * KingTiers.Length + step;
            var team = AddTeam(build, king, tier);
            // m_isNewAI also makes EnemyRows put the strongest moves first when it fills in the
            // moves of this team.
            var npc = new JxLocalNpc
            {
                m_id = FirstKingNpc + number,
                m_name = row.m_raidName,
                m_NpcResName = row.m_modelName,
                m_petListId = team.m_petListId,
                m_dropListId = AddDrop(build, king, FirstKingDrop + number, tier.Pay),
                m_isNewAI = true,
            };
            npc.m_petList.AddRange(team.m_pet);
            build.Tables.Scene.m_NpcList.Add(build.From(king, npc));
            row.m_levelList.Add(npc.m_id);
            // Depends on the tier alone, so the kings share one unlock condition per tier.
            row.m_levelUnlockConditionList.Add(FirstKingCondition + step);
        }
        build.Tables.Personality.m_localFourKingInfoList.Add(row);
    }

    private JxLocalNpcPet AddTeam(TableBuild build, Challenger source, Tier tier)
    {
        var team = build.From(source, new JxLocalNpcPet { m_petListId = FirstTeam + ++_teams });
        // Taking from the end keeps the leader in every tier: of six species, a tier of size 2
        // fields the fifth and sixth. A shorter Team is fielded whole.
        var members = source.Team.TakeLast(tier.Size).ToList();
        foreach (var (place, species) in members.Index())
        {
            // Ten ids are set aside per team, enough for the largest tier of six. At tier level 16
            // the leader is level 16 and the others 14.
            var enemy = new JxLocalEnemyInfo
            {
                m_id = FirstEnemy + 10 * _teams + place,
                m_petId = species,
                m_lv = place == members.Count - 1 ? tier.Level : tier.Level - EscortGap,
            };
            build.Tables.Pets.m_enemyList.Add(build.From(source, enemy));
            team.m_pet.Add(enemy.m_id);
        }
        build.Tables.Scene.m_NpcPetList.Add(team);
        return team;
    }

    /// <summary>
    /// Once the species are complete: a boss looks like its leader, and advises the power that teams have needed against it.
    /// A king's creatures take their apex form when they are old enough for it.
    /// </summary>
    public sealed class Finish : ITableHook
    {
        /// <summary>
        /// The boss and ward pairs that have a "bossNeeds" row, kept from Derive for Check.
        /// </summary>
        private readonly HashSet<(int Boss, int Ward)> _measured = [];

        /// <summary>
        /// After EnemyRows at 900, which fills in the moves and abilities of the enemies.
        /// </summary>
        public int Order => 910;

        public void Derive(TableBuild build)
        {
            var tables = build.Tables;
            GiveApexForms(tables);
            foreach (var boss in tables.DailyBoss.m_LocalDailyBoss)
            {
                // Any difficulty would do, since the tiers share their last member; the first is
                // used.
                int teamId = tables.DailyBoss.TeamId(boss.m_bossId, difficulty: 1);
                int leaderId = tables.Scene.m_NpcPetList.Find(team => team.m_petListId == teamId)!.m_pet[^1];
                int speciesId = tables.Pets.m_enemyList.Find(enemy => enemy.m_id == leaderId)!.m_petId;
                boss.m_bossModel = tables.Pets.m_characterList.Find(species => species.m_id == speciesId)?.m_modelName
                    ?? "";
            }
            _measured.Clear();
            foreach (var needs in build.Section<BossNeeds>("bossNeeds"))
            {
                _measured.Add((needs.Boss, needs.Ward));
                foreach (var (step, share) in needs.Shares.Index())
                    Advise(tables, needs, difficulty: step + 1, share);
            }
        }

        public void Check(TableBuild build)
        {
            var table = build.Tables.DailyBoss;
            foreach (var boss in table.m_LocalDailyBoss)
            foreach (var ward in table.m_LocalDailyBuff)
                build.Require(
                    _measured.Contains((boss.m_bossId, ward.m_buffId)),
                    boss,
                    $"bossNeeds has no row for it under ward {ward.m_buffId}: see ./dev balance needs"
                );
        }

        /// <summary>A team has one figure, which holds on every day: that of the hardest ward.</summary>
        private static void Advise(GameTables tables, BossNeeds needs, int difficulty, float share)
        {
            // Rounds up to the next ten: a share of 0.8 of power 1234 is 987.2, which becomes 990.
            // The larger of this and the value already there is kept, so the order of the wards
            // doesn't matter.
            const int Unit = 10;
            int teamId = tables.DailyBoss.TeamId(needs.Boss, difficulty);
            var team = tables.Scene.m_NpcPetList.Find(team => team.m_petListId == teamId)!;
            int power = (int)MathF.Ceiling(share * tables.PowerOf(team) / Unit) * Unit;
            team.m_recommendForce = Math.Max(team.m_recommendForce, power);
        }
    }

    private static void GiveApexForms(GameTables tables)
    {
        var pets = tables.Pets;
        var kings = tables.Personality.m_localFourKingInfoList.SelectMany(king => king.m_levelList).ToHashSet();
        var teams = tables.Scene.m_NpcList.Where(npc => kings.Contains(npc.m_id)).SelectMany(npc => npc.m_petList);
        // IntersectBy yields an enemy once even if several NPCs field it, so the immunities below
        // are added once.
        foreach (var enemy in pets.m_enemyList.IntersectBy(teams, enemy => enemy.m_id))
        {
            // Without an evolution row the level is null, the comparison below is false, and the
            // creature isn't held back. With a needed level of 40, the level 40 tier gives the
            // apex form to the leader but not to the others, who are level 38.
            var level = pets.m_characterEvolutionList.Find(row => row.m_evolutionCondId == enemy.m_petId)?.m_needLv;
            if (
                pets.m_characterList.Find(row => row.IsMega && row.m_prePetId == enemy.m_petId) is not { } apex
                || enemy.m_lv < level
            )
                continue;
            (enemy.m_megaId, enemy.m_megaLv, enemy.m_megaStartTurn) = (apex.m_id, 1, ApexTurn);
            // It would sleep or freeze through its great moment.
            enemy.m_immuneDebuffIdList.AddRange([(int)BuffType.Sleep, (int)BuffType.Freeze]);
        }
    }

    /// <summary>What teams have needed against a boss under a ward, as shares of its own pack's power.</summary>
    private sealed class BossNeeds
    {
        public int Boss { get; set; }
        public int Ward { get; set; }

        /// <summary>One for each difficulty.</summary>
        public List<float> Shares { get; } = [];
    }

    /// <param name="Pay">What the prize is multiplied by.</param>
    private sealed record Tier(int Level, int Size, int Pay);

    private abstract class Challenger
    {
        /// <summary>Species, the leader last. Lower tiers field only the last few.</summary>
        public List<int> Team { get; } = [];
        public List<JxLocalItemDrop.DropInfo> Prize { get; } = [];
    }

    private sealed class BossSource : Challenger
    {
        [Inline]
        public JxLocalDailyBoss Row { get; } = new();
    }

    private sealed class KingSource : Challenger
    {
        [Inline]
        public JxLocalFourKingInfo Row { get; } = new();
    }
}
