/*
 * Shows whether a team meets a dispatch mission by comparing its summed power and its skills with
 * what is asked for. SetUIData works everything out from the cards it is given and remembers
 * nothing, so it has to be called again after each change of the team.
 */
namespace Fernreach.Client.Creatures.Teams;

/// <summary>Sets a team's power and skills against what a dispatch mission asks for.</summary>
public class JxEnterGameUIRun : Component
{
    [Bound]
    public Label m_needFight = null!;

    [Bound]
    public Label m_nowFight = null!;

    [Bound]
    public List<Sprite> m_equirementObjNoSelect = [];

    [Bound]
    public List<SceneObject> m_equirementObjSelect = [];

    public static int GetAllPower(List<Card> cards) =>
        cards.Sum(card => JxCharacterDataMgr.SharedInstance.GetPetPowerNum(card));

    public void SetUIData(int sendId, List<Card> cards)
    {
        var hub = JxUIDataMgr.Instance;
        if (hub.m_JxSendInfo.Mission(sendId) is not { } mission)
            return;
        // The cast drops any fraction, so 1250.9 asks for 1250. A team with exactly the needed
        // power counts as strong enough and is shown in green.
        var (needed, power) = ((int)(mission.m_recommendPower * hub.GetSendData()), GetAllPower(cards));
        m_needFight.Text = $"{needed}";
        m_nowFight.Text = $"{(power < needed ? "[FF0000FF]" : "[00FF00FF]")}{power}[-]";

        var skills = cards
            .SelectMany(card => hub.GetSendSkillList(JxCharacterDataMgr.SpeciesOf(card), card))
            .ToHashSet();
        // Zip ends with the shortest of the three lists. An id of 0 asks for nothing and hides
        // both its icon and its tick.
        foreach (var (id, icon, tick) in mission.Requirements.Zip(m_equirementObjNoSelect, m_equirementObjSelect))
        {
            icon.Object.SetActive(id != 0);
            icon.SpriteName = hub.m_JxSendInfo.Skill(id)?.m_sendSkillIcon ?? "";
            tick.SetActive(id != 0 && skills.Contains(id));
        }
    }
}
