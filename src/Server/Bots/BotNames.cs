namespace Fernreach.Server.Bots;

/// <summary>What the bots are called. No character of the story has any of these names.</summary>
internal static class BotNames
{
    /// <summary>Shifts the list, so that a name stands for another strength in each realm.</summary>
    private const int ShiftPerRealm = 13;

    private static readonly string[] Names = (
        "Acorn Bramble Cowslip Dunlin Elmsley Fennel Gorse Heather Iris Jonquil Kestrel Lapwing Medlar Nettle Osier Plover "
        + "Quince Rush Sedge Teasel Umber Vetch Willow Yarrow Aspen Burdock Campion Damson Eider Flax Godwit Heron "
        + "Ling Mallow Pipit Redpoll Siskin Tulip Whin Wigeon"
    ).Split(' ');

    public static string Of(int realmId, int number) =>
        Names[(number + (realmId - 1) * ShiftPerRealm) % Names.Length] + SimulatedPlayers.NameMark;
}
