/*
 * Fills one shop card from a ShopItem and keeps that item in Entry, so that whoever holds the card
 * can tell what it offers.
 */
namespace Fernreach.Client.Economy.Lottery;

/// <summary>An entry of the temple's score shop, or one of its limited offers.</summary>
public class ScoreShopCard : Component
{
    [Bound]
    public JxUIItemBaseSlot m_icon = null!;

    [Bound]
    public Label m_name = null!;

    [Bound]
    public Label m_price = null!;

    [Bound]
    public SceneObject m_selected = null!;

    /// <summary>Only a limited offer has it.</summary>
    public Label? m_left;

    public ShopItem Entry { get; private set; } = new();

    public void Show(ShopItem entry)
    {
        Entry = entry;
        // An unknown item is logged and leaves the name label as it was; the icon and price are
        // still filled in.
        if (entry.Item() is { } item)
            m_name.Text = item.m_name;
        else
            Log.Error($"The temple's shop sells the item {entry.itemId}, which there is not.");
        m_icon.Create(entry.itemId);
        m_price.Text = Amounts.Grouped(entry.discountPrice);
        // A limit below 1 reads as sold out.
        m_left?.Text =
            entry.gashaponScoreLimit < 1
                ? Localization.Get("BUY_OVER")
                : Localization.Format("ACTIVITY_TITLE_651", entry.gashaponScoreLimit);
    }
}
