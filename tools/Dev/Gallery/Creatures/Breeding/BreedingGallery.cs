using static Fernreach.Harness.BreedingSteps;

namespace Fernreach.Dev.Gallery.Creatures.Breeding;

public static class BreedingGallery
{
    [Shown]
    public static void NoParents(Game game) => game.Click("Breeding");

    [Shown]
    public static void Chooser(Game game) => game.Click("Breeding").Click("Father/AddPet");

    [Shown]
    public static void Preview(Game game) =>
        game.Edit(player =>
            {
                player.EmptyStorage();
                player.Parent(BreedingIds.Wildcard, 0, talent: 6);
                player
                    .Parent(Dormo, Female, talent: 24)
                    .equipments.Add(new() { itemId = BreedingIds.FirstCharm, pos = 1 });
            })
            .Restart()
            .Click("Breeding")
            .ChooseParents();

    /// <summary>Nobody is left for a mission, from which they could be back.</summary>
    [Shown(Seconds = 7, OwnDeeds = ["FightButton/RedPoint"])]
    public static void Laid(Game game)
    {
        Preview(game);
        game.Click("HatchBtn").Click("Confirm");
    }

    [Shown]
    public static void NoEggs(Game game) => game.OpenIncubator();

    /// <summary>They are laid when it opens, and some get ready while it waits.</summary>
    [Shown(OwnDeeds = ["HatchComputerPanel/Time", "/RedDot"])]
    public static void Eggs(Game game) =>
        game.Edit(player => Array.ForEach([Tuftle, Dormo, 170100004, 170100040], player.LayEgg))
            .Skip(TimeSpan.FromMinutes(11))
            .Restart()
            .OpenIncubator();

    [Shown]
    public static void EggSex(Game game) => game.Edit(player => player.LayEgg()).OpenIncubator().Click("SelectSex");

    [Shown]
    public static void EggName(Game game) => game.Edit(player => player.LayEgg()).OpenIncubator().Click("Modify");

    [Shown]
    public static void Pairings() => JxCharacterWindow.Create();
}
