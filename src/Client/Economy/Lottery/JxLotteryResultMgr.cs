namespace Fernreach.Client.Economy.Lottery;

/// <summary>Drives the window that shows the result of a summons.</summary>
public partial class JxLotteryResultMgr() : JxBaseUIMgr("JxLotteryResult")
{
    public override void Init() => Pending.Feature();

    public override void Close() => Pending.Feature();

    public void CloseUI() => Pending.Feature();
}
