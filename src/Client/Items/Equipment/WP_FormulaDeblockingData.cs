namespace Fernreach.Client.Items.Equipment;

/// <summary>Opens the announcement of newly unlocked formulas.</summary>
public class WP_FormulaDeblockingData : WindowPopupModeBase
{
    public List<int> itemIds = [];

    public override string v_PrefabPath => Pending.Feature("MaterialCompound/JxFormulaDeblockingPanel");
}
