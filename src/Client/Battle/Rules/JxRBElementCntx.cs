/*
 * Works out the damage multiplier of a hit from its element and the target's two types, then lets
 * the state of the battle bend it. The longest GetElementFactor holds the rules; the shorter
 * overload and FactorAgainst fill in its arguments from the units. It first gets a factor for both
 * defending types, then tries the special cases in order, and the first that returns decides;
 * otherwise the factors are multiplied. The class keeps no state of its own, so a change of
 * weather, status or characteristic counts from the next call.
 */
using static Fernreach.Tables.Creatures.JxRBElementType;

namespace Fernreach.Client.Battle.Rules;

/// <summary>The statuses, weather, characteristics and moves that bend the type chart.</summary>
public static class JxRBElementCntx
{
    /// <summary>
    /// The bare chart value for one defending type, with no regard to units, weather or moves.
    /// </summary>
    public static float GetFactor(JxRBElementType skilltype, JxRBElementType playertype) =>
        TypeChart.Factor(skilltype, playertype);

    public static float GetElementFactor(
        JxCharacterEntity? attackerEntity,
        JxSkillInfo attackSkillInfo,
        JxCharacterEntity targetEntity
    ) =>
        GetElementFactor(
            attackSkillInfo.Element,
            targetEntity.GetElement1(),
            targetEntity.GetElement2(),
            targetEntity,
            attackerEntity,
            attackSkillInfo
        );

    /// <summary>The multiplier of a hit of this element on a unit as it stands.</summary>
    public static float FactorAgainst(JxCharacterEntity target, JxRBElementType element) =>
        GetElementFactor(element, target.GetElement1(), target.GetElement2(), target);

    /// <summary>The multiplier of a hit; 0 is an immunity. Rules that need an absent unit or move are skipped.</summary>
    public static float GetElementFactor(
        JxRBElementType skillEleType,
        JxRBElementType enemyType1,
        JxRBElementType enemyType2,
        JxCharacterEntity? targetEntity = null,
        JxCharacterEntity? attackerEntity = null,
        JxSkillInfo? attackSkillInfo = null
    )
    {
        var (element, target, attacker, move) = (skillEleType, targetEntity, attackerEntity, attackSkillInfo?.Id);
        // Both cases end before the chart is read, so they even out immunities as well as
        // weaknesses.
        if (element == E_NOT_ELEMENT || IsEvenedByMetal(element, target, attacker))
            return 1;

        var (first, second) = (Against(enemyType1), Against(enemyType2));
        if (target != null)
        {
            // Both factors are reset, not just the 0: a target with 0 and 2 is hit for 1, not 2.
            if (element == E_PSYCHIC && first * second == 0 && target.Has(BuffType.MiracleEye))
                first = second = 1;
            if (element == E_GROUND && !target.IsInGround(attacker))
                return ReachesFlyer(move, target) ? 1 : 0;
            // A Flying unit on the ground is hit through its other type: factors 2 and 0 give 2,
            // and two zeros give 1.
            if (element == E_GROUND && target.Is(E_FLYING))
                return first != 0 ? first
                    : second != 0 ? second
                    : 1;
            if (element == E_POISON && attackSkillInfo != null && target.SkillNoEffectByType(attackSkillInfo))
                return 0;
            if (attacker != null && first * second == 0 && PiercesImmunity(element, target, attacker))
                return 1;
            // The fixed factor replaces the product, even a product of 0. Without an argument the
            // chart still counts.
            if (
                element == E_FIGHTING
                && attacker?.GetCharacteristicId() == Characteristic.PunishSword
                && JxCharacteristicMgr.Argument(Characteristic.PunishSword, 0) is { } fixedFactor
            )
                return fixedFactor;
            // Only the product matters, so either factor may carry the change: 0.5 from the chart
            // becomes 2.
            if (move == SkillId.FreezeDry && target.Is(E_WATER))
                first *= 4;
        }
        // This move also counts as Flying against both types: 2 for its own element and 2 for
        // Flying make 4.
        return move == SkillId.FlyingPress
            ? GetFactor(E_FLYING, enemyType2) * (GetFactor(E_FLYING, enemyType1) * (second * first))
            : second * first;

        float Against(JxRBElementType defender) =>
            (element, defender) switch
            {
                (E_ROCK or E_ELECTRIC or E_ICE, E_FLYING)
                    when WeatherMgr.Instance.GetCurrBattleWeather(attacker) == BattleWeatherType.BWStrongWinds => 1,
                (E_NORMAL or E_FIGHTING, E_GHOST) when target != null && target.Has(BuffType.Foresight) => 1,
                _ => GetFactor(element, defender),
            };
    }

    /// <summary>
    /// Neither metal rule applies without a Steel attacker. The first evens out elements that are
    /// not the attacker's own, the second three elements against a target with the characteristic.
    /// </summary>
    private static bool IsEvenedByMetal(JxRBElementType element, JxCharacterEntity? target, JxCharacterEntity? attacker)
    {
        if (attacker == null || !attacker.Is(E_STEEL))
            return false;
        if (attacker.Has(Characteristic.AssimilationMetal) && !attacker.Is(element))
            return true;
        return element is E_FIGHTING or E_GROUND or E_FIRE
            && target != null
            && target.Has(Characteristic.ImmortalMetal, attacker);
    }

    private static bool ReachesFlyer(SkillId? move, JxCharacterEntity target) =>
        move is SkillId.ThousandArrows or SkillId.SandAttack && !target.Has(BuffType.SmackDown) && target.Is(E_FLYING);

    /// <summary>
    /// Asked only once the product is 0. The second rule looks at the attacker's status and the
    /// target's type, whatever the element.
    /// </summary>
    private static bool PiercesImmunity(
        JxRBElementType element,
        JxCharacterEntity target,
        JxCharacterEntity attacker
    ) =>
        (element is E_NORMAL or E_FIGHTING && target.Is(E_GHOST) && attacker.Has(Characteristic.Scrappy))
        || (attacker.Has(BuffType.Electrify) && target.Is(E_GROUND));
}
