/*
 * Rebuilds a grid with one slot for each local species, when the panel starts and again whenever
 * Show is called.
 */
namespace Fernreach.Client.Creatures.Icons;

/// <summary>A grid of every species.</summary>
public class JxUICharacterMercenaryPanel : Component
{
    [Bound]
    public Grid m_gridCS = null!;

    public void Show()
    {
        m_gridCS.Object.DestroyChildren();
        foreach (var (index, species) in JxCharacterDataMgr.SharedInstance.GetLocalCharacterList().Index())
        {
            var slot = ResourceMgr.CreateUiPrefab<JxUICharacterMercenarySlot>(
                "UICharacterMercenarySlot",
                m_gridCS.Object
            );
            slot.Object.Name = $"slot{index:d2}";
            slot.m_slotIndex = index;
            // The card carries nothing but a species id, so its level means nothing and the label
            // is hidden below.
            slot.Create(new Card { cardId = species.m_id });
            slot.HideLvLabel(true);
        }
        m_gridCS.Arrange();
    }

    protected override void OnStart() => Show();
}
