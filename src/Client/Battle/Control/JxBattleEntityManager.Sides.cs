/*
 * Builds the two sides of a battle and puts their waves on the field. CreateSides turns the
 * battle's enemy data into wave infos, creates a player entity for each camp and then fills the
 * pools of both. The wave infos must be in m_waveInfoList before the enemy's pools are made,
 * because CreateEnemyPoolList reads them from there. Later, ShowWavePool marks one pool as
 * fighting and lets its units appear; the wave check and the switch routine both bring in
 * creatures through it.
 */
using static Fernreach.Client.Battle.Control.JxBattleWaveInfo;
using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Control;

public partial class JxBattleEntityManager
{
    public static List<JxCharacterEntity> GetHeroesList() => Store.GetHeroesList();

    public static int GetLeftEntityAmountByCamp(CampType camp) => Store.GetLeftEntityListByCamp(camp).Count;

    /// <summary>
    /// Null means that the camp has nobody left to send. CheckIfWaveEnd decides victory and defeat
    /// by it, and ForceToChangeRB decides whether a driven unit can be replaced.
    /// </summary>
    public static JxBattleWavesPool? FindUsableWavePool(CampType camp) =>
        Store.FindUsableWavePool(Store.GetWavesPoolListByCamp(camp));

    public static JxBattleWavesPool? FindUsableAllelopathyWavePool(
        CampType camp,
        JxCharacterEntity? opponentEntity,
        JxBattleWavesPool? currSelfPool
    ) => Store.FindUsableAllelopathyWavePool(Store.GetWavesPoolListByCamp(camp), opponentEntity, currSelfPool);

    private void CreateSides()
    {
        m_waveInfoList.AddRange(IsPvpType() ? CreateWaveInfosForPvp(Battle.m_enemyList) : CreateEnemyWaveInfos());
        NumberEnemies(m_waveInfoList);
        var enemy = JxBattlePlayerEntity.Create(
            CampType.E_ENEMY,
            Battle.m_opponentStandPos,
            m_characterLayer,
            Battle.m_targetName
        );
        // A normal battle gets no opponent avatar even when a name is given. An NPC's avatar is
        // created with isPlayer false, another opponent's with true.
        if (Battle.m_type != E_TYPE_NORMAL && !string.IsNullOrEmpty(Battle.m_targetAvatarName))
            enemy.CreateAvatar(
                Battle.m_targetAvatarName,
                new(9, 0, -1),
                new(0, 90, 0),
                isPlayer: Battle.m_type != E_TYPE_NPC
            );
        Store.AddAndSortPlayerEntity(enemy);

        var player = JxPlayer.sharedInstance;
        var hero = JxBattlePlayerEntity.Create(
            CampType.E_PLAYER,
            Battle.m_playerStandPos,
            m_characterLayer,
            player.GetName()
        );
        Store.AddAndSortPlayerEntity(hero);
        if (!string.IsNullOrEmpty(player.m_avatarName))
            hero.CreateAvatar(player.m_avatarName, new(-9, 0, 1), new(0, -90, 0), isPlayer: true);

        // By battle index, so that networked clients make their units in the same order.
        foreach (var side in Store.GetPlayerEntityList())
        {
            // With only these two entities in the store, whatever is not the hero is the enemy.
            if (side == hero)
                CreateHeroes(hero);
            else
                CreateEnemyPoolList(enemy);
        }
    }

    /// <summary>Another player's creatures fight with their own stats and HP.</summary>
    private static IEnumerable<JxBattleWaveInfo> CreateWaveInfosForPvp(List<Card> cards) => WaveEach(cards, []);

    /// <summary>
    /// Enemies listed for the battle itself win over the level's waves, which are used only when
    /// both lists are empty. The first way gives one creature to each wave, the second as many as
    /// the wave lists. Level waves pass Of an index from 1, card waves one from 0.
    /// </summary>
    private static IEnumerable<JxBattleWaveInfo> CreateEnemyWaveInfos()
    {
        if (Battle.m_enemyList.Count > 0 || Battle.m_localEnemyInfoList.Count > 0)
            return WaveEach(
                Battle.m_enemyList,
                Battle.m_type is E_TYPE_NORMAL or E_TYPE_NPC or E_TYPE_GUILD ? Battle.m_localEnemyInfoList : []
            );
        return Battle.m_localLevelInfo.m_waveList.Select(
            (wave, i) => Of(i + 1, wave.m_enemyList.Select(DescribeEntry))
        );
    }

    /// <summary>
    /// Rows are matched to cards by position, and the cards set the number of waves. With three
    /// cards and one row, card 0 gets the row and cards 1 and 2 get the default value instead of an
    /// exception.
    /// </summary>
    private static IEnumerable<JxBattleWaveInfo> WaveEach(List<Card> enemies, List<JxLocalEnemyInfo> rows) =>
        enemies.Select(
            (card, i) => Of(i, Property.Describe(card, Battle.m_opponentStandPos, rows.ElementAtOrDefault(i)))
        );

    private static Property DescribeEntry(JxLocalWaveInfo.EnemyInfo entry) =>
        Property.Describe(JxCharacterDataMgr.CreateCardInfo(entry), entry.m_pos, entry.m_localEnemyInfo);

    /// <summary>
    /// The shown name falls back from the target's name to the NPC's, and then to an empty string
    /// when there is no NPC info.
    /// </summary>
    private void CreateEnemyPoolList(JxBattlePlayerEntity side) =>
        side.CreatePools(
            m_waveInfoList,
            m_characterLayer,
            string.IsNullOrEmpty(Battle.m_targetName) ? Battle.m_npcInfo?.m_name ?? "" : Battle.m_targetName
        );

    private void CreateHeroWavePool(List<JxBattleWaveInfo> waves, JxBattlePlayerEntity side) =>
        side.CreatePools(waves, m_characterLayer, side.m_playerName);

    private void CreateHeroes(JxBattlePlayerEntity side)
    {
        // A trainer's level cap lowers the cards of the battle; the result screen compares with the real ones.
        if (Battle.m_type == E_TYPE_NPC)
            JxTeamsData.SharedInstance.SetOldTeamCardList(TeamType.E_TYPE_PVE);
        else
            JxTeamsData.SharedInstance.SetOldTeamCardList(TeamType.E_MAX, Battle.m_playerCardList);
        // Each card becomes a wave of its own, so a hero pool holds a single creature and picking
        // its Lead picks the whole pool.
        CreateHeroWavePool(
            [.. Battle.m_playerCardList.Select((card, i) => Of(i, Property.Describe(card, Battle.m_playerStandPos)))],
            side
        );
    }

    /// <summary>
    /// The camp is judged by the pool's Lead alone, so a pool must not mix units of both camps. The
    /// state is set before the units appear.
    /// </summary>
    private static void ShowWavePool(JxBattleWavesPool pool)
    {
        pool.SetCurrWavePool();
        pool.m_state = JxBattleWavesPool.State.E_IN_BATTLE;
        if (IsPlayers(pool.Lead))
            ShowWaveHero(pool);
        else
            ShowWaveEnemy(pool);
    }

    private static void ShowWaveEnemy(JxBattleWavesPool pool)
    {
        // On the other client these are the heroes, whose entry effects must meet the same field.
        if (Store.IsRealPvp())
            m_enemyEntityList.Clear();
        // Outside networked battles the enemy list is not cleared here, so units still in it stay
        // beside the newcomers.
        foreach (var unit in pool.m_characterList)
        {
            if (Battle.m_type == E_TYPE_NORMAL)
                unit.DoFieldAppear();
            else
                unit.DoAppear();
            unit.m_playerEntity.AddEntity(unit);
        }
    }

    private static void ShowWaveHero(JxBattleWavesPool pool)
    {
        // The old heroes leave the list before the first entry effect runs. The messages go out
        // only after the unit has been added to its player entity.
        m_heroEntityList.Clear();
        foreach (var unit in pool.m_characterList)
        {
            unit.DoAppear();
            unit.m_playerEntity.AddEntity(unit);
            Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, unit);
            Messenger.Broadcast(
                JxMacro.CST_BATTLE_UPDATE_RB_SLOT_STATE,
                unit.m_cardInfo.id,
                JxUICharacterBattleSlot.State.E_BATTLE
            );
        }
    }

    /// <summary>
    /// The entity must belong to a pool: a null result would fail in ShowWavePool.
    /// </summary>
    private static void ShowWaveByEntity(JxCharacterEntity entity) =>
        ShowWavePool(Store.FindWavelPoolByEntity(entity)!);

    /// <summary>
    /// Hides or, with hide false, shows again the fighting units that are not in the selection. The
    /// selected ones are left as they are.
    /// </summary>
    private static void HideEntities(List<JxCharacterEntity> selected, bool hide)
    {
        foreach (var unit in Store.GetFightingEntityList().Except(selected))
            unit.Hide(hide);
    }

    private static void UpdateWavePoolState(JxCharacterEntity unit) => Store.UpdateWavePoolState(unit);
}
