/*
 * Decides for each BuffType how it is announced, whether it shows a badge, what it survives and
 * which class runs it. Of finds the row, and the StatusKind it returns answers Outlasts on a
 * switch and creates the status in AddTo, using plain JxCharacterBuffer where the row names no
 * class. The table is built once, on first use, and keyed by type, so a second row for the same
 * type makes ToDictionary throw and leaves the whole class unusable. A type without a row still
 * gets a kind from Of, with no news and no rules.
 */
using static Fernreach.Client.Battle.Statuses.StatusTraits;
using static Fernreach.Tables.Moves.BuffType;

namespace Fernreach.Client.Battle.Statuses;

/// <summary>The statuses that a creature can have, in a row each. <c>./dev check</c> names what a row lacks.</summary>
public static class StatusKinds
{
    // csharpier-ignore
    private static readonly Dictionary<BuffType, StatusKind> Rows = new StatusKind[]
    {
        // Stages: the change stays in the stage itself, and goes with that.
        new(DecreasePhysicalAtkLv, "BATTLE_DLG_10004"),
        new(DecreasePhysicalDefLv, "BATTLE_DLG_10003"),
        new(DecreaseSpecialAtkLv, "BATTLE_DLG_10035"),
        new(DecreaseSpecialDefLv, "BATTLE_DLG_10005"),
        new(DecreaseSpeedLv, "BATTLE_DLG_10016"),
        new(DecreaseHitHeartLv, "BATTLE_DLG_10030"),
        new(DecreaseDodgeLv, "BATTLE_DLG_10022"),
        new(DecreaseHitRateLv, "BATTLE_DLG_10018"),
        new(IncreasePhysicalAtkLv, "BATTLE_DLG_10015"),
        new(IncreasePhysicalDefLv, "BATTLE_DLG_10017"),
        new(IncreaseSpecialAtkLv, "BATTLE_DLG_10014"),
        new(IncreaseSpecialDefLv, "BATTLE_DLG_10023"),
        new(IncreaseSpeedLv, "BATTLE_DLG_10019"),
        new(IncreaseHitHeartLv, "BATTLE_DLG_10013"),
        new(IncreaseDodgeLv, "BATTLE_DLG_10020"),
        new(IncreaseHitRateLv, null),

        new(Burn, "BATTLE_DLG_10010", Badge | StaysUntilCured, typeof(JxBurnBuffer)),
        new(Freeze, "BATTLE_DLG_10011", Badge | StaysUntilCured, typeof(JxFreezeBuffer)),
        new(Paralysis, "BATTLE_DLG_10001", Badge | StaysUntilCured, typeof(JxParalysisBuffer)),
        new(Poison, "BATTLE_DLG_10012", Badge | StaysUntilCured, typeof(JxPoisonBuffer)),
        new(Sleep, "BATTLE_DLG_10008", Badge | StaysUntilCured, typeof(JxSleepBuffer)),
        new(Dead, null, None, typeof(JxDeadBuffer)),

        new(Confused, "BATTLE_DLG_10009", Badge | Relayed, typeof(JxConfusedBuffer)),
        new(PartiallyTrapped, "BATTLE_DLG_10029", Badge, typeof(JxPartiallyTrappedBuffer)),
        new(MeanLook, "BATTLE_DLG_BUFFER_4003", Badge),
        new(Curse, null, Badge | Relayed, typeof(JxCurseBuffer)),
        new(Flinch, null, Badge, typeof(JxFlinchBuffer)),
        new(Infatuated, null, None, typeof(JxInfatuatedBuffer)),
        new(Yawn, "BATTLE_DLG_BUFFER_4007", Badge, typeof(JxYawnBuffer)),
        new(GastroAcid, "BATTLE_DLG_BUFFER_4008", Badge | Relayed),
        new(HealBlock, "BATTLE_DLG_BUFFER_4009", Badge | Relayed),
        new(Foresight, "BATTLE_DLG_BUFFER_4010", Badge | Relayed),
        new(MiracleEye, "BATTLE_DLG_BUFFER_4011", Badge),
        new(MindReader, null, Relayed),
        new(BadDreams, null, None, typeof(JxNightmareBuffer)),
        new(LeechSeed, null, Badge | Relayed, typeof(JxLeechSeedBuffer)),
        new(PerishSong, null, Relayed, typeof(JxPerishSongBuffer)),
        new(Embargo, "BATTLE_DLG_BUFFER_4016", Badge | Relayed),
        new(KnockOff, "BATTLE_DLG_BUFFER_4017", Badge | Stays),
        new(Taunt, "BATTLE_DLG_BUFFER_4018", Badge),
        new(Torment, "BATTLE_DLG_BUFFER_4019", Badge, typeof(JxTormentBuffer)),
        new(Encore, null, None, typeof(JxEncoreBuffer)),
        new(Disable, null, Badge, typeof(JxDisableBuffer)),
        new(SmackDown, "BATTLE_DLG_BUFFER_4022", Badge),
        new(Telekinesis, null),
        new(Electrify, null, Badge),
        new(Powder, null, Badge),
        new(Attract, null, None, typeof(JxAttractBuffer)),

        new(FocusEnergy, null, Badge | Relayed),
        new(Substitute, null, Relayed),
        new(Protect, null, Badge),
        new(Minimize, null, Relayed),
        new(DestinyBond, null),
        new(Grudge, null),
        new(Imprison, "BATTLE_DLG_BUFFER_5012", Badge),
        new(Rage, null, None, typeof(JxRageBuffer)),
        new(MagicCoat, null),
        new(Ingrain, null, Relayed, typeof(JxIngrainBuffer)),
        new(AquaRing, "BATTLE_DLG_BUFFER_5016", Badge | Relayed),
        new(Charge, null),
        new(MagnetRise, null, Badge | Relayed),
        new(Bide, null),
        new(PowerTrick, null, Relayed),
        new(Transform, null),
        new(Fly, null, Badge),
        new(Dig, null, Badge),
        new(Dive, null),
        new(ShadowForce, null),

        new(EnergyCharge, null, None, typeof(JxEnergyChargeBuffer)),
        new(Wish, null, None, typeof(JxWishBuffer)),
        new(CantEscape, "BATTLE_DLG_BUFFER_9005", Badge),
        new(ContinuousSkill, null, None, typeof(JxThrashBuffer)),
        new(Stiff, null),
        new(Endure, null),
        new(Roost, null, None, typeof(JxRoostBuffer)),

        // These wait on the side, and strike whoever is out by then.
        new(DoomDesire, null, Stays, typeof(JxDoomDesireBuffer)),
        new(FutureSight, null, Stays, typeof(JxFutureSightBuffer)),

        // What a held item gives for good is there whenever its holder is.
        new(EQ_ADD_ATK_SATK_VAL_LIMIT, null),
        new(EQ_ADD_SPD_VAL_UNLIMIT, null, Stays),
        new(EQ_ADD_ATK_DEF_VAL_UNLIMIT, null, Stays),
        new(EQ_ADD_DEF_SDEF_VAL_UNLIMIT, null, Stays),
        new(EQ_ADD_ATK_SATK_VAL_UNLIMIT_INVALID_OPP_EQ, null, Stays),
    }.ToDictionary(kind => kind.Type);

    /// <summary>The kinds that Relay hands on, in that order.</summary>
    public static IEnumerable<BuffType> Relayable =>
        Rows.Values.Where(kind => kind.IsRelayed).Select(kind => kind.Type);

    /// <summary>
    /// Lists the rows alone: a type without one is missing here even though Of answers for it, and
    /// Of makes that fallback kind anew on each call instead of storing it. The traits of a row
    /// decide what a switch does: Burn has StaysUntilCured, so Outlasts(false) is true and
    /// Outlasts(true) is false; KnockOff has Stays and gives true for both; Taunt has neither and
    /// gives false for both. News, badge and rules are independent of each other, as Electrify
    /// shows with a badge but neither of the others.
    /// </summary>
    public static IEnumerable<StatusKind> All => Rows.Values;

    /// <summary>Bonuses that are counted in percent have no rows: nothing announces or ends them but their source.</summary>
    public static StatusKind Of(BuffType type) =>
        Rows.GetValueOrDefault(type) ?? new(type, null, JxCharacterBuffer.IsFateBuff(type) ? StaysUntilCured : None);
}
