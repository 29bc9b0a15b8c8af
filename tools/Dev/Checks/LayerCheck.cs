/*
 * Goes through the uses that CodeUses.In finds in the client's assembly, and reports a fault when
 * a type of the lower layer uses a client type outside it and no row of Exceptions allows the
 * pair. Run asks IsLower about both ends. IsLower and the exceptions both rest on Matches, which
 * compares the beginnings of full names.
 */
namespace Fernreach.Dev.Checks;

/// <summary>Verifies that the client's lower layer knows no feature, so that each can be read, tested and changed without the features.</summary>
public sealed class LayerCheck : IContentCheck
{
    private const string Root = "Fernreach.Client.";
    private const string Anybody = "";

    /// <summary>
    /// Compared with the first part of the namespace after Root: Fernreach.Client.Ui.Windows gives
    /// Ui, which is lower, while Fernreach.Client.App.Settings gives App, which is not.
    /// </summary>
    private static readonly string[] LowerLayer = ["Core", "Net", "Util", "Data", "Ui"];

    /// <summary>Who may use what, by the beginnings of their names below "Fernreach.Client".</summary>
    private static readonly (string User, string Used)[] Exceptions =
    [
        (Anybody, "App.JxAppManager"),
        (Anybody, "App.Platform."),
        (Anybody, "App.Settings."),
        ("Ui.Windows.JxUIWindowMgr", "App."),
        ("Ui.Windows.JxBaseUIMgr", "App."),
        ("Data.Players.JxPlayer", ""),
        ("Data.Players.JxUserDataMgr", ""),
        ("Data.Holders.JxLocalActivityDataMgr", ""),
        ("Util.Helpers.JxCommon", "Items."),
        ("Util.Helpers.JxCommon", "Quests."),
        ("Ui.Dialogs.JxMarqueeWindow", "Battle.Control."),
        ("Ui.Dialogs.JxMarqueeWindow", "Quests.Tutorials."),
    ];

    public void Run(CheckReport report)
    {
        foreach (var (user, member) in CodeUses.In(typeof(JxAppManager).Assembly))
        {
            // A member counts as its declaring type, so that methods, fields and types are judged
            // alike.
            var used = CodeUses.Outermost(member as Type ?? member.DeclaringType!);
            if (
                IsLower(user) is true
                && IsLower(used) is false
                && !Array.Exists(Exceptions, known => Matches(user, known.User) && Matches(used, known.Used))
            )
                report.Faults.Add(
                    $"{CodeUses.FileOf(user)} uses {used.Name}, but {string.Join(", ", LowerLayer)} know no feature: "
                        + "let the feature pass in or register what is needed (docs/architecture.md lists the exceptions)"
                );
        }
    }

    /// <summary>Null for what is not the client's.</summary>
    private static bool? IsLower(Type type) =>
        Matches(type, "") ? LowerLayer.Contains(type.Namespace![Root.Length..].Split('.')[0]) : null;

    /// <summary>
    /// Compares prefixes, so the row for Data.Players.JxPlayer also covers longer names that begin
    /// with it.
    /// </summary>
    private static bool Matches(Type type, string beginning) => type.FullName?.StartsWith(Root + beginning) == true;
}
