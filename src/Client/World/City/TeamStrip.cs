namespace Fernreach.Client.World.City;

/// <summary>The team under the portrait, with its health.</summary>
public sealed class TeamStrip : Component
{
    private const int TeamSize = 6;

    private readonly List<JxUICharacterStateSlot> _slots = [];

    [Bound]
    private Grid m_slots = null!;

    protected override void OnCreate()
    {
        for (int place = 0; place < TeamSize; place++)
        {
            var slot = JxUICharacterStateSlot.CreateByCardInfo(null);
            slot.Object.AttachTo(m_slots.Object).Name = $"slot_00{place}";
            _slots.Add(slot);
        }
        m_slots.Arrange();
        this.DrawFromStores(Draw);
    }

    private void Draw()
    {
        var team = JxTeamsData.SharedInstance.GetPveTeamCardList();
        foreach (var (place, slot) in _slots.Index())
        {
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
