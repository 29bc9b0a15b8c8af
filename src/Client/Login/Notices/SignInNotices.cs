namespace Fernreach.Client.Login.Notices;

/// <summary>
/// What opens by itself after signing in: the calendar, if today's gift is still to be had, and then the server's notices, whose end leads on to
/// the offers of <see cref="JxCheckActivityPanelMgr"/>. Each comes once in a session.
/// </summary>
public static class SignInNotices
{
    /// <summary>The latest news of the calendar.</summary>
    private static GetLoginCountSC? _calendar;

    private static JxTaskController Story => JxTaskController.GetInstance();

    /// <summary>The server tells of the calendar on each map, and on a new day.</summary>
    public static void HearOfCalendar(GetLoginCountSC calendar)
    {
        _calendar = calendar;
        if (calendar.getState == SignInWindow.GET_STATE_UNRECEIVE)
            Attention.AtLeisure(() =>
            {
                if (_calendar != calendar)
                    return;
                Story.IsAdvertising = true;
                WindowPopupBase.F_Create<SignInWindow>(new WP_SigninData { data = calendar });
            });
        else
        {
            Story.IsAdvertising = true;
            GoOn();
        }
    }

    /// <summary>Today's gift has been claimed. News of a midnight may have come just before that answer, and is older than the claim.</summary>
    public static void HearOfClaim() => _calendar = null;

    /// <summary>The calendar has been closed, or the main screen is there again.</summary>
    public static void GoOn()
    {
        if (Story.IsAdvertising)
            Attention.WhenFree(() =>
            {
                if (
                    Story.IsHasAdShow
                    && !JxActiveRechargeData.GetInstance().m_isShowActive
                    && JxSceneDataMgr.currentSceneId != JxSceneDataMgr.CST_CHAMPION_SCENE_ID
                )
                    JxNoticesWindow.Create();
            });
    }

    /// <summary>A talk may have brought the story as far as the notices. They leave time for what follows it, such as a task's reward.</summary>
    public static void GoOnAfterTalk()
    {
        if (!Story.IsHasAdShow)
            return;
        Story.IsHasAdShow = false;
        Attention.AtLeisure(() =>
        {
            if (JxNoticeWindowData.GetInstance().IsExistNoctice())
                JxNoticesWindow.Create();
            else
                JxFirstRechargeWindow.Create();
        });
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => (_calendar, Story.IsAdvertising) = (null, false);
}
