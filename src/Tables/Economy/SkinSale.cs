namespace Fernreach.Tables.Economy;

/// <summary>What it takes to buy a skin outright, whatever its condition.</summary>
public static class SkinSale
{
    public const int VipLevel = 2;
    public const int Crystals = 900;
}
