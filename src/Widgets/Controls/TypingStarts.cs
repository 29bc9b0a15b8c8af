namespace Fernreach.Widgets.Controls;

/// <summary>
/// Gives the keyboard to the first text field in its window as soon as the player types, also after a press beside the field. It
/// leaves Space and Enter to the buttons.
/// </summary>
public sealed class TypingStarts : Component
{
    /// <summary>What is typed goes on from what the field holds, and does not replace it.</summary>
    public bool GoesOn { get; set; }

    protected override void OnUpdate()
    {
        if (!Input.IsTyping && Input.TypedText.Length > 0 && !string.IsNullOrWhiteSpace(Input.TypedText))
            TextInput.StartIn(Object, GoesOn);
    }
}
