namespace Fernreach.Client.Battle.Rules;

/// <summary>The questions and changes that the rules put to a unit over and over.</summary>
public static class UnitShorthands
{
    public static bool Is(this JxCharacterEntity unit, JxRBElementType type) => unit.IsContainElementType(type);

    /// <summary>Changes one of the unit's stages by its own doing.</summary>
    public static void ChangeStage(this JxCharacterEntity unit, BuffType status, int stages) =>
        unit.Receive(status, unit, stages);

    public static void ChangeHpByShare(this JxCharacterEntity unit, float shareOfMaximum) =>
        unit.AddCurrHp(unit.GetDefaultHp() * shareOfMaximum);

    /// <summary>Lets a unit that has run out of HP faint, unless it already has.</summary>
    public static bool FaintIfSpent(this JxCharacterEntity unit)
    {
        if (unit.GetCurrHp() >= 1)
            return false;
        if (unit.GetBattleState() != JxEntityBattleState.E_DEAD)
            unit.ChangeToDeadState();
        return true;
    }

    /// <summary>Takes HP by something other than a strike, and lets a berserk unit note what brought it below half.</summary>
    public static void WearDown(this JxCharacterEntity unit, long damage, IndirectDamageType cause)
    {
        var before = unit.GetCurrHp();
        unit.AddCurrHp(-damage);
        if (unit.Has(Characteristic.Berserk))
            unit.SetDamageedLowerHalfHP(before, unit.GetCurrHp(), cause);
    }
}
