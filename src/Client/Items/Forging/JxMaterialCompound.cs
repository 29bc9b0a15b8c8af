namespace Fernreach.Client.Items.Forging;

/// <summary>The page of formulas.</summary>
public class JxMaterialCompound : JxUIResearchBase
{
    public static bool CanCompound(int ItemId, bool showTips) => Pending.Feature(false);
}
