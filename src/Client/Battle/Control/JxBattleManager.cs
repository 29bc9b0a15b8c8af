namespace Fernreach.Client.Battle.Control;

/// <summary>Enters and leaves battles.</summary>
public partial class JxBattleManager : Component
{
    public static bool IsContinueFieldBattle() => Pending.Feature(false);
}
