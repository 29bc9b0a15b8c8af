/*
 * Fills a row with the suit's title, the step that belongs to the bonus's index, and the text of
 * the bonus itself.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>A suit's bonus that is in force.</summary>
public class UISuitItem : Component
{
    [Bound]
    public Label m_Tip = null!;

    [Bound]
    public Label m_PropertyValue = null!;

    public void F_SetMode(JxLocalSuitType suit, JxLocalRunesProperty bonus, int index)
    {
        m_Tip.Text = $"{suit.m_suitTitle} {EndeavorItemMode.SuitStep(index)}";
        m_PropertyValue.Text = EndeavorItemMode.F_GetPorperty(bonus);
    }
}
