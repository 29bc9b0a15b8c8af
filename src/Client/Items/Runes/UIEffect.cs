namespace Fernreach.Client.Items.Runes;

/// <summary>A suit's bonus on a rune's card; blank for one that is for no creature.</summary>
public class UIEffect : Component
{
    public void F_SetMode(JxLocalRunesProperty? bonus, int index) =>
        Require<Label>().Text = bonus is { m_petType: not 0 } ? EndeavorItemMode.F_GetSuitName(bonus, index) : "";
}
