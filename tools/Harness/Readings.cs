namespace Fernreach.Harness;

/// <summary>What the client believes that the player has.</summary>
public static class Readings
{
    public static int Gold(this Game game) => game.Read(() => JxPlayer.sharedInstance.GetGold());

    public static int Crystals(this Game game) => game.Read(() => JxPlayer.sharedInstance.GetCrystal());

    /// <summary>How much of an item or a currency is held.</summary>
    public static int Held(this Game game, int itemId) => game.Read(() => JxUIDataMgr.Instance.GetPbItemNum(itemId));

    public static int CreatureCount(this Game game) =>
        game.Read(() => JxCharacterDataMgr.SharedInstance.GetPbCharacterList().Count);

    public static List<Card> Team(this Game game) => game.Read(() => JxTeamsData.SharedInstance.GetPveTeamCardList());

    public static List<long> TeamIds(this Game game) => game.Team().ConvertAll(card => card.id);

    /// <summary>What the player reads for a text key.</summary>
    public static string Wording(this Game game, string key) => game.Read(() => Localization.Get(key));
}
