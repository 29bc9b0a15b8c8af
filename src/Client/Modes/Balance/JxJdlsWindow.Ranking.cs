/*
 * Requests the draft ranking and draws the player's own line and a row for each of the best. The
 * reply to AskRanking arrives in OnNETWORKResp, which passes its entries to ShowRanking. Entry 0
 * is the player's own, so the index of each later entry serves directly as its rank.
 */
namespace Fernreach.Client.Modes.Balance;

public sealed partial class JxJdlsWindow
{
    private const int Podium = 3;

    /// <summary>The sprites of the podium are numbered on from this.</summary>
    private const int PodiumSprites = 25;

    [Bound]
    private SceneObject m_ranking = null!,
        m_rankSan = null!,
        m_noDataTip = null!;

    [Bound]
    private Grid m_rankGrid = null!;

    [Bound]
    private Label m_myRank = null!,
        m_myRankname = null!,
        m_myRankTimes = null!;

    [Bound]
    private Sprite m_myRankIcon = null!;

    private static void AskRanking() =>
        Send(ProtocolId.E_DOUBLE_BATTLE_251061, new RankInfoCS { type = (int)RankingPanelEnum.Draft });

    /// <param name="entries">The player's own, then the best.</param>
    private void ShowRanking(List<RankingsItem> entries)
    {
        // Without an entry the line falls back to the win count kept in the run data and the text
        // for being unranked.
        var own = entries.FirstOrDefault();
        m_myRankname.Text = JxPlayer.sharedInstance.GetName();
        m_myRankIcon.ShowPortrait(JxPlayer.sharedInstance.GetPortrait());
        m_myRankTimes.Text = $"{own?.pvpScore ?? Run.winNineNumTimes}";
        m_myRank.Text = own?.ranking > 0 ? $"{own.ranking}" : Localization.Get("ACTIVITY_TITLE_512");

        m_rankGrid.Object.DestroyChildren();
        for (int rank = 1; rank < entries.Count; rank++)
            ShowRankRow(m_rankGrid.AddRow(m_rankSan, $"Rank{rank}"), rank, entries[rank]);
        m_rankGrid.Arrange();
        // A single entry is only the player's own, so the list below it is still empty.
        m_noDataTip.SetActive(entries.Count <= 1);
    }

    private static void ShowRankRow(SceneObject row, int rank, RankingsItem entry)
    {
        string realm = Data.ShortRealmName(entry.serverId) ?? "";
        // Ranks 1 to 3 get the sprites 026 to 028 and no number; from 4 on the sprite is empty and
        // the number is shown.
        row.Child<Sprite>("RankIcon").SpriteName = rank <= Podium ? $"0{PodiumSprites + rank}" : "";
        row.Child<Label>("Rank").Text = rank <= Podium ? "" : $"{rank}";
        row.Child<Sprite>("PlayerIcon").ShowPortrait(entry.pinfo);
        row.Child<Label>("Name").Text = entry.pinfo?.name ?? "";
        row.Child<Label>("Name1").Text = Localization.Format("DRAFT_REALM", realm);
        row.Child<Label>("Times").Text = $"{entry.pvpScore}";
    }
}
