/*
 * Describes the area picked on the world map and offers the journey there. Show stores the area,
 * asks the server which creatures are caught, sets up the travel button and opens a tab through
 * SetTab. SetTab fills one of two scrolling lists, whose rows are reused and filled again by the
 * Handle methods. The reply comes later through NetworkProc, which replaces mCaughtPetIds and
 * repaints the rows that exist by then; rows filled afterwards read the same list.
 */
namespace Fernreach.Client.World.Charts;

/// <summary>The side of the map window: an area's wild creatures or its buildings, and the way there.</summary>
public sealed class JxMapAreaInfoPanel : Component
{
    // The marks of the two tabs.
    [Bound]
    private SceneObject PetBtnSprite = null!,
        HomeBtnSprite = null!;

    [Bound]
    private Label AreaNameLabel = null!,
        m_description = null!,
        EmptyTipsLabel = null!,
        m_transmitLabel = null!;

    [Bound]
    private Sprite m_emptyIcon = null!;

    [Bound]
    private Button m_transmit = null!;

    [Bound]
    private ScrollView PetViewPanel = null!,
        HouseViewPanel = null!;

    [Bound]
    private RecyclingContent PetWrapCont = null!,
        HouseWrapCont = null!;

    [Bound]
    private SceneObject m_here = null!;

    /// <summary>
    /// Each is made when its tab is first filled and then kept for later areas.
    /// </summary>
    private CommonLoopMgr? mPetLoopMgr,
        mHouseLoopMgr;
    /// <summary>
    /// Replaced at each fill. The row handler reads this field and not a captured list, which is
    /// how the kept loop manager comes to show a new area's creatures.
    /// </summary>
    private LoopDataListBase<JxLocalAppearPet> mPetLoopData = new();
    private LoopDataListBase<JxLocalRBAreaInfo> mHouseLoopData = new();
    private JxLocalRBAreaInfo? mAreaInfo;
    private MapAreaType mCurrentType;
    /// <summary>
    /// Taken whole from the latest accepted reply, and empty before the first one.
    /// </summary>
    private List<int> mCaughtPetIds = [];

    private static JxSceneDataMgr Scenes => JxSceneDataMgr.SharedInstance;

    /// <param name="areaInfo">Looked up when null.</param>
    public void Show(int areaId, MapAreaType areaType, JxLocalRBAreaInfo? areaInfo)
    {
        // An unknown area leaves the panel showing what it showed before. The fields are set ahead
        // of ShowWay and SetTab, because both read them.
        if ((areaInfo ?? Scenes.GetAreaInfo(areaId)) is not { } area)
            return;
        (mAreaInfo, mCurrentType) = (area, areaType);
        (AreaNameLabel.Text, m_description.Text) = (area.m_areaName, area.m_areaDescription);
        OnReqSendMyCarIllsutions(areaId);
        ShowWay(isHere: areaId == JxSceneDataMgr.currentSceneId);
        // Towns open on their buildings, all other areas on their creatures.
        SetTab(isPet: areaType != MapAreaType.Town);
    }

    /// <summary>
    /// Does nothing until Show has stored an area. The number of rows found decides whether the
    /// hint about an empty list appears.
    /// </summary>
    public void SetTab(bool isPet)
    {
        if (mAreaInfo == null)
            return;
        (PetBtnSprite.IsActive, HomeBtnSprite.IsActive) = (isPet, !isPet);
        PetViewPanel.SetActive(isPet);
        HouseViewPanel.SetActive(!isPet);
        int count = isPet ? InitPetList(mAreaInfo.m_id) : InitHouseList(mAreaInfo.m_id);
        m_emptyIcon.SpriteName = isPet ? "icon_leaf" : "icon_home";
        SetEmptyTips(count > 0 ? "" : Localization.Get(isPet ? "WORLD_MAP_EMPTY_TIPS_1" : "WORLD_MAP_EMPTY_TIPS_2"));
    }

    public bool CheckPetIsCatch(int petId) => mCaughtPetIds.Contains(petId);

    protected override void OnCreate() => this.WhileAlive.AddReplies(NetworkProc);

    private static void OnReqSendMyCarIllsutions(int sceneId) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_ELF_CENTER_1660, new GetPetIllustrationsCS { areaId = sceneId });

    private int InitPetList(int areaId)
    {
        // The creatures of a special area come from the branch map data, those of other areas from
        // the scene data.
        var appearances =
            mCurrentType == MapAreaType.Special
                ? JxBranchMapDataMgr.Instance.GetAppearList(areaId)
                : Scenes.GetAppearPetListByAreaId(areaId);
        mPetLoopData = new(WildCreature.RarestFirst(appearances, row => row.m_id), 1);
        mPetLoopMgr ??= new("MapPetItem", PetWrapCont, HandlePetListItem, 6, 1, 100);
        mPetLoopMgr.FillRows<JxMapPetItem, JxLocalAppearPet>(mPetLoopData, isMin: true, ShowPet);
        return mPetLoopData.Count;
    }

    private int InitHouseList(int areaId)
    {
        mHouseLoopData = new(Scenes.GetAreaHouseList(areaId), 1);
        mHouseLoopMgr ??= new("MapHomeItem", HouseWrapCont, HandleHouseListItem, 6, 1, 100);
        mHouseLoopMgr.FillRows<JxMapHomeItem, JxLocalRBAreaInfo>(mHouseLoopData, isMin: true, ShowHouse);
        return mHouseLoopData.Count;
    }

    /// <summary>
    /// The sign is turned because realIndex counts downwards: a row with realIndex -3 shows entry
    /// 3.
    /// </summary>
    private void HandlePetListItem(SceneObject row, int wrapIndex, int realIndex) =>
        row.Require<LoopItem>().Fill<JxMapPetItem, JxLocalAppearPet>(mPetLoopData.GetPetDataList(-realIndex), ShowPet);

    private void HandleHouseListItem(SceneObject row, int wrapIndex, int realIndex) =>
        row.Require<LoopItem>()
            .Fill<JxMapHomeItem, JxLocalRBAreaInfo>(mHouseLoopData.GetPetDataList(-realIndex), ShowHouse);

    private void ShowPet(JxMapPetItem row, JxLocalAppearPet pet) => row.Init(pet, CheckPetIsCatch);

    private static void ShowHouse(JxMapHomeItem row, JxLocalRBAreaInfo house) => row.Init(house);

    /// <summary>
    /// Whoever is there already can go back to where travellers arrive, which is no main action. In a branch map they cannot: the button is grey, and says why.
    /// </summary>
    private void ShowWay(bool isHere)
    {
        m_here.SetActive(isHere);
        // An area elsewhere gets a gold button with MAP_TRAVEL. The player's own area gets a sand
        // one with MAP_RETURN, or, if it is special, a grey one that keeps MAP_TRAVEL.
        bool leadsNowhere = isHere && mCurrentType == MapAreaType.Special;
        m_transmit.Require<Sprite>().Grey = leadsNowhere;
        m_transmitLabel.Key = isHere && !leadsNowhere ? "MAP_RETURN" : "MAP_TRAVEL";
        m_transmit.NormalSprite = isHere ? "button_sand" : "button_gold";
    }

    /// <summary>
    /// An empty text hides the label's parent, and with it whatever else hangs there.
    /// </summary>
    private void SetEmptyTips(string tips) =>
        (EmptyTipsLabel.Text, EmptyTipsLabel.Object.Parent!.IsActive) = (tips, tips != "");

    private void NetworkProc(RspMsgCntx msg)
    {
        // Other messages and replies that Accept turns down leave the known ids untouched.
        if (msg.msgType != ProtocolId.E_ELF_CENTER_1660 || !msg.Accept(out GetPetIllustrationsSC handbook))
            return;
        mCaughtPetIds = handbook.caughtPetIds;
        SetEnemyIsCatah();
    }

    private void SetEnemyIsCatah()
    {
        // Only the catch mark changes, so the rows need not be filled again. Each row is matched
        // by the PetId that its Init stored.
        foreach (var row in PetWrapCont.GetAllInChildren<JxMapPetItem>())
            row.SetIsCatach(CheckPetIsCatch(row.PetId));
    }

    private void OnHandleClickPet() => SetTab(isPet: true);

    private void OnHandleClickHome() => SetTab(isPet: false);

    private void OnHandleTransmit()
    {
        if (mAreaInfo == null)
            return;
        // This is the case for which ShowWay greys the button, so the two conditions have to
        // change together. Elsewhere the map closes only if the journey was accepted.
        if (mCurrentType == MapAreaType.Special && Scenes.IsCurScene(mAreaInfo.m_id))
            JxPopupWindow.ShowText("BRANCH_MAP_LABEL_6");
        else
            JxWorldMapWindow.CloseIf(JxSceneDataMgr.TransmitToTargetScene(mAreaInfo.m_id));
    }
}
