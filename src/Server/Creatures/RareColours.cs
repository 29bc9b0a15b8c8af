namespace Fernreach.Server.Creatures;

/// <summary>For the upgrade of saves that listed rare colours as species of their own. Rules ask the tables.</summary>
internal static class RareColours
{
    private const int First = 170_110_000,
        Last = 170_119_999;

    public static int PlainOf(int id) => id is >= First and <= Last ? id - JxLocalCharacterInfo.FlashIdOffset : id;
}
