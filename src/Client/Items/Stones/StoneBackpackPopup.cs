namespace Fernreach.Client.Items.Stones;

/// <summary>Lists the player's trait stones, to be broken down.</summary>
public class StoneBackpackPopup : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}

public class WP_StoneDecomposition : WindowPopupModeBase
{
    public override string v_PrefabPath => Pending.Feature("UIWindows/StoneDecomposition");
}
