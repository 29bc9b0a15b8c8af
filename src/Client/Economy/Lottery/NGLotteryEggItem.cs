/*
 * Binds one pool's scene objects and sends its clicks to the summons requests or to the list of
 * all prizes. SetMode picks the pool and gathers its prizes, so it has to run before
 * CenterOnChild, whose routine shows them page by page. NextPage builds each page and moves
 * IndexNum on, so the two share their place in the list through that field.
 */
namespace Fernreach.Client.Economy.Lottery;

/// <summary>One pool of the temple: its pictures, its buttons, and a showcase that pages through its prizes.</summary>
public sealed class NGLotteryEggItem
{
    private const int IconsPerPage = 6;
    private const float IconScale = 0.7f;
    private const int PageWidth = 420;
    private const float PageSeconds = 5;
    private const float SlideSeconds = 0.4f;

    private readonly Picture m_TextureBg;
    private readonly Picture m_TextureShowBg;
    private readonly SceneObject _showcase;
    /// <summary>
    /// Replaced as a whole by SetMode; the paging and the popup of all prizes both read it.
    /// </summary>
    private List<ShowItemListModel> m_ShowId = [];
    private int m_Type;

    /// <summary>Where the next page starts.</summary>
    private int IndexNum;

    public NGLotteryEggItem(SceneObject pool)
    {
        m_TextureBg = pool.Child<Picture>("lottery_bg3");
        m_TextureShowBg = pool.Child<Picture>("lottery_bg3/lottery_bg4");
        _showcase = pool.Child("View/Grid");
        pool.Child("OneBtn").OnClick(OnClickOneBtn);
        pool.Child("TenBtn").OnClick(OnClickTenBtn);
        pool.Child("Sprite_Show").OnClick(OnClickItem);
    }

    /// <summary>
    /// Each type owns two consecutive pictures: type 1 takes lottery_bg1 and lottery_bg2, type 2
    /// takes lottery_bg3 and lottery_bg4.
    /// </summary>
    public void SetBg(int type)
    {
        m_TextureBg.Texture = JxFileUtils.CreateTextureFromFile($"lottery_bg{type * 2 - 1}.png");
        m_TextureShowBg.Texture = JxFileUtils.CreateTextureFromFile($"lottery_bg{type * 2}.png");
    }

    public void SetMode(int type)
    {
        (m_Type, IndexNum) = (type, 0);
        m_ShowId = [.. JxUIDataMgr.Instance.m_ShowItemListModel.Values.Where(prize => prize.lotteryType == type)];
        // Pages of the pool shown before would otherwise stay in the grid beneath the new ones.
        _showcase.DestroyChildren();
    }

    /// <summary>Shows the first page, and slides the next one in every few seconds.</summary>
    public IEnumerator CenterOnChild()
    {
        var page = NextPage();
        // With six prizes or fewer the routine ends here and the first page stays still.
        while (m_ShowId.Count > IconsPerPage)
        {
            yield return Wait.Seconds(PageSeconds);
            page.TweenPosition(new(-PageWidth, 0, 0), SlideSeconds, Ease.InOut);
            // The old page lives just as long as its slide, so it is gone once the new one has
            // arrived.
            JxGOKillSelf.Create(page, SlideSeconds);
            page = NextPage();
            page.LocalPosition = new(PageWidth, 0, 0);
            page.TweenPosition(Vector3.Zero, SlideSeconds, Ease.InOut);
        }
    }

    private SceneObject NextPage()
    {
        var page = JxUISystem.Instance.GetResourcesObj("JxLotteryResultIcon2", _showcase)!;
        foreach (var (place, prize) in m_ShowId.Skip(IndexNum).Take(IconsPerPage).Index())
        {
            var icon = JxRegnRun.Create(page.Child($"pos{place + 1}"), new() { itemId = prize.itemId });
            icon.HideAmountLabel(true);
            icon.Object.LocalScale = new(IconScale, IconScale, 1);
        }
        // Wraps to the start when no prize is left. With 14 prizes the pages start at 0, 6 and 12,
        // the last holding two, and then at 0 again; with exactly 12 they start at 0 and 6, so no
        // empty page appears.
        IndexNum = IndexNum + IconsPerPage < m_ShowId.Count ? IndexNum + IconsPerPage : 0;
        return page;
    }

    /// <summary>
    /// Types count from 1 here, but SummonKinds.Of counts places from 0.
    /// </summary>
    private void OnClickOneBtn() => SummonKinds.Of(m_Type - 1, isTenfold: false).Request();

    private void OnClickTenBtn() => SummonKinds.Of(m_Type - 1, isTenfold: true).Request();

    private void OnClickItem() =>
        WindowPopupBase.F_Create<JxLotteryEggAllItemShow>(new WP_LotteryEggItemShowNoteData { m_ShowId = m_ShowId });
}
