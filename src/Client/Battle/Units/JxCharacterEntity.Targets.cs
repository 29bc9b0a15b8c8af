namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    public CampType OppositeCamp => IsPlayers ? CampType.E_ENEMY : CampType.E_PLAYER;

    public bool IsOpponentOf(JxCharacterEntity other) => m_playerEntity.IsOpponentOf(other.m_playerEntity);

    [Unused]
    public List<JxCharacterEntity>? F_GetTargetList() => m_targetList;

    [Unused]
    public int F_GetTargetListCount() => m_targetList?.Count ?? 0;

    public void ClearTargetList() => m_targetList = null;

    /// <summary>Sets the targets, and names their sides in the side's command.</summary>
    public void SetTargetList(List<JxCharacterEntity>? targets)
    {
        m_targetList = targets;
        m_playerEntity.m_targetList = targets?.ConvertAll(target => target.GetBattleIndex()) ?? [];
    }

    /// <summary>Aims at the unit that has come in for one of the targets.</summary>
    public void F_ChangeTarget(JxCharacterEntity? pOldEntity, JxCharacterEntity pChangeEntity)
    {
        if (pOldEntity != null)
            m_targetList = m_targetList?.ConvertAll(target => target == pOldEntity ? pChangeEntity : target);
    }

    /// <param name="localSkillInfo">A move's table row; that of the chosen move when none is given.</param>
    public int GetCurrUseSkillTargetType(JxLocalActiveSkillInfo? localSkillInfo = null)
    {
        var row = localSkillInfo ?? JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(m_currUseSkillInfo?.m_id ?? 0);
        return row?.m_id == (int)SkillId.Curse && IsContainElementType(JxRBElementType.E_GHOST)
            ? (int)MoveReach.OneOpponent
            : row?.m_skillTargetType ?? 0;
    }

    /// <summary>Finds and keeps the units that a move will hit. Null or empty means that it has nothing to hit.</summary>
    public List<JxCharacterEntity>? FindTargetList(JxSkillInfo? skillInfo, bool needRefindTarget)
    {
        if (skillInfo == null)
            return null;
        if (HandleSpeFindTargt(skillInfo))
            return m_targetList;
        var priority = (AttackPriority)skillInfo.m_attackPriority;
        return IsFriendly(skillInfo) ? FindPartners(priority, needRefindTarget) : FindEnemies(priority);
    }

    public List<JxCharacterEntity>? FindEnemies(AttackPriority priority) =>
        m_targetList = (Battle.IsMultyPvp(), m_isInChaos) switch
        {
            (true, true) => [this],
            (true, false) => AimedOpponents(),
            (false, true) => JxBattleDataMgr.FindCharacterList(
                m_standPos,
                m_eCamp,
                AttackPriority.E_ALL_RAND,
                false,
                false
            ),
            (false, false) => JxBattleDataMgr.FindCharacterList(m_standPos, OppositeCamp, priority, false, true),
        };

    public List<JxCharacterEntity>? FindPartners(AttackPriority priority, bool needRefindTarget)
    {
        bool isForSelf = priority == AttackPriority.E_SELF;
        if (Battle.IsMultyPvp())
            return m_targetList =
                m_isInChaos
                || (isForSelf && (needRefindTarget || GetCurrUseSkillTargetType() != (int)MoveReach.OwnSide))
                    ? [this]
                    : AimedAt(m_playerEntity.GetTargetEntityList());
        if (isForSelf || Battle.m_isInSkillReview)
            return m_targetList = [this];
        return m_targetList = JxBattleDataMgr.FindCharacterList(
            m_standPos,
            m_isInChaos ? OppositeCamp : m_eCamp,
            priority,
            !m_isInChaos,
            false
        );
    }

    /// <summary>Sets the targets of a move that has a rule of its own; false for any other move.</summary>
    public bool HandleSpeFindTargt(JxSkillInfo skill)
    {
        var fighting = Battle.GetFightingEntityList();
        switch (skill.Id)
        {
            case SkillId.Counter:
                m_targetList = FindWhoJustHit(ClassType.E_PHYSICAL);
                break;
            case SkillId.MirrorCoat:
                m_targetList = FindWhoJustHit(ClassType.E_SPECIAL);
                break;
            case SkillId.MetalBurst:
                m_targetList = FindWhoJustHit(withClass: null);
                break;
            case SkillId.Earthquake
            or SkillId.SelfDestruct
            or SkillId.Explosion
            or SkillId.Magnitude
            or SkillId.TeeterDance:
                m_targetList = fighting.FindAll(unit => unit != this);
                break;
            case SkillId.PerishSong:
                m_targetList = fighting;
                break;
            case SkillId.PsychoShift:
                FindEnemies(AttackPriority.E_FRONT);
                break;
            case SkillId.Synchronoise:
                var alike = fighting.FindAll(unit => unit != this && IsExistSameElementType(unit));
                m_targetList = alike.Count > 0 ? alike : null;
                break;
            case SkillId.Rototiller or SkillId.FlowerShield:
                m_targetList = fighting.FindAll(unit => unit.IsContainElementType(JxRBElementType.E_GRASS));
                break;
            case SkillId.FairyLock:
                m_targetList = fighting.FindAll(unit => !unit.IsContainElementType(JxRBElementType.E_GHOST));
                break;
            default:
                return false;
        }
        return true;
    }

    /// <summary>Whom a move would hit, for display; the unit's targets stay as they are.</summary>
    [Unused]
    public List<JxCharacterEntity>? FindProbablyTargetList(JxSkillInfo skillInfo)
    {
        var priority = (AttackPriority)skillInfo.m_attackPriority;
        return IsFriendly(skillInfo) ? FindProbablyPartners(priority) : FindProbablyEnemies(priority);
    }

    [Unused]
    public List<JxCharacterEntity>? FindProbablyEnemies(AttackPriority priority) =>
        FindProbably(priority, inOwnCamp: m_isInChaos);

    [Unused]
    public List<JxCharacterEntity>? FindProbablyPartners(AttackPriority priority) =>
        priority == AttackPriority.E_SELF ? [this] : FindProbably(priority, inOwnCamp: !m_isInChaos);

    /// <summary>An attack that has no target but its user, as when another move has called it, takes the first opponent.</summary>
    private List<JxCharacterEntity>? AimedOpponents() =>
        AimedAt(
            m_playerEntity.m_targetList is [var only] && only == GetBattleIndex()
                ? Battle.GetFightingEntityList().Where(IsOpponentOf).Take(1)
                : m_playerEntity.GetTargetEntityList().Where(unit => unit != this)
        );

    /// <summary>A move fails if its targets have fallen to somebody else meanwhile.</summary>
    private static List<JxCharacterEntity>? AimedAt(IEnumerable<JxCharacterEntity> targets) =>
        targets.ToList() is [_, ..] list ? list : null;

    private static bool IsFriendly(JxSkillInfo skill) =>
        (EffectType)skill.m_eEffectType is EffectType.E_BUFF or EffectType.E_HEALING;

    private List<JxCharacterEntity>? FindProbably(AttackPriority priority, bool inOwnCamp) =>
        JxBattleDataMgr.FindProbablyCharacterList(m_standPos, inOwnCamp ? m_eCamp : OppositeCamp, priority, inOwnCamp);

    /// <summary>The unit that last hit this one, if that was in this turn.</summary>
    /// <param name="withClass">When given, the hit must have been of this class and the attacker's latest move.</param>
    private List<JxCharacterEntity>? FindWhoJustHit(ClassType? withClass)
    {
        if (m_injuryList is not [.., var injury] || injury.Round != JxBattleDataMgr.m_staTurnCount)
            return null;
        if (Others.Find(other => other.m_cardInfo.id == injury.CardId) is not { } attacker)
            return null;
        bool fits =
            withClass == null
            || (
                injury.Type == (int)withClass
                && attacker.m_historySkillList.LastOrDefault()?.UseSkillId == injury.SkillId
            );
        return fits ? [attacker] : null;
    }
}
