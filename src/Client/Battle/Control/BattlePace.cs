namespace Fernreach.Client.Battle.Control;

/// <summary>
/// Keeps what happens in a battle in one order at any frame rate. Projectiles hit in the order of their launch, and a
/// status takes effect only on the frame after it was given, so whatever follows a change waits for a quiet frame.
/// </summary>
public static class BattlePace
{
    private static readonly List<JxBullet> s_inFlight = [];
    private static int s_lastStir;

    /// <summary>Every projectile has hit, and all that came of it has taken effect.</summary>
    public static bool IsCalm => s_inFlight.Count == 0 && IsQuiet;

    private static bool IsQuiet => Clock.FrameCount - s_lastStir is not (0 or 1);

    /// <summary>Notes a change whose consequences may take until the next frame.</summary>
    public static void Stir() => s_lastStir = Clock.FrameCount;

    public static void Launch(JxBullet bullet)
    {
        s_inFlight.Add(bullet);
        Stir();
    }

    public static bool IsNextToLand(JxBullet bullet) => s_inFlight.IndexOf(bullet) <= 0 && IsQuiet;

    public static void Land(JxBullet bullet)
    {
        if (s_inFlight.Remove(bullet))
            Stir();
    }
}
