namespace Fernreach.Client.Util.Constants;

/// <summary>Template names, ids, limits and sprite names that several features share.</summary>
public static class JxGlobalConst
{
    // Template names.
    public const string UI_DIR_PREFABS = "";
    public const string UI_DIR_TEXTUREACRIVITY = "Texture/Activity/";
    public const string UI_NAME_UISYSTEM = "JxUISystem";
    public const string UI_NAME_SCROLLVIEWVERTICAL = "JxScrollViewVertical";
    public const string UI_NAME_SCROLLVIEWHORIZONTAL = "JxScrollViewHorizontal";
    public const string UI_NAME_SHOP = "JxShop";
    public const string UI_NAME_SHOPSUBKEY = "JxShopSubkey";
    public const string UI_NAME_LOTTERYRESULT = "JxLotteryResult";
    public const string UI_NAME_LOTTERYRESULTICON = "JxLotteryResultIcon";
    public const string UI_NAME_LOTTERYRESULTICON4 = "JxLotteryResultIcon4";
    public const string UI_NAME_MAILBOX = "JxMailbox";
    public const string UI_NAME_MAILBOXSUBKEY = "JxMailboxSubkey";
    public const string UI_NAME_LIGHTTEMPLE = "JxLightTemple";
    public const string UI_NAME_ACTIVITY = "JxEnterWinPVE";
    public const string UI_NAME_ACTIVITYPVP = "JxAllPlayPanel";
    public const string UI_NAME_ACTIVITYENTER = "JxActivityEnter";
    public const string UI_NAME_ACTIVITYING = "JxActivityIng";
    public const string UI_NAME_ACTIVITYINGGET = "JxActivityIngGet";
    public const string UI_NAME_ACTIVITYINGLIST = "JxActivityIngList";
    public const string UI_NAME_ACTIVITYINGGETSHOW = "JxActivityIngShow";
    public const string UI_NAME_ARENA = "JxArena";
    public const string UI_NAME_ARENAROLE = "JxArenaRole";
    public const string UI_NAME_ARENAROLEDETAILED = "JxArenaRoleDetailed";
    public const string UI_NAME_ARENAROLEDETAILED2 = "JxArenaRoleDetailed2";
    public const string UI_NAME_ARENABACHART = "JxRankingWindow";
    public const string UI_NAME_ARENABACHARTSUB = "JxRankItem";
    public const string UI_NAME_ARENARECORD = "JxArenaRecord";
    public const string UI_NAME_ARENARECORDSUB = "JxArenaRecordSub";
    public const string UI_NAME_JXSHOPVIPTIP = "JxShopVipTip";
    public const string UI_NAME_JXSHOPVIPTIPSUB = "JxShopVipSub";
    public const string UI_NAME_JXSERVERSCLECT = "JxServerSelect";
    public const string UI_NAME_JXSERVERSCLECTSUB = "JxServerSelectSub";
    public const string UI_NAME_JXSERVERSCLECTAGESUB = "JxServerSelectAgeSub";
    public const string UI_NAME_JXSERVERSCLECTAGELISTSUB = "JxServerSelectListSub";
    public const string UI_NAME_JXITEMICON = "JxItemIcon";
    public const string UI_NAME_JXREDTIP = "JxRedTip";
    public const string UI_NAME_JXSCROLVIEWY = "JxScrollViewY";
    public const string UI_NAME_JXSCROLVIEWY_TX = "JxScrollViewY_TX";
    public const string UI_NAME_JXSCROLVIEWX = "JxScrollViewX";
    public const string UI_NAME_ELFCENTERICON = "ElfCenterIcon";
    public const string UI_NAME_ELFCENTERMAPSCROLL = "ElfCenterMapScroll";
    public const string UI_NAME_ELFCENTERTRAININGICON = "ElfCenterTrainingIcon";
    public const string UI_NAME_FOURKINGS = "JxFourkings";
    public const string UI_NAEM_ENTERGAMEUI = "JxEnterGameUI";
    public const string UI_NAEM_GUILD = "JxGuild";
    public const string UI_NAEM_GUILDRank = "JxGuildRank";
    public const string UI_NAEM_GUILDADDLIST = "JxGuildApplication";
    public const string UI_NAEM_LUCKWHEEL = "JxluckWheel";
    public const string UI_NAEM_SHOWELF = "JxShowElf";
    public const string UI_NAEM_GUILDFRUITTER = "JxGuildFruittree";
    public const string UI_NAEM_GUILDGXRANK = "JxGuildGxRank";
    public const string UI_NAEM_GUILDPUTPET = "JxGuildPutPet";
    public const string UI_NAEM_GUILDTASK = "JxGuildTask";
    public const string UI_NAEM_GUILDSTUDY = "JxGuildStudy";
    public const string UI_NAEM_GUILDSTUDYElf = "JxGuildStudyUpElf";
    public const string UI_NAEM_PROPERTYBREAK = "JxPropertyBreak";
    public const string UI_NAEM_PROPERTYHE = "JxPropertyHe";
    public const string UI_NAEM_LEARNMACHINE = "JxLearningMachineNew";
    public const string UI_NAEM_ROYALMATCH = "JxRoyalMatch";
    public const string UI_NAEM_PVPEXPLAIN = "JxPvpExplain";
    public const string UI_NAME_RESEARCH = "JxResearch";
    public const string UI_NAEM_RECHARGESHOP = "JxRechargeShop";
    public const string UI_NAEM_RECHARGERANK = "JxRechargeRank";
    public const string UI_NAEM_BOXSHOW = "JxBoxShow";
    public const string UI_NAEM_PETSHOW = "JxPetShow";
    public const string UI_NAEM_COINDUPLICATION = "JxDupCoinOrExpWindow";
    public const string UI_NAME_HANDBOOKCOLLECT = "JxHandbookPanel";

    // Item ids.
    public const int UI_ITEM_ID_SHUIJING = 100400011;
    public const int UI_ITEM_ID_GOLD = 100000001;
    public const int UI_ITEM_ID_DIAMOND = 100000002;
    public const int E_GOLD_NUM = UI_ITEM_ID_GOLD;
    public const int E_DIAMOND_NUM = UI_ITEM_ID_DIAMOND;
    public const int E_TF_NUM = 100400024;
    public const int E_PET_PACK_NUM = 100000006;
    public const int ITEM_GUILA_MU = 100000016;
    public const int ITEM_GUILA_FEI = 100000017;
    public const int ITEM_GUILA_SHI = 100000018;
    public const int ITEM_GUILA_GUO = 100000019;

    // Activity data keys and codes.
    public const string CST_ACTIVITYMGR_DATA = "ActivityMgrData";
    public const string CST_BACKATTACK_DATA = "BackAttack";
    public const int E_GET_ACTIVITY_101 = 101;
    public const int E_GET_ACTIVITY_102 = 102;
    public const int E_GET_ACTIVITY_103 = 103;
    public const int E_GET_ACTIVITY_104 = 104;
    public const int E_GET_ACTIVITY_105 = 105;
    public const int E_GET_BACKATTACK_SUCCESS_201 = 201;
    public const int E_GET_BACKATTACK_FAIL_202 = 202;

    // Limits and levels.
    public const int CST_MAX_ACITIVE_REWARD_COUNT = 20;
    public const int E_USERNAME_NUM = 18;
    public const int E_PASSWORD_NUM = 16;
    public const int E_GULID_KJ_MAX_LV = 20;
    public const int E_PVP_LV = 10;
    public const int E_HANDBOOKMAXLV = 10;

    // Ids of creatures, people and places.
    public const int E_PET_OPENANIMATION_CARDID = 170100002;
    public const int ACTIVITY_SLC_NPC_ID = 119900001;
    public const int ACTIVITY_LMDS_NPC_ID = 119900002;
    public const int ACTIVITY_DZZX_NPC_ID = 119900003;
    public const int ACTIVITY_SDTW_NPC_ID = 119900004;
    public const int GULID_FRUITTREE_ID = 110303801;
    public const int GULID_GXRANK_ID = 110303803;
    public const int GULID_SHELF_ID = 110303804;
    public const int GULID_TASK_ID = 110303805;
    public const int CJ_GULID_ID = 110010000;
    public const int CJ_GJZL_ID = 110600005;

    // Item styles.
    public const int E_ITEMSTYLE_ANIMAT = 33;

    // The stored preference that holds the chosen creature sort order.
    public const string CST_CARDS_SORT_TYPE = "CardsSortType";

    // Sprite names.
    public const string STAR_LOCKED_EASY = "Star_Locked_Easy";
    public const string STAR_OPENED_EASY = "Star_Opened_Easy";
    public const string STAR_OPENED_NORMAL = "Star_Opened_Normal";
    public const string STAR_OPENED_HARD = "Star_Opened_Hard";
    public const string STAR_PASSED_EASY = "Star_Passed_Easy";
    public const string STAR_PASSED_NORMAL = "Star_Passed_Normal";
    public const string STAR_PASSED_HARD = "Star_Passed_Hard";
    public const string LIGHTTEMLE_PETCHOSE = "LightTemple_PetChoose";
    public const string LIGHTTEMLE_PETDISAPPEAR = "LightTemple_PetDisappear";
    public const string LIGHTTOWER_YELLOW = "TowerYellow";
    public const string LIGHTTOWER_RED = "TowerRed";
    public const string LIGHTTOWER_GREEN = "TowerGreen";
    public const string LIGHTTOWER_BLUE = "TowerBlue";
    public const string LIGHTTOWER_PURPLE = "TowerPurple";
    public const string LIGHTTOWER_SELECT = "TowerSelect";

    // The shop art is filed the other way round: the diamond offers use the "Gold" sprites.
    public const string SHOP_DIAMOND_1 = "Gold_01";
    public const string SHOP_DIAMOND_2 = "Gold_02";
    public const string SHOP_DIAMOND_3 = "Gold_03";
    public const string SHOP_DIAMOND_4 = "Gold_04";
    public const string SHOP_DIAMOND_5 = "Gold_05";
    public const string SHOP_DIAMOND_6 = "Gold_06";
    public const string SHOP_GolD_1 = "Diamond_01";
    public const string SHOP_GolD_2 = "Diamond_02";
    public const string SHOP_GolD_3 = "Diamond_03";
    public const string SHOP_GolD_4 = "Diamond_04";
    public const string SHOP_GolD_5 = "Diamond_05";
    public const string SHOP_GolD_6 = "Diamond_06";
}
