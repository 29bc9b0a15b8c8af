/*
 * Sets up and runs a trial battle between two fixed sides. OnCreate loads the data and builds both
 * sides with all their waves; OnStart then brings on the heroes, followed by the first enemy wave.
 * Each E_ATB_SHOW_NEXT_WAVE message brings on one more enemy wave. Once a wave stands, a routine
 * works on the shared attack queue every frame. The two sides and the index of the current enemy
 * wave are the state that these steps share.
 */
namespace Fernreach.Client.Battle.Control;

/// <summary>A proving ground for active-time battles, with fixed teams of several units a side. It runs where a scene places it.</summary>
public class JxAtbBattleEntityMgr : Component
{
    private const int EnemyWaves = 5,
        HeroWaves = 3;
    /// <summary>
    /// With 1 HP, an enemy falls to the first point of damage, so waves pass quickly.
    /// </summary>
    private const int HeroHp = 1000,
        EnemyHp = 1;

    /// <summary>Distance from the middle, and place across the field.</summary>
    private static readonly Vector2[] Places = [new(2, -2), new(2, 0), new(2, 2), new(4, -1.3f), new(4, 1.3f)];

    [Bound]
    public SceneObject m_characterLayer = null!;
    /// <summary>
    /// The order decides the places. There are five in Places, so a sixth model would be reported
    /// as an error and stand at the origin.
    /// </summary>
    public string[] testHeroes =
    [
        "rb_monster_frondeer",
        "rb_monster_kilnail",
        "rb_monster_puddlit",
        "rb_monster_puddlit",
    ];
    public string[] testEnemies = ["rb_monster_kilnail", "rb_monster_puddlit"];
    private JxBattlePlayerEntity m_heroes = null!;
    private JxBattlePlayerEntity m_enemies = null!;
    /// <summary>
    /// Counts from 0 and moves on only in ShowNextWaveEnemy.
    /// </summary>
    private int m_currWaveEnemyIndex;

    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    /// <summary>
    /// The player's side is the mirror image of the enemy's: place 3 is (4, 0, -1.3) for an enemy
    /// and (-4, 0, -1.3) for a hero. An index out of range is logged and gives the origin.
    /// </summary>
    public static Vector3 GetCharacterStandPosition(CampType campType, int standIndex)
    {
        if (standIndex >= 0 && standIndex < Places.Length)
            return new(
                campType == CampType.E_PLAYER ? -Places[standIndex].X : Places[standIndex].X,
                0,
                Places[standIndex].Y
            );
        Log.Error($"There is no place {standIndex} in the battle.");
        return Vector3.Zero;
    }

    protected override void OnCreate()
    {
        this.WhileAlive.Add(JxMacro.E_ATB_SHOW_NEXT_WAVE, ShowNextWaveEnemy);
        JxFieldBufferMgr.Instance.Init();
        JxAtlasResMgr.SharedInstance.LoadAllAtlasRes();
        // Comes before the waves are described, because the enemies' genders are rolled there.
        JxGameUtils.CreateGameRandom(2);
        JxSkillDataMgr.SharedInstance.LoadLocalData();
        JxCharacterDataMgr.SharedInstance.LoadLocalCharacterData();
        JxUISystem.LoadElfCenterXmlData();
        Store.m_currInstanceInfo = new();

        CreateEnemyPoolList(CreateEnemyWaveInfos());
        CreateHeroWavePool(CreateHeroWaveInfos());
    }

    protected override void OnStart() => StartRoutine(DoAppearProc);

    /// <summary>
    /// Turns pairs of position and item id into equipment. DescribeTrial takes the id before the
    /// place, the reverse of the order here.
    /// </summary>
    private static JxBattleWaveInfo.Property Describe(
        string model,
        int place,
        long id,
        params (int Position, int ItemId)[] equipment
    ) =>
        JxBattleWaveInfo.Property.DescribeTrial(
            model,
            id,
            place,
            equipment.Select(worn => new Equipment { pos = worn.Position, itemId = worn.ItemId })
        );

    /// <summary>
    /// Puts the side's current wave on the field, so m_currWavePool must be set beforehand. A
    /// unit's index in the wave is its place.
    /// </summary>
    private static void BringOn(JxBattlePlayerEntity side, int hp)
    {
        foreach (var (place, unit) in side.m_currWavePool!.m_characterList.Index())
        {
            unit.SetDefaultHp(hp);
            unit.Object.SetActive(true);
            unit.ChangeToIdleState();
            side.AddEntity(unit);
            unit.Object.LocalPosition = GetCharacterStandPosition(side.m_campType, place);
        }
    }

    /// <summary>
    /// Has no end of its own and calls RunQueueHead once a frame until the routine is stopped.
    /// </summary>
    private static IEnumerator AttackQManagerUpdate()
    {
        while (true)
        {
            JxBattleEntityManager.RunQueueHead(startSwitch: null);
            yield return null;
        }
    }

    private List<JxBattleWaveInfo> CreateEnemyWaveInfos()
    {
        List<JxBattleWaveInfo> waves =
        [
            .. Enumerable
                .Range(1, EnemyWaves)
                .Select(wave =>
                    JxBattleWaveInfo.Of(
                        wave,
                        testEnemies.Select(
                            (model, place) => Describe(model, place, 171000001, (2, 100600032), (1, 100400013))
                        )
                    )
                ),
        ];
        // Every enemy is described with the same id, so the numbering runs over the complete list
        // of waves.
        JxBattleWaveInfo.NumberEnemies(waves);
        foreach (var creature in waves.SelectMany(wave => wave.m_characterList))
            creature.m_cardInfo.gender = JxGameUtils.RandomRange(1, 2);
        return waves;
    }

    /// <summary>
    /// Waves count from 0 here but from 1 for the enemies. Card ids are the place plus one, so the
    /// four heroes have ids 1 to 4 in every wave.
    /// </summary>
    private List<JxBattleWaveInfo> CreateHeroWaveInfos() =>
        [
            .. Enumerable
                .Range(0, HeroWaves)
                .Select(wave =>
                    JxBattleWaveInfo.Of(
                        wave,
                        testHeroes.Select((model, place) => Describe(model, place, place + 1, (2, 100600035)))
                    )
                ),
        ];

    private void CreateEnemyPoolList(List<JxBattleWaveInfo> waves)
    {
        m_enemies = CreateSide(CampType.E_ENEMY, 2, "a", waves);
        m_enemies.CreateAvatar("rbg_hero_ranger", new(6.55f, 0, -10), new(0, 90, 0), isPlayer: false);
    }

    private void CreateHeroWavePool(List<JxBattleWaveInfo> waves)
    {
        m_heroes = CreateSide(CampType.E_PLAYER, 1, JxPlayer.sharedInstance.GetName(), waves);
        m_heroes.CreateAvatar("rbg_hero_rowan", new(-6.55f, 0, 1.4f), new(0, -90, 0), isPlayer: true);
    }

    /// <summary>
    /// Registers the side in the battle data under its battle index, by which GetFightingOurList is
    /// later asked for the heroes, and then builds its pools.
    /// </summary>
    private JxBattlePlayerEntity CreateSide(
        CampType camp,
        int battleIndex,
        string trainer,
        List<JxBattleWaveInfo> waves
    )
    {
        var side = JxBattlePlayerEntity.Create(camp, battleIndex, m_characterLayer, trainer);
        Store.AddAndSortPlayerEntity(side);
        side.CreatePools(waves, m_characterLayer, trainer);
        return side;
    }

    private void ShowNextWaveEnemy()
    {
        // The index moves before the test. With five waves, four calls bring on waves 1 to 4, and
        // the fifth only logs the error.
        if (++m_currWaveEnemyIndex >= m_enemies.m_wavePoolList.Count)
        {
            Log.Error($"No enemy follows the {m_enemies.m_wavePoolList.Count} of this battle.");
            return;
        }
        // Stopped before it is started again, so that two signals in quick succession do not leave
        // two of these routines running.
        StopRoutine(DoNextWaveEnemyShow);
        StartRoutine(DoNextWaveEnemyShow);
    }

    private IEnumerator DoAppearProc()
    {
        // The heroes must stand first, because the enemy routine collects the fighting heroes for
        // the portraits.
        BringOn(m_heroes, HeroHp);
        yield return DoNextWaveEnemyShow();
    }

    private IEnumerator DoNextWaveEnemyShow()
    {
        var wave = m_enemies.m_wavePoolList[m_currWaveEnemyIndex];
        // BringOn reads the side's current wave, so this has to come before it.
        wave.SetCurrWavePool();
        BringOn(m_enemies, EnemyHp);
        Messenger.Broadcast<List<JxCharacterEntity>>(
            JxMacro.E_ATB_INIT_PORTRAIT_ITEM_LIST,
            [.. Store.GetFightingOurList(m_heroes.m_battleIndex), .. wave.m_characterList]
        );
        yield return Wait.Seconds(0.1f);
        Messenger.Broadcast(JxMacro.E_ATB_BATTLE_START);
        JxBattleDataMgr.SetBattleStarted(true);
        // Each wave passes through here. Without the stop, every new wave would add another loop
        // over the same queue.
        StopRoutine(AttackQManagerUpdate);
        StartRoutine(AttackQManagerUpdate);
    }
}
