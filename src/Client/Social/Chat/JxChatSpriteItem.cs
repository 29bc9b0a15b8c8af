namespace Fernreach.Client.Social.Chat;

/// <summary>An emoticon of the picker. A tap adds its code to what the player is typing.</summary>
public sealed class JxChatSpriteItem : Component
{
    [Bound]
    private Sprite m_face = null!;

    public void SetData(string name) => m_face.SpriteName = name;

    private void OnClick()
    {
        if (JxChatPanel.GetInstance()?.GetChatInput() is { } input)
            input.Text += m_face.SpriteName;
    }
}
