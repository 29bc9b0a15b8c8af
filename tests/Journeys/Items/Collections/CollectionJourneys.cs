/*
 * Unlocks, wears and orders mounts, outfits, badges and titles, and checks that each choice shows
 * on screen, in the client's data and, where it should last, after a restart. Open creates the
 * collection window on a given tab, and the tests go on from there by clicks. Outfits are also
 * bought in a window of their own, which is created directly. The last part of several tests looks
 * at what must not change: crystals, the chosen mount, or the player's own badge.
 */
namespace Fernreach.Journeys.Items.Collections;

public sealed class CollectionJourneys
{
    private const int SaddleSoap = 100500010;

    [Fact]
    public void A_mount_is_unlocked_trained_and_ridden_and_strengthens_the_team()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        // Taken before anything is unlocked, so that the rise at the end can be put down to the
        // mount.
        int power = game.Read(() => JxTeamsData.TeamPower);
        Open(game, DrillPlayType.MountType)
            .Click("Grid/1/Click")
            .Click("Unlock")
            .Click("Train")
            .Click("Upgrade")
            .WaitFor("Willing");
        game.Click("CloseButton").Click("Ride").WaitFor("Dismount");

        // One of the two mounts counted came with the save; the other was unlocked above.
        Open(game.Restart(), DrillPlayType.MountType).WaitFor("Owned 2/5").WaitFor("Riding");
        Assert.True(game.Read(() => JxTeamsData.TeamPower) > power);
        Assert.Equal(
            [3, 1],
            game.Read(() => JxPersonalityDataMgr.SharedInstance.ServerMountData.ConvertAll(mount => mount.level))
        );
    }

    [Fact]
    public void A_badge_that_a_battle_has_won_is_announced_in_the_world_and_leads_to_the_others()
    {
        // One win short of 25, so that the single battle below earns the badge.
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Get<Badges>().State.Wins = 24);
        game.FightWild(Sparring.Bracklope).FightItOut();
        // The news waits until the battle has been left, and after a restart it must not come
        // again.
        Assert.False(game.Sees("Scrapper"));
        game.LeaveBattle().WaitFor("Scrapper").Click("Take a look").WaitFor("Badge bonuses");
        Assert.False(game.Restart().Pass(3).Sees("Scrapper"));
    }

    [Fact]
    public void A_chosen_outfit_and_badge_outlast_a_restart()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        Open(game, DrillPlayType.PlayType)
            .WaitFor("RightArrow/Red")
            .Click("RightArrow")
            .Pass(1)
            .Click("RightArrow")
            .Click("Unlock")
            .Click("Wear")
            .WaitFor("Worn");
        game.Click("BadgeHeadBtn").Click("Wear a badge").Click("Pathfinder").Click("Wear").WaitFor("Worn").Restart();
        // The outfit is checked by the avatar's name and the badge by its own name, both read
        // after the restart.
        Assert.Equal("rbg_hero_ranger", game.Read(() => JxPlayer.sharedInstance.m_avatarName));
        Assert.Equal(
            "Pathfinder",
            game.Read(() => JxBadgeHeadTitleDataMgr.GetInstance().GetSelfBadgeInfo()!.m_BadgeInfo.m_badgeName)
        );
    }

    [Fact]
    public void An_outfit_bought_for_crystals_can_be_worn_at_once()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        Open(game, DrillPlayType.PlayType).Click("Outfit shop").Click("Aviator").Click("Sale/Buy").Click("Confirm");
        game.WaitFor("Wear").Click("BackButton").WaitFor("RightArrow");
        Assert.True(
            game.Read(() =>
            {
                var hub = JxUIDataMgr.Instance;
                // The outfit is looked up by name in the local table, and its id must be among
                // those the player owns. Single throws unless exactly one outfit has this name.
                var bought = hub.m_CharacterSkinXml.Values.Single(skin => skin.m_SkinName == "Aviator");
                return hub.m_SkinInfo.skinIds.Contains(bought.m_SkinId);
            })
        );
    }

    [Fact]
    public void An_earned_title_is_worn_until_it_is_taken_off()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        Open(game, DrillPlayType.BadgeType).Click("Titles").Click("Field Student").Click("Wear").WaitFor("Worn");
        Assert.Contains("Field Student", game.Read(OwnPlate));
        // The plate reads as empty text until the player stands in the world, so this polls
        // instead of checking once.
        game.Restart().WaitUntil(() => game.Read(OwnPlate).Contains("Field Student"), "the title below the name");
        Open(game, DrillPlayType.BadgeType).Click("Titles").WaitFor("Worn").Click("Field Student");
        game.Click("Chosen/Remove").WaitForGone("Worn");
        Assert.DoesNotContain("Field Student", game.Read(OwnPlate));

        static string OwnPlate() => JxMainPlayerController.SharedInstance?.GetNameController?.m_NameLabel.Text ?? "";
    }

    [Fact]
    public void What_is_not_paid_for_stays_locked_and_others_badges_leave_the_own_alone()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        Open(game, DrillPlayType.MountType).Click("Unlock").WaitFor("Not enough Gold.").WaitFor("Owned 0/5");
        Assert.True(game.Sees("Cost"));
        // A long press on the material must not open its sources, whereas the click that follows
        // does.
        game.Click("Bracklope").Hold($"slot{SaddleSoap}", 1).Pass(0.5f);
        Assert.False(game.Sees("Where to find"));
        game.Click($"slot{SaddleSoap}").WaitFor("Where to find").Press(Key.Escape);
        // Going to the badges and back must keep the chosen mount, recognised here by its
        // "(1/30)".
        game.Click("Duneloper").WaitFor("(1/30)").Click("BadgeHeadBtn").Pass(1).Click("MountBtn").Pass(1);
        Assert.True(game.Sees("(1/30)"));
        // This mount is unlocked by a condition and not by payment, so no cost may show.
        game.Click("Wispel").WaitFor("To unlock");
        Assert.False(game.Sees("Cost"));
        // Feeds in another player's badge data, id 7. The own count must still read 0 of 11
        // afterwards.
        game.Run(() => JxBadgeHeadTitleDataMgr.GetInstance().GetBadgeDataInfo(new() { playerId = 7, useBadgeId = 1 }));
        game.Click("BadgeHeadBtn").WaitFor("Earned 0/11");
    }

    [Fact]
    public void Logging_out_forgets_the_worn_badge_the_team_the_chests_and_the_maps()
    {
        const int Map = 1,
            OrbCase = 100700101;
        using var game = Game.Start(PreparedSave.WellStocked);
        Open(game, DrillPlayType.BadgeType).Click("Wear a badge").Click("Wear").WaitFor("Worn").Click("BackButton");
        // The map is written straight into the client's data, since the test needs only something
        // to forget.
        game.Run(() => JxPersonalityDataMgr.SharedInstance.SaveBuyMapInfo([Map]));
        // All four must be there first, or finding them gone after logging out would prove
        // nothing.
        Assert.Equal((true, true, true, true), game.Read(Remembered));

        game.Click("PortraitButton").Click("Log out").WaitFor("Quick start");

        Assert.Equal((false, false, false, false), game.Read(Remembered));

        static (bool, bool, bool, bool) Remembered() =>
            (
                JxBadgeHeadTitleDataMgr.GetInstance().GetSelfBadgeInfo() != null,
                JxTeamsData.SharedInstance.IsPveTeamsHeroExist(),
                JxItemDataMgr.SharedInstance.GetDynamicChestInfo(OrbCase) != null,
                JxPersonalityDataMgr.SharedInstance.IsHasBuyThisMap(Map)
            );
    }

    [Fact]
    public void The_mounts_are_ordered_either_way_and_the_chosen_mount_stays_chosen()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        Open(game, DrillPlayType.MountType).Click("Grid/2/Click");
        string chosen = game.TextOf("Left/Title/Name");

        // The same press gives the opposite order the second time, so these two calls have to stay
        // in this sequence.
        var falling = SortByRarity();
        var rising = SortByRarity();

        Assert.Equal(falling.OrderDescending(), falling);
        Assert.Equal(rising.Order(), rising);
        // If all mounts were equally rare, both order checks would pass without any sorting; this
        // rules that out.
        Assert.NotEqual(falling, rising);
        Assert.Equal(chosen, game.TextOf("Left/Title/Name"));

        // Presses the sort button, picks the first order and reads the rarities by object name, as
        // a search of the scene need not follow the grid.
        List<int> SortByRarity() =>
            game.Click("head/SortBtn")
                .Click("Sort/Label_0")
                .Read(() =>
                    Scene
                        .FindAll<MountItem>()
                        .OrderBy(item => item.Object.Name)
                        .Select(item => item.F_GetMode()!.v_LocalCardInfo!.m_rare)
                        .ToList()
                );
    }

    [Fact]
    public void An_outfit_is_bought_for_crystals_and_the_next_change_has_to_wait()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int crystals = game.Crystals();

        game.Run(JxFunCollectWin.CreateWinByCharacter)
            .Click("Aviator")
            .Click("Sale/Buy")
            .Click("Confirm")
            .Click("Wear");
        // The second change falls within the waiting time, so after the restart the Aviator is
        // still worn.
        game.WaitFor("Icon1").Click("Rowan").Click("Wear").Pass(1).Restart();

        // The crystals must have dropped by one price exactly.
        Assert.Equal(
            ("rbg_hero_aviator", crystals - SkinSale.Crystals),
            game.Read(() => (JxPlayer.sharedInstance.m_avatarName, JxPlayer.sharedInstance.GetCrystal()))
        );
    }

    [Fact]
    public void An_outfit_that_has_been_earned_costs_nothing_where_outfits_are_sold()
    {
        using var game = Game.Start(PreparedSave.WellStocked);
        int crystals = game.Crystals();
        // The dot is lit while an earned outfit waits to be unlocked, and goes out once it has
        // been.
        Assert.True(game.Read(() => DotTable.IsLit(Dot.Outfits)));

        game.Run(JxFunCollectWin.CreateWinByCharacter).Click("Mariner").WaitForGone("Sale/Price");
        game.Click("Unlock").WaitFor("Wear");
        Assert.Equal(crystals, game.Crystals());
        Assert.False(game.Read(() => DotTable.IsLit(Dot.Outfits)));
    }

    private static Game Open(Game game, DrillPlayType tab) => game.Run(() => JxDrillPlayPanel.CreateWindow(tab));
}
