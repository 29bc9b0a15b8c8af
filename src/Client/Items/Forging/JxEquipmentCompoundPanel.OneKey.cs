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

    /// <summary>The materials that the shown recipe lacks, if every one of them can be forged now.</summary>
    private List<JxLocalEquipmentForging.MaterialItem> ForgeableShortages()
    {
        ForgetOneKey();
        return Store.IsCompoundEquipment(GetTargetItemId()) == JxItemDataMgr.CompoundEquiType.E_COMPOUND_SUCCEED
            ? Recipe!.m_matItemList.FindAll(need => Store.m_oneKeyCompoundIdList.Contains(need.m_id))
            : [];
    }

    private void OneKeyCompoundListen() => StartRoutine(ForgeInTurn());

    private IEnumerator ForgeInTurn()
    {
        var (targetStep, targetId) = (m_compoundEquipmentList.Count - 1, GetTargetItemId());
        var jobs = ForgeableShortages()
            .ConvertAll(need => (Step: targetStep + 1, Id: need.m_id, Count: need.m_amount - Held(need)));
        jobs.Add((targetStep, targetId, 1));
        m_oneKeyCoverBg.SetActive(true);
        foreach (var (step, itemId, count) in jobs)
        {
            ShowAt(step, itemId);
            m_amount.Set(count);
            yield return Wait.Seconds(StepSeconds);
            _wasForged = null;
            Forge(itemId, count);
            yield return Wait.While(() => _wasForged == null);
            if (_wasForged == false)
                break;
        }
        m_oneKeyCoverBg.SetActive(false);
    }
}
