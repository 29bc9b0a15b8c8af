/*
 * Keeps one team slot for each of several game modes and answers which creatures stand in them. A
 * setter passes the team's text, together with the mode's type, to the slot's Set; the getters
 * hand out the slot itself. The card lists and membership checks then read from the same slots.
 * ClearFormations empties the slots when the player's account leaves, so that nothing of the old
 * teams carries over.
 */
using static Fernreach.Client.Creatures.Teams.Formationtype;

namespace Fernreach.Client.Creatures.Store;

public partial class JxUIDataMgr
{
    private const int GuildWarEntryLevel = 10;

    /// <summary>
    /// The slots are readonly because they are refilled in place: whoever holds a slot from a
    /// getter sees the next team without asking again.
    /// </summary>
    public readonly Formationinfo m_FormationPVE = new();
    public readonly Formationinfo m_FormationPVP = new();
    public readonly Formationinfo m_FormationPVP2 = new();
    public readonly Formationinfo m_FormationPVP_Royal = new();
    public readonly Formationinfo m_Formation_TEAM_PVP = new();
    public readonly Formationinfo m_Formation_TEAM_PVE = new();
    public readonly Formationinfo m_FormationPVP_Royal_SD = new();
    public readonly Formationinfo m_Formation_Animat = new();
    public readonly Formationinfo m_Formation_GulidWar = new();
    public readonly Formationinfo m_Send_Task = new();
    public readonly Formationinfo m_FormationPVP_ROADMUSEUM = new();

    public void SetFormationPVE(string? text) => m_FormationPVE.Set(FORMATION_PVE, text);

    public Formationinfo GetFormationPVE() => m_FormationPVE;

    public void SetFormationPVP(string? text) => m_FormationPVP.Set(FORMATION_PVP, text);

    public Formationinfo GetFormationPVP() => m_FormationPVP;

    public void SetFormationPVP2(string? text) => m_FormationPVP2.Set(FORMATION_PVP2, text);

    public void F_SetRoyalTeam(string? text) => m_FormationPVP_Royal.Set(FORMATION_PVP_ROYAL, text);

    public Formationinfo F_GetRotayFormation() => m_FormationPVP_Royal;

    public void F_SetTeamPVP(string? text) => m_Formation_TEAM_PVP.Set(FORMATION_PVP_TEAM_PVP, text);

    public Formationinfo F_GetTeamPVP() => m_Formation_TEAM_PVP;

    public void F_SetTeamPVE(string? text) => m_Formation_TEAM_PVE.Set(FORMATION_PVP_TEAM_PVE, text);

    public Formationinfo F_GetTeamPVE() => m_Formation_TEAM_PVE;

    public void F_SetRoyalSDTeam(string? text) => m_FormationPVP_Royal_SD.Set(FORMATION_PVP_ROYAL_SD, text);

    public Formationinfo F_GetRotaySDFormation() => m_FormationPVP_Royal_SD;

    public void SetFormationAnimat(string? text) => m_Formation_Animat.Set(FORMATION_PVP_ANIMAT, text);

    public Formationinfo GetFormationAnimat() => m_Formation_Animat;

    public void SetFormationGulidWar(string? text) => m_Formation_GulidWar.Set(FORMATION_PVP_GULIDWAR, text);

    public Formationinfo GetFormationGulidWar() => m_Formation_GulidWar;

    public void SetFormationSend(string? text) => m_Send_Task.Set(FORMATION_SEND_TASK, text);

    /// <summary>Of the halls, only the road museum keeps a team.</summary>
    public void SetDaoGuanFormationPVP(string? text, Formationtype type)
    {
        if (type == FORMATION_PVP_ROAD_MUSEUM)
            m_FormationPVP_ROADMUSEUM.Set(type, text);
    }

    /// <summary>
    /// The type plays no part in the choice: whichever hall is asked for, the answer is the road
    /// museum's slot, in line with the setter ignoring the other types.
    /// </summary>
    public Formationinfo GetDaoGuanFormationPVP(Formationtype type) => m_FormationPVP_ROADMUSEUM;

    /// <summary>Forgets where the creatures of the account that is leaving were placed.</summary>
    public void ClearFormations()
    {
        // The slots are listed by hand, so a slot added to this list of fields is only emptied if
        // it is added here as well.
        Formationinfo[] slots =
        [
            m_FormationPVE,
            m_FormationPVP,
            m_FormationPVP2,
            m_FormationPVP_Royal,
            m_Formation_TEAM_PVP,
            m_Formation_TEAM_PVE,
            m_FormationPVP_Royal_SD,
            m_Formation_Animat,
            m_Formation_GulidWar,
            m_Send_Task,
            m_FormationPVP_ROADMUSEUM,
        ];
        // The slots all get the same type here, as only the empty text matters; the next call of a
        // slot's setter passes its own type again.
        foreach (var slot in slots)
            slot.Set(FORMATION_PVE, FormationText.Empty);
    }

    /// <summary>The members of the adventure team that are old enough for the guild war.</summary>
    [Unused]
    public List<Card> GetCardsPVEWar() => m_FormationPVE.GetCards().FindAll(card => card.level >= GuildWarEntryLevel);

    /// <summary>
    /// Gives creatures as cards, whereas the membership checks below compare ids only and need no
    /// card.
    /// </summary>
    public List<Card> GetCardsAnimat() => m_Formation_Animat.GetCards();

    public List<Card> GetCardsGulidWar() => m_Formation_GulidWar.GetCards();

    public bool GetPetIsAnimat(long Id) => m_Formation_Animat.IsContain(Id);

    public bool GetPetIsGulidWar(long Id) => m_Formation_GulidWar.IsContain(Id);

    /// <summary>
    /// Reads the ids straight from the team's text, so it gives ids and not cards.
    /// </summary>
    [Unused]
    public List<long> GetPVPPetList() => FormationText.Members(m_FormationPVP.m_FormationInfo);

    /// <summary>
    /// The id is that of one owned creature, not of its species, so a second creature of the same
    /// species does not count as a member.
    /// </summary>
    public bool IsInTeamPvp(long serId) => m_Formation_TEAM_PVP.IsContain(serId);

    public bool IsInTeamPve(long serId) => m_Formation_TEAM_PVE.IsContain(serId);

    public bool IsInRoyalSD(long serId) => m_FormationPVP_Royal_SD.IsContain(serId);
}
