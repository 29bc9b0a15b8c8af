namespace Fernreach.Client.Login.Profile;

/// <summary>Opens the choice of portraits.</summary>
public sealed class WP_ModifyPortraitPanelData : WindowPopupModeBase
{
    public override string v_PrefabPath => "JxModifyPortraitPanel";
}

/// <summary>Opens the change of name.</summary>
public sealed class WP_ModifyNickNamePanelData : WindowPopupModeBase
{
    /// <summary>A name that was refused, to be changed.</summary>
    public string v_Name = "";

    public override string v_PrefabPath => "JxModifyNickNamePanel";
}

/// <summary>Opens the entry of a gift code.</summary>
public sealed class WP_SystemRedeemCodeData : WindowPopupModeBase
{
    public override string v_PrefabPath => "ui_RedeemCodeDig";
}
