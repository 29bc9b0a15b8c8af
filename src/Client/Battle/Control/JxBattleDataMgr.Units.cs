/*
 * Tells who is on the field, who can still fight and who opposes whom, and passes messages to a
 * camp's units. The queries draw on three sources: a side's m_currEntityList, the units of its
 * current wave pool, and the units of its whole pool list, bench included. Those that take a
 * battle index build on CurrentUnitsOf, PartnerOf, SidesOtherThan and OpponentsOf; those that take
 * a camp need it resolved to one side first. A side that is not found counts as having no units.
 */
namespace Fernreach.Client.Battle.Control;

public partial class JxBattleDataMgr
{
    /// <summary>The side's own list of its units on the field.</summary>
    public List<JxCharacterEntity> GetCharacterListByCamp(CampType camp) =>
        GetPlayerEntityByCamp(camp)?.m_currEntityList ?? [];

    /// <summary>
    /// A new list that the caller may change. Fainted units stay in it for as long as their side
    /// lists them.
    /// </summary>
    public List<JxCharacterEntity> GetFightingEntityList() =>
        [.. m_playerEntityList.SelectMany(side => side.m_currEntityList)];

    /// <summary>The camp's whole team, benched and fainted units included.</summary>
    public List<JxCharacterEntity> GetInBattleEntityList(CampType camp) => [.. GetPlayerEntityByCamp(camp)?.Team ?? []];

    public List<JxCharacterEntity> GetHeroesList() => GetInBattleEntityList(CampType.E_PLAYER);

    public List<JxCharacterEntity> GetEnemyList() => GetInBattleEntityList(CampType.E_ENEMY);

    [Unused]
    public List<JxCharacterEntity> GetDeadOurList(int battleIndex) =>
        CurrentUnitsOf(battleIndex).FindAll(unit => unit.IsDead());

    /// <summary>
    /// Reads the current wave pool, not m_currEntityList, and leaves out the fainted.
    /// </summary>
    public List<JxCharacterEntity> GetFightingOurList(int battleIndex) =>
        CurrentUnitsOf(battleIndex).FindAll(unit => !unit.IsDead());

    [Unused]
    public List<JxCharacterEntity> GetFightingOurSideEntityList(int battleIndex, bool addTeammate = true)
    {
        var units = GetFightingOurList(battleIndex);
        // The partner's units are added only while the side itself has a unit standing; otherwise
        // the list stays empty.
        if (addTeammate && units.Count > 0 && PartnerOf(battleIndex) is { } partner)
            units.AddRange(GetFightingOurList(partner.m_battleIndex));
        return units;
    }

    /// <summary>
    /// With addTeammate the partner's units are returned among the others. If 0 and 2 are partners
    /// among sides 0 to 3, index 0 gets the units of 1 and 3, or with the flag those of 1, 2 and 3.
    /// </summary>
    public List<JxCharacterEntity> GetFightingEnemyList(int selfBattleIndex, bool addTeammate = false) =>
        [
            .. (addTeammate ? SidesOtherThan(selfBattleIndex) : OpponentsOf(selfBattleIndex)).SelectMany(side =>
                GetFightingOurList(side.m_battleIndex)
            ),
        ];

    /// <summary>In a networked battle, a unit that is about to come in already counts as an opponent.</summary>
    public List<JxCharacterEntity> GetCurrRealPvpEnemyList(int selfBattleIndex) =>
        [
            .. GetFightingEnemyList(selfBattleIndex)
                .Union(
                    OpponentsOf(selfBattleIndex)
                        .Select(side => side.m_changeCharacterEntity ?? side.m_currCharacterEntity)
                        .OfType<JxCharacterEntity>()
                ),
        ];

    /// <summary>The opponents on the field or, when all have fainted, those that come next.</summary>
    public static List<JxCharacterEntity> GetCurrOpponentEntityList(JxCharacterEntity owner)
    {
        var store = SharedInstance;
        int battleIndex = owner.m_playerEntity.m_battleIndex;
        // A networked battle returns here, so it does not use the fallback to benched units below.
        if (store.IsRealPvp())
            return store.GetCurrRealPvpEnemyList(battleIndex);
        var opponents = store.GetFightingEnemyList(battleIndex);
        return opponents.Count > 0
            ? opponents
            : [.. store.FindUsableWavePoolsWithoutSelf(owner).SelectMany(pool => pool.m_characterList)];
    }

    /// <summary>
    /// Pass a unit to ask whether somebody other than it has the ability; with null nobody is left
    /// out. Fainted units are filtered here because GetEntityListByCharacteristic keeps them.
    /// </summary>
    public bool IsCurrExistCharacteristic(Characteristic ability, JxCharacterEntity? withoutThisEntity = null) =>
        GetEntityListByCharacteristic(ability).Exists(unit => unit != withoutThisEntity && !unit.IsDead());

    /// <summary>
    /// If several opponents have the ability, the one from the side with the lowest battle index is
    /// returned, as sides are kept sorted by it.
    /// </summary>
    public JxCharacterEntity? GetCurrOpponentByCharacteristic(Characteristic ability, int battleIndex) =>
        GetFightingEnemyList(battleIndex).Find(unit => unit.GetCharacteristicId() == ability);

    public bool IsCurrOpponentExistCharacteristic(Characteristic ability, int battleIndex) =>
        GetCurrOpponentByCharacteristic(ability, battleIndex) is not null;

    [Unused]
    public bool IsOurSideExistCharacteristc(Characteristic ability, int battleIndex) =>
        GetFightingOurSideEntityList(battleIndex).Exists(unit => unit.GetCharacteristicId() == ability);

    public List<JxCharacterEntity> GetEntityListByCharacteristic(Characteristic ability) =>
        GetFightingEntityList().FindAll(unit => unit.GetCharacteristicId() == ability);

    public bool IsExistInvalidOppEqupment(int battleIndex) =>
        GetFightingEnemyList(battleIndex).Exists(unit => unit.IsExistInvalidEqItem());

    /// <summary>Somebody on the field holds an item that cancels the weather.</summary>
    public bool IsCurrFieldExistInvalidEquipment() =>
        GetFightingEntityList()
            .Exists(unit => !unit.IsDead() && unit.GetEquipmentType() == EquipmentType.E_ADD_DEF_SDEF_INVALID_WEATHER);

    /// <summary>
    /// Left means having HP above 0, whether on the field or on the bench.
    /// </summary>
    public List<JxCharacterEntity> GetLeftEntityListByWavePool(List<JxBattleWavesPool> pools) =>
        [.. pools.SelectMany(pool => pool.m_characterList).Where(unit => unit.GetCurrHp() > 0)];

    public List<JxCharacterEntity> GetLeftEntityListByCamp(CampType camp) =>
        GetLeftEntityListByWavePool(GetWavesPoolListByCamp(camp));

    /// <summary>
    /// Covers the unit's own side, not a partner's; GetLeftEntityListBySide adds that one.
    /// </summary>
    public List<JxCharacterEntity> GetLeftEntityListByCamp(JxCharacterEntity unit) =>
        GetLeftEntityListByCamp(unit.m_playerEntity);

    public List<JxCharacterEntity> GetLeftEntityListByCamp(JxBattlePlayerEntity? side) =>
        GetLeftEntityListByWavePool(side?.m_wavePoolList ?? []);

    /// <summary>
    /// Without a partner the second call gets null and adds nothing.
    /// </summary>
    public List<JxCharacterEntity> GetLeftEntityListBySide(JxCharacterEntity? unit) =>
        unit is null
            ? []
            :
            [
                .. GetLeftEntityListByCamp(unit),
                .. GetLeftEntityListByCamp(unit.m_playerEntity.m_teamMatePlayerEntity),
            ];

    public List<JxCharacterEntity> GetLeftEntityListByCampNoExcp(JxCharacterEntity unit) =>
        GetLeftEntityListByCamp(unit).FindAll(left => left.HaveExceptionBuffer() is null);

    public void BrocastMsgToHeroes(int sender, JxBattleMsgID msgId, object? userData = null) =>
        Tell(CampType.E_PLAYER, sender, msgId, userData);

    public void BrocastMsgToEnemies(int sender, JxBattleMsgID msgId, object? userData = null) =>
        Tell(CampType.E_ENEMY, sender, msgId, userData);

    public void BrocastMsgToAllEntities(int sender, JxBattleMsgID msgId, object? userData = null)
    {
        BrocastMsgToHeroes(sender, msgId, userData);
        BrocastMsgToEnemies(sender, msgId, userData);
    }

    /// <summary>
    /// Also true when the side has no units on the field.
    /// </summary>
    public bool AllHeroAreIdle() => GetCharacterListByCamp(CampType.E_PLAYER).TrueForAll(IsAtRest);

    public bool AllEnemyAreIdle() => GetCharacterListByCamp(CampType.E_ENEMY).TrueForAll(IsAtRest);

    [Unused]
    public bool AllPlayerAreIdleOrDead() => m_playerEntityList.TrueForAll(side => side.IsIdleOrDead());

    /// <summary>
    /// A unit that is preparing to attack counts as being at rest. IsFieldSettled relies on this,
    /// so another state added here would let networked rounds move on while units are in it.
    /// </summary>
    public static bool IsAtRest(JxCharacterEntity unit) =>
        unit.m_battleState is JxEntityBattleState.E_IDLE or JxEntityBattleState.E_PREPARE_TO_ATTACK;

    private void Tell(CampType camp, int sender, JxBattleMsgID msgId, object? userData)
    {
        // Loops over a copy because the list is the side's own: a message handler that changed it
        // during the loop would make the loop throw.
        foreach (var unit in GetCharacterListByCamp(camp).ToArray())
            EntityMessageManager.SendMsg(sender, unit.GetId(), (int)msgId, userData);
    }

    /// <summary>
    /// Hands out the pool's own list; the callers filter it with FindAll and so return new ones.
    /// </summary>
    private List<JxCharacterEntity> CurrentUnitsOf(int battleIndex) =>
        GetPlayerEntityByBattleIndex(battleIndex)?.m_currWavePool?.m_characterList ?? [];

    /// <summary>
    /// Null both for an unknown index and for a side without a partner.
    /// </summary>
    private JxBattlePlayerEntity? PartnerOf(int battleIndex) =>
        GetPlayerEntityByBattleIndex(battleIndex)?.m_teamMatePlayerEntity;

    /// <summary>
    /// Evaluated as it is enumerated, so the list of sides must not change before the caller has
    /// gone through it.
    /// </summary>
    private IEnumerable<JxBattlePlayerEntity> SidesOtherThan(int battleIndex) =>
        m_playerEntityList.Where(side => side.m_battleIndex != battleIndex);

    /// <summary>
    /// Without a partner the comparison is with null, so no side is dropped and the result equals
    /// SidesOtherThan.
    /// </summary>
    private IEnumerable<JxBattlePlayerEntity> OpponentsOf(int battleIndex) =>
        SidesOtherThan(battleIndex).Where(side => side != PartnerOf(battleIndex));
}
