namespace Fernreach.Client.Util.Sounds;

/// <summary>The tracks that do not depend on the area.</summary>
public enum BgMusicType
{
    E_LOGIN,
    E_FIELD_APPEAR,
    E_FIELD_BATTLE,
    E_FIELD_VICTORY,
    E_NPC_BATTLE,
    E_NPC_VICTORY,
}
