/*
 * Checks the windows that tell a player which features have opened. The windows are created
 * directly inside Run, then dismissed by clicks, and the state flags are read to see that nothing
 * counts as active once the last window has gone.
 */
namespace Fernreach.Journeys.App.Unlocks;

public sealed class UnlockJourneys
{
    [Fact]
    public void Queued_announcements_follow_each_other_and_hold_tutorials_back_until_the_last_is_gone()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Run(() =>
        {
            // Both announcements and the marquee are requested in one go, so the order on screen
            // comes from the game's own queueing and not from the timing of the test.
            JxFunctionOpenWindow.Create((int)SystemType.E_DAYTASK);
            JxFunctionOpenWindow.Create((int)SystemType.E_TASK);
            JxCityMainUICtrl.GetInstance()!.StartCreateOpenWindow();
            JxMarqueeWindow.Create("The market opens", 1);
        });

        Assert.False(game.WaitFor("Daily Tasks").Pass(2).Sees("The market opens"));
        game.Click("FunctionOpenRoot/Cover").WaitFor("New feature");
        Assert.True(game.Read(JxFunctionOpen.IsFunctionOpenActive));
        // The last matching root is the window created latest, so the width belongs to the second
        // announcement's picture.
        Assert.Equal(
            140,
            game.Read(() =>
                Scene
                    .Roots.Select(root => root.Get<JxFunctionOpenWindow>())
                    .OfType<JxFunctionOpenWindow>()
                    .Last()
                    .m_openBuildName.Texture!.Width
            )
        );

        game.Click("FunctionOpenRoot/Cover").WaitForGone("New feature").WaitFor("The market opens");
        Assert.False(game.Read(JxFunctionOpen.IsFunctionOpenActive));
    }

    [Fact]
    public void The_level_up_window_names_what_opens_now_and_next_and_closes_on_a_tap_beside_it()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        game.Run(() =>
        {
            // Level 15 makes level 16 the next one, which the window has to name.
            JxPlayer.sharedInstance.SetLv(15);
            ResourceMgr.CreateUiPrefab<JxUserAccountUpgradeWindow>("UserAccountUpgradeWindow", null).Show();
        });

        game.WaitFor("Now open").WaitFor("Opens at level 16").WaitFor("Grand Melee").Pass(1);
        game.ClickAt(new(20, 360)).WaitForGone("Grand Melee");
        Assert.False(game.Read(() => JxAccountUpgradeData.Instance.IsAccountUpgradeActive()));
    }
}
