namespace Fernreach.Client.Creatures.Details;

/// <summary>The window of the player's creatures.</summary>
public partial class JxCharacterWindow : Component
{
    public static JxCharacterWindow? GetInstance() => Pending.Feature<JxCharacterWindow?>(null);

    public static void Create(long serId) => Pending.Feature();

    public static void CreateForComputer() => Pending.Feature();

    public void F_Update() => Pending.Feature();
}
