namespace Fernreach.Client.App.Interface;

/// <summary>
/// What lights each red dot that leads the player somewhere, and what puts it out. A dot says that there is something to take, or something new to decide;
/// that a window exists, or that something could be paid for, is no reason.
/// </summary>
public static class DotTable
{
    /// <summary>An activity whose state carries no rewards.</summary>
    private const int SilentActivityId = 888881;

    /// <summary>Lit while something waits behind a button of the main screen. They go out when it has been taken or answered.</summary>
    private static readonly Dictionary<Dot, Func<bool>> Buttons = new()
    {
        [Dot.Tasks] = () => Enum.GetValues<TaskWindowOpenType>().Any(HasFinishedTask),
        [Dot.Missions] = () => JxRedPoint.checkEnable(RedKey.missionsDone),
        [Dot.Events] = () => HasPrize(ActivityClass.E_NORMAL),
        [Dot.Perks] = () =>
            HasPrize(ActivityClass.E_WELFARE) || JxCityMainUICtrl.GetInstance()?.GetInvitationReardRed() == true,
        [Dot.Rebates] = () => JxRechargeShopDataMgr.GetInstance().m_rechargeList?.Sum(rebate => rebate.num) > 0,
        [Dot.FreeDraw] = () => Hub.GetIsCanEggs(0) || Hub.GetIsCanEggs(1) || Hub.IsLotteryTicketDebrisEnough(),
        [Dot.Collection] = () => Looks.ShowMountRedPoint() || Looks.ShowRuleSkinRedPoint(),
        [Dot.Friends] = () => JxFriendDataManager.GetInstance().IsFriendBtnRedPoint() || JxFriendDataManager.HasNews,
        [Dot.Creatures] = () =>
            JxCharacterRedPointDataMgr.GetInstance().CheckSpriteBtnRedPoint()
            || JxHatchRedPointMgr.GetInstance().IsShowRedPoint,
    };

    /// <summary>Lit while a creature has something new. The first three go out when the player has looked at it, the last when it has been taken.</summary>
    private static readonly Dictionary<Dot, Func<Card, bool>> OfCreatures = new()
    {
        [Dot.NewMove] = card => card.skillRedPoint,
        [Dot.Evolution] = card =>
            JxCharacterRedPointDataMgr.GetInstance().CheckCanEvolution(card) && !SeenNews.Contains(Dot.Evolution, card),
        [Dot.ApexForm] = card =>
            JxCharacterDataMgr.SharedInstance.CheckMegaEvoRedPoint(card) && !SeenNews.Contains(Dot.ApexForm, card),
        [Dot.LegendPrize] = LegendQuests.HasReward,
    };

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;
    private static JxPersonalityDataMgr Looks => JxPersonalityDataMgr.SharedInstance;
    private static JxActivityIngMgr Activities => JxUISystem.Instance.m_JxActivityIngMgr;

    public static bool IsLit(Dot dot) => Buttons[dot]();

    public static bool IsLit(Dot dot, Card card) => OfCreatures[dot](card);

    /// <summary>The dot on a creature's picture leads to any of its own.</summary>
    public static bool IsLit(Card card) => OfCreatures.Values.Any(isLit => isLit(card));

    /// <summary>The dot on a page of the task window.</summary>
    public static bool HasFinishedTask(TaskWindowOpenType page) =>
        JxTaskController.GetInstance().CheckTaskFinishCount(page) != 0;

    /// <summary>The dot on an activity. What is for sale there lights none.</summary>
    public static bool IsLit(ActivityIngXml_1 activity) =>
        activity is { XnlDate_1: not SilentActivityId, IsExchange: false } && Activities.HasReward(activity);

    /// <summary>Puts out a creature's dot that only wanted to be noticed.</summary>
    public static void Look(Dot dot, Card card)
    {
        if (!IsLit(dot, card))
            return;
        if (dot == Dot.NewMove)
        {
            card.skillRedPoint = false;
            HttpMgr.HttpCmdRequest(ProtocolId.E_PET_SKILL_RED_POINT_251040, new SkillRedPointCS { id = card.id });
        }
        else
            SeenNews.Add(dot, card);
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
    }

    private static bool HasPrize(ActivityClass kind) =>
        Activities.m_ActivityIngXml_1.Values.Any(activity => activity.XnlDate_18 == (int)kind && IsLit(activity));
}
