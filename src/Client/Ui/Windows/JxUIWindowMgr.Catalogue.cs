/*
 * Holds what the window manager knows about windows by id: the template to load, whether extra
 * resources are needed, and what stays visible around the window. The tables are independent of
 * each other, so a new window needs an entry in each one that concerns it. An id may appear in a
 * set without having a template here, as E_WINDOW_ID_CHATTING does. Several ids can also share one
 * template, such as the four that use JxPvpExplain, so a template name does not identify a window.
 */
using static Fernreach.Client.Ui.Windows.JxWindowID;

namespace Fernreach.Client.Ui.Windows;

public partial class JxUIWindowMgr
{
    /// <summary>The template of each window that can be opened by its id alone.</summary>
    private static readonly Dictionary<JxWindowID, string> m_UIPrefabPath = new()
    {
        [E_WINDOW_ID_HEROES] = "HeroesWindow",
        [E_WINDOW_ID_CHARACTER] = "CharacterWindow",
        [E_WINDOW_ID_BACKPACK] = "BackpackWindow",
        [E_WINDOW_ID_TEAMS] = "TeamsWindow",
        [E_WINDOW_ID_FRIENDS] = "FriendPanel",
        [E_WINDOW_ID_SMITH] = "",
        [E_WINDOW_ID_INSTANCE_DESC] = "",
        [E_WINDOW_ID_ARENA] = "JxArena",
        [E_WINDOW_ID_ARENACHART] = "JxRankingWindow",
        [E_WINDOW_ID_TASK] = "TaskWindow",
        [E_WINDOW_ID_SHOP] = "JxShop",
        [E_WINDOW_ID_LIGHTTEMPLE] = "JxLightTemple",
        [E_WINDOW_ID_LOTTERYRESULT] = "JxLotteryResult",
        [E_WINDOW_ID_MAILBOX] = "JxMailbox",
        [E_WINDOW_ID_ACTIVITYING] = "JxActivityIng",
        [E_WINDOW_ID_ACTIVITY] = "JxEnterWinPVE",
        [E_WINDOW_ID_ARENARECORD] = "JxArenaRecord",
        [E_WINDOW_ID_MYSTICALSHOP] = "MysticalShopPanel",
        [E_WINDOW_ID_PVE_PREPARE] = "JxPVEPreparePanel",
        [E_WINDOW_ID_PVE_CHALLENGE] = "InstancePrepareWindow",
        [E_WINDOW_ID_PVE_ADVENTURE] = "JxPVEAdventurePanel",
        [E_WINDOW_ID_MAP] = "MapWindow",
        [E_WINDOW_ID_FOURKINGS] = "JxFourkings",
        [E_WINDOW_ID_EXCHANGE_PET] = "CharacterExchangeWindow",
        [E_WINDOW_ID_REAL_PVP] = "RealPvpWindow",
        [E_WINDOW_ID_ENTERGAMEUI] = "JxEnterGameUI",
        [E_WINDOW_ID_REALPVPREWARD] = "JxPvpExplain",
        [E_WINDOW_ID_JXFUNCTIONCOLLECT] = "JxFunCollect",
        [E_WINDOW_ID_GUILD] = "JxGuild",
        [E_WINDOW_ID_GUILDRank] = "JxGuildRank",
        [E_WINDOW_ID_EVERYPACKAGE_WINDOW] = "EveryPackageWindow",
        [E_WINODW_ID_FRIEND_FIGHT] = "FriendFightWindow",
        [E_WINDOW_ID_PRIVATE_PVP] = "PrivatePvpWindow",
        [E_WINDOW_ID_REWARD_TASK] = "RewardTaskWindow",
        [E_WINDOW_ID_SHOWELF] = "JxShowElf",
        [E_WINDOW_ID_GUILD_FRUITTER] = "JxGuildFruittree",
        [E_WINDOW_ID_GUILD_GXRANK] = "JxGuildGxRank",
        [E_WINDOW_ID_GUILD_PUTPET] = "JxGuildPutPet",
        [E_WINDOW_ID_INSCENSE_WIN] = "JxIncenseNew",
        [E_WINDOW_ID_PVP_ROAD_MUSEUM_WINDOW] = "PVPRoadMuseumWindow",
        [E_WINDOW_ID_ROAD_MUSEUM_PVP] = "RoadMuseumPvpWindow",
        [E_WINDOW_ID_ROAD_MUSEUM_CHART] = "RoadMuseumChartWindow",
        [E_WINDOW_ID_ROAD_LEARNMACHINE] = "JxLearningMachineNew",
        [E_WINDOW_ID_ROYALMATCH] = "JxRoyalMatch",
        [E_WINDOW_ID_PVPEXPLAIN] = "JxPvpExplain",
        [E_WINDOW_ID_RESEARCH] = "JxResearch",
        [E_WINDOW_ID_ARENA_REWARD] = "JxPvpExplain",
        [E_WINDOW_ID_PET_LOOK] = "JxArenaRoleDetailed",
        [E_WINDOW_ID_APPLY_TEAM_PANEL] = "MakeTeamWin",
        [E_WINDOW_ID_TEAM_INFO_WIN] = "TeamInfoPanel",
        [E_WINDOW_ID_APPLY_TEAM_WIN] = "ApplyForWin",
        [E_WINDOW_ID_INVITE_WIN] = "InviteWin",
        [E_WINDOW_ID_TEAM_PVP_UI_WINDOW] = "TeamPvpUIWindow",
        [E_WINDOW_ID_CREATE_TEAM_PANEL] = "JxCreateTeamPanel",
        [E_DOUBLE_BATTLE_CHART] = "JxDoubleBattleChart",
        [E_WINDOW_ID_TEAM_PVP_REWARD] = "JxPvpExplain",
        [E_WINDOW_ID_ANIMATEST] = "JxAnimaTest",
        [E_WINDOW_ID_ANIMATESTRANK] = "JxAnimalTrialRank",
        [E_WINDOW_ID_FETTER_WIN] = "JxFetterWin",
        [E_WINDOW_ID_JDLS] = "JxJdlsWindow",
        [E_WINDOW_ID_VIRTUAL_PVP] = "ui_virtualPvp",
        [E_WINDOW_ID_DRILLPLAY] = "JxDrillHome_Root",
        [E_WINDOW_ID_ACTIVITYCENTER] = "ui_ActivityCenter",
        [E_WINDOW_ID_EVERYDAYBOSS] = "JxEveryDayBoss",
        [E_WINDOW_ID_COINOREXPUI] = "JxDupCoinOrExpWin",
        [E_WINDOW_HANDBOOKCOLLECT] = "JxHandbookPanel",
        [E_WINDOW_MACHINESKILLPANEL] = "JxLearningMachinePanel",
        [E_WINDOW_MATERIALCOMPOSITION] = "JxMaterialCompound",
        [E_WINDOW_JxElfexpedition] = "JxTowerElementsWindow",
        [E_WINDOW_JxTpwerBlackShop] = "BlackShopWindow",
        [E_WinDOW_JxHandBookSecondary] = "JxHandBookSecondaryPanel",
        [E_WINDOW_JxAthleticsLeague] = "JxAthleticsLeagueWindow",
        [E_WINDOW_ID_FLICKER_THEME_WINDOW] = "FlickerThemeWindow",
        [E_WINDOW_ID_STAGE_ACTIVITY_WIN] = "tageActivityWindow",
        [E_WINDOW_ID_RECHARGESHOP] = "JxRechargeShop",
        [E_WINDOW_ID_RECHARGERANK] = "JxRechargeRank",
        [E_WINDOW_ID_RECHARGE_TURNPLATE] = "JxRechargeShop",
        [E_WINDOW_ID_SEVEN_TARGET] = "SevenTargetWindow",
        [E_WINDOW_ID_MYSTICG_GIFT] = "JxMysticgGift",
        [E_WINDOW_ID_LUCKWHEEL] = "JxluckWheel",
        [E_WINDOW_ID_LIMITMONSTER] = "MythicalAnimalsWindow",
        [E_WINDOW_ID_LIMITMONSTER_GETSCORE_WIN] = "GetScoreWindow",
        [E_WINDOW_OD_GIFTBAG_MALL] = "JxGiftBagMall",
        [E_WINDOW_PETSHOP] = "JxPetShopWindow",
        [E_WINDOW_ID_SENDTASKWINOW] = "SendTaskMainPanel",
        [E_WINDOW_ID_WEAL] = "JxWeal",
        [E_WINDOW_ID_CHARACTER_CHECKER] = "CharacterCheckerWindow",
        [E_WINDOW_RBHANDBOOK] = "RbHandBookPanel",
    };

    /// <summary>Windows whose resources a small installation must download first.</summary>
    private static readonly HashSet<JxWindowID> NeedExtraResources = [E_WINDOW_ID_EVERYDAYBOSS, E_WINDOW_JxElfexpedition, E_WINDOW_ID_MYSTICG_GIFT, E_WINDOW_OD_GIFTBAG_MALL, E_WINDOW_PETSHOP, E_WINDOW_ID_WEAL, E_WINDOW_ID_ARENACHART,];

    /// <summary>
    /// Windows that are shown without the currency bar. Membership says nothing about the world
    /// behind the window, which OverTheWorld decides: E_WINDOW_ID_FETTER_WIN is listed here but not
    /// there, E_WINDOW_ID_RECHARGESHOP there but not here, and E_WINDOW_PETSHOP in both. A window
    /// that should lose the bar and keep the world in view therefore has to be entered in both
    /// sets.
    /// </summary>
    private static readonly HashSet<JxWindowID> WithoutCurrencyBar = [E_WINDOW_ID_CHATTING, E_WINDOW_ID_REGNMGR, E_WINDOW_ID_ENTERGAMEUI, E_WINDOW_ID_EVERYPACKAGE_WINDOW, E_WINODW_ID_FRIEND_FIGHT, E_WINDOW_ID_PRIVATE_PVP, E_WINDOW_ID_ROAD_MUSEUM_PVP, E_WINDOW_ID_APPLY_TEAM_PANEL, E_WINDOW_ID_TEAM_INFO_WIN, E_WINDOW_ID_APPLY_TEAM_WIN, E_WINDOW_ID_INVITE_WIN, E_WINDOW_ID_TEAM_PVP_UI_WINDOW, E_WINDOW_ID_CREATE_TEAM_PANEL, E_WINDOW_ID_FETTER_WIN, E_WINDOW_ID_FLICKER_THEME_WINDOW, E_WINDOW_ID_STAGE_ACTIVITY_WIN, E_WINDOW_ID_SEVEN_TARGET, E_WINDOW_ID_MYSTICG_GIFT, E_WINDOW_ID_LUCKWHEEL, E_WINDOW_OD_GIFTBAG_MALL, E_WINDOW_PETSHOP, E_WINDOW_ID_MAX,];

    /// <summary>Windows behind which the world stays in view.</summary>
    private static readonly HashSet<JxWindowID> OverTheWorld = [E_WINDOW_ID_CHATTING, E_WINDOW_ID_RISKERSHOP, E_WINDOW_ID_REGNMGR, E_WINDOW_ID_ENTERGAMEUI, E_WINDOW_ID_EVERYPACKAGE_WINDOW, E_WINDOW_ID_INSCENSE_WIN, E_WINDOW_ID_APPLY_TEAM_PANEL, E_WINDOW_ID_TEAM_INFO_WIN, E_WINDOW_ID_APPLY_TEAM_WIN, E_WINDOW_ID_INVITE_WIN, E_WINDOW_ID_CREATE_TEAM_PANEL, E_WINDOW_ID_ANIMATESTRANK, E_WINDOW_AUCTIONROOM, E_WINDOW_ID_STAGE_ACTIVITY_WIN, E_WINDOW_ID_RECHARGESHOP, E_WINDOW_ID_RECHARGERANK, E_WINDOW_ID_RECHARGE_TURNPLATE, E_WINDOW_ID_SEVEN_TARGET, E_WINDOW_ID_MYSTICG_GIFT, E_WINDOW_ID_LUCKWHEEL, E_WINDOW_ID_LIMITMONSTER, E_WINDOW_OD_GIFTBAG_MALL, E_WINDOW_PETSHOP, E_WINDOW_ID_MAX, E_WINDOW_ID_RuneAcquire, E_WINDOW_ID_Endeavor,];

    /// <summary>
    /// The set lists the exceptions, so an id that is missing from it keeps the bar.
    /// E_WINDOW_ID_HEROES is not listed and gives false, while E_WINDOW_ID_LUCKWHEEL is listed and
    /// gives true. This answers for one window alone; it neither looks at the stack nor changes the
    /// bar itself.
    /// </summary>
    public static bool IsHideCurrencyBar(JxWindowID wndID) => WithoutCurrencyBar.Contains(wndID);

    /// <summary>
    /// The test is negated, so the default is the opposite of the currency bar's: an id that is not
    /// listed hides the scene camera. E_WINDOW_ID_HEROES gives true, while E_WINDOW_ID_MYSTICG_GIFT
    /// gives false and leaves the world visible. A new window that does not cover the whole screen
    /// needs an entry in OverTheWorld, or the world behind it will count as hidden.
    /// </summary>
    public static bool IsHideSceneCamera(JxWindowID wndID) => !OverTheWorld.Contains(wndID);
}
