namespace Fernreach.Journeys.Ui.Windows;

/// <summary>Something changes while a window is open, and the window shows it.</summary>
public sealed class TrueViewJourneys
{
    private const int RoughStone = 100500021;

    [Fact]
    public void A_study_costs_what_the_question_says_when_it_is_answered()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<Inventory>().Grant(RoughStone, 1);
            player.Get<Inventory>().Grant(ItemId.E_CRYSTAL, 200);
        });
        int crystals = game.Crystals();
        game.OpenResearch("Stones").Click($"{RoughStone}/OverBtn").Click("Column1/StartBtn");
        game.Click("Finish now").WaitFor("for 60 crystals").Skip(TimeSpan.FromMinutes(30)).WaitFor("for 30 crystals");
        game.Click("Confirm").WaitFor("Trait stone:");
        Assert.Equal(crystals - 30, game.Crystals());
    }

    [Fact]
    public void A_higher_vip_level_allows_more_studies_on_the_open_page()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.OpenResearch("Stones").WaitFor("Starts left today: 5/5");
        game.Edit(player => player.Get<VipStanding>().Credit(20_000)).WaitForGone("Starts left today: 5/5");
    }

    [Fact]
    public void The_team_strip_follows_the_team()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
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
}
