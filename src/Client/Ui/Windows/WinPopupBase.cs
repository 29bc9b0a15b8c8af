namespace Fernreach.Client.Ui.Windows;

/// <summary>The base of popups that open themselves; it only makes sure that a camera shows them.</summary>
public class WinPopupBase : Component
{
    protected override void OnCreate() => WindowPopupBase.FindCamera(Object);
}
