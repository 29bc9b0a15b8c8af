using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Control;

public partial class JxBattleDataMgr
{
    private const string UnscaledBoss = "QZ_Monster_Chapter0_Pirate_Boss";

    private static readonly HashSet<string> ScaledBosses =
    [
        "QZ_Monster_Chapter1_Cyclops_Boss",
        "QZ_Monster_Chapter2_OrcChief_BOSS",
        "QZ_Monster_Chapter3_Anubis_BOSS",
        "QZ_Monster_Chapter4_Ifrit_BOSS",
        "QZ_Monster_Chapter5_Colossus_BOSS",
        "QZ_Monster_Chapter6_Death_BOSS",
        "QZ_Monster_Chapter7_AbyssKing_BOSS",
        "QZ_Monster_EarthCloister_AncientDragon",
        "QZ_Monster_FireCloister_AncientDragon",
        "QZ_Monster_WaterCloister_AncientDragon",
        "QZ_Monster_WindCloister_AncientDragon",
    ];

    private static readonly HashSet<string> FourKings =
    [
        "rbg_npc_northking",
        "rbg_npc_eastking",
        "rbg_npc_southking",
        "rbg_npc_westking",
    ];

    private static JxSkillDataMgr Moves => JxSkillDataMgr.SharedInstance;

    /// <summary>
    /// The turns for which an ended zone battle is paid or charged. Gold is charged for those before the winning one,
    /// even if that was the last; experience is paid for all that were played.
    /// </summary>
    public static int ZoneRounds =>
        CurrType == E_GOLD && SharedInstance.m_battleIsWin ? Math.Max(m_staTurnCount - 2, 0)
        : m_staTurnCount == Battle.v_RoundFinish ? m_staTurnCount
        : m_staTurnCount - 1;

    public static bool IsBossNeedScale(string? characterName) =>
        characterName is not null && ScaledBosses.Contains(characterName);

    [Unused]
    public static bool IsBoss(string? characterName) => IsBossNeedScale(characterName) || characterName == UnscaledBoss;

    public static bool IsFourKing(string? npcModelName) => npcModelName is not null && FourKings.Contains(npcModelName);

    // The camp is that of the unit that would be affected: only enemies are ever protected.
    public static bool IsMythicalPveImmuneSkill(SkillId skillId, CampType campType) =>
        campType == CampType.E_ENEMY && CurrType == E_TYPE_MYTHICAL && Moves.IsSkillNotSupportInGuildWar((int)skillId);

    public static bool IsMythicalPveImmuneBuff(BuffType buffType, CampType campType) =>
        campType == CampType.E_ENEMY && CurrType == E_TYPE_MYTHICAL && Moves.IsBuffNotSupportInGuildWar(buffType);

    public static bool IsGuildPveImmuneSkill(SkillId skillId, CampType campType) =>
        campType == CampType.E_ENEMY
        && CurrType is E_TYPE_GUILD or E_GUILD_BOSS
        && Moves.IsSkillNotSupportInGuildWar((int)skillId);

    public static bool IsGuildPveImmuneBuff(BuffType buffType, CampType campType) =>
        campType == CampType.E_ENEMY
        && CurrType is E_TYPE_GUILD or E_GUILD_BOSS
        && Moves.IsBuffNotSupportInGuildWar(buffType);

    public static bool IsGlodExpBossImmuneSkill(SkillId skillId, CampType campType) =>
        campType == CampType.E_ENEMY
        && CurrType is E_GOLD or E_EXP
        && JxSceneDataMgr
            .SharedInstance.GetLocalGlodExpLimitSkillList()
            .Exists(limit => limit.m_EnemyId == Battle.m_id && limit.m_LimitSkillId == (int)skillId);

    public static bool IsBattleNpcBalanceBuff(BuffType buffType, JxCharacterEntity targetEntity) =>
        targetEntity.m_eCamp == CampType.E_ENEMY
        && CurrType == E_TYPE_NPC
        && targetEntity.m_localEnemyInfo?.m_immuneDebuffIdList.Contains((int)buffType) == true;

    /// <summary>What guards the daily boss that is being fought.</summary>
    public static JxLocalDailyBuff? Ward =>
        CurrType == E_DAY_BOSS
            ? JxLocalDataMgr.Instance.v_LocalDailyBossAllInfo.m_LocalDailyBuff.Find(day => day.m_buffId == Battle.m_id)
            : null;

    /// <summary>Only moves of the day's elements affect the daily boss.</summary>
    public static bool IsDailyBossImmuneSkill(SkillId skillId, CampType campType)
    {
        if (campType != CampType.E_ENEMY || CurrType != E_DAY_BOSS)
            return false;
        if (Ward is not { } today)
        {
            Log.Error($"There is no ward {Battle.m_id} for this boss.");
            return false;
        }
        if (Moves.GetActiveSkillInfo((int)skillId) is { } move)
            return today.Blocks(move);
        Log.Error($"There is no move {(int)skillId} that a ward could block.");
        return false;
    }

    /// <summary>Thaws a unit that uses one of the hottest moves. True when the move is one of them.</summary>
    public static bool RemoveFreezeDebuffByUseSkill(SkillId skillId, JxCharacterEntity entity)
    {
        bool thaws =
            skillId
            is SkillId.FlameWheel
                or SkillId.SacredFire
                or SkillId.FlareBlitz
                or SkillId.Scald
                or SkillId.FusionFlare
                or SkillId.SteamEruption;
        if (thaws)
            entity.RemoveBuffer(BuffType.Freeze);
        return thaws;
    }

    /// <summary>Whether the action before the one under way was a successful use of this move.</summary>
    public static bool IsLastTurnUsedSkillIdSucc(SkillId skillId, JxCharacterEntity entity) =>
        entity.m_historySkillList is [.., { IsFaild: false } previous, _] && previous.UseSkillId == (int)skillId;
}
