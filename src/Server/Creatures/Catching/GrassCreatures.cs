namespace Fernreach.Server.Creatures.Catching;

public sealed class GrassCreaturesState() : SavedState("grasscreatures")
{
    /// <summary>When those who are out now make way for others.</summary>
    public DateTimeOffset Until { get; set; }
    public int LastId { get; set; }

    /// <summary>Who is out, for each area that the player has seen since the last change.</summary>
    public Dictionary<int, List<GrassCard>> Areas { get; set; } = [];
}

/// <summary>The creatures that wander in plain sight in open grass. Each player has their own.</summary>
public sealed class GrassCreatures : Feature<GrassCreaturesState>
{
    private const int PerPatch = 3;
    private const int LeastNotableRarity = 4;
    private const int Plain = 0,
        Rare = 1,
        Shining = 2;

    private static readonly TimeSpan Stay = TimeSpan.FromMinutes(3);

    private int AreaId => Get<Whereabouts>().AreaId;

    /// <summary>Those of the player's area.</summary>
    public List<GrassCard> Here
    {
        get
        {
            if (Now >= State.Until)
                (State.Until, State.Areas) = (Now + Stay, []);
            return State.Areas.TryGetValue(AreaId, out var cards) ? cards : State.Areas[AreaId] = [.. Populate()];
        }
    }

    /// <summary>Takes a creature out of the grass, to be fought.</summary>
    public GrassCard Take(int grassId, int cardId)
    {
        var card = Here.Find(card => card.id == cardId && card.grassId == grassId)
            ?? throw new Refusal("It has run off.");
        Here.Remove(card);
        // Whoever has met them all would walk about in empty grass for minutes.
        if (Here.Exists(other => other.grassId == grassId))
            Send();
        else
            Renew(grassId);
        return card;
    }

    /// <summary>Takes all out of a patch, unless they have changed since the player was last shown them.</summary>
    public List<GrassCard> TakeAll(int grassId)
    {
        Require(
            Now < State.Until && State.Areas.ContainsKey(AreaId) && !Player.Awaits(ProtocolId.E_GrassCardInfo_2018),
            "Other creatures have just come out. Have another look."
        );
        var taken = Here.FindAll(card => card.grassId == grassId);
        Here.RemoveAll(taken.Contains);
        Send();
        return taken;
    }

    /// <summary>Has others come out in one patch.</summary>
    public void Renew(int grassId)
    {
        Here.RemoveAll(card => card.grassId == grassId);
        Here.AddRange(Populate().Where(card => card.grassId == grassId));
        Send();
    }

    [Listens]
    private void Show(SceneSent _) => Send();

    [Listens]
    private void Change(TimePassed _)
    {
        if (State.Until != default && Now >= State.Until)
            Send();
    }

    private void Send()
    {
        var message = new GrassCardInfoSC();
        message.grassCards.AddRange(Here);
        message.grassCards.ForEach(card => card.aliveTime = (int)Math.Ceiling((State.Until - Now).TotalSeconds));
        Push(ProtocolId.E_GrassCardInfo_2018, message);
    }

    private IEnumerable<GrassCard> Populate() =>
        from patch in Tables.Scene.m_GrassInfoList
        where patch.m_obvious && patch.m_belongCheckPoint == AreaId
        from place in Enumerable.Range(0, PerPatch)
        let enemy = Tables.Enemy(Get<Wildlife>().Draw(patch) ?? 0)
        where enemy != null
        let species = Get<Roster>().Species(enemy.m_petId)
        select new GrassCard
        {
            id = ++State.LastId,
            grassId = patch.m_grassId,
            enemyId = enemy.m_id,
            cardId = enemy.m_petId,
            effects =
                species.m_isFlash == 1 ? Shining
                : species.m_rare >= LeastNotableRarity ? Rare
                : Plain,
        };
}
