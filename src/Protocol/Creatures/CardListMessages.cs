namespace Fernreach.Protocol.Creatures;

/// <summary>
/// Creatures that are new or have changed; after login, all of them (1401, 251108). It never removes one.
/// </summary>
[ProtoContract]
public sealed class GetCardsSC : Extensible
{
    [ProtoMember(1)]
    public List<Card> cards { get; } = [];

    /// <summary>The creatures have just been obtained and are to be presented.</summary>
    [ProtoMember(2)]
    public bool isAdd { get; set; }
}

/// <summary>How often the limited recovery and gold purchase have been used (1400).</summary>
[ProtoContract]
public sealed class CardDataSC : Extensible
{
    [ProtoMember(1)]
    public int resumeTimes { get; set; }

    [ProtoMember(2)]
    public int boughtGoldTimes { get; set; }
}
