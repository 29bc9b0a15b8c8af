/*
 * Plays the game through its windows and compares the names of the sounds that began with an
 * expected sequence. Listen subscribes a handler that collects names in the shared Heard list, and
 * SoundsOf filters, joins and then empties that list. Each assertion therefore covers what began
 * since the question before it, and Listen has to run before the action under test.
 */
namespace Fernreach.Journeys.App;

public sealed class SoundJourneys
{
    private const int Kilnail = 170100004;
    private const int Pip = 110400101;

    private static readonly List<string> Heard = [];

    [Fact]
    public void A_task_that_pays_and_raises_the_level_is_heard_as_one_tune()
    {
        const int NurseTask = 130100020;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            player.Get<TaskLog>().SkipStoryTo(NurseTask);
            var profile = player.Get<Profile>().State;
            // The experience list is indexed by level minus one. Starting one point below that
            // entry lets even the smallest reward raise the level, which the later comparison of
            // GetLv confirms.
            profile.Exp = player.Get<Levels>().Call.Tables.UserData.m_expInfoList[profile.Level - 1].m_exp - 1;
        });
        game.OnFoot().WaitFor(() => JxMiniMapMgr.Instance!.GetInChildren<JxTaskMapItem>() != null);
        game.Click("Kettle's Always On").WaitFor("So you are").HearOut();
        int level = game.Read(() => JxPlayer.sharedInstance.GetLv());

        Listen(game).Click("Hand in").WaitFor("Task complete!").Pass(2);
        Assert.True(game.Read(() => JxPlayer.sharedInstance.GetLv()) > level);
        Assert.Equal("Quest_Complete RbRecover", SoundsOf(game));
    }

    [Fact]
    public void What_a_player_receives_or_achieves_is_heard_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        Listen(game).Run(JxRiskerShopWindow.SetCreate).Pass(2);
        Assert.Equal("Common_BuildingMenuOpen", SoundsOf(game));
        game.Click("Reed Orb").Click("Buy").Pass(2);
        Assert.Equal("Mine_MineCollect", SoundsOf(game));
        game.Press(Key.Escape).Pass(1);
        Assert.Equal("Common_BuildingMenuClose", SoundsOf(game));

        game.OpenTemple().Click("Right/TenBtn").WaitFor("Ten more");
        Assert.Equal("Common_WindowPop Lottery Temple_CharacterSummon02", SoundsOf(game));
        game.Press(Key.Escape).Pass(1).Press(Key.Escape).Pass(1);

        game.Run(() =>
            JxCharacterWindow.Create(
                enCharacterWindowsType.UpgradeStar,
                JxCharacterDataMgr.SharedInstance.GetPbCardByPetId(Kilnail)!
            )
        );
        game.Click("Add a star").Pass(2);
        // This compares the ending, because the list may also hold sounds from closing the temple
        // windows and opening this one since the last question.
        Assert.EndsWith("Common_WindowPop Character_AbilityBreak", SoundsOf(game));
        game.Press(Key.Escape).Pass(1);

        game.FightTrainer(Pip).FightItOut().WaitFor("Continue").Pass(3);
        Assert.EndsWith("npc_victory_2 Battle_ExpCount", SoundsOf(game));
    }

    [Fact]
    public void Closing_a_window_makes_one_sound()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        Listen(game).Click("Mail").Pass(1).Click("JxMailbox/CloseButton").Pass(1);
        Assert.Equal("Common_WindowPop Common_WindowClosed", SoundsOf(game));
    }

    private static Game Listen(Game game) => game.Run(() => SoundMixer.Began += Heard.Add);

    /// <summary>What has begun since the last question, apart from clicks and cries.</summary>
    private static string SoundsOf(Game game) =>
        game.Read(() =>
        {
            // Names ending in "ButtonClick" and names that are whole numbers are dropped, so "110"
            // would go while "npc_victory_2" stays.
            var sounds = Heard.FindAll(name => !name.EndsWith("ButtonClick") && !int.TryParse(name, out _));
            Heard.Clear();
            // The part after the last "Audio_" is kept, so "X_Audio_Lottery" becomes "Lottery"; a
            // name without that marker stays whole.
            return string.Join(' ', sounds.ConvertAll(name => name.Split("Audio_")[^1]));
        });
}
