namespace Fernreach.Client.Data.Players;

// Experience that is set instead of won.
[Unused]
public sealed partial class JxPlayer
{
    private int m_maxExp;

    public void SetCurrExp(int exp) => m_currExp = exp;

    public int GetMaxExp() => m_maxExp;

    public void SetMaxExp(int exp) => m_maxExp = exp;
}
