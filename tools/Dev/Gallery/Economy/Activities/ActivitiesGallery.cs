/*
 * Brings the client to the state that each picture of an event page needs; GalleryEntry finds the
 * marked methods and takes the shot once one returns. Event pages mostly start from Spent, which
 * gives the player a payment and some spending. Lounge and Tabbed add their own way in to it, by
 * button or by opening the window directly. Pieces uses no Game and lays loose parts on a bare
 * page instead.
 */
namespace Fernreach.Dev.Gallery.Economy.Activities;

/// <summary>The activity centre, the lounge, the seven-day goals and the tabbed window, for a player who has spent a little.</summary>
public static class ActivitiesGallery
{
    /// <summary>
    /// Passed to PayForCrystals in Spent, so it sets how far the payment events have come in the
    /// pictures built on it.
    /// </summary>
    private const int TwentyCoinPack = 3;

    [Shown]
    public static void MainScreen(Game game) => Spent(game);

    [Shown]
    public static void Exchange(Game game) => Spent(game).OpenEvent("Swap Meet");

    [Shown]
    public static void Ranking(Game game) => Spent(game).OpenEvent("Collectors' Cup");

    /// <summary>
    /// Goes on to click Claim and waits five seconds, so the page is seen after a claim.
    /// </summary>
    [Shown]
    public static void Total(Game game) => Spent(game).OpenEvent("Top-Up Trail").Click("Claim").Pass(5);

    [Shown]
    public static void Single(Game game) => Spent(game).OpenEvent("Baker's Dozen");

    [Shown]
    public static void Loop(Game game) => Spent(game).OpenEvent("Mill Wheel");

    [Shown]
    public static void Points(Game game) => Spent(game).OpenEvent("Stamp Card");

    [Shown]
    public static void GoTo(Game game) => Spent(game).OpenEvent("Double Crystals");

    /// <summary>
    /// Leaves out Spent, since the page is reached without a payment.
    /// </summary>
    [Shown]
    public static void LoginDays(Game game) => game.Click("LoginReward");

    [Shown]
    public static void PassGift(Game game) => game.OpenEvent("Others").Click("Pass Perks");

    [Shown]
    public static void VipGifts(Game game) => game.Click("Lounge").Click("Direction/Right").Pass(1);

    [Shown]
    public static void VipTotal(Game game) => Lounge(game, "Velvet Trail");

    [Shown]
    public static void VipSingle(Game game) => Lounge(game, "On the House");

    [Shown]
    public static void VipLoop(Game game) => Lounge(game, "Carousel");

    [Shown]
    public static void VipPoints(Game game) => Lounge(game, "Glass Cabinet");

    /// <summary>
    /// The progress goes into the player's TaskLog before the page opens, so the goals are not all
    /// at zero.
    /// </summary>
    [Shown]
    public static void Goals(Game game) =>
        game.Edit(player => player.Get<TaskLog>().Advance(TaskConditions.DefeatWild, amount: 3)).Click("Goals");

    [Shown]
    public static void GrandRewards(Game game) => game.Click("Goals").Settle().Click("Grand Rewards");

    /// <summary>
    /// Setting Told back to 0 makes the news of the round due again at the next start. The button
    /// is awaited but not clicked, because a click would close what the picture is of.
    /// </summary>
    [Shown(Seconds = 2)]
    public static void NewRound(Game game) =>
        game.Edit(player => player.Get<RoundNews>().State.Told = 0).Restart().WaitFor("Got it");

    [Shown]
    public static void TabbedExchange(Game game) => Tabbed(game, "Swap Meet");

    [Shown]
    public static void TabbedTotal(Game game) => Tabbed(game, "Top-Up Trail");

    [Shown]
    public static void TabbedPoints(Game game) => Tabbed(game, "Stamp Card");

    [Shown]
    public static void TabbedDays(Game game) => Tabbed(game, "Login Gift");

    [Shown]
    public static void TabbedMeals(Game game) => Tabbed(game, "Mealtimes");

    /// <summary>The server ranks by species, which this window has no page for.</summary>
    [Shown(NotOvernight = "the new week's ranking is by species again")]
    public static void TabbedRanking(Game game) =>
        Tabbed(
            game.Run(() =>
                ModelFactory.F_GetAllModel().OfType<ModelBattleRank>().First().activitySpeArgs =
                    ActivityKind.RankedByPower
            ),
            "Collectors' Cup"
        );

    /// <summary>The slot and the day's button that no page uses.</summary>
    [Shown(IsInert = true)]
    public static void Pieces()
    {
        // The page has to exist first, as it is the parent of everything below.
        var page = ShopsGallery.EmptyPage();
        // A real drop from the loaded VIP activities; the slot and the day button both show it.
        var prize = JxLocalActivityDataMgr.Instance().GetVIPAllActivityData()![0].rewardDrops[0];
        var slot = ResourceMgr.CreateUiPrefab<JxGiftSolt>("SevenGiftSlot", page);
        slot.InitSolt(
            new()
            {
                count = 5,
                item = prize,
                state = AwardState.Ready,
            }
        );
        slot.Object.LocalPosition = new(0, 120, 0);
        var rewards = new SceneObject("Rewards").AttachTo(page).Add<Grid>(grid => grid.CellWidth = 98);
        rewards.Object.LocalPosition = new(-98, -120, 0);
        // The click runs the button's own handler, which has been given the grid for its rewards.
        ViewManager.CreateItem<DayButtonView>(new DayButtonItem(1, prize, rewards), page)!.SendClick();
    }

    /// <summary>
    /// Pays first and then charges 600 crystals, so events that count payments and events that
    /// count spending both have something to show. The pushes tell the running client of it, and
    /// the notice they bring is dismissed before any page is opened.
    /// </summary>
    private static Game Spent(Game game) =>
        game.Edit(player =>
            {
                player.PayForCrystals(TwentyCoinPack);
                player.Get<Inventory>().Charge(ItemId.E_CRYSTAL, 600);
            })
            .FetchPushes()
            .Click("Got it")
            .Pass(4);

    private static void Lounge(Game game, string name) => Spent(game).Click("Lounge").Click(name);

    /// <summary>
    /// Neither this nor Spent restarts the client. TabbedRanking relies on that, as it changes a
    /// model in the running client beforehand.
    /// </summary>
    private static void Tabbed(Game game, string name) =>
        Spent(game).Run(() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_ACTIVITYCENTER)).Settle().Click(name);
}
