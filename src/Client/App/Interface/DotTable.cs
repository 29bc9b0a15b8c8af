namespace Fernreach.Client.App.Interface;

/// <summary>
/// What lights each red dot that leads the player somewhere, and what puts it out. A dot says that there is something to take, or something new to decide;
/// that a window exists, or that something could be paid for, is no reason. A template puts one on a button or a tab with <see cref="ShowsDot"/>; the button
/// that takes a prize has one of its own while it can be pressed.
/// </summary>
public static class DotTable
{
    /// <summary>An activity whose state carries no rewards.</summary>
    private const int SilentActivityId = 888881;

    /// <summary>Lit while something waits behind a button or a tab. They go out when it has been taken, read or answered.</summary>
    private static readonly Dictionary<Dot, Func<bool>> Buttons = new()
    {
        [Dot.None] = () => false,
        [Dot.Tasks] = () => Enum.GetValues<TaskWindowOpenType>().Any(HasFinishedTask),
        [Dot.Feats] = () => JxTaskController.GetInstance().CheckAchRedPoint(),
        [Dot.Adventure] = () => IsLit(Dot.Missions) || IsLit(Dot.StarChests),
        [Dot.StarChests] = () => JxSceneDataMgr.SharedInstance.GetAllCheckPointInfo().Exists(IsLit),
        [Dot.Missions] = () => JxRedPoint.checkEnable(RedKey.missionsDone),
        [Dot.Events] = () => HasPrize(ActivityClass.E_NORMAL),
        [Dot.Perks] = () => HasPrize(ActivityClass.E_WELFARE) || IsLit(Dot.InviterPrize),
        [Dot.InviterPrize] = () => ToldPrizes.Has(Dot.InviterPrize),
        [Dot.DailyPacks] = () => ToldPrizes.Has(Dot.DailyPacks),
        [Dot.VipGifts] = () => Hub.VipGiftIsGet(),
        [Dot.PassGifts] = () => ToldPrizes.Has(Dot.PassGifts),
        [Dot.Lounge] = () => JxLocalActivityDataMgr.Instance().GetVIPAllActivityData()?.Exists(IsLit) == true,
        [Dot.Rebates] = () => JxRechargeShopDataMgr.GetInstance().m_rechargeList?.Sum(rebate => rebate.num) > 0,
        [Dot.PlayTime] = () => JxOnLineRewardBtn.Instance.OrNull()?.IsDue == true,
        [Dot.Goals] = () => ToldPrizes.Has(Dot.Goals),
        [Dot.Festival] = () => ToldPrizes.Has(Dot.Festival),
        [Dot.FreeDraw] = () => HasFreeDraw(0) || HasFreeDraw(1) || Hub.IsLotteryTicketDebrisEnough(),
        [Dot.Collection] = () => IsLit(Dot.Mounts) || IsLit(Dot.Outfits),
        [Dot.Mounts] = () => Looks.ShowMountRedPoint(),
        [Dot.Outfits] = () => Looks.ShowRuleSkinRedPoint(),
        [Dot.Friends] = () => IsLit(Dot.FriendRequests) || JxFriendDataManager.HasNews,
        [Dot.FriendRequests] = () => JxFriendDataManager.GetInstance().IsFriendBtnRedPoint(),
        [Dot.Mail] = () => MailCases.Letters.Exists(letter => letter.IsNews),
        [Dot.Chat] = () => IsLit(Dot.PrivateChat) || IsLit(Dot.GuildChat),
        [Dot.PrivateChat] = () => JxChattingDataMgr.SharedInstance.IsPrivateChatHaveRed,
        [Dot.GuildChat] = () => JxChattingDataMgr.SharedInstance.IsGuildChatHaveRed,
        [Dot.Guild] = () => JxUISystem.Instance.m_guildRed && Hub.m_AllianceInfo.postion > 0,
        [Dot.Creatures] = () => JxCharacterRedPointDataMgr.GetInstance().CheckSpriteBtnRedPoint() || IsLit(Dot.Eggs),
        [Dot.Eggs] = () => JxHatchRedPointMgr.GetInstance().IsShowRedPoint,
        [Dot.Research] = () => IsLit(Dot.Stones) || IsLit(Dot.Nests),
        [Dot.Stones] = () => StudyCases.HasReadyStone,
        [Dot.Nests] = () => HatchingCases.News.isSuccess || IsLit(Dot.NestApplications),
        [Dot.NestApplications] = () => HatchingCases.News.redPoint,
        [Dot.LeaguePrizes] = () => IsLit(Dot.LeagueTasks) || IsLit(Dot.LeagueGrades),
        [Dot.LeagueTasks] = () => FairBattleTaskRewardItem.IsAnyTaskDue,
        [Dot.LeagueGrades] = () => FairBattleTaskRewardItem.IsAnyGradeDue,
    };

    /// <summary>
    /// Lit while a creature has something new: a move until the player has looked at it, a prize until it has been taken, and a form until it has been reached.
    /// </summary>
    private static readonly Dictionary<Dot, Func<Card, bool>> OfCreatures = new()
    {
        [Dot.NewMove] = card => card.skillRedPoint,
        [Dot.Evolution] = card => JxCharacterRedPointDataMgr.GetInstance().CheckCanEvolution(card),
        [Dot.ApexForm] = card => JxCharacterDataMgr.SharedInstance.CheckMegaEvoRedPoint(card),
        [Dot.LegendPrize] = LegendQuests.HasReward,
    };

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;
    private static JxPersonalityDataMgr Looks => JxPersonalityDataMgr.SharedInstance;
    private static JxActivityIngMgr Activities => JxUISystem.Instance.m_JxActivityIngMgr;

    public static bool IsLit(Dot dot) => Buttons[dot]();

    public static bool IsLit(Dot dot, Card card) => OfCreatures[dot](card);

    /// <summary>The dot on a page of the task window.</summary>
    public static bool HasFinishedTask(TaskWindowOpenType page) =>
        JxTaskController.GetInstance().CheckTaskFinishCount(page) != 0;

    /// <summary>The dot on an activity. An exchange has one while the player can pay for something there.</summary>
    public static bool IsLit(ActivityIngXml_1 activity) =>
        activity.XnlDate_1 != SilentActivityId && Activities.HasReward(activity);

    /// <summary>The dot on an activity of the lounge.</summary>
    public static bool IsLit(Activity activity) => JxVIPBtnRedPoint.HasReward(activity);

    /// <summary>The dot on a day or a tab of the goals.</summary>
    public static bool IsLit(List<TaskData> goals) => goals.Exists(JxSevenTargetWin.IsClaimable);

    /// <summary>The dot on a chapter of the story's stages.</summary>
    public static bool IsLit(JxLocalRBAreaInfo chapter) => StoryChapters.HasChestWaiting(chapter);

    /// <summary>The dot on the single summons of a pool.</summary>
    public static bool HasFreeDraw(int pool) => Hub.GetIsCanEggs(pool);

    /// <summary>Puts out the dot of a creature's new move, which only wanted to be noticed.</summary>
    public static void LookAtMoves(Card card)
    {
        if (!IsLit(Dot.NewMove, card))
            return;
        card.skillRedPoint = false;
        HttpMgr.HttpCmdRequest(ProtocolId.E_PET_SKILL_RED_POINT_251040, new SkillRedPointCS { id = card.id });
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
    }

    private static bool HasPrize(ActivityClass kind) =>
        Activities.m_ActivityIngXml_1.Values.Any(activity => activity.XnlDate_18 == (int)kind && IsLit(activity));
}
