/*
 * Chooses which currency sets the bar displays. Switches pairs each broadcast with the method that
 * answers it, and nearly all of these come down to Show, called with true to bring a set up and
 * false to bring back the default of its place. Gold and crystals belong to neither place and are
 * left as they are.
 */
namespace Fernreach.Client.Economy.Wallet;

// A window can ask for its own currency, which takes the place of the action points or of the ore.
public partial class JxCurrencyController
{
    /// <summary>
    /// Ore is listed too, so that it is hidden with its group and can return as its default. A
    /// purse missing here shares the place of the action points.
    /// </summary>
    private static readonly Purse[] InPlaceOfOre = [Purse.Ore, Purse.Honor, Purse.Friendship];

    public void ShowHonorCurrency(bool isShow) => Show(Purse.Honor, isShow);

    [Unused]
    public void ShowFriendNumCurrency(bool isShow) => Show(Purse.Friendship, isShow);

    public void ShowStarClasticCurrency(bool isShow) => Show(Purse.Star, isShow);

    public void ShowPvpCurrency(bool isShow) => Show(Purse.PvpBook, isShow);

    public void ShowRealPvpCurrency(bool isShow) => Show(Purse.RealPvp, isShow);

    public void ShowGulidGxCurrency(bool isShow) => Show(Purse.Guild, isShow);

    public void ShowIntegralCurrency(bool isShow) => Show(Purse.Points, isShow);

    public void ShowNiudanQuan(bool isShow) => Show(Purse.Gacha, isShow);

    public void ShowNiuDanQuanAndIntegral(bool isShow)
    {
        Show(Purse.Gacha, isShow);
        // Show has switched on the gacha set alone; this refreshes the figure of the points
        // without switching their set.
        Write(Purse.Points);
    }

    public void ShowShinningRollCurrency(bool isShow) => Show(Purse.Shining, isShow);

    public void ShowSupplicationCurrency(bool isShow) => Show(Purse.Supplication, isShow);

    public void ShowTiredCurrency(bool isShow) => Show(Purse.Tired, isShow);

    public void ShowHatchLabel(bool isShow) => Show(Purse.Hatch, isShow);

    private (JxMacro, Callback<bool>)[] Switches() =>
        [
            (JxMacro.CST_HIDE_CURRENCY_PANEL, HidePanel),
            (JxMacro.CST_SHOW_HONOR_CURRENCY, ShowHonorCurrency),
            (JxMacro.CST_SHOW_STAR_CLASTIC_CURRENCY, ShowStarClasticCurrency),
            (JxMacro.CST_SHOW_PVP_CURRENCY, ShowPvpCurrency),
            (JxMacro.CAST_SHOW_REAL_PVP_SHOP, ShowRealPvpCurrency),
            (JxMacro.CAST_SHOW_GULID_GX_SHOP, ShowGulidGxCurrency),
            (JxMacro.CAST_SHOW_INTEGRAL, ShowIntegralCurrency),
            (JxMacro.CAST_SHOW_NIUDAN_QUAN, ShowNiudanQuan),
            (JxMacro.CAST_SHOW_INTEGRAL_AND_QUAN, ShowNiuDanQuanAndIntegral),
            (JxMacro.SHOW_SHINNING_EXCHANGE, ShowShinningRollCurrency),
            (JxMacro.CAST_SHOW_SUPPLICATION, ShowSupplicationCurrency),
            (JxMacro.CAST_SHOW_TIRED, ShowTiredCurrency),
            (JxMacro.CASE_SHOW_HATCH, ShowHatchLabel),
        ];

    /// <summary>Of the sets that share a place, exactly one is on.</summary>
    private void Show(Purse wanted, bool isShow)
    {
        bool isOrePlace = InPlaceOfOre.Contains(wanted);
        // Show(Honor, true) puts honor on and ore and friendship off; Show(Honor, false) brings
        // ore back, and Show(PvpBook, false) the action points. False restores the default
        // whichever set is on, so a window that closes must send it before the next one sends its
        // true.
        var shown =
            isShow ? wanted
            : isOrePlace ? Purse.Ore
            : Purse.Ap;
        foreach (var (purse, set) in m_sets)
        {
            // Touches only sets of the same place, so honor can stand beside the PvP books.
            if (purse is not (Purse.Gold or Purse.Crystal) && InPlaceOfOre.Contains(purse) == isOrePlace)
                set.SetActive(purse == shown);
        }
        // Only the set now shown gets its figure written.
        Write(shown);
    }
}
