/*
 * Makes six empty slots once, when the component is created, and from then on only refills them
 * from the PvE team list. The slots come first because the redraw walks the slot list and would
 * have nothing to fill without them.
 */
namespace Fernreach.Client.World.City;

/// <summary>The team under the portrait, with its health.</summary>
public sealed class TeamStrip : Component
{
    private const int TeamSize = 6;

    private readonly List<JxUICharacterStateSlot> m_pveCardSlotList = [];

    [Bound]
    private Grid m_slots = null!;

    protected override void OnCreate()
    {
        InitPveCardBallList();
        this.DrawFromStores(UpdatePveCardState);
    }

    private void InitPveCardBallList()
    {
        for (int place = 0; place < TeamSize; place++)
        {
            var slot = JxUICharacterStateSlot.CreateByCardInfo(null);
            slot.Object.AttachTo(m_slots.Object).Name = $"slot_00{place}";
            m_pveCardSlotList.Add(slot);
        }
        m_slots.Arrange();
    }

    private void UpdatePveCardState()
    {
        var team = JxTeamsData.SharedInstance.GetPveTeamCardList();
        foreach (var (place, slot) in m_pveCardSlotList.Index())
        {
            // With a team of four, places 0 to 3 show cards and 4 and 5 are emptied; cards past
            // the sixth have no slot.
            if (place >= team.Count)
            {
                slot.ShowEmpty();
                continue;
            }
            slot.Create(team[place]);
            slot.ShowHpBar(true);
            slot.HideNameLabel(true);
            slot.HideLvLabel(true);
        }
    }
}
