namespace Fernreach.Client.Economy.Activities.Pages;

public sealed class BattleRankItemUI(SceneObject row) : RewardRowUI(row)
{
    public Sprite headIconSprite { get; } = row.Child<Sprite>("rankgrade");
}

/// <summary>A band of places. The first three bands have a medal.</summary>
public sealed class BattleRankItemView : ViewManager
{
    private static readonly int[] MedalBands = [1, 3, 10];

    public override void SetViewData(ViewBase data)
    {
        var (band, battleRankItemUI) = ((BattleRankItem)data, new BattleRankItemUI(Object));
        string key = band.NeedRank == band.FirstRank ? "ACTIVE_BATTLE_JIFEN_RANK" : "ACTIVE_BATTLE_JIFEN_RANK1";
        battleRankItemUI.Show(Localization.Format(key, band.FirstRank, band.NeedRank), band.Dropinfos);
        int medal = Array.IndexOf(MedalBands, band.NeedRank) + 1;
        battleRankItemUI.headIconSprite.SpriteName = medal > 0 ? $"NG_Rank_{medal}" : "";
        battleRankItemUI.RewardGetButton.SetActive(false);
    }
}
