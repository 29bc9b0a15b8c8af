namespace Fernreach.Client.Util.Helpers;

public static partial class JxUtils
{
    /// <summary>The shape of the window, as the application last saw it.</summary>
    public static ScreenAspect m_staScreenAspect = ScreenAspect.E_16_9;

    /// <summary>How much wider 16:9 is than the screen.</summary>
    [Unused]
    public static float GetScreenAspect() =>
        m_staScreenAspect switch
        {
            ScreenAspect.E_4_3 => 1.3333333f,
            ScreenAspect.E_3_2 => 1.1851851f,
            ScreenAspect.E_16_10 => 1.1111112f,
            _ => 1f,
        };
}
