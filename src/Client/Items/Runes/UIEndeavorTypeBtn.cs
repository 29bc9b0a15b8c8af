/*
 * Ties a tap to the suit's number, then looks up the suit's row in the table for the icon, title
 * and description; a suit without a row is logged and keeps its former look, but still takes taps.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>The button that lists the spare runes of one suit.</summary>
public class UIEndeavorTypeBtn : Component
{
    [Bound]
    public Sprite item_img = null!;

    [Bound]
    public Label item_name = null!;

    [Bound]
    public Label item_property = null!;

    public void SetData(int suitType, Callback<int> onClick)
    {
        this.OnClick(() => onClick(suitType));
        if (EndeavorData.Table.m_SuitType.Find(row => row.m_suitType == suitType) is { } suit)
            (item_img.SpriteName, item_name.Text, item_property.Text) = (
                $"{suit.m_suitIconId}",
                suit.m_suitTitle,
                suit.m_suitDescribe
            );
        else
            Log.Error($"There is no rune suit {suitType}.");
    }
}
