/*
 * Checks what groups and bonds of creatures add to the health and the damage of others. The health
 * test measures through LeadHealth, which also asserts that client and server agree. The damage
 * test plays the same turn twice through Exchange, with and without the members, and compares the
 * two results. Player level and recruits are prepared before the game starts, later changes go
 * through Edit, and Restart shows that a bonus is kept and not merely displayed.
 */
using static Fernreach.Journeys.Battle.TeamArranging;

namespace Fernreach.Journeys.Creatures.Bonds;

public sealed class BondJourneys
{
    /// <summary>
    /// Added to the last digits of a species to give its id: 170100000 + 12 is 170100012, which is
    /// Dormo.
    /// </summary>
    private const int FirstSpecies = 170100000;
    private const int Dormo = 170100012,
        Aurelume = 170100013,
        Vialeech = 170100059;

    [Fact]
    public void A_full_group_strengthens_another_creature_until_a_member_is_taken_out()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Levels>().RaiseTo(9);
            player.Field(player.Recruit(Calderax, 100), player.Recruit(Dormo, 9));
        });
        int plain = LeadHealth(game);
        // The player is at level 9, below both limits that are asked for here, 14 and 12, so both
        // refusals can be read in one visit.
        game.OpenResearch("Groups").WaitFor("Health +3%").Click("AttackBtn").WaitFor("Attack groups open at level 14");
        game.Click("Marsh Lights").WaitFor("This group opens at level 12").Click("Got it");
        // Dormo was fielded beside the lead, so placing it has to pass the window about leaving
        // the team before YesBtn can be clicked.
        game.Click("Pos1")
            .Click("On a team")
            .Click("DownFormationWindow_UI_Root/ConfirmButton")
            .WaitForGone("On a team")
            .Click("YesBtn")
            .Pass(1);
        // One member of two must change nothing yet.
        Assert.Equal(plain, LeadHealth(game));
        game.Click("Pos2").WaitFor("JxFettersUpElf/Body/Tip/Tip2");
        // Withdrawn from the formations as soon as it is recruited, so that placing it needs
        // YesBtn alone, without the team window that Dormo had to pass.
        game.Edit(player => player.Get<Formations>().Withdraw(player.Recruit(Vialeech, 9).id));
        game.Click("List/Grid/BgSprite1").Click("YesBtn").WaitFor("(active)");
        // Health is a whole number, so one point either way is allowed for rounding: a plain
        // health of 200 must come to between 205 and 207.
        Assert.InRange(LeadHealth(game), plain * 1.03 - 1, plain * 1.03 + 1);
        Assert.Equal(LeadHealth(game), LeadHealth(game.Restart()));

        // The first place is selected without a tap.
        game.OpenResearch("Groups").Click("CultureBtn").WaitFor("MyComputerPanel/PetInfo").Click("BackButton");
        game.Click("Take out").WaitForGone("(active)").WaitFor("Pos1/Sample").WaitFor("Pos2/Member");
        Assert.Equal((plain, plain), (LeadHealth(game), LeadHealth(game.Restart())));

        game.Run(AccountActions.LogOut).WaitFor("Quick start");
        // The client's group data must be empty after logging out, so that nothing of it is left
        // for the next player to sign in.
        Assert.Equal(0, game.Read(() => JxUIDataMgr.Instance.m_FettersData.Count));
    }

    [Fact]
    public void A_creature_on_a_mission_is_shown_and_marked_among_those_for_its_place()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Levels>().RaiseTo(9);
            player.Field(player.Recruit(Calderax, 100), player.Recruit(Dormo, 9));
        });
        game.PrepareMission().Click("Send them").WaitFor("Back in").Restart();
        game.OpenResearch("Groups").Click("Pos1").Click("On a mission").WaitFor("Dormo is away on a mission.");

        // The slots are cleared before the request is sent. The other way round, the answer could
        // still contain the mission.
        game.Edit(player => player.Get<DispatchBoard>().State.Slots.Clear())
            .Run(() => HttpMgr.HttpCmdRequest(ProtocolId.E_SEND_TASK_251144));
        game.WaitFor("On a team");
    }

    [Fact]
    public void Catching_the_last_member_activates_a_bond_in_which_a_grown_one_counts()
    {
        const int SureOrb = 100200004;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Levels>().RaiseTo(32);
            player.Get<Inventory>().Grant(SureOrb, 1);
            player.Field(player.Recruit(Calderax, 32, SkillId.Growl));
            // Takes away the Kilnail that the save begins with, so that the bond is incomplete
            // until the catch. The text "None of your bonds is active" confirms this before the
            // fight.
            player.Get<Roster>().Remove(player.Get<Roster>().All.First(card => card.cardId == Kilnail));
            player.Recruit(Puddlit, 5, SkillId.Tackle);
        });
        game.Click("C_FetterButton").Click("All bonuses").WaitFor("None of your bonds is active").Click("BackButton");
        int uses = game.Team()[0].skills[0].pp;
        game.FightWild().UseMove().CatchWithSureOrb().Click("Keep").LeaveBattle();
        game.WaitFor("Your creatures have formed a bond: Three Roads");

        // The bond has every creature sent again in the middle of the battle, which must not undo the battle.
        Assert.Equal(uses - 1, game.Team()[0].skills[0].pp);
        // Single also fails if the bonus was added twice. The factor 1.02 is what the window shows
        // below as "Power +2%".
        Assert.Equal(1.02f, Assert.Single(game.Team()[0].fettersbattleAttributeAdd).value);

        game.Restart().Click("C_FetterButton").Click("Old Tales").WaitFor("Three Roads");
        Assert.Equal("Level 1", game.TextOf("Item0/Level"));
        game.Click("All bonuses").WaitFor("FetterAddWin/Item0");
        Assert.Equal(
            ("All moves:", "Power +2%"),
            (game.TextOf("FetterAddWin/Item0/title"), game.TextOf("FetterAddWin/Item0/value"))
        );
    }

    /// <param name="members">By the last digits of their species. Each is good enough for the third level.</param>
    [Theory]
    [InlineData(new[] { 49, 12 }, 1.12, 1)] // fire moves
    [InlineData(new[] { 49, 12, 56, 50, 4 }, 1.12 * 1.15, 1)] // fire moves, twice
    [InlineData(new[] { 49, 12, 1, 4, 7 }, 1.12 * 1.06, 1)] // fire moves and all moves
    [InlineData(new[] { 20, 47 }, 1.15, 1)] // against fire
    [InlineData(new[] { 44, 45, 46 }, 1, 0.94)] // from anybody
    public void Bonds_change_the_damage_as_their_cards_say(int[] members, double dealt, double taken)
    {
        var (plain, bonded) = (Exchange(members, keep: false), Exchange(members, keep: true));
        // The tolerance below is 1.2 points, so light blows would hide a bonus: 6% of 35 is 2.1
        // points, which still stands out.
        Assert.True(plain is { Dealt: > 35, Taken: > 35 }, $"The blows {plain} are too light to measure.");
        // With factors 1.12 * 1.06 = 1.1872, a plain blow of 100 must become 117.52 to 119.92.
        Assert.InRange(bonded.Dealt, plain.Dealt * dealt - 1.2, plain.Dealt * dealt + 1.2);
        Assert.InRange(bonded.Taken, plain.Taken * taken - 1.2, plain.Taken * taken + 1.2);
    }

    /// <summary>The members are rolled either way, so that the server draws the same opponent.</summary>
    private static (float Dealt, float Taken) Exchange(int[] members, bool keep)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Levels>().RaiseTo(32);
            var lead = player.Recruit(Aurelume, 100, SkillId.Overheat);
            // The list is filled on the spot, so a member is recruited once. Enumerating the bare
            // Select again would recruit them all anew.
            List<Card> recruits = [.. members.Select(member => player.Recruit(FirstSpecies + member, 25))];
            player.Field(lead);
            recruits.ForEach(card => (card.quality, card.star) = (7, 5));
            if (!keep)
                recruits.ForEach(player.Get<Roster>().Remove);
        });
        game.FightWild(Sparring.Calderax);
        var before = Health(game);
        var after = Health(game.UseMove());
        // Damage is the health lost over one turn, so a foe going from 120 to 80 counts as 40
        // dealt. What the foe lost was dealt and what the own creature lost was taken.
        return (before.Foe - after.Foe, before.Own - after.Own);

        static (float Own, float Foe) Health(Game game) =>
            game.Read(() =>
                (
                    JxBattleEntityManager.GetCurrPlayerEntity()!.GetCurrHp(),
                    JxBattleEntityManager.GetCurrEnemyEntity()!.GetCurrHp()
                )
            );
    }

    /// <summary>
    /// Returns the server's full health for the first team member and asserts that the client shows
    /// the same. It compares with the current health, so it works only while the lead is unhurt.
    /// </summary>
    private static int LeadHealth(Game game)
    {
        var (lead, health) = (game.Team()[0], 0);
        // The lambda writes to the captured local, so the assertion below depends on Edit having
        // run it before returning.
        game.Edit(player => health = player.Get<Roster>().FullHealth(player.Get<Roster>().Owned(lead.id)));
        Assert.Equal(health, lead.hp);
        return health;
    }
}
