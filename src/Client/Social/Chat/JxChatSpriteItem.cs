namespace Fernreach.Client.Social.Chat;

/// <summary>An emoticon of the picker. A tap adds its code to what the player is typing.</summary>
public sealed class JxChatSpriteItem : Component
{
    [Bound]
    private Sprite m_face = null!;

    public void SetData(string name) => m_face.SpriteName = name;

    private void OnClick()
    {
        if (JxChatPanel.GetInstance()?.GetChatInput() is not { } input)
            return;
        var (typed, code) = (input.Text, m_face.SpriteName);
        input.Text += code;
        input.Focused = true;
        if (input.Text.EndsWith(code, StringComparison.Ordinal))
            return;
        // Half a code would be sent as plain text.
        input.Text = typed;
        JxPopupWindow.ShowText("CHAT_LINE_FULL");
    }
}
