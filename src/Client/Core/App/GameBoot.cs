namespace Fernreach.Client.Core.App;

/// <summary>The one way into the client, for the desktop and for tests alike.</summary>
public static class GameBoot
{
    /// <summary>Connects the client to its platform and loads the first scene. The data folder must be set.</summary>
    public static void Start(string serverUrl) => Pending.Feature();
}
