namespace Fernreach.Client.Battle.Hud;

/// <summary>The battle's message box.</summary>
public partial class JxBattleDialogPanel : Component
{
    public static bool IsProcessing() => Pending.Feature(false);
}
