/*
 * Builds finished cells through two factories that share Place: Create shows a chance and a range,
 * OnCreate a fixed amount without a chance. Both put the amount into m_ItemName, and must do so
 * after Place, because drawing the icon there writes the item's name into the same label.
 */
namespace Fernreach.Client.Items.Slots;

/// <summary>A material that decomposing a creature returns, with its chance and amount.</summary>
public class JxOneDecomposeMaterialItem : JxUIItemBaseSlot
{
    [Bound]
    public Label PercentValue = null!;

    /// <param name="num">The range of the amount, as "low,high".</param>
    public static JxOneDecomposeMaterialItem Create(SceneObject parentTranf, int ItemId, int percent, string num)
    {
        var cell = Place(parentTranf, ItemId);
        cell.PercentValue.Text = Localization.Format("NG_Pet_Decompose_Percent", percent);
        // The bounds are compared as text: "2,5" gives the range wording, "3,3" the single amount.
        // Without a comma the label keeps the item's name.
        if (num.Split(',') is [var low, var high, ..])
            cell.m_ItemName?.Text =
                low == high
                    ? Localization.Format("NG_Pet_Decompose_Num_02", low)
                    : Localization.Format("NG_Pet_Decompose_Num_01", low, high);
        return cell;
    }

    /// <summary>A cell for a certain amount.</summary>
    public static JxOneDecomposeMaterialItem OnCreate(SceneObject parentTranf, int ItemId, int amount)
    {
        var cell = Place(parentTranf, ItemId);
        cell.PercentValue.Enabled = false;
        cell.m_ItemName?.Text = Localization.Format("NG_Pet_Decompose_Num_02", amount);
        return cell;
    }

    private static JxOneDecomposeMaterialItem Place(SceneObject parent, int itemId)
    {
        var cell = ResourceMgr.CreateUiPrefab<JxOneDecomposeMaterialItem>("JxOneDecomposeMaterialItem", parent);
        cell.Create(itemId);
        cell.HideAmountLabel(true);
        return cell;
    }
}
