using System.Text.RegularExpressions;

namespace Fernreach.Dev.Checks;

/// <summary>Verifies the text keys, sprites and templates that the game's code names outright.</summary>
public sealed partial class CodeNamesCheck : IContentCheck
{
    /// <summary>A whole literal, or a plain condition that chooses between two.</summary>
    private const string Names = """\s*(?:[^;,"()?]*\?\s*"(?<name>[^"]+)"\s*:\s*)?"(?<name>[^"]+)"\s*[,;)]""";

    public void Run(CheckReport report)
    {
        report.RequireInCode(TextKey(), "text", Localization.Has);
        report.RequireInCode(BattleLine(), "text", Localization.Has);
        report.RequireInCode(ForeignText(), "call of Localization around the text", text => !Localization.Has(text));
        report.RequireInCode(SpriteName(), "sprite", report.HasSprite);
        report.RequireInCode(TemplatePath(), "template", path => Templates.Find(path) != null);
    }

    [GeneratedRegex(@"(?:Localization\.(?:Get|Format)\(|\.Key =|JxPopupWindow\.ShowText\()" + Names)]
    private static partial Regex TextKey();

    /// <summary>What is said of a move, a trait or a status: the key follows the damage, if there is any.</summary>
    [GeneratedRegex("""\b(?:Tip|TipAlone|Hurt|Haunt|Forbid|AnnounceEnd)\((?:[^;"]*,)?""" + Names)]
    private static partial Regex BattleLine();

    /// <summary>A text in another language, whose English stands in the table: nobody looks it up later.</summary>
    [GeneratedRegex(
        """(?<!(?:Localization\.\w+|BattleTips\.\w+)\([^;()]*)"(?<name>[^"\n]*\p{IsCJKUnifiedIdeographs}[^"\n]*)\x22"""
    )]
    private static partial Regex ForeignText();

    [GeneratedRegex(@"\bSpriteName =" + Names)]
    private static partial Regex SpriteName();

    [GeneratedRegex(@"(?:CreateUiPrefab(?:<\w+>)?\(|v_PrefabPath =>)" + Names)]
    private static partial Regex TemplatePath();
}
