/*
 * Compares the player's gold and crystals with the pair last shown in each update, and rewrites
 * both labels when either differs.
 */
namespace Fernreach.Client.World.City;

/// <summary>The gold and crystals at the top of the main screen.</summary>
public sealed class CityPurse : Component
{
    [Bound]
    private Label m_gold = null!,
        m_crystals = null!;

    /// <summary>
    /// Null until the first update, so even amounts of 0 get written.
    /// </summary>
    private (int Gold, int Crystals)? _shown;

    protected override void OnUpdate()
    {
        var owned = (Gold: JxPlayer.sharedInstance.GetGold(), Crystals: JxPlayer.sharedInstance.GetCrystal());
        if (owned == _shown)
            return;
        _shown = owned;
        m_gold.Text = Amounts.Grouped(owned.Gold);
        m_crystals.Text = Amounts.Grouped(owned.Crystals);
    }
}
