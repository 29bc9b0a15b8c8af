namespace Fernreach.Client.Util.Helpers;

/// <summary>The shapes of screen that the game tells apart.</summary>
public enum ScreenAspect
{
    E_16_9,
    E_4_3,
    E_3_2,
    E_16_10,
    E_19_5__9,
    E_MAX,
}
