namespace Fernreach.Harness;

/// <summary>Steps around the system popup.</summary>
public static class SettingsSteps
{
    public static Game OpenSystemPopup(this Game game) =>
        game.Run(() => WindowPopupBase.F_Create<JxUISystemPopup>(new WP_SystemData()));
}
