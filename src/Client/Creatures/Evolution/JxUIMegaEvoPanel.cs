namespace Fernreach.Client.Creatures.Evolution;

/// <summary>Unlocks and raises a mega form.</summary>
public partial class JxUIMegaEvoPanel : Component
{
    public static void Create(Card card) => Pending.Feature();
}
