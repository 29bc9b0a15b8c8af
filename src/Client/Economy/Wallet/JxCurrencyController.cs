namespace Fernreach.Client.Economy.Wallet;

/// <summary>The currency bar.</summary>
public partial class JxCurrencyController : Component
{
    public static ActionPowerCntx m_actionPowerCntx = new();
}
