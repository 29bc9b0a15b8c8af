namespace Fernreach.Tables.Creatures;

public partial class JxLocalInscenseAutoPrice
{
    /// <summary>What pays for burning incense, and what for catching all that it has drawn.</summary>
    public const int FindTicket = (int)ItemId.E_SUPPLICATION,
        CatchTicket = 101700002;

    /// <summary>The row whose costs are the lure's crystals.</summary>
    public const int LureType = 1;

    /// <summary>The row whose costs are a patch's gold. The orbs of both ways of catching are read from it.</summary>
    public const int PatchType = 2;

    /// <summary>The lowest rarity that has an orb of its own.</summary>
    public const int FirstOrbRarity = 3;
    public const int Rarities = 6;

    /// <summary>The lure asks an orb for every creature: the commonest share the first kind.</summary>
    public static int OrbRarityOf(int rare) => Math.Clamp(rare, FirstOrbRarity, Rarities);

    public (int ItemId, int Count) OrbsFor(int rare) => (m_RareBallId[rare - 1], m_ballConsumeAmountList[rare - 1]);

    public int PatchGoldFor(int rare) =>
        rare switch
        {
            2 or 3 => m_RareCost[2],
            4 => m_RareCost[3],
            5 or 6 => m_RareCost[4],
            _ => 0,
        };
}
