namespace Fernreach.Client.App.Interface;

/// <summary>What the player has looked at of what is new about a creature. It is news again once the creature has changed its species.</summary>
public static class SeenNews
{
    private static string Key => $"{JxPerferKeys.SeenNews}{JxPlayer.sharedInstance.GetId()}";

    private static string[] Entries => Preferences.GetString(Key).Split(',');

    public static bool Contains(Dot dot, Card card) => Entries.Contains(EntryOf(dot, card));

    /// <summary>Notes another, and forgets those of creatures that are gone or have changed.</summary>
    public static void Add(Dot dot, Card card)
    {
        var present = JxCharacterDataMgr.SharedInstance.GetPbCharacterList();
        Preferences.SetString(
            Key,
            string.Join(
                ',',
                Entries
                    .Where(entry => present.Exists(owned => entry.EndsWith(MarkOf(owned), StringComparison.Ordinal)))
                    .Union([EntryOf(dot, card)])
            )
        );
    }

    private static string EntryOf(Dot dot, Card card) => dot + MarkOf(card);

    private static string MarkOf(Card card) => $":{card.id}:{card.cardId}";
}
