/*
 * Gives battle code its own records to change in place of the shared profile rows. The three
 * CopyTo overloads, chosen by the type of the source, write field by field into an object that the
 * caller has made and return it as its own type, which is how JxSkillInfo.Create gets a
 * JxSkillInfo back. Nested projectile and status rows are left to the caller, who decides whether
 * to share them, as Create does, or to clone them, as SkillRealClone does. A field that isn't
 * named here keeps the value it has in the new object, so a new profile field needs a line of its
 * own.
 */
namespace Fernreach.Client.Battle.Profiles;

/// <summary>Reads and copies the rows of a battle profile, which all units share and a battle must not change.</summary>
public static class ProfileRows
{
    extension(JxCharacterProfBuffInfo status)
    {
        // The row stores a plain number. The cast doesn't check it, so a number without a name in
        // BuffType passes through instead of throwing.
        public BuffType Type => (BuffType)status.m_buffType;
    }

    /// <summary>Copies what every copy of a status row needs. Its effect rows stay shared.</summary>
    public static T CopyTo<T>(this JxCharacterProfBuffInfo source, T copy)
        where T : JxCharacterProfBuffInfo
    {
        // m_maxDurationTurn and m_isAutoClearAfterBattle, which SetLifetime writes, are not taken
        // over, so the copy keeps its own values for them.
        copy.m_id = source.m_id;
        copy.m_buffType = source.m_buffType;
        copy.m_buffValue = source.m_buffValue;
        copy.m_delay = source.m_delay;
        copy.m_rate = source.m_rate;
        copy.m_durationTurn = source.m_durationTurn;
        copy.m_isPhysical = source.m_isPhysical;
        copy.m_effectStart = source.m_effectStart;
        copy.m_effectOut = source.m_effectOut;
        copy.m_targetType = source.m_targetType;
        copy.m_addType = source.m_addType;
        copy.m_hitRate = source.m_hitRate;
        copy.m_isPassive = source.m_isPassive;
        copy.m_buffProperty = source.m_buffProperty;
        copy.m_specialArgs = source.m_specialArgs;
        copy.m_skillId = source.m_skillId;
        // Appends, so the copy should arrive with an empty list, or its earlier effects stay in
        // front. The list is the copy's own, but the effects in it are the source's objects.
        copy.m_effectInList.AddRange(source.m_effectInList);
        return copy;
    }

    /// <summary>Copies how a projectile looks, flies and strikes, without its move, statuses and per-model offsets.</summary>
    public static T CopyTo<T>(this JxCharacterProfBulletInfo source, T copy)
        where T : JxCharacterProfBulletInfo
    {
        // The statuses that the projectile carries aren't taken, so a copy made by this alone
        // gives none to those it hits.
        copy.m_speed = source.m_speed;
        copy.m_damage = source.m_damage;
        copy.m_hitRate = source.m_hitRate;
        copy.m_buffHitRate = source.m_buffHitRate;
        copy.m_offsetPos = source.m_offsetPos;
        copy.m_isPhysical = source.m_isPhysical;
        copy.m_isHitFoot = source.m_isHitFoot;
        copy.m_hitEffPath = source.m_hitEffPath;
        copy.m_hitEffNeedFlip = source.m_hitEffNeedFlip;
        copy.m_hitEffOffset = source.m_hitEffOffset;
        copy.m_hitEffDelayDestroy = source.m_hitEffDelayDestroy;
        copy.m_colliderSize = source.m_colliderSize;
        copy.m_delay = source.m_delay;
        copy.m_generateTime = source.m_generateTime;
        copy.m_isEffectOnly = source.m_isEffectOnly;
        copy.m_isParabolaMove = source.m_isParabolaMove;
        copy.m_elementType = source.m_elementType;
        copy.m_prefabPath = source.m_prefabPath;
        copy.m_prefabFlipType = source.m_prefabFlipType;
        copy.m_prefabOffsetX = source.m_prefabOffsetX;
        copy.m_prefabDelayDestroy = source.m_prefabDelayDestroy;
        copy.m_isGenAtTarget = source.m_isGenAtTarget;
        copy.m_hitDelay = source.m_hitDelay;
        copy.m_isLookAtTarget = source.m_isLookAtTarget;
        copy.m_criticalRate = source.m_criticalRate;
        copy.m_ingoreDodgeChance = source.m_ingoreDodgeChance;
        copy.m_hitSoundInfo = source.m_hitSoundInfo;
        copy.m_isShake = source.m_isShake;
        copy.m_shakeDelay = source.m_shakeDelay;
        copy.m_shakeTime = source.m_shakeTime;
        copy.m_shakePos = source.m_shakePos;
        return copy;
    }

    /// <summary>Copies a move's row without its projectile and status rows.</summary>
    public static T CopyTo<T>(this JxCharacterProfSkillInfo source, T copy)
        where T : JxCharacterProfSkillInfo
    {
        // Overwrites what the copy held in these fields. A caller that wants a different value
        // must set it afterwards, as SkillRealClone does when it sets the priority to 0.
        copy.m_id = source.m_id;
        copy.m_name = source.m_name;
        copy.m_eSkillType = source.m_eSkillType;
        copy.m_eEffectType = source.m_eEffectType;
        copy.m_eAttackType = source.m_eAttackType;
        copy.m_damagePercent = source.m_damagePercent;
        copy.m_extraDamage = source.m_extraDamage;
        copy.m_healing = source.m_healing;
        copy.m_furyPercent = source.m_furyPercent;
        copy.m_targetOffset = source.m_targetOffset;
        copy.m_csCharacterIndex = source.m_csCharacterIndex;
        copy.m_trigRate = source.m_trigRate;
        copy.m_maxBuffTarget = source.m_maxBuffTarget;
        copy.m_prefabName = source.m_prefabName;
        copy.m_attackPriority = source.m_attackPriority;
        copy.m_qteAnim = source.m_qteAnim;
        copy.m_elementType = source.m_elementType;
        copy.m_classType = source.m_classType;
        copy.m_skillType = source.m_skillType;
        copy.m_blackTime = source.m_blackTime;
        copy.m_blackDelay = source.m_blackDelay;
        copy.m_skillCameraType = source.m_skillCameraType;
        copy.m_isPhysicalAtk = source.m_isPhysicalAtk;
        copy.m_useLifeToBuff = source.m_useLifeToBuff;
        copy.m_preActionSoundInfo = source.m_preActionSoundInfo;
        copy.m_inActionSoundInfo = source.m_inActionSoundInfo;
        copy.m_cskillIllustrationInfo = source.m_cskillIllustrationInfo;
        // This is the limit, not what is left. The remaining PP belongs to JxSkillInfo, so Create
        // and SkillRealClone set it themselves, and a copy of a half-used move starts full.
        copy.m_maxPPVal = source.m_maxPPVal;
        copy.m_animName = source.m_animName;
        copy.m_preAnimName = source.m_preAnimName;
        // Takes the power as it stands now. TargetAffectSkill changes it on the record for each
        // target, so a copy made after that call carries the adjusted power.
        copy.m_skillPower = source.m_skillPower;
        copy.m_hitRate = source.m_hitRate;
        copy.m_skillPriority = source.m_skillPriority;
        copy.m_scaleCoefficient = source.m_scaleCoefficient;
        copy.m_effectInfoList.AddRange(source.m_effectInfoList);
        // The copy gets lists of its own, so clearing or refilling its modes, as SetDataInfo does,
        // leaves the source's modes alone. As these calls append, copying twice into one object
        // would list each mode twice and could leave the arguments out of step with what
        // ModeArgument expects.
        copy.m_modeList.AddRange(source.m_modeList);
        copy.m_modeArgsList.AddRange(source.m_modeArgsList);
        return copy;
    }
}

/// <summary>An effect row as the battle holds it.</summary>
public class JxEffectInfo : JxCharacterProfEffectInfo;
