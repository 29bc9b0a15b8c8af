namespace Fernreach.Client.App.Settings;

/// <summary>The game's notice, whose text is the template's own.</summary>
public sealed class SystemGameNotePanel : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) { }
}
