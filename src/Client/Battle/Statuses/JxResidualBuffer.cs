namespace Fernreach.Client.Battle.Statuses;

/// <summary>A status that wears its owner down at the end of each turn.</summary>
public abstract class JxResidualBuffer : JxCharacterBuffer
{
    /// <summary>A part of the owner's maximum HP, rounded down.</summary>
    protected long OneIn(int parts) => m_owner.GetDefaultHp() / parts;

    /// <summary>Whether the owner's characteristic turns the damage away, which it then announces.</summary>
    protected bool IsGuarded()
    {
        if (!m_owner.Has(Characteristic.MagicGuard))
            return false;
        m_owner.Tip("BATTLE_DLG_114");
        return true;
    }

    /// <summary>Harm to the body, which a berry may answer.</summary>
    protected void Hurt(float damage, string tipKey)
    {
        if (IsGuarded())
            return;
        m_owner.Tip(tipKey);
        if (TakeHp(damage))
            OfferBerry();
    }

    /// <summary>Harm to the mind, which no berry answers.</summary>
    protected void Haunt(float damage, string tipKey)
    {
        if (IsGuarded())
            return;
        TakeHp(damage);
        m_owner.Tip(tipKey);
    }

    protected void OfferBerry()
    {
        if (m_owner.IsAutoAddHpBerries())
            m_owner.BerriesAutoAddHp();
    }

    /// <summary>Nothing saves a unit from a deadly amount.</summary>
    /// <returns>Whether the owner still stands.</returns>
    private bool TakeHp(float damage)
    {
        if (damage >= m_owner.GetCurrHp())
            m_owner.SetCurrHp(0, true, true);
        else
            m_owner.AddCurrHp(-damage);
        return !m_owner.IsDead();
    }
}
