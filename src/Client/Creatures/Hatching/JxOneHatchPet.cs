/*
 * Wraps a creature slot for reuse: Create builds the cell, ties the click to the given callback
 * and fills it, and Refresh can swap the creature later. A null card shows the empty mark; a null
 * callback makes clicks do nothing.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>A creature's icon, or the mark of an empty place.</summary>
public sealed class JxOneHatchPet : Component
{
    [Bound]
    private JxUICharacterBaseSlot m_BaseSlot = null!;

    [Bound]
    private SceneObject NullTag = null!;

    public static JxOneHatchPet Create(SceneObject parent, Card? card, Callback? callback)
    {
        var cell = ResourceMgr.CreateUiPrefab<JxOneHatchPet>("PetHatch/JxOneHatchPet", parent);
        cell.m_BaseSlot.SetClickCallback(_ => callback?.Invoke());
        cell.Refresh(card);
        return cell;
    }

    public void Refresh(Card? card)
    {
        m_BaseSlot.ShowBare(card);
        NullTag.SetActive(card == null);
    }
}
