namespace Fernreach.Client.Login.Notices;

/// <summary>Shows the server's adverts one at a time.</summary>
public class JxNoticesWindow : Component
{
    public static void Create() => Pending.Feature();
}
