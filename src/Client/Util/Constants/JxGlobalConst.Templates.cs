/*
 * Gives code one place for the names of templates, so that a renamed template is changed here and
 * not at each caller. The values are plain strings, which the compiler does not check, and several
 * differ from what the constant's name suggests, so read the value before searching for a
 * template. Nothing here loads or tests a template.
 */
namespace Fernreach.Client.Util.Constants;

// The names of templates and texture folders.
public static partial class JxGlobalConst
{
    // Template names.
    public const string UI_DIR_PREFABS = "";
    /// <summary>
    /// Ends in a slash, so a texture's name can be appended directly: "Texture/Activity/" and "a"
    /// give "Texture/Activity/a".
    /// </summary>
    public const string UI_DIR_TEXTUREACRIVITY = "Texture/Activity/";
    public const string UI_NAME_UISYSTEM = "JxUISystem";
    public const string UI_NAME_SCROLLVIEWVERTICAL = "JxScrollViewVertical";
    public const string UI_NAME_SCROLLVIEWHORIZONTAL = "JxScrollViewHorizontal";
    public const string UI_NAME_SHOP = "JxShop";
    public const string UI_NAME_SHOPSUBKEY = "JxShopSubkey";
    public const string UI_NAME_LOTTERYRESULT = "JxLotteryResult";
    public const string UI_NAME_LOTTERYRESULTICON = "JxLotteryResultIcon";
    /// <summary>
    /// A template of its own beside JxLotteryResultIcon, not a number added to that name at run
    /// time.
    /// </summary>
    public const string UI_NAME_LOTTERYRESULTICON4 = "JxLotteryResultIcon4";
    public const string UI_NAME_MAILBOX = "JxMailbox";
    public const string UI_NAME_MAILBOXSUBKEY = "JxMailboxSubkey";
    public const string UI_NAME_LIGHTTEMPLE = "JxLightTemple";
    /// <summary>
    /// The value shares no word with the constant: a search for "ActivityPvp" does not find
    /// JxAllPlayPanel.
    /// </summary>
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
    /// <summary>
    /// The ranking templates have general names, without "Arena", unlike the other ARENA constants
    /// around them.
    /// </summary>
    public const string UI_NAME_ARENABACHART = "JxRankingWindow";
    public const string UI_NAME_ARENABACHARTSUB = "JxRankItem";
    public const string UI_NAME_ARENARECORD = "JxArenaRecord";
    public const string UI_NAME_ARENARECORDSUB = "JxArenaRecordSub";
    public const string UI_NAME_JXSHOPVIPTIP = "JxShopVipTip";
    public const string UI_NAME_JXSHOPVIPTIPSUB = "JxShopVipSub";
    public const string UI_NAME_JXSERVERSCLECT = "JxServerSelect";
    public const string UI_NAME_JXSERVERSCLECTSUB = "JxServerSelectSub";
    public const string UI_NAME_JXSERVERSCLECTAGESUB = "JxServerSelectAgeSub";
    /// <summary>
    /// The value leaves out the "Age" that the constant has, so the two "Age" names cannot be built
    /// from each other by adding "List".
    /// </summary>
    public const string UI_NAME_JXSERVERSCLECTAGELISTSUB = "JxServerSelectListSub";
    public const string UI_NAME_JXREDTIP = "JxRedTip";
    /// <summary>
    /// Distinct from JxScrollViewVertical and JxScrollViewHorizontal above; the two families are
    /// separate templates and their names are not interchangeable.
    /// </summary>
    public const string UI_NAME_JXSCROLVIEWY = "JxScrollViewY";
    public const string UI_NAME_JXSCROLVIEWY_TX = "JxScrollViewY_TX";
    public const string UI_NAME_JXSCROLVIEWX = "JxScrollViewX";
    public const string UI_NAME_ELFCENTERICON = "ElfCenterIcon";
    public const string UI_NAME_ELFCENTERMAPSCROLL = "ElfCenterMapScroll";
    public const string UI_NAME_ELFCENTERTRAININGICON = "ElfCenterTrainingIcon";
    /// <summary>
    /// Both prefixes, UI_NAME_ and UI_NAEM_, hold template names, so a search for one of them
    /// misses part of the list.
    /// </summary>
    public const string UI_NAEM_ENTERGAMEUI = "JxEnterGameUI";
    public const string UI_NAEM_GUILD = "JxGuild";
    public const string UI_NAEM_GUILDRank = "JxGuildRank";
    public const string UI_NAEM_GUILDADDLIST = "JxGuildApplication";
    /// <summary>
    /// The value has a small l after "Jx", unlike its neighbours; it must stay the same as the
    /// template's name.
    /// </summary>
    public const string UI_NAEM_LUCKWHEEL = "JxluckWheel";
    public const string UI_NAEM_SHOWELF = "JxShowElf";
    public const string UI_NAEM_GUILDFRUITTER = "JxGuildFruittree";
    public const string UI_NAEM_GUILDGXRANK = "JxGuildGxRank";
    public const string UI_NAEM_GUILDPUTPET = "JxGuildPutPet";
    public const string UI_NAEM_GUILDTASK = "JxGuildTask";
    public const string UI_NAEM_GUILDSTUDY = "JxGuildStudy";
    public const string UI_NAEM_GUILDSTUDYElf = "JxGuildStudyUpElf";
    public const string UI_NAEM_RECHARGESHOP = "JxRechargeShop";
    public const string UI_NAEM_RECHARGERANK = "JxRechargeRank";
    public const string UI_NAEM_BOXSHOW = "JxBoxShow";
    public const string UI_NAEM_PETSHOW = "JxPetShow";
    /// <summary>
    /// Named after coins only, while the value speaks of "CoinOrExp".
    /// </summary>
    public const string UI_NAEM_COINDUPLICATION = "JxDupCoinOrExpWindow";
    public const string UI_NAME_HANDBOOKCOLLECT = "JxHandbookPanel";
}
