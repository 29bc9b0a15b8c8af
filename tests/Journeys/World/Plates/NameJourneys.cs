/*
 * Checks on screen whether name plates, worn badges and task flags stay readable when heads,
 * buttons or other plates compete for the same place. The tests start a game from a prepared save,
 * then put the hero or some creatures at a chosen distance through the live scene objects and let
 * time pass before looking at the result. Plates are found by their label text or, for the hero's
 * own, by their kind. What the player sees is judged through visible texts, alpha values or screen
 * positions.
 */
using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.World.Plates;

public sealed class NameJourneys
{
    private const string Other = "Professor Alder";

    [Theory]
    [InlineData(1, "their names would lie over each other")]
    [InlineData(4.8f, "the tasks would cover the name")]
    public void A_name_stands_where_it_can_be_read(float apart, string otherwise)
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        game.Run(() =>
            {
                var other = Scene.FindAll<JxShowNameController>().Find(plate => plate.m_NameLabel.Text == Other)!;
                // The plate's own height is flattened to zero before the offset, so the hero
                // stands on the ground and only the sideways distance varies: 1 unit in the first
                // case, 4.8 in the second.
                JxMainPlayerController.SharedInstance!.Object.Position =
                    other.Object.Position.WithY(0) + Vector3.Right * apart;
            })
            .Pass(2);
        Assert.True(game.VisibleTexts.Contains(Other), otherwise);
        Assert.Empty(game.TextProblems);
    }

    /// <summary>The button "Today" lies over the flag's usual place, above the nurse's name.</summary>
    [Fact]
    public void The_flag_of_a_task_stands_over_the_head_even_where_a_button_covers_its_place()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => player.Get<Profile>().State.Level = 12).OnFoot();
        game.WaitFor("Today").WaitFor("Nurse Sorrel").Pass(1);
        var (aside, alpha) = game.Read(() =>
        {
            var flag = Scene
                .FindAll<JxShowNameController>()
                .Find(plate => plate.m_NameLabel.Text == "Nurse Sorrel")!
                .m_intercationFlagBtn;
            // Position and alpha come from one read, so both describe the same moment. The offset
            // is rounded afterwards, so 0.3 still passes as centred, while the alpha must be
            // exactly 1.
            return (flag.Object.LocalPosition.X, flag.Alpha);
        });
        Assert.Equal((0, 1), (MathF.Round(aside), alpha));
    }

    [Fact]
    public void A_worn_badge_is_gone_where_its_wearers_name_has_no_room()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        game.Run(() =>
            {
                var plates = Scene.FindAll<JxShowNameController>();
                plates.Find(plate => plate.Kind == PlateKind.Hero)!.ShowPlayerHeadTitle(1);
                JxMainPlayerController.SharedInstance!.Object.Position =
                    plates.Find(plate => plate.m_NameLabel.Text == Other)!.Object.Position.WithY(0) - Vector3.Forward;
            })
            .Pass(2);
        // The badge counts as gone by its alpha alone; the sprite is still looked up on the hero's
        // plate and must exist for the read to succeed.
        Assert.Equal(
            0,
            game.Read(() =>
                Scene.FindAll<JxShowNameController>().Find(plate => plate.Kind == PlateKind.Hero)!.m_TitleSprite.Alpha
            )
        );
    }

    /// <summary>Where one comes to a stand for a talk, the badge is as high on the screen as the other's name.</summary>
    [Fact]
    public void A_worn_badge_lies_across_nobodys_name()
    {
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        game.Run(() =>
            {
                var plates = Scene.FindAll<JxShowNameController>();
                plates.Find(plate => plate.Kind == PlateKind.Hero)!.ShowPlayerHeadTitle(1);
                JxMainPlayerController.SharedInstance!.Object.Position =
                    plates.Find(plate => plate.m_NameLabel.Text == Other)!.Object.Position.WithY(0)
                    + new Vector3(-0.9f, 0, -0.8f);
            })
            .Pass(2);
        float apart = game.Read(() =>
        {
            var plates = Scene.FindAll<JxShowNameController>();
            var badge = plates.Find(plate => plate.Kind == PlateKind.Hero)!.m_TitleSprite;
            var name = plates.Find(plate => plate.m_NameLabel.Text == Other)!.m_NameLabel;
            // A badge that has been hidden cannot cross a name, so it yields the largest float and
            // passes. A visible one is measured in screen height: at 300 against 280 the gap is 20
            // and the test fails, as more than 25 is required.
            return badge.Alpha == 0 ? float.MaxValue : MathF.Abs(ScreenY(badge) - ScreenY(name));

            static float ScreenY(Component part) => Camera.Main!.WorldToScreen(part.Object.Position).Y;
        });
        Assert.True(apart > 25, $"{apart} pixels apart");
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(1.1f, 1)]
    public void A_wild_creature_goes_without_a_name_that_would_hide_the_face_behind_it(float apart, int names)
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        var near = new Vector3(2, 0, -3);
        game.Run(() =>
                JxSceneMgr.Instance!.AddEnemy([Extras.Enemy(1, near), Extras.Enemy(2, near + Vector3.Forward * apart)])
            )
            .Pass(1);
        // Both creatures carry the same text, so the count tells how many plates survived: two
        // when they stand 2 units apart, one when the gap shrinks to 1.1.
        Assert.Equal(names, game.VisibleTexts.Count(text => text == "Calderax"));
    }
}
