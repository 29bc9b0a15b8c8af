namespace Fernreach.Client.Economy.Shops;

/// <summary>One pack of the gift-bag mall.</summary>
public class GiftPackCard : Component
{
    private const float IconScale = 0.9f;

    [Bound]
    public Label m_name = null!;

    [Bound]
    public Picture m_picture = null!;

    [Bound]
    public Grid m_items = null!;

    [Bound]
    public Button m_buyBtn = null!;

    [Bound]
    public SceneObject m_hasBuyBtn = null!;

    public void Show(GiftMallAwardItem pack)
    {
        m_name.Text = pack.goodsName;
        m_picture.Texture = JxFileUtils.CreateTextureFromFile(pack.bgPic);
        m_items.Object.DestroyChildren();
        foreach (var stack in pack.dropItem)
            JxRegnRun.Create(m_items.Object, stack).Object.LocalScale = new(IconScale);
        m_items.Arrange();
        m_buyBtn.Text = Localization.Format("ACTIVITY_TITLE_773", JxStringUtils.GetRealCurrencyVal(pack.goodsPrice));
        m_buyBtn.OnClick(() => JxSdkMgr.GetOrderId(pack.goodsId, pack.goodsPrice, pack.goodsName, false));
        m_buyBtn.SetActive(pack.isHave != 1);
        m_hasBuyBtn.SetActive(pack.isHave == 1);
    }
}
