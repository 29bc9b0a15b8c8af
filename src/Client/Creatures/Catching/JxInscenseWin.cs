namespace Fernreach.Client.Creatures.Catching;

/// <summary>The window of the incense lure.</summary>
public class JxInscenseWin : JxUIWindow
{
    public static void Create() => Pending.Feature();
}
