namespace Fernreach.Widgets.Controls;

/// <summary>Gives the keyboard to the first text field in its object each time that the object is shown.</summary>
public sealed class TypingReady : Component
{
    /// <summary>For the window to grow and for whatever covers it to leave.</summary>
    private const float Patience = 2;

    protected override void OnEnable() => StartRoutine(Offer);

    private IEnumerator Offer()
    {
        var end = Clock.RealTime + Patience;
        do yield return null;
        while (Object.GetInChildren<TextInput>() != null && Clock.RealTime < end && !TextInput.Offer(Object));
    }
}
