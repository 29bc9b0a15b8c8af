/*
 * Builds the shared state that a battle needs and offers the helpers that tests compose their
 * scenes from. The constructor loads the tables, resets the battle store, seeds the generator and
 * creates one player entity per camp, and only then recruits and sends out a unit for each.
 * Recruit adds a unit to a team and SendOut puts it on the field, so a reserve needs just the
 * first. Strike bypasses choosing a move and computing damage. Much of the state is static, which
 * is why Dispose has to clear it for the next test.
 */
namespace Fernreach.Client.Tests.Battle;

/// <summary>
/// A seeded battle in its first turn, with no turn loop and no screen. <see cref="Hero"/> and <see cref="Foe"/> stand idle;
/// each is a normal-element creature of level 50 with 160 HP and 100 in every other stat.
/// </summary>
public abstract class BattleTest : EngineTest
{
    protected const int FullHp = 160;

    private readonly SceneObject _field;
    private long _nextId = 1;

    protected BattleTest()
    {
        _field = new("Field");
        WidgetAssets.Install();
        ShowKeysForTexts();
        // Cleanup has to come before the listener is added, or it would take that listener away
        // again and Tips would stay empty.
        Messenger.Cleanup();
        Messenger.AddListener<string, JxCharacterEntity?>(JxMacro.CST_BATTLE_UPDATE_DIALOG, (tip, _) => Tips.Add(tip));
        JxItemDataMgr.SharedInstance.LoadLocalItemsData();
        JxCharacterDataMgr.SharedInstance.LoadLocalCharacterData();
        JxSkillDataMgr.SharedInstance.LoadLocalData();
        JxUserDataMgr.SharedInstance.LoadLocalData();
        JxPropertyDataMgr.Instance.LoadLocalPropertyData();
        JxUISystem.LoadElfCenterXmlData();
        _field.Add<JxTimerMgr>();

        // The store is released before anything is written to it, so the instance info and player
        // entities below belong to this test's battle.
        JxBattleDataMgr.Release();
        Store.m_currInstanceInfo = new() { m_type = JxInstanceType.E_TYPE_NORMAL, m_isCanCatch = true };
        // The turn count is static and some tests raise it, so it is set outright here.
        JxBattleDataMgr.m_staTurnCount = 2;
        JxBattleDataMgr.SetBattleStarted(true);
        JxBattleDataMgr.SetBattleFinished(false);
        // With seed 0 the first draw below 100 is 60, and hit-chance tests count on getting it.
        // Nothing set up after this point may draw, or their results shift.
        JxGameUtils.CreateGameRandom(0);
        // Both player entities must exist before Recruit looks them up by camp. The player's lower
        // index decides ties in the action order.
        Store.AddAndSortPlayerEntity(JxBattlePlayerEntity.Create(CampType.E_PLAYER, 0, _field, "Player"));
        Store.AddAndSortPlayerEntity(JxBattlePlayerEntity.Create(CampType.E_ENEMY, 1, _field, "Rival"));
        WeatherMgr.Instance.Init();
        WeatherMgr.Instance.SetDafaultWeather(BattleWeatherType.BWNONE);
        JxFieldBufferMgr.Instance.Init();
        Hero = SendOut(Recruit(CampType.E_PLAYER));
        Foe = SendOut(Recruit(CampType.E_ENEMY));
    }

    protected static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;
    protected JxCharacterEntity Hero { get; }
    protected JxCharacterEntity Foe { get; }

    /// <summary>The keys of the messages shown so far.</summary>
    protected List<string> Tips { get; } = [];

    public override void Dispose()
    {
        // The units from Recruit and the projectiles from Strike are children of the field and go
        // with it.
        _field.DestroyNow();
        JxFieldBufferMgr.Instance.BattleEndFieldBufferClose();
        Messenger.Cleanup();
        Localization.Install("", []);
        base.Dispose();
    }

    /// <summary>A made-up move with 10 PP.</summary>
    protected static JxSkillInfo Move(
        SkillId id = SkillId.Tackle,
        JxRBElementType element = JxRBElementType.E_NORMAL,
        ClassType kind = ClassType.E_PHYSICAL,
        params MoveMode[] modes
    )
    {
        // A status move gets power 0 and the other kinds 40. A hit rate of 1 is the full chance,
        // which the target's evasion can still lower.
        var move = new JxSkillInfo
        {
            m_id = (int)id,
            m_elementType = (int)element,
            m_classType = (int)kind,
            m_skillPower = kind == ClassType.E_STATUS ? 0 : 40,
            m_hitRate = 1,
            m_maxPPVal = 10,
            m_currPPVal = 10,
            m_attackPriority = (int)AttackPriority.E_FRONT,
        };
        move.m_modeList.AddRange(modes.Select(mode => (int)mode));
        return move;
    }

    /// <summary>Gives a unit an item whose chance is certain.</summary>
    protected static JxLocalItemEquipEffect Hold(JxCharacterEntity unit, EquipmentType type, params float[] arguments)
    {
        var effect = new JxLocalItemEquipEffect { m_equipmentType = (int)type, m_buffHitRate = 1 };
        effect.m_speParaList.AddRange(arguments);
        unit.SetEquipmentItemInfo(new() { m_id = 1, m_equipEffectInfo = effect });
        return effect;
    }

    protected static void SetWeather(BattleWeatherType weather) =>
        WeatherMgr.Instance.ChangeToWeather(weather, false, -1);

    /// <summary>
    /// Neither the view nor the death check runs, so setting up a low or zero HP does not itself
    /// make the unit faint.
    /// </summary>
    protected static void SetHp(JxCharacterEntity unit, int hp) =>
        unit.SetCurrHp(hp, updateview: false, checkDead: false);

    /// <summary>Lands a projectile whose damage has already been worked out.</summary>
    protected void Strike(
        JxCharacterEntity attacker,
        JxCharacterEntity target,
        float damage,
        JxSkillInfo? move = null,
        Action<JxBullet.Info>? adjust = null
    )
    {
        // Without a move given, a plain normal-element contactless blow is used. Owner and current
        // move are filled in by hand because no action was chosen.
        move ??= Move();
        move.Owner = attacker;
        attacker.SetCurrUseSkillInfo(move);
        var info = new JxBullet.Info
        {
            m_owner = attacker,
            m_targetEntity = target,
            m_orgTargetEntity = target,
            m_bulletSkillInfo = move,
            m_skillId = move.m_id,
            m_elementType = move.m_elementType,
            m_finalDamage = damage,
            m_isHit = true,
            m_isEffectOnly = move.IsStatus,
        };
        // The adjustment comes last and can override any field above, for example to treat a
        // status move as more than a mere effect.
        adjust?.Invoke(info);
        var projectile = new SceneObject("Projectile", _field);
        // The object is inactive before it gets its bullet, and the hit is passed straight to the
        // target, so there is no flight to wait for.
        projectile.SetActive(false);
        var bullet = projectile.Add<JxBullet>();
        bullet.SetInfo(info);
        target.BeHittedProc(bullet);
    }

    /// <summary>Adds a creature to a side's team, off the field.</summary>
    protected JxCharacterEntity Recruit(CampType camp, Action<Card>? adjust = null)
    {
        var card = new Card
        {
            id = _nextId++,
            level = 50,
            hp = FullHp,
            name = "Tester",
        };
        // The card is adjusted before SetProperty reads it, which lets a caller recruit a unit
        // with, say, 0 HP.
        adjust?.Invoke(card);
        var body = new SceneObject("Unit", _field);
        _ = new SceneObject("EffectsRoot", body);
        _ = new SceneObject("BuffEffectsRoot", body);
        var unit = body.Add<JxCommonRangeEntity>();
        // The unit stays inactive until SendOut activates it, so reserves take no part on the
        // field.
        body.SetActive(false);
        unit.m_avatar = unit.m_RealAvatar = new SceneObject("Model", body);
        unit.m_standPos = 1;
        unit.m_playerEntity = Store.GetPlayerEntityByCamp(camp)!;
        // Each recruit gets a wave pool of its own with itself as the only member; SendOut later
        // selects the pool by its unit.
        unit.m_playerEntity.m_wavePoolList.Add(
            new() { m_ownerPlayer = unit.m_playerEntity, m_characterList = { unit } }
        );
        var species = new JxLocalCharacterInfo
        {
            m_name = "Tester",
            m_elementType2 = -1,
            m_petVoice = 1,
        };
        var stats = new JxCharacterAbility
        {
            m_lv = 50,
            m_hp = FullHp,
            m_physicalDmg = 100,
            m_physicalDef = 100,
            m_magicalDmg = 100,
            m_magicalDef = 100,
            m_speed = 100,
        };
        unit.SetProperty(
            new()
            {
                m_cardInfo = card,
                m_localCharacter = species,
                m_ability = stats,
            },
            camp
        );
        return unit;
    }

    /// <summary>Puts a unit on the field without its entry sequence.</summary>
    protected static JxCharacterEntity SendOut(JxCharacterEntity unit)
    {
        var side = unit.m_playerEntity;
        // The pool is selected first because its state is set two lines further down, where a side
        // without a current pool would fail.
        side.SetCurrWavePool(unit);
        side.SetCurrCharacterEntity(unit);
        side.m_currWavePool!.m_state = JxBattleWavesPool.State.E_IN_BATTLE;
        unit.AddToEntityList();
        unit.Object.SetActive(true);
        unit.ChangeToIdleState();
        return unit;
    }

    /// <summary>
    /// Sends the current count along but does not raise it.
    /// </summary>
    protected static void EndTurn() => Messenger.Broadcast(JxMacro.CST_BATTLE_TURN_END, JxBattleDataMgr.m_staTurnCount);

    // Messages then read as their keys, and a key that the game's texts lack still fails the test.
    private static void ShowKeysForTexts()
    {
        var texts = Localization.Parse(BuiltInAssets.Load<byte[]>($"Localization/{JxLocalization.TableName}"));
        // Only keys that contain BATTLE_ stand for themselves; other texts keep their wording.
        // Tips can therefore be compared with keys such as BATTLE_DLG_017.
        Localization.Install(
            "Keys",
            texts.ToDictionary(text => text.Key, text => text.Key.Contains("BATTLE_") ? text.Key : text.Value)
        );
    }
}
