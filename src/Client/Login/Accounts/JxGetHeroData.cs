namespace Fernreach.Client.Login.Accounts;

/// <summary>The state of the timed hero reward on the city screen.</summary>
public sealed class JxGetHeroData
{
    public const int NotRunning = -1;

    private static JxGetHeroData? m_self;

    /// <summary>The seconds that were left at the real time <see cref="m_getHerolastTime"/>.</summary>
    public int m_getHeroRemainTime;
    public float m_getHerolastTime;

    /// <summary>The reward step.</summary>
    public int m_id;

    public static JxGetHeroData GetInstance() => m_self ??= new();

    public void CleanGetHeroData() => (m_getHeroRemainTime, m_getHerolastTime, m_id) = (NotRunning, 0f, 0);

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().CleanGetHeroData();
}
