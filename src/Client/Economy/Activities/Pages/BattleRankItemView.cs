/*
 * Draws one row of the ranking prizes: the band's caption, its rewards and, for the top bands, a
 * medal.
 */
namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class BattleRankItemUI(SceneObject row)
{
    public Sprite headIconSprite { get; } = row.Child<Sprite>("rankgrade");
    public Label rankDes { get; } = row.Child<Label>("lb_rankdes");
    public Grid rewardNode { get; } = row.Child<Grid>("node_right");
    public SceneObject rewardButton { get; } = row.Child("btn_get");
}

/// <summary>A band of places. The first three bands have a medal.</summary>
public sealed class BattleRankItemView : ViewManager
{
    /// <summary>
    /// The last place of each medal band, in medal order.
    /// </summary>
    private static readonly int[] MedalBands = [1, 3, 10];

    public override void SetViewData(ViewBase data)
    {
        var (band, battleRankItemUI) = ((BattleRankItem)data, new BattleRankItemUI(Object));
        battleRankItemUI.rankDes.Text = (band.FirstRank, band.NeedRank) switch
        {
            (1, 1) => Localization.Get("第1名奖励"),
            (2, 3) => Localization.Get("第2-3名奖励"),
            (4, 10) => Localization.Get("第4-10名奖励"),
            (11, 50) => Localization.Get("第11-50名奖励"),
            var (first, last) => TierRow.BandText(first, last),
        };
        battleRankItemUI.rewardNode.ShowRewards(band.Dropinfos?.rewardItems ?? []);
        // IndexOf gives -1 for an unlisted place, which the added 1 turns into 0, meaning no
        // medal. A band ending at 3 has index 1 and gets NG_Rank_2; one ending at 50 gets an empty
        // sprite name.
        int medal = Array.IndexOf(MedalBands, band.NeedRank) + 1;
        battleRankItemUI.headIconSprite.SpriteName = medal > 0 ? $"NG_Rank_{medal}" : "";
        // The button is hidden because these rows offer nothing to claim.
        battleRankItemUI.rewardButton.SetActive(false);
    }
}
