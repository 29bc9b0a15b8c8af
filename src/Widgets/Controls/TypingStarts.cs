namespace Fernreach.Widgets.Controls;

/// <summary>
/// Gives the keyboard to the first text field in its window as soon as the player types, also after a press beside the field. It
/// leaves Space and Enter to the buttons.
/// </summary>
public sealed class TypingStarts : Component
{
    protected override void OnUpdate()
    {
        if (!Input.IsTyping && Input.TypedText.Length > 0 && !string.IsNullOrWhiteSpace(Input.TypedText))
            TextInput.StartIn(Object);
    }
}
