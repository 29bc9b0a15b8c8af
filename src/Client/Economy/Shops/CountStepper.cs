namespace Fernreach.Client.Economy.Shops;

/// <summary>Chooses how many. A button that is held repeats.</summary>
public class CountStepper : Component
{
    public int Most { get; set; } = 99;

    /// <summary>Seconds before a held button repeats, and between its repeats.</summary>
    public float RepeatDelay { get; set; } = 1;
    public float RepeatInterval { get; set; } = 0.05f;

    /// <summary>If there is one, it shows the count out of the most.</summary>
    public Label? m_outOfLabel;

    public int Count { get; private set; } = 1;

    public Action? Changed { get; set; }

    public void Set(int count)
    {
        Count = Math.Clamp(count, 1, Most);
        m_outOfLabel?.Text = $"{Count}/{Most}";
        Changed?.Invoke();
    }

    private void SetLeast() => Set(1);

    private void SetMost() => Set(Most);

    private void SubListen(bool isDown) => Press(isDown, AutoReduct);

    private void AddListen(bool isDown) => Press(isDown, AutoPlus);

    private void Press(bool isDown, Action step)
    {
        CancelCall(step);
        if (!isDown)
            return;
        step();
        CallRepeating(step, RepeatDelay, RepeatInterval);
    }

    private void AutoReduct() => Set(Count - 1);

    private void AutoPlus() => Set(Count + 1);
}
