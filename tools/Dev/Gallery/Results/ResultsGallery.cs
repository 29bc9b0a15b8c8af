/*
 * Battle entries fight to the end in the client and show what follows. The others create their
 * window directly, most of them for Lead, so they need no battle.
 */
namespace Fernreach.Dev.Gallery.Results;

/// <summary>What follows a battle, and the windows that present a creature.</summary>
public static class ResultsGallery
{
    /// <summary>
    /// The first creature of the team, read anew at each use. It exists only in the client, so
    /// Talents reads it inside Run, and an empty team makes it fail.
    /// </summary>
    private static Card Lead => JxTeamsData.SharedInstance.GetPveTeamCardList()[0];

    [Shown(Save = PreparedSave.FirstRoute, Seconds = 3)]
    public static void WildWin(Game game) => game.FightWild().FightItOut();

    [Shown(Seconds = 3)]
    public static void TrainerWin(Game game) => game.FightTrainer().FightItOut();

    /// <summary>
    /// Differs from WildWin in the foe, which is chosen so that the battle is lost.
    /// </summary>
    [Shown(Save = PreparedSave.FirstRoute, Seconds = 3)]
    public static void Defeat(Game game) => game.FightWild(Sparring.Calderax).FightItOut();

    [Shown(Seconds = 2)]
    public static void LuredWin() =>
        BattleResultWindow.Create(
            new()
            {
                gainExp = 240,
                monthCardAddExp = 48,
                gainExpCount = 3200,
                gainExpLimit = 9000,
                addExps =
                {
                    new() { cardPId = Lead.id, addExp = 240 },
                },
            }
        );

    [Shown]
    public static void LevelUp() => JxCharacterLevelUpWindow.Create(Lead);

    [Shown]
    public static void Obtained() => JxGetCharacterWindow.Create(Lead, null, null, null);

    [Shown]
    public static void Talents(Game game) =>
        game.Run(() => JxPetShow.Create(Lead, PetPanelType.PetShowPanel, false, false)).Click("Talents");

    /// <summary>
    /// Given the id of the kind, cardId, whereas LuredWin names the single creature by its id.
    /// </summary>
    [Shown]
    public static void Preview() => JxUIItemBaseSlot.ShowSpecies(Lead.cardId);

    [Shown]
    public static void FromItem() => JxCharacterDropWindow.Create(Lead.cardId);
}
