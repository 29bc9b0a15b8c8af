namespace Fernreach.Client.Economy.Lottery;

/// <summary>Drives the temple where creatures are summoned.</summary>
public partial class JxLightTempleMgr() : JxBaseUIMgr("JxLightTemple")
{
    public override void Init() => Pending.Feature();

    public override void Close() => Pending.Feature();

    public void CloseUI() => Pending.Feature();

    public bool m_isEggIntegral;

    public bool m_isEggIntegralPet;
}
