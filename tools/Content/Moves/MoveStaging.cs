/*
 * Turns one planned move into the profile row that sets its routine, sounds, effects, projectiles
 * and status rows; Clip names the animation separately. ToProfile is the way in: it fills the
 * user's side first, then calls Projectile once per strike if the move has one. StatusRows serves
 * both sides, with the user's statuses going on the profile and the target's on each projectile.
 * Nothing is cached, so the move's power, kind and traits must be settled before these are read.
 */
namespace Fernreach.Content.Moves;

/// <summary>Derives how a move looks and sounds from its element, class and traits.</summary>
internal sealed class MoveStaging(MovePlan move)
{
    private const string HealingEffect = "Effects/Common/Healing";
    private const string Muzzle = "0.6,0.9,0";
    private const string BodyCentre = "0,0.8,0";
    private const int HeavyPower = 75;
    private const int SurgePower = 100;
    private const int HalfHeightAnchor = 2;

    // Seconds. A blow lands, and a shot leaves, at the peak of the user's clip.
    private const float WindUp = 0.35f;
    private const float SurgeWindUp = 0.6f;
    private const float BetweenStrikes = 0.3f;
    private const float SurgeLingers = 0.7f;
    private const float HitEffectLasts = 1.5f;
    private const float ShakeLasts = 0.3f;
    private const float BackdropLasts = 1.6f;

    private JxLocalActiveSkillInfo Row => move.Source.Row;
    private bool IsZMove => Row.m_skillType == (int)SkillType1.E_Z_SKILL;
    /// <summary>
    /// Power 75 is already heavy and 74 is not, unless the move has "knockout". Besides clip, hit
    /// sound and shake, this decides whether a contact move shows a cast effect.
    /// </summary>
    private bool IsHeavy => Row.m_power >= HeavyPower || move.Has("knockout");

    /// <summary>Only the attack routine asks the weather, so such a move is played as an attack with no projectile.</summary>
    private bool IsWeathered => move.Has("weathered");

    /// <summary>The biggest attacks rise around the target in place of flying to it.</summary>
    private bool Surges =>
        IsZMove || move.Has("surge") || (Row.m_power >= SurgePower && !move.Has("contact") && !move.Has("lob"));

    /// <summary>
    /// Becomes part of effect and sound paths, so renaming an enum member changes which assets are
    /// asked for. E_FLYING gives "flying", and a move with no element borrows "normal".
    /// </summary>
    private string ElementName =>
        (move.Source.Element == JxRBElementType.E_NOT_ELEMENT ? JxRBElementType.E_NORMAL : move.Source.Element)
            .ToString()["E_".Length..]
            .ToLowerInvariant();

    /// <summary>
    /// The first matching arm wins, so order is the rule: a damaging contact move with "sound"
    /// still snarls, and a flying one uses "wing" however heavy it is.
    /// </summary>
    public string Clip =>
        move switch
        {
            _ when move.Has("sound") => "snarl",
            _ when move.Has("tail") => "tail",
            { AimsAtFoe: false } => "buffact",
            { IsDamaging: false } => "debuffact",
            { Source.Element: JxRBElementType.E_FLYING } => "wing",
            _ when move.Has("contact") => IsHeavy ? "crash" : "hit",
            _ => "gush",
        };

    public JxCharacterProfSkillInfo ToProfile()
    {
        var profile = new JxCharacterProfSkillInfo
        {
            m_id = Row.m_id,
            m_name = Row.m_name,
            m_maxPPVal = Row.m_ppVal,
            m_eEffectType = (int)Routine(),
            m_eAttackType = (int)(move.Has("heal") ? AttackType.E_HEALING_ONE : AttackType.E_RANGE_FRONT),
            m_attackPriority = (int)(move.AimsAtFoe || IsWeathered ? AttackPriority.E_FRONT : AttackPriority.E_SELF),
            m_inActionSoundInfo = new() { m_path = UseSound(), m_delay = WindUp / 2 },
            m_blackTime = IsZMove ? BackdropLasts : 0,
        };
        // Healing takes the place of the cast effect. Of the other moves, only a light contact
        // move gets neither: at power 60 it shows nothing on the user, at 75 it does.
        if (move.Has("heal"))
            profile.m_healing = new()
            {
                m_effectPath = HealingEffect,
                m_delay = WindUp,
                m_delayToDestroy = 1,
            };
        else if (!move.Has("contact") || IsHeavy)
            profile.m_effectInfoList.Add(UserEffect("cast", preparing: false));
        // A move with a preparing clip gets a second cast effect on the same path, told apart by
        // its m_isPreEffect flag.
        if (Row.m_preAnimName.Length > 0)
        {
            profile.m_effectInfoList.Add(UserEffect("cast", preparing: true));
            profile.m_preActionSoundInfo = new() { m_path = "boost" };
        }
        profile.m_buffInfoList.AddRange(StatusRows(onUser: true));
        // The pattern matches exactly one value, so a move with no "strikes", or with several
        // values, strikes once. A fraction is cut off by the cast.
        var strikes = move.Values("strikes") is [var count] ? (int)count : 1;
        if (move.HasProjectile)
            profile.m_bulletList.AddRange(Enumerable.Range(0, strikes).Select(Projectile));
        return profile;
    }

    /// <summary>
    /// Arms run from narrow to broad. Class is asked before damage, so a physical move is a
    /// physical attack even if it deals none. The weather arm is reached only by moves that have no
    /// projectile and do not aim at the foe.
    /// </summary>
    private EffectType Routine() =>
        move switch
        {
            { Source.Class: ClassType.E_PHYSICAL } => EffectType.E_PYSICAL_ATTACK,
            { IsDamaging: true } => EffectType.E_MAGICAL_ATTACK,
            { HasProjectile: true } => EffectType.E_MAGICAL_DEBUFF_ATTACK,
            { AimsAtFoe: true } => EffectType.E_DEBUFF,
            _ when IsWeathered => EffectType.E_MAGICAL_BUFF_ATTACK,
            _ => move.Has("heal") ? EffectType.E_HEALING : EffectType.E_BUFF,
        };

    /// <summary>
    /// Healing is asked first, so a healing move aimed at the foe still sounds like healing and not
    /// like its element.
    /// </summary>
    private string UseSound() =>
        move.Has("heal") ? "heal"
        : move.AimsAtFoe ? $"move_{ElementName}"
        : "boost";

    private JxCharacterProfEffectInfo UserEffect(string kind, bool preparing) =>
        new()
        {
            m_path = $"{kind}_{ElementName}",
            m_belongSkillId = Row.m_id,
            m_isPreEffect = preparing,
        };

    private JxCharacterProfBulletInfo Projectile(int strike)
    {
        // Strikes count from 0, so the first is not held back. The third comes 0.6 s later: a
        // contact blow then lands at 0.95 s and a surge at 1.2 s.
        var later = strike * BetweenStrikes;
        var projectile = new JxCharacterProfBulletInfo
        {
            m_skillId = Row.m_id,
            m_skillPower = Row.m_power,
            m_hitEffPath = move.IsDamaging ? $"hit_{ElementName}" : $"touch_{ElementName}",
            m_hitEffDelayDestroy = HitEffectLasts,
            m_hitSoundInfo = new()
            {
                m_path =
                    !move.IsDamaging ? "weaken"
                    : IsHeavy ? "hit_heavy"
                    : "hit",
            },
            m_isShake = IsHeavy,
            m_shakeTime = ShakeLasts,
        };
        // Surging is tested before contact, so a Z move with "contact" surges too. The contact
        // branch sets no prefab path, as the blow has nothing to show in flight.
        if (Surges)
        {
            projectile.m_prefabPath = $"surge_{ElementName}";
            (projectile.m_isGenAtTarget, projectile.m_isHitFoot) = (true, true);
            (projectile.m_hitDelay, projectile.m_prefabDelayDestroy) = (SurgeWindUp + later, SurgeLingers);
            projectile.m_hitEffOffset = BodyCentre;
        }
        else if (move.Has("contact"))
        {
            (projectile.m_isGenAtTarget, projectile.m_hitDelay) = (true, WindUp + later);
        }
        else
        {
            // A shot is timed by when it leaves the user, through m_generateTime, where the other
            // two branches set m_hitDelay.
            projectile.m_prefabPath = move.Has("sound") ? "shot_sound" : $"shot_{ElementName}";
            (projectile.m_offsetPos, projectile.m_generateTime) = (Muzzle, WindUp + later);
            projectile.m_isParabolaMove = move.Has("lob");
        }
        // StatusRows builds new rows on each call, so every strike carries its own set and no two
        // projectiles share a row.
        projectile.m_buffInfoList.AddRange(StatusRows(onUser: false));
        return projectile;
    }

    /// <summary>
    /// The game fills these from the move's slots. Their id stays 0, as that of the statuses that rules give, so that a
    /// second helping of any kind restarts the first.
    /// </summary>
    private IEnumerable<JxCharacterProfBuffInfo> StatusRows(bool onUser)
    {
        foreach (var (status, stages, _, _) in move.Statuses.Where(use => use.OnUser == onUser))
        {
            var row = new JxCharacterProfBuffInfo { m_skillId = Row.m_id };
            // For a stat the sign decides: "attack+2" starts with status_raise and "speed-1" with
            // status_lower. Other statuses use their own word, and an empty one leaves the start
            // effect unset.
            var start = status.IsStat ? (stages > 0 ? "raise" : "lower") : status.Start;
            if (start.Length > 0)
                row.m_effectStart = new() { m_path = $"status_{start}" };
            if (status.Lasting.Length > 0)
                row.m_effectInList.Add(new() { m_path = $"lasting_{status.Lasting}", m_anchor = HalfHeightAnchor });
            // A status with no effects still yields its row, which keeps the rows equal to that
            // side's statuses in number and order.
            yield return row;
        }
    }
}
