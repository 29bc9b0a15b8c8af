namespace Fernreach.Client.Login.Accounts;

/// <summary>The one object of the login scene; it builds the window.</summary>
public sealed class JxLoginUIMgr : Component
{
    protected override void OnCreate() => JxLoginWindow.Create();
}
