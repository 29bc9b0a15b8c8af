namespace Fernreach.Widgets.Controls;

/// <summary>
/// Gives the keyboard to the first text field in its window as soon as the player types. Unlike in a dialog, the field is
/// not what such a window is for, so it does not take the keys that press buttons.
/// </summary>
public sealed class TypingStarts : Component
{
    protected override void OnUpdate()
    {
        if (!Input.IsTyping && Input.TypedText.Length > 0 && !string.IsNullOrWhiteSpace(Input.TypedText))
            TextInput.StartIn(Object);
    }
}
