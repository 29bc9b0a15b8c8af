/*
 * Lists a grade for each row of the local ranked table and marks the player's level from the
 * stored standing; while there is no standing, level 1 is taken instead.
 */
namespace Fernreach.Client.Modes.Pvp.Grades;

/// <summary>Explains the ranked ladder, starting at the player's grade.</summary>
public sealed class JxRealPvpRewardWindow : JxPvpExplain
{
    public static SceneObject? Create() =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_REALPVPREWARD)?.Add<JxRealPvpRewardWindow>().Object;

    public override void OnClickClose() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_REALPVPREWARD);

    protected override void OnStart()
    {
        var season = JxRealPvpDataMgr.SharedInstance;
        Explain(season.m_localDataList.Select(LadderGrade.Of), season.GetInfos()?.level ?? 1, "PVP_RULE");
    }
}
