/*
 * Runs the window of one branch map, with a tab for the creatures there now and one for those that
 * come next. Create builds it and calls Init, which stores the map with the start of its countdown
 * and lets Show fill a tab. Show also settles mCurrentState, which decides what OnClickBtn does,
 * and the label that OnUpdate counts down. When the time has run out, OnUpdate sends a request; on
 * E_UPDATE_BRANCH_MAP, UpdateBranchMap runs Init again with the data then held.
 */
namespace Fernreach.Client.World.Charts;

/// <summary>What the action button of the branch map window does.</summary>
public enum BranchMapState
{
    NotPurchased,
    Purchased,
    NotOpen,
}

/// <summary>Which group of creatures the branch map window shows.</summary>
public enum BranchMapOpenType
{
    Current,
    Next,
}

/// <summary>Shows who lives in a branch map now and next, sells entry to it and takes the player there.</summary>
public sealed class JxBranchMapWindow : Component
{
    private const int SecondsPerHour = 3600;

    // The marks of the two tabs.
    [Bound]
    private SceneObject CurrentBtn = null!,
        NextBtn = null!;

    [Bound]
    private SceneObject UnOpenGo = null!;

    [Bound]
    private Label m_title = null!,
        BtnLabel = null!,
        EnterTimeLabel = null!,
        EndTimeLabel = null!;

    [Bound]
    private Picture BgTexture = null!;

    [Bound]
    private Grid m_rows = null!;

    /// <summary>
    /// Pictures by name. A failed load is kept as null too, so this window tries each file only
    /// once.
    /// </summary>
    private readonly Dictionary<string, Texture?> _pictures = [];
    private FeederLineMap mMapInfo = null!;
    private BranchMapState mCurrentState;
    /// <summary>
    /// Null while nothing counts down: on the next tab, and once the time has run out.
    /// </summary>
    private Label? mCurrentShowTimeLabel;
    private float mLastRealTime;

    private static JxSceneDataMgr Scenes => JxSceneDataMgr.SharedInstance;

    /// <summary>
    /// Looked up afresh at each read, so it follows mMapInfo. Without goods the button shows a
    /// price of 0 and BuyMap does nothing.
    /// </summary>
    private MallPageModel? mMallInfo => JxCrystalMallDataMgr.SharedInstance.GetMallItemInfo(mMapInfo.goodsId);

    /// <summary>The seconds that one entry lasts, unless the group leaves sooner.</summary>
    private int mPermitTime => (Scenes.GetPetGroupInfo(mMapInfo.groupingId)?.m_permitTime ?? 0) * SecondsPerHour;

    public static void Create(FeederLineMap mapInfo, BranchMapOpenType openType) =>
        ResourceMgr.CreateUiPrefab<JxBranchMapWindow>("BranchMap_UI_Root").Init(openType, mapInfo);

    /// <summary>
    /// Relies on WildCreature.Of finding a creature for each id that RarestFirst returns, as the
    /// result is used without a check.
    /// </summary>
    public static List<BranchMapPetInfo> GetPetInfo(List<AppearPet> appearList) =>
        [
            .. WildCreature
                .RarestFirst(appearList, pet => pet.petId)
                .Select(pet => WildCreature.Of(pet.petId)!)
                .Select(wild => new BranchMapPetInfo(wild.Enemy.m_lv, wild.Species)),
        ];

    /// <summary>
    /// Map and clock reading are replaced together, because GetLeftTime measures remainingTime from
    /// that reading. Both must be set before Show, which reads the map.
    /// </summary>
    public void Init(BranchMapOpenType openType, FeederLineMap mapInfo)
    {
        (mMapInfo, mLastRealTime) = (mapInfo, JxBranchMapDataMgr.Instance.LastTealTime);
        m_title.Text = Scenes.GetAreaInfo(mapInfo.map)?.m_areaName;
        Show(openType);
    }

    public void Show(BranchMapOpenType openType)
    {
        // The next group is never for sale, so it has no countdown. The current one counts down on
        // EnterTimeLabel once entry is bought, and otherwise on EndTimeLabel with the price on the
        // button.
        bool isNext = openType == BranchMapOpenType.Next;
        (CurrentBtn.IsActive, NextBtn.IsActive) = (!isNext, isNext);
        (mCurrentState, mCurrentShowTimeLabel, BtnLabel.Text) =
            isNext ? (BranchMapState.NotOpen, null, Localization.Get("UN_OPEN"))
            : mMapInfo.opening ? (BranchMapState.Purchased, EnterTimeLabel, Localization.Get("BRANCH_MAP_LABEL_4"))
            : (
                BranchMapState.NotPurchased,
                (Label?)EndTimeLabel,
                Localization.Format("ACTIVITY_TITLE_773", mMallInfo?.costCount ?? 0)
            );
        EnterTimeLabel.Object.Parent!.SetActive(mCurrentState == BranchMapState.Purchased);
        EndTimeLabel.Object.Parent!.SetActive(mCurrentState == BranchMapState.NotPurchased);
        UnOpenGo.SetActive(isNext);
        // Without a picture of its own, the next tab keeps the one already shown, while the
        // current tab goes blank.
        BgTexture.Texture = PictureOf(isNext ? mMapInfo.nextGroupingId : mMapInfo.groupingId)
            ?? (isNext ? BgTexture.Texture : null);

        m_rows.Object.DestroyChildren();
        GetPetInfo(isNext ? mMapInfo.nextGroupingPets : mMapInfo.groupingPets)
            .ForEach(pet => JxBranchMapPetItem.Create(m_rows.Object, pet));
        m_rows.Arrange();
        m_rows.GetInParents<ScrollView>()!.ResetPosition();
    }

    /// <summary>
    /// With remainingTime 600, a stored reading of 100 and a clock at 160, 540 seconds are left.
    /// The cast cuts towards zero, so -0.5 still gives 0 and the result turns negative only a full
    /// second after the end.
    /// </summary>
    public int GetLeftTime() => (int)(mMapInfo.remainingTime - (Clock.RealTime - mLastRealTime));

    protected override void OnCreate()
    {
        JxAppManager.SetCameraViewportRect(GetInChildren<Camera>());
        this.WhileAlive.Add(JxMacro.E_UPDATE_BRANCH_MAP, UpdateBranchMap);
    }

    protected override void OnUpdate()
    {
        if (mCurrentShowTimeLabel == null)
            return;
        mCurrentShowTimeLabel.Text = Countdown.Format(GetLeftTime());
        if (GetLeftTime() >= 0)
            return;
        // Cleared before the request, so that it goes out once and not on every frame. Show sets a
        // label again.
        mCurrentShowTimeLabel = null;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_BRANCH_MAP_2031, 0);
    }

    private Texture? PictureOf(int groupId)
    {
        if (Scenes.GetPetGroupInfo(groupId)?.m_picName is not { Length: > 0 } name)
            return null;
        return _pictures.TryGetValue(name, out var known)
            ? known
            : _pictures[name] = JxFileUtils.CreateTextureFromFile(name + ".png");
    }

    private void OnClickCurrent() => Show(BranchMapOpenType.Current);

    private void OnClickNext() => Show(BranchMapOpenType.Next);

    private void OnClickBtn()
    {
        // Buying is immediate only if the group stays at least as long as one entry lasts. With an
        // m_permitTime of 2, an entry lasts 7200 seconds: at 5400 left the player is first told
        // the time and asked, at 7200 not.
        if (mCurrentState == BranchMapState.NotOpen)
            JxPopupWindow.ShowText("BRANCH_MAP_LABEL_3");
        else if (mCurrentState == BranchMapState.Purchased)
            Enter();
        else if (GetLeftTime() >= mPermitTime)
            BuyMap();
        else
        {
            // Captured because an update may swap mMapInfo while the question is open. The price
            // callback then yields null if the map or group is no longer the one asked about.
            var (map, group) = (mMapInfo.map, mMapInfo.groupingId);
            JxQueryWindow.AskToPay(
                "SHOP_BUY",
                () => mMapInfo.map == map && mMapInfo.groupingId == group ? mMallInfo?.costCount : null,
                _ => Localization.Format("BRANCH_MAP_LABEL_5", m_title.Text, Countdown.Format(GetLeftTime())),
                _ => BuyMap()
            );
        }
    }

    private void Enter()
    {
        // Both windows close only when the journey was accepted; otherwise they stay open for
        // another try.
        if (Scenes.IsCurScene(mMapInfo.map))
            JxPopupWindow.ShowText("BRANCH_MAP_LABEL_6");
        else if (JxSceneDataMgr.TransmitToTargetScene(mMapInfo.map, isBuyMapSuccess: true))
        {
            JxWorldMapWindow.OnCloseWindow();
            CloseWindow();
        }
    }

    private void BuyMap()
    {
        if (mMallInfo is { } goods)
            JxSdkMgr.GetOrderId(goods.mallGoodsId, goods.costCount, goods.titleContent ?? "", isFirstPay: false);
    }

    private void UpdateBranchMap()
    {
        // The tab is read from its mark, so an update leaves the player on the tab they were
        // viewing. If the map is no longer listed, the window stays as it is.
        if (JxBranchMapDataMgr.Instance.GetBranchMapInfo(mMapInfo.map) is { } fresh)
            this.KeepPlaces(() => Init(NextBtn.IsActive ? BranchMapOpenType.Next : BranchMapOpenType.Current, fresh));
    }

    private void CloseWindow() => Object.Destroy();
}
