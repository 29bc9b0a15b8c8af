namespace Fernreach.Dev.Gallery.Battle;

public static class ArenaGallery
{
    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Meadow(Game game) => game.FightWild();

    [Shown]
    public static void Trainer(Game game) => game.FightTrainer();
}
