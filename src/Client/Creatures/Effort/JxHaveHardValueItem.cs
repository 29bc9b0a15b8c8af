/*
 * Keeps the shown count of one stat's stock, which the panel's IsExpendHardValue lowers by the
 * price of one point at a time.
 */
namespace Fernreach.Client.Creatures.Effort;

/// <summary>The player's stock of training for one stat.</summary>
public class JxHaveHardValueItem : Component
{
    private const int PointPrice = 4;

    [Bound]
    public Label m_nameLabel = null!,
        m_numLabel = null!;
    public int m_currType;
    private int m_currNum;

    public void Show(int type, int num)
    {
        (m_currType, m_currNum) = (type, num);
        (m_nameLabel.Text, m_numLabel.Text) = (JxEffortValueDataMgr.GetEffortValueTypeString(type), $"{num}");
    }

    public bool UpdateLongPressNum()
    {
        if (m_currNum < PointPrice)
            return false;
        // Only the display drops: 9 becomes 5, then 1, and the next call returns false.
        Show(m_currType, m_currNum - PointPrice);
        return true;
    }
}
