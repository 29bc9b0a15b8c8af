/*
 * Fills the team tab with one slot for the lead of each pool that has creatures, then pads the
 * grid with blank slots. Later state changes find their slot by the creature's serial id.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>The command bar's tab with the player's team.</summary>
public class JxBattleRbListPanel : Component
{
    private const int TeamSize = 6;

    [Bound]
    public Grid m_gridCS = null!;
    private readonly List<JxUICharacterBattleSlot> m_slotsList = [];

    public int PetCount { get; private set; }

    private static int OwnBattleIndex =>
        JxBattleDataMgr.CurrType switch
        {
            JxInstanceType.E_PVE_DOUBLE => JxBattleDataMgr.SharedInstance.F_GetSelfPos(),
            JxInstanceType.E_PVP_MULTY => JxBattleDataMgr.Battle.m_teamPvpselfPosIndex,
            _ => 1,
        };

    public void InitRbList(List<JxBattleWavesPool> pools, int battleIndex)
    {
        // Each side's pools may arrive here; only those of the player's own index are shown. That
        // index is 1 outside the two modes with more seats.
        if (battleIndex != OwnBattleIndex)
            return;
        foreach (var pool in pools.Where(pool => pool.m_characterList.Count > 0))
            m_slotsList.Add(
                JxUICharacterBattleSlot.Create(pool.Lead.m_cardInfo, m_slotsList.Count, pool.Lead, m_gridCS.Object)
            );
        PetCount = pools.Count;
        // Four pools leave places 4 and 5 to fill with blanks. These are not kept in m_slotsList,
        // so UpdateState cannot meet them.
        for (int place = PetCount; place < TeamSize; place++)
            JxUICharacterBattleSlot.Create(null, -1, null, m_gridCS.Object);
        m_gridCS.ArrangeLater();
    }

    /// <summary>
    /// An id that has no slot is ignored.
    /// </summary>
    public void UpdateState(long serId, JxUICharacterBattleSlot.State state) =>
        m_slotsList.Find(slot => slot.GetItemSerId() == serId)?.UpdateState(state);
}
