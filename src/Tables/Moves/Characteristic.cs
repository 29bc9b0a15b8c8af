/*
 * Names characteristic ids as an enum so that rules can use words where data uses numbers. The
 * values form four separate runs, each started by an explicit number and counted up by one from
 * there, with NONE outside them. A cast from an id without a name still succeeds, so an unknown id
 * passes through silently as a bare number.
 */
namespace Fernreach.Tables.Moves;

/// <summary>
/// The characteristic ids that battle rules can name. Values count up within each run, so never reorder or insert.
/// </summary>
public enum Characteristic
{
    /// <summary>
    /// Also the default of an unset Characteristic field, as 0 lies outside the runs.
    /// </summary>
    NONE = 0,
    /// <summary>
    /// Counts without a break to BadDreams, 400500109. Static is the eighth name and so 400500008;
    /// a name put before it would shift it and all that follow in this run.
    /// </summary>
    Drizzle = 400500001, SpeedBoost, BattleArmor, Sturdy, Damp, Limber, SandVeil, Static, VoltAbsorb, WaterAbsorb,
    Oblivious, CloudNine, Compoundeyes, Insomnia, ColorChange, Immunity, FlashFire, ShieldDust, OwnTempo, SuctionCups,
    Intimidate, ShadowTag, RoughSkin, WonderGuard, Levitate, EffectSpore, Synchronize, ClearBody, NaturalCure,
    Lightningrod, SereneGrace, SwiftSwim, Chlorophyll, Trace, HugePower, PoisonPoint, InnerFocus, MagmaArmor, WaterVeil,
    MagnetPull, Soundproof, RainDish, SandStream, Pressure, ThickFat, EarlyBird, FlameBody, KeenEye, HyperCutter,
    Hustle, CuteCharm, ShedSkin, Guts, MarvelScale, LiquidOoze, Overgrow, Blaze, Torrent, Swarm, RockHead, Drought,
    ArenaTrap, VitalSpirit, WhiteSmoke, PurePower, ShellArmor, AirLock, TangledFeet, MotorDrive, Rivalry, Steadfast,
    SnowCloak, AngerPoint, Unburden, Heatproof, Simple, DrySkin, Download, IronFist, PoisonHeal, Adaptability,
    SkillLink, Hydration, SolarPower, QuickFeet, Normalize, Sniper, MagicGuard, NoGuard, Stall, Technician, LeafGuard,
    MoldBreaker, SuperLuck, Aftermath, Anticipation, Forewarn, Unaware, TintedLens, Filter, Scrappy, StormDrain,
    IceBody, SolidRock, SnowWarning, Frisk, Reckless, FlowerGift, BadDreams,
    /// <summary>
    /// The explicit value skips 400500110 to 400500123, which have no name. This run ends with
    /// PrismArmor at 400500232.
    /// </summary>
    Pickpocket = 400500124, SheerForce, Contrary, Unnerve, Defiant, Defeatist, CursedBody, Healer, FriendGuard,
    WeakArmor, HeavyMetal, LightMetal, Multiscale, ToxicBoost, FlareBoost, Harvest, Telepathy, Moody, Overcoat,
    PoisonTouch, Regenerator, BigPecks, SandRush, WonderSkin, Analytic, Illusion, Imposter, Infiltrator, Mummy, Moxie,
    Justified, Rattled, MagicBounce, SapSipper, Prankster, SandForce, IronBarbs, ZenMode, VictoryStar, Turboblaze,
    Teravolt, AromaVeil, FlowerVeil, CheekPouch, Protean, FurCoat, Magician, Bulletproof, Competitive, StrongJaw,
    Refrigerate, SweetVeil, StanceChange, GaleWings, MegaLauncher, GrassPelt, Symbiosis, ToughClaw, Pixilate, Gooey,
    Aerilate, ParentalBond, DarkAura, FairyAura, AuraBreak, PrimordialSea, DesolateLand, DeltaStream, Stamina, WimpOut,
    EmergencyExit, WaterCompaction, Merciless, ShieldsDown, Stakeout, WaterBubble, Steelworker, Berserk, SlushRush,
    LongReach, LiquidVoice, Triage, Galvanize, SurgeSurfer, Schooling, Disguise, BattleBond, PowerConstruct, Corrosion,
    Comatose, QueenlyMajesty, InnardsOut, Dancer, Battery, Fluffy, Dazzling, SoulHeart, TanglingHair, Receiver,
    PowerofAlchemy, BeastBoost, TypeSystem, ElectricSurge, PsychicSurge, MistySurge, GrassySurge, FullMetalBody,
    ShadowShield, PrismArmor,
    /// <summary>
    /// Ends with DarkSpace at 400501015, well short of the next run's start.
    /// </summary>
    Deterrence = 400501001, ImmortalMetal, AssimilationMetal, KeennessMetal, IntensifyMetal, LavaSkin, LavaPower,
    LavaShield, LavaFlood, LavaBurn, SteelPunch, FrozenZone, ThousandMegaThunder, TransformFetter, DarkSpace,
    /// <summary>
    /// MAX takes the next value after BraveShield, 400501065, so it moves when a name is added
    /// before it. It is not a count of the names, and a loop up to it would cross the gaps between
    /// runs.
    /// </summary>
    PunishSword = 400501063, BraveShield, MAX,
}
