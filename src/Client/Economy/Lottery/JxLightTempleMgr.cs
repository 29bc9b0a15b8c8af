/*
 * Runs the temple window from Init to Close and turns summon replies into results. Init binds the
 * window, starts listening and empties the card lists; Close stops listening and drops the window,
 * after which the refresh methods do nothing. For a summons, the reply is stored in the shared
 * data or shop entries, and then ShowResult opens the result window. Cards arrive in a message of
 * their own and are sorted into the single or tenfold list.
 */
namespace Fernreach.Client.Economy.Lottery;

/// <summary>Drives the temple, and hands the outcome of a summons to the result window.</summary>
public class JxLightTempleMgr() : JxBaseUIMgr(JxLightTemple.UIName)
{
    private const int FirstBanner = 4;
    private const float PriceRefreshDelay = 1;

    /// <summary>
    /// The default pictures, in the order of JxLightTemple.m_Texture: places 0 to 3 are the pools'
    /// backgrounds and eggs, 4 and 5 the banners. SetEggUIData matches the two by index, so both
    /// must change together.
    /// </summary>
    private static readonly string[] m_bannerName =
    [
        "lottery_bg1.png",
        "lottery_bg2.png",
        "lottery_bg3.png",
        "lottery_bg4.png",
        "lottery_Placard_bg1.png",
        "lottery_Placard_bg2.png",
    ];
    /// <summary>
    /// Indexed by the Key given to SetRedShow, so its order must be that of m_OneButtons and of the
    /// keys HasFreeDraw takes.
    /// </summary>
    private static readonly RenPointStyle[] FreeDots =
    [
        RenPointStyle.E_REDPOINT_LIGHTTEAMPGLOD,
        RenPointStyle.E_REDPOINT_LIGHTTEAMPDIAMOND,
    ];
    private static readonly Vector2 DotPlace = new(88, 26);

    /// <summary>The creatures of the single and the tenfold summons since the window opened, by instance id.</summary>
    public readonly Dictionary<long, Card> m_DicCardOne = [],
        m_DicCardTen = [];

    /// <summary>The window is to open on the score shop, or on the creature shop.</summary>
    public bool m_isEggIntegral,
        m_isEggIntegralPet;

    private readonly BusListeners _listeners = new();
    private JxLightTemple? m_JxLightTemple;
    private JxLightTempleRun? m_JxLightTempleRun;

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    private static JxUISystem Ui => JxUISystem.Instance;

    public override void Init()
    {
        // The window must be registered with the UI system before Init runs, as the lines below
        // use it without a check.
        var window = Ui.WindowNamed(JxLightTemple.UIName)!;
        (m_JxLightTemple, m_JxLightTempleRun) = (new(window), window.Require<JxLightTempleRun>());
        _listeners.AddReplies(OnLightTempleResp);
        m_JxLightTemple.m_CloseButton.OnClick(OnClickCloseButton);
        // Emptied on opening and not in Close, so the cards can still be read after the window has
        // gone.
        m_DicCardOne.Clear();
        m_DicCardTen.Clear();
        SetUIData();
    }

    public override void Close()
    {
        // Without this, the next Init would add a second listener and each reply would be handled
        // twice.
        _listeners.Clear();
        Ui.m_JxLotteryResultMgr.RemovePlaceholder();
        JxShowItemInfoWindow.GetInstance().OrNull()?.SetActive(true);
        (m_JxLightTemple, m_JxLightTempleRun) = (null, null);
    }

    public void ShowPurse() => m_JxLightTempleRun?.ShowPurse();

    public void CloseUI() => Ui.DelUI(JxLightTemple.UIName);

    /// <summary>Puts a dot on a pool's single summons while it is free.</summary>
    public void SetRedShow(int Key)
    {
        var dots = JxSetRedPoint.GetInstance();
        // With no window or no free draw the dot is removed. Otherwise it is added only if the
        // button has none, so repeated calls do not stack dots.
        if (m_JxLightTempleRun?.m_OneButtons[Key].Object is not { } button || !DotTable.HasFreeDraw(Key))
            dots.CloseCityRedPoint(FreeDots[Key]);
        else if (button.Find(JxSetRedPoint.DotName) == null)
            dots.SetCityRedPoint(FreeDots[Key], button, DotPlace.X, DotPlace.Y, 0);
    }

    public void SetEggUIData()
    {
        if (m_JxLightTemple is not { } temple)
            return;
        var settings = Hub.m_EggsData;
        temple.m_notice.Text = settings.notice;
        m_JxLightTempleRun?.SetTenLotteryWeb();
        // In this mode the two eggs get built-in pictures, and the activity's own pictures and
        // banners are skipped.
        if (JxAppManager.IsApCheck())
        {
            temple.m_Texture[1].Texture = BuiltInAssets.Load<Texture>("Texture/review_tex_03");
            temple.m_Texture[3].Texture = BuiltInAssets.Load<Texture>("Texture/review_tex_02");
            return;
        }
        // Works on a copy, so the defaults stay whole for the fallback below, where an empty name
        // takes the default of its place. With a single banner, place 4 is replaced and 5 keeps
        // its default.
        string[] files = [.. m_bannerName];
        (files[1], files[3]) = (settings.m_moneyPicture, settings.m_goldPicture);
        settings.m_banners.CopyTo(files, FirstBanner);
        foreach (var (place, file) in files.Index())
            temple.m_Texture[place].Texture = JxFileUtils.CreateTextureFromFile(
                file == "" ? m_bannerName[place] : file
            );
    }

    private void OnClickCloseButton() => CloseUI();

    private void SetUIData()
    {
        m_JxLightTempleRun!.CloseRun();
        m_JxLightTempleRun.OpenRun();
    }

    private void OnLightTempleResp(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Ok:
                // The kind of summons chosen last decides the list, so m_LotteryResultStyle must
                // be set before the cards arrive. TryAdd keeps the first card of an id, where Add
                // would throw on a repeat.
                var kept = Hub.m_LotteryResultStyle.IsTenfold() ? m_DicCardTen : m_DicCardOne;
                msg.Read<GetCardsSC>().cards.ForEach(card => kept.TryAdd(card.id, card));
                break;
            case ProtocolId.E_RECHARGE_HERO_TEN_MSG_7202 when msg.Accept(out SummonHeroTenSC ten):
                Hub.m_LotteryMsgTen = [.. ten.lotterys];
                ShowResult();
                break;
            case ProtocolId.E_RECHARGE_HERO_ONE_MSG_7201 when msg.Accept(out SummonHeroSC one):
                // Brings the free-draw counters of the matching shop entry up to date before
                // ShowResult, so what opens next reads the new counts.
                foreach (var entry in Ui.m_ShopClickDate.Values.Where(entry => entry.operationId == one.operationId))
                    (entry.freeCount, entry.prevTime, entry.lastCount) = (one.freeCount, one.prevTime, one.lastCount);
                Hub.m_LotteryMsgOne = one.lottery ?? new();
                ShowResult();
                break;
            // Reached only when Accept has refused the reply in the cases above, so it must stay
            // below them. No result will open, so the placeholder is taken away here.
            case ProtocolId.E_RECHARGE_HERO_ONE_MSG_7201 or ProtocolId.E_RECHARGE_HERO_TEN_MSG_7202:
                Ui.m_JxLotteryResultMgr.RemovePlaceholder();
                Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, false);
                break;
        }
    }

    private void ShowResult()
    {
        Ui.ShowUI(JxLotteryResult.UIName);
        // The field is read when the timer fires, not now. If the window closes within that second
        // it is null, and the refresh is skipped.
        JxTimerMgr.StartTimer(JxTimerID.E_UNKOWN_1, PriceRefreshDelay, () => m_JxLightTempleRun?.SetTenLotteryWeb());
    }
}
