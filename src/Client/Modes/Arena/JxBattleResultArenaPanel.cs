/*
 * Works out what an arena challenge changed by setting the reply's new totals against the stored
 * standing and notes, then hands the differences to the shared result page.
 */
namespace Fernreach.Client.Modes.Arena;

/// <summary>The result page of an arena challenge. The stored standing and notes are still those from before it.</summary>
public sealed class JxBattleResultArenaPanel : PvpResultPage
{
    public void ShowResult(EndChallengeSC result, bool isWin)
    {
        Open(isWin);
        var profile = JxPersonalityDataMgr.SharedInstance;
        var before = profile.m_PvpData ?? new();
        int change = result.score - before.MPvpScore;
        // The minus sign is written in the text, so Abs strips the number's own: 1000 falling to
        // 985 shows "(-15)".
        m_scoreLabel.Text = isWin
            ? Gain(result.score, change)
            : $"[FFE15A]{result.score}[-] [FF7843](-{Math.Abs(change)})[-]";
        int notes = result.glory - JxPlayer.sharedInstance.GetPvpBook();
        ShowPrize(ItemId.E_PVP_BOOK, notes, Gain(result.glory, notes));
        bool hasMoved = isWin ? result.level > before.MMyPvpLevel : result.level < before.MMyPvpLevel;
        // Without a move, both grades passed are the new one. Grades count from 1, the list from
        // 0.
        ShowGrade(hasMoved ? before.MMyPvpLevel : result.level, result.level, level =>
            profile.Data.m_localArenaLevelInfoList.ElementAtOrDefault(level - 1)?.m_arenaLevelName ?? ""
        );
    }

    private static string Gain(int total, int change) => $"[FFE15A]{total}[-] [EDFF77](+{change})[-]";
}
