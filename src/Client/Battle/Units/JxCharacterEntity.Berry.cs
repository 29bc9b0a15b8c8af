/*
 * Decides whether a unit eats the berry it carries, and marks it as eaten. The item stays in
 * m_autoUseBerries and only BerriesHaveUsed changes, which is how ProduceBerries can make it
 * available again. ConsumeBerries settles the refusals, the texts and the characteristics that
 * react to eating, while the caller applies the effect: BerriesAutoAddHp adds the HP, and the
 * admission of a status turns that status away. For the latter, BerriesCanStopBuffer has to run
 * first.
 */
using static Fernreach.Client.Battle.Rules.JxFieldBufferType;

namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    private BerriesType? BerryKind => (BerriesType?)m_autoUseBerries?.m_medicineEffectInfo?.m_effectId;
    private int BerryHp => m_autoUseBerries?.m_medicineEffectInfo?.m_hpCoverVal ?? 0;

    private BuffType? StatusCuredByBerry =>
        BerryKind switch
        {
            BerriesType.BERRIES_CureParalysis => BuffType.Paralysis,
            BerriesType.BERRIES_CureBurn => BuffType.Burn,
            BerriesType.BERRIES_CureFreeze => BuffType.Freeze,
            BerriesType.BERRIES_CurePoision => BuffType.Poison,
            BerriesType.BERRIES_CureSleep => BuffType.Sleep,
            BerriesType.BERRIES_CureEverything => m_cureType,
            _ => null,
        };

    public JxLocalItemInfo? GetBerryItemInfo() => m_autoUseBerries;

    public int GetBerryItemId() => m_autoUseBerries?.m_id ?? 0;

    [Unused]
    public bool IsBarriesHaveUsed() => BerriesHaveUsed;

    public void ProduceBerries() => BerriesHaveUsed = false;

    /// <summary>
    /// BerriesAutoAddHp tests neither the kind of berry nor whether it is spent, so this is to be
    /// asked before it.
    /// </summary>
    public bool IsAutoAddHpBerries() => !BerriesHaveUsed && BerryKind == BerriesType.BERRIES_AddHp;

    /// <summary>Eats the HP berry if the unit is down to half its HP.</summary>
    public void BerriesAutoAddHp()
    {
        if (!IsDead() && GetDefaultHp() / 2 >= GetCurrHp() && !Has(BuffType.KnockOff) && ConsumeBerries())
            AddCurrHp(BerryHp);
    }

    public bool BerriesCanStopBuffer(BuffType buffertype)
    {
        if (BerryKind == null || BerriesHaveUsed || Has(BuffType.Embargo) || IsAnywhere(JxFieldBuffer_MagicRoom))
            return false;
        if (
            !JxCharacterBuffer.IsExceptionBuffer(buffertype)
            || (BerryKind == BerriesType.BERRIES_CureSleep && Has(Characteristic.Comatose))
        )
            return false;
        // Remembering the status makes StatusCuredByBerry return it, so the comparison below
        // succeeds and ConsumeBerries can name it in its text.
        if (BerryKind == BerriesType.BERRIES_CureEverything)
            m_cureType = buffertype;
        return StatusCuredByBerry == buffertype;
    }

    /// <summary>Eats the berry, unless something keeps the unit from it. What the berry does is the caller's.</summary>
    public bool ConsumeBerries()
    {
        if (
            m_autoUseBerries is not { } berry
            || IsUnnerved(Characteristic.Unnerve, "BATTLE_DLG_202")
            || IsUnnerved(Characteristic.Deterrence, "BATTLE_DLG_1002")
        )
            return false;
        if (BerryKind == BerriesType.BERRIES_AddHp && !CanHeal)
            return false;
        BerriesHaveUsed = true;
        if (BerryKind == BerriesType.BERRIES_AddHp)
            TipAlone("BATTLE_AUTO_USE_BERRIES_TIPS2", berry.m_name, BerryHp);
        else if (StatusCuredByBerry is { } cured)
            TipAlone("BATTLE_AUTO_USE_BERRIES_TIPS1", berry.m_name, NameOf(cured));
        if (Has(Characteristic.Unburden))
        {
            // Reckoned from the default speed, so a second berry does not double it again.
            m_speed = 2 * m_defaultSpeed;
            TipAlone("BATTLE_DLG_103");
        }
        else if (Has(Characteristic.CheekPouch))
        {
            // A third, cut to a whole number: a default HP of 200 gives 66.
            AddCurrHp((int)(GetDefaultHp() / 3));
            TipAlone("BATTLE_DLG_301");
        }
        return true;
    }

    /// <summary>
    /// The opponent with the characteristic shows the text and Refuse answers true; without such an
    /// opponent the result is false.
    /// </summary>
    private bool IsUnnerved(Characteristic by, string tip) => OpponentWith(by)?.Refuse(tip, NameInTexts) ?? false;
}
