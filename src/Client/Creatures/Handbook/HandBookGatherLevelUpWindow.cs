/*
 * Shows the bonuses of the level just reached beside those of the level before it, then tells the
 * opener when it closes. The opener passes the collection, the new level and the callback in one
 * data object.
 */
namespace Fernreach.Client.Creatures.Handbook;

public sealed class WP_HandBookGatherLevelUpData : WindowPopupModeBase
{
    public int v_id;
    public int v_level;
    public Callback? v_CloseCallBack;

    public override string v_PrefabPath => "UIWindows/HandBookGatherLevelUpWindow";
}

/// <summary>A collection's bonuses before and after a level.</summary>
public sealed class HandBookGatherLevelUpWindow : WindowPopupBase
{
    [Bound]
    private List<Label> m_UpLevelDec = [],
        m_PresentLevelDesc = [];

    private Callback? m_CloseCallBack;

    public override void SetData(WindowPopupModeBase data)
    {
        var inputs = (WP_HandBookGatherLevelUpData)data;
        m_CloseCallBack = inputs.v_CloseCallBack;
        // The level passed in is the new one: for 3, these labels show level 2 and the next ones
        // level 3.
        CollectionViews.ShowBonuses(m_UpLevelDec, inputs.v_id, inputs.v_level - 1);
        CollectionViews.ShowBonuses(m_PresentLevelDesc, inputs.v_id, inputs.v_level);
    }

    public override void F_Close()
    {
        // The callback runs before the window itself closes.
        m_CloseCallBack?.Invoke();
        base.F_Close();
    }
}
