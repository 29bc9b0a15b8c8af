/*
 * Opens the scene of a battle over the world and takes it down again. OpenScene notes whether
 * there is a versus picture, and OpenCombatScence hides the world's windows and builds a root by
 * battle type. A transition then calls back to start the battle, except for some live duels, which
 * start at once. A wild battle's root stays inactive until OpenGrassScene shows it. CloseScene
 * restores the windows, reports the gains and destroys the root; m_tempRoot and
 * m_staIsInBattleScene tie these steps together.
 */
using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Control;

public partial class JxBattleManager
{
    private const string DefaultMap = "110800001";
    private const string DuelMap = "110800999";
    private const string FishingMap = "RB_BattleScene_Beach";
    private const string TrainerMap = "RB2_BattleScene_Field";
    private const string DungeonMap = "RB2_BattleScene_Cavern";

    // The tower stands above the clouds.
    private const string TowerMap = "RBNG_BattleScene_SnowMountain";

    // The first word that the map's name contains decides.
    private static readonly (string Word, int Effect)[] AirEffects =
    [
        ("Beach", 1100014),
        ("Forest", 1100013),
        ("Cave", 1100010),
        ("Plane", 1100012),
        ("RockMountain", 1100011),
        ("SnowMountain", 1100015),
    ];
    /// <summary>
    /// Read from the top, so order matters: "Mountain" covers both rock and snow maps, and
    /// RBNG_BattleScene_SnowMountain gives MontainGrassScene.
    /// </summary>
    private static readonly (string Word, string Effect)[] EntranceEffects =
    [
        ("Beach", "WaterScene"),
        ("Mine", "MineScene"),
        ("Mountain", "MontainGrassScene"),
        ("Factory", "Factory"),
        ("", "GrassScene"),
    ];

    /// <summary>
    /// Raised in OpenCombatScence and lowered in CloseScene; while it is up, no second root is
    /// built.
    /// </summary>
    private static bool m_staIsInBattleScene;

    /// <summary>The root of the open battle.</summary>
    private SceneObject? m_tempRoot;
    private bool m_flashScreenType;
    private JxTriggerRbScreenCombatShow? m_flashScreenCombatShow;

    // Made on first use: its template may be among the resources that are downloaded after start-up.
    private JxTriggerRbScreenCombatShow Transition =>
        m_flashScreenCombatShow = m_flashScreenCombatShow.OrNull() ?? JxTriggerRbScreenCombatShow.Create();

    public static bool IsInBattleScene() => m_staIsInBattleScene;

    /// <summary>The open battle has a versus picture.</summary>
    public static bool GetlashScreenType() => m_self == null || m_self.m_flashScreenType;

    private void OpenScene()
    {
        // True when the list holds at least one element; a missing list or info gives false. It is
        // set before OpenCombatScence because the choice of transition reads it.
        m_flashScreenType = Store.m_currInstanceInfo?.v_EntityModeList is [_, ..];
        OpenCombatScence();
    }

    private void OpenCombatScence()
    {
        var type = JxBattleDataMgr.CurrType;
        // For a wild battle this message waits until OpenGrassScene, when its root becomes
        // visible.
        if (type != E_TYPE_NORMAL)
            Messenger.Broadcast(JxMacro.CST_BATTLE_OPEN_SCENE);
        ShowWorldWindows(false);
        Store.SetWaitingForTurnEnd(false);
        Store.m_isEscapeBattle = false;
        Store.m_brokenOffReason = null;
        JxLockScreenWindow.Create(10);
        // A repeated request ends here. The resets above have been done again, but the open root
        // is left alone.
        if (m_staIsInBattleScene)
            return;

        m_staIsInBattleScene = true;
        // "Fight again" may be answered in the frame that closes the last battle, whose end would take the new one along.
        m_tempRoot.OrNull()?.DestroyNow();
        BattleLog.Begin(JxBattleDataMgr.Battle);
        switch (type)
        {
            case E_PVP_ROYAL:
                OpenRoyalBattleScene();
                break;
            case E_PVP_MULTY:
                OpenTeamBattleScene();
                break;
            case E_PVE_DOUBLE:
                OpenTeamPveBattleScene();
                break;
            default:
                OpenNormalBattleScene();
                break;
        }
    }

    private void OpenRoyalBattleScene() =>
        OpenDrivenScene<JxRoyalPvpEntityMgr>("RoyalPvpRoot", driver => driver.F_BattleInit());

    private void OpenTeamBattleScene() =>
        OpenDrivenScene<JxTeamPvpEntityMgr>("TeamPvpRoot", driver => driver.StartTeamPvpBattle());

    private void OpenTeamPveBattleScene() =>
        OpenDrivenScene<JxTeamPveMgr>("TeamPveRoot", driver => driver.F_BattleInit(), CreateBattleScene);

    /// <summary>Opens a battle of more than two sides, which has a root and a turn driver of its own.</summary>
    private void OpenDrivenScene<TDriver>(string rootName, Action<TDriver> start, Action? furnish = null)
        where TDriver : Component
    {
        // A root already in the scene is used again, and furnish runs for a new one alone. It runs
        // after m_tempRoot is assigned because CreateBattleScene puts the map under that root.
        m_tempRoot = Scene.Find(rootName);
        if (m_tempRoot == null)
        {
            m_tempRoot = CreateRoot(rootName, rootName, isActive: true);
            furnish?.Invoke();
        }
        // The template has to contain a TDriver, since start uses the result without a check.
        var driver = m_tempRoot.GetInChildren<TDriver>(includeInactive: true)!;
        if (m_flashScreenType)
            Transition.Show(() => start(driver));
        else
            Transition.BlindsShow(() => start(driver));
    }

    private void CreateBattleScene()
    {
        var map = JxBattleSceneMgr.CreateMap(m_tempRoot!, Scenes.GetCurrentAreaInfo()?.m_battleMap, DungeonMap);
        map?.LocalEulerAngles = new(0, 48.5f, 0);
    }

    private void OpenNormalBattleScene()
    {
        var battle = JxBattleDataMgr.Battle;

        // A wild battle stays hidden until the transition has covered the world.
        m_tempRoot = CreateRoot("BattleRoot", "Root(Clone)", isActive: battle.m_type != E_TYPE_NORMAL);
        string map = ChooseMap(battle);
        JxBattleSceneMgr.Instance.StartLoadBattleScene(map, m_tempRoot);
        // Trainer battles alone can count as indoors, where no air effect is added.
        bool isIndoors =
            battle.m_type == E_TYPE_NPC
            && (map.Contains("Dojo") || JxBattleDataMgr.IsFourKing(battle.m_npcInfo?.m_NpcResName));
        if (!isIndoors)
            AddAirEffect(map, m_tempRoot);
        string entrance = m_isFishing
            ? "WaterScene"
            : EntranceEffects.First(effect => map.Contains(effect.Word)).Effect;
        // A map such as RB_BattleScene_Beach gives the path ending in WaterSceneTransform, so the
        // names in the table must match the resources.
        battle.m_fieldAppearEffPath = $"Effects/Common/RB_Eff_CommonEff_{entrance}Transform";
        // ChooseMap and the entrance above both read the flag, so it is cleared after them;
        // otherwise the next battle would also be held at the water.
        m_isFishing = false;

        // Inactive objects are included because a wild battle's root is still switched off at this
        // point.
        var loop = m_tempRoot.GetInChildren<JxBattleEntityManager>(includeInactive: true)!;
        if (battle.m_type == E_TYPE_NORMAL)
            Transition.GrassCautionEff(loop.StartBattle);
        else if (m_flashScreenType && battle.m_type is E_REAL_PVP or E_FairBattle)
            loop.StartBattle();
        // No trainer stands behind these creatures, so there is nobody to introduce.
        else if (battle.m_type is E_DAY_BOSS or E_GOLD or E_EXP or E_TYPE_MYTHICAL)
            Transition.BlindsShow(loop.StartBattle);
        else
            Transition.ShowNpcEffect(loop.StartBattle);
        // Where no transition is used, StartBattle has already run by the time this is sent.
        Messenger.Broadcast(JxMacro.E_BattleScene_LoadCompplete, map);
    }

    /// <summary>
    /// Name and active state are set before the root enters the scene, so a hidden root is never
    /// seen for a moment. A missing template throws.
    /// </summary>
    private SceneObject CreateRoot(string template, string name, bool isActive)
    {
        var root = (
            ResourceMgr.LoadTemplate(template) ?? throw new AssetException($"There is no template \"{template}\".")
        ).CopyAsPrototype();
        root.Name = name;
        root.SetActive(isActive);
        root.EnterScene(Object);
        return root;
    }

    /// <summary>
    /// A trainer with area id 0 takes the map of the current area, and TrainerMap if there is no
    /// area or it names no map. The fishing map is chosen only when the current area is known.
    /// </summary>
    private string ChooseMap(JxInstanceItem.Info battle) =>
        battle.m_type switch
        {
            E_PVP or E_REAL_PVP or E_FairBattle => DuelMap,
            // Not every trainer stands somewhere.
            E_TYPE_NPC => (
                battle.m_npcInfo is { m_areaId: > 0 } trainer
                    ? Scenes.GetAreaInfo(trainer.m_areaId)
                    : Scenes.GetCurrentAreaInfo()
            )?.m_battleMap
                ?? TrainerMap,
            // A daily boss is met in its lair.
            E_DAY_BOSS => DungeonMap,
            E_CHAMPION => TowerMap,
            E_TYPE_MYTHICAL or E_TYPE_GUILD or E_GOLD or E_EXP => DefaultMap,
            _ => Scenes.GetCurrentAreaInfo() is not { } area ? DefaultMap
            : m_isFishing ? FishingMap
            : area.m_battleMap,
        };

    private static void AddAirEffect(string map, SceneObject root)
    {
        // No match gives the default pair with effect 0, which means no effect.
        // RB2_BattleScene_Cavern contains "Cave" and gets 1100010, while 110800999 matches
        // nothing.
        int id = AirEffects.FirstOrDefault(effect => map.Contains(effect.Word)).Effect;
        if (id == 0 || ResourceMgr.CreateBuiltIn($"Effects/Common/{id}") is not { } air)
            return;
        air.AttachTo(root);
        air.SetLayerRecursively(JxBattleSceneMgr.BattleLayer);
        // Position and angles are relative to the parent, so they are set after AttachTo.
        air.LocalPosition = new(0, -0.05f, 0);
        air.LocalEulerAngles = new(0, -90, 0);
    }

    /// <summary>
    /// Answers Open_CombatScence and does nothing when no root exists.
    /// </summary>
    private void OpenGrassScene()
    {
        if (m_tempRoot == null)
            return;
        m_tempRoot.SetActive(true);
        Messenger.Broadcast(JxMacro.CST_BATTLE_OPEN_SCENE);
    }

    private void CloseScene()
    {
        BattleLog.End("left undecided");
        // Reads the field and not Transition, which would create a transition just to cancel it.
        m_flashScreenCombatShow.OrNull()?.Cancel();
        ShowWorldWindows(true);
        if (Store.m_currInstanceInfo?.m_type == E_TYPE_NORMAL)
            v_LastGrassFinishTime = Clock.Time;
        Store.m_isHunting = m_staIsInBattleScene = false;
        // The page after a wild battle lists no items.
        GainTips.TellOfBattle(JxBattleDataMgr.CurrType == E_TYPE_NORMAL ? [] : Store.GetRewardList() ?? []);
        // The gains must have been told by now. Destroying the root clears the list as well,
        // through the entity manager's DeInit.
        Store.SetRewardList(null);
        m_tempRoot.OrNull()?.Destroy();
        TcpLcMgr.CloseNetwork();
        // The delay gives the destroyed root time to go, so that its resources count as unused.
        JxTimerMgr.StartTimer(JxTimerID.E_RELEASE_UNUSED_MEM, 0.1f, JxAppManager.ReleaseUnusedMem);
    }

    /// <summary>
    /// The two messages carry opposite values: showing the world sends true for visible and false
    /// for hiding the top window.
    /// </summary>
    private static void ShowWorldWindows(bool show)
    {
        if (show)
            WorldWindows.Return();
        else
            WorldWindows.Hide();
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_VISABLE, show);
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_HIDE_TOP_WINDOW, !show);
    }
}
