namespace Fernreach.Client.Modes.Pvp;

/// <summary>The grades and opening times of the real-time ladders.</summary>
public partial class JxRealPvpDataMgr
{
    private static JxRealPvpDataMgr? m_self;

    public List<JxLocalRealPvpDataInfo> m_localDataList = [];
    public List<JxLocalTeamPvpDataInfo> m_localTeamPvpDataList = [];
    public List<JxLocalRealPvpConfigInfo> m_localConfigList = [];
    public List<JxLocalRealPvpConfigInfo> m_localFairConfigList = [];
    public List<JxLocalRealPvpConfigInfo> m_localStandardConfigList = [];
    public List<JxLocalRoyalBattleSys> m_localRoyalConfigList = [];
    public List<JxLocalRoyalBattleSys> m_localRoyalSDConfigList = [];

    public static JxRealPvpDataMgr SharedInstance => m_self ??= new();

    public void SetLocalDataInfos(List<JxLocalRealPvpDataInfo> list) => m_localDataList = list;

    public void SetLocalTeamPvpData(List<JxLocalTeamPvpDataInfo> list) => m_localTeamPvpDataList = list;

    public void SetLocalConfigInfo(List<JxLocalRealPvpConfigInfo> list) => m_localConfigList = list;

    public void SetLocalFairConfigInfo(List<JxLocalRealPvpConfigInfo> list) => m_localFairConfigList = list;

    public void SetLocalStandardConfigInfo(List<JxLocalRealPvpConfigInfo> list) => m_localStandardConfigList = list;

    public void SetLocalRoyalConfigInfo(List<JxLocalRoyalBattleSys> list) => m_localRoyalConfigList = list;

    public void SetLocalRoyalSDConfigInfo(List<JxLocalRoyalBattleSys> list) => m_localRoyalSDConfigList = list;

    public void UpdateInfos(PVPBattleSC ladder) => Pending.Feature();

    public void UpdateStandardInfos(StandardBattleSC ladder) => Pending.Feature();

    public static float GetRoyalPvpRotateY(float selfRotationY, float targetRotationY) =>
        Pending.Feature(selfRotationY);

    public static float GetTeamPvpEffRotate(int selfPos, int targetPos, float defaultRotationY) =>
        Pending.Feature(defaultRotationY);
}
