namespace Fernreach.Client.Login.Accounts;

/// <summary>The object of the login scene that opens the login window.</summary>
public class JxLoginUIMgr : Component
{
    protected override void OnCreate() => Pending.Feature();
}
