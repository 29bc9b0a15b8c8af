/*
 * Shows a boss's lineup, recommended power and drops at the chosen difficulty, and separately the
 * player's own team. Picking a tab stores the difficulty and draws the same boss again. The choice
 * outlives a change of boss, and JxUIEveryDayBoss reads it when it sends a challenge.
 */
namespace Fernreach.Client.Modes.Bosses;

/// <summary>A boss's team and prize at the chosen difficulty, over the player's own team.</summary>
public sealed class UIInfoPanelControl : Component
{
    [Bound]
    private DifficultyTabs _tabs = null!;

    [Bound]
    private Grid _lineup = null!,
        _rewards = null!,
        _ownTeam = null!;

    [Bound]
    private Label _recommended = null!,
        _ownPower = null!;

    public enum enBtnType
    {
        /// <summary>
        /// Numbering starts at 1 because the value is used as it is for the tab, the lineup and the
        /// drop lookup; VeryHard is 4.
        /// </summary>
        Simple = 1,
        Normal,
        Hard,
        VeryHard,
    }

    public enBtnType Difficulty { get; private set; } = enBtnType.Simple;

    public void Show(DailyBossInfo boss)
    {
        int difficulty = (int)Difficulty;
        _tabs.Show(difficulty, []);
        // The handler is set anew on each Show because it captures the boss; an old one would
        // bring back the boss shown before.
        _tabs.Picked = picked =>
        {
            Difficulty = (enBtnType)picked;
            Show(boss);
        };
        var lineup = BossViews.LineupOf(boss.bossid, difficulty);
        _lineup.ShowEnemies(lineup?.m_pet ?? []);
        _recommended.Text = $"{lineup?.m_recommendForce}";
        _rewards.ShowDrop(BossViews.Table.DropId(boss.bossid, boss.quality, difficulty));
    }

    public void ShowOwnTeam()
    {
        var teams = JxTeamsData.SharedInstance;
        _ownTeam.ShowTeam(teams.GetPVPTeamCaraList());
        _ownPower.Text = $"{teams.GetTeamsCombatPower(TeamType.E_TYPE_PVP)}";
    }

    private static void OnClickAdjust() =>
        JxUIDataMgr.Instance.OpenGoGameUI(
            GoGameStyle.GOGAME_DEFEND,
            GoGameOpenStyle.GOGAMEOPEN_YES,
            Formationtype.FORMATION_PVP,
            Localization.Get("ARENA_TEAM")
        );
}
