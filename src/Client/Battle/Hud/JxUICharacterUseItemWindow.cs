namespace Fernreach.Client.Battle.Hud;

/// <summary>The window in which the player picks the creature that gets a medicine.</summary>
public partial class JxUICharacterUseItemWindow : Component
{
    public static void Create(List<JxCharacterEntity> team, JxUIItemBaseItem item) => Pending.Feature();
}
