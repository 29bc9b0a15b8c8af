namespace Fernreach.Client.Items.Stones;

/// <summary>Makes a trait stone.</summary>
public class StoneSynthesisPopup : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}

public class WP_StoneSynthesisPanel : WindowPopupModeBase
{
    public Callback<ItemMsg>? v_OnClickSynthesis;

    public override string v_PrefabPath => Pending.Feature("StoneSynthesis");
}
