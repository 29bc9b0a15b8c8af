/*
 * Covers windows that stay open while the server's data, the clock or the day changes beneath
 * them. The pattern is to open a page, note what it shows, change something with Edit, Skip or
 * PassMidnight, and compare without reopening the page. Several windows come from the gallery's
 * entries, which know the save they need and how to be opened. PassMidnight moves the sandbox
 * clock that the tests share, and the Time pattern removes running clocks from texts that are
 * compared.
 */
using System.Text.RegularExpressions;
using Fernreach.Dev.Gallery;

namespace Fernreach.Journeys.Ui.Windows;

/// <summary>Something changes while a window is open, and the window shows it.</summary>
public sealed partial class TrueViewJourneys
{
    private const int RoughStone = 100500021,
        SaddleSoap = 100500010,
        UnknownSpecies = 170100150;

    [Fact]
    public void A_study_costs_what_the_question_says_when_it_is_answered()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Inventory>().Grant(RoughStone, 1);
            player.Get<Inventory>().Grant(ItemId.E_CRYSTAL, 200);
        });
        int crystals = game.Crystals();
        // The price falls with the time left, here from 60 to 30 within thirty minutes. The player
        // confirms a question opened at 60 and must be charged the 30 it shows by then.
        game.OpenResearch("Stones").Click($"{RoughStone}/OverBtn").Click("Column1/StartBtn");
        game.Click("Finish now")
            .WaitFor("Price in crystals: 60")
            .Skip(TimeSpan.FromMinutes(30))
            .WaitFor("Price in crystals: 30");
        game.Click("Confirm").WaitFor("Its trait:");
        Assert.Equal(crystals - 30, game.Crystals());
    }

    /// <summary>
    /// Keyed by the words in the test's data, so a renamed key has to be changed there too. The
    /// actions run on the server's player while the window is open.
    /// </summary>
    private static readonly Dictionary<string, Action<Player>> Changes = new()
    {
        ["a higher VIP level"] = player => player.Get<VipStanding>().Credit(20_000),
        ["a new species"] = player => player.Recruit(UnknownSpecies, 5, SkillId.Tackle),
        ["many catches"] = player =>
        {
            // This overwrites the count, so it has to come before the recruit; the other way
            // round, whatever the recruit adds would be lost.
            player.Get<Badges>().State.Catches = 99;
            player.Recruit(TeamArranging.Kilnail, 5, SkillId.Tackle);
        },
        ["soap for a saddle"] = player => player.Get<Inventory>().Grant(SaddleSoap, 3),
    };

    /// <summary>A list of what can change, and of windows of the gallery that show it.</summary>
    [Theory]
    [InlineData("a higher VIP level", "Bosses-Kings")]
    [InlineData("a new species", "Handbook-Species")]
    [InlineData("many catches", "Collections-Badges")]
    [InlineData("soap for a saddle", "Collections-MountTraining")]
    public void An_open_window_shows_what_it_would_show_if_it_were_opened_now(string change, string window)
    {
        var entry = GalleryEntry.SignedIn([window]).Single();
        using var game = Game.Start(entry.Settings.Save);
        // Without an argument Texts opens the window through the gallery entry. With one it reads
        // the game as it stands, which is what keeps the window open across the change.
        string[] before = Texts();
        // What has been gained is told in passing.
        string[] after = Texts(game.Edit(Changes[change]).Pass(20));
        // Guards against a change that shows nothing, for which the comparison below would pass
        // without proving much.
        Assert.NotEqual(before, after);
        game.Restart();
        string[] anew = Texts();
        // Takes the difference both ways, so a failure names the stale lines as well as the
        // missing ones. If the open window shows A and B but a fresh one A and C, the result is
        // ("C", "B").
        Assert.Equal(("", ""), (string.Join(" / ", anew.Except(after)), string.Join(" / ", after.Except(anew))));

        // Lines with a running clock differ from one reading to the next and are left out. Sorting
        // makes the result independent of the order of the objects.
        string[] Texts(Game? shown = null) =>
            [.. (shown ?? entry.Play(game)).Pass(1).VisibleTexts.Where(text => !Time().IsMatch(text)).Order()];
    }

    [Fact]
    public void What_a_higher_level_brings_is_there_on_the_open_page()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.OpenResearch("Stones").WaitFor("Starts left today: 5/5");
        // The higher VIP level changes the number of starts, so the old line must vanish from the
        // open page.
        game.Edit(player => player.Get<VipStanding>().Credit(20_000)).WaitForGone("Starts left today: 5/5");

        game.Press(Key.Escape).Click("Handbook").Click("CollectAward").WaitFor("Opens at level").Settle();
        var locked = Locked();
        // Counts the locked collections before and after, so the test does not depend on which of
        // them opens at level 12.
        game.Edit(player => player.Get<Levels>().RaiseTo(12)).WaitUntil(() => Locked() < locked, "another collection");

        int Locked() => game.VisibleTexts.Count(text => text.StartsWith("Opens at level", StringComparison.Ordinal));
    }

    [Fact]
    public void The_team_strip_follows_the_team()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // Counts only slots whose icon exists and is active, since empty slots remain in the grid.
        int Shown() =>
            game.Read(() =>
                Scene
                    .Find("SlotsGrid")!
                    .GetAllInChildren<JxUICharacterStateSlot>()
                    .Count(slot => slot.m_itemIconSetCS is { Object.IsActive: true })
            );
        game.OnFoot();
        int before = Shown();
        game.Edit(player => player.Recruit(TeamArranging.Kilnail, 5, SkillId.Tackle))
            .WaitUntil(() => Shown() == before + 1, "the newcomer");
    }

    [Fact]
    public void A_question_that_is_open_over_midnight_buys_what_it_was_about()
    {
        const string Kilnail = "170100004";
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Profile>().State.Level = 9;
            player.Get<Inventory>().Grant(ItemId.E_INTEGRAL, 5000);
        });
        game.OpenTemple()
            .Click("Creature Shop")
            .Click(Kilnail)
            .WaitFor("Kilnail")
            .Click("Buy")
            .WaitFor("Buy Kilnail for ");
        // The stacks are noted as well, to show that the purchase brought a creature and left the
        // bag's list alone.
        var (before, stacks) = (game.CreatureCount(), Stacks());
        PassMidnight(game).Click("Confirm").WaitFor("The creature has joined you.").Settle();
        Assert.Equal((before + 1, "Kilnail", stacks), (game.CreatureCount(), NewestName(game), Stacks()));

        int points = game.Click("Point Shop").Settle().Held((int)ItemId.E_INTEGRAL);
        // Repeats the check for an item, whose price of 15 was named before midnight and must be
        // what is taken after it.
        game.Click("Pages/1/Pos4").Click("ScoreShop/Detail/Buy").WaitFor("Buy Dew of Insight for 15 ");
        PassMidnight(game).Click("QueryWindow_UI_Root/Confirm").Pass(1).Settle();
        Assert.Equal(points - 15, game.Held((int)ItemId.E_INTEGRAL));

        int Stacks() => game.Read(() => JxItemDataMgr.SharedInstance.GetListedStacks().Count);
    }

    [Fact]
    public void Lists_stay_where_they_were_scrolled_and_marks_where_they_were_set_over_midnight()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        foreach (
            string window in (string[])
                ["Tasks-Daily", "Tasks-Achievements", "Welfare-Days", "Activities-LoginDays", "Stages-Festival"]
        )
        {
            GalleryEntry.SignedIn([window]).Single().Play(game);
            // Moves the lists away from their starting position, because a list that jumped back
            // to the top could not be told apart otherwise.
            game.Run(() => Lists().ForEach(list => list.SetAmount(0.6f, 0.6f))).Pass(1);
            string before = game.Read(Places);
            // The window's name is part of both tuples only so that a failure says which window
            // moved.
            Assert.Equal((window, before), (window, PassMidnight(game).Read(Places)));
            // Closes everything before the next round, so that its lists and marks are not mixed
            // with these.
            game.Run(() => Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL)).OnFoot();
        }

        static List<ScrollView> Lists() =>
            [.. Scene.FindAll<ScrollView>().Where(list => list is { IsActiveAndEnabled: true, CanMove: true })];

        // Describes the state as text: the path and offset of each movable list, then the path of
        // each visible selection mark. Equal strings mean that nothing moved.
        static string Places() =>
            string.Join(
                '\n',
                [
                    .. Lists().Select(list => $"{list.Object.Path} at {list.Panel.ClipOffset}"),
                    .. Scene
                        .FindAll<Sprite>()
                        .Where(mark => mark is { IsActiveAndEnabled: true, SpriteName: "selection" })
                        .Select(mark => mark.Object.Path),
                ]
            );
    }

    [Fact]
    public void The_supplies_that_are_chosen_and_their_number_outlast_midnight()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // The count starts at 1, so two clicks on Plus make 3.
        game.Run(JxRiskerShopWindow.SetCreate).Click("Copper Orb").Click("Count/Plus").Click("Count/Plus");
        Assert.Equal(("Copper Orb", 3), Chosen());
        // What is sold in a battle, too, follows the day's bargains.
        int bargain = game.Read(() =>
            JxRiskerShopDataMgr
                .SharedInstance.GetSErverData()!
                .itmes.First(item => item.discountPrice < item.price)
                .itemId
        );
        game.Run(() => JxPetBallBuyPanel.Create(JxRiskerShopDataMgr.SharedInstance.GetShopItem(bargain)!));
        string price = game.TextOf("JxPetBallBuyPanel/Each/Label");
        PassMidnight(game);
        Assert.NotEqual(price, game.TextOf("JxPetBallBuyPanel/Each/Label"));
        Assert.Equal(("Copper Orb", 3), Chosen());

        (string, int) Chosen() =>
            game.Read(() =>
            {
                var page = Scene.Find<JxRiskerShopPanel>()!;
                return (page.m_ItemName.PlainText, page.m_stepper.Count);
            });
    }

    [Fact]
    public void The_VIP_shop_charges_nothing_for_a_midnight_behind_another_tab()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // The VIP shop is opened once and then left for another tab, so midnight passes while its
        // page is loaded but hidden.
        game.Run(JxRiskerShopWindow.SetCreate).Click("VIP Shop").WaitFor("New offers in").Click("Supply Shop").Pass(1);
        int crystals = game.Crystals();
        PassMidnight(game).Click("VIP Shop").Pass(3).Settle();
        Assert.Equal(crystals, game.Crystals());
    }

    [Fact]
    public void A_pass_that_is_bought_at_the_auction_house_brings_its_lots_at_once()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 30);
        game.EnterAuction().ToSales(AuctionType.Item).WaitFor("0/5");
        // The pass and its perks are given on the server while the sales page is open. The limit
        // must go from 5 to 10 without a new visit.
        game.Edit(player =>
        {
            player.Get<MonthCards>().Extend(MonthCardType.ToEnjoy, 30);
            player.Get<MonthCards>().SendPerks();
        });
        game.WaitFor("0/10");
    }

    [Fact]
    public void A_link_to_a_shop_closes_the_popup_above_it()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        game.Run(() => JxDrillPlayPanel.CreateWindow(DrillPlayType.MountType)).Click("Train").Pass(1);
        game.Click("slot100500010").Click("Shop").WaitForGone("MountGradePupop");
    }

    private static Game PassMidnight(Game game)
    {
        var time = game.Sandbox.Time;
        // Advances to the start of the next UTC day: at 21:30 that is two and a half hours. The
        // pass afterwards gives the client time to notice and refresh.
        time.Advance(time.GetUtcNow().Date.AddDays(1) - time.GetUtcNow().DateTime);
        return game.Pass(12);
    }

    /// <summary>
    /// Takes the creature with the highest id as the newest. The list must not be empty.
    /// </summary>
    private static string NewestName(Game game) =>
        game.Read(() =>
            JxCharacterDataMgr
                .SpeciesOf(JxCharacterDataMgr.SharedInstance.GetPbCharacterList().MaxBy(card => card.id)!)!
                .m_name
        );

    /// <summary>
    /// Matches a digit, a colon and two digits anywhere in a text, as in "0:45" or "12:30:05", but
    /// not a count such as "0/5".
    /// </summary>
    [GeneratedRegex(@"\d:\d\d")]
    private static partial Regex Time();
}
