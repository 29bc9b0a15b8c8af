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
                JxMainPlayerController.SharedInstance!.Object.Position =
                    other.Object.Position.WithY(0) + Vector3.Right * apart;
            })
            .Pass(2);
        Assert.True(game.VisibleTexts.Contains(Other), otherwise);
        Assert.Empty(game.TextProblems);
    }
}
