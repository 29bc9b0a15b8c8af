namespace Fernreach.Client.Modes.Pvp;

/// <summary>The lobby of the element halls.</summary>
public partial class JxPVPRoadMuseumWindow : Component
{
    public static void Create() => Pending.Feature();

    public static JxPVPRoadMuseumWindow? GetSingleton() => Pending.Feature<JxPVPRoadMuseumWindow?>(null);
}
