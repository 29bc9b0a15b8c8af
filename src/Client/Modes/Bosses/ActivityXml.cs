/*
 * Maps each of the four tiers to the NPC id at the same position in the king's level list, which
 * must hold at least four entries.
 */
namespace Fernreach.Client.Modes.Bosses;

/// <summary>A king's row, with the NPCs of the four tiers.</summary>
public sealed record ActivityXml(JxLocalFourKingInfo Row)
{
    public int XnlDate_4 => Row.m_levelList[0];
    public int XnlDate_5 => Row.m_levelList[1];
    public int XnlDate_6 => Row.m_levelList[2];
    public int XnlDate_7 => Row.m_levelList[3];

    /// <summary>
    /// Any other tier gives 0.
    /// </summary>
    public int NpcOf(FourKingsLvStyle tier) =>
        tier switch
        {
            FourKingsLvStyle.FOURKINGS_ONE => XnlDate_4,
            FourKingsLvStyle.FOURKINGS_TWO => XnlDate_5,
            FourKingsLvStyle.FOURKINGS_THREE => XnlDate_6,
            FourKingsLvStyle.FOURKINGS_FOUR => XnlDate_7,
            _ => 0,
        };
}
