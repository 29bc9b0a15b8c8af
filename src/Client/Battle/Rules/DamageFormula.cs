namespace Fernreach.Client.Battle.Rules;

/// <summary>
/// The damage of one projectile. Clients must agree to the last bit, so the single-precision operations keep their order.
/// </summary>
internal static class DamageFormula
{
    /// <summary>The row of game constants that holds the lowest and highest percentage of the spread.</summary>
    private const int SpreadRow = 3;

    public static float Calculate(JxAttackCntx hit, out string tip)
    {
        // The move is read from the context: an attacker that fainted in using it no longer holds one.
        var (attacker, move) = (hit.m_attackerEntity, hit.m_attackSkillInfo);
        var typeFactor = JxRBElementCntx.GetElementFactor(attacker, move, hit.m_targetEntity);

        // The spread is drawn before the power test so that every client makes the same number of draws.
        var spread = DrawSpread();
        tip = "";
        if (hit.m_skillPower == 0 && move.Id != SkillId.FinalGambit)
            return 0;
        tip = ApplyCharacteristics(hit, ref typeFactor);

        var modifier = spread * 0.01f * (typeFactor * (hit.m_stab * hit.m_criticalFactor * hit.m_otherFactor));
        if (hit.m_isPursuit)
            modifier *= 2;

        var battle = JxBattleDataMgr.SharedInstance;
        var potency = JxPetPotencyPropertyMgr.GetInstance();
        var usesTalents = battle.GetCurrInstanceType() != JxInstanceType.E_FairBattle;
        var talents =
            battle.IsMultyPvp() ? attacker.m_playerEntity.m_talentList
            : !battle.IsRealPvp() && attacker.m_eCamp == CampType.E_PLAYER ? potency.GetSelfTalentList()
            : attacker.m_eCamp == CampType.E_ENEMY ? battle.m_currInstanceInfo?.m_enemyPotencyTalentList
            : battle.m_currInstanceInfo?.m_playerPotencyTalentList;
        if (usesTalents)
            potency.GetAddPotencySkillPower(hit, talents ?? []);

        var levelFactor = (2f * hit.m_attackerLv + 10) * 0.004f;
        var damage = modifier * (hit.m_skillPower * (hit.m_damage / hit.m_targetDef * levelFactor) + 2);
        if (move.IsZMove)
            JxBattleDataMgr.DisposeZSkill(hit, ref damage);
        else if (move.Id == SkillId.FinalGambit)
        {
            damage = attacker.GetCurrHp();
            attacker.SetCurrHp(0, false, true);
        }
        return usesTalents ? damage * potency.GetAddDamagePotency(hit, talents ?? []) : damage;
    }

    private static float DrawSpread()
    {
        var range = JxUserDataMgr.SharedInstance.GetGameDataValueInfo(SpreadRow);
        return JxGameUtils.RandomRange(range?.m_number3 ?? 100f, range?.m_number4 ?? 100f);
    }

    /// <returns>The line to show when the hit lands, or nothing.</returns>
    private static string ApplyCharacteristics(JxAttackCntx hit, ref float typeFactor)
    {
        var (attacker, target) = (hit.m_attackerEntity, hit.m_targetEntity);
        var tip = "";
        if (typeFactor is > 0 and < 1 && attacker.Has(Characteristic.TintedLens))
            (typeFactor, tip) = (typeFactor * 2, attacker.TipText("BATTLE_DLG_122"));

        (typeFactor, tip) = target.GetCharacteristicId(attacker) switch
        {
            Characteristic.FurCoat when hit.m_attackSkillInfo.Class == ClassType.E_PHYSICAL => (
                typeFactor * 0.5f,
                target.TipText("BATTLE_DLG_232")
            ),
            Characteristic.SolidRock when typeFactor > 1 => (typeFactor * 0.75f, attacker.TipText("BATTLE_DLG_126")),
            Characteristic.Filter when typeFactor > 1 => (typeFactor * 0.75f, attacker.TipText("BATTLE_DLG_123")),
            _ => (typeFactor, tip),
        };

        if (typeFactor >= 2 && target.Has(Characteristic.DarkSpace))
        {
            target.TipAlone("BATTLE_DLG_298");
            hit.m_damage *= JxCharacteristicMgr.Argument(Characteristic.DarkSpace, 1) ?? 1;
        }
        return tip;
    }
}
