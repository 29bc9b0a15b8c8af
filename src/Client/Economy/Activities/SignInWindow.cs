/*
 * Gives the sign-in popup a SetData that only calls Pending.Feature.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>The daily sign-in.</summary>
public class SignInWindow : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
