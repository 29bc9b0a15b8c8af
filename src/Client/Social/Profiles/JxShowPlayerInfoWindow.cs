/*
 * Create opens the window and passes the player on to Show, which leaves portrait, name, levels,
 * power and team to the ProfileSheet and fills in only the guild and the likes itself. If no
 * window comes back from CreateWindow, nothing more happens.
 */
namespace Fernreach.Client.Social.Profiles;

/// <summary>A player's profile as a window of its own; a statue's also tells how often it was liked.</summary>
public sealed class JxShowPlayerInfoWindow : JxUIWindow
{
    [Bound]
    private ProfileSheet m_sheet = null!;

    [Bound]
    private Label sociatyNameLabel = null!,
        LoveNum = null!;

    [Bound]
    private SceneObject LoveObj = null!;

    public static void Create(ChallengeTarget info, bool isStatue) =>
        JxUIWindowMgr
            .CreateWindow(JxWindowID.E_WINDOW_ID_SHOW_PLAYER_INFO, "ShowPlayerInfoWindow")
            ?.Require<JxShowPlayerInfoWindow>()
            .Show(info, isStatue);

    public void Show(ChallengeTarget info, bool isStatue)
    {
        m_sheet.Show(info);
        // The count below is written either way; isStatue only decides whether LoveObj is active.
        LoveObj.SetActive(isStatue);
        LoveNum.Text = $"{info.loveNum}";
        sociatyNameLabel.Text = info.allianceName != "" ? info.allianceName : Localization.Get("NO_SOCIATY");
    }

    private void OnClickBgClose() => CloseThisWindow();
}
