namespace Fernreach.Client.App.Interface;

/// <summary>The reasons for a red dot. <see cref="DotTable"/> says when each is lit.</summary>
public enum Dot
{
    None,

    // On the main screen, and on the way to what waits.
    Tasks,
    Feats,
    Adventure,
    Missions,
    StarChests,
    Events,
    Perks,
    InviterPrize,
    DailyPacks,
    VipGifts,
    PassGifts,
    Lounge,
    Rebates,
    PlayTime,
    Goals,
    Festival,
    FreeDraw,
    Collection,
    Mounts,
    Outfits,
    Friends,
    FriendRequests,
    Mail,
    Chat,
    PrivateChat,
    GuildChat,
    Guild,
    Creatures,
    Eggs,
    Research,
    Stones,
    Nests,
    NestApplications,
    LeaguePrizes,
    LeagueTasks,
    LeagueGrades,

    // These belong to one creature.
    NewMove,
    Evolution,
    ApexForm,
    LegendPrize,
}
