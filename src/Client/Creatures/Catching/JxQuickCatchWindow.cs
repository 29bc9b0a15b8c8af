namespace Fernreach.Client.Creatures.Catching;

/// <summary>Catches the creatures of a bright patch at once.</summary>
public class JxQuickCatchWindow : Component
{
    public static void Create(int grassId) => Pending.Feature();
}
