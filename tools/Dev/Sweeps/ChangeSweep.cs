/*
 * Finds what an open window fails to renew, by running each entry twice from one kept server
 * state. In the first run the window is opened, read, left open through the changes and read
 * again; in the second the changes come first and the window is opened after a restart. The three
 * readings go to WindowContents.Stale, whose findings are the result. All entries share one game,
 * so each comparison begins by replaying it and preparing the entry's own save. Both runs must
 * meet the same changes and the same luck, or a difference would say nothing about the window.
 */
namespace Fernreach.Dev.Sweeps;

/// <summary>
/// Opens the windows of the gallery, lets <see cref="Changes"/> happen, and compares each with the same window opened anew by
/// the same player, who signs in again after the changes.
/// </summary>
public static class ChangeSweep
{
    /// <summary>The client asks for news meanwhile, and what moves comes to rest.</summary>
    private const float SecondsToSettle = 4;

    /// <summary>What rightly goes on being shown, by a part of its path.</summary>
    private static readonly Dictionary<string, string> Exceptions = new()
    {
        ["Company/Sparring/Slit/"] = "the line draws back by itself",
        ["Company/Friends/RedPoint"] = "a new friend is news until the player signs out",
        ["JxEnterGameUI/Body/PetIcon/"] = "the team that the player is putting together",
        ["FormationChange_UI_Root/Body/PetIcon/"] = "the team that the player is putting together",
        ["/Select/_sprite"] = "the team that the player is putting together",
        ["DispatchDetails/Team"] = "the team that the player has chosen",
        ["DispatchDetails/Chance"] = "that team's prospects",
        ["JxEnterGameUI/Mission/"] = "that team's prospects",
        ["/BattlePanel/_node/Seat_"] = "a battle is fought by the creatures as they were at its start",
        ["/BattlePanel/Anchor-Top/Dialog/"] = "the same",
        ["ImproveSuccPanel/"] = "what an improvement has brought, as it was then",
        ["TransferSuccPanel/"] = "what an evolution has brought, as it was then",
        ["JxComeShowReward/"] = "what the player has been given",
        ["ModifyNameFrame/Name/"] = "what the player is typing",
        ["AuctionBid_UI_Root/"] = "the simulated sellers offer what suits the level of the player who enters",

        ["/BattlePanel/Anchor-TopLeft/PlayerHpBar/"] =
            "a battle goes on with the team that went in, under the names of then",
        ["/BattlePanel/BottomRightBar/Root/RbListPanel/"] = "the team that went in",
        ["/BattlePanel/BottomRightBar/Root/SkillPanel/"] = "the moves that the team had when it went in",
        ["/BattlePanel/CombineGroups/"] = "the team that went in",
        ["/BattlePanel/_node/Seat_"] = "the teams that went in",
        ["CharacterChangeWindow_UIRoot/"] = "the team that went in",
        ["/BattlePanel/Anchor-TopRight/EnemyHpBar/"] = "an opponent of the strength that the player had",
        ["/BattlePanel/Anchor-Top/Dialog/"] = "it names who went in",

        ["/BattleHud/ResultPanel/"] = "a result tells of the battle that was fought",
        ["/BattleHud/PairResult/"] = "a result tells of the battle that was fought",
        ["/BattleHud/Settlement/"] = "a result tells of the battle that was fought",
        ["/BattleHud/Statistics/"] = "a result tells of the battle that was fought",
        ["DupFinishWin/"] = "a result tells of the run that was made",
        ["BattleResultWindow/"] = "a result tells of the battle that was fought",
        ["CharacterLevelUpUIRoot/"] = "what a level has brought, as it was then",
        ["RewardStatisticsPanel/"] = "a result tells of what was won",
        ["ZoneSweepResult/"] = "a result tells of what was won",
        ["UserAccountUpgradeWindow/"] = "it tells of the level that was reached then",

        ["ui_virtualPvp/Rivals/"] =
            "rivals are found by strength, and stay until they are beaten or others are asked for",
        ["JxArenaRoleDetailed/"] = "the profile of such a rival",
        ["ui_VirtualRecordDig/"] = "the record of a battle with such a rival",
        ["FriendFightWindow/Rings/"] = "simulated players open rings for those of the strength that the player had",
        ["RingPvpWindow/Opponent/"] = "the host of such a ring",
        ["RingPvpWindow/RingName"] = "the host of such a ring",
        ["TeamPvpUIWindow/Right/"] = "a mate of the strength that the player had",
        ["FriendPanel/Node/AddFriendPanel/"] = "the players that were suggested, until others are asked for",
    };

    /// <summary>What is over by the time that something has changed, and what ends it.</summary>
    private static readonly Dictionary<string, string> Moments = new()
    {
        ["Dialogs-Marquee"] = "the line has run by",
        ["Growth-Evolving"] = "the creature has changed",
        ["Ladders-Matched"] = "the battle begins",
        ["Ladders-SetOut"] = "the battle begins",
        ["Pairs-Searching"] = "the search finds somebody",
        ["Pairs-Interlude"] = "the battle begins",
        ["Royal-Blow"] = "the damage has risen out of sight",
        ["Royal-Presentation"] = "the battle begins",
        ["Royal-Searching"] = "the search finds somebody",
        ["Pvp-Countdown"] = "the time to choose runs out",
        ["Pvp-SwitchAgainstTheClock"] = "the time to choose runs out",
        ["Pvp-WaitingForRival"] = "the rival's time runs out",
    };

    /// <summary>What each entry's window has kept, though a new one shows something else.</summary>
    /// <param name="pictures">A folder for pictures of each window before, after and anew, and for the log so far.</param>
    public static IEnumerable<(string Entry, string[] Kept)> Run(
        IEnumerable<GalleryEntry> entries,
        string? pictures = null
    )
    {
        // As an iterator, it boots the game only when the caller asks for the first result, and
        // disposes of it when the enumeration ends or is abandoned.
        using var game = new Game().Boot().AtLoginScene();
        // Each entry is played twice, and a different draw in the second run would look like
        // something that the window had kept.
        game.Sandbox.RepeatsLuck = true;
        foreach (var entry in entries)
            yield return (entry.Name, Try(game, entry, pictures));
    }

    /// <summary>
    /// Apart from Run because C# allows no yield return inside a try block that has a catch. One
    /// entry's failure thus becomes its result, and the sweep goes on to the next.
    /// </summary>
    private static string[] Try(Game game, GalleryEntry entry, string? pictures)
    {
        try
        {
            return Compare(game, entry, pictures);
        }
        catch (Exception error)
        {
            return [$"cannot be shown: {error.Message.Split('\n')[0]}"];
        }
    }

    private static string[] Compare(Game game, GalleryEntry entry, string? pictures)
    {
        // An empty result, the same as for a window that has kept nothing, and given before the
        // game is touched.
        if (Moments.ContainsKey(entry.Name))
            return [];
        // Set anew for each entry, since the second run of the one before has turned it off.
        game.Sandbox.SkipsTime = true;
        // The server is kept before the player signs in and before any change, so that Rewind
        // below leads back to a state in which neither has happened.
        game.Replay().Prepare(entry.Settings.Save).Sandbox.KeepServer();
        var company = new Company(game.SignIn());
        entry.Play(game).Settle();
        var before = Look("before", company);
        Changes.Make(game, company);
        var old = Look("after", company);

        game.Sandbox.SkipsTime = false;
        // The first Company was made for the sign-in that is now undone, so the second run needs
        // its own.
        company = new(game.Rewind().SignIn());
        // Here the changes precede the entry's steps, while above they follow them, and both
        // orders should end alike. If an entry spends 5 of 30 items with an even id, the first run
        // leaves 30 - 5 - 9 = 16 and this one 30 - 9 - 5 = 16.
        Changes.Make(game, company);
        company.Wait(1);
        entry.Play(game.Restart()).Settle();
        // The changes raise the player's level by 2, so a window that reads 30 before, 30 after
        // and 32 anew has kept the old level. Of Exceptions only the keys count here, added to the
        // entry's own path parts; the values are reasons for the reader.
        return WindowContents.Stale(
            before,
            old,
            Look("anew", company),
            [.. entry.Settings.OwnDeeds, .. Exceptions.Keys]
        );

        WindowContents Look(string moment, Company others)
        {
            // Applies to all three readings, so that none catches a window still moving while
            // another shows it at rest.
            others.Wait(SecondsToSettle);
            if (pictures != null)
            {
                // The moment is part of the name, so an entry's three pictures and logs lie side
                // by side. An error in writing them also ends in Try, and the entry is then
                // reported as one that cannot be shown.
                game.Shot(Path.Combine(pictures, $"{entry.Name}-{moment}.png"));
                File.WriteAllLines(Path.Combine(pictures, $"{entry.Name}-{moment}.log"), game.LogLines);
            }
            return WindowContents.Of(game);
        }
    }
}
