/*
 * Reads the words of a move's source into traits and statuses, and answers questions about the
 * move from them. The constructor tries each word as a status, then as a trait, and reports what
 * fits neither. Properties such as AimsAtFoe and Targets are worked out at each call from those
 * results, the class and the accuracy.
 */
using System.Globalization;

namespace Fernreach.Content.Moves;

/// <summary>A move's source with its words read.</summary>
internal sealed class MovePlan
{
    /// <summary>
    /// The keys are also trait names that TryAddTrait accepts. 'hits' and 'strikes' share a mode,
    /// but ModeArguments passes on only the numbers of 'hits'.
    /// </summary>
    private static readonly Dictionary<string, MoveMode> Modes = new()
    {
        ["contact"] = MoveMode.E_MEELEE_ATK,
        ["sound"] = MoveMode.E_SOUND,
        ["keen"] = MoveMode.E_EASY_HIT_HEART,
        ["knockout"] = MoveMode.E_ONE_HIT_KILL,
        ["fixed"] = MoveMode.E_STATIC_DMG_ATK,
        ["hits"] = MoveMode.E_COMBO_ATK,
        ["strikes"] = MoveMode.E_COMBO_ATK,
        ["recoil"] = MoveMode.E_THORNS,
        ["drain"] = MoveMode.E_ABSORB,
        ["eject"] = MoveMode.E_FORCE_ESCAPE,
    };

    /// <summary>Whom a move reaches when more than two creatures fight.</summary>
    private static readonly Dictionary<string, MoveReach> Reaches = new()
    {
        ["user"] = MoveReach.User,
        ["all"] = MoveReach.AllOpponents,
        ["side"] = MoveReach.OwnSide,
        ["field"] = MoveReach.Everyone,
        ["anyone"] = MoveReach.Anyone,
    };

    /// <summary>
    /// These traits have no mode or reach of their own, and are listed so that TryAddTrait accepts
    /// them.
    /// </summary>
    private static readonly string[] OtherTraits =
    [
        "foe",
        "heal",
        "priority",
        "level",
        "tail",
        "lob",
        "surge",
        "untold",
        "weathered",
    ];

    private readonly Dictionary<string, float[]> _traits = [];

    public MovePlan(MoveSource source, IReadOnlyList<StatusSource> statuses, Action<string> report)
    {
        Source = source;
        foreach (var word in source.Does.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // The status reading comes first, so a word that fits both is a status.
            if (StatusUse.Parse(word, statuses) is { } use)
                Statuses.Add(use);
            else if (!TryAddTrait(word))
                report($"'{word}' is neither a trait nor a status");
        }
        // This waits until the words are all read, since 'foe' may come last. A status move with
        // no accuracy and no 'foe' turns its statuses on its user.
        if (!AimsAtFoe)
            Statuses = Statuses.ConvertAll(use => use with { OnUser = true });
    }

    public MoveSource Source { get; }
    public List<StatusUse> Statuses { get; } = [];

    public bool IsDamaging => Source.Class != ClassType.E_STATUS;
    public bool AimsAtFoe => IsDamaging || Source.Accuracy > 0 || Has("foe");

    /// <summary>Whatever can miss, be blocked or be bounced back travels as a projectile.</summary>
    public bool HasProjectile => AimsAtFoe && (IsDamaging || Source.Accuracy > 0 || Statuses.Count > 0);

    public bool TakesTwoTurns => Statuses.Exists(use => use.Status.Mode == MoveMode.E_FOCUS_ENERGY_ATK);

    /// <summary>
    /// The cast to a nullable makes 'no match' null; the enum's plain default would look like a
    /// real reach and hide the need for the fallback.
    /// </summary>
    public MoveReach Targets =>
        Reaches.Where(reach => Has(reach.Key)).Select(reach => (MoveReach?)reach.Value).FirstOrDefault()
        ?? (AimsAtFoe ? MoveReach.OneOpponent : MoveReach.User);

    /// <summary>What an attack costs or earns its user comes after the blow, so that it does not change the blow.</summary>
    private bool SettlesAfterHit =>
        IsDamaging
        && !TakesTwoTurns
        && Statuses.Exists(use => use.OnUser && (use.Status.IsStat || use.Status.Kind == BuffType.Stiff));

    public bool Has(string trait) => _traits.ContainsKey(trait);

    /// <summary>The numbers written after a trait, as in "hits=2/5".</summary>
    public float[] Values(string trait) => _traits.GetValueOrDefault(trait, []);

    /// <summary>
    /// E_NORMAL marks nothing to add and is filtered out. A damaging move of accuracy 0 gains
    /// E_MUST_HIT.
    /// </summary>
    public IEnumerable<MoveMode> AllModes() =>
        _traits
            .Keys.Select(trait => Modes.GetValueOrDefault(trait))
            .Concat(Statuses.Select(use => use.Status.Mode))
            .Append(IsDamaging && Source.Accuracy == 0 ? MoveMode.E_MUST_HIT : MoveMode.E_NORMAL)
            .Append(SettlesAfterHit ? MoveMode.E_STAY_STRAIT : MoveMode.E_NORMAL)
            .Where(mode => mode != MoveMode.E_NORMAL)
            .Distinct();

    /// <summary>Recoil that is a share of the user's own HP is read from the second place.</summary>
    public float[] ModeArguments() =>
        Values("recoil") is [var share] ? [0, share] : [.. Values("fixed"), .. Values("hits")];

    private bool TryAddTrait(string word)
    {
        var parts = word.Split('=', '/');
        if (!Modes.ContainsKey(parts[0]) && !Reaches.ContainsKey(parts[0]) && !OtherTraits.Contains(parts[0]))
            return false;
        // 'hits=2/5' gives the values 2 and 5, and 'keen' an empty array that Has still finds.
        var values = new float[parts.Length - 1];
        for (var i = 0; i < values.Length; i++)
        {
            if (!float.TryParse(parts[i + 1], CultureInfo.InvariantCulture, out values[i]))
                return false;
        }
        // A trait given twice fails here, so the constructor reports it and the first values stay.
        return _traits.TryAdd(parts[0], values);
    }
}
