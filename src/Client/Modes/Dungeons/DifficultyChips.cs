namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The three difficulties to choose from, with a lock on those that are not open yet.</summary>
public sealed class DifficultyChips : Component
{
    [Bound]
    private List<SceneObject> _marks = [],
        _locks = [];

    private int _highestOpen = DungeonRules.Easy;

    public string LockedKey { get; set; } = "TEAM_DIFF_LOCK_TIP";
    public Action? Picked { get; set; }

    /// <summary>What a press tells somebody who may only look; null for whoever chooses.</summary>
    public string? RefusalKey { get; set; }

    /// <summary>Asks for a difficulty that somebody else has to confirm, and that is marked only then.</summary>
    public Action<int>? Ask { get; set; }

    public int Selected { get; private set; } = DungeonRules.Easy;

    public void Show(int selected, int highestOpen)
    {
        (Selected, _highestOpen) = (selected, highestOpen);
        for (int difficulty = DungeonRules.Easy; difficulty <= DungeonRules.Hardest; difficulty++)
        {
            _marks[difficulty - 1].SetActive(difficulty == selected);
            _locks[difficulty - 1].SetActive(difficulty > highestOpen);
            _locks[difficulty - 1].GetInParents<HitBox>()?.Tip = difficulty > highestOpen ? LockedKey : "";
        }
        Picked?.Invoke();
    }

    private void Pick(int difficulty)
    {
        if (RefusalKey != null)
            JxPopupWindow.ShowText(RefusalKey);
        else if (difficulty > _highestOpen)
            JxPopupWindow.ShowText(LockedKey);
        else if (Ask != null)
        {
            if (difficulty != Selected)
                Ask(difficulty);
        }
        else
            Show(difficulty, _highestOpen);
    }
}
