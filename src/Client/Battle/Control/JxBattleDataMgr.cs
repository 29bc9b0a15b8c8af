namespace Fernreach.Client.Battle.Control;

/// <summary>The state of the current battle.</summary>
public partial class JxBattleDataMgr
{
    public static JxBattleDataMgr SharedInstance { get; } = new();

    public static void Release() => Pending.Feature();

    public void SetRewardList(List<ItemMsg> reward) => Pending.Feature();
}
