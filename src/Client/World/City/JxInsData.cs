namespace Fernreach.Client.World.City;

/// <summary>Holds news of a burning incense until the city screen is built.</summary>
public sealed class JxInsData
{
    private static JxInsData? m_self;

    public static JxInsData GetInstance() => m_self ??= new();

    public IncenseInfoSC? InsInfo { get; set; }

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().InsInfo = null;
}
