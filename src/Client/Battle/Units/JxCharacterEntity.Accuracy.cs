namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    /// <summary>The percentage with which a one-hit knock-out lands between equals; each level of lead adds one.</summary>
    private const int KnockOutBaseChance = 30;

    /// <summary>The statuses that take a unit out of reach, in the order in which they decide.</summary>
    private static readonly BuffType[] OutOfReachStatuses =
    [
        BuffType.Fly,
        BuffType.Dig,
        BuffType.Dive,
        BuffType.ShadowForce,
    ];

    /// <summary>Decides, at launch, whether a projectile will land on this unit. It may double the projectile's power.</summary>
    public bool GetBulletCanHitMe(JxBullet.Info info)
    {
        if (IsDead())
            return false;
        var (attacker, move) = (info.m_owner, info.m_bulletSkillInfo);
        var isKnockOut = move.Has(MoveMode.E_ONE_HIT_KILL);
        var isAway = SkillAgainstFiledBuffer(move.Id, out var isReached, out var hitsTwiceAsHard);
        var chance = ChanceToBeHit(info);
        if (isKnockOut && attacker.m_lv >= m_lv)
            return (!isAway || isReached)
                && JxGameUtils.ProbabilityHappend((attacker.m_lv - m_lv + KnockOutBaseChance) * 0.01f);

        // The draw is made even when a later rule settles the matter.
        var isHit =
            (!isKnockOut && JxGameUtils.ProbabilityHappend(chance))
            || JxGameEntityUtils.HandleNoPropertySkill(move.Id)
            || move.Has(MoveMode.E_MUST_HIT);
        if (isAway)
            isHit = isReached;
        if (hitsTwiceAsHard)
            info.m_skillPower *= 2;
        isHit |=
            FindBuffer(BuffType.MindReader)?.m_creator == attacker
            || (move.IsCrushSkill() && Has(BuffType.Minimize))
            || move.Id is SkillId.ThousandArrows or SkillId.ChipAway
            || Has(Characteristic.NoGuard)
            || attacker.Has(Characteristic.NoGuard);

        var isBehindMat =
            attacker.m_targetList is [{ } first, ..] && first.IsUnder(JxFieldBufferType.JxFieldBuffer_MatBlock);
        return isHit && !(isBehindMat && (!move.IsStatus || isKnockOut));
    }

    /// <summary>Whether the unit is in the air, underground, under water or in the shadows.</summary>
    public bool IsHaveNotInFieldBuffer() => OutOfReachStatuses.Any(Has);

    /// <returns>Whether the unit is out of ordinary reach; if so, the results say what this move can do about it.</returns>
    public bool SkillAgainstFiledBuffer(SkillId skillId, out bool canattack, out bool twicepower)
    {
        var refuge = OutOfReachStatuses.FirstOrDefault(Has);
        twicepower =
            (refuge, skillId)
                is
                    (BuffType.Fly, SkillId.Gust or SkillId.Twister)
                    or
                    (BuffType.Dig, SkillId.Earthquake or SkillId.Magnitude)
                    or
                    (BuffType.Dive, SkillId.Whirlpool or SkillId.Surf);
        canattack =
            twicepower
            || (refuge, skillId)
                is
                    (BuffType.Fly, SkillId.Thunder or SkillId.SkyUppercut or SkillId.SmackDown or SkillId.Hurricane)
                    or
                    (BuffType.Fly or BuffType.Dig, SkillId.SonicBoom);
        return refuge != BuffType.E_START;
    }

    /// <summary>A move's own statuses are not renewed while it runs on, and those of a recharging move wait for its hit.</summary>
    public bool SkillNeedAddBufferToSelf(JxSkillInfo skill) =>
        !skill.Has(MoveMode.E_STAY_STRAIT)
        && !(
            Has(BuffType.ContinuousSkill)
            && skill.Id
                is SkillId.PetalDance
                    or SkillId.Thrash
                    or SkillId.Outrage
                    or SkillId.HyperBeam
                    or SkillId.Rollout
                    or SkillId.BlastBurn
                    or SkillId.HydroCannon
        );

    private float ChanceToBeHit(JxBullet.Info info)
    {
        var (attacker, move) = (info.m_owner, info.m_bulletSkillInfo);
        var hasNoAccuracy = move.IsStatus && info.m_hitRate == 0;
        var chance = hasNoAccuracy ? 1 : info.m_hitRate;
        if (move.IsStatus && GetCharacteristicId(attacker) == Characteristic.WonderSkin)
        {
            TipAlone("BATTLE_DLG_230");
            chance *= 0.5f;
        }
        if (hasNoAccuracy || attacker.Has(Characteristic.KeenEye))
            return chance;

        var isSeenThrough =
            move.Id == SkillId.SacredSword
            || (m_evasionLevelValue > 0 && (Has(BuffType.Foresight) || Has(BuffType.MiracleEye)));
        return chance * JxGameUtils.Accuracy(attacker.m_accuracyLevelValue, isSeenThrough ? 0 : m_evasionLevelValue)
            - GetDodge(attacker);
    }
}
