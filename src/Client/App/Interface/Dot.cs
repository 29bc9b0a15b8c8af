namespace Fernreach.Client.App.Interface;

/// <summary>The reasons for a red dot. <see cref="DotTable"/> says when each is lit.</summary>
public enum Dot
{
    Tasks,
    Missions,
    Events,
    Perks,
    Rebates,
    FreeDraw,
    Collection,
    Friends,
    Creatures,

    // These belong to one creature.
    NewMove,
    Evolution,
    ApexForm,
    LegendPrize,
}
