namespace Fernreach.Client.Creatures.Evolution;

/// <summary>Lets the player choose a branch of an evolution.</summary>
public partial class JxUIEvoSelection : Component
{
    public static JxUIEvoSelection? Instance { get; private set; }

    public void F_OnClick(int cardId) => Pending.Feature();
}
