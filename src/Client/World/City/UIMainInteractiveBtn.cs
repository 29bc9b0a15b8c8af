namespace Fernreach.Client.World.City;

/// <summary>The main screen's button for whatever the player stands at.</summary>
public partial class UIMainInteractiveBtn : Component
{
    public static bool m_isCharacterCentreState;
    public static bool m_isFriendShopState;
}
