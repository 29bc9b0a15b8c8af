namespace Fernreach.Client.World.Charts;

/// <summary>A creature's icon that shows its level.</summary>
public sealed class JxMapCharacterTips : JxUICharacterBaseSlot
{
    protected override void OnStart() => HideLvLabel(false);
}
