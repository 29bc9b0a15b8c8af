namespace Fernreach.Client.Items.Store;

/// <summary>Tests on well-known item ids.</summary>
public static class JxItem
{
    private const int BallsForSale = 3;

    [Unused]
    public static bool IsHeroPiece(int id) =>
        (ItemId)id is >= ItemId.E_PHYSICAL_HERO_PIECE and <= ItemId.E_ALMIGHTY_HERO_PIECE;

    /// <summary>The battle's item bar offers to buy these.</summary>
    public static bool CanBuyPetBall(int id) =>
        (PetBallId)id is >= PetBallId.First and < PetBallId.First + BallsForSale;
}
