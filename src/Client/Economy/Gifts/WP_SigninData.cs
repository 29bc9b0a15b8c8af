/*
 * Carries the login reply to the sign-in window and names its prefab.
 */
namespace Fernreach.Client.Economy.Gifts;

/// <summary>Opens the daily sign-in.</summary>
public class WP_SigninData : WindowPopupModeBase
{
    public GetLoginCountSC? data;

    public override string v_PrefabPath => "SignInWindow";
}
