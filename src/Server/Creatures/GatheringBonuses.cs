using static Fernreach.Tables.Creatures.PBCardAblityType;

namespace Fernreach.Server.Creatures;

/// <summary>
/// Raised whenever a creature's multipliers and addends are worked out afresh. Each feature that strengthens creatures
/// (stars, quality, awakening, badges) listens and adds its share, so none writes those fields itself.
/// </summary>
public sealed record GatheringBonuses(Card Card) : GameEvent
{
    private readonly Dictionary<PBCardAblityType, float> _shares = [];
    private readonly Dictionary<PBCardAblityType, int> _points = [];

    /// <summary>A copy starts with the same bonuses and goes its own way, to try out what others would add.</summary>
    private GatheringBonuses(GatheringBonuses start)
        : base(start)
    {
        (Card, MovePowerShare, BattleFactors) = (start.Card, start.MovePowerShare, [.. start.BattleFactors]);
        (_shares, _points) = (new(start._shares), new(start._points));
    }

    /// <summary>Added to the power of all moves; 0.1 is a tenth more.</summary>
    public float MovePowerShare { get; set; }

    /// <summary>Factors on the power and damage of moves, by element, which the battle applies.</summary>
    public List<FettersbattleAttributeAdd> BattleFactors { get; } = [];

    /// <summary>Shares add up; 0.1 is a tenth more.</summary>
    public void AddShare(PBCardAblityType stat, float share) => _shares[stat] = _shares.GetValueOrDefault(stat) + share;

    public void AddPoints(PBCardAblityType stat, int points) =>
        _points[stat] = _points.GetValueOrDefault(stat) + points;

    internal void WriteToCard()
    {
        (Card.hpMaxAdd, Card.hpAddValue) = Of(E_HP);
        (Card.physicalDamageAdd, Card.physicalDamageAddValue) = Of(E_PHYDMG);
        (Card.physicalDefenceAdd, Card.physicalDefenceAddValue) = Of(E_PHYDEF);
        (Card.specialDamageAdd, Card.specialDamageAddValue) = Of(E_SPECIAL_DMG);
        (Card.specialDefenceAdd, Card.specialDefenceAddValue) = Of(E_SPECIAL_DEF);
        (Card.speedAdd, Card.speedAddValue) = Of(E_SPEED);
        Card.skillStrengthAdd = 1 + MovePowerShare;
        Card.fettersbattleAttributeAdd.Clear();
        Card.fettersbattleAttributeAdd.AddRange(BattleFactors);
    }

    private (float Multiplier, int Addend) Of(PBCardAblityType stat) =>
        (1 + _shares.GetValueOrDefault(stat), _points.GetValueOrDefault(stat));
}
