/*
 * Runs the tower as a scene to walk through. EnterScene notes where the player stood and sends
 * them here; ReqChampionInfo then waits for the map and the figures before it asks for the climb.
 * Replies reach NetworkProc, whose base stores the climb and calls Show, which gives the figures
 * their defenders and lays the chests. The noted place is static, so it outlives the screen until
 * OnClickLeave uses it.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Tower;

/// <summary>The screen of the tower's scene, where the defenders stand in the way and the chests lie on the ground.</summary>
public sealed class JxChampionLoadMgr : TowerScreen
{
    /// <summary>The NPCs that follow the floors in the layout.</summary>
    private const int Bystanders = 2;

    /// <summary>A chest is opened and taken away whatever the server says; this is a little after that.</summary>
    private const float ChestGoneSeconds = 2;

    /// <summary>
    /// Ordered by chest type, which counts from 1.
    /// </summary>
    private static readonly string[] ChestNames = ["NG_COPPERBOX", "NG_SLIVERBOX", "NG_GOLDBOX"];

    /// <summary>
    /// Set in OnCreate and not cleared here, so read it through the instance property.
    /// </summary>
    private static JxChampionLoadMgr? _instance;

    /// <summary>Who entered, and from where; unknown after a restart.</summary>
    private static (int PlayerId, int AreaId, Vector3 Point, bool IsOnWater)? _wayBack;

    [Bound]
    private Label _floorLabel = null!,
        _tide = null!,
        _chestName = null!,
        _crystals = null!;

    [Bound]
    private Sprite _chestPicture = null!;

    [Bound]
    private Grid _chestContents = null!;

    [Bound]
    private Camera _camera = null!;

    private readonly List<JxChampionChest> _chests = [];

    /// <summary>Null outside the tower's scene.</summary>
    public static JxChampionLoadMgr? instance => _instance.OrNull();

    public static void EnterScene()
    {
        if (JxSceneDataMgr.SharedInstance.GetAreaInfo(JxSceneDataMgr.CST_CHAMPION_SCENE_ID) is not { } tower)
            return;
        // Only a player coming from outside is noted; a call from within the tower would otherwise
        // replace the way back with a point inside it.
        if (instance == null && JxMainPlayerController.SharedInstance is { } player)
            _wayBack = (
                JxPlayer.sharedInstance.GetId(),
                JxSceneDataMgr.currentSceneId,
                player.Object.Position,
                player.IsSurfing
            );
        JxSceneDataMgr.SendTransmitMessage(tower);
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL);
    }

    /// <summary>
    /// Pairs figures and defenders by position, without the bystanders at the end: of 12 figures
    /// the first 10 get floors 0 to 9. With lastPassId 3, floors 0, 1 and 2 count as passed. Needs
    /// a defender for each such figure.
    /// </summary>
    public void InitPlayerNpc()
    {
        foreach (var (floor, npc) in (JxSceneMgr.Instance?.GetSceneAllNpc() ?? []).SkipLast(Bystanders).Index())
            (npc as JxBlockNpcController)?.Init(Defenders[floor], floor, floor < Climb.lastPassId);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _instance = this;
        JxAppManager.SetCameraViewportRect(_camera);
        // The end of a drag sends the row's new order to the server.
        m_cardItems.ForEach(item => item.DragFinishCallback = ChangeFormationByHand);
        StartRoutine(ReqChampionInfo);
    }

    /// <summary>It comes and goes with the main screen, which talks and battles hide.</summary>
    protected override void OnLateUpdate() =>
        _camera.Enabled =
            Defenders.Count > 0
            && JxCityMainUICtrl.GetInstance()?.IsShown == true
            && JxUIWindowMgr.SharedInstance?.IsEmpty() != false;

    protected override void NetworkProc(RspMsgCntx msg)
    {
        base.NetworkProc(msg);
        // A refused claim leaves rewardStatus unchanged, so laying the chests again brings back
        // the one that was taken away. Doing it at once would collide with the chest that is still
        // vanishing.
        if (msg.msgType == E_CHAMPION_REWARD_GET_2504 && !msg.Ok)
            CallLater(LayChests, ChestGoneSeconds);
        _crystals.Text = $"{JxPlayer.sharedInstance.GetCrystal()}";
    }

    protected override void Show(RspMsgCntx cause)
    {
        if (cause.msgType is E_CHAMPION_INFO_2501 or E_CHAMPION_RESET_2506)
        {
            // The climb goes on when only the team or the day has changed.
            if (cause.IsAnswer && cause.msgType == E_CHAMPION_RESET_2506)
                JxMainPlayerController.SharedInstance?.ReturnToTowerEntrance();
            InitPlayerNpc();
            LayChests();
        }
        else if (cause.msgType == E_CHAMPION_LOAD_251062)
        {
            // The base class has already stored the swept climb, so lastPassId is the new height
            // here.
            JxSceneMgr.Instance?.FastSkillNpcData(Climb.lastPassId);
            JxPopupWindow.ShowText("TOWER_SWEPT", Climb.lastPassId);
        }
        // ShownFloor counts from 0: with 3 of 10 floors passed this reads 4/10, and at the top it
        // stays at 10/10.
        _floorLabel.Text = Localization.Format("TOWER_FLOOR", $"{ShownFloor + 1}/{Defenders.Count}");
        _tide.Text = mChampionTarget == null ? Localization.Get("TOWER_TOP") : TideText;
        // Type 2 takes the name at index 1 and the picture close_2.
        int kind = Table.m_championChestList[ShownFloor].m_chestType;
        (_chestName.Key, _chestPicture.SpriteName) = (ChestNames[kind - 1], $"close_{kind}");
        _chestContents.ShowRewards(Table.m_localTowerRewardList[ShownFloor].Contents(isTideWon: false));
    }

    private static void OnClickLeave()
    {
        // The pattern fails when nothing was noted. The id check keeps a player who logged in
        // later from being sent to another player's place; both cases lead to the first area.
        if (_wayBack is var (playerId, areaId, point, isOnWater) && playerId == JxPlayer.sharedInstance.GetId())
            JxSceneDataMgr.SendTransmitMessage(areaId, point, areaId, isOnWater);
        else
            JxSceneDataMgr.SendTransmitMessage(JxSceneDataMgr.SharedInstance.GetAreaInfo(WorldIds.FirstArea)!);
        _wayBack = null;
    }

    private IEnumerator ReqChampionInfo()
    {
        // The player must exist before being moved to the entrance.
        yield return Wait.Until(() => RbMapDataMgr.MapLoadOk && JxMainPlayerController.SharedInstance != null);
        JxMainPlayerController.SharedInstance!.ReturnToTowerEntrance();
        // The defenders are matched to the figures by position, so every figure must stand first.
        yield return Wait.Until(() =>
            JxSceneMgr.Instance?.GetSceneAllNpc().Count == Table.m_championChestList.Count + Bystanders
        );
        yield return null;
        HttpMgr.HttpCmdWaitingRequest(E_CHAMPION_INFO_2501);
    }

    /// <summary>
    /// Clears the old chests first, so repeated calls do not double them. A chest may already be
    /// gone by itself, hence OrNull.
    /// </summary>
    private void LayChests()
    {
        _chests.ForEach(chest => chest.OrNull()?.Object.Destroy());
        _chests.Clear();
        // The index is taken before filtering, so a chest keeps its floor: if floor 0 is claimed,
        // the first one laid is Chest2. rewardStatus needs an entry for each table row.
        foreach (var (floor, row) in Table.m_championChestList.Index().Where(row => Climb.rewardStatus[row.Index] < 1))
        {
            float[] place = Array.ConvertAll(row.m_chestPos.Split(';'), text => JxUtils.ParseFloat(text));
            _chests.Add(JxChampionChest.Create(new(place), $"Chest{floor + 1}", floor + 1));
        }
    }
}
