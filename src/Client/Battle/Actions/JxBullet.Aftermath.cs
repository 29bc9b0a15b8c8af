/*
 * Settles what follows a hit once its damage is known. BulletDamgeResult applies the gains and
 * side effects, BulletDoThorns the costs to the attacker; both take the fighters from m_info, the
 * move from GetSkillInfo and the damage from the caller. DrainedShare and RecoilShare hold the
 * rates per move, and their null means that the move does not drain or recoil.
 */
using static Fernreach.Tables.Moves.SkillId;

namespace Fernreach.Client.Battle.Actions;

public sealed partial class JxBullet
{
    private const float TriAttackChance = 0.2f;
    private static readonly BuffType[] TriAttackStatuses = [BuffType.Burn, BuffType.Freeze, BuffType.Paralysis];

    /// <summary>What the attacker gains by the damage that the hit has dealt.</summary>
    public void BulletDamgeResult(float damage)
    {
        var (owner, move) = (m_info.m_owner, GetSkillInfo());
        switch (move.Id)
        {
            // The pattern matches only when DrainedShare returns a pair, so moves outside its
            // table go on to the cases below. GigaDrain with 80 damage gives back 40, or 64 with a
            // big root.
            case var id when DrainedShare(id) is var (plain, rooted):
                Drain(damage, owner.IsEquipBigRoot() ? rooted : plain);
                break;
            case RapidSpin when damage > 0:
                owner.RemoveBuffer(BuffType.PartiallyTrapped);
                owner.RemoveBuffer(BuffType.LeechSeed);
                foreach (var hazard in JxFieldBufferMgr.Hazards)
                    JxFieldBufferMgr.Instance.RemoveFieldBuffer(owner.GetBattleIndex(), hazard);
                break;
            case TriAttack:
                // One status is picked first and the chance is passed once for it, so 0.2 covers
                // the three together and not each of them.
                m_info.m_targetEntity.Receive(
                    TriAttackStatuses[JxGameUtils.Random(TriAttackStatuses.Length)],
                    owner,
                    chance: TriAttackChance
                );
                break;
            case PowerUpPunch:
                owner.ChangeStage(BuffType.IncreasePhysicalAtkLv, 1);
                break;
            case ShowPoint:
                owner.ChangeStage(BuffType.DecreasePhysicalDefLv, -1);
                owner.ChangeStage(BuffType.DecreaseSpecialDefLv, -1);
                break;
        }
        // Stands outside the switch, so these buffs come on top of whatever a case has done.
        if (damage > 0 && move.Has(MoveMode.E_STAY_STRAIT))
            owner.AddBufferList(move.m_buffInfoList, move.Owner, 0);
    }

    /// <summary>What the hit costs the attacker: recoil, a crash, or the target's barbs.</summary>
    public void BulletDoThorns(float damage)
    {
        var (owner, target, move) = (m_info.m_owner, m_info.m_targetEntity, GetSkillInfo());
        var isGuarded = owner.Has(Characteristic.MagicGuard);
        // Recoil needs this mode as well as an entry in RecoilShare; the table is not consulted
        // without it. Of the branches below, the one for the jump kicks asks for 0 damage, for
        // either move, and so charges the attacker for a hit that did nothing.
        if (!move.Has(MoveMode.E_THORNS))
        {
            if (!IsMeeleeAttack() || !target.Has(Characteristic.IronBarbs) || isGuarded)
                return;
            target.TipAlone("BATTLE_DLG_219");
            owner.ChangeHpByShare(-0.125f);
        }
        else if (RecoilShare(move.Id) is { } share)
        {
            if (damage <= 0)
                return;
            var isSpared = isGuarded || owner.Has(Characteristic.RockHead);
            // Either trait spares the attacker, but MagicGuard is tested first and decides the
            // message when both are present.
            owner.TipAlone(
                isGuarded ? "BATTLE_DLG_099"
                : isSpared ? "BATTLE_DLG_087"
                : "BATTLE_DLG_049"
            );
            if (isSpared)
                return;
            // A negative amount takes HP away: BraveBird dealing 90 costs its user 30.
            owner.AddCurrHp(-share * damage);
        }
        else if (move.Id is JumpKick or HighJumpKick && damage == 0 && !isGuarded)
            owner.BeHitByThorns(move.ModeArgument(1));
        else if (move.Id == Struggle)
            owner.BeHitByThorns(move.ModeArgument(1) * (JxCharacteristicMgr.IsTriggerParentalBond(owner) ? 0.5f : 1));
        else
            return;
        // Reached only after a branch has charged the attacker; every spared or unaffected case
        // has returned before.
        owner.SetAssuranceEffective(true);
    }

    /// <summary>The share of the damage that a draining move gives back, without and with a big root.</summary>
    private static (float Plain, float Rooted)? DrainedShare(SkillId move) =>
        move switch
        {
            Absorb or MegaDrain or DreamEater or LeechLife or GigaDrain or DrainPunch => (0.5f, 0.8f),
            HornLeech => (0.5f, 0.65f),
            ParabolicCharge => (0.65f, 0.85f),
            DrainingKiss => (0.75f, 0.95f),
            OblivionWing => (0.75f, 0.97f),
            ColorfulZCrystals => (0.3f, 0.8f),
            _ => null,
        };

    /// <summary>
    /// The f suffix matters, as 1 / 4 in whole numbers would be 0.
    /// </summary>
    private static float? RecoilShare(SkillId move) =>
        move switch
        {
            TakeDown or Submission or HeadCharge => 1 / 4f,
            DoubleEdge or VoltTackle or BraveBird or WoodHammer or FlareBlitz => 1 / 3f,
            HeadSmash or LightofRuin => 1 / 2f,
            _ => null,
        };

    /// <summary>
    /// Against LiquidOoze the attacker loses half the damage whatever the move's share is, unless
    /// MagicGuard prevents it. DrainingKiss with 60 damage normally restores 45, but costs 30 here.
    /// </summary>
    private void Drain(float damage, float share)
    {
        var (owner, target) = (m_info.m_owner, m_info.m_targetEntity);

        // The hit itself may have cost the attacker its life, and draining does not give that back.
        if (owner.IsDead())
            return;
        if (!target.Has(Characteristic.LiquidOoze))
            owner.AddCurrHp(share * damage);
        else if (!owner.Has(Characteristic.MagicGuard))
        {
            target.TipAlone("BATTLE_DLG_097");
            owner.AddCurrHp(-0.5f * damage);
        }
    }
}
