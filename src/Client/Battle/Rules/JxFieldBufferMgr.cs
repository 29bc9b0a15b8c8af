/*
 * Keeps the field effects of the current battle in one list per side and applies hazards to units
 * that enter. Init must run once the sides exist, since it creates the lists and subscribes to the
 * turn end and the closing of the scene; before that, nothing can be laid. CreateFieldBuffer adds
 * or renews effects, TurnEnd drops the expired ones, and DoAppearProc runs an entering unit
 * through the hazard methods. Closing the scene discards the shared instance, so the next use of
 * Instance starts with an empty one that needs Init again.
 */
using static Fernreach.Client.Battle.Rules.JxFieldBufferType;

namespace Fernreach.Client.Battle.Rules;

/// <summary>The screens, rooms, terrains and hazards of each side, and what the hazards do to a unit that comes in.</summary>
public sealed class JxFieldBufferMgr
{
    /// <summary>The effects that lie on the opponents' ground.</summary>
    public static readonly IReadOnlyList<JxFieldBufferType> Hazards =
    [
        JxFieldBuffer_Spikes,
        JxFieldBuffer_ToxicSpikes,
        JxFieldBuffer_StealthRock,
        JxFieldBuffer_StickyWeb,
    ];

    /// <summary>
    /// Caps the damage, not the effect's Level, which goes on rising with each laying.
    /// </summary>
    private const int MaxSpikeLayers = 3;
    private const int HazardDivisor = 8;

    private static JxFieldBufferMgr? m_self;

    private readonly BusListeners _listeners = new();

    /// <summary>The effects of each side by its battle index, oldest first.</summary>
    private readonly Dictionary<int, List<JxFieldBuffer>> m_fieldBuffersDic = [];

    /// <summary>
    /// Created on first use and again after BattleEndFieldBufferClose, so a reference kept from an
    /// earlier battle is not the current manager.
    /// </summary>
    public static JxFieldBufferMgr Instance => m_self ??= new();

    /// <summary>Clears the field; call once the battle's sides exist.</summary>
    public void Init()
    {
        m_fieldBuffersDic.Clear();
        // Each side gets its list here, even if empty, because CreateFieldBuffer only walks the
        // sides already present and never adds one.
        foreach (var side in JxBattleDataMgr.SharedInstance.GetPlayerEntityList())
            m_fieldBuffersDic[side.m_battleIndex] = [];
        // Dropping the earlier subscriptions first keeps a second Init from running TurnEnd twice
        // per turn.
        _listeners.Clear();
        _listeners
            .Add<int>(JxMacro.CST_BATTLE_TURN_END, TurnEnd)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, BattleEndFieldBufferClose);
    }

    public void BattleEndFieldBufferClose()
    {
        _listeners.Clear();
        m_self = null;
    }

    public void TurnEnd(int curround)
    {
        // An effect of duration 5 laid in round 3 times out when curround reaches 5 + 3 - 1 = 7,
        // so it lasts through five turn ends, counting the one of the round it was laid in.
        foreach (var effects in m_fieldBuffersDic.Values)
            effects.RemoveAll(effect => effect.IsTimeOut(curround));
    }

    /// <summary>Lays an effect where its kind belongs, or adds a layer to it. A room that already stands ends instead.</summary>
    public JxFieldBuffer? CreateFieldBuffer(
        int battleIndex,
        JxFieldBufferType fieldbuffertype,
        int duration,
        int curround,
        JxCharacterEntity? creater
    )
    {
        var type = fieldbuffertype;
        var isRoom = type is JxFieldBuffer_TrickRoom or JxFieldBuffer_WonderRoom or JxFieldBuffer_MagicRoom;
        // Laying a standing room again removes it from all sides and returns null without a tip,
        // so null does not always mean that the call had no effect.
        if (isRoom && IsExistBuffer(type))
        {
            ClearBufferAllSide(type);
            return null;
        }

        var coversField =
            isRoom
            || type
                is JxFieldBuffer_ElectricTerrain
                    or JxFieldBuffer_GrassyTerrain
                    or JxFieldBuffer_MistyTerrain
                    or JxFieldBuffer_Gravity;
        JxFieldBuffer? laid = null;
        foreach (var (side, effects) in m_fieldBuffersDic)
        {
            // Both sides of the == are bools. A hazard skips the side that lays it and falls on
            // the others; any other one-sided effect skips every side except battleIndex. With
            // sides 0 and 1 and battleIndex 0, Spikes land on 1 and Reflect on 0.
            if (!coversField && Hazards.Contains(type) == (side == battleIndex))
                continue;
            // After the loop this is the effect of the last side reached, so for an effect of the
            // whole field the caller gets one of several objects. Renewing an effect raises its
            // Level and keeps its first creater; a curround of 0 also keeps its old start round.
            laid = Find(side, type);
            if (laid != null)
                laid.ResetDuration(duration, curround);
            else
                effects.Add(laid = new JxFieldBuffer(duration, curround, type, creater));
        }
        if (laid == null)
            return null;

        // Names the team whose ground is affected, not the team that acted: a hazard turns the
        // answer round, so Spikes laid by the own side are announced for the other team.
        var isOwnTeam = JxBattleDataMgr.SharedInstance.IsOnOwnSide(battleIndex) != Hazards.Contains(type);
        BattleTips.Show(
            $"BATTLE_DLG_FIELD_BUFF_{(int)type}",
            Localization.Get(isOwnTeam ? "BATTLE_YOUR_TEAM" : "BATTLE_OTHER_TEAM")
        );
        // Gravity also ends Fly and Telekinesis, through a broadcast that names no unit.
        if (type == JxFieldBuffer_Gravity)
        {
            Messenger.Broadcast(JxMacro.BATTLE_REMOVE_BUFFER_IN_BATTLING, BuffType.Fly);
            Messenger.Broadcast(JxMacro.BATTLE_REMOVE_BUFFER_IN_BATTLING, BuffType.Telekinesis);
        }
        return laid;
    }

    public bool IsFindBuffer(int battleIndex, JxFieldBufferType bufftype) => Find(battleIndex, bufftype) != null;

    public bool IsExistBuffer(JxFieldBufferType buffType) =>
        m_fieldBuffersDic.Keys.Any(side => IsFindBuffer(side, buffType));

    [Unused]
    public bool IsExistBuffer(JxFieldBufferType buffType, int battleIndex) => IsFindBuffer(battleIndex, buffType);

    /// <summary>The effect on the unit's side, unless the unit is one that field effects do not touch.</summary>
    public JxFieldBuffer? GetFieldBuffer(JxCharacterEntity entity, JxFieldBufferType buffType) =>
        m_fieldBuffersDic.Count == 0 || entity.Has(Characteristic.ThousandMegaThunder)
            ? null
            : Find(entity.GetBattleIndex(), buffType);

    /// <summary>
    /// A side without a list is ignored.
    /// </summary>
    public void RemoveFieldBuffer(int battleIndex, JxFieldBufferType buffType) =>
        m_fieldBuffersDic.GetValueOrDefault(battleIndex)?.RemoveAll(effect => effect.FieldBufType == buffType);

    public void RemoveFieldBuffer(JxFieldBufferType buffType)
    {
        foreach (var side in m_fieldBuffersDic.Keys)
            RemoveFieldBuffer(side, buffType);
    }

    public void ClearBufferAllSide(JxFieldBufferType type) => RemoveFieldBuffer(type);

    /// <summary>Swaps the two defences of every unit on the field.</summary>
    [Unused]
    public void ResetWonderRoomFieldBuff()
    {
        foreach (var unit in JxBattleDataMgr.SharedInstance.GetFightingEntityList())
        {
            // Both values are read before either is written; otherwise the second setter would get
            // the value just stored by the first.
            var (physical, special) = (unit.m_currPhysicalDefend, unit.m_currMagicalDefend);
            unit.SetCurrPhysicalDefend(special);
            unit.SetCurrMagicalDefend(physical);
        }
    }

    /// <summary>Meets a unit that comes onto the field with what lies on its side.</summary>
    public void DoAppearProc(JxCharacterEntity entity, bool isBatonPass)
    {
        // Enemies in a mythical instance skip the hazards but still reach the Tailwind tip below.
        if (
            entity.m_eCamp != CampType.E_ENEMY
            || JxBattleDataMgr.SharedInstance.GetCurrInstanceType() != JxInstanceType.E_TYPE_MYTHICAL
        )
        {
            // Only toxic spikes are left out for a baton pass. They come first, so a unit that
            // then faints from damage has already met them.
            if (!isBatonPass)
                DoToxicSpikeProc(entity);
            // The || stops at the first hazard that makes the unit faint, so it takes no further
            // damage, web or Tailwind tip.
            if (DoSpikeCalc(entity) || DoStealthRockProc(entity))
                return;
            DoStickyWebProc(entity);
        }
        if (entity.IsUnder(JxFieldBuffer_Tailwind))
            entity.TipAlone("BATTLE_DLG_BUFFER_28");
    }

    /// <returns>Whether the unit fainted.</returns>
    public bool DoSpikeCalc(JxCharacterEntity entity)
    {
        if (
            GetFieldBuffer(entity, JxFieldBuffer_Spikes) is not { } spikes
            || entity.Has(Characteristic.MagicGuard)
            || !entity.IsInGround(null)
        )
            return false;
        if (!entity.Has(Characteristic.Levitate))
            return Hurt(
                entity,
                Math.Min(spikes.Level, MaxSpikeLayers) * entity.GetDefaultHp() / HazardDivisor,
                "BATTLE_DLG_FIELD_BUFF_SPIKES_HARM"
            );
        entity.TipAlone("BATTLE_DLG_091");
        return false;
    }

    public bool DoToxicSpikeProc(JxCharacterEntity entity)
    {
        if (
            GetFieldBuffer(entity, JxFieldBuffer_ToxicSpikes) is not { } spikes
            || !entity.IsInGround(null)
            || entity.Is(JxRBElementType.E_POISON)
            || entity.IsUnder(JxFieldBuffer_Safeguard)
        )
            return false;
        entity.Receive(BuffType.Poison, entity);
        // The poison is looked up again because the unit may not have taken it; the toxic flag is
        // set only if a JxPoisonBuffer is really there and the spikes were laid at least twice.
        if (spikes.Level >= 2 && entity.FindBuffer(BuffType.Poison) is JxPoisonBuffer poison)
            poison.m_isToxic = true;
        return true;
    }

    /// <returns>Whether the unit fainted.</returns>
    public bool DoStealthRockProc(JxCharacterEntity entity)
    {
        if (!entity.IsUnder(JxFieldBuffer_StealthRock) || entity.Has(Characteristic.MagicGuard))
            return false;
        var factor = JxRBElementCntx.FactorAgainst(entity, JxRBElementType.E_ROCK);
        // Here the division comes first and drops the remainder before the factor applies: 100 HP
        // give 12, and a factor of 2 makes 24.
        return Hurt(
            entity,
            (long)(factor * (entity.GetDefaultHp() / HazardDivisor)),
            "BATTLE_DLG_FIELD_BUFF_STEALTH_ROCK"
        );
    }

    public bool DoStickyWebProc(JxCharacterEntity entity)
    {
        if (!entity.IsUnder(JxFieldBuffer_StickyWeb) || !entity.IsInGround(null))
            return false;
        // No creator is passed, so the speed loss is not credited to any unit.
        entity.Receive(BuffType.DecreaseSpeedLv, creator: null, -1);
        return true;
    }

    /// <summary>
    /// Shared end of the damaging hazards. The HP must change before FaintIfSpent, whose answer
    /// tells DoAppearProc whether to stop.
    /// </summary>
    private static bool Hurt(JxCharacterEntity unit, long damage, string tipKey)
    {
        unit.SetAssuranceEffective(true);
        unit.AddCurrHp(-damage);
        unit.TipAlone(tipKey);
        return unit.FaintIfSpent();
    }

    /// <summary>
    /// Gives null for an unknown side as well as for a missing effect. One match is enough, since
    /// CreateFieldBuffer adds an effect only where this finds none.
    /// </summary>
    private JxFieldBuffer? Find(int side, JxFieldBufferType type) =>
        m_fieldBuffersDic.GetValueOrDefault(side)?.Find(effect => effect.FieldBufType == type);
}
