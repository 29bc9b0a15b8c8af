/*
 * Runs the daily boss window from offer to battle. OnEnable listens for replies and asks for the
 * offers; their arrival in NetworkProc fills the button list and selects a boss, and Select keeps
 * list, stand and details on the same one. A click on the stand ends in OnClickChallenge, which
 * sends the team, difficulty and ward. The reply to that request leads through NetworkProc to
 * Launch, which builds the battle from it.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Bosses;

/// <summary>The window of the daily bosses.</summary>
public sealed class JxUIEveryDayBoss : JxUIWindow
{
    [Bound]
    private UIBtnListMgr _offers = null!;

    [Bound]
    private UIPetControl _stage = null!;

    [Bound]
    private UIInfoPanelControl _details = null!;

    [Bound]
    private Label _kingsLeft = null!;

    /// <summary>
    /// Null until the first offers arrive; the index sent with a fight is 0 in that case.
    /// </summary>
    private DailyBossInfo? _selected;

    private static JxTeamsData Teams => JxTeamsData.SharedInstance;

    public void OnClickChallenge(int buff)
    {
        if (!Teams.IsPvpTeamsHeroExist())
        {
            JxPopupWindow.ShowText("ACTIVITY_TITLE_320");
            return;
        }
        var request = new DailyBossStartFightCS
        {
            index = _selected?.index ?? 0,
            level = (int)_details.Difficulty,
            buffType = buff,
        };
        request.petIs.AddRange(Teams.GetPveTeamCardList().Select(card => card.id));
        request.fights.AddRange(JxGameEntityUtils.GetCharacterPowerList(Teams.GetPveTeamCardList()));
        HttpMgr.HttpCmdWaitingRequest(E_DATLYBOSS_START_FIGHT_251069, request);
    }

    /// <summary>
    /// Both children report upwards through these callbacks. The int that reaches OnClickChallenge
    /// is the buff of the boss on the stand, which UIPetControl passes along.
    /// </summary>
    protected override void OnCreate() => (_offers.Picked, _stage.Challenged) = (Select, OnClickChallenge);

    protected override void OnEnable()
    {
        // Listening starts before the request goes out, so that NetworkProc is in place when the
        // offers come back.
        this.WhileEnabled.AddReplies(NetworkProc);
        HttpMgr.HttpCmdWaitingRequest(E_DAILYBOSSINFO_251067);
        ShowKings();
        _details.ShowOwnTeam();
    }

    private static void OnClickKings() => JxUIDataMgr.Instance.OpenUI(OpenUIStyle.OPENUI_FOURKINGS);

    private void ShowKings() =>
        _kingsLeft.Text = Localization.Format("KINGS_FREE_LEFT", JxUISystem.Instance.GetFourKingsRemainTimes());

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // An empty offer list does not match this case, because the fallback to info[0] below
            // needs at least one boss; the window then stays as it was.
            case E_DAILYBOSSINFO_251067 when msg.Accept(out DailyBossInfoSC offers) && offers.info.Count > 0:
                _offers.Show(offers);
                // The earlier choice is looked up again by index, since the reply brings its own
                // list of bosses. If nothing was chosen yet or that index is gone, the first offer
                // is taken.
                Select(offers.info.Find(boss => boss.index == _selected?.index) ?? offers.info[0]);
                break;
            case E_RECHARGE_ACTIVITY_MSG_1241:
                ShowKings();
                break;
            case E_DAILYBOSSREFRESH_251068:
                msg.Accept();
                break;
            case E_GET_FORMATIONS_1501 when msg.Ok:
                _details.ShowOwnTeam();
                break;
            case E_DATLYBOSS_START_FIGHT_251069 when msg.Accept(out DailyBossStartFightSC fight):
                Launch(fight);
                break;
        }
    }

    private void Select(DailyBossInfo boss)
    {
        _selected = boss;
        _offers.Mark(boss);
        _stage.Show(boss);
        _details.Show(boss);
    }

    private void Launch(DailyBossStartFightSC fight)
    {
        // Boss and difficulty come from the reply, not from the tab that is open now, which the
        // player may have changed since asking. Without a lineup there are no enemies to fight, so
        // no battle starts.
        if (BossViews.LineupOf(fight.bossId, fight.level) is not { } lineup)
        {
            Log.Error($"Boss {fight.bossId} has no team at difficulty {fight.level}.");
            return;
        }
        var info = JxInstanceItem.NewChallenge(
            JxInstanceType.E_DAY_BOSS,
            fight.buffType,
            Teams.GetPVPTeamCaraList(),
            lineup.m_pet
        );
        info.v_DayBossInfo = new() { index = _selected?.index ?? 0, level = fight.level };
        JxInstanceItem.GoBattle(info);
    }
}
