namespace Fernreach.Widgets.Controls;

/// <summary>Gives the keyboard to the first text field in its object each time that the object is shown.</summary>
public sealed class TypingReady : Component
{
    /// <summary>Something may cover the field for long, such as a story that is told before it.</summary>
    private const float SecondsBetweenTries = 0.1f;

    protected override void OnEnable() => StartRoutine(Offer);

    private IEnumerator Offer()
    {
        yield return null;
        while (Object.GetInChildren<TextInput>() != null && !TextInput.Offer(Object))
            yield return Wait.RealSeconds(SecondsBetweenTries);
    }
}
