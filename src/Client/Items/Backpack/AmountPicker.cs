namespace Fernreach.Client.Items.Backpack;

/// <summary>Chooses how many of a stack to take, with minus, plus, least, most and, where there is room, a slider.</summary>
public class AmountPicker : Component
{
    [Bound]
    public Label m_label = null!;

    public Slider? m_Control;

    /// <summary>The slider is being moved from code, and its echo must not round the amount.</summary>
    private bool m_isSetting;

    private int _heldWhenSet;

    public int Amount { get; private set; } = 1;

    /// <summary>The size of the stack, asked anew at each change.</summary>
    public Func<int> Held { get; set; } = () => 0;

    public Action? Changed { get; set; }

    public void Set(int amount)
    {
        var held = _heldWhenSet = Held();
        Amount = Math.Min(Math.Max(amount, 1), held);
        m_label.Text = $"{Amount}/{held}";
        m_isSetting = true;
        m_Control?.Value = held > 0 ? (float)((double)Amount / held) : 0;
        m_isSetting = false;
        foreach (var button in GetAllInChildren<Button>())
            button.Interactable = held > 1;
        Changed?.Invoke();
    }

    public void AddAmountEvent(bool isDown) => Step(isDown, 1);

    public void SubAmountEvent(bool isDown) => Step(isDown, -1);

    public void MaxAmountEvent() => Set(Held());

    public void SmallAmountEvent() => Set(1);

    public void SoundChange()
    {
        if (!m_isSetting && m_Control is not null)
            Set((int)(m_Control.Value * Held()));
    }

    protected override void OnCreate() => this.DrawFromStores(FollowStack);

    private void FollowStack()
    {
        if (Held() != _heldWhenSet)
            Set(Amount);
    }

    private void Step(bool isDown, int by)
    {
        if (isDown)
            Set(Amount + by);
    }
}
