namespace Fernreach.Client.Items.Runes;

/// <summary>A stat on a rune's card; blank for one that is for no creature.</summary>
public class UIProperty : Component
{
    public void F_SetMode(JxLocalRunesProperty? stat) =>
        Require<Label>().Text = stat is { m_petType: not 0 } ? EndeavorItemMode.F_GetPorperty(stat) : "";
}
