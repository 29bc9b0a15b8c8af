/*
 * Shows one month-card offer as an icon, a text and a price button; Create builds the row under a
 * parent, and a press asks JxSdkMgr for an order for the goods last passed to Show.
 */
namespace Fernreach.Client.Economy.Cards;

/// <summary>One length of a month card, with its price.</summary>
public class JxMonthCardBuyItem : Component
{
    [Bound]
    public Button BuyBtn = null!;

    [Bound]
    public Sprite IconSprite = null!;

    [Bound]
    public Label DescLabel = null!;

    private MallPageModel mMallInfo = new();

    public static void Create(SceneObject parent, MallPageModel mallInfo) =>
        ResourceMgr.CreateUiPrefab<JxMonthCardBuyItem>("MonthCardBuyItem", parent).Show(mallInfo);

    public void Show(MallPageModel mallInfo)
    {
        mMallInfo = mallInfo;
        string title = mallInfo.titleContent ?? "";
        // IndexOf gives -1 when the looked-up mark is missing, and the + 1 turns that into 0, so
        // the whole title stays; a mark at 3 starts the text at 4.
        DescLabel.Text = title[(title.IndexOf(Localization.Get("MONEY_SPKIE_STRING"), StringComparison.Ordinal) + 1)..]
            .Trim();
        IconSprite.SpriteName = mallInfo.bgPic ?? "";
        BuyBtn.Text = Localization.Format("MONEY_TYPE", mallInfo.costCount);
        BuyBtn.OnClick(Buy);
    }

    private void Buy() =>
        JxSdkMgr.GetOrderId(mMallInfo.mallGoodsId, mMallInfo.costCount, mMallInfo.titleContent ?? "", false);
}
