/*
 * Finds the wave pool that a side has on the field or can send in next, and starts the switches
 * that moves cause. The choices rest on IsUsable and on the order of a side's pool list, and the
 * pool's Lead is the unit sent in. No switch is carried out here:
 * OpenCharacterChangeWindowByBatonPass and AutoChangeCharacterBySkill end in a broadcast or in a
 * window that calls back. A side that is not found yields null or an empty list.
 */
namespace Fernreach.Client.Battle.Control;

public partial class JxBattleDataMgr
{
    public JxBattleWavesPool? GetCurrWavePoolByCamp(CampType camp) => GetPlayerEntityByCamp(camp)?.m_currWavePool;

    [Unused]
    public List<JxBattleWavesPool?> GetCurrWavePoolsWithoutSelf(int selfBattleIndex) =>
        [.. SidesOtherThan(selfBattleIndex).Select(side => side.m_currWavePool)];

    /// <summary>
    /// Matches the side's own m_campType and takes the first hit, whereas GetCurrWavePoolByCamp
    /// goes by m_SelfBattleIndex. The list is the side's own, so changes to it change the side.
    /// </summary>
    public List<JxBattleWavesPool> GetWavesPoolListByCamp(CampType camp) =>
        m_playerEntityList.Find(side => side.m_campType == camp)?.m_wavePoolList ?? [];

    public JxBattleWavesPool? FindWavelPoolByEntity(JxCharacterEntity unit) =>
        unit.m_playerEntity.GetWavePoolByEntity(unit);

    /// <summary>
    /// The first usable pool wins, so the order of the list is the order in which pools are sent
    /// in.
    /// </summary>
    public JxBattleWavesPool? FindUsableWavePool(List<JxBattleWavesPool> pools) => pools.Find(pool => pool.IsUsable);

    public JxBattleWavesPool? FindUsableWavePool(int battleIndex) => FindUsableWavePool(PoolsOf(battleIndex));

    /// <summary>
    /// Searches from the end of the list, so this is the unit that FindUsableWavePool would reach
    /// last.
    /// </summary>
    public JxCharacterEntity? GetTheLastUsableEnttiy(int battleIndex) =>
        PoolsOf(battleIndex).FindLast(pool => pool.IsUsable)?.Lead;

    /// <summary>
    /// Gives at most one pool for each other side, a partner's included; OfType drops the nulls of
    /// sides with no usable pool.
    /// </summary>
    public List<JxBattleWavesPool> FindUsableWavePoolsWithoutSelf(JxCharacterEntity unit) =>
        [
            .. SidesOtherThan(unit.m_playerEntity.m_battleIndex)
                .Select(side => FindUsableWavePool(side.m_wavePoolList))
                .OfType<JxBattleWavesPool>(),
        ];

    [Unused]
    public JxBattleWavesPool? FindUsableAllelopathyWavePool(
        int battleIndex,
        JxCharacterEntity? opponentEntity,
        JxBattleWavesPool? currSelfPool
    ) => FindUsableAllelopathyWavePool(PoolsOf(battleIndex), opponentEntity, currSelfPool);

    /// <summary>The pool to face an opponent with: one with the advantage, and the current one sooner than another.</summary>
    public JxBattleWavesPool? FindUsableAllelopathyWavePool(
        List<JxBattleWavesPool> pools,
        JxCharacterEntity? opponentEntity,
        JxBattleWavesPool? currSelfPool
    )
    {
        // The current pool is not asked for IsUsable, neither here nor as the fallback below.
        // Without an opponent no pool has an advantage, so the result is the current pool or, if
        // there is none, the first usable one.
        if (IsAllelopathy(currSelfPool?.Lead, opponentEntity))
            return currSelfPool;
        return pools.Find(pool => pool.IsUsable && IsAllelopathy(pool.Lead, opponentEntity))
            ?? currSelfPool
            ?? FindUsableWavePool(pools);
    }

    /// <summary>Whether a unit has a damaging move that is strong against the opponent.</summary>
    public static bool IsAllelopathy(JxCharacterEntity? src, JxCharacterEntity? opponentEntity) =>
        src is not null
        && opponentEntity is not null
        && src.m_activeSkillInfoList.Exists(skill =>
            !skill.IsStatus
            && JxRBElementCntx.GetElementFactor(
                skill.Element,
                opponentEntity.GetElement1(),
                opponentEntity.GetElement2(),
                opponentEntity,
                null,
                null
            ) > 1
        );

    /// <summary>Lets a revived unit be sent in again.</summary>
    public void UpdateWavePoolState(JxCharacterEntity unit)
    {
        // Only E_ALL_DEAD is reset. A pool in another state keeps it, and a unit still at 0 HP
        // changes nothing.
        if (unit.GetCurrHp() > 0 && FindWavelPoolByEntity(unit) is { m_state: JxBattleWavesPool.State.E_ALL_DEAD } pool)
            pool.m_state = JxBattleWavesPool.State.E_IDLE;
    }

    /// <summary>Starts the switch of a move that hands the user's boosts on. False when there will be none.</summary>
    public bool OpenCharacterChangeWindowByBatonPass(JxCharacterEntity batonPassEntity)
    {
        if (IsRealPvp())
        {
            JxPopupWindow.ShowText("REAL_PVP_CANT_USE_SKILL");
            return false;
        }
        batonPassEntity.Tip("BATTLE_DLG_003", batonPassEntity.GetCurrUseSkillInfo()?.m_name ?? "");
        // Checked even when the player is going to choose, so that a window which cannot be closed
        // never opens without a usable pool.
        if (FindUsableWavePool(batonPassEntity.m_playerEntity.m_battleIndex) is not { } next)
        {
            BattleTips.Show("BATTLE_DLG_048");
            return false;
        }
        if (batonPassEntity.m_eCamp == CampType.E_PLAYER && !m_staIsAutoPlay)
        {
            // With no cancel action the window cannot be closed: the turn waits for its answer.
            JxUICharacterChangeWindow.Create(
                null,
                GetHeroesList(),
                ChangeRBByBatonPass,
                null,
                GetCharacterListByCamp(CampType.E_ENEMY).FirstOrDefault(),
                batonPassEntity
            );
        }
        else
            ChangeRBByBatonPass(null, next.Lead, batonPassEntity);
        // True means that the switch was requested or the window opened, not that the new unit is
        // already on the field.
        return true;
    }

    /// <summary>
    /// Serves both as the window's callback and as the direct call for automatic switches. The
    /// leaving unit is batonPassEntity; srcEntity is not read. The last flag is true here and false
    /// in AutoChangeCharacterBySkill, which sends the same message.
    /// </summary>
    public void ChangeRBByBatonPass(
        JxCharacterEntity? srcEntity,
        JxCharacterEntity replaceEntity,
        JxCharacterEntity? batonPassEntity
    ) => Messenger.Broadcast(JxMacro.BATTLE_PRE_CHANGE_CHARACTER, batonPassEntity, replaceEntity, false, true);

    /// <summary>Starts the switch that follows a hit-and-run move. False when there is nobody to switch to, or to flee from.</summary>
    public static bool AutoChangeCharacterBySkill(CampType changeCamp, JxCharacterEntity orgEntity)
    {
        if (SharedInstance.GetLeftEntityListByCamp(orgEntity.OppositeCamp).Count == 0)
            return false;
        int left = SharedInstance.GetLeftEntityListByCamp(changeCamp).Count;
        // The count takes in the user while it has HP, so 2 means that one other unit is left.
        if (left < 2 || SharedInstance.FindUsableWavePool(orgEntity.m_playerEntity.m_battleIndex) is not { } next)
            return false;
        // With 2 left there is nothing to choose, so the switch starts at once, as it does for
        // enemies and in auto play. With 3 or more the player gets the window.
        if (changeCamp == CampType.E_ENEMY || left == 2 || m_staIsAutoPlay)
            Messenger.Broadcast(JxMacro.BATTLE_PRE_CHANGE_CHARACTER, orgEntity, next.Lead, false, false);
        else
            Messenger.Broadcast(JxMacro.BATTLE_FORCE_OPEN_CHARACTER_CHANGE_WINDOW, orgEntity);
        return true;
    }

    private List<JxBattleWavesPool> PoolsOf(int battleIndex) =>
        GetPlayerEntityByBattleIndex(battleIndex)?.m_wavePoolList ?? [];
}
