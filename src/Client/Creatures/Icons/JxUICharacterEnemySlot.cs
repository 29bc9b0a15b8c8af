namespace Fernreach.Client.Creatures.Icons;

/// <summary>An opponent in a list of enemies.</summary>
public class JxUICharacterEnemySlot : JxUICharacterBaseSlot
{
    protected override void Init() => SetLongPressable(false);
}
