namespace Fernreach.Client.Economy.Shops;

/// <summary>Chooses how many to buy. A button that is held repeats.</summary>
public class CountStepper : Component
{
    private const float RepeatDelay = 1;
    private const float RepeatInterval = 0.05f;

    public int Most { get; set; } = 99;

    public int Count { get; private set; } = 1;

    public Action? Changed { get; set; }

    public void Set(int count)
    {
        Count = Math.Clamp(count, 1, Most);
        Changed?.Invoke();
    }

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
