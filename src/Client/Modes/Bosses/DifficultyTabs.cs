namespace Fernreach.Client.Modes.Bosses;

/// <summary>The four tabs over a boss's or a king's team. Difficulties count from 1.</summary>
public sealed class DifficultyTabs : Component
{
    [Bound]
    private List<SceneObject> _marks = [],
        _locks = [];

    private IReadOnlyList<int> _levels = [];

    public Action<int>? Picked { get; set; }

    /// <param name="levels">The player level that each difficulty needs; none if all are open.</param>
    public void Show(int selected, IReadOnlyList<int> levels)
    {
        _levels = levels;
        for (int difficulty = 1; difficulty <= _marks.Count; difficulty++)
        {
            _marks[difficulty - 1].SetActive(difficulty == selected);
            _locks[difficulty - 1].SetActive(IsLocked(difficulty));
            _locks[difficulty - 1]
                .GetInParents<HitBox>()
                ?.Tip = IsLocked(difficulty) ? Localization.Format("ACTIVITY_TITLE_586", levels[difficulty - 1]) : "";
        }
    }

    private bool IsLocked(int difficulty) =>
        JxPlayer.sharedInstance.GetLv() < _levels.ElementAtOrDefault(difficulty - 1);

    private void Pick(int difficulty)
    {
        if (IsLocked(difficulty))
            JxPopupWindow.ShowText("ACTIVITY_TITLE_586", _levels[difficulty - 1]);
        else
            Picked?.Invoke(difficulty);
    }
}
