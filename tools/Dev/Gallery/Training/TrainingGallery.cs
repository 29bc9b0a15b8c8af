/*
 * Opens the creature window and clicks through to its move and training views. Creatures does the
 * opening and returns the game, so each scene only adds its own clicks. The scenes for species
 * moves and the special move skip that window and use the first creature of the team directly.
 */
namespace Fernreach.Dev.Gallery.Training;

/// <summary>The windows in which creatures learn and train.</summary>
public static class TrainingGallery
{
    /// <summary>
    /// Looked up anew on each read, so it follows changes to the team; an empty team makes the
    /// index throw.
    /// </summary>
    private static Card Leader => JxTeamsData.SharedInstance.GetPveTeamCardList()[0];

    [Shown]
    public static void MoveOrder(Game game) => Creatures(game).Click("SkillInfo/Grid/1/Sprite");

    [Shown]
    public static void MoveDetails(Game game) => Creatures(game).Click("DescButton");

    [Shown]
    public static void MovesByLevel(Game game) => Creatures(game).Click("Recall move");

    [Shown]
    public static void MovesBySlate(Game game) => Creatures(game).Click("Teach move").Click("Sort");

    [Shown]
    public static void Replace(Game game) => Creatures(game).Click("Teach move").Click("Learn");

    [Shown]
    public static void Advice(Game game) => Creatures(game).Click("Advice");

    [Shown]
    public static void SpeciesMoves() =>
        ResourceMgr.CreateUiPrefab<SkillShowWindow>("SkillShowWindow").Show(JxCharacterDataMgr.SpeciesOf(Leader)!);

    /// <summary>
    /// Upgrades twice, with a pause after each click so the result can show before the next step.
    /// </summary>
    [Shown]
    public static void SpecialMove(Game game) =>
        game.Run(() => ZSkillWin.CreatWindow(Leader)).Click("Upgrade").Pass(1).Click("Upgrade").Pass(1);

    private static Game Creatures(Game game) =>
        game.Run(() =>
        {
            JxCharacterWindow.Create();
        });
}
