namespace Fernreach.Client.Util.Constants;

/// <summary>Template names and other values that several features share.</summary>
public static partial class JxGlobalConst
{
    public const string UI_NAME_ACTIVITY = "JxEnterWinPVE";
    public const string UI_NAME_JXITEMICON = "JxItemIcon";
    public const string UI_NAME_FOURKINGS = "JxFourkings";
    public const string UI_NAEM_PROPERTYBREAK = "JxPropertyBreak";
    public const string UI_NAEM_PROPERTYHE = "JxPropertyHe";
    public const string UI_NAEM_LEARNMACHINE = "JxLearningMachineNew";
    public const string UI_NAEM_ROYALMATCH = "JxRoyalMatch";
    public const string UI_NAEM_PVPEXPLAIN = "JxPvpExplain";
    public const string UI_NAME_RESEARCH = "JxResearch";

    public const int E_HANDBOOKMAXLV = 10;

    // The stored preference that holds the chosen creature sort order.
    public const string CST_CARDS_SORT_TYPE = "CardsSortType";
}
