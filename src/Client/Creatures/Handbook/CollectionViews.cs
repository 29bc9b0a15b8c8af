/*
 * Turns rows of the handbook table into label texts, so that the windows about a collection word
 * levels, conditions and bonuses alike. It keeps no state and reads the table afresh on each call.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>What the windows about a collection draw alike.</summary>
public static class CollectionViews
{
    private const int FlatAmount = 1;

    public static JxLocalDataMgr Table => JxLocalDataMgr.Instance;

    /// <summary>
    /// An amount of 50 reads "50" for type 1 and "50%" for any other type.
    /// </summary>
    public static string IsPercentage(int handBookAttr, int num) => handBookAttr == FlatAmount ? $"{num}" : $"{num}%";

    /// <summary>
    /// The need is stored as a share: 0.6 is written as 60.
    /// </summary>
    public static string Condition(JxLocalHandBookBase level) =>
        Localization.Format("NG_HandBookUpgradeCondition", Maths.RoundToInt(100 * level.m_needCollects));

    /// <summary>Writes the two bonuses of a level on two labels, each with a child "Num".</summary>
    public static void ShowBonuses(List<Label> lines, int id, int level)
    {
        // When the level or its bonus row is missing, both labels keep their former text, so
        // callers must hide them if that would mislead.
        if (Table.GetHandBookUpgrade(id, level) is not { } row || Table.GetHandBookAttr(row.m_attr) is not { } attr)
            return;
        Show(
            lines[0],
            attr.m_petType_1,
            attr.attributeType_1,
            IsPercentage(attr.m_percentageType_1, attr.m_attributeNum_1)
        );
        Show(
            lines[1],
            attr.m_petType_2,
            attr.attributeType_2,
            IsPercentage(attr.m_percentageType_2, attr.m_attributeNum_2)
        );

        static void Show(Label line, int element, int stat, string amount)
        {
            line.Text = Localization.Format(
                "NG_HandBookProperty",
                Localization.Get($"FETTER_TYPE_EX_{element}"),
                Localization.Get($"ZCRYSTAL_PET_ABILITY{stat}")
            );
            line.Object.Child<Label>("Num").Text = $"+{amount}";
        }
    }
}
