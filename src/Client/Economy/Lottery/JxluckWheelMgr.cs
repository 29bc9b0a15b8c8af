/*
 * Registers with the base manager under the name JxluckWheel, and answers Init, Close and both
 * data updates with a call to Pending.Feature.
 */
namespace Fernreach.Client.Economy.Lottery;

/// <summary>Drives the wheel of luck.</summary>
public partial class JxluckWheelMgr() : JxBaseUIMgr("JxluckWheel")
{
    public override void Init() => Pending.Feature();

    public override void Close() => Pending.Feature();

    public void UpDataMesgUI() => Pending.Feature();

    public void SetWebUIData2() => Pending.Feature();
}
