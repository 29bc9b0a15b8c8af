namespace Fernreach.Client.Quests.Tutorials;

/// <summary>The input that completes a tutorial step.</summary>
public enum OperationType
{
    E_NONE,
    E_ON_CLICK,
    E_ON_DOUBLE_CLICK,
    E_ON_PRESS,
    E_MAX,
}

/// <summary>What sets a tutorial off.</summary>
public enum TutorialTrigger
{
    ById,
    City,
    BattleEnd,
    BattleStart,
}

/// <summary>Where a tutorial step takes place.</summary>
public enum TutorialScene
{
    Anywhere,
    City,
    WorldMap,
    Arena,
    TeamDungeonPage,
    TeamPvpPage,
    MuseumPage,

    /// <summary>The creature window, on a member of the team whose level can rise.</summary>
    CreatureToRaise,

    /// <summary>The temple, which the step itself opens.</summary>
    Temple,

    /// <summary>The creature window, on the member of the team that can evolve soonest.</summary>
    CreatureToEvolve,

    /// <summary>Anywhere, once a creature needs healing.</summary>
    CreatureToHeal,

    /// <summary>The creature window, on a member of the team that has thought of a new move.</summary>
    CreatureToTeach,
}
