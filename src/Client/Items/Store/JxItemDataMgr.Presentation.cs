/*
 * Maps a quality number to a coloured name, an effect colour or a frame sprite, and checks the
 * purse before a purchase. The quality lookups keep no state, but differ in how they treat a
 * number they do not know. The two purse checks act as well as answer: on a shortage they open a
 * recharge window and return false, so the caller should stop there.
 */
namespace Fernreach.Client.Items.Store;

// Names, the colours and frames of the qualities, and the checks that offer a purchase.
public partial class JxItemDataMgr
{
    /// <summary>
    /// Wraps the name in a colour tag that [-] closes; an unknown quality returns the name without
    /// tags.
    /// </summary>
    public static string GetItemNameByQuality(string name, int quality) =>
        (ItemQuality)quality switch
        {
            ItemQuality.E_WHITE => $"[ffffff]{name}[-]",
            ItemQuality.E_GREEN => $"[50ff48]{name}[-]",
            ItemQuality.E_BLUE => $"[004BFFFF]{name}[-]",
            ItemQuality.E_PURPLE => $"[fc57fa]{name}[-]",
            ItemQuality.E_ORANGE => $"[ffc954]{name}[-]",
            ItemQuality.E_RED => $"[ff4040]{name}[-]",
            _ => name,
        };

    public static string GetItemNameByQuality(JxLocalItemInfo? item) =>
        item == null ? "" : GetItemNameByQuality(item.m_name, item.m_qulity);

    /// <summary>
    /// An id without a row gives an empty string, not null.
    /// </summary>
    public static string GetItemNameByQuality(int itemId) =>
        GetItemNameByQuality(SharedInstance.GetLocalItemInfo(itemId));

    /// <summary>
    /// White has no effect colour, so it ends like an unknown quality, with a logged error and
    /// black.
    /// </summary>
    public static Color GetItemEffectColor(int quality)
    {
        Color? color = (ItemQuality)quality switch
        {
            ItemQuality.E_GREEN => new Color(0.19607843f, 0.5882353f, 0.007843138f),
            ItemQuality.E_BLUE => new Color(0, 0.658f, 1),
            ItemQuality.E_PURPLE => new Color(0.721f, 0.2f, 0.964f),
            ItemQuality.E_ORANGE => new Color(0.945f, 0.619f, 0.047f),
            ItemQuality.E_RED => new Color(0.89f, 0.16f, 0.015f),
            _ => null,
        };
        if (color == null)
            Log.Error($"There is no colour for the quality {quality}.");
        return color ?? Color.Black;
    }

    /// <summary>
    /// White is the fallback here, so unknown qualities get its frame and nothing is logged.
    /// </summary>
    public static string GetQualityFrameSprite(int quality) =>
        (ItemQuality)quality switch
        {
            ItemQuality.E_GREEN => "eq_quality_frame_green",
            ItemQuality.E_BLUE => "eq_quality_frame_blue",
            ItemQuality.E_PURPLE => "eq_quality_frame_purple",
            ItemQuality.E_ORANGE => "eq_quality_frame_orange",
            ItemQuality.E_RED => "eq_quality_frame_red",
            _ => "eq_quality_frame_white",
        };

    public static string GetQualitySpriteName(int quality) => GetQualityFrameSprite(quality);

    /// <summary>Offers to buy gold when there is too little.</summary>
    public static bool IsCostGoldEnough(int costGold)
    {
        // Having exactly the cost is enough.
        if (JxPlayer.sharedInstance.GetGold() >= costGold)
            return true;
        // Passes the full cost, not the shortfall: with 200 gold and a cost of 500, the window is
        // given 500.
        JxUISystem.Instance.OpenRechargeGold(costGold);
        return false;
    }

    /// <summary>Offers the crystal shop when there are too few.</summary>
    public static bool IsCrystalEnough(int needCrystal)
    {
        if (JxPlayer.sharedInstance.GetCrystal() >= needCrystal)
            return true;
        JxUISystem.Instance.OpenRechargeDiamond(needCrystal);
        return false;
    }

    /// <summary>
    /// An unknown id logs an error and gives null.
    /// </summary>
    public string? GetItemName(int id) => Expected(id)?.m_name;
}
