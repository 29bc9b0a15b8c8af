/*
 * Plays the breeding nests through the client's own windows, with a simulated server that the
 * tests can edit and whose clock they can skip. A journey offers a creature, gets an applicant
 * from the bots or from a second game joined to the first, agrees, and then pays or skips time
 * until the egg can be opened. Hatchings that succeed end in Welcome, which waits for the egg and
 * clicks through to the farewell button. Results are mostly read back after Restart, so they show
 * what was kept and not just what was drawn.
 */
using static Fernreach.Harness.BreedingSteps;

namespace Fernreach.Journeys.Creatures.Hatching;

public sealed class HatchingJourneys
{
    /// <summary>
    /// Cast to int so that it can stand beside Down in the (item, amount) pairs given to Own.
    /// </summary>
    private const int Ticket = (int)ItemId.E_HATCH_QUAN,
        Down = 100500910;

    [Fact]
    public void Alone_a_newcomer_hatches_as_host_and_as_guest_and_buys_a_room_and_a_pairing()
    {
        // No second player joins this game, so the applicant has to come from the bots.
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            {
                player.Own((Ticket, 2), (Down, 3));
                player.Parent(Tuftle, Male);
            })
            .WithBots();
        game.OpenNests()
            .WaitFor("1/2")
            .OfferCreature()
            .AwaitApplicant()
            .Click("AgreeButton")
            .Click("ImmediateButton")
            .Click("Confirm");
        Welcome(game).Click("ItemLock/Unlock").Click("Confirm").Settle();

        // The second room was bought just before the restart, so "1 of 2" shows that the purchase
        // was kept.
        game.Restart().OpenNests().WaitFor("Your nest 1 of 2");
        // Click needs an object's name, and the entries are made at run time, so the name is
        // looked up. The parent given above is male, hence the search for the first entry that
        // shows a female. First throws if there is none.
        string entry = game.Read(() =>
            Scene
                .FindAll<JxOnePetHatchInfo>()
                .First(cell => cell.GetInChildren<JxUICharacterBaseSlot>()?.GetCardInfo()?.gender == Female)
                .Object.Name
        );
        game.Click($"{entry}/CheckButton")
            .Click("Apply")
            .Pass(0.5f)
            .CommitStoredCreature()
            .WaitFor("Applied")
            .WaitFor("Hatches in", 90);
        game.Skip(TimeSpan.FromHours(1)).Restart().Click("Hatched");
        // Counted after another restart, so a hatchling that was merely drawn would not pass.
        Assert.Equal(4, Welcome(game).Restart().CreatureCount());

        // The level of 20 picks the creature out of the list; First throws if none has it. It then
        // becomes the whole adventure team, in place of whatever the save had there.
        long parent = game.Read(() =>
            JxCharacterDataMgr.SharedInstance.GetPbCharacterList().First(card => card.level == 20).id
        );
        game.Edit(player => player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [parent]));
        game.Restart().Click("Creatures").Click("AddPairing").Click("Confirm").Settle().Pass(0.5f);
        // One hatching as host and one as guest make 2 pairings, and they also put the player
        // first in the ranking below.
        Assert.Equal("2", game.TextOf("Pairings/Times"));
        game.Edit(player => Assert.Equal(1, player.Get<Standings>().PlaceIn(RankingPanelEnum.Hatch)));
    }

    [Fact]
    public void Two_keepers_meet_through_the_chat_and_each_gets_one_hatchling()
    {
        using var host = Game.Start(PreparedSave.WellStocked, player => Only(player, Tuftle, Male));
        using var guest = host.Join(PreparedSave.WellStocked, "Wren");
        // The guest's count serves as the starting number for both players at the end. That holds
        // because both begin from the same save and go through Only, which leaves them equally
        // many creatures.
        int creatures = guest.Edit(player => Only(player, Dormo, Female)).Restart().CreatureCount();
        guest.OpenChat().Click("Chat/All").Pass(6);
        host.OpenNests().OfferCreature().Click("HatchHomeButton").Click("ButtonShow").Settle();

        // Confirming with nothing chosen has to be refused; the same panel then takes the creature
        // that CommitStoredCreature picks.
        guest
            .Click("Runs/Link")
            .Click("Apply")
            .Click("JxHatchPetSelectPanel/ConfirmButton")
            .WaitFor("Choose a creature first")
            .CommitStoredCreature();
        host.WaitFor("Wren has applied to your nest.").Click("ApplicationToggle").Click("Decline");
        // The same chat link is used a second time, which shows that a declined guest may apply
        // again.
        guest.WaitFor("has declined.").OpenChat().Click("Chat/All").Click("Runs/Link").Click("Apply");
        guest.CommitStoredCreature();
        // The window opens on what the red dot stands for.
        host.WaitFor("AgreeButton").Click("JxPetApplicationMatchPanel/CloseButton").Click("HatchHomeButton");
        host.Click("AgreeButton").WaitFor("ImmediateButton");
        // The guest stays signed out while the host skips eleven minutes, and finds the hatchling
        // at the next full Restart.
        guest.WaitFor("Tamsin has accepted you").Restart(signIn: false);
        Welcome(host.Skip(TimeSpan.FromMinutes(11)), "Tuftle");
        Welcome(guest.Restart().Click("Hatched"), "Dormo");
        Assert.Equal((creatures + 1, creatures + 1), (host.Restart().CreatureCount(), guest.Restart().CreatureCount()));

        // Empties the storage first and adds the parent afterwards, so the parent stays and is the
        // one creature there to offer.
        static void Only(Player player, int species, int sex)
        {
            player.EmptyStorage();
            player.Parent(species, sex);
        }
    }

    [Fact]
    public void A_hatchling_that_finds_the_storage_full_waits_in_its_room_until_there_is_space()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        game.OpenNests().OfferCreature().AwaitApplicant().Click("AgreeButton").WaitFor("ImmediateButton");
        game.Edit(player =>
        {
            // Fills the storage on the server after the pairing has been agreed, so that the lack
            // of room is met at hatching and not before. The loop ends because each added creature
            // uses up room.
            while (player.Get<Formations>().HasRoom)
                player.Get<Roster>().Add(player.Get<Roster>().Roll(Tuftle, 1), present: false);
        });
        // Finishing at once is accepted although the storage is full: the pair counts as hatched,
        // and the egg waits.
        game.Click("ImmediateButton").Click("Confirm").WaitFor("storage is full").WaitFor("Pair/State");
        Assert.Equal("Hatched", game.TextOf("Pair/State"));
        game.Click("JxPetApplicationMatchPanel/CloseButton").WaitFor("Hatches once your storage has room");

        // Taking out a single creature is enough, since one hatchling needs one place.
        game.Edit(player => player.Get<Roster>().Remove(player.Get<Roster>().All.Last()));
        game.Click("HatchHomeButton").WaitFor("Click the egg");
    }

    [Fact]
    public void Who_lacks_a_pebble_or_a_ticket_is_led_to_it_in_the_shop()
    {
        // The player gets a parent but neither pebbles nor tickets, so each of the two shortages
        // can be met in turn.
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Parent(Tuftle, Male));
        game.OpenNests()
            .Click("AddHatchButton")
            .Click("Stone0")
            .WaitFor("You have no pebbles to spare.")
            .Click("GoShopButton");
        // While the shop panel is missing, the comparison with true gives false, so the wait goes
        // on instead of failing on null.
        game.WaitFor(() => Scene.Find<JxRiskerShopPanel>()?.m_ItemName.Text.Contains("Pebble") == true);

        game.Restart().OpenNests().Click("AddHatchButton").Pass(0.5f).CommitStoredCreature();
        game.WaitFor("You have too few Nest Tickets. The shop sells them.").Click("GoShopButton");
        game.WaitFor(() => Scene.Find<JxRiskerShopPanel>()?.m_ItemName.Text.Contains("Nest Ticket") == true);

        game.Click("HonourTab").WaitFor("Renew now").Press(Key.Escape).WaitForGone("Renew now").Pass(0.5f);
        Assert.True(game.Sees("CurrencyBar/Hatch"));
    }

    [Fact]
    public void News_of_the_nests_leaves_the_player_at_what_they_look_at()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        game.OpenNests().OfferCreature().AwaitApplicant().Click("AgreeButton").WaitFor("ImmediateButton");
        game.Click("ItemLock/Unlock").Click("Confirm").Settle().Click("JxPetApplicationMatchPanel/CloseButton");
        // Asks the server for the nests while the second one is shown. The answer redraws the
        // panel, and must not throw the player back to the first.
        game.Click("HatchLeft/RightButton").WaitFor("Your nest 2 of").Run(JxPetHatchPanel.AskForOwnEntries).Pass(1);
        Assert.True(game.Sees("Your nest 2 of"));

        // The egg becomes ready while an info panel is open. It has to stay away until Escape
        // closes that panel, after which Welcome finds it.
        game.Click("CheckButton").WaitFor("JxOneHatchPetInfoPanel").Skip(TimeSpan.FromHours(2)).Pass(12);
        Assert.False(game.Sees("Click the egg"));
        Welcome(game.Press(Key.Escape), species: "");
    }

    [Fact]
    public void An_egg_that_the_partner_has_paid_for_is_no_longer_offered_for_crystals()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        game.OpenNests().OfferCreature().AwaitApplicant().Click("AgreeButton").Click("ImmediateButton");
        game.WaitFor("JxPetHatchImmediateWindow")
            .Server.Dispatcher.Run(call =>
            {
                // Acts for the partner on the server, since a bot has no window to click in. The
                // last share in the host's nest is taken as the partner's, and the crystals are
                // granted before the request that spends them.
                var nest = call.Rows<Nest>().ToList().First(nest => nest.HostId == game.PlayerId);
                var share = call.Get<Nests>().SharesIn(nest).Last();
                var partner = call.GetPlayer(share.PlayerId);
                partner.Get<Inventory>().Grant(ItemId.E_CRYSTAL, 10000);
                partner.Ask(ProtocolId.E_PET_HATCH_IMMEDIATE_1478, new CompleteHatchCardCS { hatchId = nest.Id });
            });
        // The host clicks nothing here: the window with the offer has to close by itself once the
        // partner has paid.
        game.WaitForGone("JxPetHatchImmediateWindow");
        Welcome(game, species: "");
    }

    /// <summary>
    /// Opens a waiting egg and sees it through to the last button. The species goes into the
    /// awaited text, so "Dormo" waits for "Dormo has hatched!" and another hatchling would time
    /// out.
    /// </summary>
    private static Game Welcome(Game game, string species = "Tuftle") =>
        game.WaitFor("Click the egg").Click("CoverBg").WaitFor($"{species} has hatched!").Click("Welcome!");
}
