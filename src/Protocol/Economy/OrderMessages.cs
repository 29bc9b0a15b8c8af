namespace Fernreach.Protocol.Economy;

/// <summary>Opens an order for goods of the mall (1801).</summary>
[ProtoContract]
public sealed class CreateOrderCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int goodsId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string ext { get; set; } = "";
}

/// <summary>The opened order (1801).</summary>
[ProtoContract]
public sealed class CreateOrderSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long orderId { get; set; }

    /// <summary>Handed to the platform's payment as it is.</summary>
    [ProtoMember(2), DefaultValue("")]
    public string ext { get; set; } = "";
}

/// <summary>Asks the server to verify a payment with the platform (1803).</summary>
[ProtoContract]
public sealed class VerifyOrderCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long orderId { get; set; }

    /// <summary>The authorisation that the platform gave.</summary>
    [ProtoMember(2), DefaultValue("")]
    public string ext { get; set; } = "";
}

/// <summary>An order has been paid (1804).</summary>
[ProtoContract]
public sealed class OrderFinishSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long orderId { get; set; }

    [ProtoMember(2)]
    public int goodsId { get; set; }

    [ProtoMember(3)]
    public float price { get; set; }

    [ProtoMember(4)]
    public float amount { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string platform { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string pType { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string ext { get; set; } = "";
}

/// <summary>A recharge has been credited, and the VIP standing after it (7101).</summary>
[ProtoContract]
public sealed class PrepaidSC : Extensible
{
    /// <summary>Only announced: the wallet changes through an item update.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int crystal { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int vipLv { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public float vipRate { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int vipNeedCrystal { get; set; }
}

/// <summary>Asks for a recharge. The client does not send it.</summary>
[ProtoContract]
public sealed class PrepaidCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int goodsId { get; set; }

    [ProtoMember(2)]
    public int index { get; set; }
}

/// <summary>A charge as a payment service reports it. The client does not send it.</summary>
[ProtoContract]
public sealed class ChargeCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long cpOrderId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int goodsId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public float goodsPrice { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public float amount { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int accountId { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string platform { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string goodsIdExt { get; set; } = "";

    [ProtoMember(8), DefaultValue("")]
    public string pType { get; set; } = "";

    [ProtoMember(9), DefaultValue("")]
    public string serverExt { get; set; } = "";

    [ProtoMember(10), DefaultValue("")]
    public string clientExt { get; set; } = "";
}

/// <summary>Answers <c>ChargeCS</c>.</summary>
[ProtoContract]
public sealed class ChargeSC : Extensible
{
    [ProtoMember(1)]
    public int num { get; set; }

    [ProtoMember(2)]
    public int before { get; set; }

    [ProtoMember(3)]
    public int now { get; set; }

    [ProtoMember(4)]
    public int time { get; set; }
}

/// <summary>The receipt of a store purchase. The client does not send it.</summary>
[ProtoContract]
public sealed class AppStorePurchaseCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? receiptData { get; set; }
}

/// <summary>Buys gold for crystal. The client does not send it.</summary>
[ProtoContract]
public sealed class BuyMoneyCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int goodsId { get; set; }
}

/// <summary>Answers <c>BuyMoneyCS</c>.</summary>
[ProtoContract]
public sealed class BuyMoneySC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int money { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int crystal { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int nowMoney { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int nowCrystal { get; set; }
}
