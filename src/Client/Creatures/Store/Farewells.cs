namespace Fernreach.Client.Creatures.Store;

/// <summary>Whom the player may miss among creatures that are about to go for good. Whatever takes creatures asks about these first.</summary>
public static class Farewells
{
    private const int MostNamed = 3,
        MostBonds = 2;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <summary>A line each about rare colours, trained creatures and bonds. None if nobody would be missed.</summary>
    public static List<string> Warnings(IEnumerable<Card> leaving)
    {
        List<Card> cards = [.. leaving];
        return
        [
            .. Warning("FAREWELL_RARE_COLOUR", cards.FindAll(JxCharacterDataMgr.IsRareColour)),
            .. Warning("FAREWELL_TRAINED", cards.FindAll(IsTrained)),
            .. BondWarning(cards),
        ];
    }

    /// <summary>Lets them go, after a question if the player may miss somebody.</summary>
    /// <param name="deed">The key of the deed's name.</param>
    public static void AskFirst(string deed, IEnumerable<Card> leaving, Callback go)
    {
        var warnings = Warnings(leaving);
        if (warnings.Count == 0)
            go();
        else
            JxQueryWindow.Ask(deed, string.Join('\n', [.. warnings, Localization.Get("FAREWELL_ASK")]), go);
    }

    /// <summary>A creature has experience, a name and the rest from its keeper alone, and its level also from the wild.</summary>
    public static bool IsTrained(Card card) =>
        card
            is not {
                exp: 0,
                star: <= 1,
                quality: <= 1,
                awakenLevel: 0,
                awakenExp: 0,
                strengthenLevel: 0,
                strengthenExp: 0,
                individualAbilityResetTimes: 0,
                zSkillGrade: 0,
                megaCardId: 0,
                addHatchTimes: 0,
                name: ""
            }
        || card.hardAbility.Exists(effort => effort.value > 0);

    /// <summary>Names the bonds that would weaken. Bonds between species last for as long as the player has one of each.</summary>
    public static IEnumerable<string> BondWarning(List<Card> leaving)
    {
        var table = JxUIDataMgr.Instance.m_JxPropertyInfo;
        var all = Store.GetPbCharacterList();
        var (now, then) = (Store.Table.ByForm(all), Store.Table.ByForm(all.Except(leaving)));
        string[] weakened =
        [
            .. table
                .m_PetBookFettersList.Where(bond =>
                    bond.m_uclockLv <= JxPlayer.sharedInstance.GetLv()
                    && table.BondLevelOf(bond, then) < table.BondLevelOf(bond, now)
                )
                .Select(bond => bond.m_fettersName),
        ];
        if (weakened.Length > 0)
            yield return Localization.Format("FAREWELL_BONDS", Named(weakened, MostBonds));
    }

    private static IEnumerable<string> Warning(string key, List<Card> cards)
    {
        if (cards.Count == 0)
            yield break;
        string[] names =
        [
            .. cards.Select(card => Localization.Format("FAREWELL_NAME", JxCardHelp.F_GetName(card), card.level)),
        ];
        yield return Localization.Format(key, Named(names, MostNamed));
    }

    private static string Named(string[] names, int most)
    {
        var first = string.Join(", ", names.Take(most));
        return names.Length > most ? Localization.Format("FAREWELL_MORE", first, names.Length - most) : first;
    }
}
