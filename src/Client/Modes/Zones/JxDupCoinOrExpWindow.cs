/*
 * Shows one reward zone and starts its battles and sweeps. Open creates the window and asks for a
 * zone; the reply fills _zone, from which the title, the difficulties and the record follow.
 * Tapping a row sets _selected, which a challenge or sweep then sends along. A battle starts only
 * when the server accepts it and names the enemy, and a sweep is followed by a new request for the
 * zone.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Zones;

/// <summary>The window of the gold zone and of the experience zone. The server's reply says which it is.</summary>
public sealed class JxDupCoinOrExpWindow : JxUIWindow
{
    [Bound]
    private Label _title = null!,
        _rules = null!,
        _weekend = null!,
        _attempts = null!;

    [Bound]
    private ReadTexture _picture = null!;

    [Bound]
    private List<ZoneRow> _rows = [];

    /// <summary>Null until the server has answered.</summary>
    private GoldExpZoneInfoSC? _zone;
    /// <summary>
    /// Stays null while no difficulty is open to the player; challenge and sweep then send nothing.
    /// </summary>
    private DUPLICATION? _selected;
    private ZoneSweepResult? _sweepResult;

    /// <summary>
    /// The values double as the type in requests and replies and as sysType in the table, so they
    /// must stay equal to those constants.
    /// </summary>
    public enum InstanceType
    {
        Coin = JxLocalRewardInstanceInfo.GoldZone,
        Exp = JxLocalRewardInstanceInfo.ExperienceZone,
    }

    /// <summary>
    /// Cast to and from diffLevel in the table and level in the messages, so the numbering from 1
    /// matters: HARD is 3.
    /// </summary>
    public enum DUPLICATION
    {
        SIMPLE = 1,
        COMMON,
        HARD,
        REDHARD,
    }

    private static List<Card> Team => JxTeamsData.SharedInstance.GetPveTeamCardList();

    /// <summary>The best battle at the selected difficulty.</summary>
    private GoldExpZoneInfo? Record => _zone?.infos.Find(record => record.level == (int?)_selected);
    /// <summary>
    /// Also false before the first reply, so it tells the two zones apart only once _zone is set.
    /// </summary>
    private bool IsGold => _zone?.type == (int)InstanceType.Coin;

    /// <summary>
    /// Empty before the first reply, because no row matches a missing type.
    /// </summary>
    private List<JxLocalRewardInstanceInfo> Difficulties =>
        JxSceneDataMgr.SharedInstance.GetLocalRewardInstanceList().FindAll(row => row.sysType == _zone?.type);

    /// <summary>
    /// The type is passed to the server only, not to the window, which learns it from the reply. A
    /// new window's own OnEnable asks for nothing, so this request is the one that fills it.
    /// </summary>
    public static void Open(InstanceType type)
    {
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_COINOREXPUI);
        RequestNetData((int)type);
    }

    /// <summary>
    /// Checks no attempts itself; OnclickChallange does that for the window's button.
    /// </summary>
    public static void RequestFight(int type, int level)
    {
        var request = new GoldExpZoneStartFightCS { type = type, level = level };
        request.petIs.AddRange(Team.Select(card => card.id).Where(id => id > 0));
        request.fights.AddRange(JxGameEntityUtils.GetCharacterPowerList(Team));
        // A second tap before the reply would cost a second attempt.
        HttpMgr.HttpCmdWaitingRequest(E_DUPCIONOREXP_CHALLENGE_251072, request);
    }

    /// <summary>It listens while hidden too: the result page asks for the next battle.</summary>
    protected override void OnCreate() => this.WhileAlive.AddReplies(NetworkProc);

    protected override void OnEnable()
    {
        // A higher VIP level allows more attempts, which only the server counts.
        this.WhileEnabled.Add(JxMacro.CST_UPDATE_VIP_LV, AskAgain);
        // Also catches up on a VIP level gained while the window was hidden and not listening.
        AskAgain();
    }

    /// <summary>
    /// Without a first reply the type is unknown, and nothing is sent.
    /// </summary>
    private void AskAgain()
    {
        if (_zone != null)
            RequestNetData(_zone.type);
    }

    private static void RequestNetData(int type) =>
        HttpMgr.HttpCmdWaitingRequest(E_DUPCIONOREXP_251071, new GoldExpZoneInfoCS { type = type });

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_DUPCIONOREXP_251071 when msg.Accept(out GoldExpZoneInfoSC zone):
                _zone = zone;
                // Only an empty selection is filled, with the last open row of the table: if
                // SIMPLE and COMMON are open, COMMON is chosen. Later replies keep the player's
                // own choice.
                _selected ??= (DUPLICATION?)Difficulties.FindLast(ZoneRow.IsOpen)?.diffLevel;
                Show(zone);
                break;
            case E_DUPCIONOREXP_SWEEP_251074 when msg.Accept(out GoldExpZoneSweepSC sweep):
                if (sweep.rewards.Count > 0)
                    ShowSweep(sweep.rewards);
                break;
            case E_DUPCIONOREXP_CHALLENGE_251072 when msg.Accept(out GoldExpZoneStartFightSC fight):
                Launch(fight.enemyId);
                break;
        }
    }

    private void Show(GoldExpZoneInfoSC zone)
    {
        var function = IsGold ? ChallengeRules.GoldFunction : ChallengeRules.ExpFunction;
        // If the table has no row for this function, the title and picture stay as they were.
        if (
            JxPersonalityDataMgr.SharedInstance.Data.m_localSystemActiveInfoList.Find(row =>
                row.m_systemType == (int)function
            ) is
            { } tile
        )
            (_title.Text, _picture.TextureName) = (tile.m_systemName, $"{tile.m_systemIcon}.png");
        _rules.Text = Localization.Get(IsGold ? "ZONE_GOLD_RULES" : "ZONE_EXP_RULES");
        _weekend.Key = IsGold ? "ZONE_GOLD_WEEKEND" : "ZONE_EXP_WEEKEND";
        _attempts.Text = $"{zone.remainCount}";
        // This is how a sweep's result page, if still open, gets the number of attempts left.
        _sweepResult.OrNull()?.ShowAttempts(zone.remainCount);
        // Pairs rows and difficulties by position and stops at the shorter list, so a surplus row
        // is left untouched.
        foreach (var (row, difficulty) in _rows.Zip(Difficulties))
        {
            row.Show(
                difficulty,
                zone.infos.Find(record => record.level == difficulty.diffLevel),
                difficulty.diffLevel == (int?)_selected
            );
            // The handler keeps this reply's zone, so a selection can be redrawn without asking
            // the server.
            row.OnClick(() => Select(zone, difficulty));
        }
    }

    private void Select(GoldExpZoneInfoSC zone, JxLocalRewardInstanceInfo difficulty)
    {
        // A closed difficulty only names the level it needs; the earlier selection stays.
        if (!ZoneRow.IsOpen(difficulty))
        {
            JxPopupWindow.ShowText("LOCK_SKILL", difficulty.lvUnlock);
            return;
        }
        // Must be set before Show, which compares each row with it.
        _selected = (DUPLICATION)difficulty.diffLevel;
        Show(zone);
    }

    /// <summary>
    /// With no attempts left, a player of the highest VIP level is just told so, while others are
    /// offered the shop, since a higher level allows more. Before the first reply, or with nothing
    /// selected, no battle is requested.
    /// </summary>
    private void OnclickChallange()
    {
        if (
            _zone is { remainCount: 0 }
            && JxVipLocalDataMgr.GetInstance().IsHighest(JxPlayer.sharedInstance.GetVipLv())
        )
            JxPopupWindow.ShowText("NO_CHALLENGE");
        else if (_zone is { remainCount: 0 })
            JxQueryWindow.Ask(
                "DO_VISIT_SHOP",
                Localization.Get("ZONE_NO_ATTEMPTS"),
                JxUISystem.Instance.GoToShopDiamond
            );
        else if (_zone != null && _selected is { } level)
            RequestFight(_zone.type, (int)level);
    }

    /// <summary>
    /// Serves both the button and the result page's repeat, so each further sweep passes the same
    /// checks. It needs a record at the selected difficulty, from which ShowSweep works out the
    /// turns.
    /// </summary>
    private void OnclickSweep()
    {
        if (_zone is not { } zone || _selected is not { } level)
            return;
        if (zone.remainCount == 0)
            JxPopupWindow.ShowText("NO_CHALLENGE");
        else if (Record == null)
            JxPopupWindow.ShowText("ZONE_NO_RECORD");
        else
            HttpMgr.HttpCmdWaitingRequest(
                E_DUPCIONOREXP_SWEEP_251074,
                new GoldExpZoneSweepCS { type = zone.type, level = (int)level }
            );
    }

    /// <summary>The reply does not tell how many attempts are left.</summary>
    private void ShowSweep(List<ItemMsg> rewards)
    {
        // Gold is counted by the turns before the winning one.
        int turns = (Record?.maxRecord ?? 0) + (IsGold ? 1 : 0);
        // Caps the turns at what the difficulty allows. A gold record of 7 means 8 turns, an
        // experience record of 7 means 7; if only 5 are playable, 5 are shown. Without a matching
        // row there is no cap.
        int most = Difficulties.FindLast(row => row.diffLevel == (int?)_selected)?.PlayableTurns() ?? turns;
        // Stored before the request below, because the reply reaches this page through Show.
        _sweepResult = ZoneSweepResult.Create(rewards, Math.Min(turns, most), OnclickSweep);
        RequestNetData(_zone!.type);
    }

    private void Launch(int enemyId)
    {
        // An enemy that belongs to none of this zone's difficulties starts no battle.
        if (Difficulties.FindLast(row => row.enemyId == enemyId) is not { } difficulty)
            return;
        var info = JxInstanceItem.NewChallenge(
            IsGold ? JxInstanceType.E_GOLD : JxInstanceType.E_EXP,
            enemyId,
            Team,
            [enemyId]
        );
        // The limit comes from the row of the enemy the server named, not from _selected, which
        // may have changed since the request. It has to be set before the battle begins.
        info.v_RoundFinish = difficulty.RoundLimit();
        JxInstanceItem.GoBattle(info);
    }
}
