/*
 * Holds compile-time constants only, with nothing to initialise or call. The compiler copies a
 * const into the code that uses it, so an assembly built against an old value keeps it until it is
 * rebuilt. The class is partial, so a name must be unique across all its declarations.
 */
namespace Fernreach.Client.Util.Constants;

// The ids and codes that tables, servers and stored preferences use.
public static partial class JxGlobalConst
{
    // Item ids.
    public const int UI_ITEM_ID_SHUIJING = 100400011;
    public const int UI_ITEM_ID_GOLD = 100000001;
    public const int UI_ITEM_ID_DIAMOND = 100000002;
    /// <summary>
    /// An id in spite of its name, not an amount: it follows UI_ITEM_ID_GOLD and is therefore
    /// 100000001.
    /// </summary>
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
    /// <summary>
    /// Each name ends in its own value. The 101 to 105 group and the 201 and 202 pair do not
    /// overlap, so one switch can tell them apart.
    /// </summary>
    public const int E_GET_ACTIVITY_101 = 101;
    public const int E_GET_ACTIVITY_102 = 102;
    public const int E_GET_ACTIVITY_103 = 103;
    public const int E_GET_ACTIVITY_104 = 104;
    public const int E_GET_ACTIVITY_105 = 105;
    public const int E_GET_BACKATTACK_SUCCESS_201 = 201;
    public const int E_GET_BACKATTACK_FAIL_202 = 202;

    // Ids of creatures, people and places.
    public const int E_PET_OPENANIMATION_CARDID = 170100002;
    public const int ACTIVITY_SLC_NPC_ID = 119900001;
    public const int ACTIVITY_LMDS_NPC_ID = 119900002;
    public const int ACTIVITY_DZZX_NPC_ID = 119900003;
    public const int ACTIVITY_SDTW_NPC_ID = 119900004;
    /// <summary>
    /// These ids have gaps, such as 110303802, so they cannot be walked as a range.
    /// </summary>
    public const int GULID_FRUITTREE_ID = 110303801;
    public const int GULID_GXRANK_ID = 110303803;
    public const int GULID_SHELF_ID = 110303804;
    public const int GULID_TASK_ID = 110303805;
    public const int CJ_GULID_ID = 110010000;
    public const int CJ_GJZL_ID = 110600005;

    // Item styles.
    public const int E_ITEMSTYLE_ANIMAT = 33;

    // Limits and levels.
    public const int CST_MAX_ACITIVE_REWARD_COUNT = 20;
    public const int E_USERNAME_NUM = 18;
    public const int E_PASSWORD_NUM = 16;
    public const int E_GULID_KJ_MAX_LV = 20;
    public const int E_PVP_LV = 10;
}
