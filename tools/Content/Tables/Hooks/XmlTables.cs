/*
 * Turns source sections of plain key and value rows into XML files in the table folder, one file
 * for each section. Derive builds a root element for each name in Elements and hands it to Write,
 * which scrambles the text and stores it.
 */
using System.Xml.Linq;

namespace Fernreach.Content.Tables.Hooks;

/// <summary>Writes the scrambled XML tables from sections such as "xml.riskerShop". A row's keys are its elements.</summary>
public sealed class XmlTables : ITableHook
{
    /// <summary>
    /// The name serves as section, row element and file name alike. The value lists the allowed
    /// keys, split at spaces and sensitive to case; a key that a row lacks is not reported.
    /// </summary>
    private static readonly Dictionary<string, string> Elements = new()
    {
        ["riskerShop"] =
            "riskerShopLv itemRefreshCount itemRefreshInterval shopDiscount riskerShopRefreshTimes "
            + "refreshCost extendRefreshTimes discountPro",
        ["storyChat"] =
            "storyChatId storyChatName storyCharacterRes characterDirection chatContent "
            + "nextStoryChatId isMask offsetX",
        ["rbStore"] = "storeContent unlockGoldCost unlockCrystalCost",
        ["trainingUnitUnlockCondition"] = "trainingUnitId isOpenDefault unlockCost",
        ["trainingSys"] = "trainingLv levelUpCost expPerSecond",
        ["unlockCondition"] = "unlockConditionId userLvCondition",
        ["RbChoosen"] = "orederId rbId defaultLv",
    };

    public void Derive(TableBuild build)
    {
        // The stages lie on the maps of their areas, so no chapter has a map of its own.
        Write(build, "ChapterMapCoor", new("root"));
        foreach (var (name, elements) in Elements)
        {
            var root = new XElement("root");
            foreach (var row in build.Section<Dictionary<string, string>>($"xml.{name}"))
            {
                // Only the first unknown key is named, and the whole row is then left out.
                if (row.Keys.Except(elements.Split(' ')).FirstOrDefault() is { } unknown)
                    build.Report(row, $"{name} has no element '{unknown}'");
                else
                    root.Add(new XElement(name, row.Select(entry => new XElement(entry.Key, entry.Value))));
            }
            // Written even if no row was accepted; the file then holds an empty root.
            Write(build, name, root);
        }
    }

    private static void Write(TableBuild build, string name, XElement root) =>
        build.Content.WriteFile($"{TableFiles.Folder}{name}.rc2", DataScrambler.PackText(root.ToString()));
}
