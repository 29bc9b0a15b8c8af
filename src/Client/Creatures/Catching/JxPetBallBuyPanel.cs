namespace Fernreach.Client.Creatures.Catching;

/// <summary>Sells orbs on the spot.</summary>
public class JxPetBallBuyPanel : Component
{
    public static void Create(ShopItem item) => Pending.Feature();
}
