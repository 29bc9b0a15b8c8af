namespace Fernreach.Journeys.App.Interface;

public sealed class DotJourneys
{
    private const string NewMove = "Btn_SelfStudy/RedPoint",
        Evolution = "TransferToggle/RedPointSprite",
        OnPicture = "TreamIcon/Grid/1/Red";

    [Fact]
    public void News_of_a_creature_shows_a_dot_until_it_has_been_looked_at()
    {
        using var game = Game.Start(PreparedSave.WellStocked, player =>
            player.Get<Roster>().Edit(player.Get<Roster>().All[0].id).skillRedPoint = true
        );
        game.Click("Creatures").WaitFor(NewMove).WaitFor(Evolution).WaitFor(OnPicture);

        game.Click("New moves").Click("CloseButton").WaitForGone(NewMove);
        Assert.True(game.Sees(OnPicture));
        game.Click("TransferToggle").Click("CloseButton").WaitForGone(Evolution).WaitForGone(OnPicture);

        game.Restart().Click("Creatures").WaitFor("AttrToggle").Pass(1);
        Assert.False(game.Sees(NewMove) || game.Sees(Evolution) || game.Sees(OnPicture));
    }

    [Fact]
    public void After_a_first_evening_there_is_no_dot_left_once_the_prizes_are_taken()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
            player.Get<TaskLog>().Advance(TaskConditions.CatchWild)
        );
        game.WaitUntil(HasDot, "a dot for the first catch");
        game.Click("Tasks").Click("Feats").Click("AchTaskItem/Claim").Click("Thank you").Click("BackButton").OnFoot();
        game.WaitUntil(() => !HasDot(), "a screen without a dot");

        bool HasDot() => game.Read(() => ButtonDrawer.HasDot(JxCityMainUICtrl.GetInstance()!.Object));
    }
}
