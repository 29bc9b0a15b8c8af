namespace Fernreach.Client.Creatures.Icons;

/// <summary>A member of the adventure team with its health, or an empty place.</summary>
public class JxUICharacterStateSlot : JxUICharacterBaseSlot
{
    public static JxUICharacterStateSlot CreateByCardInfo(Card? card)
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUICharacterStateSlot>("UICharacterStateSlot");
        slot.ShowEmpty();
        slot.Create(card);
        slot.HideNameLabel(true);
        slot.HideLvLabel(true);
        slot.ShowHpBar(true);
        return slot;
    }
}
