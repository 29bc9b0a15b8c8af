namespace Fernreach.Client.Core.Settings;

/// <summary>The game's notice, whose text is the template's own.</summary>
public sealed class SystemGameNotePanel : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) { }

    protected override void OnCreate()
    {
        Object.Child("ui_digPage/node_btn/btn_exchange").OnClick(F_Close);
        Object.Child("ui_digPage/node_mid/img_mask").OnClick(F_Close);
    }
}
