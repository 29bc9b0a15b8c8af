using static Fernreach.Tables.Creatures.PBCardAblityType;

namespace Fernreach.Tables.Growth;

public partial class JxLocalCharacterResetInfo
{
    /// <summary>The order in which stages are judged and the reset radar is drawn.</summary>
    public static readonly PBCardAblityType[] Order = [E_SPEED, E_PHYDEF, E_SPECIAL_DEF, E_SPECIAL_DMG, E_PHYDMG, E_HP];

    public static List<int> ValuesOf(Card card) =>
        [.. Order.Select(stat => StatModel.ValueOf(card.individualAbility, stat))];
}
