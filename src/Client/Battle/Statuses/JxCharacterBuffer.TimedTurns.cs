namespace Fernreach.Client.Battle.Statuses;

// For battles in which turns are spans of time (see JxBattleTurnMgr).
public partial class JxCharacterBuffer
{
    private int m_elapsedTurn;
    private float m_startBuffTurnPercent;
    private bool ActsEveryTurn => Type is BuffType.E_DOT or BuffType.E_HOT or BuffType.E_DIE_NOW;

    [Unused]
    public void DoDotOrHot() => m_owner.BuffProc(m_info);

    [Unused]
    public bool CheckOnDoDotOrHot()
    {
        if (ActsEveryTurn)
            DoDotOrHot();
        return ActsEveryTurn;
    }

    /// <summary>Counts the status's turns by the clock, for battles in which turns are spans of time.</summary>
    [Unused]
    public virtual IEnumerator DoProc()
    {
        CheckOnDoDotOrHot();
        for (; ; )
        {
            yield return null;
            if (JxBattleTurnMgr.m_staCurrTurnPercent < m_startBuffTurnPercent)
                continue;
            var turn = JxBattleDataMgr.m_staTurnCount;
            if (turn > m_elapsedTurn)
            {
                m_elapsedTurn = turn;
                m_turnCount++;
                CheckOnDoDotOrHot();
            }
            if (turn >= m_durationTurn + m_oldTurn + (ActsEveryTurn ? -1 : 1))
                break;
        }
        Finished();
    }
}
