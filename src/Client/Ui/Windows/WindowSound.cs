namespace Fernreach.Client.Ui.Windows;

/// <summary>Part of every window's frame: lets it be heard when it opens and closes.</summary>
public sealed class WindowSound : Component
{
    protected override void OnEnable() => JxSoundMgr.OnWindowShown(this);

    protected override void OnDisable() => JxSoundMgr.OnWindowHidden(this);
}
