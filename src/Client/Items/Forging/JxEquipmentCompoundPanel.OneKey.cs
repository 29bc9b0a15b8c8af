namespace Fernreach.Client.Items.Forging;

// Forging with one key: first the materials that are short, then the item.
public partial class JxEquipmentCompoundPanel
{
    /// <summary>How long each recipe is shown before it is forged.</summary>
    private const float StepSeconds = 0.7f;

    /// <summary>Keeps the player's hands off the panel meanwhile.</summary>
    [Bound]
    public SceneObject m_oneKeyCoverBg = null!;

    /// <summary>The outcome of the last request; null while it is awaited.</summary>
    private bool? _wasForged;

    private static void ForgetOneKey()
    {
        JxItemDataMgr.isOneKeyCompound = false;
        Store.m_oneKeyCompoundIdList.Clear();
    }

    /// <summary>What one key forges, the shown item last; nothing unless the whole row can be paid and some material is short.</summary>
    private List<ForgingJob> PlanOneKey()
    {
        ForgetOneKey();
        if (Store.IsCompoundEquipment(GetTargetItemId()) != JxItemDataMgr.CompoundEquiType.E_COMPOUND_SUCCEED)
            return [];
        var step = m_compoundEquipmentList.Count;
        var jobs = Recipe!
            .m_matItemList.FindAll(need => Store.m_oneKeyCompoundIdList.Contains(need.m_id))
            .ConvertAll(need => new ForgingJob(
                step,
                Store.GetEquipmentForgingInfo(need.m_id)!,
                need.m_amount - Held(need)
            ));
        if (jobs.Count == 0)
            return [];
        jobs.Add(new ForgingJob(step - 1, Recipe, 1));
        return CanPay(jobs) ? jobs : [];
    }

    /// <summary>Whether the bag and the purse cover all jobs together, counting what the jobs make.</summary>
    private static bool CanPay(List<ForgingJob> jobs) =>
        jobs.SelectMany(job => job.Costs)
            .GroupBy(cost => cost.ItemId, cost => cost.Amount)
            .All(costs =>
                costs.Sum()
                <= JxUIDataMgr.Instance.GetPbItemNum(costs.Key)
                    + jobs.Where(job => job.Recipe.m_equipmentId == costs.Key).Sum(job => (long)job.Count)
            );

    private void OneKeyCompoundListen() => StartRoutine(ForgeInTurn());

    private IEnumerator ForgeInTurn()
    {
        m_oneKeyCoverBg.SetActive(true);
        foreach (var (step, recipe, count) in PlanOneKey())
        {
            ShowAt(step, recipe.m_equipmentId);
            m_amount.Set(count);
            yield return Wait.Seconds(StepSeconds);
            _wasForged = null;
            Forge(recipe.m_equipmentId, count);
            yield return Wait.While(() => _wasForged == null);
            if (_wasForged == false)
                break;
        }
        m_oneKeyCoverBg.SetActive(false);
    }

    /// <param name="Step">The place in the trail at which the recipe is shown.</param>
    private sealed record ForgingJob(int Step, JxLocalEquipmentForging Recipe, int Count)
    {
        public IEnumerable<(int ItemId, long Amount)> Costs =>
            Recipe
                .m_matItemList.Select(need => (need.m_id, (long)Count * need.m_amount))
                .Append(((int)ItemId.E_GOLD, (long)Count * Recipe.m_forgingNeedGold))
                .Append(((int)ItemId.E_CITY_ORE, (long)Count * Recipe.m_forgingNeedOrc));
    }
}
