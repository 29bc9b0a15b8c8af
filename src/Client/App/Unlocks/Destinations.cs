using static Fernreach.Client.Modes.Stages.enEnterWinStyle;
using static Fernreach.Client.Ui.Windows.JxWindowID;
using static Fernreach.Tables.Accounts.GameSystem;
using static Fernreach.Tables.Quests.TaskConditions;

namespace Fernreach.Client.App.Unlocks;

/// <summary>
/// Where each of the game's modes opens, and what is said before. The hub's tiles, the places where items are found, the guide,
/// tasks and people all lead here, by the mode's <see cref="GameSystem"/>.
/// </summary>
public static class Destinations
{
    private const string Later = "ACTIVITY_TITLE_586";

    // csharpier-ignore
    public static readonly IReadOnlyList<Destination> All =
    [
        // The adventures of the hub
        new(StoryStages, null, E_WINDOW_ID_PVE_PREPARE, () => JxPVEPreparePanel.Create(null)) { Tile = XLJ, Tasks = [WinStage] },
        new(ChampionTower, "ACTIVITY_TITLE_234", E_WINDOW_JxElfexpedition) { Tile = GJZL },
        new(DailyBoss, "ACTIVITY_TITLE_221", E_WINDOW_ID_EVERYDAYBOSS) { Tile = SDTH },
        new(RareVisitors, "CAN_PLAY_SSLQ", E_WINDOW_ID_PETBREAK, TellNobodyCalls) { Tile = SSLQ },
        new(DuoDungeon, "CAN_PLAY_TEAM_PVE", E_WINDOW_ID_CREATE_TEAM_PANEL, FindTeam) { Tile = TEAM_PVE },
        new(Trials, "ACTIVITY_TITLE_807", E_WINDOW_ID_ANIMATEST, StayHere) { Tile = SSSL },
        new(TreasureGrounds, "ACTIVITY_TITLE_936", E_WINDOW_ID_COINOREXPUI, OpenTreasureGrounds) { Tile = JBFB },
        new(PracticeGrounds, "ACTIVITY_TITLE_937", E_WINDOW_ID_COINOREXPUI, OpenPracticeGrounds) { Tile = JYFB },

        // Its contests
        new(Arena, "ACTIVITY_TITLE_220", E_WINDOW_ID_VIRTUAL_PVP) { Tile = DZZX },
        new(RankedDuels, "ACTIVITY_TITLE_222", E_WINDOW_ID_REAL_PVP, JxRealPvpWindow.Create) { Tile = LMDS, Tasks = Numbered(38) },
        new(GrandMelee, "CAN_PLAY_ROYAL", E_WINDOW_ID_ROYALMATCH, PlainRoyalTile.SeekHerald) { Tile = HJDZ },
        new(LastStand, "CAN_PLAY_SD", E_WINDOW_ID_ROYALMATCH, SdRoyalTile.OpenLobby) { Tile = XZDD },
        new(ElementHalls, "HALLS_LOCKED", E_WINDOW_ID_PVP_ROAD_MUSEUM_WINDOW, JxPVPRoadMuseumWindow.Create) { Tile = DGZB },
        new(PairDuels, "CAN_PLAY_TEAM_PVP", E_WINDOW_ID_TEAM_PVP_UI_WINDOW, JxCityMainUICtrl.OpenTeamPvpPanel) { Tile = TEAM_PVP },
        new(DraftCup, "ACTIVITY_TITLE_885", E_WINDOW_ID_JDLS, BalanceTile.EnterOrSeekSteward) { Tile = JDLS },
        new(League, "ACTIVITY_TITLE_1069", E_WINDOW_JxAthleticsLeague) { Tile = JJLS },
        new(FairDuels, "ACTIVITY_TITLE_1071", E_WINDOW_ID_FAIR_WINDOW, () => JxFairPvpWindow.Create(null)) { Tile = GPDZ },
        new(StandardDuels, "STANDARD_PVP_LOCKED", E_WINDOW_ID_STAND_WINDOW, () => JxStandardPvpWindow.Create(null)) { Tile = BZC },

        // What has a button of its own on the main screen
        new(Summoning, Later, E_WINDOW_ID_LIGHTTEMPLE, () => JxUISystem.Instance.ShowUI(JxLightTemple.UIName)),
        new(SupplyShop, Later, E_WINDOW_ID_RISKERSHOP, JxRiskerShopWindow.SetCreate),
        new(Research, Later, E_WINDOW_ID_RESEARCH, () => JxUISystem.Instance.ShowUI(JxGlobalConst.UI_NAME_RESEARCH)),
        new(Training, Later, E_WINDOW_ID_POTENCY_WINDOW, () => JxPetPotencyWindow.Create()),
        new(Bonds, Later, E_WINDOW_ID_FETTER_WIN, () => JxFetterWin.CreateWin()),

        // What a person offers
        new(Fishing, Later, E_WINDOW_ID_MAX, BorrowedRod.Cast),
        new(BeastTrial, Later, E_WINDOW_ID_MAX, TrialRing.Enter),
    ];

    public static Destination Of(GameSystem system) =>
        Find(system) ?? throw new ArgumentException($"No line of the destinations is for {system}.", nameof(system));

    /// <summary>Null for an id that is none of these systems.</summary>
    public static Destination? Find(GameSystem system) => All.FirstOrDefault(place => place.System == system);

    public static Destination? Find(enEnterWinStyle tile) => All.FirstOrDefault(place => place.Tile == tile);

    /// <summary>Where a task with this condition is done; null if that is no mode.</summary>
    public static Destination? OfTask(string? condition) =>
        All.FirstOrDefault(place => condition != null && place.Tasks.Contains(condition));

    private static void FindTeam() => JxCreateTeamPanel.CreateWin()?.SetFindTeamBtn();

    private static void OpenTreasureGrounds() => OpenZone(JxDupCoinOrExpWindow.InstanceType.Coin);

    private static void OpenPracticeGrounds() => OpenZone(JxDupCoinOrExpWindow.InstanceType.Exp);

    private static void OpenZone(JxDupCoinOrExpWindow.InstanceType type)
    {
        if (!JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
            JxDupCoinOrExpWindow.Open(type);
    }

    /// <summary>Their window has a number, but no template.</summary>
    private static void TellNobodyCalls() => JxPopupWindow.ShowText("FUNC_NOT_OPEN");

    /// <summary>The trials have a tile, but no window.</summary>
    private static void StayHere() { }
}
