namespace Fernreach.Dev.Gallery.App.Settings;

/// <summary>The two settings dialogs and what they open.</summary>
public static class SettingsGallery
{
    [Shown]
    public static void Account(Game game) => game.OpenSystemPopup();

    [Shown]
    public static void Options(Game game) => game.OpenSystemPopup().Click("Options");

    [Shown]
    public static void World(Game game) => game.OpenSystemPopup().Click("BtnScene");

    [Shown]
    public static void Version(Game game) => game.OpenSystemPopup().Click("BtnVersion");

    [Shown]
    public static void Name(Game game) => game.OpenSystemPopup().Click("Change name");

    [Shown]
    public static void Portrait(Game game) => game.OpenSystemPopup().Click("Change portrait");

    [Shown]
    public static void GiftCode(Game game) => game.OpenSystemPopup().Click("Gift code");

    [Shown]
    public static void BugReport(Game game) => game.OpenSystemPopup().Click("Report a bug");

    [Shown]
    public static void Help(Game game) => game.OpenSystemPopup().Click("BtnCall");

    [Shown]
    public static void Servers(Game game) => game.OpenSystemPopup().Click("BtnChange");

    [Shown]
    public static void GameNote() => JxUISystemPopup_Info.OnClickGameNotice();

    [Shown]
    public static void Profile() => JxSystemSettingWindow.Create();

    [Shown]
    public static void ProfileOptions() => JxSystemSettingWindow.CreateSettingPanel();

    [Shown]
    public static void ProfileName(Game game) => game.Run(Profile).Click("RenameBtn").Settle();

    [Shown]
    public static void ProfilePortrait(Game game) =>
        game.Run(Profile).Click("PortraitBtn").Click("PortraitPanel/Grid/3");

    [Shown]
    public static void ProfileBlocked(Game game)
    {
        var rook = game.Server.Prepare(PreparedSave.NewPlayer, "Rook", Game.Password);
        game.Run(() => FriendRequests.SetBlocked(rook, "Rook", true)).Run(Profile).Click("BlackListBtn");
    }

    [Shown(Seconds = 3f)]
    public static void GiftedCreature(Game game) =>
        game.OpenSystemPopup().Click("Gift code").Fill("Code", "tuftle").Click("Redeem");

    [Shown]
    public static void ExtrasOffer() => UILoadingNeedResourse.Offer(() => { }, 30010001, "3");

    [Shown(Seconds = 1.4f)]
    public static void Gains()
    {
        JxComeResourceWindow.ShowGain((int)ItemId.E_GOLD, 500);
        JxComeResourceWindow.ShowGain((int)ItemId.E_CRYSTAL, 20);
    }

    [Shown]
    public static void ProfileOutfits() => JxSystemSettingWindow.CreateCharacterPanel();

    [Shown]
    public static void ProfileMounts() => JxSystemSettingWindow.CreateMountPanel();

    [Shown]
    public static void InBattle(Game game) =>
        game.FightWild(Sparring.Bracklope, 1).Run(JxSystemSettingWindow.CreateSettingPanel);
}
