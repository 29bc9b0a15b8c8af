/*
 * Keeps a row of team places whose icons serve as the working copy of the team.
 * F_CreateTeamCardList loads them from a team list; the methods that change the team alter the
 * icons, and UpdateTeamDate writes the row to JxTeamsData. The places call UpdateTeamDate
 * themselves after a drop.
 */
namespace Fernreach.Client.Creatures.Storage;

/// <summary>The adventure team above the storage.</summary>
public sealed class JxUIMyComputer_TeamPanel
{
    private readonly Grid m_Grid;
    private readonly List<JxUITeamIconSlot> m_AllTeamIcon = [];

    public JxUIMyComputer_TeamPanel(SceneObject self)
    {
        m_Grid = self.Child<Grid>("Grid");
        for (var i = 0; i < FormationText.Places; i++)
            m_AllTeamIcon.Add(JxUITeamIconSlot.CreatePetIcon(null, m_Grid, self.Child("HangParent"), UpdateTeamDate));
    }

    private IEnumerable<JxUITeamIconSlot> Filled => m_AllTeamIcon.Where(icon => !icon.F_IsNull());

    public void F_CreateTeamCardList(List<Card> teamList, Card showCard)
    {
        foreach (var (index, icon) in m_AllTeamIcon.Index())
        {
            // Places beyond the end of the team list get null and become empty.
            icon.F_Update(teamList.ElementAtOrDefault(index));
            icon.F_SetSelectState(icon.F_GetSerId() == showCard.id);
        }
        TeamRow.SetSlotName(m_Grid, m_AllTeamIcon.Select(icon => icon.Object));
    }

    /// <summary>Fills the empty places; creatures that find none stay where they are.</summary>
    public void F_AddTeamCard(List<Card> allList)
    {
        // Zip stops at the shorter side: two empty places and three cards fill two places.
        foreach (var (icon, card) in m_AllTeamIcon.Except(Filled).Zip(allList).ToList())
            icon.F_Update(card);
        UpdateTeamDate();
    }

    public void Replace(JxUITeamIconSlot icon, Card newcomer)
    {
        icon.F_Update(newcomer);
        UpdateTeamDate();
    }

    public bool F_IsHaveNull() => m_AllTeamIcon.Exists(icon => icon.F_IsNull());

    public JxUITeamIconSlot? F_IsHaveCard(Card card) => m_AllTeamIcon.Find(icon => icon.F_GetSerId() == card.id);

    public void F_OnHandleDown(JxUITeamIconSlot slot)
    {
        // One member has to remain, which also ensures that First finds a card below.
        if (Filled.Count() <= 1)
        {
            JxPopupWindow.ShowText("ACTIVITY_TITLE_320");
            return;
        }
        slot.SetNull();
        UpdateTeamDate();
        Messenger.Broadcast(JxMacro.E_ONCLICK_MYCOMPUTER_TEAM_ICON, Filled.First().F_CardInfo()!);
    }

    /// <summary>
    /// A drag changes the sibling order but not m_AllTeamIcon, so the order is taken from the
    /// former. An empty place passes the id 0.
    /// </summary>
    private void UpdateTeamDate() =>
        JxTeamsData.SharedInstance.Rearrange(
            JxTeamsData.SharedInstance.GetPveTeamInfo(),
            m_AllTeamIcon.OrderBy(icon => icon.Object.SiblingIndex).Select(icon => icon.F_GetSerId())
        );
}
