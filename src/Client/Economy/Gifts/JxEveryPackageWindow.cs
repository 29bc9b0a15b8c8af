/*
 * Shows the daily packs that paid days earn, lets the player claim them and presents the creature
 * from the featured pack. Data comes in through DataInit, which stores it in m_data and updates
 * the red point on the city screen; ShowWindow then redraws from m_data, so the two are called in
 * that order. While the window is enabled, NetworkProc does this for message 7112, and for a claim
 * reply it changes just the one pack and its row. The rows in turn read v_Data and send their
 * claims through the static Claim.
 */
using static Fernreach.Client.Economy.Gifts.JxEveryPackageItem.GetBtnInfo;

namespace Fernreach.Client.Economy.Gifts;

/// <summary>The packs for each day on which the player has paid, and the creature that the fifth holds.</summary>
public class JxEveryPackageWindow : JxUIWindow
{
    /// <summary>
    /// A place counted from 0, so 4 is the fifth pack.
    /// </summary>
    private const int FeaturedPack = 4;
    private const int RowsInView = 4;

    [Bound]
    public Picture m_bgTexture = null!;

    /// <summary>
    /// OnCreate hooks the first three entries as buttons, so the list needs at least three.
    /// </summary>
    [Bound]
    public List<Sprite> m_highLightDaySprite = [];

    [Bound]
    public Label m_daysDes = null!;

    [Bound]
    public Label m_allCharageDes = null!;

    [Bound]
    public Label m_activityTimeDes = null!;

    [Bound]
    public Label m_detailDes = null!;

    [Bound]
    public SceneObject m_closeBtn = null!;

    [Bound]
    public SceneObject m_recharageBtn = null!;

    [Bound]
    public SceneObject m_rewardItem = null!;

    [Bound]
    public Grid m_rewardNode = null!;

    [Bound]
    public ScrollView m_view = null!;

    [Bound]
    public SpeciesShowcase m_showcase = null!;

    [Bound]
    public SceneObject m_skillBtn = null!;

    [Bound]
    public SceneObject m_raceBtn = null!;

    /// <summary>Has the window ask for the packs whenever it is shown, such as on the way back from the shop.</summary>
    public bool StartFromOther;

    private readonly List<JxEveryPackageItem> m_rewardItemList = [];
    private DdGiftPackSC m_data = new();
    /// <summary>
    /// Stays 0 until ShowCreature finds a species; the skill and race buttons build their creature
    /// from it.
    /// </summary>
    private int m_rewardCardId;

    public static JxEveryPackageWindow? Instance { get; private set; }

    public DdGiftPackSC v_Data => m_data;

    // The markers of the first three days are claim buttons too.
    private Sprite m_oneDayGetGiftBtn => m_highLightDaySprite[0];
    private Sprite m_threeDayGetGiftBtn => m_highLightDaySprite[1];
    private Sprite m_fiveDayGetGiftBtn => m_highLightDaySprite[2];

    /// <summary>
    /// Instance is set in OnCreate and this class does not clear it on closing, so callers get it
    /// through OrNull.
    /// </summary>
    public static JxEveryPackageWindow? GetInstance() => Instance.OrNull();

    public static JxEveryPackageWindow? CreateWindow() =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_EVERYPACKAGE_WINDOW)?.Require<JxEveryPackageWindow>();

    /// <summary>
    /// The index counts from 0 and is the pack's place in packInfo, the same number as the
    /// m_dayIndex of its row.
    /// </summary>
    public static void Claim(int pack) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_EVERYDAYGIFT_GIFT_MSG_7113,
            new DdGiftPackCollectCS { index = pack }
        );

    public void DataInit(DdGiftPackSC data)
    {
        m_data = data;
        F_SetRedPoint();
    }

    public void ShowWindow()
    {
        ShowHaveRechargeDays();
        ShowOneDayALlCharges();
        ShowDays();
        ShowDetailDes();
        ShowActivityTimeDes();
        SetRewardItem();
    }

    protected override void OnCreate()
    {
        Instance = this;
        m_oneDayGetGiftBtn.OnClick(GetOndDayGift);
        m_threeDayGetGiftBtn.OnClick(GetThreeDayGift);
        m_fiveDayGetGiftBtn.OnClick(GetFiveDayGift);
        m_closeBtn.OnClick(CloseWin);
        m_recharageBtn.OnClick(GoRecharge);
        m_skillBtn.OnClick(CheckSkillListen);
        m_raceBtn.OnClick(CheckRaceListen);
        m_bgTexture.Texture = JxFileUtils.CreateTextureFromFile("everypackage_bg.png");
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc);
        // With StartFromOther unset nothing is asked for here, and whoever opens the window has to
        // pass the packs in through DataInit and ShowWindow.
        if (StartFromOther)
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_EVERYDAYGIFT_LIST_MSG_7112);
    }

    /// <summary>
    /// The three handlers go by place: GetThreeDayGift claims index 1, which is the second pack,
    /// under the marker labelled 2.
    /// </summary>
    private static void GetOndDayGift() => Claim(0);

    private static void GetThreeDayGift() => Claim(1);

    private static void GetFiveDayGift() => Claim(2);

    private static void GoRecharge()
    {
        if (JxUISystem.Instance.MayOpenShop())
            JxUISystem.Instance.ShowUI("JxShop");
    }

    /// <summary>
    /// An empty list does not count as claimed; otherwise the first data to arrive would pass for a
    /// new round.
    /// </summary>
    private bool IsAllClaimed =>
        m_data.packInfo.Count > 0 && m_data.packInfo.TrueForAll(pack => pack.collectState == (int)E_GETED);

    private bool F_CanReceive() => JxCityMainUICtrl.IsShowEveryGiftRed(m_data);

    /// <summary>
    /// Does nothing while there is no city screen. The rule for the point lies in
    /// IsShowEveryGiftRed, on the city screen's own class.
    /// </summary>
    private void F_SetRedPoint() => JxCityMainUICtrl.GetInstance()?.F_SetEveryGiftRed(F_CanReceive());

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_EVERYDAYGIFT_LIST_MSG_7112 when msg.Accept(out DdGiftPackSC packs):
                // Read before DataInit, because that replaces the m_data on which the answer
                // rests.
                bool isNewRound = IsAllClaimed;
                DataInit(packs);
                // A new round leads to its first pack.
                if (isNewRound)
                    ShowWindow();
                else
                    this.KeepPlaces(ShowWindow);
                break;
            case ProtocolId.E_EVERYDAYGIFT_GIFT_MSG_7113 when msg.Accept(out DdGiftPackCollectSC claimed):
                // An index outside the list finds neither pack nor row and is passed over. The
                // rows are not rebuilt here, so the list is not scrolled.
                m_data.packInfo.ElementAtOrDefault(claimed.index)?.collectState = (int)E_GETED;
                m_rewardItemList.Find(row => row.m_dayIndex == claimed.index)?.SetGetBtnState(E_GETED);
                F_SetRedPoint();
                // They have started over, and a day beyond the last has earned the first again.
                if (IsAllClaimed)
                    HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_EVERYDAYGIFT_LIST_MSG_7112);
                break;
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Accept(out GetCardsSC gained) && gained.isAdd:
                gained.cards.ForEach(card => JxGetCharacterWindow.Create(card, null, null, null));
                break;
        }
    }

    private void ShowHaveRechargeDays() => m_daysDes.Text = $"{m_data.rechargeCount}";

    private void ShowOneDayALlCharges() =>
        m_allCharageDes.Text = Localization.Format(
            "EVERY_CONT2",
            JxStringUtils.GetRealCurrencyVal(m_data.tdRechargeNum)
        );

    private void ShowDays()
    {
        // The markers run up to the first term below 1: with dayTerms 1, 2, 3, 0 that is place 3,
        // so three are shown. A rechargeCount of 2 then gives places 0 and 1 the picture
        // rb_ball_01 and place 2 every_bg3.
        foreach (var (day, marker) in m_highLightDaySprite.Take(m_data.dayTerms.FindIndex(term => term < 1)).Index())
        {
            marker.Object.Child<Label>("Label").Text = $"{day + 1}";
            marker.SpriteName = day < m_data.rechargeCount ? "rb_ball_01" : "every_bg3";
            marker.SetActive(true);
        }
    }

    private void ShowDetailDes()
    {
        // With one term or none, the former text stays.
        if (m_data.dayTerms.Count > 1)
            m_detailDes.Text = Localization.Format("DETAIL_DES_1", JxStringUtils.GetRealCurrencyVal(m_data.minAmount));
    }

    private void ShowActivityTimeDes() =>
        m_activityTimeDes.Text = Localization.Format("ACTIVITY_TIME", m_data.actTime ?? "");

    private void SetRewardItem()
    {
        var packs = m_data.packInfo;
        // The rows are built anew each time, so the list must be emptied together with the objects
        // it points to, or a claim could find a row that is gone.
        m_rewardItemList.Clear();
        m_rewardNode.Object.DestroyChildren();
        foreach (var (place, pack) in packs.Index())
        {
            m_rewardItemList.Add(m_rewardNode.AddCopy<JxEveryPackageItem>(m_rewardItem));
            m_rewardItemList[^1].Show(pack, place);
        }
        m_rewardNode.Arrange();
        // The last pack ready to claim decides the scroll place, else the first unearned one, else
        // -1, which the clamp below turns into 0.
        int due = packs.FindLastIndex(pack => pack.collectState == (int)E_GET);
        int wanted = due >= 0 ? due : packs.FindIndex(pack => pack.collectState == (int)E_UNGET);
        // The share is taken over the rows that do not fit: with 7 packs, place 2 gives 2 / 3,
        // about 0.67, and place 5 is cut to 1. Math.Max keeps the divisor from falling below 1 in
        // short lists, and the cast avoids whole-number division.
        m_view.SetAmount(0, Math.Clamp((float)wanted / Math.Max(packs.Count - RowsInView, 1), 0, 1));
        // Without a fifth pack, or with no award in it, the creature shown before stays.
        if (packs.ElementAtOrDefault(FeaturedPack)?.award is [var first, ..])
            ShowCreature(JxItemDataMgr.SharedInstance.GetLocalItemInfo(first.itemId)?.m_characterId ?? 0);
    }

    private void ShowCreature(int speciesId)
    {
        // The id is stored only for a species that the table knows, in the same step that shows
        // it, so the skill and race buttons agree with the creature on show.
        if (JxCharacterDataMgr.SharedInstance.GetLocalCharacter(speciesId) is { } species)
            m_showcase.Show(SpeciesShowcase.Newborn(m_rewardCardId = speciesId), species);
    }

    private void CheckRaceListen() => SpeciesShowcase.OpenStats(SpeciesShowcase.Newborn(m_rewardCardId));

    private void CheckSkillListen() => SpeciesShowcase.OpenMoves(SpeciesShowcase.Newborn(m_rewardCardId));

    private void OnDrag(Vector2 delta) => m_showcase.Turn(delta);

    private void CloseWin()
    {
        JxCheckActivityPanelMgr.GetInstance().OpenNextActivityPanel();
        CloseThisWindow();
    }
}
