/*
 * Copies numbers from the move tables into profile rows and pairs each status with a row. An
 * active move goes through SetIdentity, its plain values and then SetBuffValue, which splits the
 * statuses between the move's own rows and those of its projectiles. A passive move fills its rows
 * from its abilities and the level, and a signature move builds new rows from unlocked status ids.
 * All but the passive path share Fill, which has to run before the target and projectile settings
 * because it overwrites the row's add type.
 */
using Slot = Fernreach.Tables.Moves.JxLocalBuffContext.Buff;

namespace Fernreach.Client.Battle.Profiles;

// A profile row says how a move looks; these fill in what it does from the move tables.
public partial class JxSkillInfo
{
    public static void SetDataInfo(
        JxCharacterProfSkillInfo profSkill,
        JxLocalActiveSkillInfo localSkill,
        int skillLv = 1
    )
    {
        SetIdentity(profSkill, localSkill, localSkill.m_classType);
        profSkill.m_skillType = localSkill.m_skillType;
        profSkill.m_elementType = localSkill.m_elementType;
        profSkill.m_skillPower = localSkill.m_power;
        profSkill.m_hitRate = localSkill.m_hitRate;
        profSkill.m_skillPriority = localSkill.m_skillPriority;
        profSkill.m_maxPPVal = localSkill.m_ppVal;
        profSkill.m_scaleCoefficient = localSkill.m_scaleCoefficient;
        // The lists are emptied first so that filling the same profile again doesn't repeat its
        // modes and arguments.
        profSkill.m_modeList.Clear();
        profSkill.m_modeList.AddRange(localSkill.m_modeList);
        profSkill.m_modeArgsList.Clear();
        profSkill.m_modeArgsList.AddRange(localSkill.m_modeArgsList);
        profSkill.m_classType = localSkill.m_classType;
        profSkill.m_preAnimName = localSkill.m_preAnimName;
        profSkill.m_animName = localSkill.m_animName;
        profSkill.m_skillCameraType = localSkill.m_skillCameraType;
        SetBuffValue(profSkill, localSkill.m_buffContext, isZskill: false);
    }

    /// <summary>Fills the status rows that the profile prepared, for the move and for each of its projectiles.</summary>
    /// <param name="isZskill">Rows that stay unfilled are dropped.</param>
    public static void SetBuffValue(JxCharacterProfSkillInfo profSkill, JxLocalBuffContext? buffContext, bool isZskill)
    {
        // A move without statuses leaves its prepared rows as they are, for a signature move too.
        if (buffContext is not { m_buffList.Count: > 0 })
            return;
        // Empty slots go first, because the split reads m_info. A lookup gives an empty sequence
        // for a missing key, so either side may have no statuses.
        var slots = buffContext.m_buffList.Where(IsFilled).ToLookup(slot => TravelsWithProjectile(slot.m_info!));

        // Fill leaves the target alone, so it is set here; these statuses act on the user.
        if (!FillRows(profSkill.m_buffInfoList, slots[false], row => row.m_targetType = (int)TargetType.E_TO_MYSELF))
        {
            var message = Shortfall(profSkill.m_buffInfoList);
            JxStringUtils.LogError(message);
            JxQueryWindow.ShowQueryWindow(
                "",
                BattleTips.Text("技能BUFF数量出错", profSkill.m_name),
                JxLocalization.Get("GOT_IT"),
                null,
                null,
                null,
                isOneBtn: true
            );
        }
        // Every projectile starts again from the first carried status, so two projectiles with
        // equal rows carry the same statuses. A shortage here is only logged, without a window.
        foreach (var bullet in profSkill.m_bulletList)
            if (!FillRows(bullet.m_buffInfoList, slots[true], row => PutInProjectile(row)))
                JxStringUtils.LogError(Shortfall(bullet.m_buffInfoList));

        // False when there are rows, but too few.
        bool FillRows(
            List<JxCharacterProfBuffInfo> rows,
            IEnumerable<Slot> sources,
            Action<JxCharacterProfBuffInfo> aim
        )
        {
            // The number of rows is taken before any are removed, since the result below depends
            // on it. With 2 rows and 3 statuses, the first two are filled and the result is false;
            // with 3 rows and 2 statuses it is true, and a signature move loses its third row.
            var (available, needed) = (rows.Count, sources.Count());
            foreach (var (row, slot) in rows.Zip(sources))
            {
                Fill(row, slot);
                SetLifetime(row, slot.m_info!);
                aim(row);
            }
            if (isZskill && needed < available)
                rows.RemoveRange(needed, available - needed);
            // No rows at all counts as success: the profile has simply made no place for statuses.
            return available == 0 || needed <= available;
        }

        string Shortfall(List<JxCharacterProfBuffInfo> rows) =>
            $"The move {profSkill.m_name} ({profSkill.m_id}) has room for only {rows.Count} of its statuses.";
    }

    /// <summary>Replaces every status of a signature move by those that the creature has unlocked for it.</summary>
    public void SetZSkillBuff(List<int> buffIds)
    {
        m_buffInfoList.Clear();
        m_bulletList.ForEach(bullet => bullet.m_buffInfoList.Clear());
        // OfType drops ids for which the lookup gives null.
        foreach (var status in buffIds.Select(JxSkillDataMgr.SharedInstance.GetBuffInfo).OfType<JxLocalBuffInfo>())
        {
            var row = new JxCharacterProfBuffInfo();
            // The temporary slot lets Fill serve a status that comes without one; its rate is the
            // status's own signature-move rate.
            Fill(row, new Slot { m_info = status, m_trigRate = status.m_zSkillBuffRate });
            SetLifetime(row, status);
            if (TravelsWithProjectile(status))
            {
                PutInProjectile(row);
                // Each projectile receives the same row object, so a change made through one shows
                // in the others.
                m_bulletList.ForEach(bullet => bullet.m_buffInfoList.Add(row));
            }
            else
            {
                row.m_targetType = (int)TargetType.E_TO_MYSELF;
                m_buffInfoList.Add(row);
            }
        }
    }

    /// <summary>Fills the row of a passive move.</summary>
    public static void SetDataInfo(JxCharacterProfSkillInfo profSkill, JxLocalPassiveSkillInfo? localSkill, int skillLv)
    {
        // Without a table row there is nothing to grant, so the prepared statuses are removed and
        // the rest of the profile stays.
        if (localSkill == null)
        {
            profSkill.m_buffInfoList.Clear();
            return;
        }
        var upgrade = JxSkillDataMgr.SharedInstance.GetSkillUpgradeValue(localSkill.m_skillUpgradeId);
        foreach (var (index, (row, ability)) in profSkill.m_buffInfoList.Zip(localSkill.m_abilityList).Index())
        {
            row.m_buffType = (int)JxCharacterBuffer.GetPassiveBuffType(ability.m_type);
            // The upgrade at the same position counts once per level: a base of 10 with an upgrade
            // of 2 at level 5 gives 20. A missing upgrade or a shorter list adds 0.
            row.m_buffValue =
                ability.m_value + (upgrade?.m_buffValueList.ElementAtOrDefault(index)?.m_value ?? 0) * skillLv;
            row.m_hitRate = 1;
            row.m_targetType = (int)TargetType.E_TO_MYSELF;
        }
    }

    private static void SetIdentity(JxCharacterProfSkillInfo profSkill, JxLocalActiveSkillInfo row, int classType)
    {
        (profSkill.m_id, profSkill.m_name) = (row.m_id, row.m_name);
        // Any other class, such as a status move, keeps the effect type that the profile gave.
        profSkill.m_eEffectType = (ClassType)classType switch
        {
            ClassType.E_PHYSICAL => (int)EffectType.E_PYSICAL_ATTACK,
            ClassType.E_SPECIAL => (int)EffectType.E_MAGICAL_ATTACK,
            _ => profSkill.m_eEffectType,
        };
    }

    /// <summary>
    /// A null m_info compares as false, so slots that pass can be read without a further null
    /// check.
    /// </summary>
    private static bool IsFilled(Slot slot) => slot.m_info?.m_id > 0;

    /// <summary>Effect types 2 and 4 act on whatever is hit; all others act on the user.</summary>
    private static bool TravelsWithProjectile(JxLocalBuffInfo status) => status.m_buffEffectType is 2 or 4;

    /// <summary>
    /// Leaves the target and the lifetime to the caller. The hit rate and add type come from the
    /// slot, the rest from the status, so one status can trigger differently in different moves.
    /// </summary>
    private static void Fill(JxCharacterProfBuffInfo row, Slot slot)
    {
        var status = slot.m_info!;
        row.m_buffType = status.m_buffType;
        row.m_buffValue = status.m_propertyValue;
        row.m_hitRate = slot.m_trigRate;
        row.m_durationTurn = status.m_time;
        row.m_isPhysical = status.m_propertyType == (int)BuffProperty.E_ATTACK;
        row.m_addType = slot.m_trigType;
        row.m_buffProperty = status.m_propertyType;
        row.m_specialArgs = status.m_specialArgs;
    }

    private static void SetLifetime(JxCharacterProfBuffInfo row, JxLocalBuffInfo status) =>
        (row.m_maxDurationTurn, row.m_isAutoClearAfterBattle) = (status.m_maxTime, status.m_isAutoClearAfterBattle);

    /// <summary>A row that the profile aims at the user stays so: it rewards the user for a hit.</summary>
    private static void PutInProjectile(JxCharacterProfBuffInfo row)
    {
        if (row.m_targetType != (int)TargetType.E_TO_MYSELF)
            row.m_targetType = (int)TargetType.E_TO_ENEMY;
        // Replaces the add type that Fill took from the slot, so this must follow Fill.
        row.m_addType = (int)AddType.E_IN_BULLET;
    }
}
