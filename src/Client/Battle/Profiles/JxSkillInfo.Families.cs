/*
 * Answers yes-or-no questions about a move by comparing its id with fixed lists, so that battle
 * rules can single out moves without a column in the tables. The checks hold no state and can be
 * called in any order; IsCrushSkill reads the id of its own record, the others take one. An id
 * that a list doesn't name gives false, so a new move belongs to no family until it is added here.
 * The lists are independent and overlap: FocusPunch is a punch and is also barred from Metronome,
 * Mirror Move, Sleep Talk and Assist. TargetAffectSkill uses the punch and crush families to set
 * power.
 */
using static Fernreach.Tables.Moves.SkillId;

namespace Fernreach.Client.Battle.Profiles;

// The families of moves that rules single out.
public partial class JxSkillInfo
{
    // csharpier-ignore
    public static bool IsPunchType(SkillId id) =>
        id is CometPunch or MegaPunch or FirePunch or IcePunch or ThunderPunch or DizzyPunch or MachPunch
            or DynamicPunch or FocusPunch or MeteorMash or ShadowPunch or SkyUppercut or HammerArm or DrainPunch
            or BulletPunch or PowerUpPunch;

    /// <summary>Whether the move flattens a shrunken target.</summary>
    public bool IsCrushSkill() => Id is BodySlam or Stomp or DragonRush or FlyingPress;

    /// <summary>The moves that a heal block forbids.</summary>
    public static bool IsAddHpTypeSkill(SkillId id) =>
        id is Synthesis or Recover or SoftBoiled or Rest or Swallow or SlackOff or SafariSweet;

    /// <summary>
    /// Both moves also stand in IsNotProtectByProtectSkill, so what passes a substitute here passes
    /// protection as well. The reverse doesn't hold: Haze is in that list but gives false here.
    /// Neither method consults the other, so a new move that should pass both has to be added to
    /// both lists, and removing one here leaves its answer about protection unchanged.
    /// </summary>
    public static bool IsCanIgnoreSubstitute(SkillId id) => id is HyperspaceHole or DimensionAttack;

    /// <summary>The moves that pass through protection.</summary>
    // csharpier-ignore
    public static bool IsNotProtectByProtectSkill(SkillId id) =>
        id is Haze or Transform or DoomDesire or ShadowForce or PhantomForce or HyperspaceHole or DimensionAttack;

    // csharpier-ignore
    public static bool IsNotCopyByMetronome(SkillId id) =>
        id is Protect or MirrorMove or Counter or Mimic or Metronome or Struggle or NoPropertySkill or Snore
            or DestinyBond or Detect or Endure or SleepTalk or MirrorCoat or FakeOut or FocusPunch or FollowMe
            or HelpingHand or Trick or Assist or Snatch or Dive or Covet or MeFirst or Chatter or WideGuard
            or RagePowder or QuickGuard or CraftyShield or KingShield or SpikyShield;

    // csharpier-ignore
    public static bool SkillNotUseByMirrorMove(SkillId id) =>
        id is Counter or Mimic or Bide or Metronome or DreamEater or Transform or Struggle or NoPropertySkill
            or Conversion2 or SleepTalk or MirrorCoat or PsychUp or FutureSight or SpitUp or FocusPunch
            or HelpingHand or RolePlay or Assist or Snatch or Dive or DoomDesire or MeFirst or Chatter;

    // csharpier-ignore
    public static bool SkillNotUseByMimic(SkillId id) =>
        id is Mimic or Metronome or Struggle or NoPropertySkill or HelpingHand or Assist or MeFirst or Chatter;

    // csharpier-ignore
    public static bool IsNotCopyBySleepTalk(SkillId id) =>
        id is SkullBash or SolarBeam or MirrorMove or Thrash or RazorWind or Fly or PetalDance or Dig or Bide
            or Metronome or SkyAttack or Rest or NoPropertySkill or Outrage or Rollout or SleepTalk or Encore
            or MirrorCoat or Uproar or FocusPunch or HelpingHand or Assist or Dive or Bounce or MeFirst;

    /// <summary>The moves that a unit cannot be held to.</summary>
    // csharpier-ignore
    public static bool SkillLoseBySkillEncore(SkillId id) =>
        id is SolarBeam or MirrorMove or Thrash or Fly or PetalDance or Dig or Mimic or Metronome or SkyAttack
            or Transform or Substitute or Struggle or NoPropertySkill or Outrage or Rollout or SleepTalk or Encore
            or MirrorCoat or Uproar or Assist or IceBall;

    // csharpier-ignore
    public static bool IsNotUseByAssist(SkillId id) =>
        id is Roar or Protect or SkullBash or SolarBeam or Whirlwind or MirrorMove or Thrash or RazorWind or Fly
            or Counter or PetalDance or Dig or Mimic or Bide or Metronome or SkyAttack or Transform or Rest
            or Struggle or NoPropertySkill or DestinyBond or Detect or Outrage or Endure or Rollout or SleepTalk
            or Encore or MirrorCoat or Uproar or FocusPunch or FollowMe or HelpingHand or Trick or Assist or Snatch
            or Dive or Bounce or Covet or Chatter or WideGuard or RagePowder or QuickGuard or CraftyShield
            or KingShield or SpikyShield;

    // csharpier-ignore
    public static bool CanReboundByMagicCoat(SkillId id) =>
        id is Charm or TailWhip or ThunderWave or SweetKiss or Growl or Roar or SmokeScreen or ScaryFace or LeechSeed
            or PoisonPowder or SleepPowder or SweetScent or SandAttack or Whirlwind or StringShot or StunSpore
            or Supersonic or Leer or Sing or Disable or Toxic or Hypnosis or Screech or ConfuseRay or Kinesis
            or Glare or PoisonGas or LovelyKiss or Spore or Flash or CottonSpore or Spite or Spikes or Foresight
            or Swagger or Attract or Encore or Torment or Flatter or WillOWisp or Taunt or Yawn or ZCrystalDance
            or FakeTears or OdorSleuth or MetalSound or GrassWhistle or Tickle or Block or MiracleEye or Embargo
            or HealBlock or GastroAcid or WorrySeed or ToxicSpikes or Defog or Captivate or StealthRock or DarkVoid
            or Telekinesis or Soak or SimpleBeam or Entrainment or HealPulse;

    /// <summary>The moves that never strike a second time.</summary>
    public static bool ParentalBondNoEffect(SkillId id) => id is SelfDestruct or Explosion or Fling or FinalGambit;

    /// <summary>
    /// Membership goes by this list alone and says nothing about the other rules for the same move.
    /// PoisonPowder, SleepPowder, StunSpore, Spore and CottonSpore are also in
    /// CanReboundByMagicCoat, while RagePowder and Powder are not. RagePowder is in turn barred
    /// from Metronome and Assist by their own lists. Check those lists too when adding a powder,
    /// because nothing is derived from this one.
    /// </summary>
    public static bool IsPowderType(SkillId id) =>
        id is PoisonPowder or SleepPowder or StunSpore or Spore or CottonSpore or RagePowder or Powder;

    /// <summary>The moves that cost the user its life, which the computer keeps for last.</summary>
    public static bool IsLowestPrioritySkill(SkillId id) => MoveFamilies.IsSacrifice(id);

    /// <summary>The healing moves that a first aider is quick to use.</summary>
    public static bool IsFirstAid(SkillId id) => id is Rest or Synthesis or DrainingKiss or FloralHealing;

    /// <summary>The moves that limit what their target may choose.</summary>
    public static bool IsLimittheirType(SkillId id) =>
        id is Disable or Attract or Encore or Torment or Taunt or HealBlock;

    /// <summary>
    /// Families aren't exclusive: AuraSphere is also in IsBallorBombType, so a rule for pulses and
    /// a rule for balls can both apply to it. HealPulse is the one pulse here that
    /// CanReboundByMagicCoat names as well. Code that tests several families must therefore not
    /// stop at the first that matches, unless it means to apply just one of them.
    /// </summary>
    public static bool IsPulseType(SkillId id) =>
        id is WaterPulse or AuraSphere or DarkPulse or DragonPulse or HealPulse;

    // csharpier-ignore
    public static bool IsBiteType(SkillId id) =>
        id is Bite or HyperFang or Crunch or PoisonFang or ThunderFang or IceFang or FireFang or BugBite
            or PsychicFangs;

    // csharpier-ignore
    public static bool IsBallorBombType(SkillId id) =>
        id is EggBomb or Barrage or SludgeBomb or Octazooka or ShadowBall or MistBall or IceBall or WeatherBall
            or BulletSeed or GyroBall or AuraSphere or SeedBomb or FocusBlast or EnergyBall or MagnetBomb
            or ElectroBall or AcidSpray or SearingShot or PollenPuff or BeakBlast;

    /// <summary>The moves that ignore their target's characteristic.</summary>
    public static bool IsIgnoreBeHitterCharacteristic(SkillId id) => id is SunsteelStrike or MoongeistBeam;

    /// <summary>The moves that hurt their target and drive it off the field.</summary>
    public static bool IsHurtAndEscapeSkill(SkillId id) => id is CircleThrow or DragonTail;

    /// <summary>The moves that repeat themselves over several turns at no further cost.</summary>
    public static bool IsContinuousSkill(SkillId id) => id is Thrash or PetalDance or Outrage or Rollout or Uproar;
}
