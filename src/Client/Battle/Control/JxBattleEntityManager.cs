namespace Fernreach.Client.Battle.Control;

/// <summary>The units of the battle that is running.</summary>
public partial class JxBattleEntityManager : Component
{
    public static JxBattleEntityManager? GetInstance() => Pending.Feature<JxBattleEntityManager?>(null);
}
