namespace Fernreach.Server.Shops;

/// <summary>The goods that are sold for money. The client asks for them at every login; so far there are none.</summary>
public sealed class Mall : Feature
{
    [Handles(ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100)]
    private MallInfoSC ListGoods() => new();
}
