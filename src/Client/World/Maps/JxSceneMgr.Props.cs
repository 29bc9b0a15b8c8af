/*
 * Places pick-ups and statues and breaks barriers open. Pick-ups are made from the items passed in
 * and held by id, so a repeated item is not placed twice. The name of a guarded pick-up carries
 * its state, and DoUnLockBarrier changes that name after it has cleared the barrier. Statues are
 * made once and then refreshed in place.
 */
namespace Fernreach.Client.World.Maps;

// Pick-ups, the barriers that guard them, and statues.
public sealed partial class JxSceneMgr
{
    private const int GuardablePickUp = 1;
    private const float BarrierBreakSeconds = 0.7f;

    private readonly Dictionary<int, SceneObject> m_PickUpDict = [];
    private List<JxStatueController>? m_statueList;
    private SceneObject? m_PickUpItemParent;

    public void UpdatePickUpItem(List<PickupItem> items) => items.ForEach(CreatePickUpItem);

    public void CreatePickUpItem(PickupItem item)
    {
        // Instantiate is the last condition, so no object is made for an item that is already
        // placed or has no row.
        if (
            JxAppManager.IsApCheck()
            || m_PickUpDict.ContainsKey(item.id)
            || Store.GetOneLoclPickUpItemInfo(item.id) is not { } row
            || Store.PickUpPrefab?.Instantiate(m_PickUpItemParent) is not { } pickUp
        )
            return;
        // Without a model name both the ball and the character container are hidden; with one,
        // only the ball's texture is swapped.
        if (string.IsNullOrEmpty(row.m_modelName))
        {
            pickUp.Find("TamuBall")?.SetActive(false);
            pickUp.Find("CharacterContainer")?.SetActive(false);
        }
        else
            JxGameUtils.ReplacePetball(pickUp, "Texture/Balls/" + row.m_modelName);
        if (JxUtils.ParseInt(row.m_boxEffect) != 0)
            MapObjects.Create(MapObjects.EffectFolder + row.m_boxEffect, pickUp);
        // The position counts from m_PickUpItemParent, which Init makes before it places the first
        // items.
        pickUp.LocalPosition = JxUtils.ParseVector3(row.m_appearPos);
        if (row.m_type == GuardablePickUp && !Store.GetPickItemIsLock(item.id))
            pickUp.Name = "LockPickItem";
        m_PickUpDict[item.id] = pickUp;
    }

    /// <summary>0 for an object that is no pick-up.</summary>
    public int GetPickUpItemId(SceneObject pickUp) => m_PickUpDict.FirstOrDefault(entry => entry.Value == pickUp).Key;

    /// <summary>Forgets a pick-up, which the caller destroys.</summary>
    public void RemovePickUpItem(SceneObject pickUp) => m_PickUpDict.Remove(GetPickUpItemId(pickUp));

    public void CreateStatue(List<StatueInfo> statues)
    {
        if (m_statueList is null or [])
        {
            m_statueList =
            [
                .. statues.Select(JxCharacterControllerMgr.CreateStatueEntity).OfType<JxStatueController>(),
            ];
            return;
        }
        // Later lists are matched by position, not by id, and Zip stops at the shorter side: three
        // statues and a list of five refresh the first three.
        foreach (var (statue, info) in m_statueList.Zip(statues))
            statue.Init(info);
    }

    private IEnumerator DoUnLockBarrier(JxLocalBarrier barrier)
    {
        // A barrier that is not on this map ends the routine at once, with no effect shown.
        if (!m_BarriersObj.TryGetValue(barrier.m_id, out var obstacle))
            yield break;
        MapObjects.Create(
            UIInteractiveBarrier.IsStone(barrier) ? "Effects/Common/1100028" : "Effects/Common/1100026",
            obstacle
        );
        // Leaves the breaking effect time to play, since it is a child of the barrier and vanishes
        // with it.
        yield return Wait.Seconds(BarrierBreakSeconds);
        // Must come before PlanRoundBarriers, which counts active barriers as standing and would
        // otherwise still lead walks round this one.
        obstacle.SetActive(false);
        if (RbMapDataMgr.LocalMapInfo is { } map)
            PlanRoundBarriers(map);
        // Only a barrier whose reward is placed on this map goes on to update the store and rename
        // the pick-up.
        if (!m_PickUpDict.TryGetValue(barrier.m_RewardId, out var reward))
            yield break;
        Store.UpdataBarrierIdList(barrier.m_id);
        reward.Name = "UnLockPickItem";
    }
}
