/*
 * Decides the order in which the sides act in a turn. SortAttacksQueue refills the queue through
 * ResetAttackQueue, orders it by Overtakes and then marks each side's place. The queue holds
 * sides, not units, and RemoveAttackerQueueByEntity takes a side out and clears its chosen action.
 * Where IsMultyPvp holds the queue is not refilled, so it must be filled before it is sorted.
 */
namespace Fernreach.Client.Battle.Control;

public partial class JxBattleDataMgr
{
    /// <summary>The sides that have yet to finish acting this turn, in order.</summary>
    public List<JxBattlePlayerEntity> m_characterPriorityQ = [];

    public List<JxBattlePlayerEntity> GetCharacterQList() => m_characterPriorityQ;

    [Unused]
    public int F_GetCharacterQCount() => m_characterPriorityQ.Count;

    public bool IsCharacterQueueEmpty() => m_characterPriorityQ.Count == 0;

    /// <summary>
    /// Also true for an empty queue.
    /// </summary>
    public bool IsAllAttackersEntityActed() => m_characterPriorityQ.TrueForAll(side => side.m_isProcessingAction);

    public void ClearAttackerQueue() => m_characterPriorityQ.Clear();

    /// <summary>
    /// Puts a new list in place, so a list fetched earlier through GetCharacterQList keeps its
    /// entries; ClearAttackerQueue empties that same list instead.
    /// </summary>
    public void ReleaseCharacterQList() => m_characterPriorityQ = [];

    public void F_AddAttackQueueByPlayer(JxBattlePlayerEntity side) => m_characterPriorityQ.Add(side);

    public void F_AddAttackQueueByEntity(JxCharacterEntity unit) => m_characterPriorityQ.Add(unit.m_playerEntity);

    [Unused]
    public JxBattlePlayerEntity? F_GetCharacterQByIndex(int index)
    {
        var side = m_characterPriorityQ.ElementAtOrDefault(index);
        if (side is null)
            Log.Error($"The turn order has no place {index}.");
        return side;
    }

    public void RemoveAttackerQueueByEntity(JxCharacterEntity unit) => RemoveAttackerQueueByEntity(unit.m_playerEntity);

    public void RemoveAttackerQueueByEntity(JxBattlePlayerEntity side)
    {
        side.m_isProcessingAction = false;
        side.m_currEntityList.FirstOrDefault()?.DropChoice();
        side.m_battleActionType = JxBattleActionType.DO_NOTHING;
        m_characterPriorityQ.Remove(side);
    }

    /// <summary>Queues every side that acts. The drivers of battles with more than two sides fill the queue themselves.</summary>
    public void ResetAttackQueue()
    {
        if (IsMultyPvp())
            return;
        m_characterPriorityQ.Clear();
        // Comparing with true keeps a side that has no current unit, since null is not true.
        m_characterPriorityQ.AddRange(
            m_playerEntityList.Where(side => side.m_currCharacterEntity?.IsSkipThisTurn() != true)
        );
    }

    public void SortAttacksQueue()
    {
        ResetAttackQueue();
        var queue = m_characterPriorityQ;

        // A comparison may draw a random number, so every client must compare the same pairs in the same order.
        for (int i = 0; i < queue.Count - 1; i++)
        {
            // A swap counts at once for the next comparison. If speed alone decides, 50, 80, 100
            // becomes 80, 50, 100, then 100, 50, 80, and the next pass gives 100, 80, 50.
            for (int j = i + 1; j < queue.Count; j++)
            {
                if (Overtakes(queue[j], queue[i]))
                    (queue[i], queue[j]) = (queue[j], queue[i]);
            }
        }
        // Needs the final order, as the last place decides who is marked as the last attacker. A
        // switching side starts with its change unfinished.
        for (int i = queue.Count - 1; i >= 0; i--)
        {
            queue[i].m_isChangeFinished = !queue[i].IsSwitching;
            queue[i].SetIsLastAttack(i == queue.Count - 1);
        }
    }

    private bool Overtakes(JxBattlePlayerEntity behind, JxBattlePlayerEntity ahead)
    {
        // A switch goes before a move, and of two switching sides the faster goes first.
        if (behind.IsSwitching && (!ahead.IsSwitching || ahead.GetSpeed() < behind.GetSpeed()))
            return true;
        // Unless both sides have a move there is no priority to compare, and the pair stays as it
        // is.
        if (ahead.GetCurrUseSkillInfo() is null || behind.GetCurrUseSkillInfo() is null)
            return false;
        int priorityLead = behind.GetCurrUseSkillPriority() - ahead.GetCurrUseSkillPriority();
        if (priorityLead != 0)
            return priorityLead > 0;

        // One draw is made when exactly one of the two holds the item; if it fails, the rules
        // below decide. The holder has a current unit, since HoldsFirstStrike is false without
        // one.
        if (HoldsFirstStrike(ahead) != HoldsFirstStrike(behind))
        {
            var holder = HoldsFirstStrike(ahead) ? ahead : behind;
            if (JxGameUtils.ProbabilityHappend(holder.m_currCharacterEntity!.m_equipmentSpeArgs.FirstOrDefault()))
                return holder == behind;
        }

        bool someoneStalls = IsCurrExistCharacteristic(Characteristic.Stall);
        if (someoneStalls && Stalls(ahead) != Stalls(behind))
            return Stalls(ahead);
        int speedLead = behind.GetSpeed() - ahead.GetSpeed();
        // Level speeds go by the lower battle index, without a draw and regardless of Trick Room.
        if (speedLead == 0)
            return behind.m_battleIndex < ahead.m_battleIndex;
        // Trick Room turns round the speed rule alone, and not while a standing unit on the field
        // has Stall. With 80 ahead and 50 behind the lead is -30, so the slower side overtakes.
        bool slowerFirst =
            !someoneStalls && JxFieldBufferMgr.Instance.IsExistBuffer(JxFieldBufferType.JxFieldBuffer_TrickRoom);
        return slowerFirst ? speedLead < 0 : speedLead > 0;
    }

    private static bool HoldsFirstStrike(JxBattlePlayerEntity side) =>
        side.m_currCharacterEntity?.GetEquipmentType() == EquipmentType.E_ATTACK_FIRST;

    private static bool Stalls(JxBattlePlayerEntity side) => side.GetCharacteristicId() == Characteristic.Stall;
}
