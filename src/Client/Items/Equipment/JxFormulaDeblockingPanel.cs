/*
 * Takes the popup's data in SetData, which only calls Pending.Feature.
 */
namespace Fernreach.Client.Items.Equipment;

/// <summary>Announces newly unlocked formulas.</summary>
public class JxFormulaDeblockingPanel : WindowPopupBase
{
    public override void SetData(WindowPopupModeBase data) => Pending.Feature();
}
