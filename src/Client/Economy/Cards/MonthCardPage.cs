/*
 * Fills one month-card page from fields set beforehand: OnCreate draws the picture and the perks
 * of m_card, and ShowRules and Buy later open the rules or the buying window.
 */
namespace Fernreach.Client.Economy.Cards;

/// <summary>One card of the <see cref="JxMonthCardWindow"/>: its picture, perks and days left.</summary>
public class MonthCardPage : Component
{
    /// <summary>
    /// m_card and m_pictureName are read once, in OnCreate, so a later change is not drawn; m_rules
    /// and m_purchaseTitle are read when their window opens.
    /// </summary>
    public MonthCardType m_card;
    public string m_pictureName = "";
    public string m_rules = "";
    public string m_purchaseTitle = "";

    [Bound]
    public Picture m_texture = null!;

    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public Label m_remainLabel = null!;

    /// <summary>The lengths in which the card is sold.</summary>
    public List<MallPageModel> Goods { get; set; } = [];

    public void ShowDaysLeft(int days) => m_remainLabel.Text = $"{days}";

    protected override void OnCreate()
    {
        m_texture.Texture = JxFileUtils.CreateTextureFromFile(m_pictureName);
        foreach (var perk in JxMonthCardDataMgr.Instance.GetMonthCardListByType(m_card))
            JxMonthCardPrivilegeItem.Create(m_grid.Object, perk);
        m_grid.Arrange();
    }

    private void ShowRules() => JxQuestTipsWindow.ShowQuestTipsWindow(Localization.Get("ARENA_TITLE_6"), m_rules);

    private void Buy() => JxMonthCardBuyWindow.Create(Goods, m_purchaseTitle);
}
