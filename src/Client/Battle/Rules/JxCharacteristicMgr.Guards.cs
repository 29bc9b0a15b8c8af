/*
 * Decides whether a status may be given to a unit, and lets characteristics respond to it.
 * PreAddBuffCharacteristicProc is asked beforehand: it tries the owner's own block, then the
 * owner's reaction, then the veils that cover the owner's side. ReactToAilment is the counterpart
 * for an ailment already in place. In both, a creator with a Mold Breaker type of characteristic
 * bypasses all of these rules, unless the unit gives the status to itself.
 */
using static Fernreach.Tables.Moves.Characteristic;

namespace Fernreach.Client.Battle.Rules;

public static partial class JxCharacteristicMgr
{
    private const int CrackedShellShift = 40;
    private const int CrackedShellSpeed = 60;

    /// <summary>Lets characteristics answer a status that is about to be given to a unit.</summary>
    /// <returns>Whether the status is blocked.</returns>
    public static bool PreAddBuffCharacteristicProc(
        JxCharacterProfBuffInfo buffInfo,
        JxCharacterEntity? creator,
        JxCharacterEntity owner,
        int skillPower,
        bool ignoreFullMetalBody
    )
    {
        if (creator != owner && IsUserExistMoldBreakerType(creator))
            return false;
        // A block ends the method here, so a status that the owner's own characteristic stops
        // never triggers the reactions below.
        if (BlockingTip(buffInfo.Type, creator, owner, skillPower, ignoreFullMetalBody) is { } key)
            return Stops(owner, key);
        ReactToStatus(buffInfo, creator, owner);
        // SweetVeil is asked only when FlowerVeil did not block, which keeps a status from being
        // announced as stopped twice.
        return FlowerVeilProc(buffInfo, creator, owner) || SweetVeilProc(buffInfo, creator, owner);
    }

    /// <summary>Lets characteristics answer an ailment that has taken hold of a unit.</summary>
    public static void ReactToAilment(BuffType ailment, JxCharacterEntity? creator, JxCharacterEntity owner)
    {
        if (creator != owner && IsUserExistMoldBreakerType(creator))
            return;
        var isMajor = JxCharacterBuffer.IsExceptionBuffer(ailment);
        // Apart from Synchronize, which passes the ailment on, these cases only show a line; this
        // method makes no change to stats.
        switch (owner.GetCharacteristicId(), ailment)
        {
            // The creator must exist and stand on the other side, so an ailment from an ally, from
            // the unit itself or from no one is not returned.
            case (Synchronize, BuffType.Paralysis or BuffType.Poison or BuffType.Burn)
                when creator != null && IsOnOtherSide(creator, owner) && !creator.Has(ThousandMegaThunder):
                owner.Tip("BATTLE_DLG_061");
                // Unchecked, or two such units would pass the status back and forth for ever.
                creator.AddBufferDynamic(ailment, JxCharacterEntity.UntilRemoved, owner, 1, 0, false, false);
                break;
            case (Guts, _) when isMajor:
                owner.Tip("BATTLE_DLG_095");
                break;
            case (MarvelScale, _) when isMajor:
                owner.Tip("BATTLE_DLG_096");
                break;
            case (TangledFeet, BuffType.Confused):
                owner.Tip("BATTLE_DLG_128");
                break;
            case (ToxicBoost, BuffType.Poison):
                owner.Tip("BATTLE_DLG_239");
                break;
            case (FlareBoost, BuffType.Burn):
                owner.Tip("BATTLE_DLG_240");
                break;
        }
    }

    /// <summary>
    /// Guards grass units against major ailments and lowered stages that they did not cause
    /// themselves; a status without a creator counts as foreign here. Stops comes last in the chain
    /// because it shows a line, which must wait until every condition holds.
    /// </summary>
    public static bool FlowerVeilProc(
        JxCharacterProfBuffInfo buffInfo,
        JxCharacterEntity? creator,
        JxCharacterEntity owner
    ) =>
        creator != owner
        && owner.Is(JxRBElementType.E_GRASS)
        && (
            JxCharacterBuffer.IsExceptionBuffer(buffInfo.Type) || JxCharacterBuffer.IsReduceAbilityBuffer(buffInfo.Type)
        )
        && SideHas(owner, FlowerVeil)
        && Stops(owner, "BATTLE_DLG_288");

    /// <summary>
    /// Covers sleep only. Unlike FlowerVeil it asks neither for a type nor who the creator is.
    /// </summary>
    public static bool SweetVeilProc(
        JxCharacterProfBuffInfo buffInfo,
        JxCharacterEntity? creator,
        JxCharacterEntity owner
    ) => buffInfo.Type == BuffType.Sleep && SideHas(owner, SweetVeil) && Stops(owner, "BATTLE_DLG_245");

    /// <summary>The line with which the owner's characteristic blocks a status; null when it does not.</summary>
    private static string? BlockingTip(
        BuffType status,
        JxCharacterEntity? creator,
        JxCharacterEntity owner,
        int skillPower,
        bool ignoreFullMetalBody
    )
    {
        var isMajor = JxCharacterBuffer.IsExceptionBuffer(status);
        var lowersStage = JxCharacterBuffer.IsReduceAbilityBuffer(status);
        // A missing creator does not count as another unit, but an ally does.
        var isFromOther = creator != null && creator != owner;
        // The rules against lowered stages differ in whom they answer. ClearBody stops the other
        // side and a missing creator, but not an ally; WhiteSmoke and FullMetalBody stop an ally
        // too, but not a missing creator. ShieldDust needs a power of at least 1, so the effect of
        // a move without power passes.
        return (owner.GetCharacteristicId(), status) switch
        {
            (Limber, BuffType.Paralysis) => "BATTLE_DLG_068",
            (Oblivious, BuffType.Infatuated or BuffType.Attract or BuffType.Taunt) => "BATTLE_DLG_069",
            (Insomnia, BuffType.Sleep) => "BATTLE_DLG_070",
            (VitalSpirit, BuffType.Sleep) => "BATTLE_DLG_071",
            (Immunity, BuffType.Poison) => "BATTLE_DLG_072",
            (OwnTempo, BuffType.Confused) => "BATTLE_DLG_073",
            (InnerFocus, BuffType.Flinch) => "BATTLE_DLG_074",
            (MagmaArmor, BuffType.Freeze) => "BATTLE_DLG_075",
            (WaterVeil, BuffType.Burn) => "BATTLE_DLG_076",
            (WaterBubble, BuffType.Burn) => "BATTLE_DLG_260",
            (KeenEye, BuffType.DecreaseHitRateLv) => "BATTLE_DLG_080",
            (HyperCutter, BuffType.DecreasePhysicalAtkLv) => "BATTLE_DLG_081",
            (BigPecks, BuffType.DecreasePhysicalDefLv) => "BATTLE_DLG_210",
            (ShieldDust, _) when skillPower >= 1 && IsOnOtherSide(creator, owner) => "BATTLE_DLG_077",
            (ClearBody, _) when lowersStage && (creator == null || IsOnOtherSide(creator, owner)) => "BATTLE_DLG_078",
            (WhiteSmoke, _) when lowersStage && isFromOther => "BATTLE_DLG_079",
            (FullMetalBody, _) when lowersStage && isFromOther && !ignoreFullMetalBody => "BATTLE_DLG_224",
            (LeafGuard, _) when isMajor && owner.Weather.IsSun() => "BATTLE_DLG_118",
            (ShieldsDown, _) when (isMajor || status == BuffType.Yawn) && IsAboveHalfHp(owner) => "BATTLE_DLG_256",
            _ => null,
        };
    }

    private static void ReactToStatus(
        JxCharacterProfBuffInfo status,
        JxCharacterEntity? creator,
        JxCharacterEntity owner
    )
    {
        // Nothing here blocks the status; the unit only gains something from it. A negative
        // m_buffValue marks a lowering. Defiant demands that it come from an opponent, while
        // Competitive accepts any unit but the owner, and both gain two stages.
        switch (owner.GetCharacteristicId(), status.Type)
        {
            case (Steadfast, BuffType.Flinch):
                Boost(owner, "BATTLE_DLG_101", BuffType.IncreaseSpeedLv);
                break;
            case (Defiant, _) when status.m_buffValue < 0 && creator != null && creator.IsOpponentOf(owner):
                Boost(owner, "BATTLE_DLG_203", BuffType.IncreasePhysicalAtkLv, 2);
                break;
            case (Competitive, _) when status.m_buffValue < 0 && creator != null && creator != owner:
                Boost(owner, "BATTLE_DLG_243", BuffType.IncreaseSpecialAtkLv, 2);
                break;
            case (ShieldsDown, _) when !IsAboveHalfHp(owner):
                CrackShell(owner);
                break;
        }
    }

    /// <summary>
    /// Moves 40 points from each defence to the matching attack: 100 and 100 become 140 and 60, so
    /// their sum stays the same. Speed gains 60 on top. The current stats are changed directly and
    /// not through stages.
    /// </summary>
    private static void CrackShell(JxCharacterEntity owner)
    {
        owner.m_currPhysicalDamage += CrackedShellShift;
        owner.m_currPhysicalDefend -= CrackedShellShift;
        owner.m_currMagicalDamage += CrackedShellShift;
        owner.m_currMagicalDefend -= CrackedShellShift;
        owner.m_speed += CrackedShellSpeed;
        owner.Tip("BATTLE_DLG_257");
    }

    /// <summary>
    /// Doubling the HP avoids halving the maximum. Exactly half is not above half: 50 of 100 gives
    /// false and 51 gives true, so ShieldsDown stops blocking at 50.
    /// </summary>
    private static bool IsAboveHalfHp(JxCharacterEntity unit) => unit.GetCurrHp() * 2 > unit.GetDefaultHp();

    /// <summary>
    /// A status without a creator comes from no side and gives false, which callers rely on when
    /// they pass a creator that may be null.
    /// </summary>
    private static bool IsOnOtherSide(JxCharacterEntity? creator, JxCharacterEntity owner) =>
        creator != null && creator.GetBattleIndex() != owner.GetBattleIndex();

    /// <summary>A unit that is still being built has no side yet.</summary>
    private static bool SideHas(JxCharacterEntity unit, Characteristic characteristic) =>
        unit.m_playerEntity != null && unit.m_playerEntity.IsOursideExistCharacteristic(characteristic);
}
