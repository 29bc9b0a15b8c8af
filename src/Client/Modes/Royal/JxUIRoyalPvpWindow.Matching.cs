/*
 * Runs the lobby's search for opponents, from the start button to the presentation of the players.
 * OnClickStartMatch checks the remaining tries and the team, SetMatching locks the lobby and
 * starts the ticking, and the request is sent. The reply with the teams fills the seats and opens
 * JxUIRoyalBeforeFight after a short delay, while the exit message returns the lobby to rest.
 * m_isInMatching and m_battleInfo hold the state together: a search is still open while the first
 * is true and the second null.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Royal;

// The search, up to the presentation of the players.
public partial class JxUIRoyalPvpWindow
{
    private const float MatchedSeconds = 0.1f;

    [Bound]
    private SceneObject m_MatchPlane = null!,
        m_MatchingPlane = null!,
        m_closeObj = null!;

    [Bound]
    private Label m_matchCountDownLabel = null!;

    [Bound]
    private Button m_rulesButton = null!,
        m_teamButton = null!;

    [Bound]
    private List<SceneObject> m_lights = [];

    private List<ButtonOpen> m_lightObj = [];
    private PVPGetBattleSC? m_battleInfo;
    private bool m_isInMatching;
    private int m_MatchingTime,
        m_FlickerNum;

    private TimeSpan m_TimeSpan => TimeSpan.FromSeconds(m_MatchingTime);

    /// <summary>
    /// This only asks the server; the lobby leaves the search when E_REAL_PVP_EXIT_MATCH runs.
    /// </summary>
    public static void OnClickExitMatch() => HttpMgr.HttpCmdWaitingRequest(E_REAL_PVP_CANCEL_MATCH_1903);

    public static void OnCloseMacthTimeOut() => MatchTimeOut();

    public static void MatchTimeOut() => OnClickExitMatch();

    public void OnClickStartMatch()
    {
        // The first reason that applies is shown: without tries left, an empty team is not
        // mentioned. A team of one or two gets another text than an empty one.
        string? refusal =
            m_ChallengeTime < 1 ? "NO_CHALLENGE"
            : m_cardList.Count == 0 ? "PLEASE_CHOOSE_DEQUEUE_CHARACTER"
            : m_cardList.Count != TeamSize ? "ROYAL_NEED_THREE"
            : null;
        if (refusal is not null)
        {
            JxPopupWindow.ShowText(refusal);
            return;
        }
        SetMatching(true);
        SendRequestMatch();
    }

    public void E_REAL_PVP_EXIT_MATCH()
    {
        JxWaitingWindow.HideWaitingWindow();
        // A StartBattle still pending would find m_battleInfo cleared by the next step.
        CancelCall(StartBattle);
        SetMatching(false);
        // Comes after SetMatching(false), because SetDekaron leaves the text alone during a
        // search.
        SetDekaron(m_ChallengeTime);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Once the teams are known m_isInMatching stays true, but there is no search left to
        // cancel.
        if (m_isInMatching && m_battleInfo is null)
            HttpMgr.HttpCmdRequest(E_REAL_PVP_CANCEL_MATCH_1903);
    }

    private static void SendRequestMatch() =>
        ManySidedNetMgr.F_SendHttpMsg(
            E_REAL_PVP_MATCH_1901,
            new PVPRequestMatchCS { type = (int)(v_IsSD ? ManySidedMatch.RoyalSD : ManySidedMatch.Royal) }
        );

    private void SetMatching(bool isMatching)
    {
        (m_isInMatching, m_battleInfo) = (isMatching, null);
        m_rulesButton.AllowUnless(isMatching ? "ROYAL_RULES_LATER" : "");
        // The team that searches is the one that fights.
        m_teamButton.AllowUnless(isMatching ? "ROYAL_TEAM_LATER" : "");
        // HoldInPlace reads m_isInMatching, so the flag has to be set before this.
        m_petItems.ForEach(HoldInPlace);
        JxUtils.ActiveGameObjects([m_MatchPlane, m_closeObj], !isMatching);
        foreach (var (index, seat) in m_allPlayer.Index())
            seat.F_SetMatching(isMatching, isSelfplayer: index == 0);
        ActiveSearchPanel(isMatching);
    }

    private void HoldInPlace(jxChamPetItem entry) => entry.m_haveCardState.Require<HitBox>().Enabled = !m_isInMatching;

    private void ActiveSearchPanel(bool isActive)
    {
        m_MatchingPlane.SetActive(isActive);
        m_MatchingTime = m_FlickerNum = 0;
        // Cancelled first in both directions, so that a restart does not leave two ticks running.
        CancelCall(UpdateMatch);
        if (isActive)
            CallRepeating(UpdateMatch, 0, 1);
    }

    private void UpdateMatch()
    {
        foreach (var seat in m_allPlayer)
            seat.F_Update();
        UpdateMatchingTime();
        ProcTimeCount();
        LightButton();
    }

    private void UpdateMatchingTime()
    {
        // Counted before it is shown, so the first tick reads 00:01; 75 seconds read 01:15.
        m_MatchingTime++;
        m_MatchTips.Text = $"{Localization.Get("ROYAL_MATCHING")}  {m_TimeSpan.Minutes:D2}:{m_TimeSpan.Seconds:D2}";
    }

    private void ProcTimeCount() =>
        m_matchCountDownLabel.Text = Localization.Format("MATCH_TIME_COUNT", m_MatchingTime / 60, m_MatchingTime % 60);

    private void LightButton()
    {
        // One light is on at a time: three lights go 0, 1, 2, 0. The list must not be empty, as
        // its count is the divisor below.
        foreach (var (index, light) in m_lightObj.Index())
            light.OnOffButton(index == m_FlickerNum);
        m_FlickerNum = (m_FlickerNum + 1) % m_lightObj.Count;
    }

    private void E_REAL_PVP_TEAMS_INFO_10011(PVPGetBattleSC battle)
    {
        foreach (var (seat, team) in m_allPlayer.Zip(battle.teams))
        {
            // Written before the seat is marked as shown, so an empty model name of an opponent is
            // not replaced by the player's own avatar.
            seat.F_SetPlayerInfo(team);
            seat.F_MacthingState(isMatching: false, isShow: true);
        }
        m_battleInfo = battle;
        // Stops the tick, which would otherwise overwrite the success text on the same label.
        ActiveSearchPanel(false);
        m_MatchTips.Text = Localization.Get("MATCHING_SUCCESS");
        CallLater(StartBattle, MatchedSeconds);
    }

    private void StartBattle() => JxUIRoyalBeforeFight.F_Create(m_battleInfo!, v_IsSD);
}
