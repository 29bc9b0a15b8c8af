namespace Fernreach.Client.Items.Slots;

/// <summary>An item's icon with its frame and amount.</summary>
public class JxUIItemIconSet : Component
{
    public Label? m_amountLabel;
}
