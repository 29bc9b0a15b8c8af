namespace Fernreach.Client.Creatures.Store;

/// <summary>The potency talents of the player's creatures.</summary>
public class JxPetPotencyPropertyMgr
{
    public static JxPetPotencyPropertyMgr GetInstance() => Pending.Feature(new JxPetPotencyPropertyMgr());
}
