namespace Fernreach.Client.Social.Friends;

/// <summary>Opens the <see cref="JxPlayerInfoPopup"/>.</summary>
public sealed class WP_PlayerInfoData : WindowPopupModeBase
{
    public ChallengeTarget? v_PlayerInfo;

    /// <summary>1 for a friend, 2 for a stranger, 3 for a blocked player.</summary>
    public int v_BtnState;

    public override string v_PrefabPath => Pending.Feature("");
}

/// <summary>Another player's profile.</summary>
public partial class JxPlayerInfoPopup : WindowPopupBase
{
    /// <summary>Whether players in the world offer their profile and their friendship.</summary>
    public static bool IsOffered => Pending.Feature(false);

    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
