/*
 * Draws the ranking of the festival window: the listed places, the player's own place and a note
 * for an empty list. ShowRanking reads _info, so it has to run after a new state is stored there.
 */
namespace Fernreach.Client.Modes.Stages;

public partial class StageActivityWin
{
    [Bound]
    private SceneObject _ranking = null!,
        _placePattern = null!,
        _ownPlace = null!,
        _nobody = null!;

    [Bound]
    private Grid _places = null!;

    private static void ShowPlace(SceneObject row, StageRankItemInfo entry)
    {
        // A rank of 0 or below is shown as a dash.
        row.Child<Label>("Place").Text = entry.rank > 0 ? $"{entry.rank}" : "-";
        row.Child<Label>("Name").Text = entry.name;
        row.Child<Label>("Wins").Text = $"{entry.outPut}";
    }

    private void ShowRanking()
    {
        _ranking.SetActive(_info.isRank);
        _places.Object.DestroyChildren();
        foreach (var entry in _info.rankItems)
            ShowPlace(_places.AddRow(_placePattern, $"Place{entry.rank}"), entry);
        _nobody.SetActive(_info.rankItems.Count == 0);
        // The own place is a fixed row outside the list, hidden when the reply has none.
        _ownPlace.SetActive(_info.oweRank != null);
        if (_info.oweRank is { } own)
            ShowPlace(_ownPlace, own);
    }
}
