namespace Fernreach.Client.Economy.Shops;

/// <summary>Chooses how many to buy. A button that is held repeats.</summary>
public class CountStepper : Component
{
    private const float RepeatDelay = 1;
    private const float RepeatInterval = 0.05f;

    private int m_direction;

    public int Most { get; set; } = 99;

    public int Count { get; private set; } = 1;

    public Action? Changed { get; set; }

    public void Set(int count)
    {
        Count = Math.Clamp(count, 1, Most);
        Changed?.Invoke();
    }

    private void SubListen(bool isDown) => Press(isDown, -1);

    private void AddListen(bool isDown) => Press(isDown, 1);

    private void Press(bool isDown, int direction)
    {
        CancelCall(Step);
        if (!isDown)
            return;
        m_direction = direction;
        Step();
        CallRepeating(Step, RepeatDelay, RepeatInterval);
    }

    private void Step() => Set(Count + m_direction);
}
