namespace Fernreach.Client.Items.Chests;

/// <summary>The item that has just been made.</summary>
public class WP_jxGainItemWindowData : WindowPopupModeBase
{
    public int ItemId;

    public override string v_PrefabPath => "MaterialCompound/JxGainItemWindow";
}

/// <summary>Shows the one item that the player has just made.</summary>
public class JxGainItemWindow : WindowPopupBase
{
    [Bound]
    public JxUIItemBaseSlot m_slot = null!;

    public override void SetData(WindowPopupModeBase data)
    {
        m_slot.Create(((WP_jxGainItemWindowData)data).ItemId);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_EQUIPMENT_FORGING);
    }
}
