namespace Fernreach.Client.Modes.League;

/// <summary>The six places of the league team, with one member selected.</summary>
public abstract class LeagueTeamRow : Component
{
    protected readonly List<JxUIFairBattleIconSlot> m_AllTeamIcon = [];

    [Bound]
    private Grid m_Grid = null!;

    [Bound]
    private SceneObject m_hangParent = null!;

    protected static JxFairBattleMgr League => JxFairBattleMgr.GetInstance();

    public virtual void F_CreateTeamCardList(int showIndex)
    {
        foreach (var (index, slot) in m_AllTeamIcon.Index())
        {
            slot.F_Update(League.GetTeamCardList().ElementAtOrDefault(index));
            slot.F_SetSelectState(index == showIndex && !slot.F_IsNull());
        }
        SetSlotName();
    }

    /// <param name="onReleased">Null for a row whose members cannot be dragged.</param>
    protected void CreateSlots(Callback? onReleased)
    {
        while (m_AllTeamIcon.Count < FormationText.Places)
        {
            var slot = JxUIFairBattleIconSlot.CreatePetIcon(null, m_Grid.Object, m_hangParent, onReleased);
            slot.IsCanDrag = onReleased != null;
            m_AllTeamIcon.Add(slot);
        }
    }

    /// <summary>Puts each slot in its place, and names it by that.</summary>
    protected void SetSlotName()
    {
        foreach (var (index, slot) in m_AllTeamIcon.Index())
            (slot.Object.Name, slot.Object.SiblingIndex) = ($"{index + 1}", index);
        m_Grid.Arrange();
    }
}
