/*
 * Fills the inherited ladder window with the pairs' grades from the local table and selects the
 * player's own, or grade 1 while no pairs record is held. Closing goes through the window manager
 * that created it, not the base's UI system.
 */
namespace Fernreach.Client.Modes.Pairs;

/// <summary>Explains the ladder of pairs, starting at the player's grade.</summary>
public sealed class JxUITeamPvpRewardWindow : JxPvpExplain
{
    public static SceneObject? Create() =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_TEAM_PVP_REWARD)?.Add<JxUITeamPvpRewardWindow>().Object;

    public override void OnClickClose() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_TEAM_PVP_REWARD);

    protected override void OnStart()
    {
        var season = JxRealPvpDataMgr.SharedInstance;
        Explain(
            season.GetLocalTeamPvpDataList().Select(LadderGrade.Of),
            season.GetTeamPvpInfo()?.rankLevel ?? 1,
            "TEAM_PVP17"
        );
    }
}
