namespace Fernreach.Client.Creatures.Catching;

/// <summary>The main screen's side panel that lists the wild creatures of the grass around the player.</summary>
public sealed partial class JxPetMeetComPanel : Component
{
    // How far the panel slides out: folded, its button stays in reach; hidden, it takes along the time that stands beside it.
    private const float FoldedX = 236,
        HiddenX = 372;

    [Bound]
    private SceneObject ClickBtn = null!,
        GuoFlag = null!,
        ShowNullTips = null!,
        m_InscenseBtn = null!;

    [Bound]
    private PositionTween CurTweenPos = null!;

    [Bound]
    private JxInsMeetItem ShowMeetPetItem = null!;

    [Bound]
    private Grid MeetPetGrid = null!;

    [Bound]
    private Label m_BrightLabel = null!;

    private readonly List<JxInsMeetItem> _rows = [];
    private List<JxLocalAppearPet>? mCacheAppearList;
    private int _listedPatch;
    private bool m_isShow = true;

    /// <summary>The panel is out of the way of a tip, and returns to <see cref="m_preShow"/> afterwards.</summary>
    private bool m_isSwithState;
    private bool m_preShow;

    public enum enPetMeetState
    {
        Null,
        Bright,
        NoBright,
    }

    private static JxSceneDataMgr Scenes => JxSceneDataMgr.SharedInstance;

    public static bool IsBrightGrassByID(int grassId)
    {
        var patch = Scenes
            .GetAllGrassInfoByCheckPoint(JxSceneDataMgr.currentSceneId)
            .Find(row => row.m_grassId == grassId);
        if (patch == null)
            Log.Error($"There is no patch {grassId} here.");
        return patch?.m_obvious == true;
    }

    public void CheckMeetPet()
    {
        if (
            JxMainPlayerController.SharedInstance is not { } player
            || JxPersonalityDataMgr.SharedInstance.Data.m_appearDisInfoList is not [var limits, ..]
        )
            return;
        // On the way through a portal the next area is current already, while the grass is still the last one's.
        if (Scene.Name != $"{JxSceneDataMgr.currentSceneId}")
            return;
        var patches = RbMapDataMgr.GetGrassAreaListByDist(player.Object.Position, limits.m_mostNearDistance);
        var pets = patches.Where(patch => patch.distance <= limits.m_mostNearDistance).SelectMany(CreaturesOf).ToList();
        foreach (int enemyId in Scenes.SetUnCatchPetList)
            pets.Remove(pets.Find(pet => pet.enemyId == enemyId)!);
        if (pets.Count > 0)
            SetIncenseData(WildCreature.NearestFirst(pets), IsBrightGrassByID(patches[0].grassId), patches[0].grassId);
        else
            SetIncenseNull();
    }

    public void SetIncenseData(List<IncensePet> pets, bool isBright, int grassId)
    {
        bool isSameLength = _rows.Count(row => row.Object.IsActive) == pets.Count;
        while (_rows.Count < pets.Count)
            _rows.Add(ShowMeetPetItem.Object.Instantiate(MeetPetGrid.Object).Require<JxInsMeetItem>());
        foreach (var (index, row) in _rows.Index())
        {
            (row.Object.Name, row.Object.IsActive) = ($"insItem{index}", index < pets.Count);
            row.Init(pets.ElementAtOrDefault(index), isMainUIIcon: true);
        }
        // The list is redrawn every second, which must not undo the player's scrolling. Some creatures come and go with the hour.
        if (!isSameLength)
        {
            MeetPetGrid.Arrange();
            var list = MeetPetGrid.GetInParents<ScrollView>();
            if (grassId == _listedPatch)
                list?.KeepInBounds(instant: true);
            else
                list?.ResetPosition();
        }
        _listedPatch = grassId;
        ShowNullTips.SetActive(pets.Count == 0);
        HandleBright(
            pets.Count == 0 ? enPetMeetState.Null
                : isBright ? enPetMeetState.Bright
                : enPetMeetState.NoBright,
            grassId
        );
        Messenger.Broadcast(JxMacro.SetCatchInteractive, isBright, grassId);
    }

    public void SetIncenseNull() => SetIncenseData([], isBright: false, grassId: 0);

    public void BtnClick() => ShowOrHidePanel(!m_isShow);

    public void ShowOrHidePanel(bool show)
    {
        m_isShow = show;
        CurTweenPos.Play(!show);
        GuoFlag.LocalEulerAngles = new(0, show ? 0 : 180, 0);
    }

    public void OnHidePetmeetComPanel()
    {
        if (m_isSwithState || !Object.IsActiveInHierarchy)
            return;
        (m_isSwithState, m_preShow) = (true, m_isShow);
        CurTweenPos.To = CurTweenPos.To with { X = HiddenX };
        ShowOrHidePanel(false);
        StartRoutine(CheckActive);
    }

    public void UpdateBranchMap() =>
        mCacheAppearList = JxBranchMapDataMgr.Instance.GetAppearList(JxSceneDataMgr.currentSceneId);

    protected override void OnCreate()
    {
        CurTweenPos.To = CurTweenPos.To with { X = FoldedX };
        ClickBtn.OnClick(BtnClick);
        m_petBtn.OnClick(OnClickPetGoBtn);
        this.WhileAlive.Add<bool>(JxMacro.CST_PETMEETCOM_COM_SHOW, ShowOrHidePetCom);
        this.WhileAlive.Add<bool, int>(JxMacro.CST_HIDE_GULIDWAR_SHOW, ShowOrHideGulidWarShow);
        this.WhileAlive.Add(JxMacro.CST_HIDE_PETMEETCOM, OnHidePetmeetComPanel);
        this.WhileAlive.Add(JxMacro.E_UPDATE_BRANCH_MAP, UpdateBranchMap);
        HandleBright(enPetMeetState.Null, grassId: 0);
        CallRepeating(CheckMeetPet, 0, 1);
    }

    // Hiding the screen ends the wait for a tip, which would leave the panel and its button out of reach.
    protected override void OnEnable()
    {
        if (m_isSwithState)
            StartRoutine(CheckActive);
    }

    private IEnumerable<IncensePet> CreaturesOf(GrassInfo patch)
    {
        bool isBranchMap = Scenes.GetMapInfo(JxSceneDataMgr.currentSceneId)?.m_areaType == MapAreaType.Special;
        if (isBranchMap && mCacheAppearList == null)
            UpdateBranchMap();
        return from row in isBranchMap ? mCacheAppearList! : Scenes.GetAllAppearPetList()
            where row.m_grassId.FirstOrDefault() == patch.grassId
            let enemy = JxCharacterDataMgr.SharedInstance.GetLocalEnemyInfo(row.m_id)
            where enemy != null
            select new IncensePet
            {
                petId = enemy.m_petId,
                distance = patch.distance,
                level = enemy.m_lv,
                enemyId = enemy.m_id,
            };
    }

    /// <summary>Runs once a second, which is what makes a bright patch's time count down.</summary>
    private void HandleBright(enPetMeetState state, int grassId)
    {
        // Nobody is about to leave a patch that has been caught empty.
        bool hasVisitors = state == enPetMeetState.Bright && GroupCatch.InPatch(grassId).Count > 0;
        m_InscenseBtn.SetActive(state == enPetMeetState.NoBright && GroupCatch.IsOffered);
        // Those who are out stay until the others are here, which can take a moment.
        int left = JxCharacterControllerMgr.GetReverseTime() - 1;
        m_BrightLabel.Object.SetActive(hasVisitors && left > 0);
        if (hasVisitors)
            m_BrightLabel.Text = $"{Localization.Get("BRIGHT_TIPS_3")}\n{Countdown.Format(left)}";
    }

    private IEnumerator CheckActive()
    {
        do yield return null;
        while (JxTipsBase.m_showCount > 0);
        CurTweenPos.To = CurTweenPos.To with { X = FoldedX };
        ShowOrHidePanel(m_preShow);
        m_isSwithState = false;
    }
}
