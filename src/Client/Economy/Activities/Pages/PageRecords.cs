/*
 * Ties what a page or row shows to the path of the template that shows it. A page record gives
 * ActivityPageData its activity and a section name, which goes after "ActivityCenter/section/"; a
 * row record gives its whole path under "ActivityCenter/item/". ViewManager.CreateItem builds the
 * template at that path and hands the record to the view type its caller names, which casts it
 * back, so the caller must pair the right record with the right view.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>The record of a page: the activity that it shows.</summary>
public abstract record ActivityPageData(ModelActivity Model, string Section)
    : ViewBase("ActivityCenter/section/" + Section);

/// <summary>
/// The string ends a resource path and has to match the template's name as it stands; when no
/// template is found, CreateItem returns null.
/// </summary>
public sealed record CcumulativeChargePage(ModelActivity ccumulativeModel)
    : ActivityPageData(ccumulativeModel, "ui_ccumulativelPage");

public sealed record SevenPage(ModelActivity sevenDayModel) : ActivityPageData(sevenDayModel, "ui_sevenPage");

public sealed record PowerPage(ModelActivity powerModel) : ActivityPageData(powerModel, "ui_powerPage");

public sealed record DropChargePage(ModelActivity dropCharge) : ActivityPageData(dropCharge, "ui_dropPage");

public sealed record BattleRankPage(ModelActivity battleRankModel) : ActivityPageData(battleRankModel, "ui_rankPage");

public sealed record IntegralPage(ModelActivity integralModel) : ActivityPageData(integralModel, "ui_integralPage");

// The records of the rows. Their indices count from 1, as claims do.

public sealed record CcumualtiveItem(
    int RewardRequireRechargeRMB,
    int MyCumulativeRMB,
    DropItems? Dropinfos,
    int ActivityId,
    int Index,
    int RewardState
) : ViewBase("ActivityCenter/item/CcumualtiveItem");

/// <param name="FirstRank">The band runs from this place to <paramref name="NeedRank"/>.</param>
public sealed record BattleRankItem(int FirstRank, int NeedRank, DropItems? Dropinfos)
    : ViewBase("ActivityCenter/item/BattleRankItem");

public sealed record DropItem(
    string RequireStr,
    DropItems? Dropinfos,
    int RemainChargeCount,
    int MaxChargeCount,
    int ActivityId,
    int Index
) : ViewBase("ActivityCenter/item/DropItem");

/// <summary>
/// powerIndex counts from 1, and PowerItemView takes 1 off it for the sprite and the name: the
/// first meal shows active_power_0.
/// </summary>
public sealed record PowerItem(string time, int powerIndex, int activityId, int hasArewardTimes, int awardTimeLimit)
    : ViewBase("ActivityCenter/item/PowerItem");

public sealed record IntegralItem(
    int RewardRequireIntegral,
    DropItems? Dropinfos,
    int RechargeTimeLimit,
    int HasRechargeTime,
    int MyIntegral,
    int ActivityId,
    int Index
) : ViewBase("ActivityCenter/item/IntegralItem");

/// <param name="RewardNode">Where the day's rewards are laid out.</param>
public sealed record DayButtonItem(int dayIndex, DropItems Dropinfos, Grid RewardNode)
    : ViewBase("ActivityCenter/item/DayBttonItem");
