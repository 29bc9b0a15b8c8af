namespace Fernreach.Dev.Gallery.Roster;

/// <summary>The creature window, the storage, and the windows that open from them.</summary>
public static class RosterGallery
{
    [Shown]
    public static void Team() => JxCharacterWindow.Create();

    [Shown]
    public static void Talents(Game game) => game.Run(Team).Click("Talents");

    [Shown]
    public static void Rename(Game game) => game.Run(Team).Click("Rename");

    [Shown]
    public static void Potions(Game game) => game.Run(JxCharacterWindow.CreateForEatExp).Click("slot100800002");
}
