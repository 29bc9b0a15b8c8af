namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The handbook of species.</summary>
public partial class JxRBHandBookPanel : Component
{
    /// <summary>The species that the player has collected.</summary>
    public static List<int> m_PetFind = [];
}
