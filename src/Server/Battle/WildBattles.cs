/*
 * Rolls wild creatures, opens battles against them and decides whether a thrown orb holds. The
 * open battle is not stored here: Open hands it to BattleReports, and both the throw and the offer
 * at login look for it in that feature's State.Open. A creature that is caught moves from the
 * battle's enemies to the roster, and the battle stays open. Trainer battles and bots use Roll as
 * well.
 */
namespace Fernreach.Server.Battle;

/// <summary>Starts battles against wild creatures, and decides the throws at them.</summary>
public sealed class WildBattles : Feature
{
    /// <summary>The chance that a plain orb holds a creature with no health left, by rarity.</summary>
    private static readonly float[] CatchRates = [1.5f, 1.3f, 0.9f, 0.45f, 0.2f, 0.06f];

    public JxLocalTiredInfo Costs => Tables.UserData.m_tiredInfoList[0];

    /// <summary>The throw that the story teaches always holds.</summary>
    private bool IsFirstLesson =>
        Get<TaskLog>().MainTask is { IsReached: false } task
        && task.taskId == Get<TaskLog>().Story.First(row => row.conditionType == TaskConditions.CatchWild).questId;

    /// <summary>Full health leaves a third of the chance; sleep and frost double it, other ailments add a half.</summary>
    public static float CatchChance(int rarity, float healthShare, float orbFactor, IEnumerable<BuffType> statuses)
    {
        // Ailments do not add up: the strongest alone counts, so sleep with a burn gives 2, not 3.
        // Without the default, Max would throw for a creature that has none.
        float statusFactor = statuses
            .Select(status =>
                status switch
                {
                    BuffType.Sleep or BuffType.Freeze => 2,
                    BuffType.Burn or BuffType.Paralysis or BuffType.Poison => 1.5f,
                    _ => 1,
                }
            )
            .DefaultIfEmpty(1)
            .Max();
        // May pass 1, which means a sure catch. At rarity 3 and half health, 0.9 * (3 - 1) / 3
        // gives 0.6, and sleep makes it 1.2 with an orb factor of 1.
        return CatchRates[Math.Clamp(rarity, 1, CatchRates.Length) - 1]
            * (3 - 2 * Math.Clamp(healthShare, 0, 1))
            / 3
            * orbFactor
            * statusFactor;
    }

    /// <summary>An individual of a row of the enemy table.</summary>
    public Enemy Roll(int enemyId)
    {
        var row = Tables.Enemy(enemyId) ?? throw new Refusal("There is no such creature.");
        // Lends the enemy its gender, personality and abilities, and is not kept. Catch rolls the
        // card that the player gets.
        var card = Get<Roster>().Roll(row.m_petId, row.m_lv);
        var enemy = new Enemy
        {
            id = enemyId,
            enemyId = enemyId,
            petId = row.m_petId,
            level = row.m_lv,
            star = row.m_starLv,
            quality = row.m_quality,
            gender = card.gender,
            personalityId = card.personalityId,
            dropId = Tables.Scene.m_AppearPetList.Find(wild => wild.m_id == enemyId)?.m_dropListId ?? 0,
        };
        enemy.individualAbility.AddRange(card.individualAbility);
        return enemy;
    }

    /// <summary>Opens a wild battle. One in a patch of grass costs vigour; the reply launches it on the client.</summary>
    public EnemyAppearedSC Open(IEnumerable<Enemy> enemies, int grassId = 0, bool canCatch = true)
    {
        if (grassId != 0)
            Get<Inventory>().Charge(ItemId.E_TIRED, Costs.m_encountersCost);
        // NpcId stays 0, which marks the battle as wild. The enemies are copied to a new list,
        // because Catch removes from it.
        var battle = new OpenBattle
        {
            GrassId = grassId,
            CanCatch = canCatch,
            Enemies = [.. enemies],
        };
        Get<BattleReports>().Begin(battle, battle.Enemies.Select(enemy => enemy.dropId));
        return Describe(battle);
    }

    private EnemyAppearedSC Describe(OpenBattle battle)
    {
        var reports = Get<BattleReports>();
        var encounter = new EnemyAppearedSC
        {
            gainExpCount = reports.State.ExpToday,
            gainExpLimit = reports.DailyExpLimit,
        };
        encounter.enemy.AddRange(battle.Enemies);
        return encounter;
    }

    // A refusal is not reported, so the offer is made only once.
    [AtLogin(LoginPhase.AfterScene)]
    private void OfferUnfinishedBattle()
    {
        var state = Get<BattleReports>().State;
        // A battle passes here at one login only; if it is still open at the next, it is dropped.
        // So are trainer battles, which leave CanCatch false, and battles with a species that the
        // tables lack.
        if (
            state.Open is { CanCatch: true, WasOffered: false, Enemies.Count: > 0 } battle
            && battle.Enemies.TrueForAll(enemy => Tables.Species(enemy.petId) != null)
        )
        {
            battle.WasOffered = true;
            Push(ProtocolId.E_APPEAR_PET_2007, Describe(battle));
        }
        else
            state.Open = null;
    }

    [Handles(ProtocolId.E_CATCH_PET_2006)]
    private CatchPetSC Catch(CatchPetCS request)
    {
        var battle = Get<BattleReports>().State.Open;
        // The request names a species, not an enemy, so of two alike the first is taken.
        var wild = battle is { CanCatch: true } ? battle.Enemies.Find(enemy => enemy.petId == request.petId) : null;
        if (battle is null || wild is null)
            throw new Refusal("There is no such creature to catch.");
        var orb = Tables.Item(request.itemId)?.m_petballEffectInfo ?? throw new Refusal("That cannot be thrown.");
        // Checked before the charge, so that a full storage costs no orb. The charge in turn
        // precedes the draw, so a miss uses the orb up.
        Require(Get<Formations>().HasRoom, "Your storage is full. Make room before you catch another creature.");
        Get<Inventory>().Charge(request.itemId, 1);

        var roster = Get<Roster>();
        // Rolled before the draw, because its hp is the full health that the chance is measured
        // against.
        var card = roster.Roll(wild);
        var species = roster.Species(wild.petId);
        float chance = CatchChance(
            species.m_rare,
            (float)request.hp / card.hp,
            orb.FactorAgainst(species),
            request.buff.Select(status => (BuffType)status.buffId)
        );
        if (!IsFirstLesson && Random.NextSingle() >= chance)
            return new();

        // With its last enemy caught, a battle is no longer offered at login.
        battle.Enemies.Remove(wild);
        roster.Add(card, present: false);
        Player.Raise(new CreatureCaught(card, wild, request.itemId, battle.GrassId));
        return new()
        {
            catchRs = true,
            cardId = card.id,
            cardInfo = card,
        };
    }
}
