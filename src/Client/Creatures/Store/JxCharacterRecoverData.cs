namespace Fernreach.Client.Creatures.Store;

/// <summary>How many recoveries and gold purchases the player has used, as the server last reported.</summary>
public class JxCharacterRecoverData : Singleton<JxCharacterRecoverData>
{
    public int m_useRecoverTimes;
    public int m_useBuyGoldTimes;

    public void SetUseReciverTimes(CardDataSC data) =>
        (m_useRecoverTimes, m_useBuyGoldTimes) = (data.resumeTimes, data.boughtGoldTimes);

    public void ClearRecoverData() => m_useRecoverTimes = m_useBuyGoldTimes = 0;

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().ClearRecoverData();
}
