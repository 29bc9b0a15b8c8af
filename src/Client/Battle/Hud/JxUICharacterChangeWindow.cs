namespace Fernreach.Client.Battle.Hud;

/// <summary>The window in which the player picks the creature to send out.</summary>
public partial class JxUICharacterChangeWindow : Component
{
    public static void Create(
        JxCharacterEntity? source,
        List<JxCharacterEntity> team,
        Callback<JxCharacterEntity?, JxCharacterEntity, JxCharacterEntity?> confirm,
        Callback<JxCharacterEntity?>? cancel,
        JxCharacterEntity? enemy,
        JxCharacterEntity? batonPassEntity = null
    ) => Pending.Feature();
}
