/*
 * Shows the workshop's tabs and the replace views. Those that need a held item go through Holding
 * first, and the views are then created directly for the Leader.
 */
namespace Fernreach.Dev.Gallery.Items.Equipment;

/// <summary>The workshop's three tabs, and the two views that replace a held item.</summary>
public static class WorkshopGallery
{
    private const int HonedIronBracer = 100610001;
    private const int ClearPrism = 100600003;

    /// <summary>
    /// Read from the client's data, so use it only inside Run, once the team has been loaded.
    /// </summary>
    private static Card Leader => JxTeamsData.SharedInstance.GetPveTeamCardList()[0];

    [Shown]
    public static void Resolve(Game game) => game.OpenWorkshop().Click("Counter/Plus");

    [Shown]
    public static void Intensify(Game game) => Holding(game).OpenWorkshop().Click("IntensifyBtn");

    /// <summary>
    /// The same tab as Intensify without Holding, which leaves it empty.
    /// </summary>
    [Shown]
    public static void NothingHeld(Game game) => game.OpenWorkshop().Click("IntensifyBtn");

    [Shown]
    public static void Compound(Game game) => game.OpenWorkshop().Click("CompoundBtn");

    [Shown]
    public static void ReplaceView(Game game) =>
        Holding(game).Run(() => JxReplaceView.Create(Leader, ClearPrism, null));

    [Shown]
    public static void ReplaceWindow(Game game) =>
        Holding(game)
            .Run(() => JxReplaceWindow.Create(JxChooseEquipmentWindow.EquipmentType.E_Consume, null, null, Leader));

    /// <summary>
    /// The restart makes the client load the player anew, with the item held.
    /// </summary>
    private static Game Holding(Game game)
    {
        game.Edit(player => player.HoldItem(HonedIronBracer));
        return game.Restart();
    }
}
