namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    /// <summary>Added to every stored HP value, so that cutting off the fraction never loses a point.</summary>
    private const float HpOffset = 0.0333f;

    /// <summary>The share of HP below which the magic kettle refills its holder.</summary>
    private const float KettleThreshold = 0.2f;

    public float HpPercent => (float)GetCurrHp() / GetDefaultHp();

    public int SubstituteHp
    {
        get => m_substituteHp;
        set => m_substituteHp = value;
    }

    private bool IsAtFullHp => GetCurrHp() >= GetDefaultHp();

    public long GetCurrHp() => (long)m_currHp;

    /// <summary>The maximum HP.</summary>
    public long GetDefaultHp() => (long)m_defaultHp;

    /// <summary>The maximum HP before any status changed it.</summary>
    public long GetDefaultHpLimit() => (long)m_defaultHpLimit;

    public float GetHpLeftPercent() => HpPercent;

    public bool IsDead() => GetCurrHp() == 0;

    public void SetDefaultHp(long hp) => m_defaultHp = m_defaultHpLimit = m_currHp = hp + (double)HpOffset;

    public void UpdateDefaultHp(long hp) => m_defaultHp = hp + (double)HpOffset;

    /// <returns>How far the maximum was above its limit.</returns>
    [Unused]
    public int ResetDefaultHp()
    {
        int excess = (int)(GetDefaultHp() - GetDefaultHpLimit());
        m_defaultHp = m_defaultHpLimit;
        return excess;
    }

    /// <summary>Sets the maximum HP to its limit plus a change. This never makes a unit faint.</summary>
    public void UpdateHpLimit(int val)
    {
        int oldExcess = (int)(GetDefaultHp() - GetDefaultHpLimit());
        UpdateDefaultHp(Math.Max(GetDefaultHpLimit() + val, 1));
        AddCurrHp(oldExcess, checkDead: false);
        AddCurrHp(val, checkDead: false);
        if (IsDead() && !IsInDeadState)
            AddCurrHp(1);
    }

    public void SetCurrHp(long hp, bool updateview, bool checkDead)
    {
        long value = Math.Max(Math.Min(hp, GetDefaultHp()), 0);
        // Stored first, so that whoever hears of the faint finds the unit without HP.
        m_currHp = (float)value + HpOffset;
        m_hpLeftPercent = (float)m_currHp / GetDefaultHp();
        if (value == 0 && checkDead)
            ChangeToDeadState();
        if (
            value != 0
            && m_hpLeftPercent < KettleThreshold
            && !m_haveTrigMagicKettle
            && Holds(EquipmentType.E_MAGIC_KETTLE)
        )
        {
            m_haveTrigMagicKettle = true;
            (m_currHp, m_hpLeftPercent) = (GetDefaultHp(), 1);
            TipAlone("BATTLE_DLG_EQ_0020");
        }
        if (updateview)
            AnnounceHp();
    }

    /// <summary>Adds HP, or takes it when negative, and shows the number. Heal blocks are the caller's to check.</summary>
    /// <returns>The change that was made.</returns>
    public long AddCurrHp(int hp, bool checkFocusBand = true, bool checkDead = true, bool checkHealBlock = false)
    {
        // A hit's aftermath can reach a unit that fainted in making it; neither healing nor luck brings that one back.
        if (IsInDeadState)
            return 0;
        if (hp < 0 && SoftensAtFullHp(attacker: null) is { } tip)
        {
            TipAlone(tip);
            hp /= 2;
        }
        long newHp = Math.Max(Math.Min(GetDefaultHp(), GetCurrHp() + hp), 0);
        if (newHp == 0 && checkFocusBand && Holds(EquipmentType.E_FOCUS_BAND) && RollToSurvive())
            newHp = 1;
        long change = newHp - GetCurrHp();
        if (change < 1)
            ShowLoss($"{change}");
        else
            CurHudText?.ShowCurText($"+{change}", 0, BattleFontType.F_GREEN_FONT);
        SetCurrHp(newHp, updateview: true, checkDead);
        return change;
    }

    /// <summary>Adds the whole part of an amount, always with the usual checks.</summary>
    public long AddCurrHp(float hp, bool checkFocusBand = true, bool checkDead = true, bool checkHealBlock = false) =>
        AddCurrHp((int)hp);

    /// <param name="decHp">Negative to take HP.</param>
    public void DecCurrHp(float decHp) => SetCurrHp(GetCurrHp() + (long)decHp, updateview: true, checkDead: true);

    /// <returns>The share of the maximum HP, even if the unit had less to lose.</returns>
    public float DecCurrHpByPercent(float percent, bool canDie = false)
    {
        long amount = (long)(GetDefaultHp() * percent);
        long hp = GetCurrHp();
        long newHp =
            amount < hp ? hp - amount
            : canDie ? 0
            : Math.Min(hp, 1);
        ShowLoss($"{newHp - hp}");
        SetCurrHp(newHp, updateview: true, checkDead: true);
        return amount;
    }

    public void BeHitByThorns(float percent) => DecCurrHpByPercent(percent, canDie: true);

    /// <summary>Notes that something other than a hit took the unit below half its HP this turn.</summary>
    public void SetDamageedLowerHalfHP(long beforeHP, long afterHP, IndirectDamageType type)
    {
        float half = GetDefaultHp() * 0.5f;
        if (half > beforeHP || half <= afterHP)
            return;
        m_isConfusion |= type == IndirectDamageType.E_ConfusionType;
        m_isWeather |= type == IndirectDamageType.E_WeatherType;
        m_isLeechSeed |= type == IndirectDamageType.E_LeechSeedType;
    }

    public bool IsHaveSubstitute() => Has(BuffType.Substitute);

    /// <summary>Takes the substitute away once it is broken.</summary>
    public void CheckAndResetSubstitute()
    {
        if (!IsHaveSubstitute() || m_substituteHp >= 1)
            return;
        RemoveBuffer(BuffType.Substitute);
        RecoverSubstituteAvatar();
    }

    /// <summary>A share of the maximum HP, cut to a whole number.</summary>
    private int HpShare(float fraction) => (int)(GetDefaultHp() * fraction);

    /// <summary>The message of a characteristic that halves damage at full HP, when one applies now.</summary>
    private string? SoftensAtFullHp(JxCharacterEntity? attacker) =>
        !IsAtFullHp ? null
        : Has(Characteristic.ShadowShield) ? "BATTLE_DLG_229"
        : GetCharacteristicId(attacker) == Characteristic.Multiscale ? "BATTLE_DLG_228"
        : null;

    private bool RollToSurvive() => JxGameUtils.ProbabilityHappend(m_equipmentSpeArgs.FirstOrDefault());

    private void AnnounceHp() => Messenger.Broadcast(JxMacro.CST_UPDATE_HP, GetId());

    private void ShowLoss(string text) => CurHudText?.ShowCurText(text, 0, BattleFontType.F_RED_FONT);
}
