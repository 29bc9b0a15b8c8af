namespace Fernreach.Client.Ui.Windows;

/// <summary>Offers to refresh the creatures of a grass area.</summary>
public class WP_BrightRefreshData : WindowPopupModeBase
{
    private const string Template = "JxIncenseNew_Refresh";

    public int v_GrassId;

    public override string v_PrefabPath => Template;
}

/// <summary>Opens the game's notice from the settings.</summary>
public class WP_SystemGameNoteData : WindowPopupModeBase
{
    public override string v_PrefabPath => "UIWindows/ui_GameNoteDig";
}
