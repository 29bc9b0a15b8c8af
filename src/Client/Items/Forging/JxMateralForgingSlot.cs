namespace Fernreach.Client.Items.Forging;

/// <summary>An item with its name below it. It ignores taps.</summary>
public class JxMateralForgingSlot : JxUIItemBaseSlot
{
    public const string Template = "UIMateralForgingSlot";

    [Bound]
    public Label m_MateralNameLabel = null!;

    protected override void ClickHandler() { }
}
