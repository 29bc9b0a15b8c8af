/*
 * Plays through town life: shops and healing, counters that guided walks must get past, worn items
 * as seen by a second player, and lamps that follow the clock. Walks are started on the hero's
 * controller, while most other actions are clicks on visible buttons. Server state such as health
 * or the hour is changed through Edit, and a wait for the client to show it follows before the
 * next step. IsDressedUp and AreLampsLit are shared so that the same condition can be awaited
 * before and after a restart.
 */
using static Fernreach.Harness.TalkingSteps;

namespace Fernreach.Journeys.World;

public sealed class TownJourneys
{
    private const int Saltmere = 110600003,
        Hearthfell = 110600004;

    private static JxMainPlayerController Hero => JxMainPlayerController.SharedInstance!;

    private static JxLocalRBAreaInfo Area => JxSceneMgr.Instance!.AreaInfo!;

    [Theory]
    [InlineData(WorldSteps.Town, "Barley")]
    [InlineData(Saltmere, "Tuck")]
    [InlineData(Hearthfell, "Mitts")]
    public void A_town_has_a_keeper_who_opens_the_shop_and_a_nurse_who_heals(int town, string keeper)
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // The prepared save already starts in the first town, so only the other two need a
        // journey.
        if (town != WorldSteps.Town)
            game.TravelTo(town).OnFoot();
        game.Run(() => Hero.SeekNpc(Area.m_shopNpc)).InTalk();
        game.WaitFor(keeper);
        Browse(game);
        // The second visit begins with the button, from where the guided walk ended, so both ways
        // of opening the shop are covered.
        Browse(game.Click("Interact"));

        // The walk starts at the shop's counter.
        game.Edit(player => player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1)
            .WaitFor(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].hp == 1)
            .Click("RecoverButton")
            .Click("Walk to nurse")
            .HearOut()
            .WaitFor(() => JxTeamsData.SharedInstance.GetPveTeamCardList()[0].hp > 1)
            .OnFoot();

        static void Browse(Game game) =>
            game.HearOut().WaitFor(() => JxRiskerShopWindow.GetInstance() != null).Pass(1).Click("BackButton").OnFoot();
    }

    [Fact]
    public void Counters_let_a_guided_walk_pass_and_keep_the_button_between_them()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        var (clinic, shop) = game.Read(() =>
            (
                Scene.FindWithTag(JxTagLayer.CharacterCentre)!.Position,
                Scene.FindWithTag(JxTagLayer.FriendShop)!.Position
            )
        );
        // Two units back from the shop, at ground height. The walk there starts at the clinic's
        // counter, and the button must be usable at its end.
        var front = shop.WithY(0) + Vector3.Back * 2;
        game.PlaceAt(clinic.WithY(0)).WalkTo(front).Pass(0.3f);
        Assert.True(game.CanClick("Interact"));

        game.PlaceAt(front + Vector3.Right * 6).Run(() => Hero.SeekNpc(Professor)).InTalk();
        // The guided walk must end within 3 units of the NPC, near enough for a talk, although it
        // began 6 units to the side of the shop.
        Assert.True(
            game.Read(() => JxSceneMgr.Instance!.GetNpcController(Professor)!.CheckTargetDistance(Hero.Object)) < 3
        );

        // The shopkeeper cuts in.
        game.Run(() => Hero.HandleFriendShop()).HearOut().WaitFor(() => JxRiskerShopWindow.GetInstance() != null);
    }

    [Fact]
    public void A_mount_an_outfit_and_a_badge_are_worn_in_the_world_and_seen_by_others()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        var friend = game.Join(PreparedSave.FirstRoute, "Wren").OnFoot();
        int id = game.PlayerId;
        // The friend has to know this player, with the player's data loaded, before anything is
        // put on. The later wait then shows changes reaching someone already in view.
        friend.WaitFor(() => JxSceneMgr.Instance!.GetControllerById(id)?.GetPlayerInfo() != null);

        game.Click("Collection").Click("Mounts").Click("Ride").WaitFor("Dismount");
        game.Click("Outfits")
            .Click("RightArrow")
            .Pass(1)
            .Click("RightArrow")
            .Click("Unlock")
            .Click("Wear")
            .WaitFor("Worn");
        game.Click("BadgeHeadBtn").Click("Wear a badge").Click("Pathfinder").Click("Wear").WaitFor("Worn");
        game.Click("BackButton").OnFoot().WaitFor(() => IsDressedUp(Hero));
        friend.WaitFor(() => IsDressedUp(JxSceneMgr.Instance!.GetControllerById(id)));

        // A rider is faster, and all of it outlasts a restart on either side.
        Assert.True(Stride(game.Restart().OnFoot()) > Stride(friend.Restart().OnFoot()) * 1.05f);
        game.WaitFor(() => IsDressedUp(Hero));
        friend.WaitFor(() => IsDressedUp(JxSceneMgr.Instance!.GetControllerById(id)));

        // Arguments are evaluated from left to right, so the first position is taken before the
        // key is held and the second after it. The friend has no mount and gives the measure: the
        // rider must cover over 5 percent more in the same time.
        static float Stride(Game game) => Vector3.Distance(game.PlayerPosition(), game.Hold(Key.W, 1).PlayerPosition());
    }

    [Fact]
    public void Once_switched_on_the_lamps_follow_the_clock_also_after_a_restart()
    {
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        game.Click("PortraitButton")
            .Click("BtnScene")
            .Click("DayNightToggle")
            .Click("SystemSettingPopupWindow/CloseButton");
        // At hour 17 the lamps are still dark, and skipping two minutes is enough to light them.
        // Waiting for the client's hour first keeps the check for darkness from passing on an
        // older time.
        game.Edit(player => player.Get<Skies>().SetHour(17)).WaitFor(() => UIWeatherMgr.GetCurrentHour() == 17);
        Assert.False(game.Read(AreLampsLit));
        game.Skip(TimeSpan.FromMinutes(2)).WaitFor(AreLampsLit).Restart().OnFoot().WaitFor(AreLampsLit);
        game.Edit(player => player.Get<Skies>().SetHour(6)).WaitFor(() => !AreLampsLit());
    }

    private static bool AreLampsLit() => JxSceneMgr.Instance!.m_NightEffectRoot!.IsActive;

    /// <summary>
    /// A missing player gives false, so this can be awaited before the controller exists. Mount,
    /// badge and outfit must be present together, and inactive parts are left out so that a hidden
    /// outfit does not count.
    /// </summary>
    private static bool IsDressedUp(JxPlayerControllerBase? player) =>
        player is { GetIsRide: true, GetNameController.m_TitleSprite.Object.IsActive: true }
        && player.Object.Subtree(includeInactive: false).Any(part => part.Name.StartsWith("rbg_hero_ranger"));
}
