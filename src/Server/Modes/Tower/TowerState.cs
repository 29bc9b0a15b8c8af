namespace Fernreach.Server.Modes.Tower;

public sealed class TowerState() : SavedState("tower")
{
    /// <summary>The floors of this climb from the bottom up; empty until the player first looks.</summary>
    public List<TowerFloor> Floors { get; set; } = [];
    public int Passed { get; set; }
    public int ResetsToday { get; set; }

    /// <summary>What the climb has taken out of the creatures that have fought in it.</summary>
    public Dictionary<long, TowerWear> Wear { get; set; } = [];

    /// <summary>The creatures in the battle that the client is playing; empty while there is none.</summary>
    public List<long> Fighters { get; set; } = [];
}

public sealed class TowerFloor
{
    public ChampionTarget Defender { get; set; } = new();
    public int TideId { get; set; }
    public bool IsTideWon { get; set; }
    public bool IsChestTaken { get; set; }
}

/// <summary>The HP and PP that a creature has left.</summary>
public sealed record TowerWear(int Hp, int SpecialPp, Dictionary<int, int> Pp)
{
    /// <summary>The creature's full health at that time; 0 where it was not noted.</summary>
    public int FullHp { get; init; }

    public static TowerWear Of(Card card) =>
        new(
            card.hp,
            card.zSkillPP,
            card.skills.DistinctBy(move => move.skillId).ToDictionary(move => move.skillId, move => move.pp)
        );

    /// <summary>Wear only ever takes away. What full health has gained since, whoever still stands has gained too.</summary>
    public void ApplyTo(Card card)
    {
        int gain = Hp > 0 && FullHp > 0 ? Math.Max(card.hp - FullHp, 0) : 0;
        card.hp = Math.Clamp(Hp + gain, 0, card.hp);
        card.zSkillPP = Math.Clamp(SpecialPp, 0, Math.Max(card.zSkillPP, 0));
        foreach (var move in card.skills)
            move.pp = Math.Clamp(Pp.GetValueOrDefault(move.skillId, move.pp), 0, move.pp);
    }
}
