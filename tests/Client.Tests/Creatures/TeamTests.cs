/*
 * Checks how team formations are read, edited and confirmed, and which creatures they tie up.
 * Receive plays the server's message, with a team written as ids between commas. UpdateCacheData
 * changes a pending copy, which the lookups ignore until UpdateAllRealData makes it real. The
 * constructor fills the store first, because ids without a held creature do not count.
 */
namespace Fernreach.Client.Tests.Creatures;

public class TeamTests : CreatureTest
{
    /// <summary>
    /// As text, 12 is part of 112, which would expose a search that compares pieces of the id
    /// string.
    /// </summary>
    public TeamTests() => Store.SetPbCharacterList([Creature(12, level: 50), Creature(112), Creature(7)]);

    [Fact]
    public void An_edit_is_packed_without_gaps_and_counts_once_it_is_confirmed()
    {
        Record(JxMacro.CST_UPDATE_TEAM_FORMATION, "team");
        Record(JxMacro.CST_UPDATE_SPRITE_BTN_RED, "dot");
        Receive(TeamType.E_TYPE_PVE, "0,,12,x");

        // The received zero, the empty cell and the "x" leave just creature 12. Creature 7 goes
        // into slot 5 but is packed right behind it, and zeros fill the row up to six.
        Teams.UpdateCacheData(TeamType.E_TYPE_PVE, 5, 7);

        Assert.Equal("12,7,0,0,0,0", Teams.GetPveTeamInfo().PackData().info);
        Assert.False(Teams.IsInPveFormation(7));
        Teams.UpdateAllRealData();
        Assert.Equal(
            (true, true, false),
            (Teams.IsInPveFormation(7), Teams.IsInPvpFormation(7), Teams.CheckAndSendUpdateFormationReq())
        );
        Assert.Equal(["team", "dot"], Heard);
    }

    [Fact]
    public void A_creature_that_is_gone_is_skipped_and_the_last_one_cannot_be_taken_off()
    {
        Receive(TeamType.E_TYPE_PVE, "99,12,0,0,0,0");

        Assert.Equal(12, Assert.Single(Teams.GetPveTeamCardList()).id);
        // Taking off the last member is refused with -1. Creature 7 is not in the team, so that
        // request passes with 0.
        Assert.Equal((-1, 0), (Teams.TakeOffPveTeam([Creature(12)]), Teams.TakeOffPveTeam([Creature(7)])));
    }

    [Fact]
    public void Engagements_compare_whole_ids_and_end_at_logout()
    {
        Receive(TeamType.E_TYPE_RoYAL_SD, "112,0,0,0,0,0");
        Receive(TeamType.E_TYPE_PVE, "7");

        Assert.Equal([12], Store.GetPbCharacterList().Where(Store.IsConsumable).Select(card => card.id));
        // Creature 7 is not consumable because of its team, yet IsFormationing does not report it.
        Assert.False(Store.IsFormationing(Creature(7)));
        Teams.ClearServerData();
        Assert.All(Store.GetPbCharacterList(), card => Assert.True(Store.IsConsumable(card)));
    }

    [Fact]
    public void A_level_cap_lowers_copies_that_keep_their_gender_and_their_share_of_health()
    {
        Store.GetLocalCharacter(Kilnail)!.m_abilityInfo!.m_hp = 50;
        var owned = Store.GetPbCard(12)!;
        (owned.hp, owned.gender) = (55, 2);
        Receive(TeamType.E_TYPE_PVE, "12");

        // Half of 110 becomes half of 70, hence 35. The last value checks that the owned creature
        // itself stays at level 50.
        var copy = Assert.Single(Teams.GetBalancePveTeamCardList(new() { m_maxLv = 30 }));

        // Full health is 110 at level 50 and 70 at level 30.
        Assert.Equal((30, 35, 2, 50), (copy.level, copy.hp, copy.gender, owned.level));
    }

    /// <summary>
    /// The message sets usePVEFormation, and the PVP lookup in the first test does find a member of
    /// the PVE team.
    /// </summary>
    private static void Receive(TeamType type, string info) =>
        Teams.SetTeams(
            new()
            {
                usePVEFormation = true,
                formations =
                {
                    new() { type = (int)type, info = info },
                },
            }
        );
}
