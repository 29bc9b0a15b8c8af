namespace Fernreach.Protocol.Pve;

/// <summary>The state of the hunting ground. The client uses none of the hunting-ground messages.</summary>
[ProtoContract]
public sealed class HuntingSC : Extensible
{
    [ProtoMember(1)]
    public RankingsOneTypeListInfo? rankInfos { get; set; }

    [ProtoMember(2)]
    public Formation? formation { get; set; }

    [ProtoMember(3)]
    public List<Card> cards { get; } = [];

    [ProtoMember(4)]
    public int itemNum { get; set; }

    [ProtoMember(5)]
    public int theScore { get; set; }

    [ProtoMember(6)]
    public int totalScore { get; set; }

    [ProtoMember(7)]
    public bool isNeedTicketIn { get; set; }
}

/// <summary>The player's team, score and props in the hunting ground.</summary>
[ProtoContract]
public sealed class SafariDataSC : Extensible
{
    [ProtoMember(1)]
    public Formation? formation { get; set; }

    [ProtoMember(2)]
    public List<Card> cards { get; } = [];

    [ProtoMember(3)]
    public int theScore { get; set; }

    [ProtoMember(4)]
    public int totalScore { get; set; }

    [ProtoMember(5)]
    public List<SafariPropData> props { get; } = [];
}

/// <summary>A prop held in the hunting ground.</summary>
[ProtoContract]
public sealed class SafariPropData : Extensible
{
    [ProtoMember(1)]
    public int itemId { get; set; }

    [ProtoMember(2)]
    public int itemNum { get; set; }

    [ProtoMember(3)]
    public int leaveTime { get; set; }
}

/// <summary>Buys tickets.</summary>
[ProtoContract]
public sealed class SafariBuyTicketCS : Extensible
{
    [ProtoMember(1)]
    public int itemId { get; set; }

    [ProtoMember(2)]
    public int itemNum { get; set; }
}

/// <summary>What the player is handed on entering.</summary>
[ProtoContract]
public sealed class EnterSafariSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];
}

/// <summary>The player has left.</summary>
[ProtoContract]
public sealed class ExitHuntingSC : Extensible
{
    [ProtoMember(1)]
    public int exit { get; set; }
}

/// <summary>Sets the hunting team.</summary>
[ProtoContract]
public sealed class UpdateSafariFormationCS : Extensible
{
    [ProtoMember(1)]
    public Formation? formation { get; set; }
}

/// <summary>The hunting team now in force.</summary>
[ProtoContract]
public sealed class UpdateSafariFormationSC : Extensible
{
    [ProtoMember(1)]
    public Formation? formation { get; set; }
}

/// <summary>Reports a battle.</summary>
[ProtoContract]
public sealed class EndHuntingBattleCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool isWin { get; set; }

    [ProtoMember(2)]
    public List<Card> myPetState { get; } = [];

    [ProtoMember(3)]
    public Formation? formation { get; set; }

    [ProtoMember(4)]
    public List<Card> enemyPetState { get; } = [];

    [ProtoMember(5)]
    public List<UsedItem> usedItem { get; } = [];
}

/// <summary>What the battle earned.</summary>
[ProtoContract]
public sealed class EndHuntingBattleSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool isWin { get; set; }

    [ProtoMember(2)]
    public int score { get; set; }

    [ProtoMember(3)]
    public List<ItemMsg> reward { get; } = [];
}

/// <summary>The shop of the hunting ground.</summary>
[ProtoContract]
public sealed class HuntingShopSC : Extensible
{
    [ProtoMember(1)]
    public List<ShopItem> itmes { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int refreshTimes { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int remainingTime { get; set; }
}

/// <summary>Buys an offer of that shop.</summary>
[ProtoContract]
public sealed class HuntingShopBuyCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Uses a prop.</summary>
[ProtoContract]
public sealed class HuntingUseItemCS : Extensible
{
    [ProtoMember(1)]
    public int itemId { get; set; }
}

/// <summary>The prop after use.</summary>
[ProtoContract]
public sealed class HuntingUseItemSC : Extensible
{
    [ProtoMember(1)]
    public SafariPropData? useItem { get; set; }
}
