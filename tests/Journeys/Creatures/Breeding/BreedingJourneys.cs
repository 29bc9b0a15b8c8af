using static Fernreach.Harness.BreedingSteps;

namespace Fernreach.Journeys.Creatures.Breeding;

public sealed class BreedingJourneys
{
    [Fact]
    public void An_egg_of_a_ribboned_father_and_the_wildcard_is_named_sexed_hurried_and_opened()
    {
        const int Thatchog = 170100011;
        using var game = Game.Start(PreparedSave.WellStocked, player =>
        {
            player.EmptyStorage();
            player.Parent(Thatchog, Male, talent: 30);
            player.Parent(BreedingIds.Wildcard, 0, talent: 2);
        });
        var (creatures, ribbons) = (game.CreatureCount(), game.Held(BreedingIds.FirstCharm));
        game.Click("Breeding").ChooseParents().WaitFor("Tuftle").WaitFor("2-30");
        game.Click("Father/AddItem")
            .Click($"slot{BreedingIds.FirstCharm}")
            .Click("EquipmentWindow_UI_Root/Confirm")
            .Settle()
            .Pass(0.2f);
        Assert.Equal("30", game.TextOf("Young/Talent1/Value"));
        game.Click("HatchBtn").WaitFor("uses up both parents").Click("Confirm").Click("GoHatch").WaitFor("Tuftle egg");
        Assert.Equal((creatures - 2, ribbons), (game.CreatureCount(), game.Held(BreedingIds.FirstCharm)));

        game.Click("OpenEgg").WaitFor("not ready yet");
        game.Click("Modify").Fill("NameInput", "Pip").Click("NamePanel/Confirm").WaitForGone("Tuftle egg");
        game.Click("SelectSex").Click("Female").Click("SexPanel/Confirm").WaitForGone("SelectSex");
        int gold = game.Restart().Gold();
        game.OpenIncubator().WaitFor("Pip").Click("QuickHatch").Click("Confirm").WaitFor("Ready to open!");
        Assert.Equal(gold - 9 * 20, game.Gold());
        game.Click("OpenEgg").WaitFor(() => Scene.Find<JxPetShow>() != null);

        var child = game.Restart().Read(() => JxCharacterDataMgr.SharedInstance.GetPbCardByPetId(Tuftle)!);
        Assert.Equal(
            ("Pip", Female, 30),
            (child.name, child.gender, StatModel.ValueOf(child.individualAbility, PBCardAblityType.E_HP))
        );
    }

    [Fact]
    public void An_egg_left_overnight_lights_the_red_dot()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player => player.LayEgg());
        Assert.False(HasDot());
        game.Skip(TimeSpan.FromHours(9)).Restart();
        Assert.True(HasDot());
        game.OpenIncubator().WaitFor("Ready to open!");

        bool HasDot() => game.Read(() => JxHatchRedPointMgr.GetInstance().IsShowRedPoint);
    }
}
