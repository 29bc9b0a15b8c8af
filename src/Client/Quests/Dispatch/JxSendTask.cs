/*
 * Shows one dispatch mission and lets the player change its team, send it and collect the reward.
 * SetLocalData comes first: it fills _mission and newCard, sets the windows by state and hands
 * over Draw, which ends in UpSendData, where the team's prospects are worked out. The start and
 * reward buttons just send requests; the windows change when the matching broadcasts reach GoBtn
 * and GetReWard. Times and level come from the board, with fallbacks for when there is none.
 */
namespace Fernreach.Client.Quests.Dispatch;

/// <summary>One dispatch mission: what it asks and pays, the team for it and that team's prospects.</summary>
public sealed class JxSendTask : Component
{
    private const int AlmostCertain = 99;

    [Bound]
    private SceneObject m_sendWinow = null!,
        m_lookWinow = null!,
        m_rewardinow = null!,
        m_loseWinow = null!,
        m_loseRule = null!,
        m_noRewardBtn = null!,
        m_lock = null!;

    /// <summary>
    /// These lists and the two below run parallel to the mission's requirements: entry n of each
    /// belongs to requirement n.
    /// </summary>
    [Bound]
    private List<SceneObject> m_equirementObj = [],
        m_equirementObjSelect = [];

    [Bound]
    private List<Sprite> m_equirementObjNoSelect = [];

    [Bound]
    private List<Label> m_equirementObjDes = [],
        m_successSprint = [];

    [Bound]
    private Label m_name = null!,
        m_needFight = null!,
        m_nowFight = null!,
        m_overTime = null!,
        m_doubleShow = null!,
        m_nowTime = null!,
        m_overLimitedTime = null!;

    [Bound]
    private Picture m_icon = null!;

    [Bound]
    private Grid m_rewards = null!;

    [Bound]
    private JxSendGoingPetRun m_petTran = null!;

    /// <summary>
    /// Starts as a blank mission instead of null, so GetTaskId can be called before SetLocalData.
    /// </summary>
    private JxSendData _mission = new();
    private List<Card> newCard = [];

    /// <summary>A team that has been sent stays as it set out, whatever becomes of its creatures.</summary>
    private bool _isChoosing;

    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;
    private static jxSendTaskMain? Board => jxSendTaskMain.SharedInstance;

    /// <summary>
    /// The board may answer with the level of the day the team set out; without a board it is the
    /// player's present level.
    /// </summary>
    private int Level => Board?.LevelOf(GetTaskId()) ?? JxPlayer.sharedInstance.GetLv();

    public int GetTaskId() => _mission.m_sendId;

    public void SetLocalData(SendTaskInfo info)
    {
        // An unknown mission leaves the display untouched.
        if (Hub.m_JxSendInfo.Mission(info.sendTaskId) is not { } mission)
            return;
        // An open mission takes the creatures as they are now; in other states the cards of the
        // message are kept as they came.
        _isChoosing = (DispatchState)info.state == DispatchState.Open;
        (_mission, newCard) = (mission, _isChoosing ? DispatchCases.TeamOf(info) : [.. info.cards]);
        m_icon.Texture = JxFileUtils.CreateTextureFromFile(mission.m_sendIcon);
        (m_name.Text, m_lock.IsActive) = (mission.m_sendName, mission.IsLimited);
        // An id of 0 marks an unused place, which is hidden.
        foreach (var (place, id) in mission.Requirements.Index())
        {
            var skill = Hub.m_JxSendInfo.Skill(id);
            m_equirementObj[place].IsActive = id != 0;
            m_equirementObjNoSelect[place].SpriteName = skill?.m_sendSkillIcon ?? "";
            m_equirementObjDes[place].Text = skill?.m_sendSkillDescribe ?? "";
        }
        // Has to follow the assignment of _mission, because it reads the time limit and looks up
        // times by the mission's id.
        SetBtnStat((DispatchState)info.state);
        this.DrawFromStores(Draw);
    }

    public void SetBtnStat(DispatchState state)
    {
        m_lookWinow.IsActive = state == DispatchState.UnderWay;
        m_rewardinow.IsActive = state == DispatchState.Succeeded;
        // The rule panel opens with the failure window but can be closed separately by
        // OnClicNoRuleButton.
        m_loseWinow.IsActive = m_loseRule.IsActive = state == DispatchState.Failed;
        m_sendWinow.IsActive = state == DispatchState.Open;
        m_noRewardBtn.IsActive = state == DispatchState.Claimed;
        m_overLimitedTime.SetActive(_mission.IsLimited && state == DispatchState.Open);
        ShowTimes();
    }

    /// <summary>Shows the times as the board has counted them.</summary>
    public void ShowTimes()
    {
        // Without a board both times are shown as for 0.
        m_nowTime.Text = Hub.GetTimeForCome(Board?.GetTaskTime(GetTaskId()) ?? 0);
        m_overLimitedTime.Text = JxSendTaskMainSan.TimeToAccept(Board?.GetLimitedTaskTime(GetTaskId()) ?? 0);
    }

    public void OnClicCloseButton()
    {
        Board?.BackSendTask();
        Object.Destroy();
    }

    protected override void OnStart() =>
        this
            .WhileAlive.Add<string>(JxMacro.CAST_GOGAME_SEND_TASK, BackChangeTeamData)
            .Add<bool>(JxMacro.CAST_GOGAME_SEND_TASK_GO, GoBtn)
            .Add<bool>(JxMacro.CAST_GOGAME_SEND_TASK_REWARD, GetReWard);

    private void GoBtn(bool _)
    {
        // From here on Draw no longer replaces the cards, so the team stays as it was sent.
        _isChoosing = false;
        SetBtnStat(DispatchState.UnderWay);
    }

    private void GetReWard(bool _) => SetBtnStat(DispatchState.Claimed);

    private void OnClicNoRuleButton() => m_loseRule.IsActive = false;

    /// <summary>What is paid and asked rises with the player's level, and a team not yet sent may have changed meanwhile.</summary>
    private void Draw()
    {
        // The slots are drawn from the basic drop, then their counts are overwritten with those
        // for this level. The pairing is by position, so both sequences must list the items in the
        // same order; it stops at the shorter one.
        foreach (
            var (slot, stack) in StoryChapters
                .ShowDrop(m_rewards, _mission.m_basicDrop)
                .Zip(DispatchCases.RewardOf(_mission, Level))
        )
            slot.Num.Text = $"{stack.itemCount}";
        // Creatures the player no longer has come back as null and fall out of the team.
        if (_isChoosing)
            newCard = [.. newCard.Select(card => JxCharacterDataMgr.SharedInstance.GetPbCard(card.id)).OfType<Card>()];
        UpSendData();
    }

    /// <summary>
    /// Works everything out afresh from newCard, so it must run after each change to the team.
    /// </summary>
    private void UpSendData()
    {
        int power = JxEnterGameUIRun.GetAllPower(newCard);
        // A skill that two creatures share appears twice in this list, and Outlook receives it
        // that way.
        var skills = newCard
            .SelectMany(card => Hub.GetSendSkillList(JxCharacterDataMgr.SpeciesOf(card), card))
            .ToList();
        var outlook = Hub.m_JxSendInfo.Outlook(_mission, Level, power, skills);
        m_petTran.SetData(newCard);
        foreach (var (id, tick) in _mission.Requirements.Zip(m_equirementObjSelect))
            tick.IsActive = skills.Contains(id);
        (m_needFight.Text, m_nowFight.Text) = ($"{Hub.m_JxSendInfo.PowerAsked(_mission, Level)}", $"{power}");
        // Turns minutes into seconds: 90 becomes 5400.
        m_overTime.Text = Hub.GetTimeForCome(outlook.Minutes * TimeSpan.SecondsPerMinute);
        m_doubleShow.Text = $"{outlook.DoubleReward}%";

        // Rounds to the nearest percent, but shows 100 only for a chance of at least 1. So 0.756
        // gives 76, while 0.996 would round to 100 and is held at 99.
        int percent = outlook.Chance < 1 ? Math.Min((int)(outlook.Chance * 100 + 0.5), AlmostCertain) : 100;
        // Divides the range from 0 to 1 evenly among the labels, of which one is shown. With four
        // labels 0.6 gives index 2, and a chance of 1 would give 4, so it is held at 3.
        int band = Math.Min((int)(outlook.Chance * m_successSprint.Count), m_successSprint.Count - 1);
        foreach (var (index, display) in m_successSprint.Index())
            (display.Object.IsActive, display.Text) = (index == band, $"{percent}%");
    }

    private void OnClicChangeTeameButton()
    {
        // Hands the present team to the formation window as text; the player's choice returns the
        // same way, through BackChangeTeamData.
        Hub.SetFormationSend(FormationText.Write(newCard.Select(card => card.id)));
        Hub.OpenGoGameUI(
            GoGameStyle.GOGAME_DEFEND,
            GoGameOpenStyle.GOGAMEOPEN_YES,
            Formationtype.FORMATION_SEND_TASK,
            _mission.m_sendName
        );
    }

    private void BackChangeTeamData(string team)
    {
        // Stored first, because the cards are then read back from the hub.
        Hub.SetFormationSend(team);
        newCard = Hub.m_Send_Task.GetCards();
        UpSendData();
    }

    private void OnClicStarTaskButton()
    {
        var request = new startSendTaskCS { sendTaskId = GetTaskId() };
        request.cardIdList.AddRange(newCard.Select(card => card.id));
        // Compared with false, so that a missing board does not block the start. The board's
        // refusal is reported before an empty team.
        if (Board?.GetCanStarTask() == false)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_935");
        else if (newCard.Count == 0)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_927");
        else
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_SEND_TASK_251145, request);
    }

    /// <summary>
    /// The window stays as it is until the reward broadcast arrives.
    /// </summary>
    private void OnClicGetRewardButton() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_SEND_TASK_251147,
            new getSendTaskRewardCS { sendTaskId = GetTaskId() }
        );
}
