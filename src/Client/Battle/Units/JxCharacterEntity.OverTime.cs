namespace Fernreach.Client.Battle.Units;

// Statuses that act tick by tick, and those that come with a unit. Battles in turns of fixed length would use them.
public partial class JxCharacterEntity
{
    public readonly List<JxCharacterBuffer> m_passiveBuffList = [];

    [Unused]
    public void AddPassiveBuff(JxCharacterBuffer.Info? info)
    {
        if (info == null)
            return;
        var status = Object.Add<JxCharacterBuffer>();
        status.SetInfo(this, info, this);
        m_passiveBuffList.Add(status);
    }

    /// <summary>One tick of a status that hurts or heals over time.</summary>
    [Unused]
    public void BuffProc(JxCharacterProfBuffInfo info)
    {
        if (JxBattleDataMgr.GetBattleFinished())
            return;
        switch (info.Type)
        {
            case BuffType.E_DIE_NOW when Rng.Range(0.001f, 1f) <= info.m_specialArgs && GetCurrHp() > 1:
                ShowRisingLoss(GetCurrHp() - 1);
                SetCurrHp(1, updateview: false, checkDead: true);
                break;
            case BuffType.E_HOT:
                long basis = info.m_buffProperty switch
                {
                    1 => GetCurrPhysicalDamage(),
                    2 => GetCurrMagicalDamage(),
                    _ => GetDefaultHp(),
                };
                AddCurrHp(info.m_buffValue * basis);
                break;
            case BuffType.E_DOT:
                ShowRisingLoss((long)info.m_buffValue);
                break;
        }
    }

    private void ShowRisingLoss(long amount) =>
        JxFloatingText.CreateNormalAttackText(Object.Parent, $"-{amount}", GetFloatingTextPos(), 1.2f);
}
