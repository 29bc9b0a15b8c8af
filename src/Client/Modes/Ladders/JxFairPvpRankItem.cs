/*
 * Shows one ranking entry and remembers whose it is, so that a tap can ask for that player's
 * profile. Init may run again on the same row with another entry, and therefore sets each label,
 * the player id and the background every time.
 */
namespace Fernreach.Client.Modes.Ladders;

/// <summary>A row of the fair ladder's ranking.</summary>
public sealed class JxFairPvpRankItem : Component
{
    [Bound]
    private Label RankLabel = null!,
        NameLabel = null!,
        IntegralLabel = null!;

    [Bound]
    private Sprite BgSprite = null!;

    private int mPlayerId;

    public static JxFairPvpRankItem Create(SceneObject parent, RankingsItem rankInfo)
    {
        var row = ResourceMgr.CreateUiPrefab<JxFairPvpRankItem>("FairPvpRankItem", parent);
        row.Init(rankInfo);
        return row;
    }

    /// <summary>
    /// An entry without player info gives an empty name and id 0, which also clears what a reused
    /// row showed before.
    /// </summary>
    public void Init(RankingsItem rankInfo)
    {
        (RankLabel.Text, IntegralLabel.Text) = ($"{rankInfo.ranking}", $"{rankInfo.pvpScore}");
        (NameLabel.Text, mPlayerId) = (rankInfo.pinfo?.name ?? "", rankInfo.pinfo?.id ?? 0);
        // Places 1 to 3 have their own backgrounds, and any other ranking, 0 included, gets the
        // plain one.
        BgSprite.SpriteName = rankInfo.ranking switch
        {
            1 => "slice_bg_4",
            2 => "slice_bg_5",
            3 => "slice_bg_6",
            _ => "slice_bg_1",
        };
    }

    public void ClickItem() =>
        JxPlayerInfoPopup.Ask(
            new SeeOtherPlayerInfoCS { playerId = mPlayerId, rankingsType = (int)RankingPanelEnum.FairBattle }
        );
}
