namespace Fernreach.Client.Economy.Shops;

/// <summary>The goods of the crystal mall.</summary>
public partial class JxCrystalMallDataMgr
{
    public static JxCrystalMallDataMgr SharedInstance { get; } = new();

    public void SetAllInfo(MallInfoSC mall) => Pending.Feature();
}
