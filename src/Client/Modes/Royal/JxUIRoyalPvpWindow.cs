/*
 * Keeps the lobby's view of the player's score, remaining tries and team in step with the server.
 * OnCreate builds the seats and registers the handlers, then OnStart puts the lobby at rest, lays
 * out the stored team and requests the standing. Replies arrive in OnNetWordCallback, which passes
 * them to ShowStanding or UpdataFromation. The search in the other half of the class relies on
 * m_ChallengeTime and m_cardList from here, and this half reads m_isInMatching from there.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Royal;

/// <summary>The lobby of both kinds of free-for-all. This file holds the player's standing and team.</summary>
public partial class JxUIRoyalPvpWindow : JxUIWindow
{
    private const int SeatCount = 4,
        TeamSize = 3;

    /// <summary>
    /// Has to be set before the window is created, since the title is chosen once in OnCreate. The
    /// team, the standing request and the table of grades in LevelInfoFrame follow it whenever they
    /// are read.
    /// </summary>
    public static bool v_IsSD;

    [Bound]
    private Label m_titleLabel = null!,
        m_matchTimeLb = null!,
        m_MatchTips = null!,
        m_PowLabel = null!;

    [Bound]
    private SceneObject m_petItemModel = null!;

    [Bound]
    private Grid m_petItemGrid = null!;

    private JxUIRoyalMatch[] m_allPlayer = [];
    /// <summary>
    /// The members of the team for which a card was found, so it can hold fewer than TeamSize;
    /// OnClickStartMatch then refuses to search.
    /// </summary>
    private List<Card> m_cardList = [];
    private readonly List<jxChamPetItem> m_petItems = [];
    private int m_ChallengeTime,
        m_curPlayerScore,
        m_curPlayerLevel;

    private static TeamType Team => v_IsSD ? TeamType.E_TYPE_RoYAL_SD : TeamType.E_TYPE_RoYAL;
    /// <summary>
    /// Used both to send the request and to recognise its reply, so the two cannot drift apart.
    /// </summary>
    private static ProtocolId StandingId => v_IsSD ? E_REAL_PVP_GET_ROYAL_SD_INFO_1922 : E_REAL_PVP_GET_ROYAL_INFO_1921;
    private static JxUIDataMgr Hub => JxUIDataMgr.Instance;

    public static void OnClickGameExit() => JxUISystem.Instance.DelUI(JxGlobalConst.UI_NAEM_ROYALMATCH);

    public static void OnClickAdjustTeam() =>
        Hub.OpenGoGameUI(
            GoGameStyle.GOGAME_DEFEND,
            GoGameOpenStyle.GOGAMEOPEN_YES,
            v_IsSD ? Formationtype.FORMATION_PVP_ROYAL_SD : Formationtype.FORMATION_PVP_ROYAL,
            Localization.Get("ROYAL_TEAM_TITLE")
        );

    public static void UpdateSelfFormation(string formationInfo) => JxTeamsData.SaveModeTeam(Team, formationInfo);

    /// <summary>
    /// The number is stored even during a search, but the text waits, because m_MatchTips then
    /// shows the elapsed time. E_REAL_PVP_EXIT_MATCH calls this again to bring the text back.
    /// </summary>
    public void SetDekaron(int total)
    {
        m_ChallengeTime = total;
        if (!m_isInMatching)
            m_MatchTips.Text = Localization.Format("ACTIVITY_TITLE_316", total);
    }

    public void UpdataFromation(string? formation)
    {
        // Fills m_cardList, from which the slots below are taken.
        InitCardList(formation);
        // The list is emptied together with the grid, or SaveOrder and SetMatching would still go
        // through entries that have been destroyed.
        m_petItems.Clear();
        m_petItemGrid.Object.DestroyChildren();
        for (int index = 0; index < TeamSize; index++)
        {
            var entry = m_petItemGrid.AddRow(m_petItemModel, $"item{index}").Require<jxChamPetItem>();
            // Every slot gets an entry: with two cards the third is initialised with null.
            entry.Init(m_cardList.ElementAtOrDefault(index));
            entry.SetCloseHp(false);
            entry.DragFinishCallback = SaveOrder;
            // A formation can arrive during a search, and the new entries must then be locked like
            // the old ones.
            HoldInPlace(entry);
            m_petItems.Add(entry);
        }
    }

    public void OnClickGameExplain() => JxCommonRulePanel.Show("ROYAL_MODEL_SD_ROLE");

    public void OnClickBtnReward() =>
        WindowPopupBase.F_Create<VirtualRewardDig>(
            new WP_VirtulaRewardData
            {
                v_myPvpData = new() { MMyPvpLevel = m_curPlayerLevel, MPvpScore = m_curPlayerScore },
                v_type = enEnterWinStyle.HJDZ,
            }
        );

    protected override void OnCreate()
    {
        m_allPlayer =
        [
            .. Enumerable.Range(0, SeatCount).Select(i => new JxUIRoyalMatch(Object.Child($"PlayerInfo_{i}"))),
        ];
        m_lightObj = m_lights.ConvertAll(light => new ButtonOpen(light));
        m_titleLabel.Key = v_IsSD ? "ROYAL_SD_TITLE" : "ROYAL_TITLE";
        m_matchTimeLb.Text = Localization.Format(
            "ROYAL_HOURS",
            JxRealPvpDataMgr.SharedInstance.GetRoyalSDConfigTimeDay()
        );
        // For as long as it lives: the lobby is hidden during its battles.
        this.WhileAlive.AddReplies(OnNetWordCallback)
            .Add<PVPGetBattleSC>(JxMacro.E_REAL_PVP_TEAMS_INFO_10011, E_REAL_PVP_TEAMS_INFO_10011)
            .Add(JxMacro.E_REAL_PVP_EXIT_MATCH, E_REAL_PVP_EXIT_MATCH)
            .Add(JxMacro.E_CLOSE_MATCH_TIMEOUT, OnCloseMacthTimeOut)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, AfterBattle)
            .Add<string>(JxMacro.CAST_GOGAME_ROYALSD_FORMATION, UpdateSelfFormation);
        Object.Add<JxRoyalNetMgr>();
    }

    protected override void OnStart()
    {
        // Puts the lobby at rest first. This marks seat 0 as shown, which ShowStanding needs to
        // display the player's own avatar.
        E_REAL_PVP_EXIT_MATCH();
        UpdataFromation((v_IsSD ? Hub.F_GetRotaySDFormation() : Hub.F_GetRotayFormation()).m_FormationInfo);
        HttpMgr.HttpCmdWaitingRequest(StandingId);
    }

    private void InitCardList(string? formation)
    {
        var creatures = JxCharacterDataMgr.SharedInstance;
        // Ids without a card are dropped: if one of three is not found, two cards remain and the
        // power below is the sum of those two.
        m_cardList = [.. FormationText.Members(formation).Select(creatures.GetPbCard).OfType<Card>()];
        m_PowLabel.Text = Amounts.Grouped(m_cardList.Sum(card => creatures.GetPetPowerNum(card, false)));
    }

    /// <summary>
    /// The order on screen becomes the order of the team, from left to right. Entries with ids 7, 8
    /// and 9 at X 200, 0 and 100 are saved as 8, 9, 7, and empty slots are left out. m_cardList
    /// keeps its old order until UpdataFromation runs.
    /// </summary>
    private void SaveOrder() =>
        UpdateSelfFormation(
            FormationText.Write([
                .. m_petItems
                    .OrderBy(entry => entry.Object.LocalPosition.X)
                    .Select(entry => entry.Card?.id)
                    .OfType<long>(),
            ])
        );

    /// <summary>
    /// The window outlives the battle, so the seats must be reset and the score and tries requested
    /// again.
    /// </summary>
    private void AfterBattle()
    {
        E_REAL_PVP_EXIT_MATCH();
        HttpMgr.HttpCmdRequest(StandingId);
    }

    private void ShowStanding(RoyalBattleSC standing)
    {
        (m_curPlayerScore, m_curPlayerLevel) = (standing.score, standing.level);
        SetDekaron(standing.remainingChallengeTimes);
        // The player's own seat is always the first. The empty model name makes the seat use the
        // player's avatar, and the server stays blank if none is selected.
        m_allPlayer[0]
            .F_SetPlayerInfo(
                JxPlayer.sharedInstance.GetName(),
                $"{JxLoginWindow.m_currSelectedServerInfo?.srvId}",
                standing.ranking,
                standing.score,
                ""
            );
    }

    private void OnNetWordCallback(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_GET_FORMATIONS_1501 when msg.Ok:
                // Only the formation whose type matches the current kind is used; without one the
                // displayed team stays as it is.
                if (msg.Read<GetFormationsSC>().formations.Find(team => team.type == (int)Team) is { } formation)
                    UpdataFromation(formation.info);
                break;
            case E_ROYAL_LIMIT_TIME_251048 when msg.Accept(out RoyalLimitTimeSC wait):
                // The search is ended on screen before the remaining wait is shown.
                E_REAL_PVP_EXIT_MATCH();
                JxUIRoyalTips.F_Create(wait.time);
                break;
            // Somebody who was cut off has left the battle before its result.
            case E_REAL_PVP_BATTLE_RESULT_1905 when !Attention.BattleIsOpen:
                HttpMgr.HttpCmdWaitingRequest(StandingId);
                break;
            // StandingId depends on v_IsSD and is no constant, hence the guard; a standing of the
            // other kind is ignored.
            case var id when id == StandingId && msg.Accept(out RoyalBattleSC standing):
                ShowStanding(standing);
                break;
        }
    }
}
