namespace Fernreach.Client.Battle.Control;

public partial class JxBattleDataMgr
{
    /// <summary>The unrounded damage of one projectile.</summary>
    /// <param name="tipStr">A line to show when the hit lands, or empty.</param>
    public static float CalcDamage(JxAttackCntx cntx, out string tipStr) => DamageFormula.Calculate(cntx, out tipStr);

    /// <summary>Applies the extra rule of a signature move, which may also change HP at once.</summary>
    public static void DisposeZSkill(JxAttackCntx cntx, ref float finalDmg) =>
        finalDmg = ZMoveModes.Apply(cntx, finalDmg);
}
