namespace Fernreach.Client.Battle.Hud;

/// <summary>A team member in the battle's creature lists.</summary>
public partial class JxUICharacterBattleSlot : Component
{
    public enum State
    {
        E_NORMAL,
        E_BATTLE,
        E_DEAD,
        E_MAX,
    }
}
