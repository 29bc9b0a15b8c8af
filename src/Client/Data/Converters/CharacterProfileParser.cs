/*
 * Turns the XML of a battle profile into a JxCharacterProfile with its moves, faces, effects,
 * buffs, projectiles and sounds. LoadProfileData is the entry: it reads the attributes and then
 * builds each move through Move, which calls the parsers for the nested parts. A move is filled
 * before its projectiles, because they copy values from it. Buffs may hang on a move or on a
 * projectile, and both carry the id of the move. The parser keeps no state of its own; results go
 * into the objects and lists passed in or returned.
 */
namespace Fernreach.Client.Data.Converters;

/// <summary>Reads a battle profile from its XML form. Each part is read from the children of the element given.</summary>
public static class CharacterProfileParser
{
    /// <summary>
    /// A move has room for two sounds: one before its action and one during it.
    /// </summary>
    private const int MaxSounds = 2;

    /// <summary>
    /// Adds to the given profile and does not empty it first, so it expects a fresh one; a second
    /// load would repeat the moves and faces. Null data leaves the profile untouched.
    /// </summary>
    [Unused]
    public static void LoadProfileData(JxCharacterProfile property, string? data)
    {
        if (data == null)
            return;
        var root = XmlRow.Root(data);
        // Without an attrs element the profile keeps the values it came with.
        if (root.Child("attrs") is { } attributes)
            ReadAttributes(property, attributes);
        // A missing skillList adds no moves and is not treated as an error.
        property.m_skillInfoList.AddRange(root.Child("skillList")?.Rows("skill").Select(Move) ?? []);
        foreach (var face in root.Child("emojiList")?.Rows("emoji") ?? [])
            property.emojiList.Add(
                new()
                {
                    m_type = face.IntAttribute("type"),
                    m_eyeUV = face.Attribute("eyeUV"),
                    m_mouthUV = face.Attribute("mouthUV"),
                }
            );
    }

    /// <summary>
    /// Appends to the caller's list and returns that same list, not a copy. Each buff is stamped
    /// with skillId, which the XML of the buff does not supply.
    /// </summary>
    public static List<JxCharacterProfBuffInfo> ParseBufferInfo(
        List<JxCharacterProfBuffInfo> container,
        XmlRow owner,
        int skillId
    )
    {
        container.AddRange(owner.Run("buff").Select(row => Status(row, skillId)));
        return container;
    }

    /// <summary>
    /// The skill type is not read from the effect's own element; the caller gives it, and each
    /// effect in the result carries it.
    /// </summary>
    public static List<JxCharacterProfEffectInfo> ParseEffectInfo(int skillType, XmlRow owner) =>
        [.. owner.Run("effectInfo").Select(row => Effect(row, skillType))];

    public static List<JxCharacterProfSoundInfo> ParseSoundInfo(XmlRow owner) =>
        [
            .. owner
                .Run("sound")
                .Select(row => new JxCharacterProfSoundInfo
                {
                    m_id = row.IntAttribute("id"),
                    m_path = AssetName(row),
                    m_delay = row.FloatAttribute("delay"),
                    m_isPreAction = row.BoolAttribute("isPreAction"),
                }),
        ];

    /// <summary>
    /// Reads offsets that are each tied to a character name. Callers run this only when the owner's
    /// own offset attribute has text.
    /// </summary>
    public static List<JxCharacterEffectPositionInfo> ParseEffectPositionInfo(XmlRow owner) =>
        [
            .. owner
                .Run("startOffset")
                .Select(row => new JxCharacterEffectPositionInfo
                {
                    m_characterName = row.Attribute("name"),
                    m_position = JxUtils.ParsePbVector3(row.Attribute("offset")),
                }),
        ];

    /// <summary>
    /// Gives null when the move has no illustration element, so users of the result must allow for
    /// that.
    /// </summary>
    public static JxCSkillIllustrationInfo? ParseIllustrationInfo(XmlRow owner) =>
        owner.Child("illustration") is { } row
            ? new()
            {
                m_portraitIndex = row.IntAttribute("index"),
                m_moveTargetOffsetX = row.IntAttribute("offsetX"),
                m_layerDepth = row.IntAttribute("layerDepth"),
                m_bgEffPath = row.Attribute("bgEffPath"),
            }
            : null;

    private static void ReadAttributes(JxCharacterProfile profile, XmlRow row)
    {
        profile.m_id = row.IntAttribute("id");
        profile.m_scriptName = row.Attribute("scriptName");
        profile.m_name = row.Attribute("name");
        profile.m_element1 = row.Attribute("element1");
        profile.m_element2 = row.Attribute("element2");
        profile.m_normalAttackAT = row.FloatAttribute("normalAttackAT");
        profile.m_normalSkillAT = row.FloatAttribute("normalSkillAT");
        profile.m_superSkillPreAT = row.FloatAttribute("superSkillPreAT");
        profile.m_superSkillAT = row.FloatAttribute("superSkillAT");
        profile.m_combinationSkillPreAT = row.FloatAttribute("combinationSkillPreAT");
        profile.m_combinationSkillAT = row.FloatAttribute("combinationSkillAT");
        profile.m_hitRate = row.FloatAttribute("hitRate");
        // An empty height keeps the value the profile already had, whereas the attributes above
        // overwrite theirs.
        profile.m_height = TextOr(row, "height", profile.m_height);
    }

    /// <summary>
    /// The order matters here: effects need the move's type, and buffs and projectiles need its id
    /// and figures, so the simple values are set first and the nested lists are added afterwards.
    /// </summary>
    private static JxCharacterProfSkillInfo Move(XmlRow row)
    {
        var move = new JxCharacterProfSkillInfo
        {
            m_id = row.IntAttribute("id"),
            m_name = row.Attribute("name"),
            m_animName = row.Attribute("animName"),
            m_preAnimName = row.Attribute("preAnimName"),
            m_eSkillType = row.IntAttribute("type"),
            m_elementType = row.IntAttribute("elementType"),
            m_classType = row.IntAttribute("classType"),
            m_eEffectType = row.IntAttribute("effectType"),
            m_attackPriority = row.IntAttribute("priority"),
            m_skillPriority = row.IntAttribute("skillPriority"),
            m_eAttackType = row.IntAttribute("attackType"),
            m_csCharacterIndex = row.IntAttribute("index"),
            m_prefabName = row.Attribute("prefab"),
            m_damagePercent = row.FloatAttribute("damagePercent"),
            m_furyPercent = row.FloatAttribute("furyPercent"),
            m_targetOffset = row.FloatAttribute("targetOffset"),
            m_trigRate = row.FloatAttribute("trigRate"),
            m_maxBuffTarget = row.IntAttribute("maxBuffTarget"),
            m_qteAnim = row.Attribute("qteAnim"),
            m_maxPPVal = row.IntAttribute("maxPPVal"),
            m_hitRate = row.FloatAttribute("hitRate"),
            m_blackTime = row.FloatAttribute("blackTime"),
            m_blackDelay = row.FloatAttribute("blackDelay"),
            m_skillPower = row.FloatAttribute("power"),
            m_healing = row.Child("healing") is { } healing ? Healing(healing) : null,
            m_cskillIllustrationInfo = ParseIllustrationInfo(row),
        };
        move.m_modeList.AddRange(TableText.Numbers(row.Attribute("speModeType"), ','));
        move.m_effectInfoList.AddRange(ParseEffectInfo(move.m_eSkillType, row));
        // An effect is built without knowing its move, so the id is written in once the list is
        // complete.
        move.m_effectInfoList.ForEach(effect => effect.m_belongSkillId = move.m_id);
        move.m_bulletList.AddRange(row.Run("bullet").Select(bullet => Projectile(bullet, move)));
        ParseBufferInfo(move.m_buffInfoList, row, move.m_id);

        var sounds = Sounds(row, "soundInfoList");
        // The last sound of each kind wins, and a kind without one stays null. With sounds A
        // (before the action), B and C (both during it), A and C are kept and B is dropped.
        move.m_preActionSoundInfo = sounds.FindLast(sound => sound.m_isPreAction);
        move.m_inActionSoundInfo = sounds.FindLast(sound => !sound.m_isPreAction);
        return move;
    }

    /// <summary>
    /// An effect whose delayToDestroy is absent or 0 lasts 0.5, so an immediate removal cannot be
    /// written as 0. A negative delayIdle is raised to 0.
    /// </summary>
    private static JxCharacterProfHealingInfo Healing(XmlRow row) =>
        new()
        {
            m_effectPath = row.Attribute("effPath"),
            m_healingHp = row.FloatAttribute("healingHp"),
            m_healingPercent = row.FloatAttribute("healingPercent"),
            m_delay = row.FloatAttribute("delay"),
            m_delayToShowText = row.FloatAttribute("delayShowText"),
            m_delayToDestroy = NumberOr(row, "delayToDestroy", 0.5f),
            m_delayToIdle = Math.Max(0, row.FloatAttribute("delayIdle")),
        };

    /// <summary>
    /// Element, hit rate, power and the melee mark are taken from the move, not from the
    /// projectile's own row. A buffHitRate of 0 or less becomes 1, while 0.3 stays 0.3, and a
    /// hitEffDelayDestroy of 0 also becomes 1. Of several sounds only the last is kept.
    /// </summary>
    private static JxCharacterProfBulletInfo Projectile(XmlRow row, JxCharacterProfSkillInfo move)
    {
        var bullet = new JxCharacterProfBulletInfo
        {
            m_id = row.IntAttribute("id"),
            m_prefabPath = row.Attribute("prefabPath"),
            m_isEffectOnly = row.Flag("effectOnly"),
            m_prefabOffsetX = row.FloatAttribute("prefabOffsetX"),
            m_prefabDelayDestroy = row.FloatAttribute("prefabDelayDestroy"),
            m_hitEffPath = row.Attribute("hitEffPath"),
            m_hitEffNeedFlip = row.Flag("hitEffNeedFlip"),
            m_delay = row.FloatAttribute("delay"),
            m_generateTime = row.FloatAttribute("genTime"),
            m_isHitFoot = row.Flag("hitFoot"),
            m_hitEffOffset = row.Attribute("hitEffOffset"),
            m_isGenAtTarget = row.Flag("genAtTarget"),
            m_hitDelay = row.FloatAttribute("hitDelay"),
            m_isLookAtTarget = row.Flag("lookAtTarget"),
            m_isParabolaMove = row.Flag("parabolaMove"),
            m_isShake = row.Flag("isShake"),
            m_shakeDelay = row.FloatAttribute("shakeDelay"),
            m_shakeTime = row.FloatAttribute("shakeTime"),
            m_shakePos = row.Attribute("shakePos"),
            m_prefabFlipType = row.Flag("prefabFlipType") ? 2 : 1,
            m_hitEffDelayDestroy = NumberOr(row, "hitEffDelayDestroy", 1),
            m_colliderSize = TextOr(row, "colliderSize", "1,1,1"),
            m_offsetPos = row.Attribute("startOffset"),
            m_buffHitRate = row.FloatAttribute("buffHitRate") is > 0 and var rate ? rate : 1,
            m_elementType = move.m_elementType,
            m_hitRate = move.m_hitRate,
            m_skillPower = move.m_skillPower,
            m_isMeeleeAtk = move.m_eAttackType == (int)AttackType.E_MEELEE_FRONT,
            m_hitSoundInfo = Sounds(row, "bulletSoundInfoList").LastOrDefault(),
        };
        // The startOffset attribute acts as a switch: while it is empty, the child elements of the
        // same name are not read.
        if (bullet.m_offsetPos != "")
            bullet.m_offsetPosList.AddRange(ParseEffectPositionInfo(row));
        // The buffs get the id of the move, since it is the move that they are traced back to.
        ParseBufferInfo(bullet.m_buffInfoList, row, move.m_id);
        return bullet;
    }

    /// <summary>
    /// Sorts the buff's effects by inBuffType: 0 plays at the start, 1 while it lasts, and any
    /// other number at its end. Types 0, 1, 1 and 2 give one start effect, two lasting ones and one
    /// end effect. Start and end hold a single effect, so the last of several wins; either is null
    /// when there is none.
    /// </summary>
    private static JxCharacterProfBuffInfo Status(XmlRow row, int skillId)
    {
        const int start = 0;
        const int lasting = 1;
        // Effects inside a buff are marked as a normal attack, whatever the type of the move that
        // brings the buff.
        var effects = ParseEffectInfo((int)SkillType.E_NORMAL_ATTACK, row);
        // The hit rate falls back to 1 only when its text is empty. A written 0 stays 0, unlike
        // buffHitRate on a projectile, where 0 turns into 1.
        var status = new JxCharacterProfBuffInfo
        {
            m_id = row.IntAttribute("id"),
            m_buffType = row.IntAttribute("type"),
            m_durationTurn = row.IntAttribute("duration"),
            m_buffValue = row.FloatAttribute("value"),
            m_delay = row.FloatAttribute("delay"),
            m_isPassive = row.BoolAttribute("isPassive"),
            m_actionType = row.IntAttribute("actionType"),
            m_targetType = row.IntAttribute("targetType"),
            m_skillId = skillId,
            m_hitRate = JxUtils.ParseFloat(TextOr(row, "hitRate", "1")),
            m_effectStart = effects.FindLast(effect => effect.m_inBuffType == start),
            m_effectOut = effects.FindLast(effect => effect.m_inBuffType is not (start or lasting)),
        };
        status.m_effectInList.AddRange(effects.Where(effect => effect.m_inBuffType == lasting));
        return status;
    }

    /// <summary>
    /// needFlip is read twice, once as a flag and once as a number. Only the number 2 gives flip
    /// type 1; 0 and 1 both give 0.
    /// </summary>
    private static JxCharacterProfEffectInfo Effect(XmlRow row, int skillType)
    {
        var effect = new JxCharacterProfEffectInfo
        {
            m_skillType = skillType,
            m_path = AssetName(row),
            m_boneName = row.Attribute("boneName"),
            m_needFlip = row.Flag("needFlip"),
            m_flipType = row.IntAttribute("needFlip") == 2 ? 1 : 0,
            m_useDefaultRotate = row.Flag("useDefaultRotate"),
            m_isMat = row.Flag("isMat"),
            m_delay = row.FloatAttribute("delay"),
            m_inBuffType = row.IntAttribute("inBuffType"),
            m_position = row.Attribute("position"),
            m_anchor = row.IntAttribute("anchor"),
            m_anchorOffset = row.Attribute("anchorOffset"),
            m_noParent = row.Flag("noParent"),
            m_isPreEffect = row.Flag("isPreEffect"),
        };
        // The offsets by character name are read only when the effect has a position text of its
        // own.
        if (effect.m_position != "")
            effect.m_positionList.AddRange(ParseEffectPositionInfo(row));
        return effect;
    }

    /// <summary>
    /// Too many sounds are logged but not cut off, so the caller gets the full list and picks from
    /// it. The list name serves only the message.
    /// </summary>
    private static List<JxCharacterProfSoundInfo> Sounds(XmlRow owner, string listName)
    {
        var sounds = ParseSoundInfo(owner);
        if (sounds.Count > MaxSounds)
            Log.Error($"{listName} has {sounds.Count} sounds, of which two can be used.");
        return sounds;
    }

    /// <summary>
    /// Keeps what follows the last slash, so "a/b/c" gives "c". A path without a slash comes back
    /// whole, and an extension is not removed.
    /// </summary>
    private static string AssetName(XmlRow row) => row.Attribute("path").Split('/')[^1];

    private static string TextOr(XmlRow row, string name, string fallback) =>
        row.Attribute(name) is not "" and var text ? text : fallback;

    /// <summary>
    /// A written 0 cannot be told from a missing number, so both give the fallback; a negative
    /// number passes through. Use TextOr and parse its result where 0 must count.
    /// </summary>
    private static float NumberOr(XmlRow row, string name, float fallback) =>
        row.FloatAttribute(name) is not 0 and var number ? number : fallback;
}
