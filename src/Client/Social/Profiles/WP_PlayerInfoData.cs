namespace Fernreach.Client.Social.Profiles;

/// <summary>Opens the <see cref="JxPlayerInfoPopup"/>.</summary>
public sealed class WP_PlayerInfoData : WindowPopupModeBase
{
    public ChallengeTarget? v_PlayerInfo;
    public enBtnState v_BtnState;

    /// <summary>What the player shown is to the viewer, which decides the buttons.</summary>
    public enum enBtnState
    {
        AllInVisible,
        Friend,
        NoFriend,
        black,
    }

    public override string v_PrefabPath => "PlayerInfoPupop";
}
