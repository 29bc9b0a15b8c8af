/*
 * Plays the mailbox from both sides: letters are put into a player's Mailbox on the server, then
 * read, claimed or deleted in the client's window. The "Letters n/50" line serves as the progress
 * mark, since it falls by one with each letter that goes. HasDot reads the news dot on the town
 * screen's mail button. Letters are mostly prepared in the save before the game starts, or sent
 * through Edit while it runs to see the client notice them. Restarts then show whether gifts and
 * read marks were saved.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Journeys.Social.Mail;

public sealed class MailJourneys
{
    private const int Tonic = 100300001;
    /// <summary>
    /// Shown by the window when no letter is left, so waiting for it proves that the last one has
    /// gone.
    /// </summary>
    private const string Empty = "No letters today.";

    [Fact]
    public void A_newcomer_claims_the_welcome()
    {
        using var game = Game.StartFresh().WithBots();
        Newcomer.SignUp(game).FinishTask().PlayUntil(() => game.CanClick("Company/Mailbox"), "the mail button");
        int gold = game.Gold();

        game.Click("Mail").Click("Claim").WaitFor(Empty);
        Assert.True(game.Gold() > gold);
    }

    /// <summary>
    /// Seven letters are cleared in turn, from 7/50 down to none. After a claim the window moves on
    /// to another letter by itself, which is why Professor Alder's is awaited without a click.
    /// </summary>
    [Fact]
    public void A_player_from_before_the_mail_claims_the_welcome_and_a_creature_for_good()
    {
        using var game = FirstSave
            .Open()
            .WithBots()
            .Boot()
            .SignIn()
            .TakeDailyGift()
            .ClosePopUps()
            .OnFoot()
            .WaitFor(() => HasDot());
        int creatures = game.CreatureCount();

        game.Click("Mail").WaitFor("Letters 7/50");
        game.Click("Unclaimed daily tasks").Click("Claim").WaitFor("Letters 6/50");
        game.Click("Unclaimed daily gift").Click("Claim").WaitFor("Letters 5/50");
        game.Click("Unclaimed pass perks").Click("Claim").WaitFor("Letters 4/50");
        // Gold is read only after the three daily letters are claimed, so the 500 checked at the
        // end comes from the letters that follow.
        int gold = game.Gold();
        game.Click("A lodger for you").WaitFor("Granny Mabel").Click("JxMailbox/GetBtn").WaitFor("JxPetShow");
        game.Click("Keep").WaitForGone("JxPetShow").WaitFor("Letters 3/50");
        game.Click("Welcome to Fernreach").WaitFor("are not people").Click("Claim").WaitFor("Letters 2/50");
        game.WaitFor("Professor Alder")
            .Click("Claim")
            .WaitFor("invitation code")
            .Click("Confirm")
            .WaitFor("The code for your gift goes with this letter")
            .Click("Delete")
            .WaitFor(Empty)
            .WaitFor(() => !HasDot());

        game.Restart(signIn: false).SignIn().OnFoot().Click("Mail").WaitFor(Empty);
        Assert.Equal((gold + 500, creatures + 1), (game.Gold(), game.CreatureCount()));
    }

    /// <summary>
    /// Runs once with a card for a creature among other items, and once with the creature itself
    /// attached. Both must add one to the team.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_creature_in_a_letter_joins_the_team_when_the_storage_is_full(bool isCard)
    {
        const int Dumplet = 170100301,
            Tuftle = 170100010,
            TuftleCard = 102000010,
            Chalk = 100500692;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            var roster = player.Get<Roster>();
            while (player.Get<Formations>().StoredCount < player.Get<Capacities>().Of(UpperLimitType.Computer))
                roster.Grant(Dumplet, level: 1);
            if (isCard)
            {
                // The bag has one place left, and the creature needs none of it.
                var inventory = player.Get<Inventory>();
                // Counts the stacks that take up a place: those with a number above zero that are
                // not currency. With 12 of them the limit becomes 13, which leaves room for the
                // chalk alone.
                int used = inventory.State.Counts.Count(stack =>
                    stack.Value > 0 && inventory.Row(stack.Key).Kind != ItemType.E_CURRENCY
                );
                player.Get<Capacities>().State.Raised[UpperLimitType.Bag] = used + 1;
                player.Get<Mailbox>().Send("Parcel", "", [Inventory.Stack(TuftleCard, 1), Inventory.Stack(Chalk, 1)]);
            }
            else
                player.Get<Mailbox>().Send("Parcel", "", creature: roster.Roll(Tuftle, 1));
        });
        int team = game.Team().Count;

        game.OnFoot().Click("Mail").Click("Parcel").Click("JxMailbox/GetBtn").WaitFor("JxPetShow").Click("Keep");

        Assert.Equal(team + 1, game.Restart().Team().Count);
    }

    [Fact]
    public void New_mail_raises_the_dot_and_a_long_list_scrolls_to_its_oldest_letter()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        Assert.False(game.Read(() => HasDot()));
        // The doubled braces put a literal {0} into the text. It and the colour code must reach
        // the screen unchanged, which is what the wait for "[ff0000]Text 12 {0}" checks.
        game.Edit(player =>
        {
            for (var i = 1; i <= 12; i++)
                player.Get<Mailbox>().Send($"Note {i:00}", $"[ff0000]Text {i:00} {{0}}");
        });

        game.WaitFor(() => HasDot()).Click("Mail").WaitFor("[ff0000]Text 12 {0}");
        // Note 01 lies below the visible part of the list, hence the scroll. Confirm removes that
        // letter, and the window returns to the newest one.
        game.Scroll("Note 10", -40).Pass(1).Click("Note 01").WaitFor("Text 01").Click("Confirm");
        game.WaitFor("Letters 11/50").WaitFor("Text 12").Click("JxMailbox/CloseButton").WaitForGone("JxMailbox");
    }

    [Fact]
    public void A_read_letter_without_a_gift_is_no_news_any_more()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            {
                player.Get<Mailbox>().Send("Parcel", "", [Inventory.Stack(Tonic, 1)]);
                player.Get<Mailbox>().Send("Older note", "");
                player.Get<Mailbox>().Send("Newer note", "");
            })
            .OnFoot();
        // Opening the window shows one note and the click reads the other, yet the dot stays
        // because the parcel still holds a gift. Only the claim puts it out.
        game.WaitFor(() => HasDot()).Click("Mail").Click("Older note").Pass(1);
        Assert.True(game.Read(() => HasDot()));
        game.Click("Parcel").Click("Claim").WaitFor("Letters 2/50").WaitFor(() => !HasDot());
        Assert.False(game.Restart().OnFoot().Pass(2).Read(() => HasDot()));
    }

    /// <summary>
    /// Each case names the wording of one limit: 8 for room for creatures, 9 for places in the bag,
    /// 10 for the size of a stack.
    /// </summary>
    [Theory]
    [InlineData("UPPER_LIMIT_8")]
    [InlineData("UPPER_LIMIT_9")]
    [InlineData("UPPER_LIMIT_10")]
    public void A_gift_that_would_not_fit_stays_in_its_letter(string complaint)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            var (inventory, mailbox) = (player.Get<Inventory>(), player.Get<Mailbox>());
            if (complaint == "UPPER_LIMIT_8")
            {
                // Fills the creature room completely, so the one in the letter has nowhere to go.
                while (player.Get<Formations>().HasRoom)
                    player.Get<Roster>().Grant(170100010, 1);
                mailbox.Send("Parcel", "", creature: player.Get<Roster>().Roll(170100010, 1));
            }
            else if (complaint == "UPPER_LIMIT_9")
            {
                // The bag is cut down to one place, and the gift is a different item from the
                // Tonic, so it would need a place of its own.
                player.Get<Capacities>().State.Raised[UpperLimitType.Bag] = 1;
                mailbox.Send("Parcel", "", [Inventory.Stack(Tonic + 1, 1)]);
            }
            else
                mailbox.Send("Parcel", "", [Inventory.Stack(Tonic, 1000 - inventory.Count(Tonic))]);
        });

        game.OnFoot()
            .Click("Mail")
            .Click("JxMailbox/GetBtn")
            .WaitFor(game.Wording(complaint))
            .WaitFor("FunctionUpperLimit_UI_Root");
        Assert.Single(game.Server.Edit(game.PlayerId, player => player.Get<Mailbox>().All));
    }

    [Fact]
    public void A_letter_that_a_server_cannot_pay_out_may_be_thrown_away()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Mailbox>().Send("Parcel", ""));
        game.OnFoot().Click("Mail").WaitFor("Letters 1/50");

        // This server never answers so; the claim that it refuses here only carries the answer.
        game.Edit(player =>
        {
            // The letter gains its oversized gift on the server only after the window has listed
            // it. The claim is therefore refused there, while the pushed message supplies the
            // error that the client has to handle.
            player.Get<Mailbox>().All[0].Items.Add(Inventory.Stack(Tonic, 5000));
            player.Push(E_RECHARGE_MAILBOX_MSG_5104, new GetMailExtSC { code = 1, error = 2 });
        });
        // Sends the claim directly, because the letter was listed without a gift.
        game.Run(() => JxMailboxMgr.GetInstance().SetResp(JxMailboxMgr.ClaimRequest, 0));
        game.WaitFor(game.Wording("MAILBOX_TITLE_14")).Click("QueryWindow_UI_Root/Confirm").WaitFor(Empty);
    }

    /// <summary>
    /// Touches live scene objects, so it is called inside Read or WaitFor, and it needs the town
    /// screen to exist.
    /// </summary>
    private static bool HasDot() => ButtonDrawer.HasDot(JxCityMainUICtrl.GetInstance()!.Object.FindDeep("Mailbox")!);
}
