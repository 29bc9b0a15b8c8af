namespace Fernreach.Client.Data.Players;

/// <summary>Holds the VIP tables.</summary>
public class JxVipLocalDataMgr
{
    public static JxVipLocalDataMgr SharedInstance { get; } = new();

    public List<JxLocalVipPrivilegeData> GetVipPrivilegeList() => Pending.Feature<List<JxLocalVipPrivilegeData>>([]);
}
