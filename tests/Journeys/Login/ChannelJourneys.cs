/*
 * Starts the client with the settings of other channels and checks login, hero creation and play
 * under each. PlatformSettings has to be set before Boot, and where the server must differ too,
 * its options are changed between Prepare and Boot. The tests cover accounts of the platform, the
 * review mode with its own tables and forms, and an opening battle that cannot take place.
 */
namespace Fernreach.Journeys.Login;

/// <summary>The game as other distribution channels set it up.</summary>
public sealed class ChannelJourneys
{
    private const string UnderReview = "resVersionType = 0";
    private const int Pip = 110400101;

    [Theory]
    [InlineData("fernreach")]
    [InlineData("fernreach-android")]
    public void A_platform_account_needs_no_password_and_is_logged_in_again_by_itself(string channel)
    {
        using var game = new Game { PlatformSettings = $"3rdUserSystem = true\nname = {channel}" }.Boot();
        game.Click("Got it").Click("StartBtn").SkipOpening().Fill("NameInput", "Wren").Click("Set out").WaitForEntry();
        int playerId = game.Read(() => JxPlayer.sharedInstance.GetId());

        // The session is ended on the server alone, so the client learns of it only from its next
        // message, which is sent by hand below.
        game.Server.Edit(playerId, player => player.Get<Profile>().Call.Get<Gate>().EndSession(playerId));
        game.Run(JxAppManager.Send1005Msg).WaitFor("Your session has ended").Click("Got it");
        game.WaitFor("Fernreach Vale").Click("StartBtn").WaitForEntry();

        // After logging out, the first click on the start button logs in again without a form, and
        // the second enters the game.
        game.Run(AccountActions.LogOut).Click("StartBtn").WaitFor("Fernreach Vale").Click("StartBtn").WaitForEntry();
        game.Restart(signIn: false).WaitFor("Fernreach Vale").Click("StartBtn").WaitForEntry();

        Assert.Equal(playerId, game.Read(() => JxPlayer.sharedInstance.GetId()));
        var token = game.Read(JxSdkMgr.GetToken);
        Assert.DoesNotContain(game.LogLines, line => line.Contains(token));

        // The right user id with a made-up token must be refused, so knowing the id alone is not
        // enough to log in.
        game.Run(AccountActions.LogOut)
            .WaitFor("StartBtn")
            .Run(() =>
                HttpMgr.HttpCmdRequest(
                    JxPlatformDataMgr.SharedInstance.GetLoginUrl(),
                    ProtocolId.E_LOGIN_LOGIN_SERVER_10002,
                    new LoginWCS { account = "", ext = $"uid={JxSdkMgr.GetUserId()}&token=guess" },
                    true
                )
            );
        game.WaitFor("is wrong");
    }

    [Fact]
    public void Under_review_a_new_player_is_made_in_the_plain_form_and_gets_no_tutorial()
    {
        // Here the platform's own switch is set as well, and the plain form appears. With the
        // review setting alone, as in a later test, the usual opening and the tutorials come.
        using var game = new Game { PlatformSettings = UnderReview + "\nresSwitchBySDK = true" }.Boot();
        game.Click("Quick start").Click("StartBtn").Click("PlayerCreatorPanel/Girl");
        game.Fill("PrintNamePanel/Name", "Wren").Click("PlayerCreatorPanel/OkBtn").WaitForEntry().Pass(3);

        Assert.False(game.Sees("Welcome to Millbrook"));
        Assert.Equal(
            ("3", HeroModels.Female),
            game.Read(() => (JxPlayer.sharedInstance.GetPortrait(), JxPlayer.sharedInstance.m_avatarName))
        );
    }

    [Theory]
    [InlineData(UnderReview, "/RC3/")]
    [InlineData("isDoubleModels = true", "/RC4/")]
    public void The_game_can_be_played_from_the_tables_of_another_mode(string setting, string folder)
    {
        using var game = new Game { PlatformSettings = setting }.Prepare(PreparedSave.WellStocked);
        // The server has to agree that the review is still going on, and must do so before the
        // client boots and asks.
        game.Server.Options.SwitchedOff.Add((int)FuncType.E_NOT_APPLE_REVIEW);
        game.Boot().SignIn().OnFoot();
        Assert.Contains(folder, game.Read(() => JxFileUtils.GetFilePath(JxLocalization.FileName)));

        game.FightWild(Sparring.Bracklope, 1).FightItOut().LeaveBattle();
        game.FightTrainer(Pip).FightItOut().LeaveBattle();
        game.Click("Bag").WaitFor("Enlarge");
    }

    [Fact]
    public void A_review_that_the_server_has_ended_brings_the_tutorials_back()
    {
        // The function for being out of review stays switched on at the server, and that outweighs
        // the client's own setting.
        using var game = new Game { PlatformSettings = UnderReview }.Boot();
        game.QuickStart().SkipOpening().Fill("NameInput", "Wren").Click("Set out");
        game.WaitForEntry().WaitFor("Welcome to Millbrook");
    }

    [Fact]
    public void The_opening_battle_has_nobody_to_fight_and_leads_back_to_the_login()
    {
        using var game = new Game().Prepare(PreparedSave.FirstRoute).Boot().WaitFor("Quick start");
        // The fault has to be announced before the battle is started, since it is expected and
        // must not fail the test.
        game.ExpectFault("nobody who can fight");
        game.Run(JxLoginWindow.StartFirstBattle)
            .Click("ModelPanel/CloseBg")
            .WaitFor(() => JxLoginWindow.m_staIsBackFromFirstBattle);
        // Signing in has to wait for the scene to finish loading. The last check makes sure that
        // the mark of a first battle does not stay set.
        game.WaitFor(() => !AsyncLoadingScene.mStaIsLoadingNow).SignIn().OnFoot();
        Assert.False(game.Read(() => JxAppManager.m_staIsFirstBattle));
    }
}
