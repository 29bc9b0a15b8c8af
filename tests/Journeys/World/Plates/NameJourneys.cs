using static Fernreach.Journeys.World.WorldSteps;

namespace Fernreach.Journeys.World.Plates;

public sealed class NameJourneys
{
    [Fact]
    public void The_names_of_two_who_stand_together_do_not_lie_over_each_other()
    {
        const string Other = "Professor Alder";
        using var game = Game.Start(PreparedSave.WellStocked).InArea(Town);
        game.Run(() =>
            {
                var other = Scene.FindAll<JxShowNameController>().Find(plate => plate.m_NameLabel.Text == Other)!;
                JxMainPlayerController.SharedInstance!.Object.Position = other.Object.Position.WithY(0) + Vector3.Right;
            })
            .Pass(2);
        Assert.Contains(Other, game.VisibleTexts);
        Assert.Empty(game.TextProblems);
    }
}
