namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The three difficulties to choose from, with a lock on those that are not open yet.</summary>
public sealed class DifficultyChips : Component
{
    [Bound]
    private List<SceneObject> _marks = [],
        _locks = [];

    private int _highestOpen = DungeonRules.Easy;

    /// <summary>What is missing for a locked difficulty. The one before it is named in the text.</summary>
    public string LockedKey { get; set; } = "TEAM_DIFF_LOCK_TIP";

    /// <summary>For a text that is about other locks too: the sentence in it that names the difficulty.</summary>
    public string? ReasonKey { get; set; }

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
            _locks[difficulty - 1]
                .GetInParents<HitBox>()
                ?.Tip = difficulty > highestOpen ? ReasonAgainst(difficulty) : "";
        }
        Picked?.Invoke();
    }

    private string ReasonAgainst(int difficulty)
    {
        string before = Localization.Get($"DUP_PATTERN_STR_{difficulty - 1}");
        return Localization.Format(LockedKey, ReasonKey == null ? before : Localization.Format(ReasonKey, before));
    }

    private void Pick(int difficulty)
    {
        if (RefusalKey != null)
            JxPopupWindow.ShowText(RefusalKey);
        else if (difficulty > _highestOpen)
            JxPopupWindow.ShowPopupWindow(ReasonAgainst(difficulty));
        else if (Ask != null)
        {
            if (difficulty != Selected)
                Ask(difficulty);
        }
        else
            Show(difficulty, _highestOpen);
    }
}
