namespace Fernreach.Client.Social.Mail;

/// <summary>The letters that the player has looked at. The server keeps no account of that, so it stays on this machine.</summary>
public static class ReadLetters
{
    private static string Key => $"{JxPerferKeys.ReadLetters}{JxPlayer.sharedInstance.GetId()}";

    private static string[] Ids => Preferences.GetString(Key).Split(',');

    public static bool Contain(long letterId) => Ids.Contains($"{letterId}");

    /// <summary>Notes another, and forgets those that are gone.</summary>
    public static void Add(long letterId, IEnumerable<long> present) =>
        Preferences.SetString(
            Key,
            string.Join(',', Ids.Intersect(present.Select(id => $"{id}")).Union([$"{letterId}"]))
        );
}
